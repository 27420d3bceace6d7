// How enemies and companions keep up with the player.
#include "combat/hits/effect.h"
#include "combat/orvik_chance_maker.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <span>

namespace {

// Chances of an enemy for one more level, in percent.
constexpr float extra_level_chances[] = {35, 35, 35, 15, 15, 5, 5};

// What elites and bosses have over common enemies. Levels are the player's.
struct Rank {
    float size, rolling;
    float harderFrom;                               // level
    float health, mostHealth;                       // at level 0, and however far the player is
    float regeneration, mostRegeneration;           // for each level
    float airborne, tumbleSpeed;
    float healthUpClose, hasteUpClose;
    float weakKindsUpTo;                            // level
};
constexpr Rank elite_rank{1.15f, 2, 20, 1, 3, 0.0005f, 0.015f, 0.7f, 1.05f, 0.25f, 0.2f, 60};
constexpr Rank boss_rank{1.3f, 3, 30, 2.5f, 6, 0.001f, 0.03f, 0.5f, 1.25f, 0, 0.25f, 100};
constexpr float rolling_up_close = 2.5f, tumble_speed_up_close = 1.1f;
constexpr float harder_per_level = 0.05f, health_per_level = 0.025f;

struct RankGain {
    float UnitData::* figure;
    float elite, boss;
};
constexpr RankGain rank_gains[] = {
    {&UnitData::Origin_Shield_Ratio, 0.5f, 0.75f},
    {&UnitData::Origin_DMG_Ratio, 0.25f, 0.5f},
    {&UnitData::Origin_MovmentSpeed_Ratio, 0.2f, 0.25f},
    {&UnitData::Origin_TumbleCooldown_Ratio, -0.25f, -0.25f},
    {&UnitData::Origin_Def_Ignorance_Ratio_, 0.2f, 0.35f},
    {&UnitData::Origin_SlowResist_Ratio, 0.15f, 0.3f},
    {&UnitData::Origin_DOTDMGTakenRatio, -0.25f, -0.35f},
    {&UnitData::Origin_CritChance, 0.15f, 0.3f},
    {&UnitData::Origin_PhysicalDefence, 0.15f, 0.25f},
    {&UnitData::Origin_ElementalDefence, 0.1f, 0.2f},
    {&UnitData::Origin_33DMGReduction_Ratio, 0.3f, 0.45f},
    {&UnitData::Origin_33DMG_Ratio, 0.33f, 0.33f},
};

// Kinds that are weak by nature catch up, by so much for each level of the player. Elites and bosses get theirs on top.
struct WeakGain {
    float UnitData::* figure;
    float anybody, elite, boss;
};
constexpr WeakGain weak_gains[] = {
    {&UnitData::Origin_HP_Ratio, 0.05f, 0.05f, 0.075f},
    {&UnitData::Origin_DMG_Ratio, 0.075f, 0.065f, 0.075f},
    {&UnitData::Origin_Healing_Ratio, 0.00125f, 0.0025f, 0.00375f},
    {&UnitData::Origin_PhysicalDefence, 0.005f, 0.0075f, 0.01125f},
    {&UnitData::Origin_ElementalDefence, 0.003f, 0.0035f, 0.00525f},
    {&UnitData::Origin_Vamp, 0.0005f, 0.0015f, 0.00225f},
    {&UnitData::Origin_Def_Ignorance_Ratio_, 0.002f, 0.005f, 0.005f},
};
constexpr WeakGain weak_gain_at_once{&UnitData::Origin_33DMG_Ratio, 0.1f, 0.2f, 0.3f};
constexpr int weak_kinds_from = 26, weak_kinds_up_to = 80;   // levels

bool fightsUpClose(const Unit& unit) {
    const ItemData* weapon = unit.CurrentWeapon ? unit.CurrentWeapon->MyItemData.get() : nullptr;
    return weapon && (weapon->Melee || weapon->isShotgun);
}

void scaleBody(Unit& unit) {
    const EnemyClass enemyClass = unit.MyUnitData->MyEnemyClass;
    if (enemyClass == EnemyClass::Normal) return;
    const Rank& rank = enemyClass == EnemyClass::Boss ? boss_rank : elite_rank;
    if (unit.ClassUnitSize) unit.object().setLocalScale(unit.object().localScale() * rank.size);
    if (unit.OnDeathExplode) unit.RandomlyExplode_OnDamageTaken_Chance = unit.RandomlyExplode_DealDamage_Chance = 1;
    unit.Tumble_Chance *= rank.rolling;
    if (fightsUpClose(unit)) unit.Tumble_Chance *= rolling_up_close;
}

// How many levels it still has to grow. One that was made stronger than the player grows to its level from the first.
int levelsToGrow(UnitData& record, int playerLevel) {
    if (playerLevel < record.Level) {
        const int designed = record.Level;
        record.Level = 1;
        return designed - 1;
    }
    const bool behindTheScene = SceneLoader::instance && playerLevel < SceneLoader::instance->CurrentSceneLevel;
    return (behindTheScene ? SceneLoader::instance->CurrentSceneLevel : playerLevel) - record.Level;
}

// Fists and teeth are no part of the save: they are rolled for the level that their owner has, now as after every loading.
void growHands(const Unit& unit) {
    for (const Shared<Item>& hand : {unit.Hands_0, unit.Hands_1}) {
        if (!hand || !hand->Initialized) continue;
        const Ref<ItemData> kind = hand->MyItemData;
        *hand = {};
        hand->MyItemData = kind;
        hand->Stack = 1;
        ItemDataManager::instance->InitializeItem(hand, unit.MyUnitData->Level);
    }
}

void strengthenWeakKind(UnitData& record, float WeakGain::* share, float levels) {
    for (const WeakGain& gain : weak_gains) record.*gain.figure += gain.*share * levels;
    record.*weak_gain_at_once.figure += weak_gain_at_once.*share;
}

// What anybody gains with each level. Some of it is more late in the game, and in survival mode: that is its zeal.
struct LevelGain {
    float UnitData::* figure;
    float plain, withZeal = 0;
};
constexpr LevelGain level_gains[] = {
    {&UnitData::Origin_Shield_Ratio, 0, 0.02f},
    {&UnitData::Origin_DMG_Ratio, 0, 0.015f},
    {&UnitData::Origin_Physical_Penetration, 0, 0.01f},
    {&UnitData::Origin_Elemental_Penetration, 0, 0.01f},
    {&UnitData::Origin_Def_Ignorance_Ratio_, 0.0075f},
    {&UnitData::Origin_ArmorDamageRatio, 0.01f},
    {&UnitData::Origin_PhysicalDefence, 0, 0.0025f},
    {&UnitData::Origin_ElementalDefence, 0, 0.005f},
    {&UnitData::Origin_MissChance, -0.005f},
};
constexpr LevelGain gains_without_kit[] = {
    {&UnitData::Origin_PhysicalDefence, 0, 0.005f},
    {&UnitData::Origin_ElementalDefence, 0, 0.005f},
    {&UnitData::Origin_DMG_Ratio, 0.03f},
    {&UnitData::Origin_Def_Ignorance_Ratio_, 0.01f},
};
constexpr float least_health_gain = 0.075f, most_health_gain = 0.125f;
constexpr int tougher_from = 20, sharper_from = 36;             // the player's level
constexpr float tougher = -0.05f, sharper = 0.005f;             // for each of his levels beyond a full ten; for each level gained

void gain(UnitData& record, std::span<const LevelGain> gains, float levels, float zeal) {
    for (const LevelGain& one : gains) record.*one.figure += (one.plain + one.withZeal * zeal) * levels;
}

void growBy(Unit& unit, int count, float zeal, int playerLevel) {
    UnitData& record = *unit.MyUnitData;
    const float levels = static_cast<float>(count);
    record.Origin_HP_Ratio += 0.5f * zeal * zeal * Random::real(least_health_gain, most_health_gain) * levels;
    gain(record, level_gains, levels, zeal);
    if (playerLevel >= tougher_from) record.Origin_Crit_DMGTaken_Ratio += static_cast<float>(playerLevel % 10) * tougher;
    if (playerLevel >= sharper_from) record.Origin_Def_Ignorance_Ratio_ += sharper * levels;
    if (unit.MyGRT == GearRequestType::None && !unit.DirectedDesignedUnit) gain(record, gains_without_kit, levels, zeal);
    if (unit.Weak && playerLevel >= weak_kinds_from) strengthenWeakKind(record, &WeakGain::anybody, static_cast<float>(std::min(playerLevel, weak_kinds_up_to)));
    record.Level += count;

    if (!unit.Current_BasicAttackEffect_Strong) return;
    unit.Current_Rage_Cost = unit.Current_BasicAttackEffect_Strong->StrongCost * unit.Current_RageCost_Ratio;
    unit.StrongAttackCheck();
}

void growInRank(Unit& unit, float playerLevel) {
    UnitData& record = *unit.MyUnitData;
    const bool isBoss = record.MyEnemyClass == EnemyClass::Boss;
    const Rank& rank = isBoss ? boss_rank : elite_rank;
    const float harder = std::max(playerLevel - rank.harderFrom, 0.f) * harder_per_level;
    record.Origin_HP_Ratio += harder + std::min(playerLevel * health_per_level + rank.health, rank.mostHealth);
    record.Origin_DMG_Ratio += harder;
    for (const RankGain& gain : rank_gains) record.*gain.figure += isBoss ? gain.boss : gain.elite;
    if (unit.Weak) strengthenWeakKind(record, isBoss ? &WeakGain::boss : &WeakGain::elite, std::min(playerLevel, rank.weakKindsUpTo));

    const float regeneration = std::min(playerLevel * rank.regeneration, rank.mostRegeneration);
    record.Origin_5Sec_Regen += regeneration;
    record.Origin_LHPGen_Ratio += regeneration;
    record.Origin_Airborn_Chance = std::min(record.Origin_Airborn_Chance, rank.airborne);
    record.Origin_Tumble_Speed *= rank.tumbleSpeed;
    if (!fightsUpClose(unit)) return;
    record.Origin_Tumble_Speed *= tumble_speed_up_close;
    record.Origin_HP_Ratio += rank.healthUpClose;
    record.Origin_MovmentSpeed_Ratio += rank.hasteUpClose;
    record.Origin_Bonus_AttackSpeed += rank.hasteUpClose;
}

}  // namespace

// An enemy grows to the player's progress when it first joins a fight. Its record keeps the new base stats; size and temper
// belong to the body and come back with every new one.
void Unit::ScaleWithPlayer() {
    if (!Do_ScaleWithPlayer) return;
    if (!BodyScaled) {
        BodyScaled = true;
        scaleBody(*this);
    }
    UnitData& record = *MyUnitData;
    if (record.AlreadyScaled) return;

    const int playerLevel = thePlayer()->MyUnitData->Level;
    const float p = static_cast<float>(playerLevel);
    if (playerLevel >= 4) {
        if (record.Origin_Max_Shield == 0) record.Origin_Max_HP += 0.5f * p;
        else if (record.Origin_Max_Shield > 0 && record.Origin_Max_Shield < 2 * p)
            record.Origin_Max_Shield += record.Origin_Max_Shield > record.Origin_Max_HP ? p : 0.5f * p;
    }

    int levels = levelsToGrow(record, playerLevel);
    float growth = playerLevel >= 30 ? 1 + 0.01f * p : 1;
    if (soFar().SurvivalModeEnabled) {
        growth += Random::real(0.01f, 1);
        if (playerLevel >= 8) levels += Random::whole(0, 20);
    }
    for (float chance : extra_level_chances)
        if (succeeds(chance)) ++levels;

    if (levels >= 1) growBy(*this, levels, growth, playerLevel);
    if (isEliteOrBoss(*this)) growInRank(*this, p);

    AI_Setup_AbilityPerk();
    growHands(*this);
    record.AlreadyScaled = true;
    FullHealAfterRebuild = true;   // its new health is known only then
    UpdateStat();
}

void Unit::CompanionMatchLevel() {
    const int behind = thePlayer()->MyUnitData->Level - MyUnitData->Level;
    if (behind > 0) {
        MyUnitData->Current_Perk_Points += 2 * behind;
        MyUnitData->Level += behind;
        MyUnitData->Origin_Max_HP += HP_Per_Level * static_cast<float>(behind);
        if (MyUnitData->Origin_Max_Shield > 0) MyUnitData->Origin_Max_Shield += HP_Per_Level;
        MyUnitData->Origin_DMG_Ratio += DMGPercentage_Per_Level * static_cast<float>(behind);
    }
    const bool withPlayer = thePlayer()->Current_Companion == this;
    if (withPlayer && UIManager::instance) UIManager::instance->Alarm_Player_NotificationCheck();
}
