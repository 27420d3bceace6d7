// Effects that work the moment they are launched, around whoever launches them. Nothing flies.
#pragma once
#include "combat/hits/effect.h"

// A blow to the ground that hits everybody around a point.
class OnLaunchEffect_Slam : public Effect {
public:
    // launch_effects.cpp
    void Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS,
            Melee_Special_Type MST) override;
    std::string Give_Me_Desc() override;

    // how hard
    float DMG_Ratio = 1;
    bool Use_Directed_DMG = false;             // the effect's own damage, not the weapon's
    bool Use_Dual_PistolDirectedDMG = false;   // by the attacker's level
    bool DP_ApplyWeaponOnHit = false;          // hits through the weapon's effect
    std::vector<Ref<Buff>> SlamOnHitBuffz;
    Ref<Effect> ExtraEffect;                   // on everybody in the circle
    bool Can_Be_Dodged = false;

    // where and how often
    float Radius = 0;
    bool SelfPointLaunch = false, MidPointLaunch = false;
    Vec2 DirectedPoint;
    float Slam_InitialDelay = 0, Interval = 0;   // seconds
    int Interval_StrikeNum = 0;                // none: one strike at once
    Ref<FX> SlamFX, SlamFX_OneTime;            // at each strike; once at the attacker

    // what it does to the attacker
    Ref<Buff> OnSlamSelfBuff;
    bool OnUseResetRetreatCooldown = false, On_Use_Death_And_Disintergrated = false;

    // kept by the data, without an effect here
    bool isMelee = false, Push_FromOriginPosition = false, Push_FromUnitPosition = false, isExplosion = false, RPG_Launch_Into_Sky = false,
         Dynamite_Launch_Into_Sky = false;
    Sound Extra_OnhitSound;
};

class OnLaunchBuffSelfAlly : public Effect {
public:
    // launch_effects.cpp
    void Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS,
            Melee_Special_Type MST) override;
    std::string Give_Me_Desc() override;

    Ref<FX> Effect_To_Display, Effect_To_Display2;   // on the attacker; on everybody who gets the buff
    Ref<Unit> ReinforcementToSummon;
    Ref<Buff> EB;
    bool OnlySelfBuff = false;
};

class OnLaunchHealAlly : public Effect {
public:
    // launch_effects.cpp
    void Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS,
            Melee_Special_Type MST) override;
    std::string Give_Me_Desc() override;

    Ref<FX> Effect_To_Display;
    float Area = 0, Ratio = 0;                       // radius; share of the missing health
};
