// Companions speak up by themselves: once each, and then when a new chapter has begun.
#include "core/saves/game_data.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"

namespace {

TEST(Company, HasAFirstWordOnce) {
    ScreenGame game("player; gana at 0.2 team 1");
    const Ref<Unit> gana = game.unit("gana");
    gana->MyUnitData->Unique_ID = "Gana";
    game.player()->Current_Companion = gana;
    game.add("- Quests\n    QuestManager\n    - MainRoad  use MainRoad\n- Company\n    CompanyTalks\n");
    game.run(4);
    ASSERT_TRUE(gana->Basic_Talk);
    EXPECT_EQ(gana->Basic_Talk->name(), "GanaJoined");

    gana->Remove_SomethingToSay();   // as the talk does when it begins
    game.run(7);
    EXPECT_FALSE(gana->Basic_Talk) << "nothing has happened since";
    EXPECT_EQ(game.manager().myData->CompanionWords, std::vector<std::string>{"GanaJoined"});
}

// A saved game brings it along.
TEST(Company, DoesNotRepeatAWordAfterALoad) {
    ScreenGame game("player; gana at 0.2 team 1");
    const Ref<Unit> gana = game.unit("gana");
    gana->MyUnitData->Unique_ID = "Gana";
    gana->ChangeSomethingToSay(Templates::find<Conversation>("GanaJoined"));
    game.player()->Current_Companion = gana;
    game.add("- Quests\n    QuestManager\n    - MainRoad  use MainRoad\n- Company\n    CompanyTalks\n");
    game.run(4);
    gana->Remove_SomethingToSay();
    game.run(7);
    EXPECT_FALSE(gana->Basic_Talk);
}

// The player has never asked the first one what she wanted.
TEST(Company, SpeaksUpAfterSomebodyWhoWasNotHeardOut) {
    ScreenGame game("player; gana at 0.2 team 1; steve at 0.4 team 1");
    game.unit("gana")->MyUnitData->Unique_ID = "Gana";
    game.unit("steve")->MyUnitData->Unique_ID = "Steve";
    game.player()->Current_Companion = game.unit("gana");
    game.add("- Quests\n    QuestManager\n    - MainRoad  use MainRoad\n- Company\n    CompanyTalks\n");
    game.run(4);
    game.player()->Current_Companion = game.unit("steve");
    game.run(4);
    EXPECT_TRUE(game.unit("steve")->Basic_Talk);
}

// "One roof, three holes", in the middle of the desert.
TEST(Company, SpeaksOfTheHouseAtHomeOnly) {
    ScreenGame game("player; gana at 0.2 team 1");
    const Ref<Unit> gana = game.unit("gana");
    gana->MyUnitData->Unique_ID = "Gana";
    gana->ChangeSomethingToSay(Templates::find<Conversation>("GanaHome"));
    game.player()->Current_Companion = gana;
    game.add("- Quests\n    QuestManager\n    - MainRoad  use MainRoad\n- Company\n    CompanyTalks\n");
    game.run(4);
    ASSERT_TRUE(gana->Basic_Talk);
    EXPECT_EQ(gana->Basic_Talk->name(), "GanaJoined");
}

TEST(Company, HasEverybodysFirstWord) {
    for (const char* id : {"Doggy", "Gana", "타냐", "Steve", "Isabella", "NightingGale", "HJ", "Mando", "BulgogiBurger2"}) {
        ScreenGame game("player; friend at 0.2 team 1");
        const Ref<Unit> companion = game.unit("friend");
        companion->MyUnitData->Unique_ID = id;
        game.player()->Current_Companion = companion;
        game.add("- Quests\n    QuestManager\n    - MainRoad  use MainRoad\n- Company\n    CompanyTalks\n");
        game.run(4);
        EXPECT_TRUE(companion->Basic_Talk) << id;
    }
}

}  // namespace
