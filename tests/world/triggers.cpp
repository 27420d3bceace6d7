// Places that do something to whoever enters them.
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "engine/physics/collider.h"
#include "tests/ui/screen_game.h"
#include "world/blocks/when_shown.h"
#include "world/blocks/when_touched.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/cages.h"
#include "world/triggers/trigger.h"

namespace {

// A stage with a lamp that is off and a step at x = 5 that lights it. The step is 1 wide, so
// whoever stands at x = 0 is well clear of it.
struct GameWithTrigger : TestGame {
    explicit GameWithTrigger(std::string_view people = "player") : TestGame(people) {
        // This is set before the stage is built and the first frame runs, so the step never sees a
        // scene whose save on entering is still to come.
        SceneLoader::instance->SceneOnEnterSaveDone = true;
        add(R"(
            - Lamp  off
            - Step  at 5 0  layer 19
                Collider  trigger = true, size = [1, 2]
                Trigger  UE = [Lamp.on]
        )");
        frame();
    }
    Trigger& step() { return *get<Trigger>("Step"); }
    bool lampIsOn() { return object("Lamp")->isOn(); }
    // Puts the unit there in one jump, touching nothing on the way, then runs 0.1 s so that the
    // new contact or its end gets noticed.
    void walk(std::string_view who, float x) {
        unit(who)->object().setPosition(Vec2{x, 0});
        run(0.1);
    }
};

}  // namespace

TEST(Triggers, FireForThePlayerAlone) {
    GameWithTrigger game("player; raider at -3");
    // The raider goes first, while the lamp is still off. After the player's visit it would be lit
    // anyway and prove nothing.
    game.walk("raider", 5);
    EXPECT_FALSE(game.lampIsOn());
    game.walk("player", 5);
    EXPECT_TRUE(game.lampIsOn());
}

TEST(Triggers, WaitForTheEndOfAFightAndOfATalkAndForThePlayer) {
    GameWithTrigger game;
    // With OnlyInPiece the step has to hold its event back. Three hindrances follow one another: a
    // fight, a talk and the player's absence. The next one is set up before any time runs without
    // the last, so there is no moment in which the event could slip through.
    game.step().OnlyInPiece = true;
    game.player()->InCombat = true;
    game.walk("player", 5);
    game.run(1);
    EXPECT_FALSE(game.lampIsOn());
    game.player()->InCombat = false;
    game.manager().PlayerIsTalking = true;
    game.run(1);
    EXPECT_FALSE(game.lampIsOn());
    game.manager().PlayerIsTalking = false;
    game.player()->object().setPosition(Vec2{5, -12});   // through a door, as soon as it opened
    game.run(1);
    EXPECT_FALSE(game.lampIsOn());
    // At x = 0 he doesn't touch the step at x = 5, and still the lamp must light within 0.6 s: his
    // first contact counts once he is back.
    game.player()->object().setPosition(Vec2{0, 0});
    game.run(0.6);
    EXPECT_TRUE(game.lampIsOn());
}

TEST(Triggers, SeeNobodyWhoCameBeforeTheirQuestBegan) {
    GameWithTrigger game;
    game.add(R"(
        - Quests
            QuestManager
            - Stair
                Quest  Quest_ID = Stair, Quest_Name = "Stair"
    )");
    game.frame();
    Quest& quest = *game.get<Quest>("Stair");
    game.step().TriggerConditionQuestID = "Stair";
    game.walk("player", 5);
    EXPECT_FALSE(game.lampIsOn());
    // The quest begins while he already stands in the step. A whole second of standing there must
    // not count as entering.
    quest.Activated = true;
    game.run(1);
    EXPECT_FALSE(game.lampIsOn()) << "he has to come anew";
    // Leaving and coming back makes a new contact, the first one since the quest began.
    game.walk("player", 0);
    game.walk("player", 5);
    EXPECT_TRUE(game.lampIsOn());
}

TEST(Triggers, PushEnemiesAsideButThroughNoWall) {
    GameWithTrigger game("player; raider at 5");
    game.add(R"(
        - EndOfTheWorld  at 4 0.5  layer 9  tag Wall
            Collider  size = [0.2, 3]
    )");
    game.step().NoEnemyNear = true;
    game.walk("player", 5.2f);
    // The player at 5.2 stands to the right of the raider at 5, so the push goes left. The wall at
    // 4 is 0.2 wide and its near face lies at 4.1: the raider must have moved below 4.9 but stay
    // on this side of 4.1.
    EXPECT_LT(game.unit("raider")->position().x, 4.9f);
    EXPECT_GT(game.unit("raider")->position().x, 4.1f);
}

TEST(Hazards, HurtWhoeverStandsInThemUntilNobodyIsLeft) {
    GameWithTrigger game("player; nobody at -8");
    game.manager().Fake_Enemy = game.unit("nobody");
    Trigger& gas = game.step();
    gas.Hazard_Box = true;
    gas.Damage = 10;
    gas.Range = 1;
    // With a tick of 0.5 s, the 0.1 s that walk runs must already bring the first loss of health,
    // so damage starts on entering and not one tick later. Another 0.5 s brings the next.
    gas.Tick = 0.5f;
    gas.DT = DamageType::True;
    const float healthy = game.player()->MyUnitData->Current_HP;
    game.walk("player", 5);
    const float afterOne = game.player()->MyUnitData->Current_HP;
    EXPECT_LT(afterOne, healthy);
    game.run(0.5);
    const float afterTwo = game.player()->MyUnitData->Current_HP;
    EXPECT_LT(afterTwo, afterOne);
    game.walk("player", 0);
    game.run(1);
    // A second after the last one has left, the loop must have ended by itself, not merely have
    // stopped hurting.
    EXPECT_FALSE(gas.Hazard_Loopy_Started);

    game.object("Step")->setOn(false);   // a zone that was cut off in the middle works again
    game.object("Step")->setOn(true);
    game.walk("player", 5);
    EXPECT_TRUE(gas.Hazard_Loopy_Started);
    // No frame runs between switching the zone off and asking, so the flag has to fall as part of
    // switching off.
    game.object("Step")->setOn(false);
    EXPECT_FALSE(gas.Hazard_Loopy_Started);
}

TEST(Cages, LetOutLivingPeopleWhoComeAlong) {
    TestGame game("player; captive at 3 team 2; friend at 3.2 team 2");
    game.add(R"(
        - Door
            Cage_Simple  Units_To_Release = [captive, friend], Release_Point = Door, ReleasedOne_New_ID = Freed
    )");
    // The captive is made a sitting dummy before the release, so the checks below can tell that
    // the one let out has shed both.
    game.unit("captive")->isDummy = true;
    game.unit("captive")->MyUnitData->Special_IdleAnimCommand = "Sit";
    game.unit("captive")->ChangeState(UnitState::Idle, true);
    game.frame();
    Cage_Simple& cage = *game.get<Cage_Simple>("Door");
    cage.Release();
    game.run(0.2);
    ASSERT_EQ(cage.CreatedUnits.size(), 2u);
    // Those in the cage are not let out themselves: they are switched off, and the units in
    // CreatedUnits take their place with the new team and the new ID.
    EXPECT_FALSE(game.unit("captive")->object().isOn());
    const Unit& first = *cage.CreatedUnits.front();
    EXPECT_TRUE(first.object().isActive() && !first.isDummy);
    EXPECT_EQ(first.MyUnitData->Team, player_team);
    EXPECT_EQ(first.MyUnitData->Unique_ID, "Freed");
    EXPECT_EQ(first.MyAnimator->integer("AnimInt"), 0) << "he has sat long enough";
    EXPECT_EQ(game.player()->PrisonersToRelease.size(), 2u);
}

TEST(Cages, HoldWhoeverSitsInThemAndNobodyWhoPasses) {
    TestGame game("player");
    game.add("- Cage  use IronCage");
    // The order of the front bars must lie strictly between the two limits, so that somebody
    // inside is drawn behind them and somebody passing in front.
    const int bars = game.object("Cage")->findBelow("Front")->get<SpriteRenderer>()->order;
    EXPECT_GT(bars, behind_bars);
    EXPECT_LT(bars, in_front_of_bars);
}

// The infection takes townsfolk, never the player: he would be gone without having died.
TEST(SetPieces, TheInfectionSparesThePlayer) {
    TestGame game("player; neighbour at 0.1 team 1; robot at 0.2 team 1");
    // The robot shares the neighbour's team, so being no human is what spares it. The player is
    // made human on purpose, so that this flag can't be what saves him.
    game.unit("robot")->isHuman = false;
    game.unit("neighbour")->isHuman = game.player()->isHuman = true;
    // With a fixed seed the random draws are the same on each run, so the 5 s below can't be
    // enough one day and too short the next.
    Random::seed(1);
    game.add(R"(
        - Cloud
            OnEnableZombify
    )");
    game.run(5);
    EXPECT_TRUE(game.player()->MyUnitData->Alive);
    EXPECT_TRUE(game.unit("robot")->MyUnitData->Alive);
    EXPECT_FALSE(game.unit("neighbour")->MyUnitData->Alive);
}

TEST(SetPieces, TellWhenEverybodyIsDead) {
    TestGame game("player; guard at 4");
    game.add(R"(
        - Prize  off
        - Judge
            OnEnableDeathChecker  Units_To_Check = [guard], Interval = 1, UE = [Prize.on]
    )");
    game.run(2);
    EXPECT_FALSE(game.object("Prize")->isOn());
    // The judge looks once per second, so its next look comes at most 1 s after the death and the
    // 1.1 s below covers it. The 2 s before gave it time to look while the guard lived.
    game.unit("guard")->MyUnitData->Alive = false;
    game.run(1.1);
    EXPECT_TRUE(game.object("Prize")->isOn());
}

TEST(Props, AHiderShowsItsRoomToThePlayerAlone) {
    TestGame game("player; raider at -5");
    game.add(R"(
        - Cover  at 5 0  layer 19
            Collider  trigger = true, size = [1, 2]
            Animator
            Hider  MyAnimator = self
    )");
    // AnimInt tells the three states apart: 0 while the player has never been inside, 2 while he
    // is inside, 1 after he has left.
    const auto state = [&] { return game.get<Animator>("Cover")->integer("AnimInt"); };
    game.unit("raider")->object().setPosition(Vec2{5, 0});
    game.run(0.1);
    EXPECT_EQ(state(), 0);
    game.player()->object().setPosition(Vec2{5, 0});
    game.run(0.1);
    EXPECT_EQ(state(), 2);
    game.player()->object().setPosition(Vec2{0, 0});
    game.run(0.1);
    EXPECT_EQ(state(), 1);

    game.player()->Launched_Into_Sky("LEFT", 50, 100);
    // He touches the cover while he is still knocked down, which must not open it. After 4 s he is
    // up again, and goes out and in once more to make a new contact.
    game.player()->object().setPosition(Vec2{5, 0});
    game.run(0.1);
    EXPECT_EQ(state(), 1);   // he still lies on the ground
    game.run(4);
    game.player()->object().setPosition(Vec2{0, 0});
    game.run(0.1);
    game.player()->object().setPosition(Vec2{5, 0});
    game.run(0.1);
    EXPECT_EQ(state(), 2);
}

TEST(Props, ACoveredRoomIsSeenFromInsideAlone) {
    TestGame game;
    game.add(R"(
        - Cover  at 5 0  layer 19
            Collider  trigger = true, size = [1, 2]
            SpriteRenderer
            Animator  motion = RoomCover
            Hider  MyAnimator = self
    )");
    // Moves the player, leaves the cover 0.5 s to fade and asks whether it is fully opaque. A
    // cover stuck halfway counts as open, so a fade back that doesn't finish fails the last check.
    const auto isCovered = [&](float place) {
        game.player()->object().setPosition(Vec2{place, 0});
        game.run(0.5);
        return game.get<SpriteRenderer>("Cover")->color.a == 1;
    };
    EXPECT_TRUE(isCovered(0)) << "nobody has been inside yet";
    EXPECT_FALSE(isCovered(5));
    EXPECT_TRUE(isCovered(0));
}

TEST(ReleasePoints, AskAboutTheLivingAloneAndNobodyWhoIsLeaving) {
    ScreenGame game("player; freed at 1 team 1");
    game.add(R"(
        - WayHome  at 5 0.3  layer 19
            Collider  size = [0.5, 1.4], trigger = true
            MercReleasePoint
    )");
    game.player()->PrisonersToRelease = {game.unit("freed")};
    // Only the first case may ask. The other three each differ from it in one value: he is leaving
    // already, the chapter is ending, or the freed one is dead.
    for (const auto& [lives, leaves, endsChapter] : {std::tuple{true, false, false}, {true, true, false}, {true, false, true}, {false, false, false}}) {
        game.unit("freed")->MyUnitData->Alive = lives;
        game.ui().PortalMoving = leaves;
        game.ui().VictoryScreenDisplayed = endsChapter;
        game.player()->object().setPosition(Vec2{5, 0});
        game.run(0.1);
        EXPECT_EQ(game.shows("ReturnPopup"), lives && !leaves && !endsChapter);
        // The popup is closed and the player led away, so that the next case starts from a fresh
        // contact and not from an answer left on the screen.
        game.ui().ReturnPopUpOnNo();
        game.player()->object().setPosition(Vec2{0, 0});
        game.run(0.1);
    }
}
