#include "engine/core/time.h"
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
    ScreenGame game;
};

TEST_F(Keys, EscapeLeavesOneWindowAfterTheOther) {
    game.tap(Key::Escape);
    EXPECT_TRUE(game.shows("Menu"));
    game.press("Settings");
    game.tap(Key::Escape);
    EXPECT_FALSE(game.shows("MySO"));
    EXPECT_TRUE(game.shows("Menu"));
    EXPECT_EQ(Time::scale(), 0);
    game.tap(Key::Escape);
    EXPECT_FALSE(game.shows("Menu"));
    EXPECT_EQ(Time::scale(), 1);
}

TEST_F(Keys, ATalkNeedsNoMouse) {
    game.get<Conversation>("Talk")->StartThisConv();
    game.tap(Key::Space);    // the rest of the line
    game.tap(Key::Enter);
    EXPECT_TRUE(game.shows("MyOptionDisplayer"));
    game.tap(Key::Enter);    // nothing is chosen yet
    game.tap(Key::Down);
    game.tap(Key::Down);
    EXPECT_FALSE(game.shows("Marker"));
    game.tap(Key::Enter);
    EXPECT_TRUE(game.shows("Marker"));
    EXPECT_FALSE(game.manager().PlayerIsTalking);
}

TEST_F(Keys, TheArrowUpPullsTheLeverInReach) {
    Unit& player = *game.player();
    player.TriggerTarget = game.get<Interactable>("Lever");
    game.ui().Button_Trigger->setOn(true);
    game.tap(Key::Up);
    EXPECT_TRUE(game.shows("Marker"));
    EXPECT_FALSE(game.ui().Interactable_OOO);
}

}  // namespace
