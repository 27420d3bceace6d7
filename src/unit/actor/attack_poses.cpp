// How an attack looks: which clip of the animator goes with the weapon, and what starts together with it.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/hits/effect.h"
#include "combat/orvik_chance_maker.h"
#include "engine/animation/animator.h"
#include "engine/numbers/random.h"
#include "unit/actor/in_hand.h"

#include <utility>

namespace {

// "AnimInt"
constexpr int attack = 2, thrust = 102, shoot_two_pistols = 3941, wind_up = 81;
// Numbers for the same AnimInt as above, so 102 is both the thrust of an ordinary attack and
// strong_special; Doing_Strong_Attack tells the two apart.
constexpr int strong = 6, strong_thrust = 101, strong_special = 102, strong_hammer = 103, strong_second = 666, strong_shot = 6668,
              arrow_rain = 6666, arrow_rain_shotgun = 6667;

constexpr float spas_looks_empty = 35, bastard_looks_empty = 85;
constexpr float zovade_close = 0.33f;

bool isStabbingSpear(const ItemData& weapon) {
    return weapon.My_Melee_Special_Type == Melee_Special_Type::Spear && !weapon.SpearButSlash;
}

// Some guns look open-bolted between two shots.
float chanceToLookEmpty(const ItemData& weapon) {
    return weapon.isSPAS12 ? spas_looks_empty : weapon.isBastard ? bastard_looks_empty : 0;
}

}  // namespace

void Unit::BeginAttack() {
    CloakIfTentacled();
    const ItemData& weapon = *weaponInHand(*this);
    if (weapon.isCombatSword && !CombatSword_IsInCooldown) {
        Start_CombatSword_IsInCooldown();
        AddBuff(BuffManager::instance->CombatSword_Inv, this);
    }

    if (!isPlayer) Rewind_Completed = true;
    // A player has to wind such a weapon up first; everybody else had Rewind_Completed set one
    // line above. The return leaves the rest of the attack for a later call.
    if (weapon.Rewind_Needed && !Rewind_Completed) {
        MyAnimator->setInteger("AnimInt", wind_up);
        return PlayWindUp();
    }
    if (weapon.isMinigun && !CurrentAmmo_Is_Empty) FireOn();
    else ShutDownMiniGunSound();

    MyAnimator->setFlag("LightVar", flipCoin());
    if (weapon.Melee || (isHuman && weapon.isFist)) MyAnimator->setInteger("MeleeWeaponVar", Random::below(2));
    const float chance = chanceToLookEmpty(weapon);
    const bool looksEmpty = chance > 0 && succeeds(chance);
    // Counts the times a loaded SPAS looks empty; a really empty one adds nothing.
    if (looksEmpty && weapon.isSPAS12 && !CurrentAmmo_Is_Empty) ++SPAS_Stack;
    MyAnimator->setFlag("Empty", looksEmpty || CurrentAmmo_Is_Empty);

    // With an empty weapon but CurrentAmmo set, the player reloads instead of attacking, and
    // AnimInt gets no attack clip. If Reload has not set Reloading by its return, Auto_Reloading
    // keeps the wish.
    if (isPlayer && CurrentAmmo_Is_Empty && needsAmmunition(*this) && CurrentAmmo) {
        AE_ForceIdle();
        Reload();
        if (!Reloading) Auto_Reloading = true;
        return;
    }
    // Later lines win: a stabbing spear thrusts whatever the coin said, and Dual_Pistol overrides
    // both.
    int animation = attack;
    if (weapon.Can_Thrust && flipCoin()) animation = thrust;
    if (isStabbingSpear(weapon)) animation = thrust;
    if (weapon.Dual_Pistol) animation = shoot_two_pistols;
    MyAnimator->setInteger("AnimInt", animation);
    Doing_Strong_Attack = false;
}

void Unit::BeginStrongAttack() {
    const ItemData& weapon = *weaponInHand(*this);
    if (weapon.Melee) MyAnimator->setFlag("MW_StrongAttack_Var", flipCoin());

    // A ladder in which each later match replaces the earlier choice, so the order of the lines is
    // the order of rank. A katana with CanUseRainArrow, say, leaves the rain for strong_thrust.
    int animation = strong;
    if (RoachManHas_SecondAttack) animation = ChooseRoachAttack();
    if (weapon.GunButCanStrong || weapon.isCrossBow) animation = strong_shot;
    if (weapon.CanUseRainArrow) animation = weapon.MyAnimationType == WeaponAnimationType::Shotgun ? arrow_rain_shotgun : arrow_rain;
    if (Current_BasicAttackEffect_Strong) PlaySound(Current_BasicAttackEffect_Strong->OnStrongAttackSound);
    if (CanPuke) PukeEnabled = true;
    Doing_Strong_Attack = true;

    if (weapon.My_Melee_Special_Type == Melee_Special_Type::Dagger || isStabbingSpear(weapon) || weapon.isKatana) animation = strong_thrust;
    // The hammer is asked first, so PukeEnabled cannot take its clip, while it does replace the
    // thrust of a dagger, spear or katana.
    if (weapon.isSledgeHammer) animation = strong_hammer;
    else if (PukeEnabled) animation = strong_special;
    if (Zovade_Close_Strong) {
        Doing_Zovade_Close_StrongAttack = Current_Target && distance(*Current_Target, *this) < zovade_close;
        if (Doing_Zovade_Close_StrongAttack) animation = strong_special;
    }
    if (Random_Strong_Animation_Count > 0) animation = Random::below(Random_Strong_Animation_Count);
    // Comes last because a weapon for arrows with nothing to shoot must fall back to the plain
    // clip, even against a random one.
    if (weapon.Weapon_Ammo_Type == AmmoType::Arrow && !CurrentAmmo) {
        MyAnimator->setFlag("Empty", CurrentAmmo_Is_Empty);
        animation = attack;
    }
    MyAnimator->setInteger("AnimInt", animation);
}

// The second attack is sure the first time and after a heal, then comes every other time.
int Unit::ChooseRoachAttack() {
    RoachManHas_Doing_SecondAttack = flipCoin();
    // Both exchanges run in each call, so a heal before the first attack is used up by it and does
    // not force the next one.
    if (!std::exchange(RoachMan_Did_Use_FirstAttack, true)) RoachManHas_Doing_SecondAttack = true;
    if (std::exchange(RoachMan_JustUsedHeal, false)) RoachManHas_Doing_SecondAttack = true;
    return RoachManHas_Doing_SecondAttack ? strong_second : strong;
}
