/*
 * Checks who counts as friend or enemy after a change of team and in searches of an area. A
 * permanent switch sets the stored team and updates the radars of the units around, except that a
 * hacked unit keeps its present team for the time being.
 */
#include "engine/physics/collider.h"
#include "tests/support/test_game.h"
#include "unit/actor/radar.h"
#include "world/blocks/when_touched.h"

TEST(Teams, ChangesReachEverybodysRadar) {
    TestGame game("player; raider at 0.5; other at 0.3");
    Ref<Unit> raider = game.unit("raider"), other = game.unit("other");
    game.manager().SwitchThisUnitTeam_Perma(raider, 1);
    EXPECT_EQ(raider->MyUnitData->Team_Stored, 1);
    // The raider has left the player's list and entered that of the other fighter, who is still on
    // team 2.
    EXPECT_EQ(game.player()->MyRadar->Enemy, std::vector{other});
    EXPECT_NE(std::ranges::find(other->MyRadar->Enemy, raider), other->MyRadar->Enemy.end());
}

TEST(Teams, AHackedUnitChangesLater) {
    TestGame game("player; robot at 0.5");
    Ref<Unit> robot = game.unit("robot");
    robot->This_Unit_Is_Hacked = true;
    game.manager().SwitchThisUnitTeam_Perma(robot, 3);
    EXPECT_EQ(robot->MyUnitData->Team, 2);
    EXPECT_EQ(robot->MyUnitData->Team_Stored, 3);
}

TEST(Teams, ThePlayerStaysThePlayer) {
    TestGame game;
    game.manager().OutLawPlayer();
    EXPECT_EQ(game.player()->MyUnitData->Team, 1);
}

TEST(Surroundings, ListEverybodyOnce) {
    TestGame game("player; raider at 0.5; shy at 0.6; ghost at 0.7; dead at 0.8; far at 3");
    // The tail is a second collider that belongs to the raider, so the search meets him twice and
    // must list him once.
    game.add("- Tail  at 0.4 0  layer 8\n    Collider\n    MasterIndicator  MyMaster = raider\n");
    game.unit("shy")->IgnorePlayer = game.unit("ghost")->isGhost = true;
    game.unit("dead")->MyUnitData->Alive = false;
    const auto units = [&](auto... names) { return std::vector<Ref<Unit>>{game.unit(names)...}; };
    GameManager& manager = game.manager();
    EXPECT_EQ(manager.GetEnemyUnitsInThisArea({0.5f, 0}, 1, 1), units("raider"));
    // The last argument is the team that asks. Team 1 sees neither the one who ignores the player
    // nor the ghost; team 3 sees the first of them. Among allies the ghost is listed too.
    EXPECT_EQ(manager.GetEnemyUnitsInThisArea({0.5f, 0}, 1, 3), units("player", "raider", "shy"));
    EXPECT_EQ(manager.GetAllyUnitsInThisArea({0.5f, 0}, 1, 2), units("raider", "shy", "ghost"));
}
