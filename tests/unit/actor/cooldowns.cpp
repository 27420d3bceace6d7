#include "tests/support/test_world.h"
#include "unit/actor/unit.h"

namespace {
struct Cooldowns : testing::Test {
    TestWorld world{"- Raider\n    Unit\n"};
    Ref<Unit> raider = world.get<Unit>("Raider");
};
}

TEST_F(Cooldowns, EndAfterTheirTime) {
    raider->Start_Archer_Cooldown();
    world.run(1.9);
    EXPECT_TRUE(raider->Archer_IsInCooldown);
    world.run(0.2);
    EXPECT_FALSE(raider->Archer_IsInCooldown);
}

// Otherwise the passive would stay blocked for the rest of the game.
TEST_F(Cooldowns, EndWhenTheUnitLeavesTheScene) {
    raider->Start_Archer_Cooldown();
    raider->object().setOn(false);
    EXPECT_FALSE(raider->Archer_IsInCooldown);
}

// One shot may make several enemies bleed.
TEST_F(Cooldowns, OfBleedingBeginATenthOfASecondLate) {
    raider->Start_Bleed_Restriction();
    world.run(0.06);
    EXPECT_FALSE(raider->Bleed_Restricted);
    world.run(0.1);
    EXPECT_TRUE(raider->Bleed_Restricted);
    world.run(2);
    EXPECT_FALSE(raider->Bleed_Restricted);
}

// The dead take their mark along: who marked them may mark again, and the old timer must not end the new mark's pause.
TEST_F(Cooldowns, OfMarksEndQuietlyOnceOverridden) {
    raider->Start_Mark_Restriction();
    world.run(7.9);
    EXPECT_TRUE(raider->Mark_Restricted);
    raider->MRT_Overrided = true;
    world.run(0.5);
    EXPECT_TRUE(raider->Mark_Restricted);
    EXPECT_FALSE(raider->CR_MRT.running());
}
