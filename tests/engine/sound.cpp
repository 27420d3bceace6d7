#include "engine/core/time.h"
#include "engine/sound/loudspeaker.h"
#include "engine/sound/sound_assets.h"
#include "engine/sound/sound_source.h"
#include "tests/support/test_world.h"

#include <SDL_mixer.h>

#include <chrono>
#include <cstdlib>
#include <thread>

namespace {

TEST(SoundSources, PlayUntilTheirLengthHasPassedEvenWhilePaused) {
    const SoundAsset second{"second", "", 1};
    TestWorld world("- Horn\n    SoundSource\n");
    Ref<SoundSource> horn = world.get<SoundSource>("Horn");
    horn->clip = Sound(&second);
    horn->setVolume(3);
    EXPECT_EQ(horn->volume(), 1);

    Time::setScale(0);   // sounds run on real time
    horn->play();
    world.run(0.5);
    EXPECT_TRUE(horn->isPlaying());
    horn->pause();
    world.run(2);
    horn->resume();
    world.run(0.4);
    EXPECT_TRUE(horn->isPlaying());
    world.run(0.2);
    EXPECT_FALSE(horn->isPlaying());

    horn->loop = true;
    horn->play();
    world.run(5);
    EXPECT_TRUE(horn->isPlaying());
    horn->object().setOn(false);
    horn->object().setOn(true);
    EXPECT_FALSE(horn->isPlaying());
}

TEST(SoundSources, FadeWithTheWayToTheCamera) {
    TestWorld world(R"(
        - Eye  at 10 0
            Camera
        - Wasp
            SoundSource  startVolume = 0.5, earshot = 4
        - Wind
            SoundSource  startVolume = 0.5
    )");
    const auto loudnessAt = [&](float x) {
        world.object("Wasp")->setPosition(Vec2{x, 0});
        return world.get<SoundSource>("Wasp")->loudness();
    };
    EXPECT_FLOAT_EQ(loudnessAt(10), 0.5f);
    EXPECT_FLOAT_EQ(loudnessAt(8), 0.25f);
    EXPECT_FLOAT_EQ(loudnessAt(15), 0);
    EXPECT_FLOAT_EQ(world.get<SoundSource>("Wind")->loudness(), 0.5f);
}

// A machine whose sound card plays to nobody.
class Loudspeakers : public testing::Test {
protected:
    Loudspeakers() {
        setenv("SDL_AUDIODRIVER", "dummy", 1);
        Loudspeaker::open();
    }
    ~Loudspeakers() override { Loudspeaker::close(); }

    bool isHeardSoon() {
        for (int tenths = 0; tenths < 100 && Mix_Playing(-1) == 0; ++tenths) {
            std::this_thread::sleep_for(std::chrono::milliseconds(100));
            Loudspeaker::follow();
        }
        return Mix_Playing(-1) == 1;
    }

    TestWorld world{"- Radio\n    SoundSource  clip = long_way\n"};
    SoundSource& radio = *world.get<SoundSource>("Radio");
};

TEST_F(Loudspeakers, PlayTracksOnceTheyAreUnpacked) {
    radio.playOnce(Sound::named("two_coins"));
    radio.play();                    // instead of the other, which nobody hears any more
    EXPECT_EQ(Mix_Playing(-1), 0);   // the game doesn't wait for it
    radio.pause();
    EXPECT_TRUE(isHeardSoon());
    EXPECT_EQ(Mix_Paused(-1), 1);    // paused while it was on its way

    radio.play();
    EXPECT_EQ(Mix_Playing(-1), 1);   // by now it lies ready
    radio.stop();
    Loudspeaker::prepare({});
    radio.play();
    EXPECT_EQ(Mix_Playing(-1), 0);   // the track made room for those of another scene
}

}  // namespace
