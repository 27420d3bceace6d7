// What hits everybody on a piece of ground.
#pragma once
#include "combat/combat_enums.h"
#include "engine/engine.h"

class Buff;
class Effect;
class FX;

// One strike of a slam. Its centre is the unit itself, its mid point, a place beside it, or else where its weapon fires from.
struct SlamStrike {
    float Radius = 0;
    Ref<FX> ImpactFX, HitFX;          // at the centre, and on everybody hit
    float DMG = 0;
    DamageType DT = DamageType::Physical;
    bool SlamAtSelfPoint = false, MidPointLaunch = false;
    Vec2 DirectedPoint;               // as seen by a unit that looks to the right
    Ref<Effect> ExtraEffect;
    bool Can_Be_Dodged = false;
    std::vector<Ref<Buff>> OnHitBuffz;
    Ref<Effect> OnHit;                // hits through this effect instead of plain damage
};

struct SlamSeries {
    float InitialDelay = 0, Interval = 0;   // seconds
    int interval_Num = 1;
    bool PlayAttackSound = false;
    Ref<FX> SummonedFX;
};

struct AreaDamage {
    Vec2 Center;
    float Radius = 0;
    float DMG = 0;
    DamageType DT = DamageType::Physical;
    DamageSort DS = DamageSort::None;
    Ref<FX> ExtraFX, HitFX;           // at the centre, and on everybody hit
    bool TeamKill = false;            // friends too, and the unit itself
    bool TeamKillDMGReduction = false, SelfDMGImmune = false;
    bool CanDodge = false;
    bool LaunchedInToSky = false;
    float XForce = 0, YForce = 0;
    Ref<Buff> OnHitBuff;
};
