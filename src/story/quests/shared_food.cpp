// One sack for two hundred people.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "items/item_database.h"
#include "story/helpers/common_steps.h"
#include "story/quests/hunger.h"
#include "story/quests/open_sesame.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr double before_the_end = 2;   // seconds
constexpr int fed = 3;                 // stage of the story

// Either choice costs the player the sack; only the flag in the save tells them apart.
void handOver(bool isSaved) {
    soFar().PlayerChoice03_Preserved_Foods = isSaved;
    thePlayer()->RemoveItem_Type(ItemDataManager::instance->FoodSack);
}

}  // namespace

void HungerOnLoadScript::OnLoadWoot() {
    if (isQuestUnderWay("Hunger3")) ConvToStart->StartThisConv();
    // Asked apart from the conversation above, so a player on the quest whose map is still locked
    // gets it here, and an unlocked map is left alone.
    if (isQuestActive("Hunger") && !soFar().InGameMenu_Map_Unlocked) UIManager::instance->UnlockMap();
}

void HungerOnLoadScript::Food_Many() { handOver(false); }
void HungerOnLoadScript::Food_Small() { handOver(true); }

void HungerOnLoadScript::WaitAndCompleteHungerQuest() { WaitAndCHQ(); }

// Whoever saved and left before that would be asked once more, without a sack.
Routine HungerOnLoadScript::WaitAndCHQ() {
    // Lives in the routine's own frame, so it lasts through the wait and is destroyed only after
    // the stage is set and the next script has been started.
    const FlagUp due(GameManager::instance->EffectIsDue);
    co_await seconds(before_the_end);
    QuestManager::instance->CompleteThisQuest("Hunger3");
    // Written before the next script starts, so that script already finds the stage at 3.
    soFar().Player_Progression_Stage = fed;
    OSS->StartOSStarterScript();
}
