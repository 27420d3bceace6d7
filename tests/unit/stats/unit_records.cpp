/*
 * Guards the shape of UnitData through reflection and checks that a shallow copy can grow its list
 * of items without touching the original.
 */
#include "engine/reflection/class_info.h"
#include "unit/stats/unit_data.h"

#include <gtest/gtest.h>

// Names and order are the save format.
TEST(UnitRecords, KeepTheOrderOfTheirMembers) {
    const std::vector<FieldInfo>& members = findClass("UnitData")->fields;
    ASSERT_EQ(members.size(), 296);
    // Samples from the whole list: a member put in or taken out shifts those behind it, and the
    // count of 296 notices one at the very end.
    const std::pair<int, std::string_view> places[] = {
        {0, "MySex"}, {11, "Unique_ID"}, {26, "Inventory_Save"}, {48, "Saved_Pos"}, {61, "Current_HP"}, {84, "Un_Limited_Jump_Speed"},
        {126, "Current_ShieldStack"}, {200, "Origin_Vamp"}, {222, "Current_Thirst"}, {246, "Current_Weapon_Index"}, {283, "Perks_Save"},
        {295, "StatikStack"}};
    for (auto [place, name] : places) EXPECT_EQ(members[place].name, name);
}

TEST(UnitRecords, ACopyHasItsOwnBag) {
    UnitData record;
    record.Inventory_Save = {nullptr};
    const Shared<UnitData> copy = record.ShallowCopy();
    copy->Inventory_Save.push_back(nullptr);
    EXPECT_EQ(record.Inventory_Save.size(), 1);
}
