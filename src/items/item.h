// Item: one piece of something, as it lies in a bag. What it is stands in its definition (item_data.h); here stands what was
// rolled, changed or worn out on this piece. Bags, slots and list rows share it and know it by identity.
#pragma once
#include "engine/engine.h"
#include "items/item_enums.h"

class ItemData;
class PrefixData;
class Unit;
enum class InventoryMOD;
struct Item_Save;

// An upgrade built into a piece of gear.
struct GearComponent {
    Ref<ItemData> ComponentData;
    int Level = 0;
    bool AlreadyUsed = false;   // came back out of other gear once; it doesn't come back again
};

// On an entry of a unit's drop table: how much of it drops, and how often.
struct DropRules {
    float DropTable_Chance_Override = 0;   // 0 to 1; 0 leaves it to the definition
    int DropTable_ExtraStack = 0;
    int DropTable_MinDrop = 0, DropTable_MaxDrop = 0;
    int Initial_RandomMaxStack = 0;        // when set, the first roll draws the stack from `Stack` to this
};

// Figures of weapons, armour and shields, rolled for the item's level.
struct GearFigures {
    float Actual_Damage = 0;
    float Physical_Defence = 0, Elemental_Defence = 0, Current_Armor = 0;
    float Bonus_AttackSpeed = 0, Bonus_MovementSpeed_Ratio = 0, DodgeChance = 0;
    float TumbleCDR_Ratio = 0;   // negative: rolling is ready sooner
};

// What trinkets, armour and shields add by nature. Shares, except for hit points and armour.
struct BaseBonuses {
    float TB_HP = 0, TB_Armor = 0, TB_DMG = 0, TB_AttackSpeed = 0, TB_MovementSpeed = 0;
    float TB_CritChance = 0, TB_CritMultiplier = 0, TB_DodgeChance = 0, TB_TumbleCDR = 0, TB_ReloadRatio = 0;
    float TB_PhysicalDefence = 0, TB_ElementalDefence = 0, TB_PhysicalPen = 0, TB_ElePen = 0;
    float TB_Vamp = 0, TB_HealingMultiplier = 0;
};

// What this piece adds by luck. One struct, so that a reroll clears all of it at once.
struct RolledBonuses {
    float XTB_WeaponDMG_Pistol = 0, XTB_WeaponDMG_Rifle = 0, XTB_WeaponDMG_SMG = 0, XTB_WeaponDMG_HeavyWeapon = 0, XTB_WeaponDMG_Shotgun = 0;
    float XTB_WeaponDMG_Sword = 0, XTB_WeaponDMG_Axe = 0, XTB_WeaponDMG_Blunt = 0, XTB_WeaponDMG_Bow = 0, XTB_WeaponDMG_Spear = 0;
    float XTB_ALLDMG = 0, XTB_PhysicalDMG = 0, XTB_ElementalDMG = 0, XTB_ThornDamage_Physical = 0, XTB_ThornDamage_Elemental = 0;
    float XTB_CritChance = 0, XTB_CritDMG = 0, XTB_AttackSpeed = 0, XTB_ReloadSpeed = 0, XTB_AbilityCooldown = 0, XTB_AbilityDMG = 0;
    float XTB_HP_Ratio = 0, XTB_HP_Flat = 0, XTB_HPGen = 0, XTB_Healing = 0, XTB_ShieldGain = 0;
    float XTB_PhyscialDefense = 0, XTB_ElementalDefense = 0, XTB_MovementSpeed = 0, XTB_TumbleCDR = 0;
    float XTB_Rarity = 0, XTB_DropChance = 0;
};

class Item : public DropRules, public GearFigures, public BaseBonuses, public RolledBonuses {
public:
    Ref<ItemData> MyItemData;
    std::string CurrentName;       // as the bag last showed it; sorting and searching use it
    std::string Directed_Name;     // given by the player; replaces the built name
    int Stack = 0;
    int ItemLevel = 1;
    EquipedSlot Equiped_Slot{};
    bool Favorite = false;         // the quick-use item
    bool isFromPlayer = false;
    int DisplayPriority = 0;       // sorts the bag

    // rarity
    PrefixClass MyPrefixClass{};
    std::vector<Ref<PrefixData>> MyPrefixs;
    bool Un_Identified = false;    // prefixes hidden until the player looks closer

    // wear, repair and upgrades
    float Current_Durability = 0;  // 0 to 100
    int Fixable_Count = 0;         // repairs left
    int EnhancedCount = 0;
    std::vector<GearComponent> Components;
    bool AlreadyUsed = false;      // a component that came out of scrapped gear

    // rolling, crafting, price
    bool Initialized = false;      // its figures have been rolled
    float Inserted_ExtraQualityRatio = 0, Food_Extra_Quality_ = 0;
    float InsertedExtraPrice = 0;

    // ammunition and cooldowns, in seconds
    int Inserted_Ammo = 0, RemainedShells = 0;
    float CurrentCooldown = 0, CurrentSnipeCooldown = 0;
    bool isFreezy_Freeze = false;

    // documents and blueprints
    float Document_StoredEXP = 0;
    bool AlreadyRead = false;
    std::string Inserted_BluePrintID;   // the item that it teaches
    bool RemoveOnInv = false;           // a blueprint with nothing left to teach: gone when the bag is next opened

    // item.cpp
    Shared<Item> ShallowCopy() const;
    Shared<Item_Save> To_ItemSave() const;

    // item_names.cpp
    std::string Give_Me_MyName();
    Color Give_Me_My_PrefixClass_Color();

    // item_use.cpp
    void Use(Ref<Unit> User);

    // prices.cpp
    float Give_Me_MyPrice(InventoryMOD MOD);
    float Give_Me_EnhancePrice();
    float Give_Me_EnhanceChance();
};

Color colourOf(PrefixClass rarity);

// The mark of a unit that picks up scrap by walking over it.
class PickUpMachine : public Component {};
