/*
 * Summons a strengthened Tyranus for the quest Tarsus7 and, after his death, gives the sample and
 * completes the quest. The event list put on the summoned unit has to lead to TyranusOnDeath for
 * that to happen.
 */
#include "story/bosses/tyranus.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest_manager.h"

namespace {
constexpr float more_health = 1;   // as much again
}

void TyranusFlowerScript::Install() {
    // The trigger is only ever switched on here, so it has to start switched off.
    if (isQuestUnderWay("Tarsus7")) TyranusSummonTrigger->setOn(true);
}

void TyranusFlowerScript::SummonTyranus() {
    const Ref<Unit> flower = GameManager::instance->SummonUnit(Tyranus, SummonPot->position().xy(), nullptr);
    // Without a unit there is no death event, so this call can't lead to the sample.
    if (!flower) return;   // the place is full
    UnitData& data = *flower->MyUnitData;
    data.Origin_HP_Ratio += more_health;
    data.MyEnemyClass = EnemyClass::Elite;
    data.Team = mountain_team;
    flower->OnDeathEvent = UE_OnDeath;
    SceneLoader::instance->Try_Track_CurrentQuest_InThisScene();   // the arrow that led to the bud would hang in his mouth
}

void TyranusFlowerScript::TyranusOnDeath() { Ondeathf(); }

Routine TyranusFlowerScript::Ondeathf() {
    co_await seconds(0);
    giveRemedy(TyranusFlowerSample);
    QuestManager::instance->CompleteThisQuest_Wait("Tarsus7");
}
