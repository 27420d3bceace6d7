// What the AI does only once in a while, and how it notices that enemies are near.
#include "combat/deeds.h"
#include "core/game_manager.h"
#include "engine/core/log.h"
#include "engine/numbers/random.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

// Most routines here raise a flag, wait and lower it; the loop and the orders test that flag
// before they choose again. Others wait first and then put enemies on the radars of the unit and
// its friends. The search loop runs by itself as long as the unit lives and keeps EnemyIsNear up
// to date.
constexpr float near_distance = 0.33f;
constexpr double search_seconds = 5;
constexpr double detection_delay = 3, reinforcement_delay = 2;
constexpr double pause_for_the_player = 2.5;   // more, before it thinks of somebody else

// between two throws by the mind
constexpr float shortest_kine_pause = 2, longest_kine_pause = 6;   // seconds
constexpr float elite_haste = 0.5f, boss_haste = 0.25f, hidden_haste = 0.25f;

}  // namespace

void Unit::Start_EnemySearchLoop() {
    // One loop per unit: a second call does nothing until the first loop has ended with the unit's
    // death.
    if (!EnemySearchLoop_IsRunning) EnemySearchLoop();
}

// In peace its armour mends itself.
Routine Unit::EnemySearchLoop() {
    EnemySearchLoop_IsRunning = true;
    while (MyUnitData->Alive) {
        // Up to five seconds old when somebody reads it.
        EnemyIsNear = !GameManager::instance->GetEnemyUnitsInThisArea(position().xy(), near_distance, MyUnitData->Team).empty();
        if (!EnemyIsNear && !InCombat && !MyUnitData->PitFighting) RestoreShieldArmor();
        co_await seconds(search_seconds);
    }
    EnemySearchLoop_IsRunning = false;
}

void Unit::Start_WaitAndDetectEnemy(Ref<Unit> ThisOne) { WaitAndDetectEnemyf(ThisOne); }

Routine Unit::WaitAndDetectEnemyf(Ref<Unit> ThisOne) {
    co_await seconds(detection_delay);
    // He may have vanished during the three seconds.
    if (!ThisOne) co_return;
    MyRadar->Detected(ThisOne);
    // A copy, so that the loop isn't disturbed if a detection changes the radar's list.
    const std::vector<Ref<Unit>> friends = MyRadar->Ally;
    // The friends are told only if he is alive, on another team and new to them.
    for (Ref<Unit> one : friends)
        if (one && ThisOne->MyUnitData->Alive && ThisOne->MyUnitData->Team != MyUnitData->Team && !one->MyRadar->KnowsEnemy(ThisOne)) one->MyRadar->Detected(ThisOne);
}

Routine Unit::ReinforcementWaitAndAttackf(std::vector<Ref<Unit>> Unitz) {
    // The enemies known at the time of the call; whoever is detected during the wait isn't passed
    // on.
    const std::vector<Ref<Unit>> enemies = MyRadar->Enemy;
    co_await seconds(reinforcement_delay);
    for (Ref<Unit> one : Unitz) {
        if (!one) continue;
        for (Ref<Unit> enemy : enemies) one->MyRadar->Detected(enemy);
        // Called without an enemy in sight, the reinforcements go for the player.
        if (enemies.empty()) one->MyRadar->Detected(thePlayer());
    }
    if (enemies.empty()) logInfo("적이 없어서? 플레이어 공격함 ㅎㅎ");
    else if (enemies.front()) logInfo("지원군 공격 시퀸스 이니시에이티드... 공격 목표 : " + enemies.front()->name());
}

Routine Unit::WaitAndAllowReinforce() {
    // Below a third of its health it may call for help again after half the time.
    co_await seconds(healthShare(*this) < 0.33f ? 6 : 12);
    Reinforcement_Is_In_Cooldown = false;
}

Routine Unit::AI_Get_Close_Timer() { return Hold(&AI_Getting_Close, seconds(3)); }

// The retreat itself ends when the enemy is far enough.
Routine Unit::TacticalRetreatf() {
    Tactical_Retreat = true;
    // Remembered apart from Current_Target, so that a new target doesn't change whom it steps back
    // from.
    RetreatTarget = Current_Target;
    return Hold(&TacticalRetreat_Cooldown, seconds(Random::real(1.5f, 3.5f)));
}

// At two steps a second, a retreat is weighed about every third step.
Routine Unit::TacticalRetreatf_CheckingCooldownf() { return Hold(&TacticalRereat_Checking_Cooldown, seconds(1.5)); }
Routine Unit::AI_SwapCooldown() { return Hold(&AI_WeaponSwap_IsInCooldown, seconds(Random::real(3, 8))); }
Routine Unit::AI_AutoEquipCooldown() { return Hold(&AI_AutoEquip_IsInCooldown, seconds(5)); }

Routine Unit::No_New_Target_Timer() {
    FlagUp up(NoNewTargetIsInCooldown);
    co_await seconds(3);
    // Asked only after the first three seconds, so whoever is the target by then counts. The
    // player holds its attention for 5.5 seconds in all.
    if (Current_Target && Current_Target == thePlayer()) co_await seconds(pause_for_the_player);
}

void Unit::Start_StalkPlayer_Timer() { StalkPlayer_Timer(); }
Routine Unit::StalkPlayer_Timer() { return Hold(&StalkPlayerIsInCooldown, realSeconds(5)); }
void Unit::Start_HealerStrongEnemySearch_Timer() { HealerStrongEnemySearch_Timer(); }
Routine Unit::HealerStrongEnemySearch_Timer() { return Hold(&HealerStrongEnemySearchTriggered, seconds(4)); }
void Unit::Start_AI_Kukri_ThrowCheck_CoolDown() {
    if (!AI_Kukri_ThrowCheck_Cooldown) AI_Kukri_ThrowCheck_CoolDownf();
}
Routine Unit::AI_Kukri_ThrowCheck_CoolDownf() { return Hold(&AI_Kukri_ThrowCheck_Cooldown, seconds(6)); }

// It turns to its target before it throws what it holds.
Routine Unit::WaitAndAIKineCooldown() {
    // Up until the pause below is over, so the loop can't start a second throw in the meantime.
    FlagUp up(AI_Kine_IsInCooldown);
    if (ReadyToThrow) LookAtThisUnit(Current_Target);
    // The table of abilities has no use for this one, so the throw itself happens here.
    Kine(true);
    float pause = Random::real(shortest_kine_pause, longest_kine_pause);
    // The factors multiply: a drawn pause of 4 seconds is 2 for an elite, and 0.5 if he is
    // invisible as well.
    if (MyUnitData->MyEnemyClass == EnemyClass::Elite) pause *= elite_haste;
    if (MyUnitData->MyEnemyClass == EnemyClass::Boss) pause *= boss_haste;
    if (Invisible) pause *= hidden_haste;
    co_await seconds(pause);
}

Routine Unit::WaitAndAIControlCooldown() { return Hold(&AI_Control_IsInCooldown, seconds(8)); }
Routine Unit::WaitAndAIPrisonCooldown() { return Hold(&AI_Prison_IsInCooldown, seconds(11)); }
Routine Unit::WaitAndAIThunderCooldown() { return Hold(&AI_Thunder_IsInCooldown, seconds(Random::whole(2, 8))); }
Routine Unit::WaitAndAIShieldCooldown() { return Hold(&AI_Shield_IsInCooldown, seconds(Random::whole(2, 8))); }
Routine Unit::WaitAndAIVirusCooldown() { return Hold(&AI_Virus_IsInCooldown, seconds(Random::whole(2, 8))); }
