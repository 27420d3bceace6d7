// Weather, chance and sounds of the place, as the scene starts.
#include "core/scene_loader.h"
#include "combat/orvik_chance_maker.h"
#include "world/environment/weather.h"

void SceneLoader::SetWeather() {
    WeatherSystem& weather = *WeatherSystem::instance;
    const bool outside = !isInDoor && DNC && CG;
    weather.object().setOn(outside);
    if (!outside) return;
    if (!RandomWeather) weather.ChangeWeather(SceneWeather);
    else if (Orvik_ChanceMaker::GetThisChanceResult_Percentage(RandomWeatherChance_Percentage)) weather.RandomizeWeather();
}
