/*
 * Slams, buffs and heals take hold around the launching unit at once, with no projectile in
 * between. Each Do turns back without an attacker, and the buff also needs a target. The slam
 * reckons its damage, packs it with the effect's settings into a strike and hands that to the
 * unit, once or at intervals; only then come the costs to the attacker.
 */
#include "combat/launch/launch_effects.h"

#include "combat/deeds.h"
#include "combat/hits/area_attacks.h"
#include "core/game_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float slam_of_two_pistols = 0.5f, slam_per_level = 0.05f;
constexpr float encouraged_within = 0.75f;
constexpr std::size_t most_minions = 2;   // who leads more calls nobody

}  // namespace

void OnLaunchEffect_Slam::Do(Ref<Unit>, Ref<Unit> FromUnit, Vec2, Vec2, bool Crit, float FromDMG, float, float, Melee_Special_Type) {
    if (!FromUnit) return;
    Unit& unit = *FromUnit;
    if (Use_Directed_DMG) FromDMG = unit.Give_Me_FromDMG(Damage, DS, Crit, DT, WeaponType::None, nullptr);
    // Wins over the effect's own damage if both are set. At level 10 the base is 10 * 0.05 + 0.5 =
    // 1.
    if (Use_Dual_PistolDirectedDMG)
        FromDMG = unit.Give_Me_FromDMG(static_cast<float>(unit.MyUnitData->Level) * slam_per_level + slam_of_two_pistols, DS, Crit, DT, WeaponType::None, nullptr);
    // The factors follow one another: 40 with a ratio of 0.5 is 20, a strong ratio of 1.5 makes it
    // 30, and a reduction of 0.2 leaves 24.
    FromDMG *= DMG_Ratio;
    if (isStrongAttack) FromDMG *= unit.Current_StrongAttackDMGRatio;
    if (NotPlayer_DamageTaken_ReductionRate > 0) FromDMG -= FromDMG * NotPlayer_DamageTaken_ReductionRate;

    unit.AddBuff(OnSlamSelfBuff, FromUnit);
    const Ref<FX> whole = PoolerManager::instance->Summon_FX(SlamFX_OneTime, middleOf(unit));
    SlamStrike strike{.Radius = Radius, .ImpactFX = SlamFX, .HitFX = HitEffect, .DMG = FromDMG, .DT = DT, .SlamAtSelfPoint = SelfPointLaunch,
                      .MidPointLaunch = MidPointLaunch, .DirectedPoint = DirectedPoint, .ExtraEffect = ExtraEffect, .Can_Be_Dodged = Can_Be_Dodged,
                      .OnHitBuffz = SlamOnHitBuffz};
    // Without a weapon or without effects on it, the strike simply goes without OnHit.
    if (const Ref<ItemData> weapon = weaponInHand(unit); DP_ApplyWeaponOnHit && weapon && !weapon->Effects.empty()) strike.OnHit = weapon->Effects.front();
    if (Interval_StrikeNum <= 0) unit.Slam(strike);
    else unit.Slam_Interval(strike, {Slam_InitialDelay, Interval, Interval_StrikeNum, true, whole});

    if (On_Use_Death_And_Disintergrated) {
        // Health must be zero before DeathCheck looks at the unit. This stands after the slam,
        // which needs its attacker.
        unit.MyUnitData->Current_HP = 0;
        unit.InvisibleRightNow();
        unit.DeathCheck(FromUnit, unit.position().xy(), DamageSort::DOT, Melee_Special_Type::None);
    }
    if (!OnUseResetRetreatCooldown) return;
    unit.TacticalRetreat_Cooldown = false;
    unit.Do_TacticalRetreat();
}

void OnLaunchBuffSelfAlly::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2, Vec2, bool, float, float, float, Melee_Special_Type) {
    if (!Target || !FromUnit) return;
    // Two minions still allow a third; with three nobody comes. The buff is given either way.
    if (ReinforcementToSummon && Target->MyMinions.size() <= most_minions) GameManager::instance->SummonUnit(ReinforcementToSummon, Target->position().xy(), Target);
    if (OnlySelfBuff) {
        Target->AddBuff(EB, FromUnit);
    } else {
        // The circle lies around the attacker, while the reinforcement appears at the target.
        for (Ref<Unit> ally : GameManager::instance->GetAllyUnitsInThisArea(FromUnit->position().xy(), encouraged_within, FromUnit->MyUnitData->Team)) {
            ally->AddBuff(EB, FromUnit);
            showOn(ally, Effect_To_Display2);
        }
    }
    showAt(middleOf(*FromUnit), Effect_To_Display);
}

void OnLaunchHealAlly::Do(Ref<Unit>, Ref<Unit> FromUnit, Vec2, Vec2, bool, float, float, float, Melee_Special_Type) {
    if (FromUnit) FromUnit->AOE_Heal_LHP_Percentage(Area, FromUnit->position().xy(), Effect_To_Display, Ratio, true);
}

std::string OnLaunchEffect_Slam::Give_Me_Desc() { return describeDamage(*this); }
std::string OnLaunchBuffSelfAlly::Give_Me_Desc() { return describeDamage(*this); }
std::string OnLaunchHealAlly::Give_Me_Desc() { return describeDamage(*this); }
