#include "combat/hits/effect.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <numeric>

namespace {

// chances in percent
constexpr float extra_bonus = 33, second_bonus = 25, third_bonus = 7.5f;
constexpr float weapon_try = 70, other_try = 50;
constexpr int tries_beyond_level = 5;

// What a trinket may add: the first draw sets it, another one raises it.
struct TrinketBonus {
    float Item::*figure;
    float first, step;
};
constexpr TrinketBonus trinket_bonuses[] = {
    {&Item::TB_AttackSpeed, 0.03f, 0.015f},
    {&Item::TB_MovementSpeed, 0.05f, 0.025f},
    {&Item::TB_DMG, 0.02f, 0.01f},
    {&Item::TB_CritChance, 0.02f, 0.01f},
    {&Item::TB_CritMultiplier, 0.04f, 0.02f},
    {&Item::TB_HP, 4, 2},
    {&Item::TB_TumbleCDR, -0.1f, -0.05f},
    {&Item::TB_DodgeChance, 0.1f, 0.05f},
    {&Item::TB_ReloadRatio, 0.1f, 0.05f},
    {&Item::TB_Vamp, 0.01f, 0.005f},
    {&Item::TB_ElementalDefence, 0.1f, 0.05f},
    {&Item::TB_PhysicalPen, 0.1f, 0.05f},
    {&Item::TB_PhysicalDefence, 0.1f, 0.05f},
    {&Item::TB_HealingMultiplier, 0.05f, 0.025f},
    {&Item::TB_ElePen, 0.1f, 0.05f},
};

// What luck may add to any gear, and how much dearer a point of it makes the piece.
struct LuckyBonus {
    float Item::*figure;
    float least, most, price;
};
constexpr LuckyBonus lucky_bonuses[] = {
    {&Item::XTB_WeaponDMG_Pistol, 0.01f, 0.15f, 10},
    {&Item::XTB_WeaponDMG_Rifle, 0.01f, 0.15f, 10},
    {&Item::XTB_WeaponDMG_Shotgun, 0.01f, 0.15f, 10},
    {&Item::XTB_WeaponDMG_SMG, 0.01f, 0.15f, 10},
    {&Item::XTB_WeaponDMG_HeavyWeapon, 0.01f, 0.15f, 10},
    {&Item::XTB_WeaponDMG_Sword, 0.01f, 0.15f, 10},
    {&Item::XTB_WeaponDMG_Axe, 0.01f, 0.15f, 10},
    {&Item::XTB_WeaponDMG_Blunt, 0.01f, 0.15f, 10},
    {&Item::XTB_WeaponDMG_Bow, 0.01f, 0.15f, 10},
    {&Item::XTB_WeaponDMG_Spear, 0.01f, 0.15f, 10},
    {&Item::XTB_HP_Ratio, 0.01f, 0.1f, 10},
    {&Item::XTB_AbilityCooldown, 0.01f, 0.1f, 10},
    {&Item::XTB_AbilityDMG, 0.01f, 0.1f, 10},
    {&Item::XTB_CritChance, 0.005f, 0.02f, 100},
    {&Item::XTB_CritDMG, 0.025f, 0.125f, 20},
    {&Item::XTB_PhyscialDefense, 0.01f, 0.1f, 10},
    {&Item::XTB_ElementalDefense, 0.01f, 0.1f, 10},
    {&Item::XTB_MovementSpeed, 0.02f, 0.05f, 4},
    {&Item::XTB_ReloadSpeed, 0.05f, 0.15f, 5},
    {&Item::XTB_Healing, 0.01f, 0.1f, 10},
    {&Item::XTB_AttackSpeed, 0.01f, 0.1f, 15},
    {&Item::XTB_HPGen, 0.1f, 0.5f, 3},
    {&Item::XTB_HP_Flat, 1, 5, 0.25f},
    {&Item::XTB_ThornDamage_Physical, 0.25f, 1, 1.5f},
    {&Item::XTB_ThornDamage_Elemental, 0.25f, 1, 1.5f},
    {&Item::XTB_ShieldGain, 0.05f, 0.15f, 5},
    {&Item::XTB_PhysicalDMG, 0.01f, 0.1f, 15},
    {&Item::XTB_ElementalDMG, 0.01f, 0.1f, 15},
    {&Item::XTB_TumbleCDR, 0.025f, 0.125f, 10},
    {&Item::XTB_Rarity, 0.01f, 0.1f, 15},
    {&Item::XTB_DropChance, 0.01f, 0.05f, 15},
    {&Item::XTB_ALLDMG, 0.01f, 0.05f, 20},
};
constexpr int first_bonus_of_weapons = 11;   // those before it are for what is worn
constexpr int reload_bonus = 18;

bool isRolled(const ItemData& data) { return isGear(data) || (data.MyType == ItemType::Others && (data.isComponent || data.isDocument)); }

// The figures that make cloth light: one of seven cuts.
void cutCloth(Item& item, float quality) {
    struct Cut { float rolling, dodging, walking; };
    constexpr Cut cuts[] = {{-0.05f, 0, 0.05f}, {0, 0.05f, 0.05f}, {-0.05f, 0.05f, 0}, {-0.1f, 0, 0},
                            {0, 0, 0.1f},       {0, 0.1f, 0},      {-0.025f, 0.025f, 0.025f}};
    const Cut& cut = cuts[Random::whole(0, 6)];
    if (cut.rolling != 0) item.TumbleCDR_Ratio = cut.rolling * quality;
    if (cut.dodging != 0) item.DodgeChance = cut.dodging * quality;
    if (cut.walking != 0) item.Bonus_MovementSpeed_Ratio = cut.walking * quality;
}

void rollArmour(Item& item, const ItemData& data) {
    const float quality = item.Inserted_ExtraQualityRatio + 1;
    switch (data.My_Armor_Typle) {
        case ArmorType::None: break;
        case ArmorType::Cloth: cutCloth(item, quality); break;
        case ArmorType::Light_Armor:
            item.Physical_Defence = 0.1f * quality;
            item.Elemental_Defence = 0.05f * quality;
            break;
        case ArmorType::Heavy_Armor:
            item.TumbleCDR_Ratio = 0.25f;
            item.Bonus_MovementSpeed_Ratio = -0.15f;
            item.Physical_Defence = 0.25f * quality;
            item.TB_Armor = 8 * quality;
            break;
    }
    if (data.MyType != ItemType::Shield) return;
    if (data.My_Armor_Typle == ArmorType::Heavy_Armor) {
        item.Physical_Defence = 0.25f * quality;
        item.TB_Armor = 6 * quality;
        item.Bonus_MovementSpeed_Ratio = -0.3f;
        item.Bonus_AttackSpeed -= 0.3f;
        item.TB_TumbleCDR += 0.2f;
    } else {
        item.TB_Armor = 3 * quality;
        item.Physical_Defence = 0.15f * quality;
        item.Bonus_AttackSpeed -= 0.2f;
        item.Bonus_MovementSpeed_Ratio = -0.1f;
        item.Elemental_Defence = 0.1f * quality;
    }
}

void drawTrinketBonus(Item& item) {
    const TrinketBonus& drawn = trinket_bonuses[Random::whole(0, std::size(trinket_bonuses) - 1)];
    float& figure = item.*drawn.figure;
    figure = figure > 0 ? figure + drawn.step : drawn.first;
}

// Returns what the drawn bonus adds to the price.
float drawLuckyBonus(Item& item, const ItemData& data) {
    std::vector<int> candidates(std::size(lucky_bonuses));
    std::iota(candidates.begin(), candidates.end(), 0);
    if (data.MyType == ItemType::Weapon) {
        candidates.erase(candidates.begin(), candidates.begin() + first_bonus_of_weapons);
        if (data.Melee || data.Ammo_Type == AmmoType::Arrow || data.Ammo_Type == AmmoType::None) std::erase(candidates, reload_bonus);
    }
    const LuckyBonus& drawn = lucky_bonuses[Random::pick(candidates)];
    item.*drawn.figure += Random::real(drawn.least, drawn.most);
    return item.*drawn.figure * drawn.price;
}

// One bonus in a third of all pieces; each of two rarer ones may follow, and then the other gets another chance.
void rollLuckyBonuses(Item& item, const ItemData& data) {
    const bool lucky = succeeds(extra_bonus);
    const bool takes = data.MyType == ItemType::Helmat || data.MyType == ItemType::Trinket || data.MyType == ItemType::Outfit ||
                       (data.MyType == ItemType::Weapon && !data.isThrowingWeapon);
    if (!lucky || !takes || data.CAN_NOT_DROP) return;
    item.InsertedExtraPrice += drawLuckyBonus(item, data);
    bool second = false, third = false;
    while (true) {
        if (!second && succeeds(second_bonus)) second = true;
        else if (!third && succeeds(third_bonus)) third = true;
        else return;
        drawLuckyBonus(item, data);
    }
}

struct Growth {
    float least, most;
    float roll() const { return Random::real(least, most); }
};

// Weapons that fire seldom or weakly gain more with each level.
Growth growthOf(const Item& item, const ItemData& data) {
    if (data.MyType == ItemType::Weapon && data.Weapon_Ammo_Type == AmmoType::Rifle) {
        if (data.Max_Magazine_Capacity >= 20) return {1.005f, 1.025f};
        return data.Reload_By_Shall ? Growth{1.015f, 1.075f} : Growth{1.02f, 1.065f};
    }
    if (data.MyType == ItemType::Weapon && data.Weapon_Ammo_Type == AmmoType::Pistol && item.Actual_Damage < 1.5f) return {1.015f, 1.075f};
    return {1.01f, 1.05f};
}

void growArmour(Item& item, const Growth& growth) {
    item.Physical_Defence *= growth.roll();
    item.Elemental_Defence *= growth.roll();
    item.DodgeChance *= growth.roll();
    if (item.TumbleCDR_Ratio < 0) item.TumbleCDR_Ratio *= growth.roll();   // only what helps the wearer grows
    if (item.Bonus_MovementSpeed_Ratio > 0) item.Bonus_MovementSpeed_Ratio *= growth.roll();
    item.TB_HP *= growth.roll();
    item.TB_Armor *= Random::real(growth.least + 0.025f, growth.most + 0.05f);
}

}  // namespace

void ItemDataManager::InitializeItem(Shared<Item> ThisItem, int Level) {
    if (ThisItem->Initialized) return;
    Item& item = *ThisItem;
    const ItemData& data = *item.MyItemData;
    item.Initialized = true;
    if (data.isBluePrint) {
        item.Inserted_BluePrintID = GiveMe_New_BluePrint_ID();
        item.RemoveOnInv = item.Inserted_BluePrintID.empty();
    }
    if (!isRolled(data)) {
        if (item.Initial_RandomMaxStack != 0) item.Stack = Random::whole(item.Stack, std::max(item.Stack, item.Initial_RandomMaxStack));
        return;
    }

    item.ItemLevel = 1;
    if (item.Actual_Damage == 0 && !data.Effects.empty() && data.Effects.front() && data.Effects.front()->isBasicAttack) {
        const float damage = data.Effects.front()->Damage;
        item.Actual_Damage = data.isThrowingWeapon ? damage : damage + damage * item.Inserted_ExtraQualityRatio;
    }
    rollArmour(item, data);
    if (data.MyType == ItemType::Trinket) {
        drawTrinketBonus(item);
        drawTrinketBonus(item);
    }
    rollLuckyBonuses(item, data);
    UpgradeItem(ThisItem, Level);
    SetRandomDurability(ThisItem);
    item.Current_Armor = item.TB_Armor;
}

void ItemDataManager::UpgradeItem(Shared<Item> ThisItem, int TargetLevel) {
    Item& item = *ThisItem;
    const ItemData& data = *item.MyItemData;
    const Growth growth = growthOf(item, data);
    const auto eachSuccess = [tries = TargetLevel + tries_beyond_level](float chance, auto grow) {
        for (int i = 0; i < tries; ++i)
            if (succeeds(chance)) grow();
    };

    switch (data.MyType) {
        case ItemType::Weapon:
            eachSuccess(weapon_try, [&] {
                item.Actual_Damage *= growth.roll();
                ++item.ItemLevel;
            });
            break;
        case ItemType::Outfit: case ItemType::Helmat: case ItemType::Shield:
            eachSuccess(other_try, [&] {
                growArmour(item, growth);
                ++item.ItemLevel;
            });
            break;
        case ItemType::Trinket:
            eachSuccess(other_try, [&] {
                for (const TrinketBonus& bonus : trinket_bonuses) item.*bonus.figure *= growth.roll();
                ++item.ItemLevel;
            });
            break;
        case ItemType::Others:
            if (data.isComponent) {
                item.ItemLevel = thePlayer()->MyUnitData->Level + 5;
                for (int i = 0; i < TargetLevel / 2; ++i)
                    if (succeeds(other_try)) ++item.ItemLevel;
            }
            if (data.isDocument)
                item.Document_StoredEXP = thePlayer()->MyUnitData->Needed_EXP * Random::real(0.05f, 0.15f);
            break;
        default: break;
    }
    eachSuccess(other_try, [&] {
        for (const LuckyBonus& bonus : lucky_bonuses) item.*bonus.figure *= growth.roll();
    });
}

void ItemDataManager::SetRandomDurability(Shared<Item> Target) {
    if (Target->Current_Durability == 0) Target->Current_Durability = static_cast<float>(Random::whole(20, 100));
    if (Target->Fixable_Count != 0) return;
    Target->Fixable_Count = Random::whole(2, 4);
    if (Target->MyItemData->MyType == ItemType::Shield) Target->Fixable_Count = Random::whole(2, 7);
}

float ItemDataManager::GiveMeQualityRatio(Ref<ItemData> ThisItem) {
    const Unit& player = *thePlayer();
    const auto learned = std::ranges::count(player.Unlocked_BluePrints, ThisItem);
    const float practice = learned >= 2 ? 0.05f * static_cast<float>(learned - 1) : 0;
    return SceneLoader::instance->Craft_Extra_QualityRatio + player.Current_ArtisanRatio + player.Current_CraftingRatio + practice;
}

std::string ItemDataManager::GiveMe_New_BluePrint_ID() {
    const Unit& player = *thePlayer();
    std::vector<Ref<ItemData>> candidates = ALL_Possible_BluePrint_Dataz;
    for (Ref<ItemData> known : player.Unlocked_BluePrints) {
        if (!known || !known->NoDoubleBluePrint) continue;
        if (const auto once = std::ranges::find(candidates, known); once != candidates.end()) candidates.erase(once);
    }
    std::erase_if(candidates, [&](Ref<ItemData> one) { return one->DropLevelCap > player.MyUnitData->Level; });
    return candidates.empty() ? std::string() : Random::pick(candidates)->ID;
}

void ItemDataManager::Set_Random_Actual_Stat(Ref<Unit> Target, const std::vector<Shared<Item>>& Target_Inventory, int /*Level*/) {
    if (Target->MyUnitData->Already_Set_Actual_Stat) return;
    Target->MyUnitData->Already_Set_Actual_Stat = true;
    for (const Shared<Item>& item : Target_Inventory) InitializeItem(item, Target->MyUnitData->Level);
}

void ItemDataManager::InitializeALLItemInThisUnit(Ref<Unit> Target) {
    for (const Shared<Item>& item : Target->Inventory) InitializeItem(item, Target->MyUnitData->Level);
}
