// What a unit has been told to do, and how it does it: the loop chooses, this moves and strikes.
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "story/services/waiting.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/radar.h"
#include "unit/stats/unit_data.h"

#include <cmath>

namespace {

// Carries out the order in Current_AI_Order, one action per step. Being stunned, frozen or afraid
// comes before the order, and a retreat may take the place of an attack. An attacker first walks
// until its target is within AI_CurrentRange, then throws, rolls, strikes hard, advances or fires,
// whichever comes first. Walks and machine gun fire go on between the steps, by a WalkGoal and by
// a routine that checks for itself whether to stop. The public methods give orders or change whom
// the unit follows and fights.
constexpr float arrival_distance = 0.1f;
constexpr float wall_distance = 0.125f;
constexpr float escape_distance = 0.45f, long_escape_distance = 1;
constexpr float goes_on_retreating = 25;         // percent
constexpr float roll_at_distance = 0.33f;        // for those who like to roll when somebody is close
constexpr float strong_attack_distance = 0.2f, melee_distance = 0.1f;
constexpr float advances = 50;                   // percent

// weapons that fire on between two steps
constexpr double burst_seconds = 0.33, minigun_seconds = 0.1;
constexpr float fires_on = 90;                   // percent
constexpr float looks_for_master_after = 3, minigun_patience = 0.016f;
constexpr float calls_back_gunner = 0.65f;       // so far from its master it lets go
constexpr float charges_laser = 33;              // percent
constexpr float shortest_charge = 3, longest_charge = 8;   // seconds
constexpr double pause_after_charge = 3;

constexpr Vec3 beside_player{-0.15f, 0, 0};

// Signed and only sideways: positive means that x lies to the right. Height doesn't count in any
// distance taken from it.
float wayTo(const Unit& unit, float x) { return x - unit.position().x; }

void walk(Unit& unit, bool right) {
    if (right) unit.MoveRight();
    else unit.MoveLeft();
}

// It stops there by itself, also between two steps.
void walkTo(Unit& unit, WalkGoal goal) {
    // A goal with somebody in it goes by where he is now, and its x is ignored.
    walk(unit, wayTo(unit, goal.whom ? goal.whom->position().x : goal.x) >= 0);
    unit.Goal = goal;
}

void flee(Unit& unit) {
    // Without a known source of fear it runs from its target; without either it does nothing in
    // this step.
    const Ref<Unit> from = unit.Fear_FromUnit ? unit.Fear_FromUnit : unit.Current_Target;
    if (from) walk(unit, wayTo(unit, from->position().x) <= 0);
}

// With a wall behind it, it runs past its enemy instead.
void stepAway(Unit& unit, bool enemyIsRight) {
    // There is one flag for each side the enemy can be on. While it is up, the walls aren't asked
    // again and the unit keeps running towards that side, instead of turning round at each step
    // beside the wall.
    bool& keepsGoing = enemyIsRight ? unit.KeepGoingFlag_Right : unit.KeepGoingFlag_Left;
    if (!keepsGoing && !GameManager::instance->GetWalls(unit.position().xy(), wall_distance).empty()) {
        if (enemyIsRight) unit.Start_KeepGoingFlagWaitf_Right();
        else unit.Start_KeepGoingFlagWaitf_Left();
        return walk(unit, enemyIsRight);
    }
    // With the enemy on the right and the flag down it goes left; with the flag up, right.
    walk(unit, keepsGoing ? enemyIsRight : !enemyIsRight);
}

// True when it does nothing else in this step.
bool retreat(Unit& unit) {
    if (!unit.Tactical_Retreat || unit.Feared || !unit.RetreatTarget || unit.AI_Getting_Close) return false;
    stepAway(unit, wayTo(unit, unit.RetreatTarget->position().x) > 0);
    if (unit.Can_Tumble) unit.Tumble();
    // Far enough, it stops retreating and may attack in this very step.
    if (std::abs(wayTo(unit, unit.RetreatTarget->position().x)) > (unit.LikeToRunaway ? long_escape_distance : escape_distance)) {
        unit.Tactical_Retreat = false;
        return false;
    }
    // Those who like to run and those who reload do nothing but retreat. The others attack while
    // stepping back in three of four steps.
    return unit.LikeToRunaway || unit.Reloading || succeeds(goes_on_retreating);
}

// Whoever doesn't roll after his enemy loses the rolls that he has saved.
void closeIn(Unit& unit) {
    unit.AI_InRange = false;
    // A machine gunner would otherwise stay in his firing state while he should be walking.
    if (unit.CurrentState == UnitState::Attacking && holds(unit, WeaponAnimationType::MachineGun)) unit.AE_ForceIdle();
    if (unit.GenerateRage_IF_Far_) unit.Generate_Rage(1);
    walkTo(unit, {.whom = unit.Current_Target, .reach = unit.AI_CurrentRange});
    if (!unit.Can_Tumble) return;
    bool rolls = succeeds(unit.Tumble_Chance);
    // Once this cooldown is over the roll is certain, whatever the dice above said.
    if (unit.TumbleWhenFar && !unit.TWF_Is_In_Cooldown) {
        unit.StartTWF_CooldowndTimer();
        rolls = true;
    }
    if (rolls && !unit.Use_Tumble_WhenMeleeRange) return unit.Tumble();
    unit.MyUnitData->Current_TumbleStack = 0;
    unit.Start_Loop_TumbleCooldown();
    // Asked last, so that it finds the emptied stack.
    unit.TumbleAvailableCheck();
}

// True means that the throw was this step's action, and the attack ends there.
bool throwsSomething(Unit& unit) {
    const bool can = !unit.Can_Not_Use_Gear && !unit.Can_Not_Use_ThrowingWeapon && !unit.isDoppel && !unit.AI_Throw_Is_In_Cooldown && unit.ThrowingWeapon &&
                     unit.ThrowingWeapon->MyItemData;
    if (can) unit.Throw();
    return can;
}

void fire(Unit& unit) {
    // Whoever changes to another weapon while charging must drop the toggle, or he would go on
    // charging instead of shooting.
    if (!holds(unit, &ItemData::LaserWeapon_Can_Be_Charged)) {
        unit.AI_LaserChargeToggle = false;
    } else if (!unit.AILaserCharge_IsInCooldown && succeeds(charges_laser) && unit.LaserWeaponStack == 0) {
        // The routine counts the charge, 3 to 8 seconds, and fires it at the end. Until then the
        // raised toggle turns each attack into more charging.
        unit.Start_AILaserChargeCooldown();
        unit.AI_LaserChargeToggle = true;
    }
    if (unit.AI_LaserChargeToggle) return unit.LaserWeapon_Charge();
    if (unit.CurrentState == UnitState::Charging) unit.AE_ForceIdle();
    unit.Attack();
    // The flag keeps a second routine from firing alongside the first.
    if (holds(unit, WeaponAnimationType::MachineGun) && !unit.AI_Auto_LoopRunning) unit.CR_MoreAttack = unit.AI_MachineGunMoreAttack();
}

void attackTarget(Unit& unit) {
    const Ref<Unit> target = unit.Current_Target;
    // A dead target only leads to idling here; the next step of the loop looks for another.
    if (!target || !target->MyUnitData->Alive) return unit.AI_Order_Idle();
    const float way = wayTo(unit, target->position().x), distance = std::abs(way);
    if (distance > unit.AI_CurrentRange) return closeIn(unit);

    unit.AI_InRange = true;
    unit.LookAtThisUnit(target);
    if (throwsSomething(unit)) return;
    if (unit.AI_DO_RANDOM_Tumble && unit.Can_Tumble && succeeds(unit.Tumble_Chance) && !unit.TumbleWhenFar &&
        (!unit.TumbleWhenClose || distance <= roll_at_distance))
        return unit.Tumble();
    // The flag itself is lowered, so the strong blow below is passed over and an ordinary attack
    // follows.
    if (distance > strong_attack_distance && unit.AI_UseStrongOnlyWhenEnemyIsClose) unit.Can_Strong = false;
    if (unit.Can_Strong && !unit.AI_StrongAttack_IsInCooldown && !unit.isNG) {
        // Too far for the blow, it holds its fire for this step. The loop has set its reach to
        // close_distance meanwhile, which brings it nearer.
        if (unit.AI_Get_Close_To_Target_WhenCanStrong && distance >= strong_attack_distance) return;
        unit.StrongAttack();
        unit.SACooldownf(unit.AI_StrongAttackCooldown);
        return;
    }
    if (distance < melee_distance && unit.Can_Tumble && unit.Use_Tumble_WhenMeleeRange) return unit.Tumble();
    // In half of the steps it walks towards its target instead of firing.
    if (unit.AdvanceWhileShooting && succeeds(advances)) return walk(unit, way > 0);
    fire(unit);
}

// A gunner whose master has walked off follows him, if he has no strong blow to deal first.
bool isCalledBack(Unit& unit, float& patience) {
    const Ref<Unit> master = unit.Master_To_Defend;
    // Patience grows by 0.016 with each minigun shot, so the master is looked for after 188 shots,
    // about 19 seconds at 0.1 each. Other weapons don't add to it.
    if (!master || patience <= looks_for_master_after || unit.Can_Not_Move) return false;
    // Emptied before the other tests, so that after a no the whole count begins again.
    patience = 0;
    if (!master->MyUnitData->Alive || std::abs(wayTo(unit, master->position().x)) <= calls_back_gunner || unit.Can_Strong) return false;
    unit.AI_Order_GoToMaster();
    return true;
}

// One more shot of the routine; false ends it. The checks of attackTarget are repeated here
// because much can change between two steps.
bool firesOn(Unit& unit, float& patience) {
    if (!unit.InCombat) return false;
    const Ref<Unit> target = unit.Current_Target;
    if (unit.MyRadar->Enemy.empty() || !target || !target->MyUnitData->Alive || !unit.Can_Control) {
        unit.ShutDownMiniGunSound();
        return false;
    }
    if (unit.Reloading) return false;
    if (std::abs(wayTo(unit, target->position().x)) > unit.AI_CurrentRange) {
        unit.ShutDownMiniGunSound();
        // With the target out of range the minigun loses its wind-up and the damage it has
        // gathered, and must build up both again.
        unit.Rewind_Completed = false;
        unit.Rewind_Stack = 0;
        unit.MinigunDamageStack = 0;
        return false;
    }
    if (isCalledBack(unit, patience) || unit.CurrentState == UnitState::Attacking_Strong) return false;
    // Makes room for the strong blow, which attackTarget deals in a later step.
    if (unit.Can_Strong && !unit.AI_StrongAttack_IsInCooldown) {
        unit.ShutDownMiniGunSound();
        return false;
    }
    if (unit.MyUnitData->Just_Got_Hacked) return false;

    unit.LookAtThisUnit(target);
    unit.Attack();
    // At 90 percent a burst has ten more shots on average if nothing else ends it. A minigun
    // ignores the dice and fires until one of the tests above says no.
    const bool wantsMore = succeeds(unit.Directed_Auto_Chance_Percentage > 0 ? unit.Directed_Auto_Chance_Percentage : fires_on);
    if (!holds(unit, &ItemData::isMinigun)) return wantsMore;
    patience += minigun_patience;
    unit.LookAtThisUnit(target);
    return true;
}

}  // namespace

void Unit::AI_Order_Idle() { Current_AI_Order = AI_Order_State::Idle; }

void Unit::AI_Order_AttackTarget(Ref<Unit> Target) {
    // The dead take no orders. A null target is let through and makes attackTarget idle.
    if (!MyUnitData->Alive) return;
    Current_Target = Target;
    if (Target && !MyRadar->KnowsEnemy(Target)) MyRadar->Detected(Target);
    Current_AI_Order = AI_Order_State::Attack;
}

void Unit::AI_Order_MoveToDestination(Vec2 Destination) {
    if (!MyUnitData->Alive) return;
    Current_Destination = Destination;
    // Otherwise the loop would go on waiting for the player before it took the first step.
    AI_MET_PLAYER_ = true;
    Current_AI_Order = AI_Order_State::GoToDestination;
    // The order has to be set before this: the new loop skips its start delay because of it, and
    // may take its first step within this call.
    if (filmRuns()) Reboot_AI();   // it sets off at once
}

void Unit::AI_Order_GoToMaster() { Current_AI_Order = AI_Order_State::GoToMaster; }

void Unit::AI_Order_Loop() {
    if (!MyUnitData->Alive) return;
    if (Stuned || Frozen) return AI_Order_Idle();
    if (Feared && InCombat) return flee(*this);
    // Called for any order, as it also moves the unit, but only an attack heeds the answer.
    const bool retreats = retreat(*this);
    switch (Current_AI_Order) {
        case AI_Order_State::Idle: return ChangeState(UnitState::Idle, false);
        case AI_Order_State::Attack:
            if (!retreats) attackTarget(*this);
            return;
        case AI_Order_State::GoToDestination: {
            const float way = wayTo(*this, Current_Destination.x);
            if (std::abs(way) > arrival_distance) return walkTo(*this, {.x = Current_Destination.x, .reach = arrival_distance});
            ChangeState(UnitState::Idle, false);
            return AI_Order_Idle();
        }
        case AI_Order_State::GoToMaster: {
            const float way = Master_To_Defend ? wayTo(*this, Master_To_Defend->position().x) : 0;
            // Far_Distance comes from the loop: 0.25 in peace, so at 0.2 the unit stops following.
            if (!Master_To_Defend || std::abs(way) <= Far_Distance) return AI_Order_Idle();
            return walkTo(*this, {.whom = Master_To_Defend, .reach = Far_Distance});
        }
        case AI_Order_State::Runaway: return;
    }
}

Routine Unit::AI_MachineGunMoreAttack() {
    FlagUp up(AI_Auto_LoopRunning);
    const bool isFast = holds(*this, &ItemData::isMinigun) && !holds(*this, &ItemData::isFlamethrower);
    const double pause = isFast ? minigun_seconds : burst_seconds;
    float patience = 0;
    // The pause comes first because fire has just shot.
    do co_await seconds(pause);
    while (firesOn(*this, patience));
    // Being hacked has stopped the burst; lowered here, it doesn't stop the next one as well.
    MyUnitData->Just_Got_Hacked = false;
}

void Unit::ShutDownMoreAttack() {
    CR_MoreAttack.stop();
    // Lowered by hand as well, since fire starts no new routine while it is up.
    AI_Auto_LoopRunning = false;
}

void Unit::Start_AILaserChargeCooldown() { AILaserChargeCooldownf(); }

Routine Unit::AILaserChargeCooldownf() {
    FlagUp up(AILaserCharge_IsInCooldown);
    co_await seconds(Random::real(shortest_charge, longest_charge));
    // Lowered before the shot, so that the next step attacks again instead of charging.
    AI_LaserChargeToggle = false;
    logInfo("Charge Done!");
    AE_LookAtCurrentTarget();
    AE_ForceIdle();
    Attack();   // and the stored charge flies
    // The cooldown flag stays up through this pause too, so the next charge can't begin earlier.
    co_await seconds(pause_after_charge);
}

// --- following

void Unit::MakeThisUnitFollowPlayer(bool FollowPlayer_Beyond_Scene) {
    const Ref<Unit> player = thePlayer();
    CombatChat.clear();
    MyUnitData->isMerc = true;
    // Asked to follow twice, it is still listed once.
    addOnce(player->Temporary_Followers, Ref<Unit>(this));
    Master_To_Defend = player;
    if (!FollowPlayer_Beyond_Scene) return;
    MyUnitData->Follow_Player_Beyond_Scene = true;
    MakeThisUnitHyperSave();
}

void Unit::MakeThisUnitStopFollowPlayer() {
    // It must leave the list before the master is forgotten, as the list is reached through him.
    if (Master_To_Defend) std::erase(Master_To_Defend->Temporary_Followers, Ref<Unit>(this));
    Master_To_Defend = nullptr;
    MyUnitData->isMerc = MyUnitData->Follow_Player_Beyond_Scene = false;
}

void Unit::CompanionMoveToPlayer() { object().setPosition(thePlayer()->position() + beside_player); }
void Unit::MoveUnitToThisTransform(Ref<Object> ThisOne) { object().setPosition(ThisOne->position()); }

// --- hostility

void Unit::AttackPlayer() {
    // Somebody on the player's team has to change sides for good first; others keep the team they
    // have.
    if (MyUnitData->Team == player_team) GameManager::instance->SwitchThisUnitTeam_Perma(this, hostile_team);
    // As a stalker it finds him again when its radar has lost him, and it needn't meet him first
    // to wake up.
    StalkPlayer = AI_MET_PLAYER_ = true;
    MyRadar->Detected(thePlayer());
}

void Unit::AttackThisUnit(Ref<Unit> Target) {
    AI_MET_PLAYER_ = true;
    MyRadar->Detected(Target);
}

void Unit::IgnorePlayerf() {
    const Ref<Unit> player = thePlayer();
    MyRadar->ResetRadar();
    // Peace has to hold both ways: he and his companion forget the unit too, or they would go on
    // fighting it.
    player->MyRadar->RemoveThisUnit(this);
    if (player->Current_Companion) player->Current_Companion->MyRadar->RemoveThisUnit(this);
    IgnorePlayer = true;
}
