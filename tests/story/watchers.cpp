// Guns and cameras that turn to somebody.
#include "engine/animation/animator.h"
#include "tests/support/test_game.h"
#include "world/blocks/moving.h"

namespace {
float turnOf(Ref<Object> part) { return part->rotation(); }
}

TEST(WarbotHeading, AimsAheadAndTurnsForTheRest) {
    TestGame game("player; machine at 2; target at 3");
    game.add(R"(
        - Gun  at 2 0
        - Turret
            WarbotHeading  LookAtter = Gun, MyMaster = machine, Delay = 0.1
    )");
    const Ref<Unit> machine = game.unit("machine"), target = game.unit("target");
    machine->LookAt("RIGHT");
    machine->Current_Target = target;
    WarbotHeading& heading = *game.get<WarbotHeading>("Turret");
    // The target is put 1 to the right of the gun and 1.05 above its origin, while the 45 degrees
    // expected below are those of one across and one up.
    target->object().setPosition(Vec2{3, game.object("Gun")->position().y + 1.05f});
    heading.LookAtCurrentTarget();
    EXPECT_NEAR(turnOf(game.object("Gun")), 45, 0.1);
    // Now the target is at 1, behind the machine at 2. The gun keeps its angle and the machine
    // turns round instead.
    target->object().setPosition(Vec2{1, 0});
    heading.LookAtCurrentTarget();
    EXPECT_NEAR(turnOf(game.object("Gun")), 45, 0.1);
    EXPECT_FALSE(machine->LookingRight);
    // The target goes back to the right, but with its animator at speed 0 the machine must stay
    // turned to the left.
    machine->MyAnimator->speed = 0;   // frozen
    target->object().setPosition(Vec2{3, 0});
    heading.LookAtCurrentTarget();
    EXPECT_FALSE(machine->LookingRight);
}

TEST(SecurityCamera, FollowsThePlayerWhileHeIsInSight) {
    TestGame game("player");
    game.add(R"(
        - Eye  at 5 1
        - Watch  at 5 0  layer 19
            Collider  size = [2, 2], trigger = true
            SecurityCamLookAtPlayer  LookAtter = Eye
    )");
    // The trigger is 2 wide around x 5 and reaches from 4 to 6. So 4.2 and 5.6 lie inside it, on
    // either side of the eye, and 9 lies outside.
    game.player()->object().setPosition(Vec2{4.2f, 0});
    game.run(0.3);
    const float there = turnOf(game.object("Eye"));
    EXPECT_NE(there, 0);
    game.player()->object().setPosition(Vec2{5.6f, 0});
    game.run(0.3);
    const float here = turnOf(game.object("Eye"));
    EXPECT_NE(here, there);
    game.player()->object().setPosition(Vec2{9, 0});
    game.run(0.3);
    EXPECT_FALSE(game.get<SecurityCamLookAtPlayer>("Watch")->Activated);
}
