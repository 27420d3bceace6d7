// The doctor's cave, and the Queen behind the third door.
#include "combat/deeds.h"
#include "core/saves/scene_records.h"
#include "core/scenes/scene_manager.h"
#include "engine/animation/animator.h"
#include "engine/drawing/particles.h"
#include "items/item_data.h"
#include "story/bosses/cyrus.h"
#include "story/bosses/hive_queen.h"
#include "story/bosses/mando.h"
#include "story/scenes/hive_landlord.h"
#include "story/scenes/no_crossing_post.h"
#include "story/scenes/outlaw_rest.h"
#include "tests/support/launch_test.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"
#include "world/encounters/spawning.h"
#include "world/environment/door.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

#include <tuple>

namespace {

// Follows the later story through a landlord, a post with lids, the doctor's cave, the town of
// Tarsus and the hive of the Queen. Cave, Tarsus and Hall are small scenes with one script, a few
// units and the quests it asks about. HerOwnHall instead launches the real scene, for what depends
// on travelling and on real fights. Calling Install again plays the part of coming back to a
// place, so many tests change a quest or a life between two such calls.
TEST(Landlord, HoldsOutHisHandUntilHeIsPaid) {
    TestGame game("player; landlord use Mencoroach at 0.5 team 1");
    game.add("- Rent\n    Mencoroach_Scripty  ThisMC = landlord");
    const Unit& landlord = *game.unit("landlord");
    // Half a second lets the animator change over before its state is read. The states are only
    // compared with each other, so their names don't matter here.
    const auto act = [&] {
        game.run(0.5);
        return landlord.MyAnimator->playing().state;
    };
    const std::string_view before = act();
    game.get<Mencoroach_Scripty>("Rent")->DoClaimAnimation();
    EXPECT_NE(act(), before);
    game.get<Mencoroach_Scripty>("Rent")->StopClaimAnimation();
    EXPECT_EQ(act(), before);
}

// The last post: whoever only walks over the lids is spared, however slowly.
TEST(PostLids, DropWhoeverStandsOnOne) {
    ScreenGame game;
    game.add(R"(
        - Lids
            Door  MyDoorData.ID = Lids, MyAnimator = self
            Animator  motion = PostLids
            - Lid1
                Animator  motion = PostLid
        - OnLid  at 5 0  layer 19
            Collider  size = [0.4, 2], trigger = true
            PostLid  Lids = Lids, MyAnimator = Lid1
    )");
    Unit& player = *game.player();
    const auto opens = [&] { return game.get<Door>("Lids")->MyDoorData->Opend; };
    // Sets the player down and lets him stand there. The trigger at 5 is 0.4 wide and so reaches
    // from 4.8 to 5.2, while 4 is well outside.
    const auto step = [&](float x, double seconds) {
        player.object().setPosition({x, 0, 0});
        game.run(seconds);
    };
    // Two seconds make the lid give without opening, and stepping off lets it come back up. Four
    // seconds without a break open it.
    step(5, 2);
    EXPECT_EQ(game.get<Animator>("Lid1")->integer("AnimInt"), 1) << "one sees it give";
    step(4, 2);
    EXPECT_EQ(game.get<Animator>("Lid1")->integer("AnimInt"), 0);
    EXPECT_FALSE(opens());
    step(5, 4);
    EXPECT_TRUE(opens());
}

struct Cave : ScreenGame {
    // The doctor and his patient share team 3 and the thief is on 2, so a change of sides can be
    // told apart from one that takes everybody.
    Cave() : ScreenGame("player; doctor at 1 team 3; patient at 2 team 3; thief at 3 team 2") {
        addQuests({"Tarsus9", "Revolution", "Revolution3", "ThirdPyramid2"});
        // Both talks start switched off, so a talk that is on was switched on by the script. Beds
        // serves as the meeting point and as the place where the reinforcements get up.
        add(R"(
            - FirstTalk  off
            - LastTalk  off
            - Beds  at 2 0
            - Cave
                TarsusScript2Cave  DocMando = doctor, MandoFirstConvTrigger = FirstTalk, MandoRevCompleteConvTrigger = LastTalk, TP_Point = Beds, Reinf_Pot = Beds
                    AntiDot = AntiDot, ReinforcementList = [Zombie, Zombie, Zombie]
        )");
        frame();
        manager().Real_Mando = unit("thief");   // anybody who isn't hired
        QuestManager::instance->AddThisQuest("Tarsus9");
    }
    TarsusScript2Cave& script() { return *get<TarsusScript2Cave>("Cave"); }
};

struct Tarsus : ScreenGame {
    Tarsus() : ScreenGame("player; jackson at 1 team 1") {
        addQuests({"Tarsus6", "Tarsus8", "Tarsus10", "Revolution", "Revolution2", "Revolution3", "ThirdPyramid", "ThirdPyramid0", "ThirdPyramid2"});
        add(R"(
            - Vent
            - Town
                TarsusScript  AirbentInstallTrigger = Vent
                SceneManager
        )");
        frame();
        manager().Jackson_Real = unit("jackson");
    }
    // Stands for walking into the town. It may be called repeatedly in one game, and the script
    // must decide anew each time.
    void enter() { get<TarsusScript>("Town")->Install(); }
};

struct Hall : ScreenGame {
    // The Queen has two bodies: the monster who fights first and the woman inside her, who waits
    // three units away.
    Hall() : ScreenGame("player; monster at 1 team 3; woman at 4 team 3") {
        addQuests({"ThirdPyramid4"});
        addTalks({"Steps"});
        add(R"(
            - Brood  use QueensBrood  at 40 0
            - Middle
            - Hall
                HiveScript  Queen = monster, Queen_Inside = woman, QueenConv = Steps, BetrayalConvPot = Middle, Reinforcement_RES1 = Brood, Reinforcement_RES2 = Brood
        )");
        frame();
    }
    HiveScript& script() { return *get<HiveScript>("Hall"); }
    // Sets the health of whoever is the Queen at that moment, straight away and without a blow, so
    // no reaction to damage is involved.
    void hurt(float share) { script().Queen->MyUnitData->Current_HP = script().Queen->Current_Max_HP * share; }
};

struct HerOwnHall : LaunchTest {
    HerOwnHall() { beginIn("Scene36_Hive"); }
    // Strikes with far more damage than anyone withstands, waits for what follows the death and
    // returns the experience gained. The player must be at level 1 beforehand. After a rise in
    // level the difference would mean nothing, so the amount needed for a level is returned
    // instead; callers only ask whether it is zero.
    float fells(Ref<Unit> queen) {   // the experience that it brings
        const UnitData& player = *game().PlayerUnit->MyUnitData;
        const float before = player.Current_EXP;
        hurt(queen, 1'000'000, game().PlayerUnit);
        world.run(4);
        return player.Level > 1 ? player.Needed_EXP : player.Current_EXP - before;
    }
};

}  // namespace

TEST(DoctorsCave, HisFriendsTurnToTheVent) {
    Cave game;
    game.script().AlliedWithMando();
    // The alliance also makes the next quest the tracked one.
    EXPECT_EQ(game.manager().CurrentlyTrackingQuest, QuestManager::instance->QueryThisQuest("Revolution"));
    for (const char* friendly : {"doctor", "patient"}) EXPECT_EQ(game.sideOf(friendly), player_team) << friendly;
    EXPECT_EQ(game.sideOf("thief"), 2);
    game.script().Install();
    EXPECT_FALSE(game.object("FirstTalk")->isOn());   // the call is off for good
}

TEST(DoctorsCave, ADeadManReceivesNobody) {
    Cave game;
    game.script().Install();
    // The proof to the contrary: with the doctor alive, the same call switches the talk on. Only
    // his death makes the second call take it away.
    EXPECT_TRUE(game.object("FirstTalk")->isOn());
    game.unit("doctor")->MyUnitData->Alive = false;
    game.script().Install();
    EXPECT_FALSE(game.object("FirstTalk")->isOn());
}

TEST(DoctorsCave, HisPatientsGetUpSideBySide) {
    Cave game;
    game.script().SpawnReinforcement();
    const std::vector<Ref<Unit>>& patients = game.script().Spawned_Reinforcements;
    // Stops the test if the number is wrong, since the loop reads three entries.
    ASSERT_EQ(patients.size(), 3u);
    for (int i = 0; i < 3; ++i) {
        // Each gets up 0.05 further to the left of the beds at 2: at 1.95, 1.90 and 1.85. The
        // margin of 0.01 is too small to mistake one for the next.
        EXPECT_NEAR(patients[i]->position().x, 2 - 0.05f * (i + 1), 0.01f);
        EXPECT_EQ(patients[i]->MyUnitData->Team, 3);
    }
}

// She heard that he was given away, and asked whether he had paid for his bowl.
TEST(Mina, AsksWhereJackIsOnceThePlayerHasLostHim) {
    // She asks only if the player has left Tarsus and Jack isn't hired. Before that he may still
    // be there, and a hired Jack isn't lost.
    for (const auto& [hasLeftTarsus, isHired, isLost] : {std::tuple{false, false, false}, {true, true, false}, {true, false, true}}) {
        Tarsus game;
        game.addTalks({"AsAPresent", "WhereIsHe"});
        game.add("- Inn\n    OutlawStartScript  JackIsLost = WhereIsHe");
        if (hasLeftTarsus) game.manager().myData->NoNeedToLoadUnits = {"HJ_Scene"};
        game.unit("jackson")->MyUnitData->Companion_Unlocked = isHired;
        // Another talk is already open, so its staying open shows that she kept silent. When Jack
        // is lost, her question must take its place.
        game.get<Conversation>("AsAPresent")->StartThisConv();
        game.get<OutlawStartScript>("Inn")->LookForJack();
        EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>(isLost ? "WhereIsHe" : "AsAPresent")) << hasLeftTarsus << isHired;
    }
}

// Opened a second time, it would lock the player in: nobody is left whose fall ends that fight.
TEST(Tarsus, ItsVentIsShutAfterTheRevolution) {
    Tarsus game;
    // The same game goes on from the running revolution to the finished one, so the vent that was
    // on must be actively switched off.
    for (const bool isOver : {false, true}) {
        if (isOver) QuestManager::instance->CompleteThisQuest("Revolution");
        else QuestManager::instance->AddThisQuest("Revolution");
        game.enter();
        EXPECT_EQ(game.object("Vent")->isOn(), !isOver);
    }
}

TEST(Tarsus, ZovadeComesToWhomeverHisQuestSendsThere) {
    Tarsus game;
    game.manager().PlayerIsTalking = true;   // she waits
    // Both quests are given in the same game, one after the other. CanSave is the sign to watch:
    // it stays true with the first and turns false as soon as her scene has been set going by the
    // second.
    for (const char* quest : {"Revolution3", "ThirdPyramid0"}) {
        QuestManager::instance->AddThisQuest(quest);
        game.enter();
        EXPECT_EQ(game.manager().CanSave, quest == std::string("Revolution3")) << quest;
    }
}

// Her film would begin behind the curtain and never end, and nothing of the story could begin there any more.
TEST(Tarsus, ZovadeWaitsForTheEndOfAJourney) {
    Tarsus game;
    for (const char* done : {"Tarsus10", "ThirdPyramid"}) {
        QuestManager::instance->AddThisQuest(done);
        QuestManager::instance->QueryThisQuest(done)->Completed = true;
    }
    // While the journey lasts, eleven seconds aren't enough to finish her scene, and saving stays
    // barred. Once it is over the same time suffices, without entering again: the script has to
    // wait rather than give up.
    SceneManager::instance->SceneMoving = true;
    game.enter();
    game.run(11);
    EXPECT_FALSE(game.manager().CanSave);
    SceneManager::instance->SceneMoving = false;
    game.run(11);
    EXPECT_TRUE(game.manager().CanSave);
}

TEST(Tarsus, ItsStaffComeToCyrusWhereverHeFights) {
    ScreenGame game("player; cyrus at 1 team 2");
    game.add(R"(
        - Pantry  at 5 0
        - Town
            TarsusScript  Cyrus = cyrus, Re_Pot1 = Pantry, SpecialForce = ClubStaff, TeleFX = Vanishing
    )");
    game.get<TarsusScript>("Town")->SummonReinforcement_1();
    // Read with at(), which throws if nobody was summoned, instead of reaching past the end of the
    // list.
    const Ref<Unit> waiter = game.unit("cyrus")->MyMinions.at(0);
    game.run(8);
    // The Pantry is at 5 and Cyrus at 1, so being left of 3 means that the waiter has covered more
    // than half the way. There is nothing of the club in this scene that could guide him.
    EXPECT_LT(waiter->position().x, 3);
}

TEST(TheQueen, CallsForHelpOnceAtEachThreshold) {
    Hall game;
    game.script().QueenAttackPlayer();
    // Just above the threshold nothing may happen. At exactly 0.75 help is called, and the call
    // for 0.5 must not go out along with it.
    game.hurt(0.76f);
    game.run(3.1);
    EXPECT_FALSE(game.script().Queen_75_Triggered);
    game.hurt(0.75f);
    game.run(3);
    EXPECT_TRUE(game.script().Queen_75_Triggered);
    EXPECT_FALSE(game.script().Queen_50_Triggered);
    // Well below the half, without ever stopping at 0.5: a threshold that was skipped still
    // counts. The three seconds give the script time to notice.
    game.hurt(0.3f);
    game.run(3);
    EXPECT_TRUE(game.script().Queen_50_Triggered);
}

TEST(TheQueen, StepsOutOfTheMonster) {
    Hall game;
    game.script().QueenAttackPlayer();
    game.unit("monster")->MyUnitData->Alive = false;
    // From here on the script's Queen is the woman, and whatever reads Queen afterwards means her.
    // She has to be brought over from 4 to the monster's side.
    game.script().ResurrectQueenAndStartConv();
    const Ref<Unit> woman = game.unit("woman");
    EXPECT_EQ(game.script().Queen, woman);
    EXPECT_LT(std::abs(woman->position().x - game.unit("monster")->position().x), 1);
    EXPECT_TRUE(woman->MyUnitData->Alive);
    // She begins with half as much again as her maximum, for example 1500 of 1000. Limiting her
    // health to the maximum on the way would break this.
    EXPECT_FLOAT_EQ(woman->MyUnitData->Current_HP, woman->Current_Max_HP * 1.5f);
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("Steps"));
    EXPECT_FALSE(game.script().CRQ.running());
}

// It opened anew, and the water rose once more, whenever somebody came back.
TEST_F(HerOwnHall, WhoeverComesBackFindsTheEyeOpen) {
    HiveScript* hive = world.get<HiveScript>("HiveScript").get();
    hive->OpenTheEye();
    // A share below 1 means that the opening is still being played; at 1 the eye simply stands
    // open.
    const auto isOpening = [&] { return hive->TheEye->get<Animator>()->playing().share < 1; };
    world.run(0.1);
    EXPECT_TRUE(isOpening());
    // Saved before leaving, so that the opened eye is on record when the scene is built again.
    game().Save_Unit_Data();
    travel("Scene35_NCP");
    travel("Scene36_Hive");
    // Fetched anew, because the old pointer belongs to the scene that was left. The eye must be
    // there at once, without playing its opening a second time.
    hive = world.get<HiveScript>("HiveScript").get();
    EXPECT_TRUE(hive->TheEye->isActive());
    EXPECT_FALSE(isOpening());
}

TEST_F(HerOwnHall, TheQueenPaysOnceForBothHerLives) {
    HiveScript& hall = *world.get<HiveScript>("HiveScript");
    // Kept aside, since hall.Queen refers to the woman once the monster has fallen.
    const Ref<Unit> monster = hall.Queen;
    hall.QueenAttackPlayer();
    // The first death brings neither experience nor loot, as she isn't beaten yet.
    EXPECT_EQ(fells(monster), 0);
    EXPECT_FALSE(monster->Lootable);
    // If the Queen were still the monster, the second blow would hit the same body and prove
    // nothing.
    ASSERT_NE(hall.Queen, monster);
    UIManager::instance->EndConversation();   // nobody is hurt while she talks
    hall.GiveQueenAbility();
    // Both the experience and the loot come with the second death.
    EXPECT_GT(fells(hall.Queen), 0);
    EXPECT_TRUE(hall.Queen->Lootable);
}
