#include "engine/reflection/class_info.h"

#include <gtest/gtest.h>

// A bonus declared anywhere else would outlive the rebuild, and grow with every buff.
TEST(Stats, EveryBonusIsAmongThoseThatARebuildClears) {
    int bonuses = 0;
    for (const FieldInfo& field : findClass("Unit")->fields) {
        if (!field.name.starts_with("Bonus_")) continue;
        EXPECT_TRUE(findClass("UnitBonuses")->field(field.name)) << field.name;
        ++bonuses;
    }
    EXPECT_EQ(bonuses, 189);
}
