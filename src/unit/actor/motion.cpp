// Walking, turning, rolling, standing on the ground.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "core/game_manager.h"
#include "engine/core/log.h"
#include "engine/core/time.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "engine/sound/sound_source.h"
#include "story/services/waiting.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/elbow_room.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"

#include <cmath>

namespace {

constexpr float too_near_to_turn = 0.025f;

// rolling
constexpr float roll_force = 50;             // x speed: one fixed step of it gives just that speed
constexpr float queen_leap = 4;              // x distance to the target
constexpr float static_from_rolling = 40;
constexpr float refill_step = 0.16f;         // seconds
constexpr float push_speed = 1.35f;          // of clips that throw the body forward

// the look for ground below the feet
constexpr float ground_depth = 0.01f, ground_radius = 0.02f;
constexpr float below_every_floor = -20;
constexpr double player_ground_seconds = 0.25, other_ground_seconds = 0.5, still_ground_seconds = 3;

// the player's steps while time is slowed
constexpr float slow_time_step = 0.01f, slow_time_master = 1.5f, arm_length = 0.025f;
constexpr double slow_time_seconds = 0.016;

constexpr double keep_going_seconds = 2.5;
constexpr float shortest_far_roll_pause = 0.5f, longest_far_roll_pause = 3.5f;   // seconds

bool hasArrived(const Unit& unit) {
    const WalkGoal& goal = unit.Goal;
    const float there = goal.whom ? goal.whom->position().x : goal.x;
    return unit.CurrentState == UnitState::Moving && std::abs(there - unit.position().x) <= goal.reach;
}

// Thrown out of the world, he would fall for ever, and nobody could fight on.
void bringBack(Unit& unit, Vec3 place) {
    unit.object().setPosition(place);
    unit.MyRB->setVelocity({});
}

Vec3 mirrored(Vec3 scale) { return {-scale.x, scale.y, scale.z}; }

}  // namespace

// --- walking

void Unit::onFixedStep() {
    if (!MyUnitData || !MyUnitData->Alive) return;
    if (hasArrived(*this)) Stop();   // until the AI's next step a fast one would run past it, and back, for ever
    UP_Movement();
    takeElbowRoom(*this);
    if (!isPlayer && Current_Target && position().y < below_every_floor) bringBack(*this, thePlayer()->position());
}

void Unit::UP_Movement() {
    if (CurrentState != UnitState::Moving || Stuned || Frozen || Only_Move_When_AE) return;
    PushForward(Current_MovementSpeed);
}

void Unit::PushForward(float speed) {
    Current_Speed.x = LookingRight ? speed : -speed;
    ApplySpeed();
}

void Unit::ApplySpeed() {
    if (Shifting) return;
    Current_Speed.y = MyRB->velocity().y;
    if (Can_Control || Current_AI_Order == AI_Order_State::GoToDestination) MyRB->setVelocity(Current_Speed);
}

void Unit::MoveLeft() { Walk("LEFT"); }
void Unit::MoveRight() { Walk("RIGHT"); }

void Unit::Walk(const std::string& direction) {
    const bool right = direction == "RIGHT";
    Goal = {};
    if (isPlayer && !Grounded) {   // no steps in the air
        if (CurrentState != UnitState::Moving) return;
        if (!right) logInfo("tw3");
        return AE_ForceIdle();
    }
    if (CurrentState == UnitState::Tumbling) return;
    if (Current_AI_Order != AI_Order_State::GoToDestination && (Can_Not_Move || !Can_Control)) return;

    const bool fleesFromFear = isPlayer && Feared && !GameManager::instance->TimeDelayed;   // his steps go the other way
    if (fleesFromFear) LookAt(right ? "LEFT" : "RIGHT");
    else if (right != LookingRight) LookAt(direction);
    if (right && isWolf) object().setLocalRotation({});
    ChangeState(UnitState::Moving, false);
}

void Unit::ResetRot() {
    object().setRotation(0);
    MyRB->freezeRotation = true;
    Recover_Queued = false;
    if (!isPlayer || !GameManager::instance->PlayerIsTalking) Can_Control = true;
    if (!isPlayer && Extra_HitBox_WhileRot) Extra_HitBox_WhileRot->setOn(false);
}

// --- turning

void Unit::LookAt(const std::string& Direction) {
    if (GameManager::instance->Paused || CurrentState == UnitState::Attacking_Strong || CurrentState == UnitState::Tumbling || No_Flip) return;
    RecentlyHitPosition = {};
    const bool firesOn = holds(*this, &ItemData::isMinigun) && !holds(*this, &ItemData::isFlamethrower);
    if (firesOn && Loop_AttackSound_Player && Loop_AttackSound_Player->isPlaying()) return;   // too heavy to swing around

    if (Direction != "RIGHT" && Direction != "LEFT") return;
    if ((Direction == "RIGHT") != LookingRight) TurnAround();
    if (CounterFlipPart) CounterFlipPart->setLocalScale(mirrored(FlipPart->localScale()));
}

void Unit::LookAtThisUnit(Ref<Unit> ThisUnit) {
    if (!ThisUnit || No_Flip || !MyUnitData->Alive || CurrentState == UnitState::Recovering) return;
    const bool mayTurn = GameManager::instance->PlayerIsTalking || Current_AI_Order == AI_Order_State::GoToDestination || Can_Control ||
                         MyUnitData->isConv_FAP_Actor || LookAtAnyway;
    if (!mayTurn) return;
    switch (CurrentState) {
        case UnitState::Tumbling: return;
        case UnitState::Attacking_Strong:
            if (!PukeEnabled) return;
            break;
        case UnitState::Attacking:
            if (!holds(*this, WeaponAnimationType::MachineGun)) return;
            break;
        default: break;
    }
    const float way = ThisUnit->position().x - position().x;
    if (std::abs(way) > too_near_to_turn && (way > 0) != LookingRight) TurnAround();
}

void Unit::TurnAround() {
    FlipPart->setLocalScale(mirrored(FlipPart->localScale()));
    LookingRight = !LookingRight;
}

// --- rolling

void Unit::Tumble() {
    if (CurrentState == UnitState::Attacking_Strong || CurrentState == UnitState::Tumbling || Shifting) return;
    if (Reloading && Can_Not_Strong_While_Reloading) return;
    if (AI_Can_Use_PhaseShift && MyUnitData->Current_TumbleStack > 0) return PhaseShift(true);
    if (isHydra && Can_Strong) AE_FX_Charged();
    if (!Can_Tumble) return;

    if (Can_PhaseShfit) Charge_AV = !AbilityBlocked;
    if (Can_PhaseShfit && Charge_AV) {
        PhaseShift(true);
    } else {
        ChangeState(UnitState::Tumbling, true);
        if (CurrentState != UnitState::Tumbling) return;   // held by a film or a pose: no roll, no protection
    }
    if (isPlayer && PlayerDodgeBuff) AddBuff(PlayerDodgeBuff, this);
}

void Unit::AE_Tumble_Push() {
    if (isPlayer && storyHasTheScreen()) return SpendTumble();   // what has begun in this very moment has put him in his place
    if (Do_Not_TumblePush) {
        ActuallyTumbled = true;
    } else if (isPlayer && !UseOldPush) {
        MyRB->addForce({roll_force * Current_Tumble_Speed * (LookingRight ? 1.f : -1.f), 0});
    } else if (isCockQueen && Current_Target) {
        PushForward(queen_leap * distance(*Current_Target, *this));
    } else {
        PushForward(Current_Tumble_Speed);
    }
    SpendTumble();
}

void Unit::AE_Tumble_Push_BUT_NOPUSH() {
    if (Do_Not_TumblePush) ActuallyTumbled = true;
    SpendTumble();
}

void Unit::SpendTumble() {
    MyUnitData->Current_TumbleStack -= 1;
    if (MyUnitData->Current_TumbleStack == 0 && Perk_Status_Ninja_Master && !NinjaBuff_Blocked) {
        AddBuff(BuffManager::instance->Njnja_MASTER_Buff, this);
        WaitAndEnableNjnjaMasterBuff();
    }
    Start_Loop_TumbleCooldown();
    TumbleAvailableCheck();
    if (isPlayer && UIManager::instance) UIManager::instance->UpdatePlayerTumbleStack();
    if (On_Tumble_Buff) AddBuff(On_Tumble_Buff, this);
    if (Current_LightningRatio > 0) BuildUpStatik(static_from_rolling);
    OnTumbleEffect();
    ActuallyTumbled = true;
}

// Whoever still holds a direction runs on out of the roll.
void Unit::AE_TumbleDone() {
    if (!MyUnitData->Alive) return;
    ActuallyTumbled = false;
    ChangeState(UnitState::Idle, true);
    if (!isPlayer || !Controller::instance) return;
    if (Controller::instance->Right_Button_Clicked) MoveRight();
    else if (Controller::instance->Left_Button_Clicked) MoveLeft();
}

void Unit::TumbleAvailableCheck() {
    Can_Tumble = MyUnitData->Current_TumbleStack > 0;
    if (isPlayer && UIManager::instance)
        UIManager::instance->ToggleMobileTumbleCooldownDisplay(MyUnitData->Current_TumbleStack < Current_TumbleMaxStack);
}

void Unit::Start_Loop_TumbleCooldown() {
    if (!TumbleCooldownLoop_Running && Current_TumbleMaxStack > 0 && !isDummy) Loop_TumbleCooldown();
}

// The master of slowed time gets his rolls back in half of the real time, whatever the game's clock does.
Routine Unit::Loop_TumbleCooldown() {
    FlagUp up(TumbleCooldownLoop_Running);
    while (MyUnitData->Current_TumbleStack < Current_TumbleMaxStack) {
        co_await (TimeDilation_Lv2_Enabled ? realSeconds(refill_step) : seconds(refill_step));
        if (GameManager::instance->Paused) continue;
        if (MyUnitData->Current_TumbleStack < Current_TumbleMaxStack) {
            if (CurrentTumbleCooldownTimer == 0) CurrentTumbleCooldownTimer = Current_TumbleCooldown;
            CurrentTumbleCooldownTimer -= TimeDilation_Lv2_Enabled ? 2 * refill_step : refill_step;
            if (CurrentTumbleCooldownTimer <= 0) {
                CurrentTumbleCooldownTimer = 0;
                RestoreTumbleStack(1);
            }
        }
        if (isPlayer && UIManager::instance) UIManager::instance->UpdateTumbleCooldownDisplay();
    }
}

// --- clips that push or turn the body

void Unit::AE_SelfMovePush() { PushForward(Current_MovementSpeed); }

void Unit::AE_Push_Self_ToLookingDirection() { PushForward(push_speed); }

void Unit::AE_LookAtCurrentTarget() { LookAtThisUnit(Current_Target); }

// --- standing on the ground

void Unit::StartGroundedCheckLoop() {
    if (!GroundedCheckLoop_Running) GroundedCheckLoop();
}

Routine Unit::GroundedCheckLoop() {
    FlagUp up(GroundedCheckLoop_Running);
    Vec3 lastGround = position();
    for (bool firstLook = true; MyUnitData->Alive; firstLook = false) {
        const Vec2 feet = position().xy();
        if (feet.y != RecentY || firstLook) {
            RecentY = feet.y;
            Grounded = !GameManager::instance->GetGround(feet - Vec2{0, ground_depth}, ground_radius).empty();
        } else if (!isPlayer) {
            co_await seconds(still_ground_seconds);
        }
        if (Grounded) lastGround = position();
        else if (position().y < below_every_floor) bringBack(*this, lastGround);
        co_await seconds(isPlayer ? player_ground_seconds : other_ground_seconds);
    }
}

// --- the player alone walks on while time is slowed: his body rests, so he is moved by steps

void Unit::Start_TD_PlayerMovementLoop() {
    Stop_TDP();
    TDP = TD_PlayerMovementLoop();
}

void Unit::Stop_TDP() { TDP.stop(); }

Routine Unit::TD_PlayerMovementLoop() {
    while (GameManager::instance->TimeDelayed) {
        if (isPlayer && Controller::instance && !GameManager::instance->Paused) StepThroughSlowedTime();
        co_await realSeconds(slow_time_seconds);
    }
}

void Unit::StepThroughSlowedTime() {
    const Controller& hands = *Controller::instance;
    const bool walks = CurrentState == UnitState::Moving || CurrentState == UnitState::Tumbling;
    const float way = !walks ? 0.f : hands.Right_Button_Clicked ? 1.f : hands.Left_Button_Clicked ? -1.f : 0.f;
    if (way == 0) return;
    const float step = slow_time_step * (TimeDilation_Lv3_Enabled ? slow_time_master : 1.f);
    const Vec2 hand = MidPoint->position().xy() + Vec2{arm_length * way, 0};
    const std::vector<RayHit> inTheWay = rayCast(hand, object().right() * way, step, near_ground);
    for (const RayHit& hit : inTheWay) logInfo(hit.collider->name());
    if (inTheWay.empty()) object().setPosition(position() + Vec3{step * way, 0, 0});
}

// --- pauses of the AI

void Unit::Start_KeepGoingFlagWaitf_Right() {
    if (!KeepGoingFlag_Right) KeepGoingFlagWaitf_Right();
}

void Unit::Start_KeepGoingFlagWaitf_Left() {
    if (!KeepGoingFlag_Left) KeepGoingFlagWaitf_Left();
}

Routine Unit::KeepGoingFlagWaitf_Right() { return Hold(&KeepGoingFlag_Right, seconds(keep_going_seconds)); }
Routine Unit::KeepGoingFlagWaitf_Left() { return Hold(&KeepGoingFlag_Left, seconds(keep_going_seconds)); }

Routine Unit::StartTWF_CooldowndTimer() {
    return Hold(&TWF_Is_In_Cooldown, seconds(Random::real(shortest_far_roll_pause, longest_far_roll_pause)));
}
