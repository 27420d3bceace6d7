// Words with which a script sees a place in another light: "hour 780" and "weather Rain2".
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/program/script.h"
#include "engine/reflection/class_info.h"
#include "world/environment/day_night.h"
#include "world/environment/weather.h"

#include <stdexcept>

namespace {

const auto done = [](double) { return true; };

ScriptDeed hour(const std::string& clock, const std::string&) {
    const float now = std::stof(clock);
    SceneLoader& place = *SceneLoader::instance;
    GameManager::instance->SetInGameTime(now);
    place.DNC->SetAnimTime(now);
    place.RelightLamps();
    return done;
}

ScriptDeed weather(const std::string& name, const std::string&) {
    for (const EnumInfo::Enumerator& one : findEnum("Weather")->enumerators)
        if (one.name == name) {
            WeatherSystem::instance->ChangeWeather(static_cast<Weather>(one.value));
            return done;
        }
    throw std::runtime_error("there is no such weather");
}

const ScriptVerb verbs[] = {{"hour", hour}, {"weather", weather}};

}  // namespace
