#include "core/saves/player_profile.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/core/time.h"
#include "engine/numbers/random.h"
#include "engine/sound/sound_assets.h"
#include "engine/sound/sound_source.h"
#include "items/crafting/workbench.h"
#include "tests/support/test_game.h"
#include "ui/audio/scene_sounds.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/radar.h"

namespace {

const SoundAsset drop{"drop", "", 1}, knock{"knock", "", 1}, song{"song", "", 100}, otherSong{"other song", "", 100}, drums{"drums", "", 100}, tune{"tune", "", 4};

// A player at the camera, a place with music, and a sound manager with three sources for single sounds.
class Sounds : public testing::Test {
protected:
    Sounds() {
        game.add(R"(
            - Eye
                Camera
            - Radio
                SoundSource
            # off: its start would ask for the whole game
            - Place  off
                SceneLoader  BoundedSoundUnits = [Radio], BGM_Volume = 0.5
            - Desk
                SoundMixer
                SoundManager  MasterMixer = self, SoundUnits = [A, B, C], SoundUnits_UnMixed = [D]
                    SceneBGM_Player = Songs, CombatBGM_Player = Fight, LevelUpBGM_Player = Level, Ambient01 = Wind
                - A
                    SoundSource
                - B
                    SoundSource
                - C
                    SoundSource
                - D
                    SoundSource
                - Songs
                    SoundSource
                - Fight
                    SoundSource  loop = true
                - Level
                    SoundSource
                - Wind
                    SoundSource  loop = true
        )");
        SceneLoader::instance = game.get<SceneLoader>("Place");
        game.frame();
        sounds().CombatBGMs = {Sound(&drums)};
        sounds().LvUp_BGMs = {Sound(&tune)};
    }
    ~Sounds() override { SceneLoader::instance = nullptr; }

    SoundManager& sounds() { return *SoundManager::instance; }
    SoundSource& source(std::string_view name) { return *game.get<SoundSource>(name); }
    float volumeAt(float x, float factor = 1) {
        game.run(0.12);   // the same clip may sound again
        const auto turn = static_cast<std::size_t>(sounds().CurrentIndex) % 3;
        for (Ref<SoundSource> unit : sounds().SoundUnits) unit->stop();
        sounds().PlayThis(Sound(&drop), {x, 0}, factor);
        return sounds().SoundUnits[turn]->isPlaying() ? sounds().SoundUnits[turn]->volume() : 0;
    }
    void playSceneMusic() {
        SceneLoader::instance->Directed_BGM = {Sound(&song)};
        sounds().InitiateSceneBGM();
        game.run(0.5);
    }

    TestGame game;
};

TEST_F(Sounds, FadeWithTheDistanceFromTheCamera) {
    EXPECT_FLOAT_EQ(volumeAt(-0.5f), 1);
    EXPECT_FLOAT_EQ(volumeAt(0.5f), 1 / 1.5f);
    EXPECT_FLOAT_EQ(volumeAt(-2), 1 / 3.f);
    EXPECT_FLOAT_EQ(volumeAt(3), 0.25f);
    EXPECT_EQ(volumeAt(3.01f), 0);
    EXPECT_EQ(volumeAt(-3.01f), 0);
    EXPECT_FLOAT_EQ(volumeAt(1, 4), 1);   // no factor makes it louder than full

    game.run(0.12);
    sounds().PlayThis_UnMixed(Sound(&drop), {0, 0});
    EXPECT_FLOAT_EQ(source("D").volume(), 1);
    game.run(0.12);
    sounds().PlayThis_UnMixed(Sound(&drop), {3.5f, 0});
    EXPECT_FLOAT_EQ(source("D").volume(), 0.1f);
}

TEST_F(Sounds, DontRepeatWithinAMoment) {
    sounds().PlayThis(Sound(&drop), {9, 0});   // too far to be heard, but it counts
    sounds().PlayThis(Sound(&drop), {0, 0});
    EXPECT_FALSE(source("A").isPlaying());
    Time::setScale(0);   // the moment passes in a paused game, too
    game.run(0.12);
    sounds().PlayThis(Sound(&drop), {0, 0});
    EXPECT_TRUE(source("A").isPlaying());
}

// The last source is busy: its neighbour is the first one, not the void behind the pool.
TEST_F(Sounds, TakeTurnsOnAllSources) {
    source("C").clip = Sound(&song);
    source("C").play();
    sounds().CurrentIndex = 2;
    sounds().PlayThis(Sound(&drop), {0, 0});
    EXPECT_TRUE(source("A").isPlaying());
    EXPECT_EQ(source("C").clip, Sound(&song));
}

TEST_F(Sounds, FollowThePlayersVolumes) {
    PlayerProfile& profile = *game.manager().MyPlayerProfile;
    const auto levelAt = [&](float volume) {
        profile.MasterVolume = volume;
        sounds().UpdateSound();
        return game.get<SoundMixer>("Desk")->level;
    };
    EXPECT_EQ(levelAt(0.5f), -12.5f);
    EXPECT_EQ(levelAt(0), -9999);
    EXPECT_EQ(levelAt(1), 0);
    sounds().Mute_Immidiately();
    EXPECT_EQ(levelAt(0.5f), -9999);   // a muted game stays silent
    profile.BGMVolume = 0.4f;
    sounds().UpdateSound();
    EXPECT_FLOAT_EQ(source("Fight").volume(), 0.2f);
    EXPECT_FLOAT_EQ(source("Songs").volume(), 0.1f);   // half as loud: the place wants it so
    sounds().Mute(false);
    EXPECT_EQ(game.get<SoundMixer>("Desk")->level, -12.5f);
    profile.AmbientVolume = 0;
    sounds().UpdateSound();
    sounds().PlayThisAmbientSound(Sound(&song), 1);
    EXPECT_EQ(source("Wind").volume(), 0.5f);
    sounds().UpdateSound();
    EXPECT_EQ(source("Wind").volume(), 0);

    game.add("- Depths\n    AmbientChanger\n");
    game.get<AmbientChanger>("Depths")->NewAmbi = Sound(&otherSong);
    game.get<AmbientChanger>("Depths")->ChangeAmbient();
    EXPECT_EQ(source("Wind").clip, Sound(&otherSong));
    EXPECT_EQ(source("Wind").volume(), 0);
}

TEST_F(Sounds, MusicGivesWayToAFightAndComesBack) {
    playSceneMusic();
    source("Radio").clip = Sound(&song);
    source("Radio").play();
    sounds().PlayCombatBGM();
    sounds().PlayCombatBGM();
    game.run(1.9);
    EXPECT_FALSE(source("Fight").isPlaying());
    game.run(0.3);
    EXPECT_TRUE(source("Fight").isPlaying());
    EXPECT_FALSE(source("Songs").isPlaying());
    EXPECT_FALSE(source("Radio").isPlaying());

    sounds().StopCombatBGM();
    sounds().UnpauseSceneBGM();
    sounds().PlayThisCombatBGM(Sound(&song), 1, true);   // not while the drums fade
    EXPECT_EQ(source("Fight").clip, Sound(&drums));
    game.run(2.5);
    EXPECT_FALSE(source("Fight").isPlaying());
    EXPECT_TRUE(source("Songs").isPlaying());
    EXPECT_FLOAT_EQ(source("Songs").volume(), 0.5f);
    EXPECT_GT(source("Songs").playedSeconds(), 2.5);     // it goes on where it was
    EXPECT_EQ(source("Radio").volume(), 1);
}

// Whoever is only seen, and then left behind, takes his music along.
TEST_F(Sounds, TheMusicOfAFightThatNeverCameEndsToo) {
    SceneLoader::instance->Can_Be_Played = SceneLoader::instance->SceneLoadingCompleted_After = true;
    game.enter("raider at 0.6");
    const Ref<Unit> raider = game.unit("raider"), player = game.player();
    raider->Stop_AI();
    player->MyRadar->Detected(raider);
    game.run(3);
    EXPECT_FALSE(player->InCombat);
    EXPECT_TRUE(source("Fight").isPlaying());
    raider->object().setPosition({9, 0, 0});
    game.run(14);
    EXPECT_FALSE(source("Fight").isPlaying());
}

// A fight that is over before its music began must not play it, and of two fades on one source the newer one wins.
TEST_F(Sounds, AShortFightLeavesTheMusicAsItWas) {
    playSceneMusic();
    sounds().PlayCombatBGM();
    game.run(0.5);
    sounds().StopCombatBGM();
    sounds().UnpauseSceneBGM();
    game.run(6);
    EXPECT_FALSE(source("Fight").isPlaying());
    EXPECT_TRUE(source("Songs").isPlaying());
    EXPECT_FLOAT_EQ(source("Songs").volume(), 0.5f);
    EXPECT_TRUE(sounds().MutingList.empty() && sounds().OningList.empty());
}

TEST_F(Sounds, ABossBringsHisOwnMusic) {
    game.add("- Boss\n    AE_PlayThisBGM\n");
    sounds().PlayThisCombatBGM(Sound(&drums), 1, false);
    game.get<AE_PlayThisBGM>("Boss")->BGM = Sound(&song);
    game.get<AE_PlayThisBGM>("Boss")->AE_PlayBGM();
    EXPECT_EQ(source("Fight").clip, Sound(&song));
    EXPECT_TRUE(source("Fight").isPlaying());

    sounds().PlayLevelUpBGM();   // the way to the next one was worth a level
    game.run(2.5);
    game.get<AE_PlayThisBGM>("Boss")->AE_PlayBGM();
    EXPECT_FALSE(source("Level").isPlaying());
    game.run(5);
    EXPECT_TRUE(source("Fight").isPlaying());
    EXPECT_EQ(source("Fight").clip, Sound(&song));
}

TEST_F(Sounds, TracksFollowOneAnother) {
    const SoundAsset shortSong{"short song", "", 3};
    SceneLoader::instance->Directed_BGM = {Sound(&shortSong), Sound(&otherSong)};
    Random::scriptNext({0});
    sounds().InitiateSceneBGM();
    EXPECT_EQ(sounds().CurrentSceneBGM, Sound(&shortSong));
    game.run(5.6);
    EXPECT_EQ(sounds().CurrentSceneBGM, Sound(&otherSong));
    EXPECT_TRUE(source("Songs").isPlaying());
}

TEST_F(Sounds, ANewLevelHasItsTuneThenTheFightGoesOn) {
    playSceneMusic();
    game.player()->InCombat = true;
    sounds().PlayLevelUpBGM();
    game.run(3.5);
    sounds().PlayCombatBGM();   // every blow asks
    EXPECT_TRUE(source("Level").isPlaying());
    EXPECT_FALSE(source("Fight").isPlaying());
    game.run(2);
    EXPECT_TRUE(source("Fight").isPlaying());
}

// Most levels are gained with the last blow of a fight, and its end asks for the place's music while the tune still plays.
TEST_F(Sounds, ThePlacesMusicPlaysUnderNoOther) {
    playSceneMusic();
    sounds().PlayLevelUpBGM();
    game.run(2);
    sounds().StopCombatBGM();
    sounds().UnpauseSceneBGM();
    sounds().PlayThisMusic_ViaChangingSceneMusic(Sound(&otherSong), 1);   // a boss has fallen, and the story changes it
    game.run(1.5);
    EXPECT_TRUE(source("Level").isPlaying());
    EXPECT_FALSE(source("Songs").isPlaying());
    game.run(3);
    EXPECT_TRUE(source("Songs").isPlaying());
    EXPECT_EQ(sounds().CurrentSceneBGM, Sound(&otherSong));

    source("Songs").stop();   // a fight begins between two tracks
    sounds().PlayCombatBGM();
    game.run(4);
    EXPECT_TRUE(source("Fight").isPlaying());
    EXPECT_FALSE(source("Songs").isPlaying());

    sounds().PlayThisMusic_ViaChangingSceneMusic(Sound(&song), 1);   // the story changes it once more, but not everybody has fallen
    game.run(2.5);
    sounds().PlayCombatBGM();
    game.run(4);
    EXPECT_TRUE(source("Fight").isPlaying());
    EXPECT_FALSE(source("Songs").isPlaying());
    sounds().StopCombatBGM();
    sounds().UnpauseSceneBGM();
    game.run(5);
    EXPECT_TRUE(source("Songs").isPlaying());
    EXPECT_EQ(sounds().CurrentSceneBGM, Sound(&song));

    sounds().PlayCombatBGM();   // he runs out of the fight into another place, where all volumes are set anew
    game.run(4);
    sounds().StopCombatBGM();
    source("Songs").stop();
    sounds().InitiateSceneBGM();
    game.run(1.5);
    sounds().UpdateSound();
    game.run(3);
    EXPECT_TRUE(source("Songs").isPlaying());
}

// The fight was over, and left the music to the end of the tune.
TEST_F(Sounds, WhoeverDiesDuringTheTuneOfANewLevelHearsThePlacesMusicWhenHeGetsUp) {
    playSceneMusic();
    sounds().PlayLevelUpBGM();
    game.run(2.5);
    sounds().StopCombatBGM();
    sounds().UnpauseSceneBGM();
    bool& alive = game.player()->MyUnitData->Alive;
    alive = false;
    sounds().StopLevelUpBGM();
    game.run(3);
    alive = true;
    game.run(3);
    EXPECT_TRUE(source("Songs").isPlaying());
    EXPECT_FLOAT_EQ(source("Songs").volume(), 0.5f);
}

TEST_F(Sounds, MutingSinksToSilenceAndStaysThere) {
    const Ref<SoundMixer> mixer = game.get<SoundMixer>("Desk");
    sounds().Mute(true);
    game.run(1);
    EXPECT_NEAR(mixer->level, -11.2, 0.01);
    sounds().Mute_Immidiately();
    game.run(1);
    EXPECT_EQ(mixer->level, -9999);
    sounds().Mute(false);
    game.run(1);
    EXPECT_EQ(mixer->level, 0);
}

TEST_F(Sounds, SomeKeepQuietForAWhile) {
    sounds().Cough = Sound(&drop);
    sounds().CraftSound = Sound(&knock);
    Random::scriptNext({3});
    sounds().PlayCoughSound();
    source("A").stop();
    game.run(2.8);
    sounds().PlayCoughSound(Vec3{});
    EXPECT_FALSE(source("B").isPlaying());
    game.run(0.4);
    sounds().PlayCoughSound();
    EXPECT_TRUE(source("B").isPlaying());

    sounds().PlayForgeSound(WorkbenchType::SignalFlare);   // silent itself, it silences the others
    sounds().PlayForgeSound(WorkbenchType::Ammo);
    EXPECT_FALSE(source("C").isPlaying());
}

TEST_F(Sounds, AZoneKeepsThePlayerFighting) {
    game.add(R"(
        - Zone
            CombatZone
            Collider  size = [4, 2], trigger = true
    )");
    game.run(1.9);
    EXPECT_FALSE(game.player()->InCombat);
    game.run(0.4);
    EXPECT_TRUE(game.player()->InCombat);
}

}  // namespace
