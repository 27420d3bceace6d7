// Asking what a unit holds or wears: `holds(*this, &ItemData::isMinigun)`, `wears(Helmat, &ItemData::PoliceHat)`. Its hands are empty until it is first equipped.
#pragma once
#include "items/item.h"
#include "items/item_data.h"
#include "unit/actor/unit.h"

#include <cmath>

// Nobody points a sword at whom he talks to. The weapon stays in hand for every rule; putting on gear shows it again.
void showEmptyHands(Unit& unit, bool empty);   // worn_gear.cpp
void lowerWeapons(bool lowered);               // the player's and his companion's, who stands close to him

inline Ref<ItemData> weaponInHand(const Unit& unit) { return unit.CurrentWeapon ? unit.CurrentWeapon->MyItemData : nullptr; }

template <class Group> bool holds(const Unit& unit, bool Group::* kind) {
    const Ref<ItemData> weapon = weaponInHand(unit);
    return weapon && (*weapon).*kind;
}

inline bool holds(const Unit& unit, WeaponAnimationType type) {
    const Ref<ItemData> weapon = weaponInHand(unit);
    return weapon && weapon->MyAnimationType == type;
}

inline bool wears(const Shared<Item>& piece, bool SpecialItems::* kind) { return piece && piece->MyItemData && (*piece->MyItemData).*kind; }

inline bool needsAmmunition(const Unit& unit) {
    const Ref<ItemData> weapon = weaponInHand(unit);
    return weapon && weapon->Weapon_Ammo_Type != AmmoType::None;
}

inline int magazineSize(const Unit& unit) {   // of the gun in hand
    return static_cast<int>(std::ceil(unit.Current_BonusMag * static_cast<float>(unit.CurrentWeapon->MyItemData->Max_Magazine_Capacity)));
}
