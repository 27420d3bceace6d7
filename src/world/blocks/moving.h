// Things that move, turn and change by themselves, or after something else.
#pragma once
#include "engine/engine.h"

class Unit;

class Tumbleweed : public Behaviour {
public:
    Ref<Body> MyRB;
    Ref<SpriteRenderer> SR;
    float Min_Time = 0, Max_Time = 0;                          // seconds between pushes
    float Min_X = 0, Max_X = 0, Min_Y = 0, Max_Y = 0;          // force
    float MaxSize = 0;
    std::vector<Color> RandColors;
    std::vector<Sprite> RandImage;
    bool RIGHT = false;
    float TimeStack = 0;

    void onActivate() override;
    void RandomizeSprite();
};

class Grass : public Behaviour {
public:
    Ref<Animator> MyAnimator;
    std::vector<Sound> GrassSounds;
    bool NoIdle = false;

    void onActivate() override;
    void onTriggerEnter(Ref<Collider> other) override;
    void AE_RandomizeIdle();
    void AE_OnEnterAnimDone();
};

class SelfRot : public Behaviour {
public:
    float Speed = 0;                                           // degrees per second
    bool zRot = false, Parent = false, DegradeOverTime = false;
    bool RandomRot = false;
    float RR_MIMSpeed = 0, RR_MaxSpeed = 0;

    void onActivate() override;
    void onFrame() override;
};

// Turns while the camera moves.
class OnCamMoveRotZ : public Behaviour {
public:
    float Speed = 0;   // degrees per second
    Vec3 SavedPos;
    Ref<SpriteRenderer> MySR;

    void onActivate() override;
    void onDeactivate() override;
    void onFrame() override;

private:
    bool Woken = false;   // the next time it is switched on, that is meant
};

class FollowThisGameObject : public Behaviour {
public:
    void StartFollow(Ref<Object> Target, float Duration);
};

// Turns a turret's gun to what its unit fights.
class WarbotHeading : public Behaviour {
public:
    void onActivate() override;
    Routine LookAtCurrentTargetLoop();
    void LookAtCurrentTarget();

    Ref<Object> LookAtter;                           // the part that turns
    Ref<Unit> MyMaster, CurrentTarget;
    float Delay = 0.1f;                              // seconds
    bool LookMid = false;
    bool Activated = false;

    // kept, and used by nothing
    bool wtf = false;
};

// Turns a camera to the player while he is in its sight.
class SecurityCamLookAtPlayer : public Behaviour {
public:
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

// Takes over a background's colour every few seconds.
class BG_Color_Follower : public Behaviour {
public:
    void onActivate() override;
    Routine ColorFollowerLoop();

    float Interval_ = 3;
    Routine ColorFollowerLoopf;
    Ref<SpriteRenderer> Mine, Target;
};
