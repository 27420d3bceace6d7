#include "engine/core/time.h"
#include "engine/platform/files.h"
#include "engine/sound/loudspeaker.h"
#include "engine/sound/mixer.h"
#include "engine/sound/packed_track.h"
#include "engine/sound/sound_assets.h"
#include "engine/sound/sound_source.h"
#include "tests/support/test_world.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdlib>
#include <filesystem>
#include <thread>
#include <unistd.h>

namespace {

TEST(SoundSources, PlayUntilTheirLengthHasPassedEvenWhilePaused) {
    // Declared before the world, so that it outlives the source that points to it.
    const SoundAsset second{"second", "", 1};
    TestWorld world("- Horn\n    SoundSource\n");
    Ref<SoundSource> horn = world.get<SoundSource>("Horn");
    horn->clip = Sound(&second);
    horn->setVolume(3);
    EXPECT_EQ(horn->volume(), 1);

    Time::setScale(0);   // sounds run on real time
    horn->play();
    // Half a second and 0.4 s make 0.9 s of a sound one second long. The two seconds of the pause
    // don't count, and the last 0.2 s bring it past its end.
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
    // Switching off ends even a looping sound, and switching on doesn't take it up again.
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
    // The camera stands at 10, so this is two units away, half of the earshot of 4, and half of
    // the volume of 0.5 is left. At 15 the distance of 5 is beyond earshot.
    EXPECT_FLOAT_EQ(loudnessAt(8), 0.25f);
    EXPECT_FLOAT_EQ(loudnessAt(15), 0);
    // While the game is paused a source with an earshot falls silent even right at the camera.
    // Wind has none set and keeps its volume.
    Time::setScale(0);
    EXPECT_FLOAT_EQ(loudnessAt(10), 0) << "it hangs in the air";
    EXPECT_FLOAT_EQ(world.get<SoundSource>("Wind")->loudness(), 0.5f);
}

// A machine whose sound card plays to nobody.
class Loudspeakers : public testing::Test {
protected:
    Loudspeakers() {
        // Has to come before open(), since SDL picks its driver when the audio is opened.
        setenv("SDL_AUDIODRIVER", "dummy", 1);
        Loudspeaker::open();
    }
    ~Loudspeakers() override { Loudspeaker::close(); }

    bool isHeardSoon() {
        // Looks ten times a second, for ten seconds at the longest, and calls follow() after each
        // sleep.
        for (int tenths = 0; tenths < 100 && Loudspeaker::playing() == 0; ++tenths) {
            std::this_thread::sleep_for(std::chrono::milliseconds(100));
            Loudspeaker::follow();
        }
        return Loudspeaker::playing() == 1;
    }

    // Built before the constructor's body opens the loudspeaker, and destroyed after the
    // destructor's body has closed it.
    TestWorld world{"- Radio\n    SoundSource  clip = long_way\n"};
    SoundSource& radio = *world.get<SoundSource>("Radio");
};

TEST_F(Loudspeakers, PlayTracksOnceTheyAreUnpacked) {
    radio.playOnce(Sound::named("two_coins"));
    int waitedFor = 0;                        // a quick disk may have one ready at once, but not all
    for (const char* track : {"amber", "round_basins", "a_roof", "stairs_going_down", "long_way"}) {
        radio.clip = Sound::named(track);
        radio.play();                         // instead of the other, which nobody hears any more
        // Adds up what is heard right after each play(). A sum below five over five tracks shows
        // that at least one of them began with nothing to hear yet.
        waitedFor += Loudspeaker::playing();
    }
    EXPECT_LT(waitedFor, 5);
    EXPECT_TRUE(isHeardSoon());
    radio.pause();
    EXPECT_EQ(Loudspeaker::playing(), 0);

    radio.play();
    EXPECT_EQ(Loudspeaker::playing(), 1);     // by now it lies ready
}

// The first device breaks down at once, since nothing can be written to it. Or there is none when the game begins. What plays then
// is heard from the next one.
TEST(LostLoudspeakers, AreReplaced) {
    const std::string heard = testing::TempDir() + "heard-" + std::to_string(getpid()) + ".raw";   // nobody else who tests writes there
    setenv("SDL_AUDIODRIVER", "disk", 1);
    for (const std::string& first : {std::string("/dev/full"), testing::TempDir() + "no/such/folder"}) {
        SCOPED_TRACE(first);
        setenv("SDL_DISKAUDIOFILE", first.c_str(), 1);
        Loudspeaker::open();
        TestWorld world("- Radio\n    SoundSource  clip = long_way, loop = true, playsOnActivation = true\n");
        // The first device was opened with the other name. Bytes in this file therefore come from
        // a device that was opened after the change.
        setenv("SDL_DISKAUDIOFILE", heard.c_str(), 1);
        const auto isHeard = [&] { return std::filesystem::exists(heard) && std::filesystem::file_size(heard) > 0 && Loudspeaker::playing() == 1; };
        for (int tenths = 0; tenths < 100 && !isHeard(); ++tenths) {
            std::this_thread::sleep_for(std::chrono::milliseconds(100));
            world.frame(1);
            Loudspeaker::follow();
        }
        EXPECT_TRUE(isHeard());
        // Closed before the file is removed, so that the next round starts without it. A file left
        // over would count as heard at once.
        Loudspeaker::close();
        std::filesystem::remove(heard);
    }
}

TEST(PackedTracks, BeginAgainAtTheirEndWhenTheyLoop) {
    const auto file = std::make_shared<const std::string>(readWhole(Sound::named("skull_tune").asset()->path));
    // Both share the bytes of the file, but each reads on from its own place.
    PackedTrack once(file), again(file);
    const int second = Mixer::samples_per_second;
    // Room for 60 seconds. The second read below wants one second more than the track has, so the
    // track must not be longer than 59.
    std::vector<std::int16_t> whole(2 * 60 * second), looped = whole;
    const int moments = once.read(whole.data(), 60 * second, false);
    EXPECT_NEAR(moments, Sound::named("skull_tune").seconds() * second, second / 10);
    EXPECT_EQ(again.read(looped.data(), moments + second, true), moments + second);
    // Where the track has ended, the looped one must repeat its first second value for value.
    EXPECT_TRUE(std::equal(whole.begin(), whole.begin() + 2 * second, looped.begin() + 2 * moments));
    // Two silent buffers would be equal as well.
    EXPECT_NE(*std::ranges::max_element(whole), 0);
}

// What a mixer makes of voices that all play the same wave: a second of it.
class Mixing : public testing::Test {
protected:
    // The voice stays shared with the mixer, so a test can change it while it plays.
    std::shared_ptr<Voice> play(float volume) {
        const auto voice = std::make_shared<Voice>();
        voice->samples = tone;
        voice->volume = volume;
        mixer.add(voice);
        return voice;
    }
    std::vector<float> hear() {
        // A further call goes on where the last one ended, so some tests call this just to let
        // time pass.
        std::vector<float> heard(2 * 344 * Mixer::block);
        mixer.mix(heard);
        return heard;
    }
    static float loudest(const std::vector<float>& heard) { return std::abs(*std::ranges::max_element(heard, {}, [](float sample) { return std::abs(sample); })); }
    static float greatestStep(const std::vector<float>& heard) {
        float step = 0;
        // Neighbours in the buffer belong to different channels; the last value of the same
        // channel lies two back.
        for (std::size_t i = 2; i < heard.size(); ++i) step = std::max(step, std::abs(heard[i] - heard[i - 2]));
        return step;
    }

    Mixer mixer;
    std::shared_ptr<const Samples> tone = [] {   // 100 Hertz: no two neighbouring samples differ by more than a seventieth
        Samples samples;
        // i / 2 is a whole division, which gives both channels of a moment the same value. The
        // wave lasts five seconds, so a voice that has to sound longer must loop.
        for (int i = 0; i < 2 * 5 * Mixer::samples_per_second; ++i) samples.push_back(static_cast<std::int16_t>(32767 * std::sin(i / 2 * 0.01425)));
        return std::make_shared<const Samples>(samples);
    }();
};

TEST_F(Mixing, HoldsDownWhatIsTooLoudTogether) {
    play(0.5f);
    EXPECT_NEAR(loudest(hear()), 0.5f, 0.01f);
    for (int i = 0; i < 6; ++i) play(1);
    const std::vector<float> heard = hear();
    EXPECT_LT(loudest(heard), 0.9f);
    EXPECT_GT(loudest(heard), 0.85f);
    // Together the voices reach 6.5. Such a wave merely cut at the limit would still climb by 6.5
    // / 70, about 0.09, from one sample to the next.
    EXPECT_LT(greatestStep(heard), 0.03f);   // held down, not cut off
}

TEST_F(Mixing, TakesBackHalfOfWhatGoesOnBeingTooLoud) {
    const auto voice = play(0.1f);
    voice->loops = true;
    for (int second = 0; second < 3; ++second) EXPECT_NEAR(loudest(hear()), 0.1f, 0.002f);
    voice->volume = 0.8f;   // 16 decibels too much
    EXPECT_GT(loudest(hear()), 0.7f) << "what is loud for a moment keeps its force";
    for (int second = 0; second < 5; ++second) hear();
    // Eight of the 16 decibels are taken back: 0.8 / 10^(8/20) is about 0.32.
    EXPECT_NEAR(loudest(hear()), 0.32f, 0.02f);
}

TEST_F(Mixing, SomeAreHeardEvenInSilence) {
    mixer.gain = 0;
    play(0.5f)->loops = true;
    hear();
    EXPECT_EQ(loudest(hear()), 0);
    play(0.5f)->evenInSilence = true;
    // The looping voice still plays but adds nothing, so what is heard is the new one at its own
    // volume.
    EXPECT_NEAR(loudest(hear()), 0.5f, 0.01f);
    mixer.unmutedGain = 0;   // but not when the player wants none
    hear();
    EXPECT_EQ(loudest(hear()), 0);
}

TEST_F(Mixing, BeginsALoopWithoutAClick) {
    // 110 moments of 0.01425 make about half of pi, a quarter of the wave, so the first sample is
    // near its greatest value instead of at zero.
    tone = std::make_shared<const Samples>(tone->begin() + 2 * 110, tone->end());   // from the top of its wave
    play(0.8f)->loops = true;
    const std::vector<float> beginning = hear();
    EXPECT_LT(greatestStep(beginning), 0.02f);
    EXPECT_NEAR(loudest(beginning), 0.8f, 0.01f);
}

TEST_F(Mixing, EndsWithoutAClick) {
    const auto voice = play(0.8f);
    hear();
    voice->isStopped = true;
    const std::vector<float> end = hear();
    // At this volume the wave itself climbs by up to 0.8 / 70, about 0.011, so the limit leaves
    // little room for a jump.
    EXPECT_LT(greatestStep(end), 0.02f);
    EXPECT_EQ(end.back(), 0);
    EXPECT_TRUE(voice->hasEnded);
}

}  // namespace
