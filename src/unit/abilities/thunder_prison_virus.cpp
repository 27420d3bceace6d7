// What falls on the enemies around: lightning, bars and a disease.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "combat/signs.h"
#include "core/game_manager.h"
#include "core/translator.h"
#include "engine/core/log.h"
#include "engine/numbers/random.h"
#include "ui/audio/sound_manager.h"
#include "unit/abilities/using_abilities.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

constexpr float reach = 0.65f;

// thunderstrike
constexpr double thunder_lock_out = 0.2, bolt_delay = 2.5, on_hit_seconds = 8, queen_seconds = 1;
// The slow field is wider than either strike, so a unit can be slowed without being struck.
constexpr float bolt_radius = 0.15f, critical_radius = 0.25f, slow_radius = 0.3f;
constexpr float bonus_critical = 0.15f;                       // a fraction, like the chance itself
constexpr float share_of_health = 0.05f, conducts = 1.5f;     // robots, and whoever is electrocuted
constexpr float electrocutes = 25;                            // percent
constexpr float bolt_push = 70, bolt_lift = 150;
constexpr float second_bolt_beside = 0.15f, queen_bolt_beside = 0.5f;

// prison
constexpr double prison_lock_out = 0.5;
constexpr float takes_two = 33;                               // percent
constexpr float others_wait = 2;                              // x the player's

// virus
constexpr double virus_lock_out = 0.5;
constexpr float virus_radius = 0.45f, burst_share = 0.0015f, burst_heals = 0.25f;

// Whoever stands there when the bolt falls is struck, not whom it was meant for.
void markSpot(Unit& unit, Vec2 spot) {
    // The spot is a fixed coordinate. Effect and slow field appear at once, while the strike
    // itself comes bolt_delay seconds later.
    showAt(spot, &NamedEffects::ThunderStruck_Wait);
    if (unit.ThunderStruck_SlowField_Enabled)
        for (Ref<Unit> enemy : GameManager::instance->GetEnemyUnitsInThisArea(spot, slow_radius, unit.MyUnitData->Team))
            enemy->AddBuff(BuffManager::instance->Slowfield, &unit);
    // The Routine isn't kept, so nothing here can call the bolt back once the spot is marked.
    unit.WaitAndThunderStruck(spot);
}

// Shifts only along x: with most = 0.15 a spot at x = 2 lands between 1.85 and 2.15, at the same
// height.
Vec2 beside(Vec2 spot, float most) { return spot + Vec2{Random::real(-most, most), 0}; }

// Adds a share of the target's current health, then multiplies. With a basic damage of 100 and
// 1000 health the base is 150; a robot makes it 225, and one that is also electrocuted 337.5,
// before the critical multiplier and strengthened().
void strike(Unit& unit, Ref<Unit> enemy, bool critical) {
    float base = unit.GiveMeBasicThunderstruckDMG() + share_of_health * enemy->MyUnitData->Current_HP;
    if (enemy->isRobot) base *= conducts;
    if (enemy->Electricuted) base *= conducts;
    if (critical) base *= unit.Current_CritMultiplier;
    hurt(enemy, strengthened(&unit, base, DamageType::Elemental, DamageSort::Ability), &unit,
         {.type = DamageType::Elemental, .sort = DamageSort::Ability, .penetration = unit.Give_Me_PEN(DamageType::Elemental), .critical = critical,
          .from = unit.position().xy()});
    // The blow may have removed the enemy, so the reference is tested again before anything else
    // is done to it.
    if (!enemy) return;
    // Comes after the damage, so a bolt never profits from the electrocution that it causes
    // itself; only later bolts do.
    if (succeeds(electrocutes)) enemy->AddBuff(BuffManager::instance->Electricuted, &unit);
    enemy->Launched_Into_Sky(flipCoin() ? "RIGHT" : "LEFT", bolt_push, bolt_lift);
}

// The strongest level makes all whom it has infected pay at once.
void burst(Unit& unit) {
    float sum = 0;
    const std::vector<Ref<Unit>> infected = unit.Infected;   // some may die of it, and leave the list
    for (Ref<Unit> one : infected) {
        if (!one) continue;
        // Only a virus that this unit gave counts. The same enemy may carry one from somebody
        // else.
        const auto virus = std::ranges::find_if(one->Buffs, [&](const Shared<Buff_Use>& buff) { return buff->BuffData->isVirus && buff->FromUnit == &unit; });
        if (virus == one->Buffs.end() || (*virus)->Current_Buff_Stack <= 0) continue;
        // Grows with health already lost and with stacks: 400 missing health, 5 stacks and a
        // multiplier of 1 give 400 * 0.0015 * 5 = 3.
        const float base = unit.Current_Ability_Damage_Multiplier * missingHealth(*one) * burst_share * static_cast<float>((*virus)->Current_Buff_Stack);
        const float damage = strengthened(&unit, base, DamageType::True);
        if (damage <= 0) continue;
        sum += damage;
        showOn(one, &NamedEffects::VirusHurt);
        hurt(one, damage, &unit);
    }
    // The heal is a quarter of the damage dealt out as computed here, before hurt() has its say: a
    // sum of 40 heals 10.
    if (sum > 0) unit.TakeHeal(sum * burst_heals, &unit);
}

}  // namespace

// --- thunderstrike

void Unit::Thunderstruck(bool ApplyCooldown) {
    // The lock-out starts before the search, so a use that finds nobody still blocks the next one
    // for 0.2 seconds, but it costs no stack.
    if (AbilityBlocked || !Can_ThunderStruck_AV || ThunderStruckInternalCooldown) return;
    ThunderStruck_Internal_Cooldownf();
    const Ref<Unit> target = nearestTo(*this, enemiesAround(*this, reach));
    if (!target) return findsNobody(*this);

    const Vec2 spot = target->position().xy();
    markSpot(*this, spot);
    // These bolts follow the target itself, unlike those above and below, which stay with the spot
    // where it stood.
    if (isCockQueen) QueenExtraThunderStruck(target);
    if (ThunderLordKillConfirmed) {
        // Cleared before use, so one confirmed kill pays for one extra bolt.
        ThunderLordKillConfirmed = false;
        markSpot(*this, beside(spot, second_bolt_beside));
    }
    if (ApplyCooldown) MyUnitData->Current_ThunderStruckStack -= 1;
    ThunderStruckAVCheck();
    Goto_Combat_State();
    OnAbilityUse(MyUnitData->Origin_ThunderStruckCooldown);
    openThirdEye(*this);
}

// The critical roll is made when the bolt lands, once for everybody in it, because it also decides
// the radius. A Current_CritChance of 0.2 is rolled as 0.35. Enemies are looked up only now, so
// whoever has walked away escapes.
Routine Unit::WaitAndThunderStruck(Vec2 StruckPosition) {
    co_await seconds(bolt_delay);
    const bool critical = ThunderStruck_Crit_Enabled && Orvik_ChanceMaker::GetThisChanceResult(Current_CritChance + bonus_critical);
    const float radius = critical ? critical_radius : bolt_radius;
    for (Ref<Unit> enemy : GameManager::instance->GetEnemyUnitsInThisArea(StruckPosition, radius, MyUnitData->Team))
        if (enemy) strike(*this, enemy, critical);
    showAt(StruckPosition, critical ? &NamedEffects::ThunderStruck_Crit : &NamedEffects::ThunderStruck);
    if (!critical) co_return;
    if (Translator::instance) say(Translator::instance->Crit, *this);
    if (SoundManager::instance) play(SoundManager::instance->Crit, *this);
}

// Marks a spot 1 and 2 seconds after the use, each time near where the target is by then. Every
// bolt still waits its own 2.5 seconds, so they fall at about 3.5 and 4.5 seconds. The inner
// routine isn't awaited; otherwise the second mark would wait for the first bolt.
Routine Unit::QueenExtraThunderStruck(Ref<Unit> Target) {
    for (const char* strike : {"QEX1", "QEX2"}) {
        co_await seconds(queen_seconds);
        if (!Target) co_return;
        logInfo(strike);
        const Vec2 spot = beside(Target->position().xy(), queen_bolt_beside);
        showAt(spot, &NamedEffects::ThunderStruck_Wait);
        WaitAndThunderStruck(spot);
    }
}

void Unit::StartThunderOnHitCooldown() { ThunderOnHitTimer(); }
// The ratio stretches or shortens this wait: at 0.75 the 8 seconds become 6. The short lock-outs
// of the abilities aren't scaled.
Routine Unit::ThunderOnHitTimer() { return Hold(&ThunderOnHitCooldown, seconds(on_hit_seconds * Current_AbilityCooldown_Ratio)); }
Routine Unit::ThunderStruck_Internal_Cooldownf() { return Hold(&ThunderStruckInternalCooldown, seconds(thunder_lock_out)); }

// --- prison

void Unit::Prison(bool ApplyCooldown) {
    if (AbilityBlocked || !Can_Prison_AV || Prison_Internal_Cooldown) return;
    Prison_Internal_Cooldownf();
    std::vector<Ref<Unit>> free = enemiesAround(*this, reach);
    // Prisoners are dropped before the nearest is chosen, so a new use reaches past them to
    // somebody still free. If all are taken, it ends without starting the cooldown.
    std::erase_if(free, [](Ref<Unit> enemy) { return enemy->Prisoned; });
    if (free.empty()) return findsNobody(*this);

    const Ref<Buff> bars = isPlayer ? BuffManager::instance->Prison_1 : BuffManager::instance->Prison_2;
    // A second prisoner needs the twin perk, a 33 percent roll and another free enemy. Each one is
    // erased from the list, or the nearest would be picked twice.
    for (int prisoners = Twin_Prison_Enabled && succeeds(takes_two) ? 2 : 1; prisoners > 0 && !free.empty(); --prisoners) {
        const Ref<Unit> enemy = nearestTo(*this, free);
        enemy->AddBuff(bars, this);
        std::erase(free, enemy);
    }
    Goto_Combat_State();
    // With a Current_PrisonCooldown of 10 the player waits 10 and anybody else 20.
    if (ApplyCooldown) MyUnitData->CurrentPrisonCooldownTimer = Current_PrisonCooldown * (isPlayer ? 1 : others_wait);
    Prison_AV_Check();
    openThirdEye(*this);
    OnAbilityUse(MyUnitData->Origin_PrisonCooldown);
}

Routine Unit::Prison_Internal_Cooldownf() { return Hold(&Prison_Internal_Cooldown, seconds(prison_lock_out)); }

// --- virus

// It goes off whether anybody is near or not.
void Unit::Virus(bool ApplyCooldown) {
    if (AbilityBlocked || !Can_Virus_AV || Virus_Internal_Cooldown) return;
    Virus_Internal_Cooldownf();
    AddBuff(BuffManager::instance->VirusOnHit, this);
    showAt(middleOf(*this), &NamedEffects::VirusExplosion);
    for (Ref<Unit> enemy : enemiesAround(*this, virus_radius)) enemy->AddBuff(BuffManager::instance->Virus, this);
    // Whoever is gone, cured or dead leaves the list before burst() walks through it. That list,
    // not virus_radius, decides who pays, so a victim far away can be hit too.
    std::erase_if(Infected, [](Ref<Unit> one) { return !one || !one->VirusInfected || !one->MyUnitData->Alive; });
    if (Virus_Lv3_Enabled) burst(*this);
    if (ApplyCooldown) {
        MyUnitData->CurrentVirusCooldownTimer = Current_VirusCooldown;
        Virus_AV_Check();
    }
    OnAbilityUse(MyUnitData->Origin_VirusCooldown);
}

Routine Unit::Virus_Internal_Cooldownf() { return Hold(&Virus_Internal_Cooldown, seconds(virus_lock_out)); }
