// The scene's music, one of its tracks after the other, and the sound of the place below it.
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/sound/loudspeaker.h"
#include "engine/sound/sound_source.h"
#include "ui/audio/sound_manager.h"

#include <algorithm>

namespace {

constexpr double seconds_between_fade_steps = 0.16;   // real ones: music fades in a paused game, too
constexpr float step_out = 0.08f, step_in = 0.05f;
constexpr double seconds_for_a_fights_music = 3;
constexpr double seconds_between_looks_at_the_track = 2.5;

bool sceneHasMusic() { return SceneLoader::instance && !SceneLoader::instance->Directed_BGM.empty(); }

}  // namespace

// While the curtain is closed, so that neither the place nor a fight has to wait for its music.
void SoundManager::PrepareMusic() {
    std::vector<Sound> tracks;
    const auto add = [&](const std::vector<Sound>& more) { tracks.insert(tracks.end(), more.begin(), more.end()); };
    for (const std::vector<Sound>* fights : {&CombatBGMs, &CombatBGMs_Origin, &LvUp_BGMs}) add(*fights);
    if (const Ref<SceneLoader> scene = SceneLoader::instance) {
        for (Ref<SoundSource> source : scene->object().allBelow<SoundSource>()) add({source->clip});
        add(scene->Directed_BGM);
        add({scene->AmbientSound});
    }
    Loudspeaker::prepare(tracks);
}

void SoundManager::InitiateSceneBGM() {
    if (GameManager::instance->NoSceneMusic || PlaySceneBGMf_Running || SceneBGM_Player->isPlaying() || !sceneHasMusic()) return;
    PlaySceneBGMf();
}

Routine SoundManager::PlaySceneBGMf() {
    FlagUp starting(PlaySceneBGMf_Running);
    if (CombatBGM_Player->isPlaying()) co_await seconds(seconds_for_a_fights_music);
    if (!sceneHasMusic() || LevelUpBGM_Player->isPlaying()) co_return;   // the scene was left meanwhile, or the tune's end asks again
    if (CombatBGM_Player->isPlaying() && !CombatBGM_Silenting) co_return;   // a fight goes on, or the next one has begun: its end brings the place's music back
    const Sound track = Random::pick(SceneLoader::instance->Directed_BGM);
    UnpauseSceneBGM();
    PlaySceneTrack(track);
    SceneBGM_Paused = false;
    if (!CR_WaitAndPlayAnother) CR_WaitAndPlayAnother = WaitAndPlayAnother();
    WaitAndPlayLoopRunning = true;
}

void SoundManager::PlaySceneTrack(Sound track) {
    CurrentSceneBGM = track;
    SceneBGM_Player->clip = track;
    SceneBGM_Player->stop();
    SceneBGM_Player->play();
    SceneBGM_Player->setVolume(SceneVolume());
    SceneBGM_Silenting = false;
}

float SoundManager::SceneVolume() const {
    return Current_BGMVolume * Current_MasterVolume * (SceneLoader::instance ? SceneLoader::instance->BGM_Volume : 1);
}

// A track that has ended is followed by another one, unless a fight or a new level has begun its own music meanwhile.
Routine SoundManager::WaitAndPlayAnother() {
    while (true) {
        const bool isSilent = !SceneBGM_Player->isPlaying() && !CombatBGM_Player->isPlaying() && !LevelUpBGM_Player->isPlaying();
        if (isSilent && !SceneBGM_Paused && !SceneBGM_Silenting && sceneHasMusic()) {
            std::vector<Sound> others = SceneLoader::instance->Directed_BGM;
            if (const auto ended = std::ranges::find(others, CurrentSceneBGM); ended != others.end()) others.erase(ended);
            PlaySceneTrack(others.empty() ? SceneLoader::instance->Directed_BGM.front() : Random::pick(others));
            logInfo("Scene BGM [RE]-Initiated");
        }
        co_await seconds(seconds_between_looks_at_the_track);
    }
}

void SoundManager::StopSceneBGM(bool Stop) { Gradually_Mute_SceneBGMf(Stop); }

Routine SoundManager::Gradually_Mute_SceneBGMf(bool Stop) {
    SceneFade.stop();
    return SceneFade = FadeSceneOut(Stop);
}

Routine SoundManager::FadeSceneOut(bool stop) {
    SceneBGM_UnMuting = false;
    SceneBGM_Silenting = true;
    while (SceneBGM_Silenting && SceneBGM_Player->volume() > 0) {
        SceneBGM_Player->setVolume(SceneBGM_Player->volume() - step_out);
        co_await realSeconds(seconds_between_fade_steps);
    }
    if (!SceneBGM_Silenting) co_return;   // somebody wants to hear it after all
    PauseSceneBGM();
    if (stop) SceneBGM_Player->stop();
    SceneBGM_Silenting = false;
}

void SoundManager::PauseSceneBGM() {
    SceneBGM_Paused = true;
    SceneBGM_Player->pause();
}

void SoundManager::UnpauseSceneBGM() {
    if (LevelUpBGM_Player->isPlaying()) return;   // a fight is over before the tune of a new level: its end brings the place's music back
    SceneBGM_Silenting = SceneBGM_Paused = false;
    SceneBGM_Player->resume();
    if (!SceneBGM_UnMuting) Gradually_Restore_SceneBGMf();
}

Routine SoundManager::Gradually_Restore_SceneBGMf() {
    SceneFade.stop();
    return SceneFade = FadeSceneIn();
}

Routine SoundManager::FadeSceneIn() {
    const float goal = SceneVolume();
    SceneBGM_Silenting = false;
    SceneBGM_UnMuting = true;
    while (SceneBGM_UnMuting && SceneBGM_Player->volume() < goal) {
        SceneBGM_Player->setVolume(SceneBGM_Player->volume() + step_in);
        co_await realSeconds(seconds_between_fade_steps);
    }
    SceneBGM_Player->setVolume(goal);
    SceneBGM_UnMuting = false;
}

void SoundManager::PlayThisMusic_ViaChangingSceneMusic(Sound Track, float Volume) {
    SceneBGM_Player->stop();
    SceneBGM_Silenting = false;
    StopCombatBGM();
    SceneLoader::instance->BGM_Volume = Volume;
    SceneLoader::instance->Directed_BGM = {Track};
    InitiateSceneBGM();
}

void SoundManager::PlayThisAmbientSound(Sound This, float Volume) {
    (void)Volume;   // the player's own volumes decide
    if (This == Ambient01->clip) return;
    Ambient01->clip = This;
    Ambient01->stop();
    Ambient01->play();
    Ambient01->setVolume(Current_MasterVolume);
}

void SoundManager::ChangeSurroundings(Sound sound) {
    PlayThisAmbientSound(sound, 1);
    Ambient01->setVolume(SurroundingsVolume());   // nobody else applies the player's settings now
}
