// Zovade wants a word, and knows who sleeps on it.
#include "story/quests/open_sesame.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "engine/core/log.h"
#include "story/helpers/common_steps.h"
#include "story/services/waiting.h"
#include "unit/actor/unit.h"
#include "world/map/world_map.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr double between_looks = 3;        // seconds
constexpr int fed = 3, sent_for_the_word = 4;   // stages of the story

void summonZovade(Ref<Conversation> talk) { GameManager::instance->SummonZovade(talk, thePlayer()->position(), false); }

}  // namespace

void openSesameStartScript::OnLoadCheck() {
    const GameManager& game = *GameManager::instance;
    // Carrying the code while OS2 is not active means the step from OS1 was not finished, so it is
    // made up for here.
    if (GameManager::instance->Player_Has_This_Item(CommandCode) && isQuestActive("OS1") && !isQuestActive("OS2")) {
        logInfo("Found The Code...Force Completing OS1");
        QuestManager::instance->QueryThisQuest("OS1")->Completed = false;   // it may be so without its follower
        QuestManager::instance->CompleteThisQuest("OS1");
    }
    // Read after the forced completion above, so it sees the quests as that left them.
    const bool isNext = isQuestCompleted("Hunger3") && !isQuestActive("OS1") && !isQuestActive("OS2");
    // Either reason is enough: stage 3 starts the wait even if Hunger3 is not completed. The
    // routine waits on its own, and the check for OS2 below runs without delay.
    if (isNext || game.myData->Player_Progression_Stage == fed) OSStarterLoop();
    if (isQuestUnderWay("OS2")) EndOS();
}

void openSesameStartScript::StartOSStarterScript() { OSStarterLoop(); }

Routine openSesameStartScript::OSStarterLoop() {
    co_await seconds(between_looks);
    // After the fixed 3 seconds, both conditions must hold at the same look, so Zovade does not
    // break into another talk.
    co_await until([] { return !isQuestActive("OS1") && isQuiet(); }, seconds(between_looks));
    summonZovade(StartConv);
}

void openSesameStartScript::StartOpenSesameQuest() {
    GameManager& game = *GameManager::instance;
    game.UnSummonZovade();
    QuestManager::instance->AddThisQuest("OS1");
    // Moving from stage 3 to 4 keeps a later OnLoadCheck from starting the wait again on account
    // of the stage.
    game.myData->Player_Progression_Stage = sent_for_the_word;
    NodeManager::instance->Reveal_This_Map("Scene12_BattleZone");
    // Comes last so that the quest, the stage and the revealed map are all in the save.
    game.Save(true);
}

void openSesameStartScript::EndOS() { summonZovade(StartConv2); }
