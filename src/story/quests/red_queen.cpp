/*
 * Runs the Red Queen's fight and what comes of it. Install reads Tarsus1 and whether she is alive:
 * without the quest the listed objects are switched off, and with her dead the rescue trigger is
 * set up at once. Between the two, StartRedQueenCombat turns saving off and sets her and her
 * guards on the player, and RedQueen_UnlockPower brings her back with more health and new
 * abilities.
 */
#include "story/quests/red_queen.h"

#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest_manager.h"

namespace {
constexpr float second_life_health = 0.5f;   // more than in the first
constexpr int shift_level = 4;
constexpr double before_the_gift = 2.5;      // seconds
}

void OFScript::Install() {
    if (!isQuestUnderWay("Tarsus1")) {
        for (const Ref<Object>& thing : TurnOffs) thing->setOn(false);
    } else if (!RedQueen->MyUnitData->Alive) {
        LookForMina();
    }
}

// The log's arrow hung over the Queen; now it shows whom she has left behind.
void OFScript::LookForMina() {
    Resque_Trigger->setOn(true);
    object().setPosition(Resque_Trigger->position());
    SceneLoader::instance->Try_Track_CurrentQuest_InThisScene();
}

void OFScript::FirstAttack() {
    for (const Ref<Unit>& attacker : Attackers) attackPlayer(attacker);
}

void OFScript::StartRedQueenCombat() {
    GameManager::instance->DisableSave();
    attackPlayer(RedQueen);
    for (const Ref<Unit>& guard : RedQueenBodyGuards) attackPlayer(guard);
}

void OFScript::RedQueen_UnlockPower() {
    // Added to the ratio, not multiplied: 1 becomes 1.5, and 2 becomes 2.5.
    RedQueen->MyUnitData->Origin_HP_Ratio += second_life_health;
    riseForTheLastTime(*RedQueen, 1, UE_RedQueenDeath);
    talkWhenQuiet(*this, UnlockPowerConv);
    RedQueen->AddBuff(BossBuff_Teleport, RedQueen);
    RedQueen->Can_Not_Use_StrongAttack = false;
    RedQueen->AI_Can_Use_PhaseShift = true;
    RedQueen->PhaseShiftLevel_ = shift_level;
    RedQueen->AI_Setup_AbilityPerk();
}

void OFScript::SummonThunderFX() { PoolerManager::instance->Summon_FX(ThunderFX, RedQueen->position().xy()); }

void OFScript::ResqueDone() { QuestManager::instance->CompleteThisQuest("Tarsus2"); }

Routine OFScript::WaitAndGainGorilla() {
    // Saving stays off through the wait, so no save can fall into the 2.5 seconds before the gift
    // is given.
    GameManager::instance->DisableSave();
    co_await seconds(before_the_gift);
    giveOne(Gorilla);
    GameManager::instance->EnableSave();
}
