/*
 * Tests that opening the menu stops time and lets go of the attack, that closing it brings the
 * controls back just if they were on, and that the question before leaving depends on whether the
 * game can be saved.
 */
#include "engine/core/time.h"
#include "tests/ui/screen_game.h"
#include "unit/actor/controller.h"

namespace {

TEST(GameMenu, StopsTheGameUntilItIsClosed) {
    ScreenGame game;
    game.ui().TogglePlayerControl(true);
    // Set by hand, so that opening the menu has something to clear.
    Controller::instance->Attack_Button_Clicked = true;
    game.press("Menu_Button");
    EXPECT_TRUE(game.ui().isInMenuMOD);
    EXPECT_EQ(Time::scale(), 0);
    EXPECT_FALSE(Controller::instance->Attack_Button_Clicked);
    EXPECT_FALSE(game.shows("MobileController"));

    game.press("Resume");
    EXPECT_EQ(Time::scale(), 1);
    EXPECT_TRUE(game.shows("MobileController"));
}

TEST(GameMenu, StaysShutForTalkersAndTheDead) {
    ScreenGame game;
    game.manager().PlayerIsTalking = true;
    game.ui().OpenMenu();
    // Taken back before the second try, so that nothing but his death can keep the menu shut
    // there.
    game.manager().PlayerIsTalking = false;
    game.player()->MyUnitData->Alive = false;
    game.ui().OpenMenu();
    EXPECT_FALSE(game.shows("Menu"));
    EXPECT_EQ(Time::scale(), 1);
}

TEST(GameMenu, ControlsStayHiddenWhileControlIsOff) {
    ScreenGame game;
    game.ui().OpenMenu();
    game.ui().TogglePlayerControl(false);
    game.ui().CloseMenu();
    EXPECT_FALSE(game.shows("MobileController"));
}

TEST(GameMenu, AsksBeforeLeavingByWhatCanBeSaved) {
    ScreenGame game;
    game.ui().OpenMenu();
    // Both changes are tried without closing the question in between: one page has to go when the
    // other comes.
    for (bool canSave : {true, false, true}) {
        game.manager().CanSave = canSave;
        game.ui().ShowExitGamePopUp();
        EXPECT_EQ(game.shows("ExitGamePopUp_1"), game.manager().CheckCanSave());
        EXPECT_NE(game.shows("ExitGamePopUp_1"), game.shows("ExitGamePopUp_2"));
    }
}

}  // namespace
