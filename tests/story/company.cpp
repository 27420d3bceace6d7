// Companions speak up by themselves: once each, and then when a new chapter has begun.
#include "core/saves/game_data.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"

namespace {

constexpr auto story = "- Quests\n    QuestManager\n    - MainRoad  use MainRoad\n- Company\n    CompanyTalks\n";

// The player on his way, with somebody beside him who may have something to say already.
struct Accompanied : ScreenGame {
    explicit Accompanied(const char* id, const char* words = nullptr) : ScreenGame("player; friend at 0.2 team 1") {
        companion->MyUnitData->Unique_ID = id;
        if (words) companion->ChangeSomethingToSay(Templates::find<Conversation>(words));
        player()->Current_Companion = companion;
        add(story);
    }
    const Ref<Unit> companion = unit("friend");
};

TEST(Company, HasAFirstWordOnce) {
    Accompanied game("Gana");
    const Ref<Unit> gana = game.companion;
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
    Accompanied game("Gana", "GanaJoined");
    const Ref<Unit> gana = game.companion;
    game.run(0.7);   // he listens at once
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
    game.add(story);
    game.run(4);
    game.player()->Current_Companion = game.unit("steve");
    game.run(4);
    EXPECT_TRUE(game.unit("steve")->Basic_Talk);
}

// "One roof, three holes", in the middle of the desert.
TEST(Company, SpeaksOfTheHouseAtHomeOnly) {
    Accompanied game("Gana", "GanaHome");
    const Ref<Unit> gana = game.companion;
    game.run(4);
    ASSERT_TRUE(gana->Basic_Talk);
    EXPECT_EQ(gana->Basic_Talk->name(), "GanaJoined");
}

TEST(Company, HasEverybodysFirstWord) {
    for (const char* id : {"Doggy", "Gana", "타냐", "Steve", "Isabella", "NightingGale", "HJ", "Mando", "BulgogiBurger2"}) {
        Accompanied game(id);
        game.run(4);
        EXPECT_TRUE(game.companion->Basic_Talk) << id;
    }
}

}  // namespace
