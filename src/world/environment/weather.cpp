#include "engine/core/not_built.h"
#include "world/environment/weather.h"

void WeatherSystem::ChangeWeather(Weather NewWeather) { notBuilt("WeatherSystem::ChangeWeather"); }
void WeatherSystem::RandomizeWeather() { notBuilt("WeatherSystem::RandomizeWeather"); }
void WeatherSystem::SetRainy() { notBuilt("WeatherSystem::SetRainy"); }
void WeatherSystem::Sync() { notBuilt("WeatherSystem::Sync"); }
void WeatherSystem::ChangeWeatherVolume(float NewVolume) { notBuilt("WeatherSystem::ChangeWeatherVolume"); }
void WeatherSystem::StopEmission() { notBuilt("WeatherSystem::StopEmission"); }
void WeatherSystem::MuteThisWeatherAudio(Ref<SoundSource> AS) { notBuilt("WeatherSystem::MuteThisWeatherAudio"); }
void WeatherSystem::UnMuteThisWeatherAudio(Ref<SoundSource> AS, float Goal_Volume) { notBuilt("WeatherSystem::UnMuteThisWeatherAudio"); }
Routine WeatherSystem::Mutef(Ref<SoundSource> AS) { notBuilt("WeatherSystem::Mutef"); co_return; }
Routine WeatherSystem::UnMutef(Ref<SoundSource> AS, float Goal_Volume) { notBuilt("WeatherSystem::UnMutef"); co_return; }
void WeatherSystem::ThorThor() { notBuilt("WeatherSystem::ThorThor"); }
Routine WeatherSystem::ThunderLoop(float MinCooldown, float MaxCooldown, float ThunderChance) { notBuilt("WeatherSystem::ThunderLoop"); co_return; }
void CustomWeatherSys::onActivate() { notBuilt("CustomWeatherSys::onActivate"); }
void CustomWeatherSys::SetVolume(float NewVolume) { notBuilt("CustomWeatherSys::SetVolume"); }
