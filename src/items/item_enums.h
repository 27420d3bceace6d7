// What kinds of things there are. The numbers are written into saved games.
#pragma once

enum class ItemType { None, Weapon, Consumable, Outfit, Ammo, Helmat, Trinket, Others, Shield };

// Where an item is worn; `None` while it is only carried.
enum class EquipedSlot { None, Weapon_0, Weapon_1, Helmat, Outfit, Trinket1, Trinket2, Trinket3, ThrowingWeapon, Shield };

// How rare an enchanted item is.
enum class PrefixClass { None, Rare, Epic, Unique, Legendary };

// The weight of outfits, helmets and shields, which decides the figures they roll.
enum class ArmorType { None, Cloth, Light_Armor, Heavy_Armor };

// Which gear an upgrade component fits, and which items a prefix may be put on.
enum class ComponentType { None, Weapon, Outfit, Helmat, Shield };
enum class EnchantPossibleTarget { ALL, Weapon, Ranged_Weapon, Melee_Weapon, NotWeapon };

enum class WeaponType { None, Pistol, Rifle, SMG, HeavyWeapon, Shotgun, Sword, Axe, Blunt, Bow, Spear, Unarmed };
enum class WeaponAnimationType { Unarmed, Pistol, Throw, MachineGun, Shotgun, MeleeWeapon, Bow };
enum class Melee_Special_Type { None, Mace, Spear, Dagger, Sword, Axe, BaseBallBat, ZombieNator, LMG };

// What a weapon shoots, and what kind ammunition is. `Self`: the weapon makes its own, or is what it throws.
enum class AmmoType {
    None, Pistol, Rifle, Sniper_Rifle, Shotgun, Arrow, Missile, Self, Bolt, Oil, Mclass_Liquid_Nitrogen, Grenade_40mm, Code,
    EnergyBattery, LMG,
};

// How much hair a helmet covers.
enum class Helmat_HairHide_Type { None, UpperHalf, ALL, Below };

// The gear kit that a unit asks for when it enters the game.
enum class GearRequestType {
    None, Raider, Bagger, Merchant, GSU, Tribal, COL,
    Militia_Warrior, Militia_Hunter, Militia_Rifleman, Militia_Sniper, Militia_Specialist, Militia_Heavy, Militia_Medic,
    Slave, SkullTribe, Dregmoorer, Oiler, Gunslinger,
};
