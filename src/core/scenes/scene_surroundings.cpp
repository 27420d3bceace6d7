// Weather, sounds and chance of the place, as the scene starts.
#include "combat/orvik_chance_maker.h"
#include "core/scenes/scene_loader.h"
#include "core/showing.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "engine/physics/collider.h"
#include "engine/sound/sound_source.h"
#include "ui/audio/scene_sounds.h"
#include "world/environment/day_night.h"
#include "world/environment/weather.h"

namespace {

constexpr float least_size = 0.5f, greatest_size = 1.5f;   // of things in the background
constexpr float background_reach = 2, sun_reach = 2;       // units to either side
constexpr float darkest = 0.5f;

void varyInBackground(Object& thing) {
    const float size = Random::real(least_size, greatest_size);
    const Vec3 place = thing.localPosition();
    thing.setLocalPosition({Random::real(-background_reach, background_reach), place.y, place.z});
    Vec3 scale = thing.localScale() * size;
    // A negative x scale mirrors the thing, so copies of one picture look less alike.
    if (flipCoin()) scale.x = -scale.x;
    thing.setLocalScale(scale);
    if (Ref<SpriteRenderer> picture = thing.get<SpriteRenderer>()) {
        const float shade = Random::real(0, darkest);
        // The same amount comes off red, green and blue, and alpha is left alone. A shade of 0.3
        // turns white into 0.7 grey.
        picture->color = picture->color - Color{shade, shade, shade, 0};
    }
}

}  // namespace

// Notes each source with the volume it has now, which SetEnvSoundVolume takes as full. Run it
// before that method changes anything, or a lowered volume becomes the original.
void SceneLoader::CollectEnvSounds() {
    EnvSounds.clear();
    if (!Deco_Box) return;
    for (Ref<SoundSource> source : Deco_Box->allBelow<SoundSource>()) EnvSounds.push_back(makeShared<EnvSound>(EnvSound{source, source->volume()}));
}

void SceneLoader::SetEnvSoundVolume(float NewVolume) {
    // The factor applies to the noted volume, not the current one, so calls don't add up: a source
    // noted at 0.8 goes to 0.4 for 0.5 and back to 0.8 for 1.
    for (const Shared<EnvSound>& sound : EnvSounds)
        if (sound->MyAudioSource) sound->MyAudioSource->setVolume(sound->MyOriginalVolume * NewVolume);
}

void SceneLoader::SetWeather() {
    WeatherSystem& weather = *WeatherSystem::instance;
    const bool outside = !isInDoor && DNC && CG;
    weather.object().setOn(outside);
    if (!outside) return;
    // With random weather and a failed roll, neither call is made and the weather system keeps
    // what it had.
    if (!RandomWeather) weather.ChangeWeather(SceneWeather);
    else if (succeeds(RandomWeatherChance_Percentage)) weather.RandomizeWeather();
}

// Each looks at the clock when it is switched on.
void SceneLoader::RelightLamps() {
    for (Ref<TimeLightSyncer> lamp : All_Syncer)
        if (lamp) restart(&lamp->object());
}

void SceneLoader::VarySurroundings() {
    for (Ref<Object> thing : Random_Background_Decos) varyInBackground(*thing);
    if (!Random_Decos.empty()) {
        // The area is read only when there is something to place, so a scene without such things
        // needs none. An offset of 3 and a half width of 5 give x from -2 to 8.
        const float middle = RandomDecoArea->offset.x, reach = RandomDecoArea->bounds().halfSize.x;
        for (Ref<Object> thing : Random_Decos) thing->setLocalPosition({Random::real(middle - reach, middle + reach), thing->localPosition().y, 0});
    }
    // Shifts the sun from where it stands, by up to 2 units, instead of placing it around the
    // origin.
    if (Sun_To_Randomize) Sun_To_Randomize->setLocalPosition(Sun_To_Randomize->localPosition() + Vec3{Random::real(-sun_reach, sun_reach), 0});
}
