// Isabella's offers, and the thanks of Little Rock.
#include "core/saves/game_data.h"
#include "story/quests/isabella.h"
#include "tests/support/launch_test.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"
#include "world/quests/quest_manager.h"

namespace {

// Sets up the school and its talks in a small scene. A test may bring its own people, but it must
// name a unit fake, since the scene text refers to one.
struct LittleRock : ScreenGame {
    explicit LittleRock(std::string_view people = "player; fake at 1 team 1; isabella at 9 team 1") : ScreenGame(people) {
        addQuests({"abad", "abad2"});
        addTalks({"AskForHelp", "HireHer", "StageOne", "StageTwo", "Counted", "Gift"});
        add(R"(
            - Cellar  off
            - Square
            - School
                IsabellaQuestStarter  Isabella_Fake = fake, IsabelQuestConv = AskForHelp, IsabelHireConv = HireHer, Stage1_Choice = StageOne, Stage2_Choice = StageTwo
                    abadQuestCompleteConv = Counted, BunkerEntrance = Cellar, SearchPoint = Square, GiftConv = Gift
        )");
        frame();
    }
    IsabellaQuestStarter& school() { return *get<IsabellaQuestStarter>("School"); }
    GameData& story() { return *manager().myData; }
};

struct AbadsCellar : LaunchTest {
    AbadsCellar() { beginIn("Scene19_AbadBunker"); }
};

}  // namespace

TEST(Isabella, SaysWhatTheStoryHasComeTo) {
    struct Case { int stage; bool introduced, abad, abad2, completed; const char* says; };
    // Each row is a state of the story and the talk it leads to. Stage 2 gives StageTwo before the
    // introduction and AskForHelp after it; nullptr means that she has nothing to say while abad
    // runs alone.
    for (const Case& one : {Case{1, false, false, false, false, "StageOne"}, {2, false, false, false, false, "StageTwo"}, {2, true, false, false, false, "AskForHelp"},
                            {2, true, true, false, false, nullptr}, {2, true, true, true, false, "Counted"}, {1, true, true, true, true, "HireHer"}}) {
        // A new game for each row, so that quests and story flags from the row before can't leak
        // into it.
        LittleRock game;
        game.manager().Isabella = game.unit("isabella");
        game.story().IsabellaQuestStage = one.stage;
        game.story().LRIntrod = one.introduced;
        for (const auto& [id, runs] : {std::pair{"abad", one.abad}, {"abad2", one.abad2}})
            if (runs) QuestManager::instance->AddThisQuest(id);
        if (one.completed) QuestManager::instance->CompleteThisQuest("abad2");
        game.school().Install();
        EXPECT_EQ(game.unit("fake")->Basic_Talk, one.says ? game.get<Conversation>(one.says) : Ref<Conversation>()) << (one.says ? one.says : "nothing");
        // The cellar is open in just the row without a talk, where abad is running and abad2
        // hasn't been added.
        EXPECT_EQ(game.object("Cellar")->isOn(), !one.says);
    }
}

TEST(Isabella, IsNotThereTwice) {
    LittleRock game;
    game.manager().Isabella = game.unit("isabella");
    // Once she is unlocked as a companion, the figure at the school has to go, or she would be
    // seen in two places.
    game.unit("isabella")->MyUnitData->Companion_Unlocked = true;
    game.school().Install();
    EXPECT_FALSE(game.unit("fake")->object().isOn());
}

TEST(LittleRock, SomebodySaysThankYouAndStaysWhoHeIs) {
    // Six townspeople stand near and each has an ID of one letter, so the length of the ID later
    // tells whether the thanker got his own back.
    LittleRock game("player; fake at 9 team 1; a at 1 team 1; b at 1.1 team 1; c at 1.2 team 1; d at 1.3 team 1; e at 1.4 team 1; f at 1.5 team 1");
    game.school().PlayerKilledAbad();
    game.run(3.5);
    const Ref<Unit> one = game.school().CurrentThanker;
    ASSERT_TRUE(one);
    EXPECT_EQ(one->MyUnitData->Unique_ID, "Thanker");
    EXPECT_EQ(one->Basic_Talk, game.get<Conversation>("Gift"));
    game.school().AfterGiftGiven();
    EXPECT_EQ(one->MyUnitData->Unique_ID.size(), 1u);
    EXPECT_FALSE(one->Basic_Talk);
    EXPECT_EQ(game.story().SorchedLandRewardedCount, 1);
    // A reload looks for a thanker again. The reward was already counted, so even after seven
    // seconds he has no new talk and the count stays at 1.
    game.school().OnLoadSearchThanker();   // not again on the same day
    game.run(7);
    EXPECT_FALSE(one->Basic_Talk);
    EXPECT_EQ(game.story().SorchedLandRewardedCount, 1);
}

// What stands there afterwards is twice his size.
TEST_F(AbadsCellar, HeIsSeenAndHeardToChange) {
    AbadScript& cellar = *Scenes::findAll<AbadScript>().front();
    cellar.Abad_Transform();
    // The new shape exists only after the transformation has got going, so its birth is waited
    // for. One more frame passes before the effect below it is looked at.
    wait([&] { return cellar.NewAbad->CurrentState == UnitState::Birth; });
    world.frame();
    EXPECT_TRUE(cellar.NewAbad->object().findBelow("Change")->isOn());
    wait([&] { return cellar.NewAbad->CurrentState != UnitState::Birth; });
}
