/*
 * Plays the whole game through the fixture, from the menu into places and back, and checks what a
 * journey keeps, drops or resets. The usual path is a call on game() that starts a journey,
 * arrive() to let it finish, then checks on place(), the player or singletons such as UIManager
 * and SceneLoader. Time passes only when a test lets it, through world.frame(), world.run() or a
 * wait, so the steps between two such calls happen at the same moment. The tests lean on that to
 * press two buttons at once or to step in while a journey is still under way. What belongs to a
 * place is looked up again after travelling, while the player and the companion are held on to
 * across scenes.
 */
#include "tests/support/launch_test.h"

#include "core/saves/scene_records.h"
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_manager.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/platform/store.h"
#include "engine/sound/sound_source.h"
#include "engine/widgets/label.h"
#include "engine/widgets/widgets.h"
#include "story/arenas/betting_ring.h"
#include "story/cinematics/cinematic.h"
#include "story/helpers/common_steps.h"
#include "story/services/waiting.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/dialogue/dialogue.h"
#include "ui/ui_manager.h"
#include "ui/window_keys.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/environment/door.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/interactable.h"

#include <algorithm>
#include <cmath>

namespace {

TEST_F(LaunchTest, TheWayIntoAPlaceAndBackKeepsWhatThePlayerCarries) {
    EXPECT_FALSE(game().PlayerUnit->object().isActive()) << "nobody walks behind the menu";
    game().GoTo_Scene01();
    arrive();
    EXPECT_EQ(Scenes::current(), "Scene01_Lab");
    EXPECT_TRUE(game().PlayerUnit->Can_Control);
    EXPECT_FALSE(SceneManager::instance->SceneMoving);
    // The screen may still be showing here, but only with its progress at 100; one that is on at
    // 60, say, would mean that the player got control too early.
    EXPECT_FALSE(LoadingScreen::Instance->object().isOn() && LoadingScreen::Instance->CurrentProgress < 100);

    // Set on the way out of the first place, so that a player rebuilt or refilled by the journey
    // would show another number than 77.
    game().PlayerUnit->MyUnitData->Current_Water = 77;
    game().GoTo_TestZone();
    arrive();
    EXPECT_EQ(Scenes::current(), "TestZone");
    EXPECT_EQ(game().PlayerUnit->MyUnitData->Current_Water, 77);
}

// The old music is still fading when the next place begins.
TEST_F(LaunchTest, EveryPlaceHasItsOwnMusic) {
    // The wait of 4 outlasts the fade. Only then is the player's volume equal to the BGM_Volume
    // setting and the mixer back at 0; checked sooner, both would still be on their way.
    const auto hears = [&](std::string_view track) {
        world.run(4);
        const SoundManager& sounds = *SoundManager::instance;
        EXPECT_EQ(sounds.CurrentSceneBGM.name(), track);
        EXPECT_TRUE(sounds.SceneBGM_Player->isPlaying());
        EXPECT_FLOAT_EQ(sounds.SceneBGM_Player->volume(), SceneLoader::instance->BGM_Volume);
        EXPECT_EQ(sounds.MasterMixer->level, 0) << "the silence of the journey is over";
    };
    // Heard before any journey, so this is the menu's own track, and the last call below expects
    // the same one after the return.
    hears("the_price_of_water");
    game().GoTo_Scene01();
    arrive();
    hears("below_the_sand");
    game().GoTo_MainMenu();
    world.frame();
    arrive();
    hears("the_price_of_water");
}

TEST_F(LaunchTest, APlaceIsFoundAsItWasLeftAndANewGameFindsItUntouched) {
    game().GoTo_Scene01();
    arrive();
    // Both lambdas search by name at each call, because the scene is loaded anew on every visit; a
    // door kept from the first visit would say nothing about the second.
    const auto isOpen = [&] { return world.get<Door>("LabShutter")->MyDoorData->Opend; };
    const auto lanternBurns = [&] { return world.object("LabLantern")->isOn(); };
    world.get<Door>("LabShutter")->Unlock();
    world.get<Door>("LabShutter")->Open();
    world.object("LabLantern")->setOn(false);
    place().Chest_Lootable->setOn(true);

    game().GoTo_TestZone();
    arrive();
    game().GoTo_Scene01();
    arrive();
    EXPECT_TRUE(isOpen());
    // The test never switches the barrier itself: it has to be off along with the shutter that was
    // left open.
    EXPECT_FALSE(world.object("Barrier")->isOn());
    EXPECT_FALSE(lanternBurns());
    EXPECT_TRUE(place().Chest_Lootable->isOn());

    game().GoTo_MainMenu();
    world.frame();
    arrive();
    // The same two things are asked again after a new start. Shut and burning is how the place is
    // first found, so nothing from the earlier game may have leaked into this one.
    startGame();
    EXPECT_FALSE(isOpen());
    EXPECT_TRUE(lanternBurns());
}

// The lesson in rolling: for a long time only dust came down.
TEST_F(LaunchTest, StonesFallFromTheCeilingOfTheLaboratoryAndLieThere) {
    game().GoTo_Scene01();
    arrive();
    const Unit& player = *game().PlayerUnit;
    const float whole = player.MyUnitData->Current_HP;
    // The stones are dropped right where the player stands, so that a hit is certain and a fall of
    // mere dust would fail the check below.
    place().DropDebri(player.position().x, player.position().y, 0);
    world.run(1);
    const float left = player.MyUnitData->Current_HP;
    EXPECT_LT(left, whole);
    EXPECT_GT(left, whole * 0.8f);
    // One hit is all they may do: with 100 health at first and 90 after the fall, it must not sink
    // below 90 while they lie there. More than 90 is allowed, since health may come back
    // meanwhile.
    world.run(4);
    EXPECT_GE(player.MyUnitData->Current_HP, left);
}

// Otherwise it would be full again at each visit.
TEST_F(LaunchTest, ABoxThatWasEmptiedStaysSoWhenAStoryPutsItBack) {
    // Must be set before the journey, since the list is meant for the place as it loads.
    game().myData->NoNeedToLoadUnits = {"ProvingCrate"};
    game().GoTo_TestZone();
    arrive();
    // The crate is taken to be the last unit in the scene's list. A unit appended behind it would
    // make this test look at somebody else.
    const Ref<Unit> box = place().Unit_To_Save_Scene.back();
    // With the chance at 100, an empty box can't be put down to bad luck.
    game().PlayerUnit->Current_ItemDropChance = 100;
    bringIn(box);
    world.run(1);
    EXPECT_TRUE(box->object().isOn());
    EXPECT_TRUE(box->Inventory.empty());
}

TEST_F(LaunchTest, WhoeverDroppedInForAFightGoesHomeOnAJourney) {
    game().GoTo_TestZone();
    arrive();
    const Ref<Unit> guest = game().Real_Tanya;
    game().SummonCompanion_Lord(game().PlayerUnit->position().xy(), guest->MyUnitData->Unique_ID);
    world.run(1);
    // Checked before the journey as well, or the last line would also pass for a guest who never
    // came.
    EXPECT_TRUE(guest->CompanionActivated_);
    game().GoTo_Scene01();
    arrive();
    world.run(1);
    EXPECT_FALSE(guest->CompanionActivated_);
}

// The saved game that the player goes on with may have him as the companion: he was sent home with the guest.
TEST_F(LaunchTest, WhoeverDroppedInForAFightStaysWhenHeIsTheCompanion) {
    game().GoTo_TestZone();
    arrive();
    Unit& player = *game().PlayerUnit;
    const std::string tanya = game().Real_Tanya->MyUnitData->Unique_ID;
    game().SummonCompanion(player.position().xy(), tanya);
    game().Save(true);
    // The save has to be finished before the companion is sent away, or it might be written
    // without him.
    untilSaved();
    game().UnSummonCurrentCompanion();
    // The same unit is now here as a guest only, so loading the save has to end one role and keep
    // the other.
    game().SummonCompanion_Lord(player.position().xy(), tanya);
    game().Retry();
    world.frame();
    arrive();
    world.run(1);
    EXPECT_EQ(player.Current_Companion, game().Real_Tanya);
    EXPECT_TRUE(game().Real_Tanya->CompanionActivated_);
}

// Closing the window asks before an open menu, also while one watches the ring: whoever stays can load his last save there.
TEST_F(LaunchTest, NobodyTakesTheRingAlongIntoAnEarlierGame) {
    travel("Scene09_Skullsseum");
    Unit& companion = *game().Real_Tanya;
    game().SummonCompanion(game().PlayerUnit->position().xy(), companion.MyUnitData->Unique_ID);
    world.run(1);
    game().Save(true);
    untilSaved();
    // Read before the bout, because fighting in the ring changes this ratio; it is compared after
    // the load.
    const float strength = companion.MyUnitData->Origin_33DMG_Ratio;
    PitScript2& ring = *place().object().getBelow<PitScript2>();
    ring.CompanionWoot = true;
    ring.Betting1();
    world.run(20);
    ring.OnLeftTeam();
    world.run(3);
    // All three marks must be set at this point, otherwise the checks after the load would pass
    // without having shown anything.
    ASSERT_TRUE(companion.Gladiating && companion.isGladiator && game().PlayerUnit->isGhost);
    UIManager::instance->OpenMenu();
    ASSERT_TRUE(UIManager::instance->Menu->isOn());
    game().Retry();
    world.frame();
    arrive();
    world.run(1);
    EXPECT_FALSE(companion.Gladiating || companion.isGladiator) << "he would fight better than others, and never get up again";
    EXPECT_EQ(companion.MyUnitData->Origin_33DMG_Ratio, strength);
    EXPECT_FALSE(game().PlayerUnit->isGhost) << "no foe would ever notice him";
}

// One gap in a scene's data costs what hangs on it, never the whole game.
TEST_F(LaunchTest, AnErrorInAScenesStartLeavesTheOtherStepsAlone) {
    game().GoTo_Scene01();
    // Stops between the moment when the scene is current and the end of its start, which is the
    // only time when its data can still be spoilt for the steps to come.
    wait([] { return bool(SceneLoader::instance) && Scenes::current() == "Scene01_Lab"; });
    place().SPz.resize(1);              // a pool that isn't there
    place().Unit_To_Save_Scene.push_back(nullptr);
    game().Enter_Index = 12;            // a gate that the scene doesn't have
    arrive();
    EXPECT_TRUE(place().SceneLoadingCompleted);
    world.expectError("a spawning pool");
}

// The second argument is what sets this apart from the next test: with true there is no place to
// fall back on, and the journey ends in the menu.
TEST_F(LaunchTest, AGameFromAnUnknownSceneEndsInTheMenu) {
    game().GoTo_Scene01();
    arrive();
    SceneManager::instance->GoToScene("../../etc", true, 0);
    world.expectError("there is no scene");
    world.frame();
    arrive();
    EXPECT_EQ(Scenes::current(), main_menu_scene);
}

// With false the journey is given up before the current scene is left, so the player keeps both
// his place and his control.
TEST_F(LaunchTest, AWayThatLeadsNowhereLeavesThePlayerWhereHeIs) {
    game().GoTo_Scene01();
    arrive();
    SceneManager::instance->GoToScene("Scene99_Nowhere", false, 0);
    world.expectError("there is no scene");
    world.run(1);
    EXPECT_EQ(Scenes::current(), "Scene01_Lab");
    EXPECT_TRUE(game().PlayerUnit->Can_Control);
}

// The fade waits for game time, which a window stops: whoever pressed both had a black screen for good.
TEST_F(LaunchTest, AWindowAndADoorPressedTogetherStopNothing) {
    game().GoTo_TestZone();
    arrive();
    world.run(1);
    // Doorway and box both stand at x = 1, where the player is put, so both offer their buttons at
    // once. The door leads to Corner, only 0.3 further on.
    world.add(R"(
        - Corner  at 1.3 0
        - Doorway  use Exit  at 1 0.15
            Interactable  isLiTE = true, LiTE_Destination = Corner
        - Till  use LuckyBox  at 1 0
            Unit  MyUnitData.Unique_ID = Till
    )");
    UIManager& ui = *UIManager::instance;
    // The box needs something in it, or there would be no Button_Loot to press.
    game().PlayerUnit->Current_ItemDropChance = 100;
    bringIn(world.get<Unit>("Till"));
    ui.ConstructionButton->setOn(true);
    ui.FeaturePanelButton_Village->setOn(true);

    // Lets the fade run out, closes what is still open and checks that the player is free. At most
    // two windows are closed with Escape, so a pause that never ends fails the check instead of
    // looping for good. Then he is put back between door and box, and 0.3 passes for their buttons
    // to return before the next round.
    const auto isHisAgain = [&](const std::string& what) {
        world.run(4);
        for (int windows = 0; game().Paused && windows < 2; ++windows) {   // the bag was opened before the door
            Input::press(Key::Escape);
            world.run(0.1);
            Input::release(Key::Escape);
            world.run(0.1);
        }
        EXPECT_TRUE(game().PlayerUnit->Can_Control && !game().Paused && !windowIsOpen()) << what;
        game().PlayerUnit->object().setPosition(Vec2{1, 0});
        world.run(0.3);
    };
    isHisAgain("at first");
    // Four buttons in two orders give eight rounds, as it may matter whether the door or the
    // window is served first.
    for (const char* button : {"Menu_Button", "ConstructionButton", "FeaturePanelButton_Village", "Button_Loot"})
        for (const bool doorFirst : {true, false}) {
            const char* first = doorFirst ? "Button_Portal" : button;
            const char* second = doorFirst ? button : "Button_Portal";
            EXPECT_TRUE(Widgets::hold(first) && Widgets::hold(second)) << button;
            // Both are held for one whole frame before either is let go, so neither has been
            // served when the other goes down.
            world.frame();
            EXPECT_TRUE(Widgets::release(first) && Widgets::release(second));
            isHisAgain(std::string(first) + " and " + second);
        }
    for (const Key key : {Key::Escape, Key::Z}) {
        Input::press(Key::Up);
        Input::press(key);
        world.run(0.1);
        Input::release(Key::Up);
        Input::release(key);
        isHisAgain("two keys");
    }

    // No time passes between these calls and the check, so control must not be taken even for a
    // moment.
    ui.OpenReturnPopup(nullptr);
    ui.Interact_Portal();
    EXPECT_TRUE(game().PlayerUnit->Can_Control);
}

TEST_F(LaunchTest, ThroughADoorInsideAPlaceComeThoseWhoFollowAndThoseWhomOneControls) {
    game().GoTo_Scene01();
    arrive();
    world.run(1);
    Unit& player = *game().PlayerUnit;
    // The three units are alike but for the list they are put into, so the list alone decides who
    // comes along.
    const auto enter = [&](std::vector<Ref<Unit>>& company) {
        company.push_back(game().SummonUnit(Templates::find<Unit>("Human"), player.position().xy(), &player));
        return company.back();
    };
    const Ref<Unit> follower = enter(player.Temporary_Followers), turned = enter(player.ControlledUnitz), copy = enter(player.MyDoppelz);
    world.add("- FarRoom  at 40 0");
    Interactable& portal = world.object("Game")->add<Interactable>();
    portal.isLiTE = true;
    portal.LiTE_Destination = world.object("FarRoom");
    // The door is tried only once no save is running and a new one could begin.
    wait([&] { return !game().Saving && game().CheckCanSave(); });
    player.PortalTarget = &portal;
    UIManager::instance->Interact_Portal();
    wait([&] { return player.position().x > 30; });
    // The room lies at 40 and the company starts beside the player, so 30 tells the two ends
    // apart. Taking the smaller x means that both must have arrived, and they are looked at as
    // soon as the player is there, with no time to walk after him. The copy stays behind.
    EXPECT_GT(std::min(follower->position().x, turned->position().x), 30);
    EXPECT_LT(copy->position().x, 30);
}

// Talks wait for whoever is on his way. One that comes too early stays behind: in the next place nothing could end it.
TEST_F(LaunchTest, NoTalkComesAlongToTheNextPlace) {
    game().GoTo_Scene01();
    arrive();
    UIManager& ui = *UIManager::instance;
    Interactable& portal = world.object("Game")->add<Interactable>();
    portal.TargetScene = "TestZone";
    game().PlayerUnit->PortalTarget = &portal;
    untilSaved();
    ui.Interact_Portal();
    // A journey counts as unrest from the moment the portal is used, before the scene changes.
    EXPECT_FALSE(isQuiet());
    // Short enough that the old place is still there, since the conversation is taken from it in
    // the next line.
    world.run(0.2);
    place().object().getBelow<Conversation>()->StartThisConv();
    wait([] { return Scenes::current() == "TestZone"; });
    arrive();
    EXPECT_FALSE(game().PlayerIsTalking || ui.MyConvDisplayer->object().isOn());
    EXPECT_TRUE(game().PlayerUnit->Can_Control && isQuiet());
}

// Until the next place is ready the player stands where he stood in the last one.
TEST_F(LaunchTest, NobodyTouchesAPlaceThatStillLoads) {
    game().GoTo_Scene01();
    arrive();
    game().PlayerUnit->object().setPosition({3, 0.1f, 0});
    game().GoTo_TestZone();
    wait([] { return Scenes::current() == "TestZone" && SceneLoader::instance; });
    const Vec3 gate = place().Player_SpawnPoints.front()->position();
    // Builds a portal with a marker below it that starts off and is switched on by touch. It
    // returns that marker, the first child, so whether it is on tells whether the portal noticed
    // the player.
    const auto portalAt = [&](const std::string& name, float x) {
        world.add("- " + name + "  at " + std::to_string(x) + " " + std::to_string(gate.y) + "  layer 13\n    Collider  size = [0.3, 0.5], trigger = true\n" +
                  "    Interactable  isMap_To_Map = true, Portal_World_Marker = Touched\n    - Touched  off\n");
        return world.object(name)->children().front();
    };
    const Ref<Object> whereHeWas = portalAt("Old", 3), whereHeArrives = portalAt("New", gate.x);
    // The check inside the condition runs each time the wait asks, so a touch at any such moment
    // of the loading is caught and not just one that lasts to the end.
    wait([&] {
        EXPECT_FALSE(whereHeWas->isOn());
        return place().SceneLoadingCompleted_After;
    });
    world.run(0.2);
    EXPECT_FALSE(whereHeWas->isOn());
    // This also proves that such a portal works at all; without it, an old marker that stays off
    // would mean little.
    EXPECT_TRUE(whereHeArrives->isOn()) << "he notices what he stands in";
}

TEST_F(LaunchTest, TheSceneIsDrawnAsFinelyAsTheProfileSays) {
    using enum ResolutionType;
    // The answer is not always what was asked. Asking for Low at level 0 gives High when it was
    // Normal before, but changes nothing when it was Low already. At level 2 the same request
    // gives Lowest, and at level 3 a request for Lowest gives Low.
    struct Case { int level; ResolutionType before, asked; bool opening; ResolutionType after; };
    for (const Case& one : {Case{0, Low, Low, false, Low}, Case{0, Normal, Low, false, High}, Case{1, High, Low, false, Low}, Case{2, Low, High, true, High},
                            Case{2, High, Low, false, Lowest}, Case{3, High, Lowest, false, Low}, Case{7, High, Lowest, false, Lowest}}) {
        game().MyPlayerProfile->Optimization_Level = one.level;
        // Set directly, so that a row doesn't depend on the result of the one before it.
        game().CurrentRT = one.before;
        game().SetResolution(one.asked, one.opening);
        EXPECT_EQ(game().CurrentRT, one.after) << "level " << one.level;
    }
}

TEST_F(LaunchTest, TheLoadingScreenHasATipWhenItOpensAndAnotherWhenItCloses) {
    game().Game_Started = true;
    const Ref<Label> tip = UIManager::instance->TipDisplayer;
    LoadingScreen& screen = *LoadingScreen::Instance;
    screen.ShowRoad();
    EXPECT_NE(tip->text, "");
    // A text that is no tip, so it shows both that Activate leaves the line alone and that
    // DeActivate replaces it.
    tip->setText("the one he reads");
    screen.Activate();   // now the place is left
    EXPECT_EQ(tip->text, "the one he reads");
    screen.DeActivate();
    EXPECT_NE(tip->text, "the one he reads");
}

TEST_F(LaunchTest, AFailedReviewIsThankedForAndLeavesNoMessageBehind) {
    Store::nextError = "no connection";
    game().StartReview();
    EXPECT_TRUE(UIManager::instance->ConnectingMessage->isOn());
    world.run(1);
    // The error is kept by the store and not by this test, so it would otherwise reach whatever
    // asks the store next.
    Store::nextError.clear();
    EXPECT_FALSE(UIManager::instance->ConnectingMessage->isOn());
    // A failed attempt counts as a review too, which is why the request below opens nothing.
    EXPECT_TRUE(game().MyPlayerProfile->AlreadyReviewed);
    game().RequestReview();
    EXPECT_FALSE(UIManager::instance->ReviewRequestPopUp->isOn());
}

// They are counted from one portal, or journey on the map, to the next.
TEST_F(LaunchTest, TheEndOfAChapterCountsNoSignalFlaresAnew) {
    game().GoTo_Scene01();
    arrive();
    // Anything but zero would do: a reset on the way home would show.
    thePlayer()->MyUnitData->SignalFlareUsedCount = 3;
    game().GoHome();
    arrive();
    EXPECT_EQ(thePlayer()->MyUnitData->SignalFlareUsedCount, 3);
}

TEST_F(LaunchTest, WhoeverReviewsTheGameBehindAChapterIsThankedAndGoesOnWhenHeLikes) {
    game().GoTo_Scene01();
    arrive();
    thePlayer()->MyUnitData->Level = 10;   // whoever is new finds no components
    game().Recently_Finished_Main_Quest = QuestManager::instance->QueryThisQuest("Salvation");
    // The first call stops at the request for a review instead of travelling; the second one,
    // after the thanks, makes the journey.
    game().Continue_Main_Quest();
    ASSERT_TRUE(UIManager::instance->ReviewRequestPopUp->isOn());
    game().StartReview();
    wait([] { return UIManager::instance->ItemGainPopUp->isOn(); });
    game().Continue_Main_Quest();
    wait([] { return Scenes::current() == "Scene05_Vaviziduz"; });
}

TEST_F(LaunchTest, BarsAndCountersAreDrawnBeforeWhoeverWaitsBehindThem) {
    const auto expectBehind = [this](const char* scene, const char* waiting, const char* front) {
        travel(scene);
        const SpriteRenderer& drawnOver = *world.object(front)->getBelow<SpriteRenderer>();
        // A copy of the list, so that the iterator found in it and the end it is compared with
        // belong to the same container.
        const auto people = place().Unit_To_Save_Scene;
        const auto found = std::ranges::find_if(people, [&](Ref<Unit> one) { return one->MyUnitData->Unique_ID == waiting; });
        // Inside a lambda this leaves only the lambda, so the other scene is still checked when
        // somebody is missing from this one.
        ASSERT_NE(found, people.end());
        for (const Ref<SpriteRenderer>& part : (*found)->ALL_SR) EXPECT_LE(part->order, drawnOver.order) << waiting << ": " << part->object().name();
    };
    expectBehind("Scene02_PowerHall", "Doggy_Scene", "DogCell");
    expectBehind("Scene04_Relay", "RelayZovade", "Counter");
}

TEST_F(LaunchTest, WhatTheGuardLetsOutAppearsBesideThePlayerWhereverHeHasFought) {
    travel("HOME");
    for (const char* film : {"GuardsRoaches", "GuardsInfected"}) {
        Cinematic1& release = *place().object().findBelow(film)->get<Cinematic1>();
        // The hardest case: the player stands exactly where they would appear. They must come out
        // more than 0.2 to one side of him.
        thePlayer()->object().setPosition(release.SummonPoint1->position());
        release.Activate();
        // They are measured as soon as the list is filled, before they have had time to walk away
        // from him.
        wait([&] { return !release.NewlySummonedUnits.empty(); });
        for (Ref<Unit> foe : release.NewlySummonedUnits) EXPECT_GT(std::abs(foe->position().x - thePlayer()->position().x), 0.2f) << film;
        // The first film has to be over before the second is started in the same place.
        wait([] { return !SceneLoader::instance->Cinematic_Is_Playing; });
    }
}

}  // namespace
