/*
 * Turns a fresh piece into one with its own figures. `InitializeItem` is the way in: it sets the
 * base damage, armour and bonuses, then has `UpgradeItem` multiply them by level and
 * `SetRandomDurability` fill in the wear. That order matters, since growth works on figures
 * already there and a zero stays zero. `Initialized` on the piece keeps gear, components,
 * documents and blueprints from being rolled twice. The tables at the top hold the amounts, and
 * point to the fields of `Item` that they change.
 */
#include "combat/hits/effect.h"
#include "combat/orvik_chance_maker.h"
#include "core/scenes/scene_loader.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <numeric>
#include <utility>

namespace {

// chances in percent
constexpr float extra_bonus = 33, second_bonus = 25, third_bonus = 7.5f;
constexpr float weapon_try = 70, other_try = 50;
// A piece for level 10 gets 15 tries, so even one for level 0 gets 5.
constexpr int tries_beyond_level = 5;

constexpr int components_ahead = 5;                                  // levels above the player's
constexpr float least_to_learn = 0.05f, most_to_learn = 0.15f;       // from a document, of what his next level takes
constexpr int least_durability = 20, best_durability = 100;          // percent, of what is found
constexpr int fewest_repairs = 2, most_repairs = 4, most_repairs_of_shields = 7;
constexpr float better_with_each_plan = 0.05f;                       // of the same thing, learned again

// What clothes, helmets and shields give by their weight, and what it costs. Good work gives more and costs the same.
struct Weight {
    // Only these three are scaled by quality. In the rolling figures a negative number helps the
    // wearer, in walking and attacking a positive one.
    float physical = 0, elemental = 0, armour = 0;
    float rolling = 0, walking = 0, attacking = 0;
    float rollingWithShield = 0;
};
constexpr Weight light_armour{.physical = 0.1f, .elemental = 0.05f};
constexpr Weight heavy_armour{.physical = 0.25f, .armour = 8, .rolling = 0.25f, .walking = -0.15f};
constexpr Weight light_shield{.physical = 0.15f, .elemental = 0.1f, .armour = 3, .walking = -0.1f, .attacking = -0.2f};
constexpr Weight heavy_shield{.physical = 0.25f, .armour = 6, .walking = -0.3f, .attacking = -0.3f, .rollingWithShield = 0.2f};

// Cloth makes nimble, in one of seven cuts.
struct Cut { float rolling, dodging, walking; };
// The multiplier for rolling is negative where it helps, so -0.1 is the strongest cut for it.
constexpr Cut cuts[] = {{-0.05f, 0, 0.05f}, {0, 0.05f, 0.05f}, {-0.05f, 0.05f, 0}, {-0.1f, 0, 0},
                        {0, 0, 0.1f},       {0, 0.1f, 0},      {-0.025f, 0.025f, 0.025f}};

// What a trinket may add: the first draw sets it, another one raises it.
struct TrinketBonus {
    // A pointer to a member lets one loop or draw work on whichever field the row names.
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
// The order of the rows counts: the two constants below are positions in this table, so a row put
// in or moved before them means changing them too.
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
// Weapons draw from `XTB_AbilityCooldown` onward; damage by weapon type and the health ratio come
// before it.
constexpr int first_bonus_of_weapons = 11;   // those before it are for what is worn
constexpr int reload_bonus = 18;

// `InitializeItem` gives figures only to these; other things merely get their stack size settled.
bool isRolled(const ItemData& data) { return isGear(data) || (data.MyType == ItemType::Others && (data.isComponent || data.isDocument)); }

void cutCloth(Item& item, float quality) {
    const Cut& cut = cuts[Random::whole(0, std::size(cuts) - 1)];
    // A zero in the table means "not touched", so the field keeps what it had instead of being
    // cleared.
    if (cut.rolling != 0) item.TumbleCDR_Ratio = cut.rolling * quality;
    if (cut.dodging != 0) item.DodgeChance = cut.dodging * quality;
    if (cut.walking != 0) item.Bonus_MovementSpeed_Ratio = cut.walking * quality;
}

// The first five figures replace what is there and the last two add to it. A second call therefore
// overrides only what its weight names.
void weigh(Item& item, const Weight& weight, float quality) {
    if (weight.physical != 0) item.Physical_Defence = weight.physical * quality;
    if (weight.elemental != 0) item.Elemental_Defence = weight.elemental * quality;
    if (weight.armour != 0) item.TB_Armor = weight.armour * quality;
    if (weight.rolling != 0) item.TumbleCDR_Ratio = weight.rolling;
    if (weight.walking != 0) item.Bonus_MovementSpeed_Ratio = weight.walking;
    item.Bonus_AttackSpeed += weight.attacking;
    item.TB_TumbleCDR += weight.rollingWithShield;
}

// A shield is armour first: what its own weight doesn't name stays.
void rollArmour(Item& item, const ItemData& data) {
    const float quality = item.Inserted_ExtraQualityRatio + 1;
    // Anything that isn't heavy counts as light here, so a shield of cloth or of no weight gets
    // the figures of a light shield.
    const bool heavy = data.My_Armor_Typle == ArmorType::Heavy_Armor;
    if (data.My_Armor_Typle == ArmorType::Cloth) cutCloth(item, quality);
    else if (data.My_Armor_Typle != ArmorType::None) weigh(item, heavy ? heavy_armour : light_armour, quality);
    // This must come second. A heavy shield at quality 1 first gets armour 8, rolling 0.25 and
    // walking -0.15; then armour becomes 6 and walking -0.3, while rolling stays at 0.25.
    if (data.MyType == ItemType::Shield) weigh(item, heavy ? heavy_shield : light_shield, quality);
}

void drawTrinketBonus(Item& item) {
    const TrinketBonus& drawn = trinket_bonuses[Random::whole(0, std::size(trinket_bonuses) - 1)];
    float& figure = item.*drawn.figure;
    figure = figure > 0 ? figure + drawn.step : drawn.first;
}

// Returns what the drawn bonus adds to the price.
float drawLuckyBonus(Item& item, const ItemData& data) {
    // These are row numbers of `lucky_bonuses`, not the rows themselves. They keep their meaning
    // when the front is cut off, so the later removal by value still finds the right row.
    std::vector<int> candidates(std::size(lucky_bonuses));
    std::iota(candidates.begin(), candidates.end(), 0);
    if (data.MyType == ItemType::Weapon) {
        candidates.erase(candidates.begin(), candidates.begin() + first_bonus_of_weapons);
        if (data.Melee || data.Ammo_Type == AmmoType::Arrow || data.Ammo_Type == AmmoType::None) std::erase(candidates, reload_bonus);
    }
    const LuckyBonus& drawn = lucky_bonuses[Random::pick(candidates)];
    item.*drawn.figure += Random::real(drawn.least, drawn.most);
    // On a field that was zero, a critical chance of 0.02 at price 100 adds 2, and 5 flat health
    // at 0.25 adds 1.25.
    return item.*drawn.figure * drawn.price;
}

// One bonus in a third of all pieces; each of two rarer ones may follow, and then the other gets another chance.
void rollLuckyBonuses(Item& item, const ItemData& data) {
    const bool lucky = succeeds(extra_bonus);
    const bool takes = data.MyType == ItemType::Helmat || data.MyType == ItemType::Trinket || data.MyType == ItemType::Outfit ||
                       (data.MyType == ItemType::Weapon && !data.isThrowingWeapon);
    // Shields get no lucky bonus, nor do components, documents, throwing weapons or things that
    // can't drop.
    if (!lucky || !takes || data.CAN_NOT_DROP) return;
    item.InsertedExtraPrice += drawLuckyBonus(item, data);
    bool second = false, third = false;
    // Each flag is set once at most, so the loop ends after two further bonuses, three in all. A
    // lucky piece stops at its first bonus in about 69 of 100 cases: 0.75 times 0.925.
    while (true) {
        if (!second && succeeds(second_bonus)) second = true;
        else if (!third && succeeds(third_bonus)) third = true;
        else return;
        drawLuckyBonus(item, data);
    }
}

struct Growth {
    // These are factors, not shares: 1.01 to 1.05 means one to five percent more for a success.
    float least, most;
    float roll() const { return Random::real(least, most); }
};

// Weapons that fire seldom or weakly gain more with each level.
constexpr Growth usual{1.01f, 1.05f}, of_fast_rifles{1.005f, 1.025f}, of_slow_rifles{1.02f, 1.065f}, of_rifles_fed_by_hand{1.015f, 1.075f}, of_weak_pistols{1.015f, 1.075f};
constexpr Growth armour_beyond_that{0.025f, 0.05f};
constexpr int fast_rifles_hold = 20;      // rounds
constexpr float weak_pistols_below = 1.5f;   // damage

// Reads `Actual_Damage`, so the base damage must be set before this is called.
Growth growthOf(const Item& item, const ItemData& data) {
    if (data.MyType != ItemType::Weapon) return usual;
    if (data.Weapon_Ammo_Type == AmmoType::Pistol && item.Actual_Damage < weak_pistols_below) return of_weak_pistols;
    if (data.Weapon_Ammo_Type != AmmoType::Rifle) return usual;
    // A rifle with 20 rounds or more counts as fast even if it is loaded shell by shell, because
    // the magazine is checked first.
    if (data.Max_Magazine_Capacity >= fast_rifles_hold) return of_fast_rifles;
    return data.Reload_By_Shall ? of_rifles_fed_by_hand : of_slow_rifles;
}

void growArmour(Item& item, const Growth& growth) {
    item.Physical_Defence *= growth.roll();
    item.Elemental_Defence *= growth.roll();
    item.DodgeChance *= growth.roll();
    // A penalty, such as the 0.25 of heavy armour, stays as it is at every level.
    if (item.TumbleCDR_Ratio < 0) item.TumbleCDR_Ratio *= growth.roll();   // only what helps the wearer grows
    if (item.Bonus_MovementSpeed_Ratio > 0) item.Bonus_MovementSpeed_Ratio *= growth.roll();
    item.TB_HP *= growth.roll();
    // The extra is added to both ends of the range: the usual 1.01 to 1.05 becomes 1.035 to 1.10
    // for armour.
    item.TB_Armor *= Random::real(growth.least + armour_beyond_that.least, growth.most + armour_beyond_that.most);
}

}  // namespace

void ItemDataManager::InitializeItem(Shared<Item> ThisItem, int Level) {
    if (ThisItem->Initialized) return;
    Item& item = *ThisItem;
    const ItemData& data = *item.MyItemData;
    // Plain goods stay unmarked and may come through here again, so their part below has to be
    // harmless when repeated.
    item.Initialized = data.isBluePrint || isRolled(data);
    if (data.isBluePrint) {
        item.Inserted_BluePrintID = GiveMe_New_BluePrint_ID();
        // An empty identifier means that there is nothing to teach; `Gainitem_Player` then drops
        // the piece.
        item.RemoveOnInv = item.Inserted_BluePrintID.empty();
    }
    if (!isRolled(data)) {
        const int most = std::exchange(item.Initial_RandomMaxStack, 0);   // or it would grow in every bag that it comes into
        // With a stack of 2 and a maximum of 5 the result lies between 2 and 5. A maximum below
        // the stack is lifted to it, which keeps the range valid and the stack unchanged.
        if (most != 0) item.Stack = Random::whole(item.Stack, std::max(item.Stack, most));
        return;
    }

    item.ItemLevel = 1;
    // Damage that was set beforehand is kept. The list of effects may be empty or start with a
    // null entry, so both are checked before the first one is read.
    if (item.Actual_Damage == 0 && !data.Effects.empty() && data.Effects.front() && data.Effects.front()->isBasicAttack) {
        const float damage = data.Effects.front()->Damage;
        // Damage 10 with an extra quality of 0.2 gives 12; a throwing weapon stays at 10.
        item.Actual_Damage = data.isThrowingWeapon ? damage : damage + damage * item.Inserted_ExtraQualityRatio;
    }
    rollArmour(item, data);
    if (data.MyType == ItemType::Trinket) {
        // The two draws are independent and may hit the same row: health starting at zero is then
        // 4 after the first and 6 after the second.
        drawTrinketBonus(item);
        drawTrinketBonus(item);
    }
    rollLuckyBonuses(item, data);
    UpgradeItem(ThisItem, Level);
    SetRandomDurability(ThisItem);
    // Comes last, so that the piece starts with its armour full after growth.
    item.Current_Armor = item.TB_Armor;
}

// Doesn't look at `Initialized`: another call grows the piece further from where it stands.
void ItemDataManager::UpgradeItem(Shared<Item> ThisItem, int TargetLevel) {
    Item& item = *ThisItem;
    const ItemData& data = *item.MyItemData;
    // Chosen once for the whole call. A pistol that starts at 1.4 damage keeps the faster growth
    // even after it passes 1.5.
    const Growth growth = growthOf(item, data);
    // Runs `grow` once for each success. For a weapon at level 10 that is 15 tries at 70 percent,
    // so 10 or 11 successes on average, and `ItemLevel` ends near 12.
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
                // Multiplying leaves undrawn bonuses at zero, so the whole table can be walked
                // without asking which were drawn.
                for (const TrinketBonus& bonus : trinket_bonuses) item.*bonus.figure *= growth.roll();
                ++item.ItemLevel;
            });
            break;
        case ItemType::Others:
            if (data.isComponent) {
                // Replaces the starting level of 1. With the player at 10 and a target level of 9
                // it becomes 15, and four tries at even odds may bring it to 19.
                item.ItemLevel = thePlayer()->MyUnitData->Level + components_ahead;
                for (int i = 0; i < TargetLevel / 2; ++i)
                    if (succeeds(other_try)) ++item.ItemLevel;
            }
            // If the next level takes 1000, the document holds between 50 and 150.
            if (data.isDocument) item.Document_StoredEXP = thePlayer()->MyUnitData->Needed_EXP * Random::real(least_to_learn, most_to_learn);
            break;
        default: break;
    }
    // A separate series of tries for the lucky bonuses, whatever the type; it doesn't raise
    // `ItemLevel`.
    eachSuccess(other_try, [&] {
        for (const LuckyBonus& bonus : lucky_bonuses) item.*bonus.figure *= growth.roll();
    });
}

void ItemDataManager::SetRandomDurability(Shared<Item> Target) {
    // Zero stands for "not set yet", so a durability given beforehand survives; the same holds for
    // the repair count below.
    if (Target->Current_Durability == 0) Target->Current_Durability = static_cast<float>(Random::whole(least_durability, best_durability));
    if (Target->Fixable_Count != 0) return;
    Target->Fixable_Count = Random::whole(fewest_repairs, most_repairs);
    // Shields roll again over a wider range, and this second roll replaces the first.
    if (Target->MyItemData->MyType == ItemType::Shield) Target->Fixable_Count = Random::whole(fewest_repairs, most_repairs_of_shields);
}

float ItemDataManager::GiveMeQualityRatio(Ref<ItemData> ThisItem) {
    const Unit& player = *thePlayer();
    // The list may hold the same plan several times, and the repeats are what counts: three copies
    // give 0.10, while the first alone gives nothing.
    const auto learned = std::ranges::count(player.Unlocked_BluePrints, ThisItem);
    const float practice = learned >= 2 ? better_with_each_plan * static_cast<float>(learned - 1) : 0;
    return SceneLoader::instance->Craft_Extra_QualityRatio + player.Current_ArtisanRatio + player.Current_CraftingRatio + practice;
}

std::string ItemDataManager::GiveMe_New_BluePrint_ID() {
    const Unit& player = *thePlayer();
    // A copy, since entries are struck out below and the catalogue must stay whole for the next
    // draw.
    std::vector<Ref<ItemData>> candidates = ALL_Possible_BluePrint_Dataz;
    for (Ref<ItemData> known : player.Unlocked_BluePrints) {
        // Known plans stay in the draw unless they are marked as turning up only once; that is how
        // repeats come about.
        if (!known || !known->NoDoubleBluePrint) continue;
        if (const auto once = std::ranges::find(candidates, known); once != candidates.end()) candidates.erase(once);
    }
    // Compared with the player's level, not with that of the unit carrying the blueprint.
    std::erase_if(candidates, [&](Ref<ItemData> one) { return one->DropLevelCap > player.MyUnitData->Level; });
    return candidates.empty() ? std::string() : Random::pick(candidates)->ID;
}

void ItemDataManager::Set_Random_Actual_Stat(Ref<Unit> Target, const std::vector<Shared<Item>>& Target_Inventory, int /*Level*/) {
    // The flag makes this a single pass for the unit: pieces that it receives later are not rolled
    // here. The level used is the unit's own.
    if (Target->MyUnitData->Already_Set_Actual_Stat) return;
    Target->MyUnitData->Already_Set_Actual_Stat = true;
    for (const Shared<Item>& item : Target_Inventory) InitializeItem(item, Target->MyUnitData->Level);
}

void ItemDataManager::InitializeALLItemInThisUnit(Ref<Unit> Target) {
    // Has no flag on the unit, so it can be repeated after new pieces arrive; `InitializeItem`
    // skips those already marked.
    for (const Shared<Item>& item : Target->Inventory) InitializeItem(item, Target->MyUnitData->Level);
}
