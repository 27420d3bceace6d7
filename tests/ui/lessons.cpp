// The first lessons: they wait for their moment, and for the player.
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/widgets/canvas.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"
#include "ui/dialogue/lesson_steps.h"
#include "unit/actor/controller.h"

namespace {

// A game for lessons: Remark has one line to say, and Teacher carries a plain behaviour for the
// lessons to run on. Tutoring is switched on and the bag emptied, so a lesson finds just the
// weapons that a test puts in.
class LessonGame : public ScreenGame {
public:
    LessonGame() {
        add(R"(
            - Remark
                Conversation  Conv = [{Context = "..."}]
            - Teacher
                corotester
        )");
        SceneLoader::instance->Tutoring = true;
        player()->RemoveALLItems();
    }
    Behaviour& teacher() { return *get<Behaviour>("Teacher"); }
    bool pointsAt(std::string_view arrow) { return shows(arrow); }
};

}  // namespace

TEST(Lessons, WaitForTheEndOfATalkAndThenForThePlayer) {
    LessonGame game;
    // The talk has to begin before the lesson, or the arrow would be there at once.
    game.get<Conversation>("Remark")->StartThisConv();
    teach(game.teacher(), game.ui().Tutorial2_Arrow, hasAttacked);
    game.run(1);
    EXPECT_FALSE(game.pointsAt("Tutorial2_Arrow"));
    // While it waits, the lesson must not stop the game either; the pause comes together with the
    // arrow.
    EXPECT_FALSE(game.manager().Paused);

    game.ui().EndConversation();
    game.run(0.1);
    EXPECT_TRUE(game.pointsAt("Tutorial2_Arrow"));
    EXPECT_TRUE(game.manager().Paused);
    // Fulfils hasAttacked, the condition given to teach(), which takes the arrow away and lets the
    // game go on.
    game.press("Attack");
    EXPECT_FALSE(game.pointsAt("Tutorial2_Arrow"));
    EXPECT_FALSE(game.manager().Paused);
}

TEST(Lessons, AskOnlyForWeaponsThatAreInTheBag) {
    for (const bool hasBat : {true, false}) {
        // A new game for each round, so that no step already taken counts in the next.
        LessonGame game;
        const ItemDataManager& items = *ItemDataManager::instance;
        game.player()->AddItem(newItem(items.Tutorial_Gun));
        if (hasBat) game.player()->AddItem(newItem(items.Tutorial_BB));
        teachTheBag(game.teacher());
        game.run(0.1);
        game.press("Menu_Button");
        game.press("BagButton");
        // The bag can't be closed until the lesson has what it asks for.
        EXPECT_FALSE(game.ui().Close_Inv_Button->interactable);
        game.press("OldPistol");
        game.press("Button_Equip");
        game.press("Slot1");
        // With the pistol in its slot, the bat is the one thing left to ask for. If he has it, the
        // bag stays shut and the next arrow shows; if not, the lesson is over and the button is
        // free.
        EXPECT_EQ(game.ui().Close_Inv_Button->interactable, !hasBat);
        EXPECT_EQ(game.pointsAt("Tutorial5_1_1_Arrow"), hasBat);
    }
}

TEST(Lessons, WhoeverClosesTheMenuIsShownItAgain) {
    LessonGame game;
    // Lets him use the companion button, which the loop presses as a detour.
    soFar().InGameMenu_Companion_Unlocked = true;
    teachTheBag(game.teacher());
    game.run(0.1);
    // The first round leaves by Resume, so the second has to begin with the arrow at the menu
    // button again. The second goes on into the bag.
    for (const bool looksIntoTheBag : {false, true}) {
        EXPECT_TRUE(game.pointsAt("Tutorial4_Arrow"));
        game.press("Menu_Button");
        EXPECT_FALSE(game.pointsAt("Tutorial4_Arrow"));
        EXPECT_TRUE(game.pointsAt("Tutorial5_Arrow"));
        for (const char* button : {"CompanionButton", "Close"}) game.press(button);   // another page is no reason to give up
        game.press(looksIntoTheBag ? "BagButton" : "Resume");
    }
    EXPECT_TRUE(game.pointsAt("Tutorial5_2_Arrow")) << "he carries none of the weapons that it asks for";
}

TEST(Lessons, NoLetterHidesTheArrowThatTheGameWaitsFor) {
    LessonGame game;
    const Ref<Canvas> letters = game.ui().SystemMessageButton->parent()->get<Canvas>();
    // The canvas with the higher order lies on top.
    EXPECT_GT(game.get<Canvas>("LessonArrows")->order, letters->order);
}

TEST(Lessons, WhoeverHasSwappedByHimselfIsPastThatOne) {
    for (const bool hasSwapped : {false, true}) {
        LessonGame game;
        // Swaps before the lesson begins, which then has to end without an arrow or a pause.
        if (hasSwapped) Controller::instance->Mobile_OnSwap();
        teachSwapping(game.teacher());
        game.run(0.1);
        EXPECT_EQ(game.pointsAt("Tutorial6_Arrow"), !hasSwapped);
        EXPECT_EQ(game.manager().Paused, !hasSwapped);
    }
}

TEST(Lessons, WhatTheyHaveShownComesBackAfterATalk) {
    LessonGame game;
    for (const bool isTaught : {false, true}) {
        // The button is hidden during the talk in both rounds; what has been taught decides
        // whether it comes back.
        SceneLoader::instance->MenuIsTaught = isTaught;
        game.get<Conversation>("Remark")->StartThisConv();
        EXPECT_FALSE(game.shows("Menu_Button"));
        game.ui().EndConversation();
        EXPECT_EQ(game.shows("Menu_Button"), isTaught);
    }
}
