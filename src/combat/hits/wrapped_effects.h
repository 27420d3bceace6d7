// Effects that wrap a hit or replace it: shotguns, thrown stones, eggs.
#pragma once
#include "combat/hits/effect.h"

class Deal_Damage_Shotgun : public Effect {
public:
    // wrapped_effects.cpp
    void Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS,
            Melee_Special_Type MST) override;
    std::string Give_Me_Desc() override;

    Ref<Effect> BasicDealDamageScript;           // the hit itself
    float DirectedDMG = 0;
    bool isMelee = false;
    // Has to be set: at 0, close hits on others than the player would lose all damage before the
    // flat bonuses.
    float CloseRangeMultiplier = 0;
    bool LittleLonger = false;                   // close range reaches further
    Ref<FX> CloseRanged_FX, CloseRanged_FX_Crit;
    bool PushAnyway = false, WeakPush = false;
    // The forces carry no side, which Do passes as a word; a dead target gets half of both.
    float Launched_Sky_Chance = 0, Launched_X_Force = 0, Launched_Y_Force = 0;
    // isSPAS spends the shooter's stacks, M21 also needs his WinchestBonusTrulyActivated, and USAS
    // debuffs targets beyond close range.
    bool isSPAS = false, isM870Classic = false, M21 = false, M21_SawedOff = false, USAS = false;

    // kept, and used by nothing
    bool DoNotGenRage = false;
};

class Deal_Damage_Stone : public Effect {
public:
    // wrapped_effects.cpp
    void Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS,
            Melee_Special_Type MST) override;
    std::string Give_Me_Desc() override;

    // Laid on after the damage.
    Ref<Buff> Stun;
};

class EGGBOMB : public Effect {
public:
    // wrapped_effects.cpp
    void Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS,
            Melee_Special_Type MST) override;

    // Handed to the attacker's Eggy; the target of the hit is not used.
    Ref<Unit> Egg;
};
