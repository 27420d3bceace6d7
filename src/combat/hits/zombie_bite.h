// Strong attacks of those who don't strike: the leap that ends in a bite, and the swarm that grows.
#pragma once
#include "combat/hits/effect.h"

class Strong_Attack_Zombie : public Effect {
public:
    // zombie_bite.cpp
    void Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS,
            Melee_Special_Type MST) override;

    Ref<FX> HitEffect_ExtraBlood;
    Ref<Buff> Stun, Stun_Player, OnHitBuff;
    bool Vamp = false;   // drinks what it draws
};

class Swarm_Multiply : public Effect {
public:
    // zombie_bite.cpp
    void Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS,
            Melee_Special_Type MST) override;

    Ref<Unit> Swarm;
};
