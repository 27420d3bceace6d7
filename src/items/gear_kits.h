// What raiders, merchants, militia and the rest are dressed and armed with.
#pragma once
#include "engine/engine.h"
#include "items/item_enums.h"

class Item;
class ItemData;

enum class SpecialWeaponRequest {
    None, ALL_Melee_Weapons, ALL_Bowz, ALL_Rifles, ALL_SniperRifle, ALL_SMGandShotgun, ALL_HeavyWeapons, ALL_Pistols,
};

struct ItemPackage {
    GearRequestType GRT{};            // the first kit of the type that a unit asks for is the one it gets
    bool NoItemLevelLimit = false;

    // percent; 0 leaves the helmet at the usual chance
    float No_Weapon_Chance = 0, No_Outfit_Chance = 0, HelmatChanceOverride = 0;

    // one piece of each list; only the definitions matter
    std::vector<Shared<Item>> Outfits, Weapons, Trinkets, Helmats, ThrowingWeapon, Shields;

    // kept, and used by nothing
    std::string PackName;   // for the authors
    bool ALL_TRINKET = false, ALL_HELMAT = false, ALL_Shield = false, ALL_Shield_OnlyLight = false;
    SpecialWeaponRequest MySWR{};
    std::vector<Ref<ItemData>> TrinketDatas, WeaponsDatas, OutfitsDatas, HelmatDatas, ThrowingWeaponDatas, ShieldDatas;
};
