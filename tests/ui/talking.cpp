/*
 * Plays short conversations on a small stage and checks what the player meets while they run: the
 * words, where people stand, the camera, the signs, the answers and the end. The fixture builds
 * the stage from text, and tests add to it or move people before StartThisConv begins a talk.
 * Places and flags are then read at once where the talk must set them as it begins, or after run
 * or frame where time has to pass. EndConversation closes a talk, which lets one test hold several
 * in a row and look at what is given back.
 */
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "core/feature_panel.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "engine/drawing/camera.h"
#include "engine/drawing/particles.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "items/inventory/inventory_enums.h"
#include "items/item_enums.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"
#include "ui/dialogue/dialogue.h"
#include "world/quests/choices.h"
#include "world/triggers/interactable.h"

namespace {

// The test framework makes a new fixture for each test, so lines added to a Conversation or people
// moved in one test don't reach the next.
class Talking : public testing::Test {
protected:
    // Many expected places below count from the merchant at 0.5: an arm's length of 0.25 gives
    // 0.25 on his left and 0.75 on his right. The customer at 5 is out of the way until a test
    // fetches him.
    Talking() : game("player; merchant at 0.5 team 1; customer at 5 team 1") {
        game.add(R"(
            - Hello
                StringData  text = "어서 오시오."
            - Price
                StringData  text = "물 한 통에 [N]이오"
            - Leave
                StringData  text = "가겠소"
            - Ask
                StringData  text = "얼마요?"
            - Trade
                OptionV2  Choices = [{ChoiceSD = Ask, Event = Marker.on}, {ChoiceSD = Leave, Event = UIManager.EndConversation}]
            - Marker  off
            - End  off
            - Talk
                Conversation  OnEndEvent = End.on, Conv = [
                    {Speaker_ID = merchant, Context = Hello},
                    {Context = Price},
                    {Option = Trade}]
            - Short
                Conversation  Conv = [{Context = Hello}]
        )");
        // Only a non-fatal check works here, because a fatal one returns from the function in a
        // way that a constructor doesn't allow.
        EXPECT_EQ(game.problems, "");
    }
    UIManager& ui() { return game.ui(); }
    ConvDisplayer& box() { return *ui().MyConvDisplayer; }

    ScreenGame game;
};

// The whole text is laid out as a talk begins, before its letters have appeared, so the break can
// be read after a tenth of a second. The break takes the place of the space between two words.
TEST_F(Talking, WhatTakesTwoLinesBreaksAfterASentenceOrInTheMiddle) {
    game.add(R"(
        - Sentences
            Conversation  Conv = [{Context = "I've heard about you and the King, in three versions. You aren't very nice in any single one of them."}]
        - OneSentence
            Conversation  Conv = [{Context = "This one goes on and on about the price of water in the towns below the hill without ever coming to its very end"}]
    )");
    game.get<Conversation>("Sentences")->StartThisConv();
    game.run(0.1);
    EXPECT_NE(box().ConvScript->text.find("versions.\nYou"), std::string::npos) << box().ConvScript->text;
    // The first talk is still open here; starting another replaces it without EndConversation.
    game.get<Conversation>("OneSentence")->StartThisConv();
    game.run(0.1);
    const std::string& text = box().ConvScript->text;
    // The text has 112 characters, so the break must lie between 48 and 64; the space after "the"
    // before "towns" is at 55. If there were no break, find would give npos, a huge number that
    // fails here as well.
    EXPECT_NEAR(static_cast<double>(text.find('\n')), static_cast<double>(text.size()) / 2, 8) << text;
}

TEST_F(Talking, LettersComeOneByOneAndATapShowsTheRest) {
    game.get<Conversation>("Talk")->StartThisConv();
    EXPECT_TRUE(game.manager().PlayerIsTalking);
    EXPECT_FALSE(game.shows("MobileController"));
    ui().Update_Players_HP();
    EXPECT_FALSE(game.shows("HPBar_Player_GameObject"));   // whatever happens to him meanwhile
    game.run(0.1);
    EXPECT_GT(box().ConvScript->shownLetters, 1);
    // The greeting has 7 characters in 17 bytes, and two to four of them may be out by now.
    // Counting bytes would cut a Korean letter apart.
    EXPECT_LT(box().ConvScript->shownLetters, 5);    // letters, not the three bytes of each
    // While letters are still coming, a tap completes the page and doesn't turn it, which is why
    // the index below is still 0.
    ui().NextConversation();
    game.run(0.1);
    EXPECT_FALSE(box().Reading);
    // -1 stands for no limit, so the text is shown whole whatever its length.
    EXPECT_EQ(box().ConvScript->shownLetters, -1);
    EXPECT_EQ(box().ConvScript->text, game.get<StringData>("Hello")->text);
    EXPECT_EQ(ui().CurrentConv_Index, 0);
}

// Time would stand still for the page, and nobody could close it behind the talk.
TEST_F(Talking, GoesOnWhenOneOpensAPageJustAsItBegins) {
    // Each entry opens another page that halts the game. The last takes whichever FeaturePanel
    // comes first below the interface.
    const std::function<void()> pages[] = {[this] { ui().OpenMenu(); }, [this] { ui().Open_Inventory(game.unit("customer"), InventoryMOD::Loot); },
                                           [this] { ui().OpenBuildingPanel(); }, [this] { ui().object().allBelow<FeaturePanel>().front()->Open(); }};
    for (const auto& open : pages) {
        open();
        // Makes sure that the page has really stopped time; otherwise the letters below would
        // prove nothing.
        EXPECT_TRUE(game.manager().Paused);
        game.get<Conversation>("Talk")->StartThisConv();
        game.run(0.1);
        // Letters need running time, so more than one of them shows that the talk has ended the
        // pause.
        EXPECT_GT(box().ConvScript->shownLetters, 1);
        // Leaves no talk open, so the next page is opened from the ordinary screen.
        ui().EndConversation();
    }
}

TEST_F(Talking, ShowsBothWholeAboveTheWordsAndTheAnswers) {
    // The border reaches from -0.4 to 1.1 in height, as 0.35 is its middle and 1.5 its size. The
    // last check of this test relies on that lower edge.
    game.add(R"(
        - PlacesBorder  at 0 0.35
            Collider  size = [7, 1.5], trigger = true
    )");
    // The second round makes the merchant taller than the player, so the view must have room for
    // the higher head while the feet stay above the window.
    for (float size : {1.f, 1.6f}) {
        game.unit("merchant")->object().setLocalScale({size, size, 1});
        game.get<Conversation>("Talk")->StartThisConv();
        Camera& camera = *Camera::main();
        camera.border = game.get<Collider>("PlacesBorder");
        // The interface's space has its origin in the middle of the screen, so half its size is
        // the upper or the side edge. Feet must be above the window's top and heads below the
        // screen's, with one unit to spare for rounding.
        const auto areSeenAbove = [&](const Widget& window) {
            // Gives the camera and the window time to take their places before they are measured.
            game.run(0.1);
            const float windowTop = window.toInterface({0, window.box().top()}).y;
            for (Ref<Unit> one : {game.unit("merchant"), game.player()}) {
                // The point where speech balloons hang serves as the top of the head, and it grows
                // with the unit's scale.
                const Vec2 feet = camera.worldToScreen(one->position().xy()), head = camera.worldToScreen(one->SpeakBalloonPosition->position().xy());
                EXPECT_GT(feet.y, windowTop);
                EXPECT_LE(head.y, interfaceSize().y / 2 + 1);
                EXPECT_LT(std::abs(feet.x), interfaceSize().x / 2);
            }
        };
        areSeenAbove(*box().Frame);
        // Opens the answers directly, without tapping through the lines, since only the place of
        // their window matters here.
        ui().Open_OptionsV2(game.get<OptionV2>("Trade"));
        areSeenAbove(*ui().MyOptionDisplayer->Background);
        // 0.5 is the middle of the screen's width. During a talk the camera aims beside it, to fit
        // both people in.
        EXPECT_NE(camera.targetOnScreen.x, 0.5f);
        ui().EndConversation();
        EXPECT_EQ(camera.targetOnScreen.x, 0.5f) << "the player is in the middle again";
        game.run(0.1);
        // The lower edge is at -0.4; the hundredth more allows for rounding. The camera needs the
        // run above to come back inside.
        EXPECT_GE(camera.view().bottom, -0.41f) << "and nothing below the place is seen any more";
    }
}

TEST_F(Talking, TheCompanionLetsThePlayerGoFirst) {
    // At 0.45 the friend stands almost in the merchant, on the side where the player is going to
    // talk.
    game.enter("friend at 0.45 team 1");
    game.player()->Current_Companion = game.unit("friend");
    game.unit("friend")->Master_To_Defend = game.player();
    const auto holdsHisWeapon = [&](const char* name) { return game.unit(name)->WeaponPivot->isOn(); };
    // Turned away beforehand, so that looking right afterwards can only come from the talk.
    game.unit("friend")->LookAt("LEFT");
    game.get<Conversation>("Talk")->StartThisConv();
    // Read without letting a frame pass: places, looks and weapons have to be right as soon as the
    // talk starts.
    EXPECT_LT(game.unit("friend")->position().x, game.player()->position().x - 0.2f) << "the merchant is on the right";
    EXPECT_TRUE(game.unit("friend")->LookingRight) << "nobody turns his back on them";
    EXPECT_FALSE(holdsHisWeapon("friend")) << "it would be in the player's back";
    EXPECT_FALSE(holdsHisWeapon("player"));
    ui().EndConversation();
    EXPECT_TRUE(holdsHisWeapon("friend"));
}

// A blow had thrown the player over his companion, and against the door.
TEST_F(Talking, TheCompanionStandsBehindThePlayerAlsoBeforeAWall) {
    game.enter("friend at 0.2 team 1");
    // The wall's right face is at -0.27. A companion who stays on this side of it and 0.15 behind
    // the player leaves the player no place further left than -0.12, so the player may have to
    // come forward.
    game.add("- Wall  at -0.32 0  layer 9\n    Collider  size = [0.1, 3]\n");
    game.player()->Current_Companion = game.unit("friend");
    game.unit("friend")->Master_To_Defend = game.player();
    game.get<Conversation>("Talk")->StartThisConv();
    // Here bodies may push against the wall, so places are read after physics has had time to
    // settle them.
    game.run(0.7);
    EXPECT_LT(game.unit("friend")->position().x, game.player()->position().x - 0.15f) << "the merchant is on the right";
}

TEST_F(Talking, ABodyHidesNobodyUntilItGetsUpAgain) {
    game.enter("fallen at 0.5 team 2");
    Unit& fallen = *game.unit("fallen");
    // Of two sprites, the one with the higher order is drawn over the other.
    const auto isBefore = [&](const Unit& one) { return fallen.BodySR->order > one.BodySR->order; };
    fallen.object().setParent(&SceneLoader::instance->object());   // as everybody in a real place
    // He must cover the merchant while alive, or the change below would show nothing.
    EXPECT_TRUE(isBefore(*game.unit("merchant")));
    // Emptying his health alone doesn't fell him; DeathCheck does, and it has to come after.
    fallen.MyUnitData->Current_HP = 0;
    fallen.DeathCheck(game.player(), {}, DamageSort::Melee, Melee_Special_Type::None);
    game.get<Conversation>("Talk")->StartThisConv();
    EXPECT_FALSE(isBefore(*game.unit("merchant")));
    ui().EndConversation();
    // Getting up has to bring back the order that he had before he fell.
    fallen.ReviveThisUnit(1);
    EXPECT_TRUE(isBefore(*game.unit("merchant")));
}

TEST_F(Talking, ThePlayerDoesNotMakeRoomIntoTheCompanionWhoSpeaks) {
    // The nurse stands where the player would go: an arm's length left of the merchant is 0.25,
    // and she is at 0.23.
    game.enter("nurse at 0.23 team 1");
    game.unit("nurse")->MyAI = AI::Simple;
    game.unit("merchant")->isCompanion = true;
    // Only 0.05 from the merchant, so the player has to move, and must not be pushed back into him
    // by the nurse.
    game.player()->object().setPosition({0.45f, 0, 0});
    game.get<Conversation>("Talk")->StartThisConv();
    EXPECT_GT(std::abs(game.player()->position().x - game.unit("merchant")->position().x), 0.2f);
}

TEST_F(Talking, NobodyStandsInOrBetweenThoseWhoTalk) {
    // Each has a part: one lies where the player may stand, one is nearly in the merchant, one is
    // between the two, and one is too far off to matter.
    game.enter("sleeper at 0.02 team 1; before at 0.48 team 1; between at 0.25 team 1; far at 1.5 team 1");
    for (const char* one : {"before", "between", "far"}) game.unit(one)->MyAI = AI::Simple;
    game.unit("sleeper")->MyAI = AI::None;   // he belongs there
    game.get<Conversation>("Talk")->StartThisConv();
    // The talk takes the space between the two and 0.15 beyond each. The bounds come from where
    // they stand now, since the player may have moved.
    const float left = game.player()->position().x - 0.15f, right = game.unit("merchant")->position().x + 0.15f;
    const float before = game.unit("before")->position().x, between = game.unit("between")->position().x;
    EXPECT_TRUE(before < left || before > right) << before;
    EXPECT_TRUE(between < left || between > right) << between;
    // Both are sent away at once, and must not end on the same spot.
    EXPECT_GT(std::abs(before - between), 0.12f) << "one would hide the other's face";
    EXPECT_FLOAT_EQ(game.unit("far")->position().x, 1.5f);
    EXPECT_FLOAT_EQ(game.unit("sleeper")->position().x, 0.02f);
    EXPECT_GT(std::abs(game.player()->position().x - 0.02f), 0.15f) << "so the player makes room";
}

// On one side of the merchant people make room, on the other sits somebody who doesn't.
TEST_F(Talking, InACrowdThePlayerStaysOutOfHimWhoSpeaks) {
    // The place on the left, 0.25, is only 0.11 from the sleeper, who won't move. The one on the
    // right, 0.75, is nearly that of the second, who will, though two more stand behind him.
    game.enter("sleeper at 0.14 team 1; second at 0.72 team 1; third at 0.96 team 1; fourth at 1.14 team 1");
    game.unit("sleeper")->MyAI = AI::None;
    for (const char* one : {"second", "third", "fourth"}) game.unit(one)->MyAI = AI::Simple;
    game.player()->object().setPosition({0.6f, 0, 0});
    game.get<Conversation>("Talk")->StartThisConv();
    EXPECT_NEAR(game.player()->position().x, 0.75, 0.02);
    // The second was at 0.72, so he has to make way for the player at 0.75.
    EXPECT_GT(std::abs(game.unit("second")->position().x - game.player()->position().x), 0.15f);
}

TEST_F(Talking, WhoeverIsPushedAwayStaysOnHisSide) {
    game.enter("bystander at 0.82 team 1");
    for (const char* one : {"merchant", "bystander"}) game.unit(one)->MyAI = AI::Simple;
    game.player()->object().setPosition({0.62f, 0, 0});
    // With this set, the player is moved away from the merchant, here to the right, since 0.62 is
    // on that side of 0.5.
    game.get<Conversation>("Talk")->PushPlayer = true;
    game.get<Conversation>("Talk")->StartThisConv();
    game.run(0.7);
    EXPECT_GT(game.player()->position().x, 0.7f);
    // At about 0.75 the player would be just 0.07 from the bystander, so he has to give way too.
    EXPECT_GT(std::abs(game.unit("bystander")->position().x - game.player()->position().x), 0.15f);
}

// Those who keep their place are pushed about by blows, too, and stay where that leaves them.
TEST_F(Talking, WhomAFightHasPushedIntoTheSpeakerStepsOutOfHim) {
    // Three ways of keeping one's place. They are applied in turn to the same unit, not to three
    // of them.
    const std::pair<const char*, std::function<void(Unit&)>> kinds[] = {
        {"sits", [](Unit& one) { one.MyAI = AI::Simple, one.MyUnitData->Special_IdleAnimCommand = "Sit"; }},
        {"sells", [](Unit& one) { one.MyAI = AI::Simple, one.Can_Not_Move = true; }},
        {"belongs there", [](Unit& one) { one.MyAI = AI::None; }}};
    game.enter("pushed at 0.5 team 1");
    Unit &pushed = *game.unit("pushed"), &merchant = *game.unit("merchant");
    // Puts both nearly into each other, 0.02 apart, and holds a whole talk. The distance is taken
    // after its end, so it counts only if nobody is put back.
    const auto apart = [&] {
        pushed.object().setPosition({0.52f, 0, 0});
        merchant.object().setPosition({0.5f, 0, 0});
        game.get<Conversation>("Talk")->StartThisConv();
        ui().EndConversation();
        return std::abs(pushed.position().x - merchant.position().x);
    };
    for (const auto& [what, become] : kinds) {
        // Undoes what "sells" sets, so that the next kind is tried without it.
        pushed.Can_Not_Move = false;
        become(pushed);
        EXPECT_GT(apart(), 0.15f) << what;
        // While the other can be moved, the speaker must not give way at all.
        EXPECT_FLOAT_EQ(merchant.position().x, 0.5f) << what;
    }
    // Now the other can't be dragged, so he stays exactly at 0.52 and the merchant has to step
    // aside. A little less distance is enough here.
    pushed.immune_Drag = true;   // so it was the merchant
    EXPECT_GT(apart(), 0.12f);
    EXPECT_FLOAT_EQ(pushed.position().x, 0.52f);
}

// She belongs to no place, and so to none of those whom one looks for there.
TEST_F(Talking, ThePlayerStepsOutOfTheGuide) {
    game.enter("guide at 0.03 team 1");
    const Ref<Unit> guide = game.unit("guide");
    guide->MyAI = AI::None;
    // Off this list, she can't be found among the people of the place; the manager's field set
    // next is what still leads to her.
    std::erase(SceneLoader::instance->Active_Units, guide);
    game.manager().Universal_Zovade = guide;
    // Puts the player 0.03 from her, well within the 0.12 that is asked for below.
    game.player()->object().setPosition(Vec3{});
    game.get<Conversation>("Talk")->StartThisConv();
    EXPECT_GT(std::abs(game.player()->position().x - guide->position().x), 0.12f);
}

TEST_F(Talking, WhomABlowThrowsAsHeBeginsToSpeakComesToRest) {
    // No frame passes between the blow and the talk, so its whole push is still to come when he
    // begins to speak. It must be taken from him, or half a second later he would be far from 0.5.
    game.unit("merchant")->MyRB->addForce({-100, 0});
    game.get<Conversation>("Talk")->StartThisConv();
    game.run(0.5);
    EXPECT_NEAR(game.unit("merchant")->position().x, 0.5, 0.01);
}

TEST_F(Talking, NobodyStandsBetweenTwoWhoTalkBeforeThePlayer) {
    // A bit nearer to the customer than to the merchant, as the middle between 0.5 and 0.85 is
    // 0.675. The way out is therefore to the right, beyond the customer.
    game.enter("between at 0.68 team 1");
    game.unit("between")->MyAI = AI::Simple;
    game.unit("customer")->object().setPosition({0.85f, 0, 0});
    auto answer = makeShared<Talk>();
    answer->Speaker_ID = "customer";
    answer->Context = game.get<StringData>("Ask");
    // The customer's line comes last, even after the answers, yet room is made for him as the talk
    // starts: speakers are looked up in all lines beforehand.
    game.get<Conversation>("Talk")->Conv.push_back(answer);
    game.get<Conversation>("Talk")->StartThisConv();
    EXPECT_GT(game.unit("between")->position().x, game.unit("customer")->position().x + 0.15f);
}

TEST_F(Talking, WhoeverIsStoppedInAFightIsSeenWithHimWhoSpeaks) {
    game.unit("merchant")->object().setPosition({2.5f, 0, 0});
    game.player()->InCombat = true;
    game.get<Conversation>("Talk")->StartThisConv();
    // Out of a fight the player stops 0.9 from the speaker, 2.5 - 0.9 = 1.6, and isn't brought
    // within an arm's length.
    EXPECT_NEAR(game.player()->position().x, 1.6f, 0.02f);
}

TEST_F(Talking, WhoeverWalksOffForGoodIsNotAskedAnyMore) {
    Unit& merchant = *game.unit("merchant");
    merchant.ChangeSomethingToSay(game.get<Conversation>("Talk"));
    EXPECT_TRUE(merchant.TalkBox->object().isOn());
    // The sign must go out with the call itself, not when he has faded, as no frame passes before
    // the check.
    merchant.Disintegrate_Gradually(true);
    EXPECT_FALSE(merchant.TalkBox->object().isOn());
}

TEST_F(Talking, SignsThatComeInTheMiddleOfATalkAreNotSeen) {
    game.get<Conversation>("Talk")->StartThisConv();
    // The camera takes over what is hidden during a frame, so one has to pass after the start and
    // again after the end.
    game.frame();
    const Ref<Object> sign = game.unit("merchant")->Talkable_ExclamationMark;
    // The camera leaves out the signs' whole layer while the signs themselves stay as they are.
    // That also covers one that is lit during the talk.
    EXPECT_TRUE(Camera::main()->hidden.has(sign->layer()));
    ui().EndConversation();
    game.frame();
    EXPECT_FALSE(Camera::main()->hidden.has(sign->layer()));
}

// Routines go on late in a frame, and its picture shows the talk already.
TEST_F(Talking, SignsDoNotFlashAsATalkBeginsByItself) {
    game.add(R"(
        - Late
            OnEnableDeathChecker  UE_Wait = 0.1, UE = Talk.StartThisConv
    )");
    // Stops at the very frame in which the talk begins, so the check sees what that frame's
    // picture used. The limit of 50 keeps a talk that never comes from holding up the tests.
    for (int frames = 0; frames < 50 && !game.manager().PlayerIsTalking; ++frames) game.frame();
    EXPECT_TRUE(Camera::main()->hidden.has(game.unit("merchant")->Talkable_ExclamationMark->layer()));
}

TEST_F(Talking, ThePlayerStandsAnArmsLengthFromEverybodyWhoSpeaks) {
    game.add(R"(
        - Spot
            Interactable  Owner = merchant, OnInteract_Look = false
        - Reach
            Interaction_Radar  Owner = player
    )");
    Unit& player = *game.player();
    player.PlayerUnit_Interaction_Radar = game.get<Interaction_Radar>("Reach");
    player.ConvTarget = game.get<Interactable>("Spot");
    game.unit("merchant")->Basic_Talk = game.get<Conversation>("Talk");
    // Begins the talk as a player does, through the target in reach. The frame lets the new
    // position count first, and the place is read before the end of the talk can change anything.
    const auto standsAt = [&](float from) {
        player.object().setPosition({from, 0, 0});
        game.frame();
        ui().Interact_Talk();
        const float place = player.position().x;
        ui().EndConversation();
        return place;
    };
    // The player comes from the left and stays there: 0.5 - 0.25 = 0.25.
    EXPECT_NEAR(standsAt(0.45f), 0.25, 0.02);

    game.enter("sleeper at 0.25 team 1");
    // He won't make way, and he holds the place on the left, so the one on the right is taken: 0.5
    // + 0.25 = 0.75.
    game.unit("sleeper")->MyAI = AI::None;   // he belongs there
    EXPECT_NEAR(standsAt(0.45f), 0.75, 0.02);
    // Whoever is switched off takes up no room, so the left side is free again.
    game.unit("sleeper")->object().setOn(false);   // he will, later in the story
    EXPECT_NEAR(standsAt(0.45f), 0.25, 0.02);

    // The wall reaches from 0.25 to 0.35, across the way from 0.45 to the place on the left.
    game.add(R"(
        - Wall  at 0.3 0  layer 9
            Collider  size = [0.1, 2]
    )");
    game.frame();
    EXPECT_NEAR(standsAt(0.45f), 0.75, 0.02);   // round to the other side

    // With two speakers at 0.5 and 0.8, the place at 0.75 is 0.05 from the customer, and 0.55 is
    // as near to the merchant. What remains is beyond the customer: 0.8 + 0.25 = 1.05.
    game.unit("customer")->object().setPosition({0.8f, 0, 0});
    auto answer = makeShared<Talk>();
    answer->Speaker_ID = "customer";
    answer->Context = game.get<StringData>("Ask");
    game.get<Conversation>("Talk")->Conv.insert(game.get<Conversation>("Talk")->Conv.begin(), answer);
    EXPECT_NEAR(standsAt(0.75f), 1.05, 0.02);   // beside both
}

// The body that held it may have faded meanwhile, or the player been taken elsewhere.
TEST_F(Talking, PutsOutWhatShinesOnTheGroundForItsOwnTime) {
    PoolerManager& pool = *PoolerManager::instance;
    const Ref<FX> sight = pool.Summon_FX(pool.EnchantedDropFX, {});
    // Kept apart from the effect, so it can still be asked after the effect has gone back to the
    // pool.
    const Ref<Particles> glow = sight->EnchantedDrop_PS2;
    game.get<Conversation>("Short")->StartThisConv();
    EXPECT_FALSE(glow->emitting);
    // Returned in the middle of the talk. Its glow must be lit again all the same, or the next to
    // take this effect from the pool would get it dark.
    sight->GoBackToPooler();
    ui().EndConversation();
    EXPECT_TRUE(glow->emitting);
}

TEST_F(Talking, ChoicesAreTakenWithTwoTaps) {
    game.get<Conversation>("Talk")->StartThisConv();
    // A page takes one tap to complete and another to turn, so the number of taps isn't fixed
    // here.
    while (!game.shows("MyOptionDisplayer")) {
        ui().NextConversation();
        game.frame();
    }
    OptionDisplayer& list = *ui().MyOptionDisplayer;
    EXPECT_EQ(list.CBz[0]->MyText->text, "1. 얼마요?");
    // An answer without a closing mark gets a full stop; the one above keeps its question mark.
    EXPECT_EQ(list.CBz[1]->MyText->text, "2. 가겠소.");
    EXPECT_FALSE(list.ConfirmButton->interactable);
    game.press("Choice1");
    // The first tap only selects. The event of an answer waits for the button that confirms.
    EXPECT_FALSE(game.shows("Marker"));
    game.press("Choice2");
    game.press("ConfirmButton");
    // Still off, so changing one's mind has dropped the first answer, and only the second one's
    // event has run.
    EXPECT_FALSE(game.shows("Marker"));
    EXPECT_FALSE(game.manager().PlayerIsTalking);
    EXPECT_FALSE(game.shows("MyOptionDisplayer"));
    EXPECT_TRUE(game.shows("MobileController"));
    EXPECT_TRUE(game.player()->Can_Control);
}

// The last answer is a cutthroat's alone, and whoever was talked to takes up his weapon.
TEST_F(Talking, ACutthroatAttacksInTheMiddleOfIt) {
    // Haggle's end opens its answers again, and Insulted's end makes the partner attack. Both
    // therefore test what happens when the end of one talk leads on to something else.
    game.add(R"(
        - Chooser
            ChoiceEventManager  WTF_Attacked = Insulted
        - Insulted
            Conversation  OnEndEvent = ChoiceEventManager.PartnerAttacks, Conv = [{Context = "..."}]
        - Haggle
            Conversation  OnEndEvent = ChoiceEventManager.StartThisOption(Answers), Conv = [{Speaker_ID = merchant, Context = "사."}, {Option = Answers}]
            - Answers
                OptionV2
                StringData  Can_Attack = true, Choices = [{ChoiceSD = "안 사.", Event = ChoiceEventManager.EndConversation}]
    )");
    const auto hearOut = [&] {
        game.get<Conversation>("Haggle")->StartThisConv();
        // Taps until the answers are there, at most 20 times, so a list that never opens fails the
        // checks below and doesn't hang.
        for (int tap = 0; tap < 20 && !game.shows("MyOptionDisplayer"); ++tap) ui().NextConversation(), game.frame();
    };
    hearOut();
    // Can_Attack alone doesn't add the answer; the player has to be a bandit as well.
    EXPECT_FALSE(game.shows("Choice2"));
    game.press("Choice1");
    game.press("ConfirmButton");
    EXPECT_FALSE(game.shows("MyOptionDisplayer")) << "the list comes back after the talk";

    game.player()->isBandit = true;
    std::vector<Ref<ChoiceButton>>& rows = ui().MyOptionDisplayer->CBz;
    const std::vector<Ref<ChoiceButton>> allRows = rows;
    // Leaves a single row, which the written answer needs. The added one must then be left out and
    // not take its place.
    rows.resize(1);
    hearOut();
    EXPECT_TRUE(game.shows("Choice1")) << "a full list keeps its answers";
    ui().EndConversation();
    rows = allRows;
    hearOut();
    game.press("Choice2");
    game.press("ConfirmButton");
    // Ends the insulted talk, and it is this end that calls PartnerAttacks.
    ui().EndConversation();
    game.run(0.3);
    // Being on different teams is what makes them enemies.
    EXPECT_NE(game.unit("merchant")->MyUnitData->Team, game.player()->MyUnitData->Team);
}

TEST_F(Talking, ATalkEndsOnceAndFreesItsActorsWhateverFollows) {
    const Ref<Unit> merchant = game.unit("merchant");
    auto place = makeShared<ForceActorPostion>();
    place->Actor = merchant;
    // His own object is the place he is sent to, so he is held as an actor without being moved.
    place->ForcePostion = &merchant->object();
    game.get<Conversation>("Talk")->FAPs = {place};
    game.get<Conversation>("Talk")->StartThisConv();
    EXPECT_TRUE(merchant->MyUnitData->isConv_FAP_Actor);
    game.get<Conversation>("Short")->OnEndEvent.add({game.object("End"), "on", {}});
    // Begins over the open talk, which must let its actors go although nobody ended it.
    game.get<Conversation>("Short")->StartThisConv();
    EXPECT_FALSE(merchant->MyUnitData->isConv_FAP_Actor);
    ui().EndConversation();
    EXPECT_TRUE(game.object("End")->isOn());
    // Switched off by hand, so a second run of the end event would show. Ending when no talk is
    // open must do nothing.
    game.object("End")->setOn(false);
    ui().EndConversation();
    EXPECT_FALSE(game.object("End")->isOn());
}

TEST_F(Talking, AnEndThatBeginsTheNextTalkKeepsTheScene) {
    game.get<Conversation>("Short")->OnEndEvent.add({game.object("Talk"), "StartThisConv", {}});
    game.get<Conversation>("Short")->StartThisConv();
    // The first tap completes the page, the second ends the talk, and that end starts the next one
    // before it has returned.
    ui().NextConversation();
    game.run(0.1);
    ui().NextConversation();
    EXPECT_TRUE(game.manager().PlayerIsTalking);
    // What remains to be done for the old talk must not clear away the new one that its event has
    // just set.
    EXPECT_EQ(ui().Current_Conv, game.get<Conversation>("Talk"));
    EXPECT_FALSE(game.shows("Blinker"));
}

}  // namespace
