#include "buffs/burdens.h"

#include "buffs/deeds.h"
#include "core/game_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr int grown_up_level = 50;             // from here on hunger and thirst are felt in full
constexpr float beginner_feels = 0.3f;
constexpr float unbearable = 100, hurts_from = 70;
constexpr float hurt_share = 0.1f;             // of health, each time

float felt(const Unit& unit) { return unit.MyUnitData->Level < grown_up_level ? beginner_feels : 1; }

}  // namespace

void Buff_HungerThirstDeBuff::AddStats(Ref<Unit> Target, Shared<Buff_Use>) {
    Unit& unit = *Target;
    if (isHungry) {
        const float hunger = felt(unit) * unit.MyUnitData->Current_Hunger / 100;
        unit.Bonus_DMG_Ratio -= 0.3f * hunger;
        unit.Bonus_CritChance -= 0.5f * hunger;
        unit.Bonus_HP_Ratio -= 0.5f * hunger + (unit.MyUnitData->Current_Hunger >= unbearable ? 0.35f : 0);
        unit.Bonus_Bonus_AttackSpeed -= 0.2f * hunger;
        unit.Bonus_Healing_Ratio -= 0.33f * hunger;
    }
    if (isThirsty) {
        const float thirst = felt(unit) * unit.MyUnitData->Current_Thirst / 100;
        unit.Bonus_MovmentSpeed_Ratio -= 0.33f * thirst;
        unit.Bonus_TumbleCooldown_Ratio += 0.33f * thirst;
        unit.Bonus_ReloadRatio -= 0.33f * thirst;
        unit.Bonus_CritMultiplier -= 0.5f * thirst;
        unit.Bonus_Healing_Ratio -= 0.33f * thirst;
        unit.Bonus_DMGTaken_Ratio += 0.66f * thirst;
        if (unit.MyUnitData->Current_Thirst >= unbearable) unit.Bonus_TumbleMaxStack -= 1;
    }
}

// Each of the two debuffs deals both damages: whoever is hungry and thirsty suffers twice.
void Buff_HungerThirstDeBuff::Tick(Ref<Unit> Target, Ref<Unit>) {
    const UnitData& record = *Target->MyUnitData;
    const auto share = [&](float need) { return need < hurts_from ? 0 : felt(*Target) * std::min(need / 100, 1.f) * hurt_share; };
    const float damage = share(record.Current_Hunger) * record.Current_HP + share(record.Current_Thirst) * Target->Current_Max_HP;
    if (damage > 0) {
        hurt(Target, damage, GameManager::instance->Fake_Enemy);
        if (!Target->InCombat && isHungry) showWord(*Target, &NamedTexts::Hungry);
        if (!Target->InCombat && isThirsty) showWord(*Target, &NamedTexts::Thirst);
    }
    Target->UpdateStat();   // the need has grown since the last one
}

void Buff_OverCarrying::AddStats(Ref<Unit> Target, Shared<Buff_Use>) {
    Target->Bonus_MovmentSpeed_Ratio -= 0.25f;
    Target->Bonus_TumbleCooldown_Ratio += 0.25f;
}

void Buff_OverCarrying::Tick(Ref<Unit> Target, Ref<Unit>) {
    if (Target->CurrentState == UnitState::Moving && !Target->InCombat) showWord(*Target, &NamedTexts::OverCarrying);
}

void Buff_OverCarrying::OnAdd(Ref<Unit> Target, Ref<Unit>, Shared<Buff_Use>) { showWord(*Target, &NamedTexts::OverCarrying); }
