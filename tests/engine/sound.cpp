#include "engine/core/time.h"
#include "engine/sound/sound_assets.h"
#include "engine/sound/sound_source.h"
#include "tests/support/test_world.h"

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

}  // namespace
