// The war for the town, from its first wave to its last talk, on a bare stage.
#include "buffs/buff.h"
#include "core/saves/game_data.h"
#include "core/scenes/scene_loader.h"
#include "story/cinematics/cinematic.h"
#include "story/cinematics/hologram.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/radar.h"
#include "world/encounters/invasion.h"
#include "world/encounters/retaliation.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

// The talks drive the war: their events call the invasion's methods by name. Reading the line of
// Begins summons the first force and its end starts the fight; the later talks summon on entering
// and start on ending. Kinds is switched off, so the people below it take no part themselves and
// only serve the invasion as its types of soldiers and friends. OfficerWasHere and the two
// goodbyes are marks that a talk switches on, for the tests to look at.
constexpr const char* stage = R"(
    - Quests
        QuestManager
        - War
            Quest  Quest_ID = Retaliation-WAR, Side = true, Quest_Name = "전쟁", Quest_Desc = "막는다."
    - GuideFilm  off
        Animator
        Cinematic  MyAnimator = self
    - Guide  use Human
        Unit  MyAI = None, MyUnitData.Team = 1
    - Projector
        Animator
        HologramProjector  MyAnimator = self, Projected_Unit = Guide, HologramLight = Beam
        - Beam
    - Kinds  off
        - Soldier  use Human
            Unit  MyAI = None, MyUnitData.Team = 12
        - Gun  use Human
            Unit  MyAI = None
        - Walker  use Human
            Unit  MyAI = None
        - Friend  use Human
            Unit  MyAI = None, isEseential = true
    - Commander  use Human  at 6 0  off
        Unit  MyAI = None, isGhost = true, MyUnitData.Team = 12
    - Townsman  use Human  at 3 0
        Unit  MyAI = None, MyUnitData.Team = 1
    - Square  at 0 0
    - West  at -5 0
    - FarWest  at -6 0
    - East  at 5 0
    - Poison
        Buff  Duration = 60, Can_Not_Stack = true
    - WetPowder
        Buff  Duration = 60, Can_Not_Stack = true
    - Invasion
        Retaliation_Invasion  SupremeCommander = Commander, Invader_Type1 = Soldier, Mortar = Gun, Robot1 = Walker, WARMACHINE = Walker, Officer_OB = Friend
            BobbyB_OB = Friend, Raider = Friend, PeopleToRunaway = [Townsman], FoodPoisoned_Debuff = Poison, WeaponDestroyed_Debuff = WetPowder
            StartPos = Square, ComapnionPos = Square, CommanderPos = West, InvaderSpawnPoint = West, InvaderSpawnPoint2 = FarWest
            ReinfocementPos1 = East, ReinfocementPos2 = East, Officer_FianlPos = East, King_FianlPos = East
            InvasionStartConv = Begins, SecondArmyConv = Second, Hidden_Officer = OfficerCame, ThirdArmyConv = Third, Hidden_KINGS_ARRIVAL = KingCame
            FinalInvasionConv = Last, Final_Conv = Won, OfficerLastConv = OfficerLeaves, BobbyBLastConv = KingLeaves
    - Talks
        - Begins
            Conversation  Conv = [{Context = "온다.", OnReadEvent = Invasion.Summon_InvasionForce1}], OnEndEvent = Invasion.StartFirstInvasion
        - Second
            Conversation  Conv = [{Context = "또."}], OnEnterEvent = Invasion.Summon_SecondArmy, OnEndEvent = Invasion.StartSecondInvasion
        - OfficerCame
            Conversation  Conv = [{Context = "휴가."}], OnEnterEvent = OfficerWasHere.on
        - Third
            Conversation  Conv = [{Context = "또."}], OnEnterEvent = Invasion.Summon_ThirdArmy, OnEndEvent = Invasion.StartThirdInvasion
        - KingCame
            Conversation  Conv = [{Context = "내 몫!"}]
        - Last
            Conversation  Conv = [{Context = "또."}], OnEnterEvent = Invasion.Summon_FinalArmy, OnEndEvent = Invasion.StartFinalInvasion
        - Won
            Conversation  Conv = [{Context = "끝."}], OnEndEvent = Invasion.AfterFinalConv
        - OfficerLeaves
            Conversation  Conv = [{Context = "간다."}], OnEnterEvent = OfficerSaidGoodbye.on
        - KingLeaves
            Conversation  Conv = [{Context = "간다!"}], OnEnterEvent = KingSaidGoodbye.on
    - OfficerWasHere  off
    - OfficerSaidGoodbye  off
    - KingSaidGoodbye  off
)";

// Puts up the stage and hands its guide, her film and her projector to the manager. That must
// happen before a test calls Check, as listen ends the film through the manager's ZovadeCinematic.
struct WarGame : ScreenGame {
    WarGame() {
        add(stage);
        // Whatever went wrong while the stage was read shows up here, before a later check fails
        // for a less obvious reason.
        EXPECT_EQ(problems, "");
        manager().Universal_Zovade = unit("Guide");
        manager().ZovadeCinematic = get<Cinematic>("GuideFilm");
        manager().Universal_Zovade_Projector = get<HologramProjector>("Projector");
        manager().Cheat_I_TAKE_NO_DMG = true;
        frame();
    }
    GameData& data() { return *manager().myData; }
    Retaliation_Invasion& war() { return *get<Retaliation_Invasion>("Invasion"); }
    Quest& quest() { return *QuestManager::instance->QueryThisQuest("Retaliation-WAR"); }

    // The player sees every film and reads every talk to its end.
    void listen() {
        // Up to 60 rounds of 0.25 s, 15 s in all. A round ends the film, or else presses on in the
        // talk. The first three rounds may be quiet, as a talk can take a moment to begin; from
        // the fourth on the first quiet round means that all is said.
        for (int i = 0; i < 60; ++i) {
            if (SceneLoader::instance->Cinematic_Is_Playing) manager().ZovadeCinematic->AE_Done();
            else if (manager().PlayerIsTalking) Widgets::press("GoOn");
            else if (i > 2) return;
            run(0.25);
        }
        ADD_FAILURE() << "the talking doesn't end";
    }
    void beatThem() {
        // Goes over a copy, so a death that takes a unit out of CreatedForce can't upset the loop.
        // Some of the refs may be empty by then, hence the test.
        for (Ref<Unit> enemy : std::vector(war().CreatedForce))
            if (enemy) enemy->MakeItDead();
        // Leaves the war the time to notice that the wave is beaten and to open the next talk,
        // which listen then reads.
        run(2.2);
    }
    int elites() {
        // Looks into each unit without a test for empty refs, so call it while the wave still
        // stands.
        return static_cast<int>(std::ranges::count_if(war().CreatedForce, [](Ref<Unit> one) { return one->MyUnitData->MyEnemyClass == EnemyClass::Elite; }));
    }
};

// Compares the name of the buff's data, which on this stage is the name of the object that carries
// it: Poison or WetPowder.
bool isWeakenedBy(const Unit& unit, std::string_view buff) {
    return std::ranges::any_of(unit.Buffs, [&](const Shared<Buff_Use>& one) { return one->BuffData->name() == buff; });
}

}  // namespace

TEST(War, IsWonInFourWaves) {
    WarGame game;
    game.data().PlayerTactic_Destroyed_Commander = true;
    // These two choices are set so that the helpers come: the officer with the second wave and
    // BobbyB with the third.
    game.data().PlayerChoice07_RecruitedGSUOfficer = game.data().PlayerChoice04_ALLY_WITH_KING = true;
    Retaliation_Invasion& war = game.war();

    // Check only sets things going. From here on the rhythm is the same: beatThem clears the wave,
    // and listen reads the talk that summons the next one and lets it loose.
    war.Check();
    game.listen();
    EXPECT_EQ(war.CreatedForce.size(), 4u);
    EXPECT_TRUE(game.quest().Activated);
    EXPECT_FALSE(game.manager().CanSave);
    EXPECT_FALSE(war.SupremeCommander->object().isOn());

    game.beatThem();
    game.listen();
    EXPECT_EQ(war.CreatedForce.size(), 5u);
    // Mortars are kept in a list of their own and don't count among the five. With other blows
    // struck, in the test of the sick attackers below, this same wave brings two mortars and one
    // elite instead of one mortar and none.
    EXPECT_EQ(war.Mortars.size(), 1u);
    EXPECT_EQ(game.elites(), 0);
    EXPECT_TRUE(game.object("OfficerWasHere")->isOn());
    ASSERT_TRUE(war.Officer);

    game.beatThem();
    game.listen();
    EXPECT_EQ(war.CreatedForce.size(), 6u) << "a robot, four soldiers and the commander";
    EXPECT_EQ(game.elites(), 1);
    ASSERT_TRUE(war.BobbyB);
    // He falls before the war is over, so at the end his goodbye must be left out and his death be
    // written into the saved data, while the officer still gets his talk.
    war.BobbyB->MakeItDead();

    game.beatThem();
    game.listen();
    EXPECT_EQ(war.CreatedForce.size(), 5u);
    EXPECT_EQ(game.elites(), 1);

    game.beatThem();
    // The ending comes in steps: a pause, the talk Won, whose end calls AfterFinalConv, another
    // pause, the goodbye, and then the time in which the war closes the quest and gives back
    // saving and fast travel.
    game.run(3.2);
    game.listen();
    game.run(2);
    game.listen();
    game.run(4);
    EXPECT_TRUE(game.object("OfficerSaidGoodbye")->isOn());
    EXPECT_FALSE(game.object("KingSaidGoodbye")->isOn()) << "he fell";
    EXPECT_TRUE(game.data().OfficerLived);
    EXPECT_TRUE(game.data().BobbyBIsDeadDuringDefense);
    EXPECT_TRUE(game.quest().Completed);
    EXPECT_TRUE(game.manager().CanSave);
    EXPECT_FALSE(SceneLoader::instance->Can_Not_Use_Fast_Travel);
}

// A fight before the talk may have carried him to her very place.
TEST(War, TheGuideAppearsClearOfThePlayer) {
    for (const float his : {0.f, 0.34f, 0.5f}) {
        WarGame game;
        game.player()->object().setPosition({his, 0, 0});
        game.manager().SummonZovade(game.get<Conversation>("Won"), {}, false);
        // On this stage the guide isn't below GuideFilm, so her own position would leave out where
        // the film was put; the sum gives the place she would have. With him at 0.34 she must
        // stand below 0.04 or above 0.64.
        const float hers = game.object("GuideFilm")->position().x + game.unit("Guide")->object().localPosition().x;   // in the game she stands in her film
        EXPECT_GT(std::abs(hers - his), 0.3f) << his;
    }
}

TEST(War, TheNextWaveWaitsUntilThePlayerStandsAgain) {
    WarGame game;
    // One blow struck beforehand is enough for Check to begin the war; without any it does
    // nothing.
    game.data().PlayerTactic_Destroyed_Food = true;
    game.war().Check();
    game.listen();
    game.player()->MyUnitData->Alive = false;   // his friends beat the last of them
    // beatThem runs 2.2 s, the time in which the next talk would open if he were alive. Once he
    // lives again it has to come within the same time, so the beaten wave must not be forgotten.
    game.beatThem();
    EXPECT_FALSE(game.manager().PlayerIsTalking);
    game.player()->MyUnitData->Alive = true;
    game.run(2.2);
    EXPECT_TRUE(game.manager().PlayerIsTalking);
}

TEST(War, BeginsOnlyAfterABlowAndAgainAfterALoad) {
    WarGame game;
    SceneLoader& place = *SceneLoader::instance;
    // No blow has been struck yet, so this first Check must leave everything as it is.
    game.war().Check();
    EXPECT_FALSE(place.Invasion_On_Going);
    game.data().PlayerTactic_Destroyed_Food = true;
    game.quest().Activated = true;   // it was saved in the middle of the war
    game.war().Check();
    EXPECT_TRUE(place.Invasion_On_Going);
    // The flag is lowered by hand, so that the last Check would have to raise it anew. A completed
    // quest must keep it from doing so, although the blow is still on record.
    place.Invasion_On_Going = false;
    game.quest().Completed = true;
    game.war().Check();
    EXPECT_FALSE(place.Invasion_On_Going);
}

TEST(War, FindsTheAttackersSickAndBadlyArmed) {
    WarGame game;
    game.data().PlayerTactic_Destroyed_Food = game.data().PlayerTactic_Destroyed_Weapon = true;
    // Summons the second army directly, without the first wave or any talk.
    game.war().Summon_SecondArmy();
    game.run(0.5);
    ASSERT_EQ(game.war().CreatedForce.size(), 5u);
    ASSERT_EQ(game.war().Mortars.size(), 2u);
    EXPECT_EQ(game.elites(), 1);
    for (Ref<Unit> soldier : game.war().CreatedForce) {
        EXPECT_TRUE(isWeakenedBy(*soldier, "Poison"));
        EXPECT_TRUE(isWeakenedBy(*soldier, "WetPowder"));
    }
    for (Ref<Unit> mortar : game.war().Mortars) {
        EXPECT_FALSE(isWeakenedBy(*mortar, "Poison")) << "iron doesn't eat";
        EXPECT_TRUE(isWeakenedBy(*mortar, "WetPowder"));
        // Gun has no team on the stage, so the 12 must have been given to the mortar by the war.
        EXPECT_EQ(mortar->MyUnitData->Team, 12);
    }
    EXPECT_NEAR(game.war().Mortars[1]->position().x, game.war().Mortars[0]->position().x + 0.1f, 0.01f) << "one sees that there are two";
}

// Whatever blow was left over has failed with the war.
TEST(BlowsBeforeTheWar, ShowOnlyWhileTheirQuestRuns) {
    // The quest not given yet, running, and failed. Only the middle case counts as running.
    for (const auto& [given, failed] : {std::pair{false, false}, {true, false}, {true, true}}) {
        const bool runs = given && !failed;
        ScreenGame game;
        game.add(R"(
            - Quests
                QuestManager
                - Food
                    Quest  Quest_ID = Retaliation-Food, Side = true, Quest_Name = "급식", Quest_Desc = "망친다."
            - Kettles  off
            - Cook
            - Kitchen
                Retaliation_FoodScript  Package = Kettles, GameObjects_To_Disable = [Cook]
        )");
        game.frame();
        const Ref<Object> kettles = game.object("Kettles"), cook = game.object("Cook");
        const Ref<Quest> quest = QuestManager::instance->QueryThisQuest("Retaliation-Food");
        quest->Activated = given;
        quest->Failed = failed;
        game.get<Retaliation_FoodScript>("Kitchen")->QuestCheck();
        game.frame();
        // A ref turns false when its object is destroyed. While the quest runs the package stays
        // and the cook is gone; otherwise it is the other way round.
        EXPECT_EQ(static_cast<bool>(kettles), runs);
        EXPECT_EQ(static_cast<bool>(cook), !runs);
    }
}

TEST(BlowsBeforeTheWar, NobodyHasToSeeTheCartBurstFromBehindTheDeathScreen) {
    ScreenGame game;
    game.add("- Burst  off\n    Animator\n    Cinematic  MyAnimator = self\n");
    SceneLoader::instance->TB_Cinematic = game.get<Cinematic>("Burst");
    // The timer ends after 0.5 s, in the middle of the second during which he is dead. Its command
    // has to be kept and not dropped, as the film must start within 0.1 s of his return.
    game.manager().StartTimer(0.5f);
    game.manager().SetTimerCommand("StartTruckBoomCine");
    // A reference into the unit's data, so setting lives below kills and revives the player
    // himself.
    bool& lives = game.player()->MyUnitData->Alive;
    lives = false;
    game.run(1);
    EXPECT_FALSE(game.object("Burst")->isOn());
    lives = true;
    game.run(0.1);
    EXPECT_TRUE(game.object("Burst")->isOn());
}

TEST(BlowsBeforeTheWar, TheOfficerCanBeFought) {
    ScreenGame game("player; officer at 0.5 team 1");
    game.add(R"(
        - Challenge
            Conversation  OnEnd_Turn_HostileUnits = [officer], OnEndEvent = Tent.StartFight
        - Tent
            Retaliation_Assassination  Commander = officer, FightConv = Challenge
    )");
    Unit& officer = *game.unit("officer");
    officer.isGhost = true;
    game.get<Retaliation_Assassination>("Tent")->Choice1_Fight();
    // The end of the talk does two things: it turns the units listed in OnEnd_Turn_HostileUnits
    // hostile and calls StartFight. The officer began on the player's side, on team 1 and as a
    // ghost, and must now know him as an enemy.
    game.ui().EndConversation();
    EXPECT_TRUE(officer.MyRadar->KnowsEnemy(game.player()));
}

TEST(BlowsBeforeTheWar, TheOfficerTakesOnlyWhomHeTrusts) {
    struct Case { float water; bool shotPrisoners, sparedDeserters; const char* answer; };
    // The price is 25000: with 24999 he asks for the money, with the full sum he comes. Shot
    // prisoners make him refuse even then, unless the deserters were spared.
    for (const Case& one : {Case{24999, false, false, "Poor"}, {25000, false, false, "Yes"}, {25000, true, false, "No"}, {25000, true, true, "Yes"}}) {
        ScreenGame game;
        game.add(R"(
            - Yes
                Conversation  Conv = [{Context = "좋아."}]
            - No
                Conversation  Conv = [{Context = "싫어."}]
            - Poor
                Conversation  Conv = [{Context = "돈은?"}]
            - Tent
                Retaliation_Assassination  RecruitConv = Yes, RecruitConv_Fail = No, RecruitConv_Fail_NoMoney = Poor
        )");
        game.player()->MyUnitData->Current_Water = one.water;
        game.manager().myData->PlayerChoice01_Exectued_GSU_Bois_InVavizIduz = one.shotPrisoners;
        game.manager().myData->PlayerChoice02_YouLet_GSU_Bois_Go_InBoneplain = one.sparedDeserters;
        game.get<Retaliation_Assassination>("Tent")->Choice3_Recruit();
        EXPECT_EQ(game.ui().Current_Conv->name(), one.answer) << one.water << " " << one.shotPrisoners << one.sparedDeserters;
    }
}
