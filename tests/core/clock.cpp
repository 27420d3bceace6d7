/*
 * Checks how the game manager keeps time: the countdown on the screen, the clock and moon of the
 * game's own days, the seconds between stored dates, and the speed of time around a pause. One
 * more test looks at which unit records a clean-up keeps. Each test gets a small world with just a
 * manager and a screen, and moves it on by stated lengths of time instead of waiting for real
 * ones. The wall clock is shared beyond the fixture, so the destructor gives it back to the
 * system.
 */
#include "tests/support/test_world.h"

#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "engine/core/time.h"
#include "engine/numbers/dates.h"
#include "engine/widgets/label.h"
#include "ui/ui_manager.h"
#include "unit/stats/unit_data.h"

namespace {

struct ClockTest : testing::Test {
    TestWorld world{R"(
        - Game
            GameManager
            - Screen
                UIManager  TimerDisplayer = Countdown
                - Countdown  off
                    Label
    )"};
    // The frame has to run before the manager's instance is used; the comma puts the two in that
    // order within one initializer.
    GameManager& game = (world.frame(), *GameManager::instance);

    ~ClockTest() override { WallClock::useSystem(); }
    bool counts() { return world.object("Countdown")->isOn(); }
};

TEST_F(ClockTest, ACountdownOfFiveSecondsLastsFiveSecondsAtAnyFrameRate) {
    for (const double frame : {1.0 / 30, 1.0 / 60, 1.0 / 144}) {
        game.Current_TimerCommand = "VOK_TimeUp";
        game.myData->VOK_Player_Did_Not_Make_It_InTime = false;
        game.StartTimer(5);
        // 4.9 and then 0.2 seconds close in on the end from both sides: still counting at 4.9,
        // over by 5.1.
        world.run(4.9, frame);
        EXPECT_TRUE(counts());
        world.run(0.2, frame);
        EXPECT_FALSE(counts()) << "after a frame of " << frame;
        EXPECT_TRUE(game.myData->VOK_Player_Did_Not_Make_It_InTime);
    }
}

TEST_F(ClockTest, ACountdownWaitsWhileTheGameIsPausedAndStartsOverWhenStartedAgain) {
    game.StartTimer(3);
    world.run(1);
    game.PauseGame();
    world.run(10);
    game.ResumeGame();
    EXPECT_NEAR(game.CurrentTimer, 2, 0.05);

    // Two seconds of the first countdown are left here. If both ran on, the second would lose two
    // seconds in one and stand at 2 instead of 3.
    game.StartTimer(4);
    world.run(1);
    EXPECT_NEAR(game.CurrentTimer, 3, 0.05) << "only one countdown runs";
    EXPECT_EQ(world.get<Label>("Countdown")->text.substr(0, 3), "00:");
}

TEST_F(ClockTest, AStoppedCountdownIsOver) {
    game.StartTimer(5);
    world.run(1);
    game.StopTimer();
    world.run(0.1);
    EXPECT_EQ(game.CurrentTimer, 0) << "a save would keep the rest";
}

TEST_F(ClockTest, ADayEndsAfter1600AndTheMoonMovesOnePhase) {
    struct Case { float from, passed, clock; int moon, moonAfter; };
    // 1599.5 + 1 goes past 1600 and leaves 0.5 of the new day, while exactly 1600 still belongs to
    // the old one. Phase 15 is followed by 0. 4000 is two days and 800, yet the moon moves only
    // once.
    for (const Case& one : {Case{1599.5f, 1, 0.5f, 3, 4}, Case{1599, 1, 1600, 3, 3}, Case{1599.5f, 1, 0.5f, 15, 0}, Case{0, 4000, 800, 0, 1}}) {
        game.myData->InGameTime = one.from;
        game.myData->Current_Lunar_Cycle = one.moon;
        game.IncreaseInGameTime(one.passed);
        EXPECT_FLOAT_EQ(game.myData->InGameTime, one.clock);
        EXPECT_EQ(game.myData->Current_Lunar_Cycle, one.moonAfter);
    }
}

TEST_F(ClockTest, OnlyWholeSecondsSinceAStoredTimeCount) {
    const LocalTime then = *dateFromText("2031-04-09 17:05:00");
    WallClock::set(then);
    const std::string stored = game.RecordCurrentTime();
    WallClock::set(then + std::chrono::seconds(59));
    EXPECT_FALSE(game.CheckTimePass(stored, 60));
    WallClock::set(then + std::chrono::seconds(60));
    EXPECT_TRUE(game.CheckTimePass(stored, 60));
    WallClock::set(then - std::chrono::years(30));
    EXPECT_TRUE(game.CheckTimePass(stored, 60)) << "the clock was wrong, and is right again";
    EXPECT_TRUE(game.CheckTimePass("", 60)) << "what never happened is long ago";
    EXPECT_FALSE(game.CheckTimePass("yesterday", 60)) << "an unreadable time is now";
}

TEST_F(ClockTest, TheCleanUpKeepsThePlayerAndWhoLeftHisScene) {
    for (const bool isPlayer : {false, true, false}) {
        game.myData->UnitData_DB.push_back(makeShared<UnitData>());
        game.myData->UnitData_DB.back()->isPlayer = isPlayer;
    }
    game.myData->UnitData_DB.back()->isHyperSave = true;
    game.UnitsToSave.resize(1);
    game.CleanUpData();
    ASSERT_EQ(game.myData->UnitData_DB.size(), 2u);
    EXPECT_TRUE(game.myData->UnitData_DB[0]->isPlayer && game.myData->UnitData_DB[1]->isHyperSave);
}

TEST_F(ClockTest, TimeGoesOnSlowlyWhenADilationOutlastsAPause) {
    game.TimeDelayed = true;
    game.PauseGame();
    EXPECT_EQ(Time::scale(), 0);
    game.ResumeGame();
    // Back to the slow 0.05 and not to 1, because the dilation was still on when the pause ended.
    EXPECT_FLOAT_EQ(Time::scale(), 0.05f);
}

}  // namespace
