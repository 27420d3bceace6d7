#include "core/saves/game_data.h"
#include "core/saves/scene_records.h"
#include "unit/stats/unit_data.h"

#include <gtest/gtest.h>

// The live game and the stored one may grow apart, but a record that both hold is the same one.
TEST(Records, CopiesOfAGameShareRecordsButNoList) {
    GameData game;
    game.UnitData_DB = {makeShared<UnitData>()};
    const Shared<GameData> stored = game.ShallowCopy();
    game.UnitData_DB.push_back(makeShared<UnitData>());
    game.UnitData_DB[0]->Level = 7;
    ASSERT_EQ(stored->UnitData_DB.size(), 1u);
    EXPECT_EQ(stored->UnitData_DB[0]->Level, 7);
}

TEST(Records, TurnsComeBackAsTheyWere) {
    for (const Vec3 turn : {Vec3(0, 0, 0), Vec3(0, 0, 35), Vec3(0, 0, -170), Vec3(0, 120, 0), Vec3(20, -40, 60)}) {
        const Vec3 back = Rotation::fromDegrees(turn).degrees();
        EXPECT_NEAR(back.x, turn.x, 0.01);
        EXPECT_NEAR(back.y, turn.y, 0.01);
        EXPECT_NEAR(back.z, turn.z, 0.01);
    }
}
