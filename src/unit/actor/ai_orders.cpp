// What a unit has been told to do, and how it does it: the loop chooses, this moves and strikes.
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/not_built.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/radar.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float arrival_distance = 0.1f;
constexpr float wall_distance = 0.125f;
constexpr float escape_distance = 0.45f, long_escape_distance = 1;
constexpr float goes_on_retreating = 25;         // percent
constexpr float roll_at_distance = 0.33f;        // for those who like to roll when somebody is close
constexpr float strong_attack_distance = 0.2f, melee_distance = 0.1f;
constexpr float advances = 50;                   // percent

// Signed: positive means that x lies to the right. Height plays no part, so all distances here are
// horizontal.
float wayTo(const Unit& unit, float x) { return x - unit.position().x; }

void walk(Unit& unit, bool right) {
    if (right) unit.MoveRight();
    else unit.MoveLeft();
}

// Runs from whoever caused the fear, or else from the current target; with neither it stays put. A
// source 0.3 to the right gives a positive way, so it walks left.
void flee(Unit& unit) {
    const Ref<Unit> from = unit.Fear_FromUnit ? unit.Fear_FromUnit : unit.Current_Target;
    if (from) walk(unit, wayTo(unit, from->position().x) <= 0);
}

// With a wall behind it, it runs past its enemy instead.
void stepAway(Unit& unit, bool enemyIsRight) {
    // Each side has its own flag. While it is set, no wall is looked for and the unit keeps
    // running towards the enemy. Once past, the enemy is on the other side, the other flag
    // applies, and if that is unset and no wall is near, walking away means the same direction as
    // before.
    bool& keepsGoing = enemyIsRight ? unit.KeepGoingFlag_Right : unit.KeepGoingFlag_Left;
    if (!keepsGoing && !GameManager::instance->GetWalls(unit.position().xy(), wall_distance).empty()) {
        if (enemyIsRight) unit.Start_KeepGoingFlagWaitf_Right();
        else unit.Start_KeepGoingFlagWaitf_Left();
        return walk(unit, enemyIsRight);
    }
    walk(unit, keepsGoing ? enemyIsRight : !enemyIsRight);
}

// True when it does nothing else in this step.
bool retreat(Unit& unit) {
    // Fear has its own flight, and a unit told to get close doesn't back off.
    if (!unit.Tactical_Retreat || unit.Feared || !unit.RetreatTarget || unit.AI_Getting_Close) return false;
    stepAway(unit, wayTo(unit, unit.RetreatTarget->position().x) > 0);
    if (unit.Can_Tumble) unit.Tumble();
    // Far enough away, 0.45 or 1 for those who like to run, the retreat ends and the unit may
    // attack in this same step.
    if (std::abs(wayTo(unit, unit.RetreatTarget->position().x)) > (unit.LikeToRunaway ? long_escape_distance : escape_distance)) {
        unit.Tactical_Retreat = false;
        return false;
    }
    // Those who like to run and those reloading only retreat. The others do so in a quarter of the
    // steps and otherwise attack while backing off.
    return unit.LikeToRunaway || unit.Reloading || succeeds(goes_on_retreating);
}

// Whoever doesn't roll after his enemy loses the rolls that he has saved.
void closeIn(Unit& unit) {
    unit.AI_InRange = false;
    // A machine gun's attack is broken off before the unit starts to walk.
    if (unit.CurrentState == UnitState::Attacking && holds(unit, WeaponAnimationType::MachineGun)) unit.AE_ForceIdle();
    if (unit.GenerateRage_IF_Far_) unit.Generate_Rage(1);
    walk(unit, wayTo(unit, unit.Current_Target->position().x) >= 0);
    if (!unit.Can_Tumble) return;
    bool rolls = succeeds(unit.Tumble_Chance);
    // Makes the roll certain whatever the chance said, but only once per cooldown.
    if (unit.TumbleWhenFar && !unit.TWF_Is_In_Cooldown) {
        unit.StartTWF_CooldowndTimer();
        rolls = true;
    }
    if (rolls && !unit.Use_Tumble_WhenMeleeRange) return unit.Tumble();
    unit.MyUnitData->Current_TumbleStack = 0;
    unit.Start_Loop_TumbleCooldown();
    unit.TumbleAvailableCheck();
}

// True means that the throw has used up this step, and attackTarget goes no further.
bool throwsSomething(Unit& unit) {
    const bool can = !unit.Can_Not_Use_Gear && !unit.Can_Not_Use_ThrowingWeapon && !unit.isDoppel && !unit.AI_Throw_Is_In_Cooldown && unit.ThrowingWeapon &&
                     unit.ThrowingWeapon->MyItemData;
    if (can) unit.Throw();
    return can;
}

void fire(Unit& unit) {
    const bool charges = holds(unit, &ItemData::LaserWeapon_Can_Be_Charged);
    // Cleared for a weapon that can't be charged, so a toggle left over from another weapon can't
    // lead to LaserWeapon_Charge.
    if (!charges) unit.AI_LaserChargeToggle = false;
    else notBuilt("fire: charging lasers");
    if (unit.AI_LaserChargeToggle) return unit.LaserWeapon_Charge();
    if (unit.CurrentState == UnitState::Charging) unit.AE_ForceIdle();
    unit.Attack();
    // The flag keeps a second loop from being started over one that already runs.
    if (holds(unit, WeaponAnimationType::MachineGun) && !unit.AI_Auto_LoopRunning) unit.CR_MoreAttack = unit.AI_MachineGunMoreAttack();
}

// The order of the tests is the order of preference, and normally one action ends the step:
// approach, throw, roll, strong attack, roll at close quarters, advance, fire. A target that is
// gone or dead turns the order into Idle.
void attackTarget(Unit& unit) {
    const Ref<Unit> target = unit.Current_Target;
    if (!target || !target->MyUnitData->Alive) return unit.AI_Order_Idle();
    const float way = wayTo(unit, target->position().x), distance = std::abs(way);
    if (distance > unit.AI_CurrentRange) return closeIn(unit);

    unit.AI_InRange = true;
    unit.LookAtThisUnit(target);
    if (throwsSomething(unit)) return;
    // Those who roll when far save it for closeIn. Those who roll when close do it only within
    // 0.33.
    if (unit.AI_DO_RANDOM_Tumble && unit.Can_Tumble && succeeds(unit.Tumble_Chance) && !unit.TumbleWhenFar &&
        (!unit.TumbleWhenClose || distance <= roll_at_distance))
        return unit.Tumble();
    // This changes the unit's own flag, so the strong attack stays ruled out after this step until
    // something sets it again.
    if (distance > strong_attack_distance && unit.AI_UseStrongOnlyWhenEnemyIsClose) unit.Can_Strong = false;
    if (unit.Can_Strong && !unit.AI_StrongAttack_IsInCooldown && !unit.isNG) {
        if (unit.AI_Get_Close_To_Target_WhenCanStrong && distance >= strong_attack_distance) return;
        unit.StrongAttack();
        unit.SACooldownf(unit.AI_StrongAttackCooldown);
        return;
    }
    if (distance < melee_distance && unit.Can_Tumble && unit.Use_Tumble_WhenMeleeRange) return unit.Tumble();
    if (unit.AdvanceWhileShooting && succeeds(advances)) return walk(unit, way > 0);
    fire(unit);
}

}  // namespace

// Changes the order only. The target is kept, and the visible state follows when AI_Order_Loop
// next runs.
void Unit::AI_Order_Idle() { Current_AI_Order = AI_Order_State::Idle; }

// Target may be null, as ChooseTarget can pass it; attackTarget then falls back to Idle.
void Unit::AI_Order_AttackTarget(Ref<Unit> Target) {
    if (!MyUnitData->Alive) return;
    Current_Target = Target;
    // ChooseTarget works from the radar's enemies, so a target that came from elsewhere is
    // reported there.
    if (Target && std::ranges::find(MyRadar->Enemy, Target) == MyRadar->Enemy.end()) MyRadar->Detected(Target);
    Current_AI_Order = AI_Order_State::Attack;
}

void Unit::AI_Order_MoveToDestination(Vec2 Destination) {
    if (!MyUnitData->Alive) return;
    Current_Destination = Destination;
    // MeetPlayer now answers true at once, so a unit that is still asleep can wake and set off.
    AI_MET_PLAYER_ = true;
    Current_AI_Order = AI_Order_State::GoToDestination;
    // Must come after the order is set: the restarted AI_Loop reads it to skip the random start
    // delay.
    if (SceneLoader::instance && SceneLoader::instance->Cinematic_Is_Playing) Reboot_AI();   // it sets off at once
}

void Unit::AI_Order_GoToMaster() { Current_AI_Order = AI_Order_State::GoToMaster; }

void Unit::AI_Order_Loop() {
    if (!MyUnitData->Alive) return;
    // A stunned or frozen unit loses its order, even a destination, and doesn't take it up again
    // by itself. Fear, below, leaves the order in place.
    if (Stuned || Frozen) return AI_Order_Idle();
    if (Feared && InCombat) return flee(*this);
    // Called before the switch because it also moves the unit, whatever the order. Only Attack
    // heeds the answer.
    const bool retreats = retreat(*this);
    switch (Current_AI_Order) {
        case AI_Order_State::Idle: return ChangeState(UnitState::Idle, false);
        case AI_Order_State::Attack:
            if (!retreats) attackTarget(*this);
            return;
        case AI_Order_State::GoToDestination: {
            const float way = wayTo(*this, Current_Destination.x);
            // Stops within 0.1 instead of aiming for the exact point, which a step could
            // overshoot: at x = 1.95 a destination of 2 counts as reached.
            if (std::abs(way) > arrival_distance) return walk(*this, way > 0);
            ChangeState(UnitState::Idle, false);
            return AI_Order_Idle();
        }
        case AI_Order_State::GoToMaster: {
            // The 0 only avoids reading a missing master; the next line then ends the order.
            const float way = Master_To_Defend ? wayTo(*this, Master_To_Defend->position().x) : 0;
            if (!Master_To_Defend || std::abs(way) <= Far_Distance) return AI_Order_Idle();
            return walk(*this, way > 0);
        }
        case AI_Order_State::Runaway: return;
    }
}

Routine Unit::AI_MachineGunMoreAttack() { notBuilt("Unit::AI_MachineGunMoreAttack"); co_return; }
void Unit::ShutDownMoreAttack() { notBuilt("Unit::ShutDownMoreAttack"); }
Routine Unit::AILaserChargeCooldownf() { notBuilt("Unit::AILaserChargeCooldownf"); co_return; }
void Unit::Start_AILaserChargeCooldown() { notBuilt("Unit::Start_AILaserChargeCooldown"); }
void Unit::MakeThisUnitFollowPlayer(bool FollowPlayer_Beyond_Scene) { notBuilt("Unit::MakeThisUnitFollowPlayer"); }
void Unit::MakeThisUnitStopFollowPlayer() { notBuilt("Unit::MakeThisUnitStopFollowPlayer"); }
void Unit::CompanionMoveToPlayer() { notBuilt("Unit::CompanionMoveToPlayer"); }
void Unit::MoveUnitToThisTransform(Ref<Object> ThisOne) { notBuilt("Unit::MoveUnitToThisTransform"); }
void Unit::AttackPlayer() { notBuilt("Unit::AttackPlayer"); }
void Unit::AttackThisUnit(Ref<Unit> Target) { notBuilt("Unit::AttackThisUnit"); }
void Unit::IgnorePlayerf() { notBuilt("Unit::IgnorePlayerf"); }
