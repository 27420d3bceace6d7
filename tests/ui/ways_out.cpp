/*
 * Goes through all windows and buttons of the interface and checks that a window which holds back
 * touches offers a WayOut, and that a usable button has something to do.
 */
#include "tests/ui/screen_game.h"
#include "ui/window_keys.h"

#include <algorithm>
#include <set>

namespace {

// These want an answer, or leave by themselves.
const std::set<std::string_view> without_way_out = {
    "ClickBlocker_PlayerLevel", "ClickBlocker_OverlordLevel", "YOU_DIED", "FakeDeathScreen", "LoadingScreen", "MyMSS", "SPR_PopUp",
    "MyOptionDisplayer", "Dilemma_GO", "MainMenu", "MiniGame",
};

TEST(Windows, CanBeLeftWithTheKeyboard) {
    ScreenGame game;
    for (Ref<Canvas> window : game.ui().object().allBelow<Canvas>()) {
        // Windows that let touches through don't hold the player up, so they need none.
        if (!window->blocksTouches || without_way_out.contains(window->name())) continue;
        EXPECT_FALSE(window->object().allBelow<WayOut>().empty()) << window->object().path() << " needs a WayOut on one of its buttons";
    }
}

// A sound alone is no deed: a list that is empty or calls only PlayButtonSound gives false, and
// one other call is enough.
bool doesSomething(const EventList& deeds) {
    return std::ranges::any_of(deeds.calls(), [](const EventCall& deed) { return deed.method.find("PlayButtonSound") == deed.method.npos; });
}

TEST(Windows, EveryButtonDoesSomething) {
    ScreenGame game;
    for (Ref<Button> button : game.ui().object().allBelow<Button>())
        if (button->interactable && button->object().isOn())   // the others are signs, or have been replaced
            EXPECT_TRUE(doesSomething(button->onClick) || doesSomething(button->onPress) || doesSomething(button->onHold)) << button->object().path() << " only clicks";
}

}  // namespace
