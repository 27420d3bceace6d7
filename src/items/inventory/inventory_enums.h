// What the bag screen is open for, and which tab it shows.
#pragma once

enum class InventoryMOD {
    Mine,    // the player's own bag, a companion's, the safe
    Loot, Sell, Buy,
    Steal,
};

enum class InvSortType { Newest, Equiped, Weapon, Outfit, Helmat, Trinket, Food, Consumable, Ammo, Others };
