// An item as saved games write it. The names and their order are the file format: never rename or move one.
#pragma once
#include "engine/engine.h"
#include "items/item_enums.h"

class Item;

// The component's kind is held as an ID string, since a pointer would mean nothing in the next
// run.
struct GearComponent_Save {
    std::string ComponentData_ID;
    int Level = 0;
    bool AlreadyUsed = false;
};

// Every field has a default, so a fresh record is all zero, false or empty; give a new field one
// too.
struct Item_Save {
    std::string CurrentName, Directed_Name;
    std::vector<GearComponent_Save> Components_Saves;
    EquipedSlot Equiped_Slot{};
    std::string MyItemData_ID;
    // Each is a PrefixData::ID, so changing an ID in the game's data cuts old saves off from that
    // prefix: QueryPrefix then gives null.
    std::vector<std::string> MyPrefixs_ID;
    int Inserted_Ammmo = 0, Stack = 0;
    // InsertedExtraPrice is a share, not an amount: in asked(), 0.2 turns 1000 into (1000 + 1250)
    // * 1.2 = 2700.
    float CurrentCooldown = 0, Current_Durability = 0, InsertedExtraPrice = 0;
    int Fixable_Count = 0;
    bool Favorite = false;
    int ItemLevel = 0;
    float Document_StoredEXP = 0, Actual_Damage = 0, Physical_Defence = 0, Elemental_Defence = 0, TumbleCDR_Ratio = 0;
    float Bonus_AttackSpeed = 0, DodgeChance = 0, Bonus_MovementSpeed_Ratio = 0, TB_AttackSpeed = 0, TB_MovementSpeed = 0;
    float TB_HP = 0, TB_DMG = 0, TB_CritChance = 0, TB_CritMultiplier = 0, TB_DodgeChance = 0, TB_ReloadRatio = 0, TB_Vamp = 0;
    float TB_ElementalDefence = 0, TB_PhysicalPen = 0, TB_PhysicalDefence = 0, TB_HealingMultiplier = 0, TB_TumbleCDR = 0;
    float TB_ElePen = 0, TB_Armor = 0, Current_Armor = 0;
    bool AlreadyUsed = false;
    float XTB_WeaponDMG_Pistol = 0, XTB_WeaponDMG_Rifle = 0, XTB_WeaponDMG_SMG = 0, XTB_WeaponDMG_HeavyWeapon = 0;
    float XTB_WeaponDMG_Shotgun = 0, XTB_WeaponDMG_Sword = 0, XTB_WeaponDMG_Axe = 0, XTB_WeaponDMG_Blunt = 0;
    float XTB_WeaponDMG_Bow = 0, XTB_WeaponDMG_Spear = 0, XTB_WeaponDMG = 0, XTB_AbilityCooldown = 0, XTB_AbilityDMG = 0;
    float XTB_HP = 0, XTB_CritChance = 0, XTB_CritDMG = 0, XTB_PhyscialDefense = 0, XTB_ElementalDefense = 0;
    float XTB_MovementSpeed = 0, XTB_ReloadSpeed = 0, XTB_Healing = 0, XTB_ShieldGain = 0, XTB_AttackSpeed = 0, XTB_Rarity = 0;
    float XTB_HPGen = 0, XTB_HP_Flat = 0, XTB_ThornDamage_Physical = 0, XTB_ThornDamage_Elemental = 0, XTB_PhysicalDMG = 0;
    float XTB_ElementalDMG = 0, XTB_TumbleCDR = 0, XTB_DropChance = 0, XTB_ALLDMG = 0;
    PrefixClass MyPrefixClass{};
    bool Un_Identified = false, Initialized = false, AlreadyRead = false;
    // For blueprints, the ID of another item, whose price ownWorth adds to the blueprint's own.
    std::string Inserted_BluePrintID;
    // Each one takes 5 percent off the next chance, from 50 down to 5, and adds 66 percent to the
    // price.
    int EnhancedCount = 0;

    Shared<Item> To_Item() const;
};
