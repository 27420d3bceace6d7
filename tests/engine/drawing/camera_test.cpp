/*
 * Drives a camera through short scenes written as text and reads back where it stands or what it
 * shows after some frames. Each test builds its own PictureWorld, whose camera is the object Eye.
 * Time scale and picture size are set through static calls, so a test that changes them puts them
 * back before it ends.
 */
#include "tests/engine/drawing/seen.h"

namespace {

TEST(Cameras, KeepTheirTargetWhereItBelongsOnTheScreen) {
    PictureWorld world("- Player  at 4 1");
    const Ref<Camera> eye = world.get<Camera>("Eye");
    eye->follow(world.object("Player"));
    world.frame();
    // Screen places count from the middle with y upwards: the lower edge of 720 pixels is -360,
    // and 180 above it is -180.
    const Vec2 seen = eye->worldToScreen({4, 1});
    EXPECT_NEAR(seen.x, 0, 0.1);
    EXPECT_NEAR(seen.y, -180, 0.1) << "a quarter of the screen above its lower edge";
}

TEST(Cameras, CatchUpWithinTheirDamping) {
    PictureWorld world("- Player");
    const Ref<Camera> eye = world.get<Camera>("Eye");
    eye->follow(world.object("Player"));
    world.frame();
    world.object("Player")->setPosition(Vec2{1, 0});
    world.run(0.2);
    EXPECT_GT(eye->position().x, 0.3f);
    EXPECT_LT(eye->position().x, 0.9f);
    world.run(0.8);
    EXPECT_NEAR(eye->position().x, 1, 0.02);

    eye->follows = false;
    world.object("Player")->setPosition(Vec2{5, 0});
    world.run(1);
    EXPECT_NEAR(eye->position().x, 1, 0.02);
}

TEST(Cameras, ShakeOnlyWhileTimePasses) {
    PictureWorld world("");
    const Ref<Camera> eye = world.get<Camera>("Eye");
    eye->noiseStrength = 0.1f;
    eye->noiseFrequency = 25;
    world.run(0.1);
    const Vec3 shaken = eye->position();
    EXPECT_NE(shaken, Vec3());
    Time::setScale(0);
    world.run(0.1);
    EXPECT_EQ(eye->position(), shaken);
    Time::setScale(1);
    eye->noiseStrength = 0;
    world.frame();
    EXPECT_EQ(eye->position(), Vec3()) << "it comes back to where it stood";
}

TEST(Cameras, StayInsideTheirBorder) {
    PictureWorld world(R"(
        - Map
            Collider  shape = Polygon, trigger = true, points = [[-3, -1], [3, -1], [3, 2], [-3, 2]]
        - Player  at 10 0
    )");
    const Ref<Camera> eye = world.get<Camera>("Eye");
    eye->border = world.get<Collider>("Map");
    eye->follow(world.object("Player"));
    world.frame();
    EXPECT_NEAR(eye->view().right(), 3, 1e-3);
    EXPECT_GE(eye->view().bottom, -1.001f);

    Time::setScale(0);
    // The picture gets wider in shape, from 1.78 to 2.37, so the eye must move to keep its right
    // edge at 3, even with time standing still.
    Drawing::setPictureSize(2560, 1080);
    world.frame();
    EXPECT_NEAR(eye->view().right(), 3, 1e-3) << "the window may grow while the menu is open";
    Drawing::setPictureSize(1280, 720);
    Time::setScale(1);

    eye->bordered = false;
    // Following anew skips the damping: one frame is enough to reach 10.
    eye->follow(world.object("Player"));
    world.frame();
    EXPECT_NEAR(eye->position().x, 10, 1e-3);
}

TEST(Backgrounds, FartherThingsMoveSlower) {
    PictureWorld world(R"(
        - Hills
            Parallax  distance = [0.75, 0]
    )");
    const Ref<Camera> eye = world.get<Camera>("Eye");
    eye->object().setPosition(Vec2{2, 0});
    world.frame();
    // The hills go along with 0.75 of the eye's way, 2 * 0.75 = 1.5, and so appear 0.5 left of the
    // middle.
    EXPECT_NEAR(eye->worldToScreen(world.object("Hills")->position().xy()).x, eye->worldToScreen({2 - 0.5f, 0}).x, 0.1);
}

}  // namespace
