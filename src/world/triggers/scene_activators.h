// Barriers, and what happens once an object is switched on or somebody comes near.
#pragma once
#include "engine/engine.h"

class FX;
class RandomEncounterScript;
class StringData;
class Unit;

// Units remember that they stand against one.
class Wall : public Behaviour {
public:
    // scene_activators.cpp
    void onContactBegin(const Contact& contact) override;
    void onContactEnd(const Contact& contact) override;
};

// Names the region to whoever enters it.
class OnEnterWelcomeArea : public Behaviour {
public:
    // scene_activators.cpp
    void WelcomeCheck();
    Routine WelcomeCheckf();

    Ref<StringData> RegionName;
};

class OnEnableTentalce : public Behaviour {
public:
    // scene_activators.cpp
    void onActivate() override;
    Routine WaitAndTenta();
};

// Stages a fight when the player continues a saved game, once in each run of the program.
class OnEnableUnitActivater : public Behaviour {
public:
    // scene_activators.cpp
    void onActivate() override;
    Routine MOJO();

    Ref<Unit> U1, U2;
    std::vector<Ref<RandomEncounterScript>> RES_Tests;
    Ref<OnEnableTentalce> OET;
    bool MoJoDone = false;
};

// Tells when everybody on its list is dead.
class OnEnableDeathChecker : public Behaviour {
public:
    // scene_activators.cpp
    void onActivate() override;
    Routine Checkf();

    std::vector<Ref<Unit>> Units_To_Check;
    float Interval = 0;                          // seconds; 0: the usual ones
    bool OnTrigger_Kill_All_Enemies = false;     // whoever else is near falls with them
    float UE_Wait = 0;                           // seconds
    EventList UE;
    Routine LOOP;
    bool Loop_Running = false;
};

// Turns the people around it into infected, one by one.
class OnEnableZombify : public Behaviour {
public:
    // scene_activators.cpp
    void onActivate() override;
    Routine WaitAndZV();

    std::vector<Ref<Unit>> ZombieVariants;       // templates
    Ref<FX> ExplosionFX;
    std::vector<Sound> Scream;
};

class Barricade : public Behaviour {
public:
    // scene_activators.cpp
    void Open();
    void AE_Done();

    Ref<Animator> MyAnimator;
    Sound On_Open_Sound;
    Ref<Object> MyColl, MyColl2;
    bool OnOpenSave = false;
};
