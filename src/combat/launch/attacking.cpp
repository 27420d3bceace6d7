// The commands to attack. They only ask whether the unit may and change its state: the clip of that state fires the weapon.
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "engine/core/log.h"
#include "engine/numbers/random.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float goes_on_reloading = 75;                            // percent, for computer-controlled units
constexpr int few_shells = 2;                                      // an automatic reload gets at least further than this
constexpr double forced_attack_delay = 0.1;                        // seconds
constexpr float low_health = 0.6f;
constexpr int shortest_throw_pause = 5, longest_throw_pause = 16;  // seconds
// With the range above, elites pause 4 to 12.8 seconds and bosses 3 to 9.6.
constexpr float elite_pause = 0.8f, boss_pause = 0.6f;

// Rage equal to the cost is enough.
bool isBlocked(const Unit& unit, const ItemData& weapon) {
    const bool strikes = weapon.Melee || weapon.MyWeaponType == WeaponType::Bow || weapon.Can_Strong_Wtih_ThisWeapon;
    return unit.Can_Not_Use_StrongAttack || weapon.isChainsaw || !strikes || unit.MyUnitData->Current_Rage < unit.Current_Rage_Cost;
}

// Only shells that go in one by one can wait.
bool mustFinishReloading(const Unit& unit) {
    if (!holds(unit, &ItemData::Reload_By_Shall)) return true;
    // At 2 shells the attack is refused, from 3 on it may break in.
    if (unit.Auto_Reloading && unit.CurrentWeapon->Inserted_Ammo <= few_shells) {
        logInfo("Gated");
        return true;
    }
    // Rolled anew at each attempt, so a unit that keeps trying is likely to get through; without
    // an AI the attack goes ahead.
    return unit.MyAI != AI::None && succeeds(goes_on_reloading);
}

}  // namespace

void Unit::Attack() {
    if (CanNotAttack) {
        // A retreating unit keeps its state.
        if (!Tactical_Retreat) ChangeState(UnitState::Idle, false);
        return;
    }
    if (Stuned || CurrentState == UnitState::Attacking || CurrentState == UnitState::Death || !MyUnitData->Alive || Attack_Is_In_Cooldown) return;
    if (Reloading) {
        if (mustFinishReloading(*this)) return;
        // With a round in the gun the reload is broken off, which clears Reloading before the
        // state changes.
        if (CurrentWeapon->Inserted_Ammo >= 1 && !Auto_Reloading) ShutDown_Reload();
    }
    // A staggering unit isn't pulled out of it, but still goes into combat.
    if (CurrentState != UnitState::Staggering) ChangeState(UnitState::Attacking, false);
    Goto_Combat_State();
}

void Unit::StrongAttack() {
    // Can_Strong comes from StrongAttackCheck and is as old as its last call.
    if (!Can_Strong || (Can_Not_Strong_While_Reloading && Reloading)) return;
    Goto_Combat_State();
    ChangeState(UnitState::Attacking_Strong, false);
}

void Unit::Throw() {
    if (!ThrowingWeapon || Can_Not_Use_ThrowingWeapon) return;
    SilencerCrit = false;
    Goto_Combat_State();
    ChangeState(UnitState::Throw, false);
}

void Unit::StrongAttackCheck() {
    const Ref<ItemData> weapon = weaponInHand(*this);
    if (!weapon) return;
    Can_Strong = !isBlocked(*this, *weapon);
    // Of 100 health, 59 allow it and 60 don't.
    if (Can_Strong && AI_OnlyUseStrongAttackWhenLow) Can_Strong = healthShare(*this) < low_health;
}

Routine Unit::WaitAndForceAttack() {
    co_await realSeconds(forced_attack_delay);
    // Asked after the wait, as the answer may have changed. The other conditions of Attack are
    // skipped.
    if (!CanNotAttack) ChangeState(UnitState::Attacking, false);
}

Routine Unit::ThrowCooldownf(float Wait) {
    // A wait of 0 asks for a random pause. A given one is shortened as well: 10 seconds become 8
    // for elites, 6 for bosses.
    if (Wait == 0) Wait = Random::real(shortest_throw_pause, longest_throw_pause);
    if (MyUnitData->MyEnemyClass == EnemyClass::Elite) Wait *= elite_pause;
    if (MyUnitData->MyEnemyClass == EnemyClass::Boss) Wait *= boss_pause;
    return Hold(&AI_Throw_Is_In_Cooldown, seconds(Wait));
}

void Unit::Start_SA_Cooldown(float CD) { SACooldownf(CD); }

Routine Unit::SACooldownf(float CD) { return Hold(&AI_StrongAttack_IsInCooldown, seconds(CD)); }
