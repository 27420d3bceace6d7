// Sun, moon and stars. A day has 1600 units and starts in the afternoon.
#pragma once
#include "engine/engine.h"

enum class TimeSet { None = 0, Dawn = 1, Morning = 2, Afternoon = 3, Evening_Early = 4, Evening_Late = 5, Night = 6, DarkNight = 7, Random = 8 };

class DayNightCycler : public Behaviour {
public:
    // day_night.cpp
    void onActivate() override;
    void StartDNC();
    void SetTime();
    void SetLunarCycle();
    void SetBG();
    void SetAnimTime(float Time);
    void BoostSpeed();
    void DisableMOON();
    void DisableMOON_And_Sun();
    void EnableMOON_And_Sun();

    TimeSet DirectedTimeSet = TimeSet::None;         // None: the clock of the game
    bool isFirstCycle = false;                       // this scene starts the game's first day
    bool RealTimeShit = false;                       // the clock on the player's wall
    Ref<Animator> MyAnimator;
    float CycleSpeed = 1, BS = 0;

    Ref<Object> MySun, MyMoon, MyStars, Darkness;
    Ref<SpriteRenderer> SUN_SR1, SUN_SR2, SUN_SR3, MOON_SR1, MOON_SR2, Lunar;
    std::vector<Sprite> Lunarz;                      // the moon's phases

    Ref<SpriteRenderer> Background_SR;
    std::vector<Ref<SpriteRenderer>> SubBGs;
    float BG_X_Max = 0, BG_X_Min = 0, BG_Y_Max = 0, BG_Y_Min = 0;
};

// A light that burns only at night, or only by day.
class TimeLightSyncer : public Behaviour {
public:
    // day_night.cpp
    void onActivate() override;

    bool TurnOffAtNight = false;
};

class OutsideLightManager : public Behaviour {};
