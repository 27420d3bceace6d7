// The strong blow of fists and melee weapons.
#pragma once
#include "combat/hits/effect.h"

// Declares one Effect for several strong blows: its Do override receives the target, the attacker,
// both positions and the damage numbers, while the sights, buffs, sounds and flags are fields set
// per instance.
class StrongAttack_Unarmed : public Effect {
public:
    // strong_attacks.cpp
    void Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS,
            Melee_Special_Type MST) override;

    float DirectedMultiplier = 1;
    Ref<FX> HitEffect_Dagger, HitEffect_Dagger_Crit;
    Ref<Buff> Stun, Stun_Mace, DaggerBuff, ExtraOnHit, SelfBuff;
    std::vector<Sound> BaseballSounds;
    bool isTribalClub = false, Launched_Into_Space = false, isKatana = false, ScrapSword = false, isONHit = false;
};
