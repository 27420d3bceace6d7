// What it costs one's legs to hold a weapon: a hammer or a machine gun a lot, a rifle a little.
#pragma once
#include "items/item_data.h"

constexpr float heavy_weapon_speed = 0.6f, rifle_speed = 0.9f;    // what is left of the walk
constexpr float heavy_weapon_rest = 1, rifle_rest = 0.1f;         // more between two rolls, in shares of their cooldown

inline float speedLeftBy(const ItemData& weapon, bool heavyCounts) {
    return (weapon.isHeavy && heavyCounts ? heavy_weapon_speed : 1) * (weapon.MyWeaponType == WeaponType::Rifle ? rifle_speed : 1);
}

inline float rollRestAddedBy(const ItemData& weapon, bool heavyCounts) {
    return (weapon.isHeavy && heavyCounts ? heavy_weapon_rest : 0) + (weapon.MyWeaponType == WeaponType::Rifle ? rifle_rest : 0);
}
