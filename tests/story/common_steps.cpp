// Steps that all of the story's scripts share.
#include "story/helpers/common_steps.h"
#include "core/scenes/scene_loader.h"
#include "items/item.h"
#include "items/item_database.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"

#include <cmath>

// Tries the shared helpers one at a time: a talk that waits its turn, a gift, and a companion
// fetched to the player's side. The waiting talk is handed over with a Behaviour, here Teller, and
// comes up when neither another talk nor a film is running. Each test reads the result from the
// screen, the bag or the positions.
TEST(StorySteps, ATalkWaitsForTheOneThatRuns) {
    ScreenGame game;
    game.add(R"(
        - Greeting
            Conversation  Conv = [{Context = "..."}], OnEndEvent = Heard.on
        - News
            Conversation  Conv = [{Context = "..."}]
        - Heard  off
        - Teller
            corotester
    )");
    game.get<Conversation>("Greeting")->StartThisConv();
    talkWhenQuiet(*game.get<Behaviour>("Teller"), game.get<Conversation>("News"), 0.5);
    // Four times the 0.5 given to the helper, and yet the open talk stays.
    game.run(2);
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("Greeting"));
    game.ui().EndConversation();
    EXPECT_TRUE(game.object("Heard")->isOn());
    SceneLoader::instance->Cinematic_Is_Playing = true;
    game.run(1);
    EXPECT_FALSE(game.manager().PlayerIsTalking);
    SceneLoader::instance->Cinematic_Is_Playing = false;
    game.run(0.5);
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("News"));
    EXPECT_TRUE(game.manager().PlayerIsTalking);
}

TEST(StorySteps, AGiftIsInTheBagAndAnnounced) {
    ScreenGame game;
    // Emptied first, so that the one item found is surely the gift.
    game.player()->RemoveALLItems();
    giveOne(ItemDataManager::instance->MedKit);
    ASSERT_EQ(game.player()->Inventory.size(), 1u);
    EXPECT_EQ(game.player()->Inventory[0]->Stack, 1);
    EXPECT_TRUE(game.ui().ItemGainPopUp->isActive());
}

TEST(StorySteps, WhoeverIsShutInWithThePlayerStandsBesideHim) {
    ScreenGame game("player; friend at -3 team 1");
    thePlayer()->Current_Companion = game.unit("friend");
    bringCompanionInside();
    const float apart = std::abs(game.unit("friend")->position().x - thePlayer()->position().x);
    // Near, but not on the same spot.
    EXPECT_GT(apart, 0.1f);
    EXPECT_LT(apart, 0.5f);
}
