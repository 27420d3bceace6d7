// The bits of night that hits leave behind, until they go off one after the other.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/pooled_things.h"
#include "core/game_manager.h"
#include "engine/core/lists.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {
// Turns a bit of night into an explosion that strikes the enemies around it and then hands the bit
// back to the pool. Explode reads level, crit and perk from FromUnit, so it must be given one, and
// it ends with Just_Recall.
constexpr float radius = 0.2f, critical_radius = 0.4f;
}

void DarkMatter::Explode(float Ratio, Ref<Unit> FromUnit) {
    const Vec2 place = position().xy();
    const bool master = FromUnit->Perk_Status_ZetaDarkMatter_Master;
    // Without the master perk there is no roll at all, so such a blast can't crit and keeps the
    // small radius.
    const bool critical = master && Orvik_ChanceMaker::GetThisChanceResult(FromUnit->Current_CritChance);
    float damage = strengthened(FromUnit, static_cast<float>(FromUnit->MyUnitData->Level) * Ratio, DamageType::True, DamageSort::Explosion);
    if (critical) damage *= FromUnit->Current_CritMultiplier;
    if (master) damage *= FromUnit->Current_Ability_Damage_Multiplier;

    showAt(place, critical ? &NamedEffects::DM_Crit : &NamedEffects::DM);
    if (critical && SoundManager::instance) SoundManager::instance->PlayThis(SoundManager::instance->Crit, place, 1);
    for (Ref<Unit> victim : GameManager::instance->GetEnemyUnitsInThisArea(place, critical ? critical_radius : radius, FromUnit->MyUnitData->Team)) {
        hurt(victim, damage, FromUnit, {.type = DamageType::True, .sort = DamageSort::Explosion});
        if (!master) continue;
        victim->AddBuff(BuffManager::instance->Stun_2, FromUnit);
        victim->AddBuff(BuffManager::instance->DM_Debuff, FromUnit);
    }
    Just_Recall();
}

void DarkMatter::Just_Recall() {
    PoolerManager& pool = *PoolerManager::instance;
    object().setOn(false);
    object().setParent(pool.BOX_DM);
    // Explode ends up here too, so a loop over ActiveAgent_DM that calls either method loses
    // entries under its feet; walk over a copy.
    std::erase(pool.ActiveAgent_DM, Ref(this));
    addOnce(pool.ALL_DM, Ref(this));
}
