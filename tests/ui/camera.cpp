/*
 * Checks how camera shakes overlap and when objects that turn with the camera start and stop doing
 * so. The fixture puts a wheel with OnCamMoveRotZ into the scene, and shake strength is read from
 * the noise of the virtual camera.
 */
#include "engine/drawing/camera.h"
#include "tests/ui/screen_game.h"
#include "ui/camera/camera_manager.h"
#include "world/blocks/moving.h"

namespace {

class CameraTest : public ::testing::Test {
protected:
    CameraTest() {
        game.add("- Wheel  at 0 1\n    OnCamMoveRotZ  Speed = 90, MySR = self\n    SpriteRenderer\n");
        game.frame();
    }
    float strength() { return camera().My_V_Cam->noiseStrength; }
    CameraManager& camera() { return *CameraManager::instance; }

    ScreenGame game;
};

TEST_F(CameraTest, FeelsTheStrongerOfTwoShakesForItsWholeTime) {
    camera().CamShake_Punch_x3();
    camera().CamShake_Punch();
    EXPECT_FLOAT_EQ(strength(), 0.08f);
    game.run(0.2);
    // The punch from the start has run 0.2 seconds here. At 0.3 the strength must be the new 0.16
    // rather than 0.08 or 0, and by 0.6 it has to be gone.
    camera().CamShake_Punch_x4();
    game.run(0.1);   // by now the weaker one would have ended
    EXPECT_FLOAT_EQ(strength(), 0.16f);
    game.run(0.3);
    EXPECT_FLOAT_EQ(strength(), 0);

    // The setting silences CamShake_APOCALYPES but leaves EarthQuake_Short at its 0.065.
    game.manager().DisableCamShake = true;
    camera().CamShake_APOCALYPES();
    EXPECT_FLOAT_EQ(strength(), 0);
    camera().EarthQuake_Short();
    EXPECT_FLOAT_EQ(strength(), 0.065f);
}

TEST_F(CameraTest, ThingsThatTurnWithItRestUntilTheyAreSwitchedOn) {
    const Ref<OnCamMoveRotZ> wheel = game.get<OnCamMoveRotZ>("Wheel");
    camera().LeftCorner = -10;
    camera().RightCorner = 10;
    const auto turnsAsThePlayerWalks = [&] {
        const float before = wheel->object().rotation();
        for (int i = 0; i < 5; ++i) {
            game.player()->object().setPosition(Vec2{game.player()->position().x + 0.1f, game.player()->position().y});
            game.frame();
        }
        return wheel->object().rotation() < before;
    };
    EXPECT_FALSE(turnsAsThePlayerWalks());
    wheel->setOn(true);
    EXPECT_TRUE(turnsAsThePlayerWalks());
    // Switching the object off and on again puts the component back to rest, so an earlier
    // setOn(true) does not last.
    wheel->object().setOn(false);
    wheel->object().setOn(true);
    EXPECT_FALSE(turnsAsThePlayerWalks());
}

}  // namespace
