/*
 * Runs QuestManager on a handful of quests written as scene text, linked by fields such as
 * Quest_To_Continue, Meanwhile and Later_Quest. Adding a quest may start tracking it, and
 * completing one pays the player, moves the tracking on and fires its events.
 * CompleteThisQuest_Wait holds the ceremony back until talk and pause are over. Marker is the
 * witness: it starts off, and the completion events of Dog and Lights switch it on.
 */
#include "core/scenes/scene_loader.h"
#include "tests/ui/screen_game.h"
#include "unit/actor/controller.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

class Quests : public testing::Test {
protected:
    Quests() {
        game.add(R"(
            - Marker  off
            - Quests
                QuestManager
                - Ash
                    Quest  Quest_ID = Ash, Main = true, RewardEXP = 75, Quest_To_Continue = Lights, Quest_Name = "재", Quest_Desc = "재를 본다."
                - Lights
                    Quest  Quest_ID = Lights, Main = true, RewardEXP = 100, Quest_Name = "불", Quest_Desc = "불을 켠다.", OnCompleteEvent_After_Continue = Marker.on
                - Dog
                    Quest  Quest_ID = Dog, Side = true, RewardEXP = 40, Quest_Name = "개", Quest_Desc = "개를 푼다.", OnCompleteEvent = Marker.on
                - Cup
                    Quest  Quest_ID = Cup, Side = true, Quest_Name = "잔", Quest_Desc = "잔을 씻는다."
                - Road
                    Quest  Quest_ID = Road, Main = true, Quest_Name = "길", Quest_Desc = "걷는다."
                - Road2
                    Quest  Quest_ID = Road2, Main = true, Quest_Name = "길", Quest_Desc = "또 걷는다.", Meanwhile = Home
                - Home
                    Quest  Quest_ID = Home, Main = true, Quest_Name = "집", Quest_Desc = "집에서 누가 기다린다.", Later_Quest = Dog, Quest_Desc_Later = "개도 기다린다."
        )");
        EXPECT_EQ(game.problems, "");
        game.object("LoadingScreen")->setOn(true);
        game.frame();
        game.object("LoadingScreen")->setOn(false);
        // The bonus is a share of this number, so 1000 keeps the sums easy to read and well below
        // the next level.
        game.player()->MyUnitData->Needed_EXP = 1000;
    }
    QuestManager& quests() { return *QuestManager::instance; }
    Quest& quest(const std::string& id) { return *quests().QueryThisQuest(id); }
    Ref<Quest> tracked() { return game.manager().CurrentlyTrackingQuest; }
    // What the banner shows, which can be more than what the player is credited with.
    float paid() { return game.ui().EGD->EXP_To_Display; }

    ScreenGame game;
};

TEST_F(Quests, TheFirstOneIsTrackedAndGoesOnWithItsSuccessor) {
    quests().AddThisQuest("Ash");
    quests().AddThisQuest("Dog");
    EXPECT_EQ(tracked(), &quest("Ash"));
    EXPECT_TRUE(game.shows("Current_Quest_Displayer"));
    EXPECT_EQ(game.ui().CQ_Title->text, "◈ 재");

    // Ash names Lights in Quest_To_Continue, so its completion also adds and tracks Lights, with
    // no victory screen in between.
    quests().CompleteThisQuest("Ash");
    EXPECT_EQ(paid(), 75);   // the bonus for the level comes at the end of the story
    EXPECT_EQ(game.player()->MyUnitData->Current_EXP, 75);
    EXPECT_EQ(tracked(), &quest("Lights"));
    EXPECT_EQ(game.ui().Quest_C_Title_Message->text, "불");
    EXPECT_FALSE(game.ui().VictoryScreenDisplayed);
}

TEST_F(Quests, WhoeverHasDoneOneIsSentBackToTheMainRoad) {
    quests().AddThisQuest("Lights");
    quests().AddThisQuest("Dog");
    quests().AddThisQuest("Cup");
    // Tracks the newest, Cup. Finishing Dog then has to take the tracking off another side quest
    // and back to Lights, the main one still open.
    quests().TrackNewQuest();
    quests().CompleteThisQuest("Dog");
    EXPECT_EQ(tracked(), &quest("Lights"));
    EXPECT_TRUE(game.shows("Current_Quest_Displayer"));

    quests().TrackThisQuest(&quest("Cup"));
    quests().CompleteThisQuest("Lights");   // the end of that road
    EXPECT_EQ(tracked(), &quest("Cup"));
    EXPECT_FALSE(game.shows("Current_Quest_Displayer"));
}

// Of which an old hand learns less.
TEST_F(Quests, TheBannerNamesTheRewardItself) {
    game.player()->MyUnitData->Level = 25;
    quests().AddThisQuest("Dog");
    quests().CompleteThisQuest("Dog");
    // 40 for the quest and 3.3 percent of the 1000 needed: 40 + 33 = 73.
    EXPECT_FLOAT_EQ(paid(), 40 + 0.033f * 1000);
    EXPECT_LT(game.player()->MyUnitData->Current_EXP, paid());
}

TEST_F(Quests, TheEndOfAChapterWaitsForTheEndOfTheTalk) {
    quests().AddThisQuest("Lights");
    game.manager().PlayerIsTalking = true;
    // Saving is barred at once and allowed again after the payment, which doesn't wait for the
    // talk. Only the screens do.
    quests().CompleteThisQuest_Wait("Lights");
    EXPECT_FALSE(game.manager().CanSave);
    game.run(4);
    // 100 is the quest's own reward; the other 150 is the bonus at the end of this road.
    EXPECT_EQ(paid(), 250);
    EXPECT_TRUE(game.manager().CanSave);
    EXPECT_FALSE(game.shows("MyMSS"));
    EXPECT_FALSE(game.shows("ClickBlocker_PlayerLevel"));   // or the talk could not go on
    EXPECT_FALSE(game.shows("CompletedQuest_Alerter"));

    game.manager().PlayerIsTalking = false;
    // 0.4 seconds of silence are too short for the screen to appear, so the new talk has to put it
    // off again.
    game.run(0.4);
    game.manager().PlayerIsTalking = true;   // his last tap before the fade was for somebody
    game.run(4);
    EXPECT_FALSE(game.shows("MyMSS") || game.shows("ClickBlocker_PlayerLevel"));

    game.manager().PlayerIsTalking = false;
    game.manager().PauseGame();   // by a page that he opens in this moment
    game.run(4);
    EXPECT_FALSE(game.shows("MyMSS") || game.shows("ClickBlocker_PlayerLevel"));

    game.manager().ResumeGame();
    game.run(4);
    EXPECT_TRUE(game.shows("MyMSS"));
    // OnCompleteEvent_After_Continue hangs on this event, so Marker comes on when the player goes
    // on and not with the payment.
    game.manager().UE_AfterCon.invoke();
    EXPECT_TRUE(game.shows("Marker"));
}

TEST_F(Quests, WhoWalksOffBetweenTwoChaptersIsToldWhereItGoesOn) {
    // Sets the flags by hand, so no completion runs and Home, the Meanwhile of Road2, is left for
    // the manager to add in its own time.
    quest("Road2").Activated = quest("Road2").Completed = true;
    game.manager().PlayerIsTalking = true;
    game.run(60);
    EXPECT_FALSE(quest("Home").Activated) << "perhaps this talk is the next chapter";
    game.manager().PlayerIsTalking = false;
    game.run(30);
    EXPECT_EQ(tracked(), &quest("Home"));
    EXPECT_EQ(game.ui().CQ_Detail->text, "집에서 누가 기다린다.");
    // Dog is the Later_Quest of Home. Adding it changes the text on screen to Quest_Desc_Later
    // within the call.
    quests().AddThisQuest("Dog");
    EXPECT_EQ(game.ui().CQ_Detail->text, "개도 기다린다.");
}

TEST_F(Quests, NothingOfTheOldGameEndsInTheNextOne) {
    quests().AddThisQuest("Lights");
    quests().AddThisQuest("Dog");
    quests().CompleteThisQuest("Lights");
    // Lights has been completed outright and Dog is still waiting, so both kinds of unfinished
    // business exist when the old game is dropped.
    quests().CompleteThisQuest_Wait("Dog");
    // Flushing drops what is under way and the reset clears the flags. Without the flush, the
    // waiting completion could end the Dog of the next game during the five seconds below.
    game.manager().FlushALLQuest();
    quests().ResetQuests();
    quests().AddThisQuest("Dog");
    game.run(5);
    EXPECT_FALSE(game.shows("MyMSS"));
    EXPECT_FALSE(game.ui().VictoryScreenDisplayed);
    EXPECT_FALSE(quest("Dog").Completed);
    EXPECT_TRUE(game.manager().CanSave);
    EXPECT_FALSE(game.shows("ClickBlocker_PlayerLevel"));
}

TEST_F(Quests, TheDeadArePaidOnceAndWhenTheyLive) {
    quests().AddThisQuest("Dog");
    game.player()->MyUnitData->Alive = false;
    quests().CompleteThisQuest("Dog");
    // Asked twice while he is dead: neither call may complete the quest yet, and it is made good
    // within 0.6 seconds of his return.
    quests().CompleteThisQuest("Dog");
    game.run(1);
    EXPECT_FALSE(quest("Dog").Completed);
    game.player()->MyUnitData->Alive = true;
    game.run(0.6);
    EXPECT_TRUE(game.shows("Marker"));
    // Marker is put out again so that a second run of the completion event would show. Completing
    // a finished quest must not cause one.
    game.object("Marker")->setOn(false);
    quest("Dog").Complete();
    game.run(1);
    EXPECT_FALSE(game.shows("Marker"));
}

TEST_F(Quests, ANewVersionTakesThePlaceOfTheOldOne) {
    quests().AddThisQuest("Road");
    // No Quest_To_Continue links the two, but they share the name 길, and adding the second is
    // enough to retire the first.
    quests().AddThisQuest("Road2");
    EXPECT_TRUE(quest("Road").Converted);
    EXPECT_EQ(tracked(), &quest("Road2"));
    // Whatever ends next, nobody is sent back to the replaced one.
    quests().FailThisQuest("Road2");
    quests().AddThisQuest("Dog");
    // Completing Dog looks for a main quest to return to. Road is converted and Road2 has failed,
    // so the tracking ends empty.
    quests().CompleteThisQuest("Dog");
    EXPECT_FALSE(tracked());
    EXPECT_FALSE(game.shows("Current_Quest_Displayer"));
}

TEST_F(Quests, TrackingFromTheAlertOpensTheLogOnlyInPlay) {
    game.manager().myData->NewQuestTutorialDone = true;
    quests().AddThisQuest("Ash");
    quests().AddThisQuest("Dog");
    game.manager().PlayerIsTalking = true;
    // Tracking changes even during a talk; only the opening of the log is left out.
    quests().TrackNewQuest();
    EXPECT_EQ(tracked(), &quest("Dog"));
    EXPECT_FALSE(game.shows("QL"));
    game.manager().PlayerIsTalking = false;
    quests().TrackNewQuest();
    EXPECT_TRUE(game.shows("QL"));
    EXPECT_EQ(game.ui().QL->Current_Focused_Quest, &quest("Dog"));
    game.ui().Close_QL();
    EXPECT_FALSE(game.shows("Menu"));   // nobody has asked for it
}

}  // namespace
