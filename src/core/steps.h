// The steps of a long start that the whole game waits for, such as a scene's. An error costs its own step and a log line with
// the step's name; the next one runs.
//
//     const Steps step(*this);
//     step("the weather", [&] { WeatherSystem::instance->ChangeWeather(SceneWeather); });
#pragma once
#include "engine/core/world.h"

#include <string_view>

class Steps {
public:
    explicit Steps(const Component& owner) : owner_(owner) {}

    template <class Action> void operator()(std::string_view name, Action&& action) const { guarded(owner_, name, action); }

private:
    const Component& owner_;
};
