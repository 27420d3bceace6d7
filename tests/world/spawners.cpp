// Who waits along the road, and what he waits for.
#include "core/saves/game_data.h"
#include "core/scenes/scene_loader.h"
#include "engine/numbers/random.h"
#include "engine/physics/collider.h"
#include "tests/support/test_game.h"
#include "world/encounters/encounter.h"
#include "world/encounters/spawning.h"

namespace {

// A camp at 5 with a trigger 4 wide, so it reaches from 3 to 7: a player at 3.5 stands in it and
// one at 0 doesn't. It calls exactly two humans and no elite, which leaves nothing about the
// number to chance.
struct GameWithSpawner : TestGame {
    explicit GameWithSpawner(const char* fields = "") : TestGame("player") {
        add(std::string(R"(
            - Camp  at 5 0  layer 19
                Collider  trigger = true, size = [4, 2]
                RandomEncounterScript  MyColl = self, NoElite = true, Spawns = [{UnitTypes = [Human], Min = 2, Max = 2}]
        )") + (*fields ? std::string("                    ") + fields + "\n" : ""));
        frame();
    }
    RandomEncounterScript& camp() { return *get<RandomEncounterScript>("Camp"); }
    // He is set down at the spot instead of walking there, and the tenth of a second lets the
    // physics notice which triggers he entered or left.
    void walkTo(float x) {
        player()->object().setPosition(Vec2{x, 0});
        run(0.1);
    }
    bool isArmed() { return object("Camp")->isOn(); }
};

}  // namespace

// A second passes with the player outside, so time alone must not call anybody. At 3.5 he is
// inside and still 1.5 away from the middle, far enough for the two to appear.
TEST(Spawners, WaitForThePlayerAndAreSpentAfterwards) {
    GameWithSpawner game;
    game.run(1);
    EXPECT_TRUE(game.camp().CreatedUnits.empty());
    game.walkTo(3.5f);
    EXPECT_EQ(game.camp().CreatedUnits.size(), 2u);
    EXPECT_FALSE(game.isArmed());
}

TEST(Spawners, PutNobodyRightBeforeThePlayer) {
    GameWithSpawner game;
    // He appears only 0.3 from the camp's middle. That is too near to put anybody there, but the
    // step into the trigger counts and the camp isn't kept for later.
    game.walkTo(4.7f);
    EXPECT_TRUE(game.camp().CreatedUnits.empty());
    EXPECT_FALSE(game.isArmed()) << "it is spent all the same";
}

TEST(Spawners, OfferWhatThePlayersLevelAllows) {
    for (const auto& [level, expected] : {std::pair{4, 1u}, {5, 3u}}) {
        GameWithSpawner game;
        game.player()->MyUnitData->Level = level;
        std::vector<SpawnGroup>& rows = game.camp().Spawns;
        // The second row begins as a copy of the first and then gets its own numbers, one human
        // against three, so the count tells which row was taken.
        rows.push_back(rows.front());
        rows[0].Min = rows[0].Max = 1;
        // The cap is the level from which a row is on offer, not the one at which it ends. At
        // level 4 the first row alone is left and gives one; at level 5 both are there, and the
        // scripted draw of 1 takes the second and gives three.
        rows[1].LevelCap = 5;
        rows[1].Min = rows[1].Max = 3;
        if (level >= 5) Random::scriptNext({1});
        game.camp().Spawn();
        EXPECT_EQ(game.camp().CreatedUnits.size(), expected) << "at level " << level;
        Random::clearScript();
    }
}

TEST(Spawners, SpareNobodyWhoHasOneLife) {
    GameWithSpawner game;
    game.manager().myData->SurvivalModeEnabled = true;
    RandomEncounterScript& camp = game.camp();
    camp.NoElite = false;
    // A chance of 100 takes luck out of it: among the units of this call there must be an elite.
    // The four main ones must be there in full as well.
    camp.HasElite_Chance_Percentage = 100;
    camp.Spawns.front().Min = camp.Spawns.front().Max = 4;
    camp.Spawn();
    ASSERT_EQ(camp.CreatedUnits_Main.size(), 4u);
    EXPECT_TRUE(std::ranges::any_of(camp.CreatedUnits, [](const Ref<Unit>& unit) { return unit->MyUnitData->MyEnemyClass == EnemyClass::Elite; }));
}

// Whoever calls a group counts it at once, and a second step into the camp calls no second one.
TEST(Spawners, ComeOnceWhileTheyAreAwaited) {
    GameWithSpawner game;
    game.camp().OnSpawnDetectPlayer = true;
    game.walkTo(3.5f);
    ASSERT_EQ(game.camp().CreatedUnits.size(), 2u);
    // He leaves and comes back within 0.2 seconds, while the first two are still being awaited.
    // The count must stay at two through that.
    game.walkTo(0);
    game.walkTo(3.5f);
    EXPECT_EQ(game.camp().CreatedUnits.size(), 2u);
    // The wait ends within this time. By then the camp is spent, and both units know the player
    // and go after him.
    game.run(2.5);
    EXPECT_FALSE(game.isArmed());
    for (const Ref<Unit>& unit : game.camp().CreatedUnits) EXPECT_TRUE(unit->AI_MET_PLAYER_ && unit->StalkPlayer);
}

TEST(Spawners, DontWaitForTheDead) {
    GameWithSpawner game;
    game.camp().OnSpawnDetectPlayer = true;
    game.camp().Spawn();
    const Ref<Unit> first = game.camp().CreatedUnits.front();
    // One of the two vanishes before the wait is over. The wait must neither hang on him nor stop
    // because of him: within three seconds the camp is spent and the other one has met the player.
    first->object().destroy();
    game.run(3);
    EXPECT_FALSE(game.isArmed());
    EXPECT_TRUE(game.camp().CreatedUnits.back()->AI_MET_PLAYER_);
}

TEST(Spawners, RearmAfterTheirPause) {
    GameWithSpawner game;
    game.camp().Respawn = true;
    game.camp().Respawn_WaitSec = 2;
    game.walkTo(3.5f);
    // Out and in again takes 0.2 seconds, well inside the pause of 2, so nobody new comes. After
    // the two seconds below the same step calls two more, and as the list keeps the earlier ones
    // it then holds four.
    game.walkTo(0);
    game.walkTo(3.5f);
    EXPECT_EQ(game.camp().CreatedUnits.size(), 2u);
    game.walkTo(0);
    game.run(2);
    game.walkTo(3.5f);
    EXPECT_EQ(game.camp().CreatedUnits.size(), 4u);
}

TEST(Ambushes, GoForThePlayerOnceTheyStand) {
    TestGame game("player");
    game.add(R"(
        - Left  at -2 0
        - Right  at 2 0
        - Trap
            Ambush  FirstOne_Directed_ID = Boss, Directed_Teamflag = 7
                AmbushPoints = [{Point = Left, UnitToSummon = Human}, {Point = Right, UnitToSummon = Human}]
    )");
    Ambush& trap = *game.get<Ambush>("Trap");
    // Both units exist as soon as the call returns, one for each point. Their name, team and chase
    // are checked after 1.5 seconds: the directed name goes to the first alone, the team to both.
    trap.Start_Ambush();
    ASSERT_EQ(trap.CreatedUnits.size(), 2u);
    game.run(1.5);
    EXPECT_EQ(trap.CreatedUnits[0]->MyUnitData->Unique_ID, "Boss");
    EXPECT_NE(trap.CreatedUnits[1]->MyUnitData->Unique_ID, "Boss");
    for (const Ref<Unit>& unit : trap.CreatedUnits) {
        EXPECT_EQ(unit->MyUnitData->Team, 7);
        EXPECT_TRUE(unit->StalkPlayer);
    }
}

TEST(SpawningPools, PutNobodyIntoSomebodyElse) {
    TestGame game("player; seller at 5 team 1");
    // The guests' spot lies 0.05 beside the seller, and with a range of 0 chance can't move them
    // apart. The pool itself has to make room, for the seller and between its two guests.
    game.add(R"(
        - Guests  at 5.05 0
            SpawningPool  MyUnitSets = [GuestList], SpawnRandomXRange = 0, Min_Number = 2, Max_Number = 2
            - GuestList
                UnitSet  Units = [Human]
    )");
    game.frame();
    game.get<SpawningPool>("Guests")->Spawn();
    game.frame();
    const std::vector<Ref<Unit>>& present = SceneLoader::instance->Active_Units;
    // The player, the seller and two guests. The number is checked first, since a pool that gave
    // up for want of room would leave nobody to stand too close.
    ASSERT_EQ(present.size(), 4u);
    for (const Ref<Unit>& one : present)
        for (const Ref<Unit>& other : present)
            if (one != other) EXPECT_GT(std::abs(one->position().x - other->position().x), 0.1f);
}
