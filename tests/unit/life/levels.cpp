// Experience, and the levels that come of it.
#include "core/saves/game_data.h"
#include "engine/core/time.h"
#include "tests/support/test_game.h"

namespace {

TEST(Experience, WeighsLessForTheExperienced) {
    const struct { int level; bool survival; float gained, learnt; } cases[] = {{1, false, 40, 40}, {10, false, 100, 95}, {25, true, 100, 51.3f}, {50, false, 100, 52.5f}};
    for (const auto& one : cases) {
        TestGame game;
        UnitData& player = *game.player()->MyUnitData;
        player.Level = one.level;
        player.Needed_EXP = 10000;
        game.manager().myData->SurvivalModeEnabled = one.survival;
        game.manager().Gain_EXP(one.gained);
        EXPECT_NEAR(player.Current_EXP, one.learnt, 0.05) << "at level " << one.level;
    }
}

TEST(Experience, BringsOneLevelForEachGain) {
    TestGame game;
    UnitData& player = *game.player()->MyUnitData;
    player.Current_EXP = 40;
    game.player()->MyUnitData->Current_HP = 1;
    game.manager().Gain_EXP(400);
    EXPECT_EQ(player.Level, 2);
    EXPECT_EQ(player.Current_EXP, 390);
    EXPECT_EQ(player.Needed_EXP, 200);
    EXPECT_EQ(player.Current_HP, game.player()->Current_Max_HP);
    EXPECT_EQ(player.Current_Attribute_Points, 3);
}

TEST(Experience, OfAPauseBecomesALevelAfterwards) {
    TestGame game;
    const UnitData& player = *game.player()->MyUnitData;
    game.manager().PauseGame();
    for (int i = 0; i < 3; ++i) game.manager().Gain_EXP(25);
    game.run(1);
    EXPECT_EQ(player.Level, 1);
    game.manager().ResumeGame();
    game.run(1);
    EXPECT_EQ(player.Level, 2);
    EXPECT_EQ(player.Current_EXP, 25);
}

}  // namespace
