#include "items/item.h"

#include "items/item_data.h"
#include "items/item_database.h"
#include "items/item_save.h"
#include "items/prefixes.h"

#include <algorithm>

namespace {

std::string idOf(auto definition) { return definition ? definition->ID : std::string(); }

// What an item and its saved form call by the same name, in the order of the file.
void copyCommonFields(const auto& from, auto& to) {
    to.CurrentName = from.CurrentName; to.Directed_Name = from.Directed_Name; to.Equiped_Slot = from.Equiped_Slot;
    to.Stack = from.Stack; to.CurrentCooldown = from.CurrentCooldown; to.Current_Durability = from.Current_Durability;
    to.InsertedExtraPrice = from.InsertedExtraPrice; to.Fixable_Count = from.Fixable_Count; to.Favorite = from.Favorite;
    to.ItemLevel = from.ItemLevel; to.Document_StoredEXP = from.Document_StoredEXP; to.Actual_Damage = from.Actual_Damage;
    to.Physical_Defence = from.Physical_Defence; to.Elemental_Defence = from.Elemental_Defence;
    to.TumbleCDR_Ratio = from.TumbleCDR_Ratio; to.Bonus_AttackSpeed = from.Bonus_AttackSpeed; to.DodgeChance = from.DodgeChance;
    to.Bonus_MovementSpeed_Ratio = from.Bonus_MovementSpeed_Ratio; to.TB_AttackSpeed = from.TB_AttackSpeed;
    to.TB_MovementSpeed = from.TB_MovementSpeed; to.TB_HP = from.TB_HP; to.TB_DMG = from.TB_DMG;
    to.TB_CritChance = from.TB_CritChance; to.TB_CritMultiplier = from.TB_CritMultiplier; to.TB_DodgeChance = from.TB_DodgeChance;
    to.TB_ReloadRatio = from.TB_ReloadRatio; to.TB_Vamp = from.TB_Vamp; to.TB_ElementalDefence = from.TB_ElementalDefence;
    to.TB_PhysicalPen = from.TB_PhysicalPen; to.TB_PhysicalDefence = from.TB_PhysicalDefence;
    to.TB_HealingMultiplier = from.TB_HealingMultiplier; to.TB_TumbleCDR = from.TB_TumbleCDR; to.TB_ElePen = from.TB_ElePen;
    to.TB_Armor = from.TB_Armor; to.Current_Armor = from.Current_Armor; to.AlreadyUsed = from.AlreadyUsed;
    to.XTB_WeaponDMG_Pistol = from.XTB_WeaponDMG_Pistol; to.XTB_WeaponDMG_Rifle = from.XTB_WeaponDMG_Rifle;
    to.XTB_WeaponDMG_SMG = from.XTB_WeaponDMG_SMG; to.XTB_WeaponDMG_HeavyWeapon = from.XTB_WeaponDMG_HeavyWeapon;
    to.XTB_WeaponDMG_Shotgun = from.XTB_WeaponDMG_Shotgun; to.XTB_WeaponDMG_Sword = from.XTB_WeaponDMG_Sword;
    to.XTB_WeaponDMG_Axe = from.XTB_WeaponDMG_Axe; to.XTB_WeaponDMG_Blunt = from.XTB_WeaponDMG_Blunt;
    to.XTB_WeaponDMG_Bow = from.XTB_WeaponDMG_Bow; to.XTB_WeaponDMG_Spear = from.XTB_WeaponDMG_Spear;
    to.XTB_AbilityCooldown = from.XTB_AbilityCooldown; to.XTB_AbilityDMG = from.XTB_AbilityDMG;
    to.XTB_CritChance = from.XTB_CritChance; to.XTB_CritDMG = from.XTB_CritDMG; to.XTB_PhyscialDefense = from.XTB_PhyscialDefense;
    to.XTB_ElementalDefense = from.XTB_ElementalDefense; to.XTB_MovementSpeed = from.XTB_MovementSpeed;
    to.XTB_ReloadSpeed = from.XTB_ReloadSpeed; to.XTB_Healing = from.XTB_Healing; to.XTB_ShieldGain = from.XTB_ShieldGain;
    to.XTB_AttackSpeed = from.XTB_AttackSpeed; to.XTB_Rarity = from.XTB_Rarity; to.XTB_HPGen = from.XTB_HPGen;
    to.XTB_HP_Flat = from.XTB_HP_Flat; to.XTB_ThornDamage_Physical = from.XTB_ThornDamage_Physical;
    to.XTB_ThornDamage_Elemental = from.XTB_ThornDamage_Elemental; to.XTB_PhysicalDMG = from.XTB_PhysicalDMG;
    to.XTB_ElementalDMG = from.XTB_ElementalDMG; to.XTB_TumbleCDR = from.XTB_TumbleCDR; to.XTB_DropChance = from.XTB_DropChance;
    to.XTB_ALLDMG = from.XTB_ALLDMG; to.MyPrefixClass = from.MyPrefixClass; to.Un_Identified = from.Un_Identified;
    to.Initialized = from.Initialized; to.AlreadyRead = from.AlreadyRead; to.Inserted_BluePrintID = from.Inserted_BluePrintID;
    to.EnhancedCount = from.EnhancedCount;
}

}  // namespace

// Every piece has its own components: gear handed out twice from one template must not share later upgrades.
Shared<Item> Item::ShallowCopy() const {
    auto copy = makeShared<Item>(*this);
    if (copy->Stack == 0) copy->Stack = 1;
    return copy;
}

Shared<Item_Save> Item::To_ItemSave() const {
    auto save = makeShared<Item_Save>();
    copyCommonFields(*this, *save);
    save->MyItemData_ID = idOf(MyItemData);
    save->Inserted_Ammmo = Inserted_Ammo;
    save->XTB_HP = XTB_HP_Ratio;
    for (Ref<PrefixData> prefix : MyPrefixs) save->MyPrefixs_ID.push_back(idOf(prefix));
    for (const GearComponent& component : Components)
        save->Components_Saves.push_back({idOf(component.ComponentData), component.Level, component.AlreadyUsed});
    return save;
}

// A definition that has left the game comes back as the database's placeholder, a lost prefix not at all; both warn.
Shared<Item> Item_Save::To_Item() const {
    auto item = makeShared<Item>();
    copyCommonFields(*this, *item);
    item->MyItemData = ItemDataManager::instance->QueryItem(MyItemData_ID);
    item->Inserted_Ammo = Inserted_Ammmo;
    item->XTB_HP_Ratio = XTB_HP;
    for (const std::string& id : MyPrefixs_ID)
        if (Ref<PrefixData> prefix = PrefixDataManager::instance->QueryPrefix(id)) item->MyPrefixs.push_back(prefix);
    for (const GearComponent_Save& component : Components_Saves)
        item->Components.push_back({ItemDataManager::instance->QueryItem(component.ComponentData_ID), component.Level, component.AlreadyUsed});
    return item;
}
