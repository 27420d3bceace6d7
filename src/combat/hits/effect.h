// Effect: does something to a target when a shot arrives, a blow lands or an item is used.
// It sits on a weapon's, skill's or item's template; what an effect changes lives on the units, never here.
#pragma once
#include "combat/combat_enums.h"
#include "engine/engine.h"

class Buff;
class FX;
class Item;
class StringData;
class Unit;
enum class Melee_Special_Type;

class Effect : public Behaviour {
public:
    // effect.cpp: the base does nothing and describes nothing
    // The carried figures were settled when the attack started: a shot that flies for a while keeps the shooter's strength of that moment.
    virtual void Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS,
                    Melee_Special_Type MST);
    virtual void Apply_Component_Effect(Ref<Unit> Target);   // gear components, in every stat rebuild
    virtual std::string Give_Me_Desc();
    virtual std::string Give_Me_Desc_OfItem(Shared<Item> FromItem);

    // what kind of effect it is
    bool isBasicAttack = false;
    bool isTrap = false;
    bool isStrongAttack = false;
    bool isSelfEffect = false;       // an area arrival works on the shooter alone
    bool isOnLaunchEffect = false;   // works at launch instead of on arrival
    bool isAddPermaBuff = false;
    bool isArtifactEffect = false;
    bool isShotgun = false;
    bool GNLauncher = false;         // a grenade that hits one enemy alone hits twice as hard

    // its damage
    float Damage = 0;
    float Player_DamageTaken_ReductionRate = 0, Player_DamageTaken_Mulitplier = 0;   // when the target is the player
    float NotPlayer_DamageTaken_ReductionRate = 0;
    DamageType DT = DamageType::Physical;
    DamageSort DS = DamageSort::Melee;
    bool Do_Not_Nerf_TumbleDMG = false;

    // rage
    float StrongCost = 10;
    bool DoNotGenerateRage = false;

    // what a hit shows and leaves behind
    Ref<FX> HitEffect, HitEffect_Crit;
    std::vector<Ref<Buff>> ExtraOnhitDebuffs;
    bool is_Areal_DOT = false;       // the place of an area hit goes on hurting
    float Areal_DOT_Radius = 0, Areal_DOT_TickTime = 0, Areal_DOT_Time = 0;
    Ref<FX> Areal_DOT_FX;

    // items and perks
    Ref<Buff> Buff_To_Add;
    float Value = 0;
    bool NoDesc = false;             // left out of descriptions
    Ref<StringData> Effect_Desc, Effect_Desc2, Effect_Desc3;

    // strong attacks and beams
    bool Launch_Point_Is_SameAsNormalAttack = false;
    Sound OnStrongAttackSound;
    float LaserChageRatio = 0, LaserChageRatio_BonusCharge = 0;

    // kept, and used by nothing
    bool isStatEffect = false;
    std::vector<Ref<Buff>> DeBuffs_To_Apply_Temp;
};

std::string describeDamage(const Effect& effect);   // its description, with its damage filled in; none without one
