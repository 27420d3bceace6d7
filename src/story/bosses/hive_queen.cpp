// The Queen falls as a monster and rises as a woman. In both lives others come to her help.
#include "story/bosses/hive_queen.h"
#include "combat/deeds.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/spawning.h"
#include "world/quests/quest_manager.h"

#include <utility>

namespace {

constexpr double between_looks = 3;                       // seconds
constexpr float first_call = 0.75f, second_call = 0.5f;   // shares of her health
constexpr float second_life_health = 1.5f;
constexpr float beside_the_shell = 0.55f;                 // units

// True once for each threshold of health.
bool callsNow(const Unit& queen, float share, bool& called) {
    // The order of the two tests matters: the flag is set only once her health is low enough. At
    // 0.8 with a share of 0.75 it stays false; at 0.7 this answers true and sets it, and from then
    // on the answer is false.
    return healthShare(queen) <= share && !std::exchange(called, true);
}

}  // namespace

void HiveScript::QueenAttackPlayer() {
    QuestManager::instance->CompleteThisQuest("ThirdPyramid4");
    attackPlayer(Queen);
    CRQ = QueenReinforcementLoop();
}

// It has no end of its own and runs until CRQ is stopped. If she drops from 0.8 to 0.4 between two
// looks, both groups are called in the same one.
Routine HiveScript::QueenReinforcementLoop() {
    while (true) {
        co_await seconds(between_looks);
        if (callsNow(*Queen, first_call, Queen_75_Triggered)) GameManager::instance->StalkPlayer(Reinforcement_RES1);
        if (callsNow(*Queen, second_call, Queen_50_Triggered)) GameManager::instance->StalkPlayer(Reinforcement_RES2);
    }
}

// The monster stays where it fell.
void HiveScript::ResurrectQueenAndStartConv() {
    if (Queen_Inside) {
        const Vec3 shell = Queen->position();
        // A shell to the right of the conversation's place puts her 0.55 to its left, and the
        // other way round, so she steps out towards the middle.
        const float toTheMiddle = shell.x > BetrayalConvPot->position().x ? -beside_the_shell : beside_the_shell;
        Queen_Inside->object().setPosition(shell + Vec3{toTheMiddle, 0, 0});
        Queen_Inside->MyUnitData->Alive = false;
        // From here on Queen means the woman, so the lines below and the second loop work on her.
        // The emptied field keeps a later call from swapping again.
        Queen = std::exchange(Queen_Inside, nullptr);
    }
    Queen->DE_Ghostfy();
    riseAgain(*Queen, second_life_health, UE_FINALDEATH);
    talkWhenQuiet(*this, QueenConv);   // whoever fell beside her hears it when he stands again
    CRQ.stop();
}

void HiveScript::GiveQueenAbility() {
    Queen->isHuman = Queen->AI_Can_Use_Thunder = true;
    Queen->ThunderLevel_ = 1;
    Queen->AI_Setup_AbilityPerk();
    Queen->isEseential = false;
    // The second life has flags of its own, since those of the first may be used up already.
    CRQ2 = QueenReinforcementLoop2();
}

Routine HiveScript::QueenReinforcementLoop2() {
    while (true) {
        co_await seconds(between_looks);
        if (callsNow(*Queen, first_call, Queen_75_2_Triggered)) GameManager::instance->StalkPlayer(Reinforcement_RES3);
        // Half of her health is the threshold here too. The third group is called a second time
        // then, together with the fourth.
        if (!callsNow(*Queen, second_call, Queen_35_2_Triggered)) continue;
        GameManager::instance->StalkPlayer(Reinforcement_RES3);
        GameManager::instance->StalkPlayer(Reinforcement_RES4);
    }
}

void HiveScript::QueenUseThunder() {
    Queen->Can_ThunderStruck_AV = true;
    Queen->Thunderstruck(true);
}

void HiveScript::QueenIsDead() {
    QuestManager::instance->CompleteThisQuest("ThirdPyramid5");
    // Without this the loop would go on looking at her health after her death. The betrayal waits
    // in a routine of its own, so the music changes without waiting for it.
    CRQ2.stop();
    WaitAndStartBetrayConv();
    SoundManager::instance->PlayThisMusic_ViaChangingSceneMusic(NewMusic, 1);
    SceneLoader::instance->StalkDisabled = true;
}
