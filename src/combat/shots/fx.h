// FX: a pooled sight and sound. Muzzle flashes, impacts, explosions, the glow around a unit, burning ground.
#pragma once
#include "combat/combat_enums.h"
#include "engine/engine.h"

struct Buff_Use;
class Effect;
class Unit;

class FX : public Behaviour {
public:
    // fx.cpp
    void Activate(Vec2 StartPosition, bool Flip);
    void GoBackToPooler();
    void onDeactivate() override;                    // whoever bore it has gone: back to the pool
    void onParticleCollision();
    void TrackTargetf(Ref<Unit> ThisTarget);
    void FlipWithThisUnit(Ref<Unit> ThisUnit);
    void Deal_AOE_Damage_OverTime(Ref<Effect> E, float DMG, float Radius, float Time, float TickTime, Ref<Unit> FromUnit, DamageType DT, Ref<FX> AOEEffect);

    std::string ID;
    float LifeTime = 0;                              // seconds
    int Instance_Number = 0;
    bool DoNotDistCull = false;                      // shown however far from the camera
    bool FlipWithUser = false;
    CamShakeLevel OnActive_Camshake_Level = CamShakeLevel::None;
    std::vector<Sound> OnEnableSounds, OnDeathSounds;

    // following and clinging
    bool TrackTarget = false;
    float Track_Speed = 0;
    Ref<Unit> Current_TrackingUnit, Current_Attached_Unit;
    FX_Attach_Point FAP = FX_Attach_Point::Mid;
    Shared<Buff_Use> BindedBuff;                     // the buff whose look this is

    // size
    float ModifiedScale = 1, MAX_Scale = 3;
    bool CanModifyScale = false, ScaleButDoNotAttach = false;
    Vec3 OriginScale;

    // particles
    std::vector<Ref<Particles>> PSToTurnOff;
    float TurnOffPS_AfterThisTime = 0;               // seconds; 0: never
    bool isEnchantEffect = false;                    // the glow of an enchanted item on the ground
    Ref<Particles> EnchantedDrop_PS1, EnchantedDrop_PS2, EnchantedDrop_PS3;

private:
    Routine EndLater();
    Routine StopParticlesLater();
    Routine Follow(Ref<Unit> target);
    Routine HurtAround(Ref<Effect> effect, float damage, float radius, float time, float tickTime, Ref<Unit> fromUnit, DamageType type, Ref<FX> sight);

    bool Shown = false;
    Vec3 OriginRotation;
};
