/*
 * Publishes both weather systems and gathers the weathers below the first.
 */
#include "world/environment/weather.h"

void WeatherSystem::onStart() {
    instance = this;
    Weathers = object().allBelow<WeatherOB>();
}

void CustomWeatherSys::onStart() { instance = this; }
