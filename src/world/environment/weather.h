// Wind, rain, thunder and clouds.
#pragma once
#include "engine/engine.h"

enum class Weather {
    // Rain and heavy rain follow the same order of straight, right, left, so heavy is the light
    // value plus 3: Rain_Right 4 becomes Rain_Right2 7. Keep the numbers in step when adding one.
    None = 0, Windy_Right = 1, Windy_Left = 2,
    Rain = 3, Rain_Right = 4, Rain_Left = 5,
    Rain2 = 6, Rain_Right2 = 7, Rain_Left2 = 8,      // heavy
};

// WeatherSystem::onStart gathers these from the objects below its own, so a weather placed
// elsewhere is not in its list.
class WeatherOB : public Component {
public:
    std::string ID;                                  // the name of its Weather
    std::vector<Ref<Particles>> MyPartcles;
    Ref<SoundSource> MyAudio;
    float OriginalVolume = 0.5f;
};

class WeatherSystem : public Behaviour {
public:
    // Null until onStart has run, so nothing may reach the system through it before then.
    static inline Ref<WeatherSystem> instance;

    // weather_start.cpp
    void onStart() override;

    // weather.cpp
    void ChangeWeather(Weather NewWeather);
    void RandomizeWeather();
    void SetRainy();
    void Sync();                                     // as large as the camera's view
    void ChangeWeatherVolume(float NewVolume);
    void StopEmission();
    void MuteThisWeatherAudio(Ref<SoundSource> AS);
    void UnMuteThisWeatherAudio(Ref<SoundSource> AS, float Goal_Volume);
    Routine Mutef(Ref<SoundSource> AS);
    Routine UnMutef(Ref<SoundSource> AS, float Goal_Volume);
    void ThorThor();
    Routine ThunderLoop(float MinCooldown, float MaxCooldown, float ThunderChance);

    Weather MyCurrentWeather = Weather::None;
    // Filled once, in onStart; a WeatherOB added below the system later is missing until the list
    // is built again.
    std::vector<Ref<WeatherOB>> Weathers;
    Ref<Object> ThunderGO, RainSplash;
    Routine CR_ThunderLoop;

private:
    std::vector<Ref<Object>> CloudShadows;           // laid over the place by dark clouds
};

// A scene's own weather: sand, ash, snow.
class CustomWeatherSys : public Behaviour {
public:
    // Kept apart from WeatherSystem::instance. If several of these start, the last one to start is
    // the one found here.
    static inline Ref<CustomWeatherSys> instance;

    // weather_start.cpp
    void onStart() override;

    // weather.cpp
    void onActivate() override;
    void SetVolume(float NewVolume);

    std::vector<Ref<Object>> CustomWeathers;
    float WeatherOccurChance = 0;                    // a fraction
    float OriginalVolume = 0;
    Ref<SoundSource> ActivatedAS;
};

class Cloud_Generator : public Behaviour {
public:
    // clouds.cpp
    void GenerateClouds();

    std::vector<Sprite> All_Cloud_Sprites;
    int HowMany_Cloulds = 0;
    Ref<Object> Cloud_Origin, CloudBox;
    Ref<Collider> RandomGenerateArea;
    float CloudScale = 1;
};

// Adds nothing to Behaviour; only its type tells it from others.
class Thunder : public Behaviour {};
