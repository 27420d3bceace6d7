/*
 * Checks that a unit's AI wakes when the player is near, keeps to one loop when started twice, and
 * leaves ActiveAgents once its unit is dead.
 */
#include "tests/support/test_game.h"

#include <algorithm>

TEST(AI, SleepsUntilThePlayerComesNear) {
    TestGame game("player; raider at 3");
    const Ref<Unit> raider = game.unit("raider");
    raider->Reboot_AI();
    game.run(5);
    EXPECT_FALSE(raider->AI_Loop_Running);
    // This cuts the distance from 3 to 0.8.
    game.player()->object().setPosition(Vec2{2.2f, 0});
    game.run(4.2);   // it looks every three seconds, and may take one more to get going
    EXPECT_TRUE(raider->AI_Loop_Running);
}

TEST(AI, RunsOnceAndEndsWithItsUnit) {
    TestGame game("player; raider at 0.5");
    const Ref<Unit> raider = game.unit("raider");
    raider->Reboot_AI();
    game.run(1.1);
    const Routine loop = raider->CR_AI_Loop;
    // The same routine must go on, with no new one in its place.
    raider->Start_AI();
    EXPECT_EQ(raider->CR_AI_Loop, loop);
    raider->MyUnitData->Alive = false;
    game.run(0.6);
    EXPECT_FALSE(raider->AI_Loop_Running);
    EXPECT_EQ(std::ranges::count(game.manager().ActiveAgents, raider), 0);
}
