// The strong blow of fists and melee weapons, each kind with a trick of its own.
#include "combat/launch/strong_attacks.h"

#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "engine/core/object.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float strong = 2;                                          // times the usual damage
constexpr float scrap_sword = 0.05f, katana = 0.08f;                 // of the full and of the lost health
constexpr float tribal_club = 1.5f, spear = 1.25f;
constexpr float barbarian_heal = 0.2f;                               // of what he has lost
constexpr float push = 70;

struct Flight {
    float across, up;
};
constexpr Flight batted{40, 180}, struck_to_the_heart{50, 135};

void launch(Unit& target, const Unit& attacker, Flight flight) {
    target.Launched_Into_Sky(attacker.LookingRight ? "RIGHT" : "LEFT", flight.across, flight.up);
}

void healBarbarian(Unit& attacker) {
    if (!attacker.Perk_Status_Barbarian_Master || attacker.Barbarian_IsInCooldown) return;
    attacker.BarbarianCooldownf();
    attacker.TakeHeal(barbarian_heal * missingHealth(attacker), &attacker);
    showOn(&attacker, &NamedEffects::HealFX);
}

// The ball leaves the field, and whoever watches the player play is delighted.
void cheerBatter(const Unit& attacker, const std::vector<Sound>& bat, Vec2 place) {
    const Ref<SoundManager> sounds = SoundManager::instance;
    if (!sounds) return;
    sounds->PlayThis_Random(bat, place);
    // The bat is heard with each such blow, the crowd only for the player and not while
    // BaseBallSound_CD is up.
    if (!attacker.isPlayer || sounds->BaseBallSound_CD) return;
    sounds->StartBBSC();
    sounds->PlayThis(sounds->CrowedCheering, place);
}

}  // namespace

void StrongAttack_Unarmed::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS,
                              Melee_Special_Type MST) {
    if (!Target || !FromUnit) return;
    Unit &target = *Target, &attacker = *FromUnit;
    // The doubled damage comes first, then the shares of the target's health, and club and spear
    // multiply the sum. With FromDMG 50 and the other ratios at 1 it is 100; isKatana on a target
    // that lacks 500 makes 140, and a spear blow turns that into 175.
    float damage = strong * FromDMG * DirectedMultiplier * attacker.Current_StrongAttackDMGRatio;
    if (ScrapSword) {
        target.AddBuff(BuffManager::instance->Poison_5, FromUnit);
        damage += scrap_sword * target.Current_Max_HP;
    }
    if (isKatana) damage += katana * missingHealth(target);
    attacker.AddBuff(SelfBuff, FromUnit);
    healBarbarian(attacker);
    if (isTribalClub) damage *= tribal_club;
    if (MST == Melee_Special_Type::Spear) damage *= spear;

    const bool dagger = MST == Melee_Special_Type::Dagger;
    // A dagger gives its bearer a buff in place of stunning or launching the target. Once Heisted
    // is set, it takes the other branch like the rest.
    if (dagger && !attacker.Heisted) {
        attacker.AddBuff(DaggerBuff, FromUnit);
    } else {
        // Stun decides for the mace too: if it is empty, Stun_Mace is not used.
        if (Stun) target.AddBuff(MST == Melee_Special_Type::Mace ? Stun_Mace : Stun, FromUnit);
        if (MST == Melee_Special_Type::BaseBallBat) {
            launch(target, attacker, batted);
            cheerBatter(attacker, BaseballSounds, ImpactPosition);
        }
        if (Launched_Into_Space) launch(target, attacker, batted);
    }

    // The finished damage goes through the attacker's basic effect if isONHit is set and there is
    // one; otherwise it is dealt directly, with this effect's own type and sort.
    if (isONHit && attacker.Current_BasicAttackEffect)
        attacker.Current_BasicAttackEffect->Do(Target, FromUnit, ImpactPosition, OriginPosition, Crit, damage, PEN, BS, MST);
    else
        target.TakeDamage(damage, DT, DS, FromUnit, ImpactPosition, OriginPosition, Crit, PEN, BS, MST, weaponInHand(attacker));

    if (attacker.isPlayer && CameraManager::instance) CameraManager::instance->CamShake_Punch_x2();
    showAt(ImpactPosition, dagger ? (Crit ? HitEffect_Dagger_Crit : HitEffect_Dagger) : (Crit ? HitEffect_Crit : HitEffect));
    showAt(ImpactPosition, target.DamagedFX_Big);
    // An ordinary hit pushes the target away, a critical one throws it into the air. A critical
    // with isKatana does neither here.
    if (!Crit) target.Dragged(attacker.LookingRight ? push : -push);
    else if (!isKatana) launch(target, attacker, struck_to_the_heart);
    // These come after the damage, so they cannot change this hit; poison and stun from above are
    // given before it lands.
    target.AddBuff(ExtraOnHit, FromUnit);
    for (Ref<Buff> debuff : ExtraOnhitDebuffs) target.AddBuff(debuff, FromUnit);
}
