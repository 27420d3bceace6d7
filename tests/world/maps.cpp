/*
 * Tries the map of places and the map of regions in the real program, on a saved game that knows
 * three places. A place is known once its scene ID is in Revealed_Maps, and nodes, errands and
 * regions all depend on that list. A journey is opened with OpenMap, aimed with ThisNodeIsClicked
 * and begun with FastTravel, which may refuse or warn first. Tests that follow a journey to its
 * end wait for the new scene and call arrive() before they look around.
 */
#include "core/string_data.h"
#include "engine/core/lists.h"
#include "engine/input/input.h"
#include "engine/widgets/widgets.h"
#include "tests/support/launch_test.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/map/region_map.h"
#include "world/map/world_map.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

struct Maps : LaunchTest {
    Maps() {
        startSavedGame();
        // Replaces what the save knew, so that later counts are exact.
        game().myData->Revealed_Maps = {"Scene05_Vaviziduz", "HOME", "Scene16_KingsRoad"};
        // Low enough for Scene16_KingsRoad to bring up HighLevelWarning.
        game().PlayerUnit->MyUnitData->Level = 5;
    }
    NodeManager& map() { return *NodeManager::instance; }
    UIManager& ui() { return *UIManager::instance; }
    Ref<Node> node(const std::string& scene) { return map().QueryThisNode(scene); }
    bool shows(Ref<Object> thing) { return thing->isActive(); }
};

// The player can neither see nor reach a place that he hasn't heard of.
TEST_F(Maps, PlacesAreThereOnceTheyAreKnown) {
    // An unknown place gives an empty reference, so node() must be tested before it is followed.
    EXPECT_FALSE(node("Desert"));
    map().Reveal_This_Map("Desert");
    wait([] { return UIManager::instance->RevealMessage->isOn(); });   // he reads it after the film
    ASSERT_TRUE(node("Desert"));
    EXPECT_EQ(node("Desert")->Contained_Scene_ID, "Desert");

    ui().RevealMessage->setOn(false);
    map().Reveal_This_Map("Desert");
    // Three from the start and the Desert once make 4; the second reveal adds no duplicate.
    EXPECT_EQ(game().myData->Revealed_Maps.size(), 4u);
    EXPECT_FALSE(shows(ui().RevealMessage));   // no news any more
}

TEST_F(Maps, OpenAtThePlaceToWhichTheRoomBelongsAndMarkTheQuest) {
    QuestManager::instance->AddThisQuest("PersonalAssassin2");   // it ends in a house of the town
    map().OpenMap();
    EXPECT_EQ(map().CurrentNode, node("Scene05_Vaviziduz"));
    EXPECT_TRUE(shows(map().CurrentNode->QuestMarker));
    const Vec2 place = Widget::of(map().CurrentNode->object()).centre(), middle = Widget::of(*map().Map_Main).centre();
    EXPECT_NEAR(place.x, middle.x, 100);   // as near as the edge of the land lets it

    world.run(1);
    Input::press(Key::Escape);
    Input::release(Key::Escape);
    world.frame();
    EXPECT_FALSE(shows(map().Map_Main));
    // With nothing tracked the map still opens, but its quest button has nowhere to lead.
    QuestManager::instance->StopTrackingCurrentQuest();
    map().OpenMap();
    EXPECT_FALSE(map().QuestButton->interactable);
    EXPECT_FALSE(shows(map().CurrentNode->QuestMarker));
}

TEST_F(Maps, ArrowKeysLeadToEveryPlace) {
    for (const Ref<Node>& place : map().AllNodes) game().myData->Revealed_Maps.push_back(place->Contained_Scene_ID);
    map().OpenMap();
    // A breadth-first walk in which this list is both the queue and the record of what has been
    // seen. It grows while it is walked, so the loop goes by index: growth could invalidate an
    // iterator.
    std::vector<Ref<Node>> reached = {map().CurrentNode};
    for (std::size_t i = 0; i < reached.size(); ++i)
        for (const Key key : {Key::Up, Key::Down, Key::Left, Key::Right}) {
            // The press before may have moved the focus, so each direction starts again from the
            // same node.
            map().ThisNodeIsClicked(reached[i]);
            Input::press(key);
            world.frame();
            // The release gets a frame of its own, so that the next press counts as a new one.
            Input::release(key);
            world.frame();
            addOnce(reached, map().CurrentNode);
        }
    for (const Ref<Node>& place : map().AllNodes)
        if (place->IsOnThePage()) EXPECT_TRUE(contains(reached, place)) << place->Contained_Scene_ID;
}

TEST_F(Maps, SayWhatSpeaksAgainstAJourney) {
    map().OpenMap();
    map().ThisNodeIsClicked(node("Scene16_KingsRoad"));
    // The obstacles are set up and lifted one at a time, so each call to FastTravel stops at the
    // one meant for it: saving, combat, level.
    game().CanSave = false;
    map().FastTravel();
    EXPECT_TRUE(shows(map().CanNotFastravel));
    game().CanSave = true;
    game().PlayerUnit->InCombat = true;
    map().FastTravel();
    EXPECT_TRUE(shows(map().CanNotFastravel_InCombat));
    game().PlayerUnit->InCombat = false;
    map().FastTravel();
    EXPECT_TRUE(shows(map().HighLevelWarning));   // the next press says that he means it

    // The level warning has been given by now, so the next call gets as far as the running timer.
    game().StartTimer(90);
    game().Current_TimerCommand = "VIP_Secured";
    QuestManager::instance->AddThisQuest("Rad4");
    map().FastTravel();
    EXPECT_TRUE(shows(map().TimerWarning));
    EXPECT_FALSE(map().FastTravel_InProgress);
    // This gives up the errand behind the timer but doesn't set off; FastTravel has to be called
    // once more.
    map().PlayerIgnoredTimer();
    EXPECT_FALSE(QuestManager::instance->QueryThisQuest("Rad4")->Activated) << "the guest is given up";
    map().FastTravel();
    EXPECT_TRUE(map().FastTravel_InProgress);
}

TEST_F(Maps, WhoeverGivesTheKingsPrisonersUpReadsSo) {
    QuestManager& quests = *QuestManager::instance;
    quests.AddThisQuest("Threat2");
    const Ref<Quest> execution = quests.QueryThisQuest("Threat2");
    quests.TrackThisQuest(execution);
    // With 90 seconds left, the failure comes from giving up and not from the clock. No frame runs
    // before the checks, so flag, text and timer must all change within the call.
    game().StartTimer(90);
    game().Current_TimerCommand = "VOK_TimeUp";
    map().PlayerIgnoredTimer();
    EXPECT_TRUE(game().myData->VOK_Player_Did_Not_Make_It_InTime);
    EXPECT_EQ(UIManager::instance->CQ_Detail->text, execution->Quest_Desc_Later->Give_Me_Translation());
    EXPECT_EQ(game().CurrentTimer, 0);
}

TEST_F(Maps, AJourneyTakesHoursAndEndsAtTheFlag) {
    game().myData->SignPostList = {"HOME"};
    game().SetInGameTime(100);
    map().OpenMap();
    map().ThisNodeIsClicked(node("HOME"));
    const float near = map().DistanceTo(*node("HOME"));
    // However many of the twenty presses count, they have to end at 0.6 of the first distance. The
    // clock moves by that distance: if near were 50, the journey would take 30 and end at 130.
    for (int i = 0; i < 20; ++i) map().OnMinus();
    EXPECT_NEAR(map().DistanceTo(*node("HOME")), near * 0.6f, 1);
    map().FastTravel();
    EXPECT_NEAR(game().myData->InGameTime, 100 + near * 0.6f, 3);
    wait([] { return Scenes::current() == "HOME"; });
    arrive();
    EXPECT_FALSE(map().FastTravel_InProgress);
    EXPECT_FALSE(shows(map().Map_Main));
    EXPECT_NEAR(game().PlayerUnit->position().x, world.object("HomeSignPost")->position().x, 0.1f);
}

TEST_F(Maps, ARegionIsKnownByAnyOfItsPlaces) {
    MapManager& regions = *game().MyMM;
    ui().Open_Map(false);
    EXPECT_EQ(regions.Currently_Focused_Map->ID, "Basin");
    // Scene16_KingsRoad is known and lies in KingsValley, which is enough to reveal the region. No
    // known place lies in Ash.
    EXPECT_TRUE(regions.QueryThisWorldMapNode("KingsValley")->Revealed);
    EXPECT_FALSE(regions.QueryThisWorldMapNode("Ash")->Revealed);
    ui().Close_Map();

    // The bus drives to another region, never to the one where it stands.
    ui().Open_Map(true);
    regions.ThisWorldMapNode_Is_Clicked(regions.QueryThisWorldMapNode("Basin"));
    EXPECT_FALSE(ui().TravelButton->interactable);
    regions.ThisWorldMapNode_Is_Clicked(regions.QueryThisWorldMapNode("KingsValley"));
    EXPECT_TRUE(ui().TravelButton->interactable);
    // A region is no scene, so the choice of KingsValley has to be turned into one of its places.
    regions.TravelToSelectedRegion();
    EXPECT_EQ(ui().NewDestination, "Scene16_KingsRoad");
}

TEST_F(Maps, ErrandsLeadToKnownPlacesAndEndWithTheirTarget) {
    QuestManager& quests = *QuestManager::instance;
    // Only these two are known, so the hunt can't be sent to a place that the player hasn't heard
    // of.
    game().myData->Revealed_Maps = {"HOME", "Desert"};
    quests.AddThisQuest("Rad3");
    Quest& hunt = *quests.QueryThisQuest("Rad3");
    EXPECT_EQ(hunt.Destination_Scene_ID, "Desert");
    // A bracket left in the text would be a placeholder that nobody has filled in.
    EXPECT_EQ(hunt.Give_Me_Desc().find('['), std::string::npos) << hunt.Give_Me_Desc();

    // Something else is tracked on arrival, so the hunt must get its target and its completion ID
    // while untracked.
    quests.AddThisQuest("FromTheAshes");
    quests.TrackThisQuest(quests.QueryThisQuest("FromTheAshes"));
    game().GoTo_Desert();
    wait([] { return Scenes::current() == "Desert"; });
    arrive();
    ASSERT_TRUE(hunt.Quest_Target_Unit);
    EXPECT_GE(hunt.Quest_Target_Unit->MyUnitData->Level, 20);
    EXPECT_EQ(hunt.Quest_Target_Unit->OnDeathQuestCompleteID, "Rad3");   // tracked or not
    quests.CompleteThisQuest("Rad3");
    EXPECT_FALSE(hunt.Activated);
    EXPECT_TRUE(quests.QueryThisQuest("Return")->Activated);
    quests.AddThisQuest("Rad3");
    EXPECT_TRUE(hunt.Activated);   // she has more of them
}

}  // namespace
