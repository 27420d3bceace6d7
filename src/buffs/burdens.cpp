/*
 * Turns hunger, thirst and an overfull bag into weaker stats, repeated damage and words shown at
 * the unit. AddStats reads the needs whenever stats are gathered; Tick deals the damage and then
 * has the stats gathered again, so that a need that has grown is felt. The buff's own isHungry and
 * isThirsty decide which losses it brings.
 */
#include "buffs/burdens.h"

#include "combat/deeds.h"
#include "core/game_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <span>

namespace {

constexpr int grown_up_level = 50;             // from here on hunger and thirst are felt in full
constexpr float beginner_feels = 0.3f;
constexpr float unbearable = 100, hurts_from = 70;
constexpr float hurt_share = 0.1f;             // of health, each time

// What a need does to whoever suffers it in full.
struct Toll {
    float UnitBonuses::*bonus;
    float atWorst;
};
constexpr Toll hunger_tolls[] = {
    {&UnitBonuses::Bonus_DMG_Ratio, -0.3f},
    {&UnitBonuses::Bonus_CritChance, -0.5f},
    {&UnitBonuses::Bonus_HP_Ratio, -0.5f},
    {&UnitBonuses::Bonus_Bonus_AttackSpeed, -0.2f},
    {&UnitBonuses::Bonus_Healing_Ratio, -0.33f},
};
constexpr Toll thirst_tolls[] = {
    {&UnitBonuses::Bonus_MovmentSpeed_Ratio, -0.33f},
    {&UnitBonuses::Bonus_TumbleCooldown_Ratio, 0.33f},
    {&UnitBonuses::Bonus_ReloadRatio, -0.33f},
    {&UnitBonuses::Bonus_CritMultiplier, -0.5f},
    {&UnitBonuses::Bonus_Healing_Ratio, -0.33f},
    {&UnitBonuses::Bonus_DMGTaken_Ratio, 0.66f},
};
constexpr float starving_costs = 0.35f;        // of the health, besides
constexpr int dying_of_thirst_costs = 1;       // roll
constexpr float overload_slows = 0.25f;

// Level 49 feels 0.3 and level 50 feels 1. This scales the tolls and the damage, but not the extra
// costs of a need that has reached 100.
float felt(const Unit& unit) { return unit.MyUnitData->Level < grown_up_level ? beginner_feels : 1; }

}  // namespace

void Buff_HungerThirstDeBuff::AddStats(Ref<Unit> Target, Shared<Buff_Use>) {
    Unit& unit = *Target;
    const UnitData& record = *unit.MyUnitData;
    const auto suffer = [&](std::span<const Toll> tolls, float need) {
        // At level 50 with a hunger of 80 the share is 0.8, which takes 0.24 from the damage ratio
        // and 0.4 from the critical chance.
        const float share = felt(unit) * need / 100;
        for (const Toll& toll : tolls) unit.*toll.bonus += toll.atWorst * share;
    };
    if (isHungry) {
        suffer(hunger_tolls, record.Current_Hunger);
        // Comes on top of the toll in the table: from level 50 on, a hunger of 100 takes 0.5 +
        // 0.35 = 0.85 from the health ratio.
        if (record.Current_Hunger >= unbearable) unit.Bonus_HP_Ratio -= starving_costs;
    }
    if (isThirsty) {
        suffer(thirst_tolls, record.Current_Thirst);
        if (record.Current_Thirst >= unbearable) unit.Bonus_TumbleMaxStack -= dying_of_thirst_costs;
    }
}

// Each of the two debuffs deals both damages: whoever is hungry and thirsty suffers twice.
void Buff_HungerThirstDeBuff::Tick(Ref<Unit> Target, Ref<Unit>) {
    const UnitData& record = *Target->MyUnitData;
    // Damage sets in with a jump, not from zero: a need of 69 costs nothing, one of 70 costs 0.07
    // at level 50. The cap holds the share at 0.1 for needs above 100.
    const auto share = [&](float need) { return need < hurts_from ? 0 : felt(*Target) * std::min(need / 100, 1.f) * hurt_share; };
    // Hunger eats from the health that is left, thirst from the greatest health. With both at 100,
    // 200 of 1000 health left and level 50, that makes 20 + 100 = 120.
    const float damage = share(record.Current_Hunger) * record.Current_HP + share(record.Current_Thirst) * Target->Current_Max_HP;
    if (damage > 0) {
        hurt(Target, damage, GameManager::instance->Fake_Enemy);
        if (!Target->InCombat && isHungry) showWord(*Target, &NamedTexts::Hungry);
        if (!Target->InCombat && isThirsty) showWord(*Target, &NamedTexts::Thirst);
    }
    Target->UpdateStat();   // the need has grown since the last one
}

void Buff_OverCarrying::AddStats(Ref<Unit> Target, Shared<Buff_Use>) {
    Target->Bonus_MovmentSpeed_Ratio -= overload_slows;
    Target->Bonus_TumbleCooldown_Ratio += overload_slows;
}

void Buff_OverCarrying::Tick(Ref<Unit> Target, Ref<Unit>) {
    if (Target->CurrentState == UnitState::Moving && !Target->InCombat) showWord(*Target, &NamedTexts::OverCarrying);
}

void Buff_OverCarrying::OnAdd(Ref<Unit> Target, Ref<Unit>, Shared<Buff_Use>) { showWord(*Target, &NamedTexts::OverCarrying); }
