// The weather of a place: what falls, blows, flashes and darkens, and how it sounds.
#include "world/environment/weather.h"

#include "combat/orvik_chance_maker.h"
#include "core/scenes/scene_loader.h"
#include "core/showing.h"
#include "engine/core/object.h"
#include "engine/drawing/camera.h"
#include "engine/drawing/particles.h"
#include "engine/numbers/random.h"
#include "engine/reflection/class_info.h"
#include "engine/sound/sound_source.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "world/environment/day_night.h"

namespace {

constexpr float dark_clouds_chance = 50, darker_chance = 50, gust_chance = 30;   // percent
constexpr float storm_cloud_scale = 1.5f;

constexpr float fade_step = 0.5f;
constexpr double fade_seconds = 0.16;

constexpr int earliest_thunder = 6, latest_thunder = 30;   // seconds, the latter excluded
constexpr float short_pause = 5, after_a_short_pause = 1.5f;

struct Storm { Vec2 shortestPause, longestPause, chance; };   // each drawn between its two; seconds and percent
constexpr Storm rain_storm{{10, 15}, {20, 30}, {5, 15}}, heavy_storm{{3, 5}, {15, 20}, {35, 65}};

// Both tests rest on the order of the enum: from Rain on it rains, from Rain2 on heavily. New
// kinds of weather must be put in accordingly.
bool isHeavy(Weather weather) { return weather >= Weather::Rain2; }
bool isRain(Weather weather) { return weather >= Weather::Rain; }

float between(Vec2 bounds) { return Random::real(bounds.x, bounds.y); }

// Effects are found by the enumerator's name, so a WeatherOB's ID must be spelled exactly like it.
// An unknown value gives an empty name.
std::string_view nameOf(Weather weather) {
    for (const EnumInfo::Enumerator& one : findEnum("Weather")->enumerators)
        if (one.value == static_cast<int>(weather)) return one.name;
    return {};
}

Ref<WeatherOB> effectOf(const WeatherSystem& system, Weather weather) {
    const auto at = std::ranges::find_if(system.Weathers, [name = nameOf(weather)](Ref<WeatherOB> one) { return one->ID == name; });
    return at == system.Weathers.end() ? nullptr : *at;
}

// The player's settings: weather may change long after they were applied to the place.
float asLoudAsHeWants() {
    const Ref<SoundManager> sounds = SoundManager::instance;
    return sounds ? sounds->SurroundingsVolume() : 1;
}

// A gust goes the way of the rain; where that falls straight, either way.
void addGust(const WeatherSystem& system, Weather rain) {
    if (!succeeds(gust_chance)) return;
    // Left is the start value and stays for rain that leans left. Rain leaning right changes it,
    // and straight rain does so in half the cases.
    Weather gust = Weather::Windy_Left;
    if (rain == Weather::Rain_Right || rain == Weather::Rain_Right2) gust = Weather::Windy_Right;
    if ((rain == Weather::Rain || rain == Weather::Rain2) && !flipCoin()) gust = Weather::Windy_Right;
    if (const Ref<WeatherOB> effect = effectOf(system, gust)) effect->object().setOn(true);
}

}  // namespace

void WeatherSystem::ChangeWeather(Weather NewWeather) {
    const Ref<DayNightCycler> sky = SceneLoader::instance->DNC;
    MyCurrentWeather = NewWeather;
    // All of them, not just the last weather's: a gust may have been switched on beside the rain.
    for (Ref<WeatherOB> effect : Weathers) effect->object().setOn(false);
    if (const Ref<WeatherOB> effect = effectOf(*this, NewWeather)) {
        effect->object().setOn(true);
        // StopEmission may have ended this earlier, and switching the object on isn't relied on to
        // undo it.
        for (Ref<Particles> particles : effect->MyPartcles) particles->emitting = true;
        if (effect->MyAudio) UnMutef(effect->MyAudio, effect->OriginalVolume * asLoudAsHeWants());
    }
    RainSplash->setOn(false);
    for (Ref<Object> darkness : std::exchange(CloudShadows, {}))
        if (darkness) darkness->destroy();
    sky->MySun->setOn(true);
    sky->MyMoon->setOn(true);
    // Brings back what dark clouds hid during the last weather, and hides the moon again on
    // moonless nights. It has to come before the new clouds are drawn below, or it would undo
    // their darkness.
    sky->EnableMOON_And_Sun();

    // The old loop only ends by itself when it no longer rains. Going from one rain to another
    // would otherwise leave two of them thundering.
    CR_ThunderLoop.stop();
    if (!isRain(NewWeather)) return ThunderGO->setOn(false);

    if (succeeds(dark_clouds_chance)) {
        sky->DisableMOON_And_Sun();
        CloudShadows.push_back(copy(sky->Darkness));
        // A second layer of darkness, which heavy rain gets in a quarter of all cases: half of the
        // half that has dark clouds.
        if (isHeavy(NewWeather) && succeeds(darker_chance)) CloudShadows.push_back(copy(sky->Darkness));
        Cloud_Generator& clouds = *SceneLoader::instance->CG;
        clouds.HowMany_Cloulds *= 2;
        clouds.CloudScale = storm_cloud_scale;
        clouds.GenerateClouds();
    }
    RainSplash->setOn(true);
    addGust(*this, NewWeather);
    const Storm& storm = isHeavy(NewWeather) ? heavy_storm : rain_storm;
    // Drawn once and kept for the whole storm, so each storm has its own temper. The two ranges
    // for pauses don't overlap, so the shortest stays below the longest: 3 to 5 against 15 to 20
    // in heavy rain.
    const float shortest = between(storm.shortestPause), longest = between(storm.longestPause), chance = between(storm.chance);
    CR_ThunderLoop = ThunderLoop(shortest, longest, chance);
}

void WeatherSystem::RandomizeWeather() { ChangeWeather(static_cast<Weather>(Random::whole(0, static_cast<int>(Weather::Rain_Left2)))); }
void WeatherSystem::SetRainy() { ChangeWeather(Weather::Rain); }

void WeatherSystem::Sync() {
    const float size = CameraManager::instance->My_V_Cam->size;
    object().setLocalScale({size, size, size});
}

void WeatherSystem::ChangeWeatherVolume(float NewVolume) {
    // Reckoned from the original volume, not the present one, so repeated calls don't add up: 0.8
    // at a setting of 0.5 is 0.4 each time.
    for (Ref<WeatherOB> effect : Weathers)
        if (effect->MyAudio) effect->MyAudio->setVolume(effect->OriginalVolume * NewVolume);
}

// The effects stay switched on; they stop giving off particles, and their sound fades instead of
// breaking off.
void WeatherSystem::StopEmission() {
    for (Ref<WeatherOB> effect : Weathers) {
        for (Ref<Particles> particles : effect->MyPartcles) particles->emitting = false;
        if (effect->MyAudio) Mutef(effect->MyAudio);
    }
}

void WeatherSystem::MuteThisWeatherAudio(Ref<SoundSource> AS) { Mutef(AS); }
void WeatherSystem::UnMuteThisWeatherAudio(Ref<SoundSource> AS, float Goal_Volume) { UnMutef(AS, Goal_Volume); }

Routine WeatherSystem::Mutef(Ref<SoundSource> AS) {
    while (true) {
        // The first step is taken at once: a volume of 1 is 0.5 immediately and 0 after 0.16
        // seconds.
        AS->setVolume(AS->volume() - fade_step);
        if (AS->volume() <= 0) co_return;
        co_await seconds(fade_seconds);
    }
}

Routine WeatherSystem::UnMutef(Ref<SoundSource> AS, float Goal_Volume) {
    // Stops before a step would reach or pass the goal, which is then set exactly: from 0 to 0.8
    // it goes 0.5, then 0.8. A goal below the present volume is set without any fading.
    while (AS->volume() + fade_step < Goal_Volume) {
        AS->setVolume(AS->volume() + fade_step);
        co_await seconds(fade_seconds);
    }
    AS->setVolume(Goal_Volume);
}

void WeatherSystem::ThorThor() {
    restart(ThunderGO);
}

Routine WeatherSystem::ThunderLoop(float MinCooldown, float MaxCooldown, float ThunderChance) {
    // The first chance of thunder comes 6 to 29 full seconds after the change of weather.
    co_await seconds(Random::below(earliest_thunder, latest_thunder));
    bool afterShortPause = false;
    while (isRain(MyCurrentWeather)) {
        if (succeeds(ThunderChance)) ThorThor();
        float pause = Random::real(MinCooldown, MaxCooldown);
        if (afterShortPause) pause *= after_a_short_pause;
        // Judged after the stretching: 3 seconds are short, another 3 become 4.5 and are still
        // short, then 4 become 6 and end the run. Only heavy storms get here, as light ones pause
        // at least 10 seconds.
        afterShortPause = pause < short_pause;
        co_await seconds(pause);
    }
}

void CustomWeatherSys::onActivate() {
    // When the chance fails, no source is remembered and SetVolume has nothing to do.
    if (!Orvik_ChanceMaker::GetThisChanceResult(WeatherOccurChance)) return;
    const Ref<Object> weather = Random::pick(CustomWeathers);
    weather->setOn(true);
    ActivatedAS = weather->get<SoundSource>();
    // Taken before any setting is applied, as the base that SetVolume multiplies each time.
    OriginalVolume = ActivatedAS->volume();
}

void CustomWeatherSys::SetVolume(float NewVolume) {
    if (ActivatedAS) ActivatedAS->setVolume(OriginalVolume * NewVolume);
}
