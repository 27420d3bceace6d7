// State, walking, facing and rolling.
#pragma once
#include "engine/engine.h"
#include "unit/actor/unit_enums.h"

class Unit;

struct WalkGoal {
    Ref<Unit> whom;    // or a place
    float x = 0;
    float reach = -1;   // how near is near enough; below 0: it walks without one
};

struct UnitMotion {
    bool ThisUnit_Is_Fully_Operatable = false;   // set-up is over; until then nobody treats it as working
    bool Initializing = false, InitialLoadCompleted = false;
    UnitState CurrentState = UnitState::Idle;   // changed through ChangeState
    bool Can_Control = true;                    // obeys its buttons or its AI; off during talks, films and travel
    bool DoingCustomAnim = false, BirthAnimationDone = false;

    // the body
    Ref<Body> MyRB;
    Ref<Collider> MyColl;
    Ref<Object> Extra_HitBox_WhileRot;   // shown while it lies on the ground
    float RandomRot_Min = 0, RandomRot_Max = 0;
    std::vector<Ref<Object>> Attached_Stuffs;   // things stuck in it, let go when it vanishes

    // facing
    bool LookingRight = true;
    Ref<Object> FlipPart;          // mirrored to turn the unit
    Ref<Object> CounterFlipPart;   // mirrored the other way, so that it never seems to turn
    bool No_Flip = false;
    bool LookAtAnyway = false;   // turns even while it isn't controllable
    bool AlwaysFallRight = false;

    // walking
    bool Can_Not_Move = false, Only_Move_When_AE = false;
    Vec2 Current_Speed;   // what walking asks for; ApplySpeed hands it to the body
    Vec2 Current_Destination;
    WalkGoal Goal;   // of the walk that the AI has begun
    float MoveAnimSpeed = 1;
    bool Wall_Contacted = false;
    bool KeepGoingFlag_Right = false, KeepGoingFlag_Left = false;
    Routine TDP;   // the player's movement while time is slowed
    bool Grounded = false, GroundedCheckLoop_Running = false;
    float RecentY = 0;            // height at the last look for ground
    Ref<Collider> CurrentMyCol;   // the camera's border area around the player

    // rolling and shifting
    bool Can_Tumble = false, Do_Not_TumblePush = false, Do_Not_Fill_Tumble = false;
    bool Can_Not_Interupt_Tumble = false;   // no hit or buff ends its roll
    bool UseOldPush = false;                // rolls by velocity, like everybody but the player
    float CurrentTumbleCooldownTimer = 0;   // seconds until the next charge
    bool TumbleCooldownLoop_Running = false, Just_Tumbled = false;
    bool ActuallyTumbled = false;   // this roll has pushed
    bool Shifting = false, Charge_AV = false;

    // in the air and back
    bool Can_Be_Rot_OnAirborn = false, Dropin = false, Recover_Queued = false, RecoveryLoopIsRunning = false;
    bool NoRecovry = false;   // stays down
    Routine CR_Recovery;      // gets it up again

    // fighting
    bool InCombat = false;
    int CombatTimer = 0;   // seconds of calm left before it leaves combat
    Routine CR_CombatTimer;
    bool Can_Strong = false, Doing_Strong_Attack = false, HasBirthAnimation = false;

    // kept, and used by nothing
    Ref<Body> RB_Extra;
    Vec2 Inserted_Force;
    int Combat_Tumbled_Count = 0;
};
