/*
 * Sends items through Item_Save and back and holds the saved format still. The tests walk the
 * fields that reflection lists for Item_Save, so a new field joins the round trip without a change
 * to the loop. Shelf supplies the small database in which To_Item looks up the IDs of kinds,
 * prefixes and components. A last test shows that a copied item has lists of its own.
 */
#include "engine/core/object.h"
#include "engine/reflection/class_info.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/item_save.h"
#include "items/prefixes.h"

#include <gtest/gtest.h>

namespace {

// A database that knows a pistol, a scope and a prefix.
struct Shelf {
    // Has to stay the first member: the references below are initialized in order of declaration,
    // and each of them, through add() or directly, puts its component on this object.
    Object object{"Shelf"};
    ItemData& pistol = add("Pistol");
    ItemData& scope = add("Scope");
    PrefixData& swift = object.add<PrefixData>();
    ItemDataManager& items = object.add<ItemDataManager>();
    PrefixDataManager& prefixes = object.add<PrefixDataManager>();

    Shelf() {
        swift.ID = "Swift";
        // IDs and lists are complete before onStart runs, so whatever it draws from them misses
        // nothing.
        items.ALL_Items = {&pistol, &scope};
        prefixes.ALL_PrefixDatas = {&swift};
        items.onStart();
        prefixes.onStart();
    }
    ItemData& add(const std::string& id) {
        ItemData& definition = object.add<ItemData>();
        definition.ID = id;
        return definition;
    }
};

const ClassInfo& format() { return *findClass("Item_Save"); }

// Reaches a field by its byte offset from the start of the record. T must be the type the field
// really has, with int serving for enums. The const is cast away so that one helper can both fill
// and read; a record that is written to must not itself be const.
template <class T> T& at(const void* record, const FieldInfo& field) {
    return *reinterpret_cast<T*>(const_cast<char*>(static_cast<const char*>(record)) + field.offset);
}

// One comparable text for whatever a field of the record holds.
std::string shown(const Item_Save& save, const FieldInfo& field) {
    switch (field.type->kind) {
        case Kind::Text: return at<std::string>(&save, field);
        case Kind::Float: return std::to_string(at<float>(&save, field));
        case Kind::Bool: return std::to_string(at<bool>(&save, field));
        case Kind::Int: case Kind::Enum: return std::to_string(at<int>(&save, field));
        // Lists of whatever content compare as equal here, which is why the round trip checks
        // prefixes and components by hand.
        default: return "a list";
    }
}

}  // namespace

TEST(SavedItems, ComeBackAsTheyWere) {
    Shelf shelf;
    Item_Save saved;
    int number = 1;
    for (const FieldInfo& field : format().fields) {
        // Counting starts at 2 for the first field, so texts, ints and floats get values that
        // differ from each other and from the defaults of 0 and 1. Two fields swapped on the way
        // would show. The added 0.25 is exact in binary and survives the float unharmed.
        ++number;
        switch (field.type->kind) {
            case Kind::Text: at<std::string>(&saved, field) = std::to_string(number); break;
            case Kind::Float: at<float>(&saved, field) = number + 0.25f; break;
            case Kind::Bool: at<bool>(&saved, field) = true; break;
            case Kind::Int: at<int>(&saved, field) = number; break;
            case Kind::Enum: at<int>(&saved, field) = 2; break;
            default: break;
        }
    }
    // Replaces the number the loop wrote, as the kind must be one that Shelf knows.
    saved.MyItemData_ID = "Pistol";
    saved.MyPrefixs_ID = {"Swift", "Gone"};
    saved.Components_Saves = {{"Scope", 7, true}};
    saved.XTB_WeaponDMG = 0;   // a figure that items no longer have

    const Shared<Item> item = saved.To_Item();
    EXPECT_EQ(item->MyItemData, &shelf.pistol);
    EXPECT_EQ(item->MyPrefixs, (std::vector<Ref<PrefixData>>{&shelf.swift}));   // a prefix that left the game is left out

    const Shared<Item_Save> again = item->To_ItemSave();
    for (const FieldInfo& field : format().fields) EXPECT_EQ(shown(*again, field), shown(saved, field)) << field.name;
    EXPECT_EQ(again->MyPrefixs_ID, std::vector<std::string>{"Swift"});
    ASSERT_EQ(again->Components_Saves.size(), 1u);
    EXPECT_EQ(again->Components_Saves[0].ComponentData_ID, "Scope");
    EXPECT_EQ(again->Components_Saves[0].Level, 7);
    EXPECT_TRUE(again->Components_Saves[0].AlreadyUsed);
}

// Files of players depend on the names and on their order.
TEST(SavedItems, KeepTheirFormat) {
    // One string checks names, order and number of fields together: a field renamed, moved, added
    // or removed changes it.
    std::string names;
    for (const FieldInfo& field : format().fields) names.append(field.name).append(" ");
    EXPECT_EQ(names,
        "CurrentName Directed_Name Components_Saves Equiped_Slot MyItemData_ID MyPrefixs_ID Inserted_Ammmo Stack "
        "CurrentCooldown Current_Durability InsertedExtraPrice Fixable_Count Favorite ItemLevel Document_StoredEXP "
        "Actual_Damage Physical_Defence Elemental_Defence TumbleCDR_Ratio Bonus_AttackSpeed DodgeChance "
        "Bonus_MovementSpeed_Ratio TB_AttackSpeed TB_MovementSpeed TB_HP TB_DMG TB_CritChance TB_CritMultiplier "
        "TB_DodgeChance TB_ReloadRatio TB_Vamp TB_ElementalDefence TB_PhysicalPen TB_PhysicalDefence TB_HealingMultiplier "
        "TB_TumbleCDR TB_ElePen TB_Armor Current_Armor AlreadyUsed XTB_WeaponDMG_Pistol XTB_WeaponDMG_Rifle "
        "XTB_WeaponDMG_SMG XTB_WeaponDMG_HeavyWeapon XTB_WeaponDMG_Shotgun XTB_WeaponDMG_Sword XTB_WeaponDMG_Axe "
        "XTB_WeaponDMG_Blunt XTB_WeaponDMG_Bow XTB_WeaponDMG_Spear XTB_WeaponDMG XTB_AbilityCooldown XTB_AbilityDMG XTB_HP "
        "XTB_CritChance XTB_CritDMG XTB_PhyscialDefense XTB_ElementalDefense XTB_MovementSpeed XTB_ReloadSpeed XTB_Healing "
        "XTB_ShieldGain XTB_AttackSpeed XTB_Rarity XTB_HPGen XTB_HP_Flat XTB_ThornDamage_Physical XTB_ThornDamage_Elemental "
        "XTB_PhysicalDMG XTB_ElementalDMG XTB_TumbleCDR XTB_DropChance XTB_ALLDMG MyPrefixClass Un_Identified Initialized "
        "AlreadyRead Inserted_BluePrintID EnhancedCount ");
}

TEST(SavedItems, OfALostKindAreNotWornAnyMore) {
    Shelf shelf;
    // Shelf knows Pistol and Scope but no Sword. Poop is set before such a save is loaded.
    shelf.items.Poop = &shelf.scope;
    Item_Save sword;
    sword.MyItemData_ID = "Sword";
    sword.Equiped_Slot = EquipedSlot::Weapon_0;
    EXPECT_EQ(sword.To_Item()->Equiped_Slot, EquipedSlot::None);
    // The same save with a known kind keeps its slot, so it is the lost kind that clears it.
    sword.MyItemData_ID = "Pistol";
    EXPECT_EQ(sword.To_Item()->Equiped_Slot, EquipedSlot::Weapon_0);
}

TEST(CopiedItems, OwnWhatIsBuiltIntoThem) {
    Item pistol;
    const Shared<Item> copy = pistol.ShallowCopy();
    EXPECT_EQ(copy->Stack, 1);
    EXPECT_EQ(pistol.Stack, 0);
    copy->Components.push_back({});
    // Only the length of the list matters here, so an empty reference will do.
    copy->MyPrefixs.push_back(nullptr);
    EXPECT_TRUE(pistol.Components.empty());
    EXPECT_TRUE(pistol.MyPrefixs.empty());
}
