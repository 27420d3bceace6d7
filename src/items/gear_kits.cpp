/*
 * Hands out starting gear, ammo and goods to units. Request_Gear() settles the kind of kit, looks
 * it up in Packs and lets dress() give clothes, weapons, throwing weapons and shields, each by its
 * own chance and mostly limited by level. Pieces go into the inventory first and are then put on
 * by their place in it. Only after that are ammo, stats and health brought up to date, and a
 * merchant gets his stock last. Ammo by type and the extra bag can also be given separately.
 */
#include "items/gear_kits.h"

#include "combat/combat_enums.h"
#include "combat/orvik_chance_maker.h"
#include "engine/core/log.h"
#include "engine/drawing/all.h"
#include "engine/numbers/random.h"
#include "engine/reflection/class_info.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// chances in percent
constexpr float turns_out_a_dregmoorer = 50, second_mask = 35, helmet = 40, trinket = 10, second_weapon = 15;
constexpr float throwing_weapon = 33, elite_throwing_weapon = 66, boss_throwing_weapon = 100;
constexpr float shield_with_blade = 30, shield_with_gun = 15;
constexpr float shown_prefix = 33;

constexpr int new_companions_rounds = 10, most_rounds_as_reward = 4;   // times as many

// What every merchant has, and what he has with luck: percent for a stranger.
using Give = Shared<Item> (ItemDataManager::*)(Ref<Unit> target);
using I = ItemDataManager;
// Each call is repeated as often as its row says, so every merchant gets six calls for random
// ammo.
constexpr struct { int times; Give give; } common_goods[] = {
    {4, &I::Give_Random_Gear}, {1, &I::Give_Random_ThrowingWeapon}, {2, &I::Give_Random_Food}, {6, &I::Give_Random_Ammo},
    {2, &I::Give_RepairKit},   {4, &I::Give_MedKit},                {4, &I::Give_Material},
};
// Each row is rolled on its own. Material stands here twice, which gives 36 percent for at least
// one: 1 - 0.8 * 0.8.
constexpr struct { float chance; Give give; } rare_goods[] = {
    {20, &I::Give_Component}, {30, &I::Give_BluePrint}, {20, &I::Give_Material}, {20, &I::Give_Material}, {20, &I::Give_Medicine},
};
constexpr float fellow_merchants_luck = 2;   // with a player who trades himself

using Choice = std::vector<Ref<ItemData>>;

Choice definitionsOf(const std::vector<Shared<Item>>& list) {
    Choice definitions;
    for (const Shared<Item>& item : list) definitions.push_back(item->MyItemData);
    return definitions;
}

// Takes its list by value, so the caller's full list survives as a fallback. A cap equal to the
// level still fits.
Choice within(int level, Choice choice) {
    std::erase_if(choice, [level](Ref<ItemData> data) { return data->DropLevelCap > level; });
    return choice;
}

// Counts on AddItem() putting the new piece at the end, since the last index is the one equipped.
void giveWorn(Unit& unit, Shared<Item> item, EquipedSlot slot) {
    unit.AddItem(item);
    unit.EquipGear_By_Index(static_cast<int>(unit.Inventory.size()) - 1, slot);
}

// Whose level is too low for everything in the list gets its first piece.
void dressFrom(Unit& unit, const std::vector<Shared<Item>>& list, int level, bool anyLevel, EquipedSlot slot) {
    // The list must not be empty, because its first piece is the fallback; dress() checks that
    // before calling.
    const Choice all = definitionsOf(list), fitting = anyLevel ? all : within(level, all);
    giveWorn(unit, newItem(fitting.empty() ? all.front() : Random::pick(fitting)), slot);
}

// Gives a main weapon with ammo and sometimes a second one. The kit must name at least one weapon.
void arm(ItemDataManager& items, Unit& unit, const ItemPackage& kit, int level) {
    const Choice all = definitionsOf(kit.Weapons);
    Choice fitting = all;
    std::erase_if(fitting, [&](Ref<ItemData> data) {
        // A kit without a level limit also lets through weapons that are marked as not dropping.
        const bool tooRare = !kit.NoItemLevelLimit && (data->DropLevelCap > level || data->CAN_NOT_DROP);
        // Throwing weapons are taken out in any case, as giveThrowingWeapon() has its own list for
        // them.
        return data->isThrowingWeapon || tooRare || (unit.GRT_but_OnlyMeleeWeapon && !data->Melee);
    });
    if (fitting.empty()) {
        logWarning("경고 :: 레벨 캡에 의해 모든 아이템이 제거되서 0번째 아이템을 임시로 지급함. 체크할것");
        // When nothing fits, the first weapon is given regardless of level, and there is no roll
        // for a second one.
        giveWorn(unit, newStack(all.front()), EquipedSlot::Weapon_0);
        items.GiveThisNPC_ThisTypeAmmo(&unit, all.front()->Weapon_Ammo_Type);
        return;
    }

    const Ref<ItemData> first = Random::pick(fitting);
    if (items.Raider_Weapon_Test_Subject) logInfo("Test Gear Distributed");
    // A test weapon, if set, takes the place of the picked one. The pick itself is still
    // remembered for the choice of the second weapon.
    const Ref<ItemData> given = items.Raider_Weapon_Test_Subject ? items.Raider_Weapon_Test_Subject : first;
    unit.AddItem(newStack(given));
    // The weapon is in the inventory either way, but it goes into the hand, and its ammo is given,
    // only if the hand is empty or a bare fist.
    if (!unit.Weapon_0 || unit.Weapon_0->MyItemData->isFist) {
        unit.EquipGear_By_Index(static_cast<int>(unit.Inventory.size()) - 1, EquipedSlot::Weapon_0);
        items.GiveThisNPC_ThisTypeAmmo(&unit, given->Weapon_Ammo_Type);
    }

    // Two fitting weapons are needed, because the first pick is taken out next and Random::pick()
    // must have something left.
    if (!succeeds(second_weapon) || fitting.size() < 2) return;
    fitting.erase(std::ranges::find(fitting, first));
    const Ref<ItemData> second = Random::pick(fitting);
    giveWorn(unit, newStack(second), EquipedSlot::Weapon_1);
    items.GiveThisNPC_ThisTypeAmmo(&unit, second->Weapon_Ammo_Type);
}

void giveThrowingWeapon(Unit& unit, const ItemPackage& kit, int level) {
    // The rank is used directly as index, so EnemyClass must keep its order and have no value
    // beyond these three.
    constexpr float chance[] = {throwing_weapon, elite_throwing_weapon, boss_throwing_weapon};   // by rank
    if (!succeeds(chance[static_cast<int>(unit.MyUnitData->MyEnemyClass)])) return;
    const Choice all = definitionsOf(kit.ThrowingWeapon), fitting = within(level, all);
    unit.AddItem(newItem(fitting.empty() ? all.front() : Random::pick(fitting)));
    unit.AutoEquip_ThrowWeapon();
}

// What was just handed out isn't in the hand yet.
void giveShield(Unit& unit, const ItemPackage& kit, int level) {
    // Searches the inventory by slot instead of reading unit.Weapon_0. Without a weapon there, the
    // higher chance for blades applies.
    const auto weapon = std::ranges::find(unit.Inventory, EquipedSlot::Weapon_0, &Item::Equiped_Slot);
    const bool gun = weapon != unit.Inventory.end() && !(*weapon)->MyItemData->Melee;
    if (!succeeds(gun ? shield_with_gun : shield_with_blade)) return;
    // Unlike clothes and throwing weapons, shields have no fallback: if all are above the level,
    // none is given.
    const Choice fitting = within(level, definitionsOf(kit.Shields));
    if (!fitting.empty()) giveWorn(unit, newItem(Random::pick(fitting)), EquipedSlot::Shield);
}

void dress(ItemDataManager& items, Unit& unit, const ItemPackage& kit, int level) {
    // A unit marked GRT_but_YesWeapon gets past the kit's chance of going unarmed.
    const bool noWeapon = kit.No_Weapon_Chance > 0 && succeeds(kit.No_Weapon_Chance) && !unit.GRT_but_YesWeapon;
    const bool noOutfit = kit.No_Outfit_Chance > 0 && succeeds(kit.No_Outfit_Chance);
    const bool anyLevel = kit.NoItemLevelLimit;

    if (!noOutfit && !kit.Outfits.empty() && !unit.Outfit) dressFrom(unit, kit.Outfits, level, anyLevel, EquipedSlot::Outfit);
    // An override of 0 means the usual 40 percent.
    if (!kit.Helmats.empty() && !unit.Helmat && succeeds(kit.HelmatChanceOverride != 0 ? kit.HelmatChanceOverride : helmet))
        dressFrom(unit, kit.Helmats, level, anyLevel, EquipedSlot::Helmat);
    // Both trinket slots are rolled separately, and here the level counts even if the kit has no
    // limit.
    if (!kit.Trinkets.empty())
        for (EquipedSlot slot : {EquipedSlot::Trinket1, EquipedSlot::Trinket2})
            if (succeeds(trinket)) dressFrom(unit, kit.Trinkets, level, false, slot);

    // Clothes and trinkets are already on by now; only what is fought with is held back.
    if (unit.Zombie_Give_Random_Outfit || unit.GRT_but_NOWeapon) return;
    if (!noWeapon && !kit.Weapons.empty()) arm(items, unit, kit, level);
    if (!kit.ThrowingWeapon.empty()) giveThrowingWeapon(unit, kit, level);
    // Has to follow arm(), because the chance for a shield depends on the weapon just equipped.
    if (!kit.Shields.empty()) giveShield(unit, kit, level);
}

// What a merchant sells. Some of his enchanted goods he has already looked at.
void stockShop(ItemDataManager& items, Ref<Unit> merchant) {
    for (const auto& [times, give] : common_goods)
        for (int i = 0; i < times; ++i) (items.*give)(merchant);
    // For a player who is a merchant the chances double: a blueprint comes with 60 percent instead
    // of 30.
    for (const auto& [chance, give] : rare_goods)
        if (succeeds(thePlayer()->isMerchant ? chance * fellow_merchants_luck : chance)) (items.*give)(merchant);
    for (const Shared<Item>& item : merchant->Inventory)
        if (item->MyPrefixClass != PrefixClass::None && succeeds(shown_prefix)) item->Un_Identified = false;
}

}  // namespace

void ItemDataManager::Request_Gear(Ref<Unit> TargetUnit, GearRequestType GRT, int Level) {
    if (GRT == GearRequestType::None) return;
    // The kind is switched before the kit is looked up, so the unit gets the other kit completely.
    if (TargetUnit->GRT_but_CouldBeDregmoorer && succeeds(turns_out_a_dregmoorer)) GRT = GearRequestType::Dregmoorer;
    if (TargetUnit->GRT_Gunslinger_Secondary_Mask && succeeds(second_mask)) TargetUnit->ExtraMaskSR->sprite = Random::pick(Masks);

    // The first pack of this kind is used. Without one the unit gets no kit, but the steps below
    // still run.
    if (const auto kit = std::ranges::find(Packs, GRT, &ItemPackage::GRT); kit != Packs.end()) dress(*this, *TargetUnit, *kit, Level);
    TargetUnit->EquipGear();
    TargetUnit->Fill_Current_WeaponAmmo();
    // Stats are worked out with the new gear on, and only then is health filled up, so that it
    // reaches the new maximum.
    TargetUnit->UpdateStat();
    TargetUnit->RestoreFullHP();
    // Comes after EquipGear(), so the merchant has dressed from his kit before his goods arrive.
    if (GRT == GearRequestType::Merchant) stockShop(*this, TargetUnit);
}

// Returns the stack that was given, or null for weapons without ammo, for those that are their own
// ammo and for types without an item.
Shared<Item> ItemDataManager::GiveThisNPC_ThisTypeAmmo(Ref<Unit> ThisNPC, AmmoType AT) {
    if (AT == AmmoType::None || AT == AmmoType::Self) return nullptr;
    const auto kind = std::ranges::find(ALL_REALLY_ITEMS_AMMO, AT, [](const Shared<Item>& item) { return item->MyItemData->Ammo_Type; });
    if (kind == ALL_REALLY_ITEMS_AMMO.end()) {
        // The value serves as index, so AmmoType must count from zero without gaps.
        const std::string_view name = findEnum("AmmoType")->enumerators[static_cast<std::size_t>(AT)].name;
        logWarning("경고, 해당 탄약 타입을 찾을 수 없어서 지급하지 못함 : " + std::string(name));
        return nullptr;
    }
    const Ref<ItemData> data = (*kind)->MyItemData;
    const Shared<Item> rounds = newItem(data, Random::whole(data->MinDrop, data->MaxDrop));
    // Applies until the companion is marked as Already_Dispensed; the mark is only read here.
    if (ThisNPC->isCompanion && !ThisNPC->MyUnitData->Already_Dispensed) rounds->Stack *= new_companions_rounds;
    if (BulletFarmBonusEnabled) {
        logInfo("Bonused!");
        // Multiplies on top of the companion's share: 12 rounds become 120 for a new companion,
        // and 360 with a bonus of 3.
        rounds->Stack *= Random::whole(1, most_rounds_as_reward);
    }
    ThisNPC->AddItem(rounds);
    return rounds;
}

void ItemDataManager::Add_ExtraBag(Ref<Unit> Target) {
    if (Target->MyUnitData->ExtraBagAlreadyGivevn) return;
    // Walks a copy, so AddItem() can't disturb the loop even if it changes the bag.
    for (const Shared<Item>& entry : std::vector(Target->ExtraBag)) {
        const ItemData& kind = *entry->MyItemData;
        // The bag's entry serves as a pattern and stays in place. A stack of 5 with a roll of 2
        // gives a new item of 7.
        Target->AddItem(newItem(entry->MyItemData, entry->Stack + Random::whole(kind.MinDrop, kind.MaxDrop)));
    }
    // Marks the unit as served, so the bag is handed out once per unit.
    Target->MyUnitData->ExtraBagAlreadyGivevn = true;
}
