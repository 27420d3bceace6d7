// Blows to the ground: everybody in a circle is hit at once.
#include "combat/deeds.h"
#include "combat/hits/area_attacks.h"
#include "combat/hits/effect.h"
#include "combat/launch/launch_private.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/fx.h"
#include "combat/signs.h"
#include "core/game_manager.h"
#include "engine/drawing/shapes.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float pipe_bursts = 25, pipe_blast = 0.5f;   // percent; share of the damage

Vec2 centreOf(const Unit& unit, const SlamStrike& strike) {
    // The first match wins: own place, own middle, Directed_TumbleFire_Point, the directed offset,
    // and last the launch point. An offset of exactly zero counts as none given. It is written for
    // a unit looking right, so {0.5, 0.1} becomes {-0.5, 0.1} to the left.
    if (strike.SlamAtSelfPoint) return unit.position().xy();
    if (strike.MidPointLaunch) return middleOf(unit);
    if (unit.Directed_TumbleFire_Point) return unit.Directed_TumbleFire_Point->position().xy();
    const Vec2 beside = strike.DirectedPoint;
    if (beside == Vec2{}) return unit.Current_Launch_FX_Point->position().xy();
    return unit.position().xy() + Vec2{unit.LookingRight ? beside.x : -beside.x, beside.y};
}

std::vector<Ref<Unit>> victimsOf(const Unit& unit, Vec2 centre, float radius) {
    const int team = unit.MyUnitData->Team;
    Shapes::reach(centre, radius);
    std::vector<Ref<Unit>> victims = GameManager::instance->GetEnemyUnitsInThisArea(centre, radius, team);
    if (unit.isBulgogiBurger)
        for (Ref<Unit> ally : GameManager::instance->GetAllyUnitsInThisArea(centre, radius, team))
            if (ally != &unit) victims.push_back(ally);
    return victims;
}

// A home-made hammer may go off in its owner's hands, and hits everybody after him harder.
void burstPipe(Unit& unit, SlamStrike& strike) {
    if (!holds(unit, &ItemData::isPipeWeapon) || unit.CurrentState == UnitState::Throw || !succeeds(pipe_bursts)) return;
    showAt(middleOf(unit), &NamedEffects::PipeEXP);
    // The strike is changed for the rest of the blow: at 100 damage the blast is 50, and this
    // victim and the later ones are hit with 150. Another burst works on the raised value and adds
    // 75.
    const float blast = strike.DMG * pipe_blast;
    hurt(&unit, blast, GameManager::instance->Fake_Enemy, {.type = DamageType::Physical, .sort = DamageSort::Explosion});
    strike.DMG += blast;
}

void damage(Unit& unit, Unit& victim, SlamStrike& strike) {
    const Vec2 place = middleOf(victim), from = unit.position().xy();
    const float penetration = unit.Give_Me_PEN(strike.DT);
    if (strike.OnHit) {
        burstPipe(unit, strike);
        const bool crit = Orvik_ChanceMaker::GetThisChanceResult(unit.Current_CritChance);
        strike.OnHit->Do(&victim, &unit, place, from, crit, strike.DMG, penetration, unit.Current_BackStabMultiplier, Melee_Special_Type::None);
        if (crit) showCrit(unit);
    } else {
        victim.TakeDamage(strike.DMG, strike.DT, DamageSort::Melee, &unit, place, from, false, penetration, unit.Current_BackStabMultiplier, Melee_Special_Type::None, nullptr);
    }
    // A copy is walked, so the unit's own list may change while buffs are added.
    for (Ref<Buff> debuff : std::vector(unit.OnHitDeBuffs)) victim.AddBuff(debuff, &unit);
}

bool canGoOn(const Unit& unit) { return unit.MyUnitData->Alive && unit.Can_Control && !unit.Stuned && !unit.Frozen && !unit.Feared; }

// The sight of the whole series ends with it, unless it has ended by itself and is somebody else's by now.
void endSight(const SlamSeries& series, int strikes) {
    if (!series.SummonedFX) return;
    // After 2 strikes with a delay of 0.5 and an interval of 1, 2.5 seconds have gone. An effect
    // with a shorter life is back in the pool already and must not be returned again; one with a
    // life of 0 has no end of its own.
    const float elapsed = series.InitialDelay + static_cast<float>(strikes) * series.Interval, life = series.SummonedFX->LifeTime;
    if (life <= 0 || elapsed < life) series.SummonedFX->GoBackToPooler();
}

}  // namespace

void Unit::Slam(const SlamStrike& Strike) {
    // burstPipe raises the damage of this copy; the caller's strike, which a series uses again,
    // keeps its own.
    SlamStrike strike = Strike;
    const Vec2 centre = centreOf(*this, strike);
    for (Ref<Unit> victim : victimsOf(*this, centre, strike.Radius)) {
        if (!victim || (victim->isPlayer && (victim->Dodging || victim->CurrentState == UnitState::Tumbling))) continue;
        if (victim->MyUnitData->Alive) {
            if (strike.DMG > 0) damage(*this, *victim, strike);
            showAt(middleOf(*victim), strike.HitFX);
            for (Ref<Buff> buff : strike.OnHitBuffz) victim->AddBuff(buff, this);
        }
        const Vec2 middle = middleOf(*this);
        // Runs for the dead as well, and is given no damage.
        if (strike.ExtraEffect) strike.ExtraEffect->Do(victim, this, middle, middle, false, 0, 0, 0, Melee_Special_Type::None);
    }
    showAt(centre, strike.ImpactFX);
}

void Unit::Slam_Interval(const SlamStrike& Strike, const SlamSeries& Series) { Slamf(Strike, Series); }

// Both arguments are copies, since the routine may outlive what the references of Slam_Interval
// point to.
Routine Unit::Slamf(SlamStrike Strike, SlamSeries Series) {
    if (Series.InitialDelay > 0) co_await seconds(Series.InitialDelay);
    for (int strikes = 0; strikes < Series.interval_Num; ++strikes) {
        Slam(Strike);
        if (Series.PlayAttackSound) {
            playOneOf(CurrentAttackSounds, *this);
            // Turning round moves the next centre too, as centreOf mirrors a directed offset.
            LookAt(LookingRight ? "LEFT" : "RIGHT");
        }
        co_await seconds(Series.Interval);
        if (canGoOn(*this)) continue;
        // The counter has not moved on yet, though this strike and its wait are over, hence the
        // one more.
        endSight(Series, strikes + 1);
        co_return;
    }
}
