// Small behaviours that follow something step by step, or relay it.
#pragma once
#include "engine/engine.h"

class Unit;

// The slow part of a bar that trails the quick one.
class FillFollower : public Behaviour {
public:
    // followers.cpp
    void onActivate() override;
    Routine Followf();
    void FillRightNow();

    Ref<Picture> ImageToFollow, MyImage;
    float Direct_Speed = 0;                          // per step; 0: the usual one
    float Start_Delay = 0;                           // seconds
    bool Reverse = false;                            // trails what falls, not what rises
    bool BEYOND_COMPREHENSIONAL_TIME = false;        // goes on while the game is paused
    bool FollowWithDiff = false;                     // the wider the gap, the faster
    float DirectSpeedMult_WithFollowDiff = 1;
    Routine CR;
};

// Turns a turret's gun to what its unit fights.
class WarbotHeading : public Behaviour {
public:
    // followers.cpp
    void onActivate() override;
    Routine LookAtCurrentTargetLoop();
    void LookAtCurrentTarget();

    Ref<Object> LookAtter;                           // the part that turns
    Ref<Unit> MyMaster, CurrentTarget;
    float Delay = 0.1f;                              // seconds
    bool LookMid = false;
    bool Activated = false, wtf = false;
};

// Turns a camera to the player while he is in its sight.
class SecurityCamLookAtPlayer : public Behaviour {
public:
    // followers.cpp
    void onTriggerEnter(Ref<Collider> other) override;
    void onTriggerLeave(Ref<Collider> other) override;
    Routine LookAtPlayerLoop();
    void LookAtCurrentTarget();

    Ref<Object> LookAtter;                           // the part that turns
    Ref<Unit> MyMaster, CurrentTarget;
    float Delay = 0.1f;                              // seconds
    bool LookMid = false;
    bool Activated = false;                          // he is there
};

// While time is slowed the physics overlooks the player: this tells triggers that he is there.
class TD_Trigger_System : public Behaviour {
public:
    // time_dilation_relay.cpp
    void onActivate() override;
    Routine Loop();

    Ref<Collider> MyParentColl;
    bool Running = false;
};

// Takes over a background's colour every few seconds.
class BG_Color_Follower : public Behaviour {
public:
    // followers.cpp
    void onActivate() override;
    Routine ColorFollowerLoop();

    float Interval_ = 3;
    Routine ColorFollowerLoopf;
    Ref<SpriteRenderer> Mine, Target;
};
