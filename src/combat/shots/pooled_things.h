// The smaller things that the pool lends out beside projectiles and effects.
#pragma once
#include "combat/combat_enums.h"
#include "engine/engine.h"

class Buff;
class FX;
class SelfRot;
class Unit;

// A bolt between two points.
class Lightning : public Behaviour {
public:
    // beams.cpp
    void Activate(Vec3 Start, Vec3 End, float LifeTime);

    Ref<Line> MyLR;
    Sound OnEnableSound;
    Ref<FX> End_FX;

private:
    Routine EndLater(float time);
};

// A beam that is held on its target.
class Laser44 : public Behaviour {
public:
    // beams.cpp
    void StartLaser(Vec3 Start, Vec3 End);
    void UpdatePosition(Vec3 Start, Vec3 End, Ref<Unit> Owner);
    void EndLaser();

    Ref<Line> MyLR;
    bool isNewLR = false;                            // the line is a copy made for this use
    Vec3 P1, P2;
    Ref<Particles> PS_StartPosition, PS_EndPosition;
    Ref<Unit> Holder;                                // whose beam it is, once it has been aimed
};

// On the template of a beam's line: what glows at its ends.
class LR_StartEndFXContainer : public Component {
public:
    Ref<Particles> FX_Start, FX_End;
};

// The flames of a weapon or a unit.
class Flame : public Behaviour {
public:
    // beams.cpp
    void Begin();
    void Stop();

    std::string ID;
    std::vector<Ref<Particles>> MyPses;
};

// Chases a point and carries a thing there: telekinesis.
class FollowPlayer : public Behaviour {
public:
    // telekinesis.cpp
    void onFrame() override;
    void GoBackToPooler();

    float Speed = 0;                                 // in a sixtieth of a second
    Ref<Object> MyChiled;
    Ref<Object> TargetTransfrom;
};

// A thing that telekinesis can lift.
class Throwable : public Component {
public:
    Ref<Body> MyRB;
    Ref<SelfRot> MySelfRot;
    std::vector<Ref<SpriteRenderer>> MySRz;
    Ref<Buff> Throwable_Bonus_OnHitBuff;
    ThrowableMaterialType MyThrowableMaterialType = ThrowableMaterialType::Metal;
    float Damage_Ratio = 1;
};

class ThrowableSoundContainer : public Component {
public:
    // kept, and used by nothing
    std::vector<Sound> ThisSounds;
};

// An orb of dark matter that waits to explode.
class DarkMatter : public Behaviour {
public:
    // dark_matter.cpp
    void Explode(float Ratio, Ref<Unit> FromUnit);
    void Just_Recall();
};

// Ground that answers to shots with a sight of its own.
class GroundOnCollisionFXContainer : public Component {
public:
    Ref<FX> GOCFX;
};

class OnColl : public Behaviour {
public:
    // fx.cpp
    void onParticleCollision();

    std::vector<Sound> OnCollSounds;
};

// Scrap that falls in here floats.
class OnCollNoGravity : public Behaviour {
public:
    // fx.cpp
    void onTriggerEnter(Ref<Collider> other) override;
};
