// The scrap town's sides, and the man behind the steel door.
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "engine/core/object.h"
#include "story/quests/steve.h"
#include "story/scenes/scrap_town.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/cages.h"

#include <tuple>

namespace {

// Plays the scrap town before, during and after its war, along with the townspeople's talk and the
// mercenary Steve. TownGame gives each scene the same two quests, and the test then adds a town, a
// cage or a deal with just the links it needs. Most of the outcome is read from sides, positions,
// quest flags and the open conversation. Conditions such as quest state or the loading flags are
// set before the script is called or time runs, because the scripts decide by them.
constexpr const char* the_errands = R"(
    - Errands
        QuestManager  VavizIduzMissionsToFail = [Murder], ALL_Quests = [Murder, Steve1]
        - Murder
            Quest  Quest_ID = Murder, Quest_Name = "...", Quest_Desc = "..."
        - Steve1
            Quest  Quest_ID = Steve1, Quest_Name = "...", Quest_Desc = "..."
)";

class TownGame : public ScreenGame {
public:
    // The quests come before whatever the test adds, so that a script added later finds a
    // QuestManager already there.
    explicit TownGame(std::string_view people) : ScreenGame(people) {
        add(the_errands);
        frame();
    }
    // Looks for the object by name, which works because each quest object here is named like its
    // Quest_ID.
    bool hasFailed(std::string_view quest) { return get<Quest>(quest)->Failed; }
};

}  // namespace

TEST(ScrapTown, InWarAHackedMachineStaysAFriendAndNobodyIsUntouchable) {
    TownGame game("player; soldier at 1 team 1; turret at 1.5 team 1; debtor at 2");
    game.add(R"(
        - Town
            Scene05_Script  GSUUnits = [soldier, turret], Slaves = [debtor]
    )");
    // Soldier and turret are both listed in GSUUnits. Being a robot while the defence is scrambled
    // is what keeps the turret on team 1 as the soldier goes over to 2.
    game.unit("turret")->isRobot = true;
    game.unit("soldier")->isGhost = true;   // kept out of another fight
    game.manager().myData->VavizIduzDefenseScrambled = true;
    // Taken on first, so that there is a running quest to fail. It is the one listed in
    // VavizIduzMissionsToFail.
    QuestManager::instance->AddThisQuest("Murder");

    game.get<Scene05_Script>("Town")->GSU_Turn_Hostile();
    EXPECT_EQ(game.sideOf("soldier"), 2);
    EXPECT_EQ(game.sideOf("turret"), 1);
    EXPECT_EQ(game.sideOf("debtor"), 1);
    for (const char* one : {"soldier", "debtor"}) EXPECT_FALSE(game.unit(one)->isGhost) << one;
    EXPECT_TRUE(game.manager().myData->Hostile_With_GSU);
    EXPECT_TRUE(game.hasFailed("Murder"));
}

TEST(ScrapTown, AtTheFeastTheFallenLieWhereTheyFell) {
    TownGame game("player; soldier at 1 team 2; fallen at 1.5 team 2");
    game.add(R"(
        - Line
        - Town
            Scene05_Script  GSUUnits = [soldier, fallen], CheeringCrowed_Survivors = Line
    )");
    // Marked dead while his object stays on. The feast must clear away the living soldier and
    // leave this one lying.
    game.unit("fallen")->MyUnitData->Alive = false;
    game.get<Scene05_Script>("Town")->CreateCrowed();
    EXPECT_FALSE(game.unit("soldier")->object().isOn());
    EXPECT_TRUE(game.unit("fallen")->object().isOn());
}

// It shut between the two, and he ran against it until the machine was scrap.
TEST(ScrapTown, TheCompanionIsInTheYardWhenItsWallShuts) {
    TownGame game("player; friend at -0.8 team 1; machine at 1.3 team 2");
    game.addTalks({"ItTurnsSlowly"});
    game.add(R"(
        - RightWall  at -0.5 0  off
        - Yard  at 1.25 0
        - Town
            Scene05_Script  Warmachine = machine, RightWall = RightWall, WarmachineNewPot = Yard, WarmachineConv = ItTurnsSlowly
    )");
    // This is how the script knows whom to fetch. The friend at -0.8 is 0.3 beyond the wall at
    // -0.5, and the Yard at 1.25 is on the other side of it.
    thePlayer()->Current_Companion = game.unit("friend");
    game.get<Scene05_Script>("Town")->EnableRightWall();
    EXPECT_GT(game.unit("friend")->position().x, -0.5f);
}

TEST(ScrapTown, NobodyLeavesBeforeTheGuardHasSeenTheBrokenLock) {
    TownGame game("player; guard at 2 team 1; brother at 1 team 1");
    game.addTalks({"NotACustomer"});
    game.add(R"(
        - Town
            Scene05_Script
        - Lock
        - Cage
            SlaveCage  UnitToFree = [brother], Guard = guard, OnFreeConv = NotACustomer, FreeTrigger = Lock, MySceneScript = Town
    )");
    // Opening the cage only begins the scene. Saving is barred at once, and within 2.1 seconds the
    // guard speaks; a game saved in between would keep the brother free and the guard unaware.
    game.get<SlaveCage>("Cage")->CageOpened();
    EXPECT_FALSE(game.manager().CheckCanSave());
    game.run(2.1f);
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("NotACustomer"));
    // The broken lock also sets the town against the player, and by now no effect may be left
    // pending.
    EXPECT_TRUE(soFar().Hostile_With_GSU);
    EXPECT_FALSE(game.manager().EffectIsDue);
}

// They stand wherever they like, but not in Maru, in a merchant or in each other.
TEST(ScrapTown, TheFreeStandInNobody) {
    // The square is 0.4 wide, and four people more than 0.1 apart take up over 0.3 of it, so
    // places drawn blindly would hardly ever pass. The seller at 0.3 stands just beside it.
    TownGame game("player at 9; carter at 3 team 1; singer at 4 team 1; tailor at 5 team 1; reader at 0 team 1; seller at 0.3 team 1");
    // Off until the liberation: CheckGSUStatus has to switch him on, and the others must keep
    // clear of him too.
    game.unit("seller")->object().setOn(false);
    game.add(R"(
        - Square
            RandArea  MyBox = self
            Collider  size = [0.4, 1], trigger = true
        - Town
            Scene05_Script  FreedSlaves = [carter, singer, tailor, reader], Merchants_AfterLiberation = [seller], RandomArea = Square
    )");
    // Both must be true before the call: the town is free, and its units are ready to be placed.
    soFar().VaviziduzLiberated = SceneLoader::instance->UnitsReady = true;
    game.get<Scene05_Script>("Town")->CheckGSUStatus();
    EXPECT_TRUE(game.unit("seller")->object().isOn());
    const std::vector<std::string> people{"carter", "singer", "tailor", "reader", "seller"};
    // Comparing the names takes each pair once and nobody with himself: five people make ten
    // pairs.
    for (const std::string& one : people)
        for (const std::string& other : people)
            if (one < other) EXPECT_GT(std::abs(game.unit(one)->position().x - game.unit(other)->position().x), 0.1f) << one << " and " << other;
}

// After the war and with the rain others come, when everybody has found his place.
TEST(ScrapTown, TheFreeMakeRoomForWhoeverComesLater) {
    TownGame game("player at 9; carter at 3 team 1; singer at 4 team 1; tailor at 5 team 1; reader at 0 team 1; rain at 8 team 1");
    game.add(R"(
        - Square
            RandArea  MyBox = self
            Collider  size = [1, 1], trigger = true
        - Town
            Scene05_Script  FreedSlaves = [carter, singer, tailor, reader], RandomArea = Square
    )");
    soFar().VaviziduzLiberated = SceneLoader::instance->UnitsReady = true;
    game.get<Scene05_Script>("Town")->CheckGSUStatus();
    // Put exactly where the carter stands, so that the two overlap for certain, wherever the first
    // round has placed him. She isn't among the FreedSlaves, yet SpreadOut must part them.
    game.unit("rain")->object().setPosition(game.unit("carter")->position());
    game.get<Scene05_Script>("Town")->SpreadOut();
    EXPECT_GT(std::abs(game.unit("rain")->position().x - game.unit("carter")->position().x), 0.1f);
}

TEST(TownTalk, IsAboutWhatThePlayerDidOnceItIsOver) {
    // Killed or not, over or not, and the remark that follows. As long as the quest isn't over,
    // neither deed is spoken of.
    const std::tuple<bool, bool, std::string> evenings[] = {{false, false, ""}, {true, false, ""}, {false, true, "She waved."}, {true, true, "Her barrel leaks."}};
    for (const auto& [isDead, isOver, remark] : evenings) {
        TownGame game("player; Ann at 1 team 1");
        game.manager().myData->PlayerKilledTanya = isDead;
        game.get<Quest>("Murder")->Completed = isOver;
        // Both listen to the same deed and the same quest, and Undone turns the condition round.
        // With the quest over exactly one of them adds its words: "Her barrel leaks." if she was
        // killed, "She waved." if not.
        game.add(R"(
            - Killed
                PeopleRemember  Deed = PlayerKilledTanya, Quest_ID = Murder, People = [Ann], Words = ["Her barrel leaks."]
            - Spared
                PeopleRemember  Deed = PlayerKilledTanya, Undone = true, Quest_ID = Murder, People = [Ann], Words = ["She waved."]
        )");
        // Set after the quest and the remarks are in place; the second that follows gives them
        // time to reach her.
        SceneLoader::instance->SceneLoadingCompleted_After = true;
        game.run(1);
        const std::vector<Ref<StringData>>& remarks = game.unit("Ann")->IdleChat;
        EXPECT_EQ(remarks.empty() ? "" : remarks.back()->text, remark);
    }
}

TEST(TownTalk, ForgetsWhatIsNoLongerTrue) {
    for (const bool hasRained : {false, true}) {
        TownGame game("player; Ann at 1 team 1");
        game.get<Quest>("Murder")->Completed = hasRained;
        // No deed is named here, so the quest alone decides. NothingElse makes the new words
        // replace the old ones, and UE runs only if they are spoken.
        game.add(R"(
            - Usual
                StringData  text = "It never rains."
            - Rain
                PeopleRemember  Quest_ID = Murder, NothingElse = true, People = [Ann], Words = ["It rained."], UE = Sunshade.off
            - Sunshade
        )");
        game.unit("Ann")->AddIdleChat(game.get<StringData>("Usual"));
        SceneLoader::instance->SceneLoadingCompleted_After = true;
        game.run(1);
        const std::vector<Ref<StringData>>& remarks = game.unit("Ann")->IdleChat;
        // One remark in either case: the usual one stays alone before the rain, and afterwards it
        // must be gone, not merely joined by the new one.
        ASSERT_EQ(remarks.size(), 1u);
        EXPECT_EQ(remarks.front()->text, hasRained ? "It rained." : "It never rains.");
        EXPECT_EQ(game.object("Sunshade")->isOn(), !hasRained);
    }
}

TEST(SteveTheMercenary, ComesForTwoThousandAndNotForLess) {
    // The two sides of the price: 1999 is one too little, and 2000 is just enough and leaves 0.
    for (const float water : {1999.f, 2000.f}) {
        TownGame game("player; Steve at 1 team 1");
        game.addTalks({"Hired", "TooLittle", "Offer"});
        game.add(R"(
            - Deal
                MercSteveScripter  Steve = Steve, HiredConv = Hired, NoMoneyConv = TooLittle, PurchaseOptionConv = Offer
        )");
        game.player()->MyUnitData->Current_Water = water;
        game.get<MercSteveScripter>("Deal")->SteveMoneyCheck();
        const bool comes = water >= 2000;
        EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>(comes ? "Hired" : "TooLittle"));
        EXPECT_EQ(game.player()->MyUnitData->Current_Water, comes ? 0 : water);
        // Once hired he has no talk of his own left. Turned down for lack of water, he keeps it,
        // so the player can come back with more.
        EXPECT_EQ(bool(game.unit("Steve")->Basic_Talk), !comes);
    }
}

TEST(SteveTheMercenary, WhoSoldHimPlugsTheHolesForNothing) {
    TownGame game("player; Steve at 1 team 1; Raider at 2 team 1");
    // The raider also serves as Walker, Runner and Ghoul, so whatever comes out of the holes is
    // modelled on a unit that is in the scene.
    game.add(R"(
        - Town
            Scene05_Script
        - Holes
            MercSteveScripter  Steve = Steve, Raider1 = Raider, GSUScript = Town, DoorToUse = Gate, Marker1 = One, Marker2 = Two, BlockedImage1 = Board1, BlockedImage2 = Board2
                SummonPoint1 = One, SummonPoint2 = Two, Walker = Raider, Runner = Raider, Ghoul = Raider
        - Gate  use SlidingDoor
            Door  MyDoorData.ID = Gate
        - One
        - Two
        - Board1  off
        - Board2  off
    )");
    MercSteveScripter& holes = *game.get<MercSteveScripter>("Holes");
    holes.StartSteveQuest();
    // Saving is barred as soon as the defence begins.
    EXPECT_FALSE(game.manager().CheckCanSave());
    holes.HoleBlocked_1();
    // The order is the point: he is betrayed between the two holes. When the second is plugged,
    // which would otherwise finish the work, the quest must stay failed and not be completed as
    // well.
    holes.ALL_ATTACK_STEVE();
    holes.HoleBlocked_2();
    EXPECT_TRUE(game.hasFailed("Steve1"));
    EXPECT_FALSE(game.get<Quest>("Steve1")->Completed);
}
