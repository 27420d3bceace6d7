/*
 * Fills the item database's lists from the loaded templates. Definitions with an ID go into
 * ALL_Items first, and from there a table of shelves, each a list paired with a test, sorts them
 * into the lists for draws and workbenches. Blueprint candidates are picked from ALL_Items as
 * well, so that list has to be complete before the rest. Only empty lists are filled, which keeps
 * hand-made ones and lets a second call pass over those already filled.
 */
#include "engine/core/object.h"
#include "engine/core/scenes.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "items/prefixes.h"

#include <algorithm>

namespace {

bool isHeldWeapon(const ItemData& data) { return data.MyType == ItemType::Weapon && !data.isThrowingWeapon; }

// The lists that random draws and workbenches pick from, and what belongs into each.
struct Shelf {
    // A pointer to a member names the list without an object; FillCatalogue applies it to its own
    // database.
    std::vector<Shared<Item>> ItemCatalogue::*list;
    // A plain function pointer is enough because the lambdas in the table capture nothing, and it
    // allows the table to be constexpr.
    bool (*holds)(const ItemData& data);
};
using C = ItemCatalogue;
// Shelves overlap: a held sword marked Melee passes the tests for all items, weapons and melee
// weapons alike. Each row is filled independently, so a new list needs only a row here and a
// member in ItemCatalogue.
constexpr Shelf shelves[] = {
    {&C::ALL_REALLY_ITEMS, [](const ItemData&) { return true; }},
    {&C::ALL_REALLY_ITEMS_GEARS, [](const ItemData& data) { return isGear(data) && !data.isThrowingWeapon; }},
    {&C::ALL_REALLY_ITEMS_WEAPONS, isHeldWeapon},
    {&C::ALL_REALLY_ITEMS_WEAPONS_Melee, [](const ItemData& data) { return isHeldWeapon(data) && data.Melee; }},
    {&C::ALL_REALLY_ITEMS_WEAPONS_Ranged, [](const ItemData& data) { return isHeldWeapon(data) && !data.Melee; }},
    {&C::ALL_REALLY_ITEMS_WEAPONS_Bows, [](const ItemData& data) { return isHeldWeapon(data) && data.MyWeaponType == WeaponType::Bow; }},
    {&C::ALL_REALLY_ITEMS_Rifles, [](const ItemData& data) { return data.MyWeaponType == WeaponType::Rifle; }},
    {&C::ALL_REALLY_ITEMS_SniperRifle, [](const ItemData& data) { return data.Weapon_Ammo_Type == AmmoType::Sniper_Rifle; }},
    {&C::ALL_REALLY_ITEMS_SMGandShotgun, [](const ItemData& data) { return data.MyWeaponType == WeaponType::SMG || data.isShotgun; }},
    {&C::ALL_REALLY_ITEMS_Pistols, [](const ItemData& data) { return data.MyWeaponType == WeaponType::Pistol; }},
    {&C::ALL_REALLY_ITEMS_HeavyWeapons, [](const ItemData& data) { return data.MyWeaponType == WeaponType::HeavyWeapon; }},
    {&C::ALL_REALLY_ITEMS_THROWINGWEAPONS, [](const ItemData& data) { return data.isThrowingWeapon && !data.isSignalFlare; }},
    {&C::ALL_REALLY_ITEMS_SIGNALFLARE, [](const ItemData& data) { return data.isSignalFlare; }},
    {&C::ALL_REALLY_ITEMS_AMMO, [](const ItemData& data) { return data.MyType == ItemType::Ammo; }},
    {&C::ALL_REALLY_ITEMS_OUTFITS, [](const ItemData& data) { return data.MyType == ItemType::Outfit; }},
    {&C::ALL_REALLY_ITEMS_HELMATS, [](const ItemData& data) { return data.MyType == ItemType::Helmat; }},
    {&C::ALL_REALLY_ITEMS_TRINKETS, [](const ItemData& data) { return data.MyType == ItemType::Trinket; }},
    {&C::ALL_REALLY_ITEMS_SHIELDS, [](const ItemData& data) { return data.MyType == ItemType::Shield; }},
    {&C::ALL_REALLY_ITEMS_SHIELDS_Light,
     [](const ItemData& data) { return data.MyType == ItemType::Shield && data.My_Armor_Typle != ArmorType::Heavy_Armor; }},
    {&C::ALL_REALLY_ITEMS_FOODS, [](const ItemData& data) { return data.isFood; }},
    {&C::ALL_REALLY_ITEMS_MEDICINE, [](const ItemData& data) { return data.isMedicine; }},
    {&C::ALL_REALLY_ITEMS_COMPONENTS, [](const ItemData& data) { return data.isComponent; }},
    {&C::ALL_REALLY_ITEMS_DOCUMENTS, [](const ItemData& data) { return data.isDocument; }},
    {&C::ALL_REALLY_ITEMS_MATERIALS, [](const ItemData& data) { return data.isMaterial; }},
};

}  // namespace

// What has an ID in the data is in the game. A list that the data fills by hand stays as it is.
void ItemDataManager::FillCatalogue() {
    // Templates without an ID are left out here and so reach none of the lists filled from
    // ALL_Items.
    if (ALL_Items.empty())
        for (Ref<ItemData> one : Templates::all<ItemData>())
            if (!one->ID.empty()) ALL_Items.push_back(one);
    if (Prefix_List.empty())
        for (Ref<PrefixData> one : Templates::all<PrefixData>())
            if (!one->ID.empty()) Prefix_List.push_back(one);

    // Workbenches make what nobody finds, too; random draws pass over it.
    for (const Shelf& shelf : shelves) {
        // One entry set by hand is enough to keep the whole list from being filled.
        if (!(this->*shelf.list).empty()) continue;
        // Quest items are kept out of every shelf at this point, so the tests needn't mention
        // them. Each match becomes a new Item, so a definition on three shelves has three separate
        // pieces that share only the definition.
        for (Ref<ItemData> data : ALL_Items)
            if (!data->isQuestItem && shelf.holds(*data)) (this->*shelf.list).push_back(newItem(data));
    }
    const auto teachable = [](Ref<ItemData> data) {
        return isGear(*data) && data->MyType != ItemType::Trinket && !data->CAN_NOT_DROP && !data->isQuestItem;   // no workbench makes trinkets
    };
    // Holds definitions, not items, and doesn't go through the shelves; that is why teachable has
    // to exclude quest items itself.
    if (ALL_Possible_BluePrint_Dataz.empty()) std::ranges::copy_if(ALL_Items, std::back_inserter(ALL_Possible_BluePrint_Dataz), teachable);
}
