/*
 * The fixture builds a scene with a main, a side and a radiant quest, accepts all three and opens
 * the log. The tests then move through it by button, key or direct call, and compare the focused
 * quest, the detail text and the tracked-quest display. Rows follow the order in which the quests
 * were added: Ash, Dog, Hunt.
 */
#include "tests/ui/screen_game.h"
#include "ui/dialogue/quest_log.h"
#include "world/map/world_map.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

class QuestLog : public testing::Test {
protected:
    QuestLog() {
        game.add(R"(
            - Quests
                QuestManager
                - Ash
                    Quest  Quest_ID = Ash, Main = true, Quest_Name = "재", Quest_Desc = "재를 본다."
                - Dog
                    Quest  Quest_ID = Dog, Side = true, Quest_Name = "개", Quest_Desc = "개를 푼다.", ExtraReward = Rare
                - Hunt
                    Quest  Quest_ID = Hunt, Side = true, isRadiant = true, Quest_Name = "사냥", Quest_Desc = "[Des]에 [MON]이 있다.", RQT = Hunt_Monster
                        Possible_MonsterIDz = [Wolf]
            - Map
                NodeManager
                - Hills
                    Node  Contained_Scene_ID = Hills, Can_Do_RadiantQuest = true, NodeNameText = Name
                    - Name
                        Label  text = "언덕"
        )");
        // A mistake in the scene text above shows up here, not as a puzzling failure in some test.
        EXPECT_EQ(game.problems, "");
        game.frame();
        game.manager().myData->Revealed_Maps = {"Hills"};
        game.manager().RealCarbonUnitDB["Wolf"] = game.player();
        // The player stands in for the monster Wolf and borrows the name of Ash, 재. With the node
        // called 언덕, the description "[Des]에 [MON]이 있다." becomes "언덕에 재이 있다."
        game.player()->NPC_Name = game.get<Quest>("Ash")->Quest_Name;
        for (const char* id : {"Ash", "Dog", "Hunt"}) QuestManager::instance->AddThisQuest(id);
        game.ui().Activate_QL();
        game.run(0.1);
    }
    QuestList& log() { return *game.ui().QL; }
    // Gives an empty ID when no quest is focused, so tests can compare without touching a null
    // quest.
    std::string chosen() { return log().Current_Focused_Quest ? log().Current_Focused_Quest->Quest_ID : ""; }

    ScreenGame game;
};

TEST_F(QuestLog, OpensAtTheTrackedQuestAndTracksAnother) {
    EXPECT_EQ(log().Quest_Displayers_To_Use.size(), 3u);
    EXPECT_EQ(chosen(), "Ash");
    EXPECT_FALSE(game.shows("Button_Track"));
    game.press("Next");
    EXPECT_NE(log().DD_Quest_Detail->text.find("개를 푼다."), std::string::npos);
    game.press("Button_Track");
    EXPECT_EQ(game.ui().CQ_Title->text, "◈ 개");
    EXPECT_EQ(chosen(), "Dog");
    EXPECT_TRUE(game.shows("Button_Untrack"));
    game.press("Button_Untrack");
    EXPECT_FALSE(game.shows("Current_Quest_Displayer"));
}

TEST_F(QuestLog, HearsTheKeyboard) {
    // The focus goes from Ash to Dog to Hunt, the third Down finds no further row, and Up returns
    // to Dog. Enter tracks it and Escape leads back to the menu.
    for (const Key key : {Key::Down, Key::Down, Key::Down, Key::Up, Key::Enter, Key::Escape}) game.tap(key);
    EXPECT_EQ(game.manager().CurrentlyTrackingQuest, game.get<Quest>("Dog"));
    EXPECT_FALSE(game.shows("QL"));
    EXPECT_TRUE(game.shows("Menu"));
}

TEST_F(QuestLog, TellsWhereAndWhatToHunt) {
    log().SelectThisQD(log().Quest_Displayers_To_Use[2]);
    EXPECT_NE(log().DD_Quest_Detail->text.find("언덕에 재이 있다."), std::string::npos) << log().DD_Quest_Detail->text;
    log().Track();
    EXPECT_EQ(game.ui().CQ_Detail->text, "언덕에 재이 있다.");
}

TEST_F(QuestLog, TellsWhatLiesAtTheEnd) {
    const auto lastLine = [this](std::size_t row) {
        log().SelectThisQD(log().Quest_Displayers_To_Use[row]);
        const std::string& text = log().DD_Quest_Detail->text;
        // Without a line break rfind gives npos, and adding 1 wraps it to 0, so the whole text
        // comes back.
        return text.substr(text.rfind('\n') + 1);
    };
    EXPECT_EQ(lastLine(0), "");
    EXPECT_TRUE(lastLine(1).starts_with(", <color=")) << lastLine(1);
}

TEST_F(QuestLog, NamesWhatIsFarDown) {
    // Pushed straight into the list, the same quest can stand there many times. That makes 15
    // entries, and Activate has to run again to show them.
    for (int more = 0; more < 12; ++more) game.manager().Enabled_Quests.push_back(game.get<Quest>("Dog"));
    log().Activate();
    while (log().Next->interactable) log().On_Down();
    EXPECT_TRUE(log().Currently_Selected_QD->Name_Text->object().isOn());
}

TEST_F(QuestLog, AnEmptyTabHasNothingToTrack) {
    game.press("FailedTab");
    EXPECT_EQ(chosen(), "");
    game.press("SideTab");
    EXPECT_EQ(log().Quest_Displayers_To_Use.size(), 2u);
    QuestManager::instance->FailThisQuest("Dog");
    QuestManager::instance->CompleteThisQuest("Hunt");
    // Both side quests have left by now, one failed and one completed, so pressing the tab again
    // must clear the old choice and its details.
    game.press("SideTab");
    EXPECT_EQ(chosen(), "");
    EXPECT_FALSE(game.shows("Button_Track") || game.shows("Button_Untrack"));
    EXPECT_EQ(log().DD_Quest_Name->text, "");
    game.press("FailedTab");
    EXPECT_EQ(chosen(), "Dog");
    // A failed quest can still be read, but not tracked.
    EXPECT_FALSE(game.shows("Button_Track"));
}

}  // namespace
