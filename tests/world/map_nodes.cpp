#include "tests/support/launch_test.h"
#include "ui/ui_manager.h"
#include "world/map/world_map.h"

namespace {

// The player can neither see nor reach a place that he hasn't heard of.
TEST_F(LaunchTest, PlacesAreOnTheMapOnceTheyAreKnown) {
    NodeManager& map = *NodeManager::instance;
    std::vector<std::string>& known = game().myData->Revealed_Maps;
    known.clear();
    EXPECT_FALSE(map.QueryThisNode("TestZone"));
    place().Belonged_Scene_ID = "TestZone";
    EXPECT_GT(place().GiveMeCurrentSceneLevel(), 0);   // it is as dangerous all the same

    map.Reveal_This_Map("TestZone");
    EXPECT_TRUE(UIManager::instance->RevealMessage->isOn());
    ASSERT_TRUE(map.QueryThisNode("TestZone"));
    EXPECT_EQ(map.QueryThisNode("TestZone")->Contained_Scene_ID, "TestZone");

    UIManager::instance->RevealMessage->setOn(false);
    map.Reveal_This_Map("TestZone");
    EXPECT_EQ(known.size(), 1u);
    EXPECT_FALSE(UIManager::instance->RevealMessage->isOn());   // no news any more
}

}  // namespace
