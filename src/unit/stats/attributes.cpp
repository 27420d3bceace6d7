#include "combat/effect.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// What one point is worth: the first ones most.
struct Worth {
    int firstUpTo;
    float first;
    int secondUpTo;
    float second, further;
};

float worth(int points, const Worth& rates) {
    const int first = std::clamp(points, 0, rates.firstUpTo), further = std::max(0, points - rates.secondUpTo);
    const int second = std::max(0, points - first - further);
    return rates.first * static_cast<float>(first) + rates.second * static_cast<float>(second) + rates.further * static_cast<float>(further);
}

// Strong arms help everybody; all else counts for the player alone.
float playersWorth(const Unit& unit, int points, const Worth& rates) { return unit.isPlayer ? worth(points, rates) : 0; }

// Chances of an enemy for one more level, in percent.
constexpr float extra_level_chances[] = {35, 35, 35, 15, 15, 5, 5};

// What the size and temper of an elite or a boss have over common enemies.
struct Rank {
    float size, rolling, rollingUpClose;
};
constexpr Rank elite_rank{1.15f, 2, 2.5f}, boss_rank{1.3f, 3, 2.5f};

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
    if (fightsUpClose(unit)) unit.Tumble_Chance *= rank.rollingUpClose;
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

void growBy(Unit& unit, int levels, float growth, int playerLevel) {
    UnitData& record = *unit.MyUnitData;
    const float g = static_cast<float>(levels);
    record.Origin_HP_Ratio += 0.5f * growth * (growth * (Random::real(0.075f, 0.125f) * g));
    record.Origin_Shield_Ratio += growth * g * 0.02f;
    record.Origin_DMG_Ratio += growth * g * 0.015f;
    record.Origin_Physical_Penetration += growth * g * 0.01f;
    record.Origin_Elemental_Penetration += growth * g * 0.01f;
    record.Origin_Def_Ignorance_Ratio_ += g * 0.0075f;
    if (playerLevel >= 20) record.Origin_Crit_DMGTaken_Ratio += static_cast<float>(playerLevel % 10) * -0.05f;
    if (playerLevel >= 36) record.Origin_Def_Ignorance_Ratio_ += g * 0.005f;
    record.Origin_ArmorDamageRatio += g * 0.01f;
    record.Origin_PhysicalDefence += growth * g * 0.0025f;
    record.Origin_ElementalDefence += growth * g * 0.005f;
    record.Origin_MissChance -= g * 0.005f;

    // those without gear of a kit
    if (unit.MyGRT == GearRequestType::None && !unit.DirectedDesignedUnit) {
        record.Origin_PhysicalDefence += growth * g * 0.005f;
        record.Origin_ElementalDefence += growth * g * 0.005f;
        record.Origin_DMG_Ratio += g * 0.03f;
        record.Origin_Def_Ignorance_Ratio_ += g * 0.01f;
    }
    if (unit.Weak && playerLevel >= 26) {
        const float m = static_cast<float>(std::min(playerLevel, 80));
        record.Origin_HP_Ratio += m * 0.05f;
        record.Origin_DMG_Ratio += m * 0.075f;
        record.Origin_Healing_Ratio += m * 0.00125f;
        record.Origin_PhysicalDefence += m * 0.005f;
        record.Origin_ElementalDefence += m * 0.003f;
        record.Origin_Vamp += m * 0.0005f;
        record.Origin_Def_Ignorance_Ratio_ += m * 0.002f;
        record.Origin_33DMG_Ratio += 0.1f;
    }
    record.Level += levels;

    if (!unit.Current_BasicAttackEffect_Strong) return;
    unit.Current_Rage_Cost = unit.Current_BasicAttackEffect_Strong->StrongCost * unit.Current_RageCost_Ratio;
    unit.StrongAttackCheck();
}

void growAsBoss(Unit& unit, int playerLevel) {
    UnitData& record = *unit.MyUnitData;
    const float p = static_cast<float>(playerLevel);
    if (playerLevel >= 31) {
        record.Origin_HP_Ratio += (p - 30) * 0.05f;
        record.Origin_DMG_Ratio += (p - 30) * 0.05f;
    }
    record.Origin_HP_Ratio += std::min(p * 0.025f + 2.5f, 6.f);
    record.Origin_Shield_Ratio += 0.75f;
    record.Origin_DMG_Ratio += 0.5f;
    record.Origin_MovmentSpeed_Ratio += 0.25f;
    record.Origin_TumbleCooldown_Ratio -= 0.25f;
    record.Origin_Def_Ignorance_Ratio_ += 0.35f;
    record.Origin_SlowResist_Ratio += 0.3f;
    record.Origin_DOTDMGTakenRatio -= 0.35f;
    record.Origin_CritChance += 0.3f;
    record.Origin_PhysicalDefence += 0.25f;
    record.Origin_ElementalDefence += 0.2f;
    record.Origin_33DMGReduction_Ratio += 0.45f;
    record.Origin_33DMG_Ratio += 0.33f;
    if (unit.Weak) {
        const float m = std::min(p, 100.f);
        record.Origin_HP_Ratio += m * 0.05f * 1.5f;
        record.Origin_DMG_Ratio += m * 0.05f * 1.5f;
        record.Origin_Healing_Ratio += m * 0.0025f * 1.5f;
        record.Origin_PhysicalDefence += m * 0.0075f * 1.5f;
        record.Origin_ElementalDefence += m * 0.0035f * 1.5f;
        record.Origin_Vamp += m * 0.0015f * 1.5f;
        record.Origin_Def_Ignorance_Ratio_ += m * 0.005f;
        record.Origin_33DMG_Ratio += 0.3f;
    }
    const float regeneration = std::min(p * 0.001f, 0.03f);
    record.Origin_5Sec_Regen += regeneration;
    record.Origin_LHPGen_Ratio += regeneration;
    record.Origin_Airborn_Chance = std::min(record.Origin_Airborn_Chance, 0.5f);
    record.Origin_Tumble_Speed *= 1.25f;
    if (fightsUpClose(unit)) {
        record.Origin_Tumble_Speed *= 1.1f;
        record.Origin_MovmentSpeed_Ratio += 0.25f;
        record.Origin_Bonus_AttackSpeed += 0.25f;
    }
}

void growAsElite(Unit& unit, int playerLevel) {
    UnitData& record = *unit.MyUnitData;
    const float p = static_cast<float>(playerLevel);
    if (playerLevel >= 21) {
        record.Origin_HP_Ratio += (p - 20) * 0.05f;
        record.Origin_DMG_Ratio += (p - 20) * 0.05f;
    }
    record.Origin_HP_Ratio += std::min(p * 0.025f + 1, 3.f);
    record.Origin_Shield_Ratio += 0.5f;
    record.Origin_DMG_Ratio += 0.25f;
    record.Origin_MovmentSpeed_Ratio += 0.2f;
    record.Origin_TumbleCooldown_Ratio -= 0.25f;
    record.Origin_Def_Ignorance_Ratio_ += 0.2f;
    record.Origin_SlowResist_Ratio += 0.15f;
    record.Origin_DOTDMGTakenRatio -= 0.25f;
    if (unit.Weak) {
        const float m = std::min(p, 60.f);
        record.Origin_HP_Ratio += m * 0.05f;
        record.Origin_DMG_Ratio += m * 0.065f;
        record.Origin_Healing_Ratio += m * 0.0025f;
        record.Origin_PhysicalDefence += m * 0.0075f;
        record.Origin_ElementalDefence += m * 0.0035f;
        record.Origin_Vamp += m * 0.0015f;
        record.Origin_Def_Ignorance_Ratio_ += m * 0.005f;
        record.Origin_33DMG_Ratio += 0.2f;
    }
    record.Origin_CritChance += 0.15f;
    record.Origin_PhysicalDefence += 0.15f;
    record.Origin_ElementalDefence += 0.1f;
    record.Origin_33DMGReduction_Ratio += 0.3f;
    record.Origin_33DMG_Ratio += 0.33f;
    const float regeneration = std::min(p * 0.0005f, 0.015f);
    record.Origin_LHPGen_Ratio += regeneration;
    record.Origin_5Sec_Regen += regeneration;
    record.Origin_Airborn_Chance = std::min(record.Origin_Airborn_Chance, 0.7f);
    record.Origin_Tumble_Speed *= 1.05f;
    if (fightsUpClose(unit)) {
        record.Origin_Tumble_Speed *= 1.1f;
        record.Origin_HP_Ratio += 0.25f;
        record.Origin_MovmentSpeed_Ratio += 0.2f;
        record.Origin_Bonus_AttackSpeed += 0.2f;
    }
}

}  // namespace

float Unit::GiveMe_AttributeValue_Strength_PhysicalDMG() {
    return worth(MyUnitData->Strength, {50, 0.003f, 100, 0.002f, 0.0015f});
}
float Unit::GiveMe_AttributeValue_Strength_CritDMG() {
    return playersWorth(*this, MyUnitData->Strength, {50, 0.002f, 100, 0.001f, 0.0005f});
}
float Unit::GiveMe_AttributeValue_Dexterity_AllSpeed() {
    return playersWorth(*this, MyUnitData->Dexterity, {40, 0.0025f, 80, 0.0015f, 0.001f});
}
float Unit::GiveMe_AttributeValue_Dexterity_CritChance() {
    return playersWorth(*this, MyUnitData->Dexterity, {30, 0.002f, 60, 0.001f, 0.0005f});
}
float Unit::GiveMe_AttributeValue_Constitution_HPRatio() {
    return playersWorth(*this, MyUnitData->Constitution, {100, 0.004f, 200, 0.002f, 0.0015f});
}
float Unit::GiveMe_AttributeValue_Constitution_DMGReduction() {
    return playersWorth(*this, MyUnitData->Constitution, {50, 0.001f, 100, 0.0005f, 0.00025f});
}
float Unit::GiveMe_AttributeValue_Inteligence_AbilityDMG() {
    return playersWorth(*this, MyUnitData->Inteligence, {40, 0.004f, 100, 0.003f, 0.002f});
}
float Unit::GiveMe_AttributeValue_Inteligence_ElementalDMG() {
    return playersWorth(*this, MyUnitData->Inteligence, {40, 0.0035f, 100, 0.0025f, 0.002f});
}
float Unit::GiveMe_AttributeValue_Wisdom_ItemQuality() {
    return playersWorth(*this, MyUnitData->Wisdom, {50, 0.005f, 100, 0.0035f, 0.002f});
}
float Unit::GiveMe_AttributeValue_Wisdom_IGNORE() {
    return playersWorth(*this, MyUnitData->Wisdom, {30, 0.002f, 60, 0.001f, 0.0005f});
}
float Unit::GiveMe_AttributeValue_Wisdom_CDR() {
    return playersWorth(*this, MyUnitData->Wisdom, {40, 0.0025f, 80, 0.00125f, 0.000625f});
}
float Unit::GiveMe_AttributeValue_Charisma_CompanionDMG() {
    return playersWorth(*this, MyUnitData->Charisma, {40, 0.01f, 100, 0.0075f, 0.005f});
}
float Unit::GiveMe_AttributeValue_Charisma_CompanionDMGTakenReduction() {
    return playersWorth(*this, MyUnitData->Charisma, {35, 0.005f, 100, 0.0025f, 0.00125f});
}
float Unit::GiveMe_AttributeValue_Charisma_ItemRarity() {
    return playersWorth(*this, MyUnitData->Charisma, {50, 0.01f, 100, 0.005f, 0.0025f});
}
float Unit::GiveMe_AttributeValue_Charisma_ItemSale() {
    return playersWorth(*this, MyUnitData->Charisma, {50, 0.005f, 100, 0.0025f, 0.00125f});
}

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
    if (GameManager::instance->myData->SurvivalModeEnabled) {
        growth += Random::real(0.01f, 1);
        if (playerLevel >= 8) levels += Random::whole(0, 20);
    }
    for (float chance : extra_level_chances)
        if (succeeds(chance)) ++levels;

    if (levels >= 1) growBy(*this, levels, growth, playerLevel);
    if (record.MyEnemyClass == EnemyClass::Boss) growAsBoss(*this, playerLevel);
    if (record.MyEnemyClass == EnemyClass::Elite) growAsElite(*this, playerLevel);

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
