// Single sounds: sources take turns, what is far from the camera is quiet, and the same clip doesn't play twice at once.
#include "ui/audio/at_camera.h"

#include "core/game_manager.h"
#include "core/saves/player_profile.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/sound/sound_source.h"
#include "world/environment/weather.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float earshot = 3;                        // to the left and right of the camera
constexpr float full_volume_distance_unmixed = 0.35f;
constexpr float quietest_audible_decibels = -25;    // what the master volume comes down to before silence
constexpr double seconds_before_a_clip_may_repeat = 0.1;

float limited(float volume) { return std::clamp(volume, 0.f, 1.f); }

// Whose turn it is: behind the last source comes the first.
int turnIn(const std::vector<Ref<SoundSource>>& pool, int index) { return index < static_cast<int>(pool.size()) ? index : 0; }

}  // namespace

void SoundManager::onStart() {
    Muted = false;
    instance = this;
    if (SoundUnits.empty() && Voices) SoundUnits = Voices->allBelow<SoundSource>();
    if (SoundUnits_UnMixed.empty() && Voices_UnMixed) SoundUnits_UnMixed = Voices_UnMixed->allBelow<SoundSource>();
    for (Ref<SoundSource> source : SoundUnits_UnMixed) source->evenInSilence = true;   // a chest is opened after the game has been muted
    // What the data leaves out is silent, not an error.
    for (Ref<SoundSource>* source : {&SceneBGM_Player, &CombatBGM_Player, &LevelUpBGM_Player, &Ambient01})
        if (!*source) *source = &object().add<SoundSource>();
    if (!MasterMixer) MasterMixer = &object().add<SoundMixer>();
    ForgetJustPlayed();
}

Routine SoundManager::ForgetJustPlayed() {
    while (true) {
        co_await realSeconds(seconds_before_a_clip_may_repeat);
        JustPlayedList.clear();
    }
}

// From here on the clip counts as played, even if nobody gets to hear it.
bool SoundManager::MayPlay(Sound sound) {
    if (ShutUp || !sound || contains(JustPlayedList, sound)) return false;
    JustPlayedList.push_back(sound);
    return true;
}

void SoundManager::PlayThis(Sound ThisSound, Vec2 SoundPosition, float SoundMultiplier) {
    if (!MayPlay(ThisSound) || SoundUnits.empty()) return;
    CurrentIndex = turnIn(SoundUnits, CurrentIndex);
    if (SoundUnits[static_cast<std::size_t>(CurrentIndex)]->isPlaying()) CurrentIndex = turnIn(SoundUnits, CurrentIndex + 1);
    const Ref<SoundSource> source = SoundUnits[static_cast<std::size_t>(CurrentIndex)];
    source->stop();
    source->clip = ThisSound;
    source->loop = false;

    // Up to 1 to the left of the camera a sound keeps its full volume; to the right it fades at once.
    float distance = SoundPosition.x - cameraPlace().x;
    if (distance < -1) distance = -distance;
    if (distance > earshot) return;
    source->setVolume(limited(limited(1 / (distance + 1)) * SoundMultiplier) * Current_MasterVolume);
    source->object().setPosition({SoundPosition.x, SoundPosition.y, 0});
    source->playOnce(ThisSound);
    ++CurrentIndex;
}

void SoundManager::PlayThis_UnMixed(Sound ThisSound, Vec2 SoundPosition, float SoundMultiplier) {
    if (!MayPlay(ThisSound) || SoundUnits.empty() || SoundUnits_UnMixed.empty()) return;
    CurrentIndex_UnMixed = turnIn(SoundUnits_UnMixed, CurrentIndex_UnMixed);
    const Ref<SoundSource> source = SoundUnits_UnMixed[static_cast<std::size_t>(CurrentIndex_UnMixed)];
    source->stop();
    source->clip = ThisSound;
    source->loop = false;
    const float distance = std::abs(SoundPosition.x - cameraPlace().x);
    source->setVolume(limited(full_volume_distance_unmixed / distance) * SoundMultiplier * Current_MasterVolume);
    source->playOnce(ThisSound);
    ++CurrentIndex_UnMixed;
}

void SoundManager::PlayThis_Random(const std::vector<Sound>& RandomList, Vec2 SoundPosition, float SoundMultiplier) {
    if (!RandomList.empty()) PlayThis(Random::pick(RandomList), SoundPosition, SoundMultiplier);
}

void SoundManager::WaitAndPlayThis(float Wait, Sound ThisSound, Vec2 SoundPosition) { PlayLater(Wait, ThisSound, SoundPosition); }

Routine SoundManager::PlayLater(float wait, Sound sound, Vec2 point) {
    co_await seconds(wait);
    PlayThis(sound, point, 1);
}

void SoundManager::UpdateSound() {
    const PlayerProfile& profile = *GameManager::instance->MyPlayerProfile;
    Current_MasterVolume = profile.MasterVolume;
    Current_BGMVolume = profile.BGMVolume;
    Current_AmbientVolume = profile.AmbientVolume;

    const float music = Current_BGMVolume * Current_MasterVolume, surroundings = SurroundingsVolume();
    Ambient01->setVolume(surroundings);
    for (Ref<SoundSource> player : {CombatBGM_Player, LevelUpBGM_Player}) player->setVolume(music);
    SceneBGM_Player->setVolume(SceneVolume());   // each place begins with this, and has its own
    if (CustomWeatherSys::instance) CustomWeatherSys::instance->SetVolume(surroundings);
    if (WeatherSystem::instance) WeatherSystem::instance->ChangeWeatherVolume(surroundings);
    if (SceneLoader::instance) SceneLoader::instance->SetEnvSoundVolume(surroundings);
    MasterMixer->unmutedLevel = MasterLevel(-9999);
    if (!Muted) MasterMixer->setLevel(MasterMixer->unmutedLevel);
}

// The master volume acts twice on single sounds: on their source, and here.
float SoundManager::MasterLevel(float silence) const {
    if (Current_MasterVolume >= 1) return 0;
    if (Current_MasterVolume == 0) return silence;
    return (1 - Current_MasterVolume) * quietest_audible_decibels;
}

void SoundManager::Muffle(bool Muff) { MasterMixer->setMuffled(Muff); }
