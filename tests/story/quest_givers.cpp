// Those who hand out quests: what they offer at which point of the story.
#include "core/saves/game_data.h"
#include "story/quests/jennifer.h"
#include "story/quests/rose.h"
#include "story/quests/sister.h"
#include "story/scenes/field_hospital.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

#include <cmath>

namespace {

// Checks what each quest giver says or offers at a given point of the story. The fixture builds
// one scene with a player, a giver and a sister, and puts five story scripts on a single object,
// all of them using the same giver. A test fetches one script, sets quest flags or saved data by
// hand, calls the script and compares the name of the conversation that results. State builds up
// within a test, so the later steps also show which condition wins over the earlier ones.
struct QuestGivers : testing::Test, ScreenGame {
    QuestGivers() : ScreenGame("player; giver at 0.5 team 1; sister at 1 team 1") {
        // Each talk is an object of its own, and its name is what the tests compare: "Busy" in
        // this list is the "Busy" that heard() returns.
        for (const char* talk : {"Busy", "Report", "Rest", "Failure", "Poor", "SoldOut", "Waits", "First", "Second", "Asks", "Alone", "Reunion", "Grief"})
            add(std::string("- ") + talk + "\n    Conversation  Conv = [{Context = \"...\"}]");
        // The tests find a quest by its Quest_ID, not by the object names A to H. The two death
        // events of SisterScript lead back to methods on the same Scripts object.
        add(R"(
            - Quests
                QuestManager
                - A
                    Quest  Quest_ID = Return, Quest_Name = "a", Quest_Desc = "a"
                - B
                    Quest  Quest_ID = Rose1, Quest_Name = "b", Quest_Desc = "b", isRoseQuest = true
                - C
                    Quest  Quest_ID = Rose1_2, Quest_Name = "c", Quest_Desc = "c", isRoseQuest = true
                - D
                    Quest  Quest_ID = Rose2, Quest_Name = "d", Quest_Desc = "d", isRoseQuest = true
                - E
                    Quest  Quest_ID = Rose2_2, Quest_Name = "e", Quest_Desc = "e", isRoseQuest = true
                - F
                    Quest  Quest_ID = Sis, Quest_Name = "f", Quest_Desc = "f"
                - G
                    Quest  Quest_ID = Sis2, Quest_Name = "g", Quest_Desc = "g"
                - Bag
                    Quest  Quest_ID = Medic, Quest_Name = "m", Quest_Desc = "m"
                - H
                    Quest  Quest_ID = Errand, Quest_Name = "h", Quest_Desc = "h", isRadiant = true
            - Scripts
                JenniferIntroduceScript  Jennifer = giver, AlreadyConv = Busy, CompleteConv = Report, NotYet = Rest, YouFailed = Failure
                RoseQuestScript  Rose = giver, No_MoneyConv = Poor, I_Don_Have_Any = SoldOut, Already = Waits, Rumor1_Start = First, Rumor2_Start = Second
                JosephScripter  Joseph = giver, Jeina = sister, StartConv = Asks, FailConv = Alone, CompleteConv = Reunion
                NG_Script  NG = giver, AfterConv = Asks, AfterPos = sister
                SisterScript  Guard = giver, Jeina = sister, You_Killed_Him = Grief, UE_OnGuardDeath = Scripts.OnGuardDeath, UE_OnJeinaDeath = Scripts.OnJeinaDead
        )");
        frame();
    }
    Object& sister() { return unit("sister")->object(); }
    // The result is dereferenced at once, so the id must be one of those in the scene above.
    Quest& quest(const char* id) { return *QuestManager::instance->QueryThisQuest(id); }
    GameData& data() { return *manager().myData; }
    template <class Script> Script& script() { return *get<Script>("Scripts"); }
    // Returns the name of the open conversation, or "" if nobody talks, and closes it. Without the
    // closing, the next check could read an old talk as a new one. The name is taken first, while
    // the conversation is still the current one.
    std::string heard() {
        if (!manager().PlayerIsTalking) return "";
        const std::string talk = ui().Current_Conv->name();
        ui().EndConversation();
        return talk;
    }
};

}  // namespace

TEST_F(QuestGivers, JenniferGivesThreeErrandsAtAStretch) {
    JenniferIntroduceScript& jennifer = script<JenniferIntroduceScript>();
    UnitData& player = *this->player()->MyUnitData;
    jennifer.CheckAlready();
    EXPECT_EQ(heard(), "");

    // Three errands done and the last one just now: she asks for a rest. With a date long past the
    // pause is over, and the check itself has to set the count back to 0.
    player.RadiantQuestFinishedTime = manager().RecordCurrentTime();
    player.RadiantQuestFinishedNum = 3;
    jennifer.CheckAlready();
    EXPECT_EQ(heard(), "Rest");
    player.RadiantQuestFinishedTime = "2020-01-01 00:00:00";
    jennifer.CheckAlready();
    EXPECT_EQ(heard(), "");
    EXPECT_EQ(player.RadiantQuestFinishedNum, 0);

    // The errand goes straight into the list of enabled quests, and that is enough for her to call
    // the player busy.
    manager().Enabled_Quests.push_back(QuestManager::instance->QueryThisQuest("Errand"));
    jennifer.CheckAlready();
    EXPECT_EQ(heard(), "Busy");
    quest("Return").Activated = true;
    jennifer.CheckAlready();
    EXPECT_EQ(heard(), "Report");
    // Return is still activated here, so a failure goes before a report. The test never clears the
    // flag: CheckAlready must use it up, or the last call would say "Failure" again.
    data().PlayerFailedVIPQuest = true;
    jennifer.CheckAlready();
    EXPECT_EQ(heard(), "Failure");
    jennifer.CheckAlready();
    EXPECT_EQ(heard(), "Report") << "a failure is told once";
}

TEST_F(QuestGivers, RoseSellsEachRumourOnce) {
    RoseQuestScript& rose = script<RoseQuestScript>();
    float& water = player()->MyUnitData->Current_Water;
    // Joins what she says with whether water was taken, so "Poor" without ", paid" also proves
    // that a refusal costs nothing.
    const auto buy = [&] {
        const float before = water;
        rose.MoneyCheck();
        return heard() + (water < before ? ", paid" : "");
    };
    water = 29999;
    EXPECT_EQ(buy(), "Poor");
    // The water isn't topped up again: what the first rumour leaves of 100000 must still pay for
    // the second.
    water = 100000;
    EXPECT_EQ(buy(), "First, paid");
    quest("Rose1").Activated = true;
    EXPECT_EQ(buy(), "Waits") << "he hasn't been there yet";
    // With the first errand completed and its follow-up activated, she moves on from "Waits" to
    // the next rumour.
    quest("Rose1").Completed = quest("Rose1_2").Activated = true;
    EXPECT_EQ(buy(), "Second, paid");
    quest("Rose2").Activated = quest("Rose2").Completed = quest("Rose2_2").Activated = true;
    EXPECT_EQ(buy(), "SoldOut");
}

TEST_F(QuestGivers, JosephKnowsWhatBecameOfHisSister) {
    JosephScripter& joseph = script<JosephScripter>();
    // Switched off beforehand, so that finding her active at the reunion proves that Install has
    // brought her back.
    sister().setOn(false);
    // Installs him anew and reads the talk he would open with. An empty Basic_Talk counts as
    // "nothing".
    const auto offers = [&] {
        joseph.Install();
        const Ref<Conversation> talk = unit("giver")->Basic_Talk;
        return talk ? talk->name() : "nothing";
    };
    EXPECT_EQ(offers(), "Asks");
    joseph.StartJosephQuest();
    EXPECT_EQ(offers(), "nothing");
    quest("Sis").Completed = quest("Sis2").Activated = true;
    EXPECT_EQ(offers(), "Reunion");
    EXPECT_TRUE(sister().isActive());
    quest("Sis2").Completed = true;
    EXPECT_EQ(offers(), "nothing");
    // Sis2 is still completed, which alone gave "nothing" a moment ago, so her death outweighs the
    // finished quest.
    data().Jeina_Is_Dead = true;
    EXPECT_EQ(offers(), "Alone");
    data().JosephBadEnding = true;
    joseph.Install();
    EXPECT_FALSE(unit("giver")->object().isActive());
}

TEST_F(QuestGivers, JeinaSpeaksOverHerCookIfSheStillCan) {
    SisterScript& camp = script<SisterScript>();
    QuestManager::instance->QueryThisQuest("Sis")->Activated = true;
    camp.StartFight_JeinaIsEnemy();
    EXPECT_EQ(unit("giver")->MyUnitData->Team, unit("sister")->MyUnitData->Team) << "they don't fight each other";
    // The event is fired by hand and the guard isn't marked dead, which lets the same event be
    // fired again below, once she can no longer answer.
    unit("giver")->OnDeathEvent.invoke();
    EXPECT_EQ(heard(), "Grief");
    unit("sister")->MyUnitData->Alive = false;
    unit("sister")->OnDeathEvent.invoke();
    EXPECT_TRUE(quest("Sis").Failed && data().Jeina_Is_Dead);
    unit("giver")->OnDeathEvent.invoke();
    EXPECT_EQ(heard(), "");
}

TEST_F(QuestGivers, NightingaleComesForHerBagBesideThePlayerAndNotInHim) {
    quest("Medic").Activated = true;
    script<NG_Script>().Install();
    EXPECT_GT(std::abs(unit("giver")->position().x - player()->position().x), 0.1f);
    // Activated stays true, so Completed must take precedence. AfterPos is the sister, who stands
    // at 1, while the giver began at 0.5.
    quest("Medic").Completed = true;
    script<NG_Script>().Install();
    EXPECT_NEAR(unit("giver")->position().x, 1, 0.01f) << "she waits where she belongs";
}
