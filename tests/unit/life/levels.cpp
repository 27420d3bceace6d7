// Experience, and the levels that come of it.
#include "core/saves/game_data.h"
#include "tests/support/test_game.h"

namespace {

TEST(Experience, WeighsLessForTheExperienced) {
    const struct { int level; bool survival; float gained, learnt; } cases[] = {{1, false, 40, 40}, {10, false, 100, 95}, {25, true, 100, 51.3f}, {50, false, 100, 52.5f}};
    for (const auto& one : cases) {
        TestGame game;
        UnitData& player = *game.player()->MyUnitData;
        player.Level = one.level;
        // The requirement lies far above the largest gain, so no level-up takes points out of
        // Current_EXP before it is compared.
        player.Needed_EXP = 10000;
        game.manager().myData->SurvivalModeEnabled = one.survival;
        game.manager().Gain_EXP(one.gained);
        EXPECT_NEAR(player.Current_EXP, one.learnt, 0.05) << "at level " << one.level;
    }
}

// At level 1 a gain counts in full: 40 + 400 = 440, and the first level costs 50, which leaves
// 390. That is more than the 200 needed next, yet the level stays at 2, because one gain brings
// one level and the surplus is kept.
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
    EXPECT_EQ(player.Current_Ability_Points, 0);
    // Eight direct calls lead from level 2 to level 10. The ability points, still 0 at level 2,
    // have come to 2 by then.
    for (int level = 2; level < 10; ++level) game.manager().LevelUp();
    EXPECT_EQ(player.Current_Ability_Points, 2);
}

TEST(Experience, TakesCompanionsAlong) {
    TestGame game("player; gana use Gana at 1 team 1; mando use Mando at 9");
    game.manager().Companions = {game.unit("gana"), game.unit("mando")};
    for (Ref<Unit> one : game.manager().Companions) one->MyUnitData->Level = 1;
    Unit& gana = *game.unit("gana");
    gana.MyUnitData->Companion_Unlocked = true;
    game.player()->Current_Companion = &gana;
    gana.MyUnitData->Current_HP = 1;
    // Read before the gain, because her health is filled to the maximum of level 1 and not to that
    // of the level she reaches.
    const float whole = gana.Current_Max_HP;
    game.manager().Gain_EXP(400);
    EXPECT_EQ(gana.MyUnitData->Level, 2);
    EXPECT_EQ(gana.MyUnitData->Current_Perk_Points, 2);
    EXPECT_EQ(gana.MyUnitData->Current_HP, whole) << "of the old level";
    EXPECT_EQ(game.unit("mando")->MyUnitData->Level, 1) << "nobody has met him";
}

TEST(Experience, OfAPauseBecomesALevelAfterwards) {
    TestGame game;
    const UnitData& player = *game.player()->MyUnitData;
    game.manager().PauseGame();
    // The three gains add up to 75 but bring no level while the pause lasts. After it, 50 of them
    // pay for level 2 and 25 remain.
    for (int i = 0; i < 3; ++i) game.manager().Gain_EXP(25);
    game.run(1);
    EXPECT_EQ(player.Level, 1);
    game.manager().ResumeGame();
    game.run(1);
    EXPECT_EQ(player.Level, 2);
    EXPECT_EQ(player.Current_EXP, 25);
}

}  // namespace
