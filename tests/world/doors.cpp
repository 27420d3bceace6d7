/*
 * Opens, locks and shuts the game's own sliding door and watches three things that change at
 * different moments: the barrier, the Opend flag and the pose of the animation. A last test throws
 * the player against three kinds of shut way.
 */
#include "tests/support/test_game.h"
#include "tests/support/test_world.h"

#include "core/saves/scene_records.h"
#include "engine/animation/animator.h"
#include "engine/physics/body.h"
#include "world/environment/door.h"

namespace {

// The game's own sliding door, so that its clips are tried as well.
struct DoorTest : testing::Test {
    TestWorld world{R"(
        - Shutter  use SlidingDoor
            Door  MyDoorData.ID = Shutter, OnOpenCompletedFXGameObjects = [WayOn]
        - WayOn  off
    )"};
    Ref<Door> door = world.get<Door>("Shutter");

    bool blocks() { return world.object("Barrier")->isOn(); }
    int pose() { return door->MyAnimator->integer("AnimInt"); }
};

TEST_F(DoorTest, OpensAtOnceAndBlocksAgainAsSoonAsItCloses) {
    EXPECT_TRUE(blocks());
    door->Open();
    EXPECT_FALSE(blocks());
    EXPECT_TRUE(door->MyDoorData->Opend);
    // The barrier and the flag change within the call, but the clip needs about two seconds before
    // AnimInt reads 3.
    world.run(2.1);
    EXPECT_EQ(pose(), 3) << "the clip reports that it stands open";

    door->Close();
    EXPECT_TRUE(blocks());
    EXPECT_TRUE(door->MyDoorData->Opend) << "it counts as open until it is shut";
    // This Open comes during the cooldown and is dropped, so the closing under way runs to its
    // end: pose 0, Opend false.
    door->Open();
    EXPECT_TRUE(blocks()) << "it was used a moment ago";
    world.run(2.1);
    EXPECT_EQ(pose(), 0);
    EXPECT_FALSE(door->MyDoorData->Opend);
}

TEST_F(DoorTest, ALockKeepsItFromOpeningButNotFromClosing) {
    door->Lock();
    door->Open();
    EXPECT_FALSE(door->MyDoorData->Opend);

    door->Unlock();
    door->Open();
    world.run(2.1);
    door->Lock();
    door->Close();
    world.run(1);
    EXPECT_FALSE(door->MyDoorData->Opend);
}

TEST_F(DoorTest, BlocksWhenAJourneyHasShutIt) {
    door->Open();
    door->AE_ClosedDone();
    EXPECT_TRUE(blocks());
}

TEST_F(DoorTest, TakesTheStateOfItsRecordWithoutMoving) {
    // Sets the record as a load would and lets DataCheck apply it, so pose 3 must be there after
    // one frame, with no cooldown begun.
    door->MyDoorData->Opend = true;
    door->DataCheck();
    world.frame();
    EXPECT_FALSE(blocks());
    EXPECT_EQ(pose(), 3);
    EXPECT_FALSE(door->Door_is_InCooldown);
    EXPECT_TRUE(world.object("WayOn")->isOn()) << "the game may have been left while it opened";
}

TEST(ShutWays, NobodyIsThrownOverThem) {
    for (const std::string kind : {"SlidingDoor", "RoundDoor", "KingsBarricade"}) {
        TestGame game("player");
        game.add("- Shut  use " + kind + "  at 1 0");
        game.player()->Launched_Into_Sky("RIGHT", 50, 100);
        // Six pushes of 0.2 seconds: five straight up at 5, then one forward at 2, high enough to
        // try the way over the top.
        for (const float forward : {0.f, 0.f, 0.f, 0.f, 0.f, 2.f}) {   // one shell after the other
            game.player()->MyRB->setVelocity({forward, 5});
            game.run(0.2);
        }
        game.run(8);
        EXPECT_LT(game.player()->position().x, 1) << kind;
    }
}

}  // namespace
