/*
 * Drives the game's windows by keyboard: the tests tap keys through ScreenGame, let game time
 * pass, and then ask what is shown, where the pointer rests or what has become of the player. The
 * fixture adds a small cast that the tests share, with a talk, a rifle and a lever. Marker starts
 * switched off and is turned on by the second answer of the talk or by the lever, so seeing it
 * proves that a key press went all the way through. The waits between taps are part of what is
 * tested, because some presses must be ignored for a moment.
 */
#include "core/system_option.h"
#include "engine/core/time.h"
#include "engine/drawing/camera.h"
#include "items/inventory/inventory.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"
#include "ui/dialogue/dialogue.h"
#include "unit/actor/controller.h"
#include "world/triggers/interactable.h"

#include <algorithm>

namespace {

class Keys : public testing::Test {
protected:
    Keys() {
        // Both answers show the text of Ask, but the second alone carries events: it turns Marker
        // on and ends the talk. That is how a test can tell which of the two was taken.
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
            - LongRifle
                ItemData  MyType = Weapon, MyAnimationType = MachineGun, CanSnipe = true, Max_Magazine_Capacity = 9
            - Lever  layer 13
                Interactable  MyType = Trigger_Hold, UE = Marker.on
        )");
        Controller::instance->Activated = true;
    }
    ScreenGame game;
};

TEST_F(Keys, WhoeverHasHiddenTheButtonsFindsThemAgainBehindTheMenu) {
    game.tap(Key::Home);
    EXPECT_FALSE(game.shows("Interact_Button_Parent"));
    game.tap(Key::Escape);
    ASSERT_TRUE(game.shows("Menu"));
    game.tap(Key::Escape);
    // Home had hidden the buttons, yet leaving the menu shows them again without a second Home.
    EXPECT_TRUE(game.shows("Interact_Button_Parent"));
}

// Many a boss begins to speak when he falls.
TEST_F(Keys, ATalkThatBeginsWithAnAimedShotHasThem) {
    game.enter("target at 1 team 2");
    game.player()->CurrentWeapon = newItem(game.get<ItemData>("LongRifle"));
    game.ui().Enable_Sniper_MOD();
    ASSERT_TRUE(game.shows("SnipeScreen"));
    game.ui().On_SN_Fire();
    // The talk starts 0.3 seconds after the shot, while the shot's end is still to come. It must
    // hide the scope and must not be cut off by that end.
    game.run(0.3);
    game.get<Conversation>("Talk")->StartThisConv();
    game.run(1);
    EXPECT_FALSE(game.shows("SnipeScreen"));
    EXPECT_FLOAT_EQ(Camera::main()->targetOnScreen.y, 0.75f);
    game.tap(Key::Enter);   // all of the first line
    game.tap(Key::Enter);
    EXPECT_TRUE(game.shows("MyOptionDisplayer"));
    game.run(2);
    // The scope is hidden, but its mode stays on while the talk lasts. One second after
    // EndConversation it is off.
    EXPECT_TRUE(game.ui().SnipeMOD_ON) << "the shot's end doesn't end the talk";
    game.ui().EndConversation();
    game.run(1);
    EXPECT_FALSE(game.ui().SnipeMOD_ON);
}

TEST_F(Keys, WhoeverAimsAtNobodyIsReadyToFight) {
    game.player()->CurrentWeapon = newItem(game.get<ItemData>("LongRifle"));
    // Rounds are loaded, so the scope stays shut for want of a target and not of ammunition.
    game.player()->CurrentWeapon->Inserted_Ammo = 5;
    game.player()->Snipe();
    EXPECT_FALSE(game.shows("SnipeScreen"));
    EXPECT_TRUE(game.player()->InCombat);
}

TEST_F(Keys, TheScopeFindsWhoeverStandsBehindAWall) {
    game.enter("guard at 0.5 team 2; sleeper at 1.5 team 2");
    // The wall is 0.1 wide and centred at 1, so it fills 0.95 to 1.05, between the guard at 0.5
    // and the sleeper at 1.5. Both must be found, the nearer one first, as vectors compare in
    // order.
    game.add("- Wall  at 1 0  layer 9\n    Collider  size = [0.1, 2]\n");
    game.player()->CurrentWeapon = newItem(game.get<ItemData>("LongRifle"));
    game.ui().Enable_Sniper_MOD();
    EXPECT_EQ(game.ui().SnipeTargets, (std::vector{game.unit("guard"), game.unit("sleeper")}));
}

TEST_F(Keys, WhoThrowsOnAfterHisLastBrickThrowsWhatComesNext) {
    const Ref<Unit> player = game.player();
    for (const char* kind : {"Brick", "Grenade"}) player->AddItem(newItem(ItemDataManager::instance->QueryItem(kind)));
    player->AutoEquip_ThrowWeapon();
    ASSERT_EQ(player->ThrowingWeapon->MyItemData->ID, "Brick");
    // Taps every 0.1 seconds until his hand is empty. The limit of five seconds, some fifty taps,
    // keeps the test from hanging if that never happens.
    for (double played = 0; player->ThrowingWeapon && played < 5; played += 0.1) {
        game.tap(Key::Space);
        game.run(0.1);
    }
    EXPECT_FALSE(player->ThrowingWeapon);
}

TEST_F(Keys, EscapeLeavesOneWindowAfterTheOther) {
    game.tap(Key::Escape);
    EXPECT_TRUE(game.shows("Menu"));
    game.press("Settings");
    game.tap(Key::Escape);
    EXPECT_FALSE(game.shows("MySO"));
    EXPECT_TRUE(game.shows("Menu"));
    // The menu is still open, so time still stands; leaving it sets time going again.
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
    // The first Down reaches the first answer, the second Down the one with the events. Pointing
    // at it must not choose it, so Marker stays off until Enter.
    game.tap(Key::Down);
    game.tap(Key::Down);
    EXPECT_FALSE(game.shows("Marker"));
    game.tap(Key::Enter);
    EXPECT_TRUE(game.shows("Marker"));
    EXPECT_FALSE(game.manager().PlayerIsTalking);
}

TEST_F(Keys, ADigitAnswers) {
    game.get<Conversation>("Talk")->StartThisConv();
    game.tap(Key::Space);
    game.tap(Key::Enter);
    const Ref<Unit> player = game.player();
    player->AddItem(newItem(ItemDataManager::instance->MedKit));
    player->Inventory.back()->Favorite = true;
    // Called after Favorite is set, so that Current_Fav is the medkit which Digit1 eats outside a
    // talk.
    player->FavButtonCheck();
    const Shared<Item> medkits = player->Current_Fav;
    const int before = medkits->Stack;
    game.tap(Key::Digit2);
    EXPECT_TRUE(game.shows("Marker"));
    game.tap(Key::Digit1);
    EXPECT_EQ(medkits->Stack, before) << "a digit too many eats no medkit";
    // Digit1 is still ignored 0.6 seconds after the answer and eats a medkit after 1.0.
    game.run(0.6);
    game.tap(Key::Digit1);
    EXPECT_EQ(medkits->Stack, before) << "nor does one that comes late";
    game.run(0.4);
    game.tap(Key::Digit1);
    EXPECT_EQ(medkits->Stack, before - 1);
}

TEST_F(Keys, WhoeverIsBadlyHurtHealsRightAfterATalk) {
    const Ref<Unit> player = game.player();
    player->AddItem(newItem(ItemDataManager::instance->MedKit));
    player->Auto_Fav();
    player->MyUnitData->Current_HP = player->Current_Max_HP * 0.3f;
    game.get<Conversation>("Talk")->StartThisConv();
    game.ui().EndConversation();
    game.run(0.7);
    game.tap(Key::Digit1);
    // He was put at 30 percent, so passing 60 shows that the medkit was eaten; no further wait is
    // run after the tap.
    EXPECT_GT(player->MyUnitData->Current_HP, player->Current_Max_HP * 0.6f);
}

// The menu has no arrows of its own: they lead the pointer, and Enter presses where it is.
TEST_F(Keys, ArrowsLeadFromButtonToButton) {
    const auto isAt = [&](std::string_view button) { return game.get<Button>(button)->isPointedAt(); };
    game.tap(Key::Escape);
    game.tap(Key::Enter);
    EXPECT_TRUE(isAt("BagButton")) << "nothing was reached yet: it shows where he begins";
    EXPECT_TRUE(game.shows("Menu"));
    game.tap(Key::Up);
    EXPECT_TRUE(isAt("BagButton")) << "the only page that is open yet";
    game.tap(Key::Right);
    EXPECT_TRUE(isAt("BagButton")) << "nothing is beside it, and what lies below is reached by going down";
    game.tap(Key::Down);
    // The place of Settings in its row is not taken for granted: up to four steps to the right,
    // ending as soon as it is reached.
    for (int i = 0; i < 4 && !isAt("Settings"); ++i) game.tap(Key::Right);
    EXPECT_TRUE(isAt("Settings"));
    game.tap(Key::Enter);
    EXPECT_TRUE(game.shows("MySO"));

    // a slider follows the arrows along it
    const std::vector<Ref<Slider>> sliders = game.ui().MySO->object().allBelow<Slider>();
    // Looked up anew at each call, since the arrows move the pointer. It gives sliders.end() when
    // no slider is pointed at.
    const auto reached = [&] { return std::ranges::find_if(sliders, [](const Ref<Slider>& one) { return one->isPointedAt(); }); };
    game.tap(Key::Down);
    for (int i = 0; i < 3 && reached() == sliders.end(); ++i) game.tap(Key::Right);
    ASSERT_NE(reached(), sliders.end());
    Slider& slider = **reached();
    const float before = slider.value();
    // Steps away from the nearer end, where there may be no room left: 0.8 goes left, 0.2 goes
    // right.
    game.tap(before > 0.5f ? Key::Left : Key::Right);
    EXPECT_NE(slider.value(), before);
    const float chosen = slider.value();
    game.tap(Key::Enter);
    EXPECT_EQ(slider.value(), chosen);

    game.tap(Key::Escape);
    game.tap(Key::Up);   // back where he was
    EXPECT_TRUE(isAt("Settings"));
}

// The bag's arrows choose things. Its buttons are reached by Tab, and the arrows are the bag's again after the next press.
TEST_F(Keys, TabLeadsToTheButtonsOfAWindowWithArrowsOfItsOwn) {
    game.ui().Open_Player_Inventory();
    game.run(0.3);
    game.tap(Key::Tab);
    const auto pointedAt = [&]() -> Ref<Control> {
        for (const Ref<Control>& one : Widgets::inReach())
            if (one->isPointedAt()) return one;
        return nullptr;
    };
    const Ref<Control> first = pointedAt();
    ASSERT_TRUE(first);
    game.tap(Key::Tab);
    EXPECT_TRUE(pointedAt() && pointedAt() != first);
    game.tap(Key::Escape);
    EXPECT_FALSE(game.shows("Inventory_GameObject"));
}

// Or whoever plays without a mouse builds nothing until he has read it.
TEST_F(Keys, TabGoesOnFromALetterThatWaits) {
    game.ui().ConstructionButton->setOn(true);
    game.ui().SystemMessageButton->setOn(true);
    const auto tabsTo = [&](const Ref<Object>& button) {
        for (int i = 0; i < 10 && !button->get<Button>()->isPointedAt(); ++i) game.tap(Key::Tab);
        return button->get<Button>()->isPointedAt();
    };
    // The order matters: the letter is reached first, and the search for the construction button
    // starts from there, with at most ten Tabs each.
    EXPECT_TRUE(tabsTo(game.ui().SystemMessageButton));
    EXPECT_TRUE(tabsTo(game.ui().ConstructionButton));
}

// It was meant for what was there before.
TEST_F(Keys, APressInHasteAnswersNoQuestionThatHasJustCome) {
    game.add("- Answered  off\n- Answer\n    Button  onClick = Answered.on\n");
    const Ref<Object> answered = game.object("Answered");
    for (const char* question : {"ExitGamePopUp_2", "LoadGamePopUp", "HardcorePopUp", "ReturnPopup", "SV_Warning"}) {
        SCOPED_TRACE(question);
        const Ref<Object> window = game.object(question);
        // Yes borrows the click of Answer, so that pressing it turns on Answered instead of
        // leaving or loading a game.
        window->findBelow("Yes")->get<Button>()->onClick = game.get<Button>("Answer")->onClick;
        // A window under a parent that is off would not be shown, so the walk goes up to the root.
        for (Object* part = &*window; part; part = part->parent()) part->setOn(true);
        // The first Enter comes just as the question appears and must be lost; 0.1 seconds later
        // the same key answers it.
        game.tap(Key::Enter);
        EXPECT_FALSE(answered->isOn());
        game.run(0.1);
        game.tap(Key::Enter);
        EXPECT_TRUE(answered->isOn());
        answered->setOn(false);
        window->setOn(false);
    }
}

// Or the first gun of all would ask for the mouse.
TEST_F(Keys, AQuestionInTheBagIsAnsweredWithTheArrows) {
    game.player()->AddItem(newItem(ItemDataManager::instance->QueryItem("Machete")));
    game.ui().Open_Player_Inventory();
    game.run(0.3);
    Inventory& bag = *game.get<Inventory>("Inventory_GameObject");
    bag.WeaponSlot_Ask_Popup->setOn(true);
    const auto isAt = [&](std::string_view button) { return game.get<Button>(button)->isPointedAt(); };
    game.tap(Key::Down);
    EXPECT_TRUE(isAt("Slot1"));
    game.tap(Key::Down);
    EXPECT_TRUE(isAt("Slot2"));
    game.tap(Key::Right);
    EXPECT_TRUE(isAt("Slot2")) << "nothing beside the question is reached";

    bag.WeaponSlot_Ask_Popup->setOn(false);
    // The pointer is taken off the slots while the question is closed. The first Enter then finds
    // no slot under it and merely points at Slot1; the second one presses it.
    Input::movePointer({-600, -340});
    bag.WeaponSlot_Ask_Popup->setOn(true);
    game.tap(Key::Enter);
    EXPECT_TRUE(isAt("Slot1")) << "Enter shows which hand it would take";
    game.tap(Key::Enter);
    EXPECT_EQ(bag.Selected()->Equiped_Slot, EquipedSlot::Weapon_0) << "and takes it";

    bag.WeaponSlot_Ask_Popup->setOn(false);
    bag.Destroy_PopUp->setOn(true);
    game.tap(Key::Down);
    EXPECT_TRUE(bag.Destroy_PopUp->findBelow("Yes")->get<Button>()->isPointedAt());
    EXPECT_TRUE(bag.Destroy_PopUp->isOn()) << "and no other thing is chosen behind it";
}

TEST_F(Keys, TheArrowUpPullsTheLeverInReach) {
    Unit& player = *game.player();
    player.TriggerTarget = game.get<Interactable>("Lever");
    game.ui().Button_Trigger->setOn(true);
    game.tap(Key::Up);
    EXPECT_TRUE(game.shows("Marker"));
    EXPECT_FALSE(game.ui().Interactable_OOO);
}

TEST_F(Keys, WhoeverIsSpokenToLetsGoOfTheLever) {
    Interactable& lever = *game.get<Interactable>("Lever");
    lever.Needed_Trigger_Stack = 1;
    game.player()->TriggerTarget = &lever;
    game.ui().Button_Trigger->setOn(true);
    Input::press(Key::Up);
    // The key is held until the last line of the test. Half a second starts the pull but does not
    // finish it, so it is the talk, not letting go, that keeps Marker off.
    game.run(0.5);
    EXPECT_TRUE(lever.Invokamus_Loop_Running);
    game.get<Conversation>("Talk")->StartThisConv();
    game.run(2);
    EXPECT_FALSE(game.shows("Marker"));
    Input::release(Key::Up);
}

}  // namespace
