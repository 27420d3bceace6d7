#include "tests/ui/screen_game.h"
#include "ui/window_keys.h"

#include <set>

namespace {

// These want an answer, or leave by themselves.
const std::set<std::string_view> without_way_out = {
    "ClickBlocker_PlayerLevel", "ClickBlocker_OverlordLevel", "YOU_DIED", "FakeDeathScreen", "LoadingScreen", "MyMSS", "SPR_PopUp",
    "MyOptionDisplayer", "Dilemma_GO",
};

TEST(Windows, CanBeLeftWithTheKeyboard) {
    ScreenGame game;
    for (Ref<Canvas> window : game.ui().object().allBelow<Canvas>()) {
        if (!window->blocksTouches || without_way_out.contains(window->name())) continue;
        EXPECT_FALSE(window->object().allBelow<WayOut>().empty()) << window->object().path() << " needs a WayOut on one of its buttons";
    }
}

}  // namespace
