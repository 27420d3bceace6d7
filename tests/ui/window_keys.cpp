#include "engine/core/time.h"
#include "engine/input/input.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"
#include "ui/dialogue/dialogue.h"
#include "unit/actor/controller.h"
#include "world/triggers/interactable.h"

namespace {

class Keys : public testing::Test {
protected:
    Keys() {
        game.add(R"(
            - Hello
                StringData  text = "어서 오시오."
            - Ask
                StringData  text = "얼마요?"
            - Marker  off
            - Answers
                OptionV2  Choices = [{ChoiceSD = Ask}, {ChoiceSD = Ask, Event = [Marker.on, UIManager.EndConversation]}]
            - Talk
                Conversation  Conv = [{Context = Hello}, {Option = Answers}]
            - Lever  layer 13
                Interactable  MyType = Trigger_Hold, UE = Marker.on
        )");
        Controller::instance->Activated = true;
    }
    void tap(Key key) {
        Input::press(key);
        game.run(0.1);
        Input::release(key);
        game.run(0.1);
    }
    ScreenGame game;
};

TEST_F(Keys, EscapeLeavesOneWindowAfterTheOther) {
    tap(Key::Escape);
    EXPECT_TRUE(game.shows("Menu"));
    game.press("Settings");
    tap(Key::Escape);
    EXPECT_FALSE(game.shows("MySO"));
    EXPECT_TRUE(game.shows("Menu"));
    EXPECT_EQ(Time::scale(), 0);
    tap(Key::Escape);
    EXPECT_FALSE(game.shows("Menu"));
    EXPECT_EQ(Time::scale(), 1);
}

TEST_F(Keys, ATalkNeedsNoMouse) {
    game.get<Conversation>("Talk")->StartThisConv();
    tap(Key::Space);    // the rest of the line
    tap(Key::Enter);
    EXPECT_TRUE(game.shows("MyOptionDisplayer"));
    tap(Key::Enter);    // nothing is chosen yet
    tap(Key::Down);
    tap(Key::Down);
    EXPECT_FALSE(game.shows("Marker"));
    tap(Key::Enter);
    EXPECT_TRUE(game.shows("Marker"));
    EXPECT_FALSE(game.manager().PlayerIsTalking);
}

TEST_F(Keys, TheArrowUpPullsTheLeverInReach) {
    Unit& player = *game.player();
    player.TriggerTarget = game.get<Interactable>("Lever");
    game.ui().Button_Trigger->setOn(true);
    tap(Key::Up);
    EXPECT_TRUE(game.shows("Marker"));
    EXPECT_FALSE(game.ui().Interactable_OOO);
}

}  // namespace
