// What happens as soon as an object shows.
#pragma once
#include "engine/engine.h"

enum class CamShakeLevel;
class FX;
class RandomEncounterScript;
class Unit;

class OnEnableDisableThis : public Behaviour {
public:
    Ref<Object> Target;

    void onActivate() override;
};

// There while this object isn't.
class OnDisable_EnableThis : public Behaviour {
public:
    void onActivate() override;
    void onDeactivate() override;

    Ref<Object> Target;
};

// Whatever has been read doesn't come again with the screen on which it stood.
class GoneOnceRead : public Behaviour {
public:
    void onActivate() override;
    void onDeactivate() override;

private:
    double shownAt = 0;   // real time
};

class OnEnableSynker : public Behaviour {
public:
    std::vector<Ref<Object>> ObjectsToSync;

    void onActivate() override;
    void onDeactivate() override;
};

class OnEnableObjectLauncher : public Behaviour {
public:
    std::vector<Ref<Object>> Obz;

    void onActivate() override;

    // kept, and used by nothing
    int seeer = 0;
};

class OnEnableReIntergrate : public Behaviour {
public:
    std::vector<Ref<SpriteRenderer>> SRZ;

    void onActivate() override;
};

class OnEnableSetRandomRot : public Behaviour {
public:
    float Min = 0, Max = 0;          // degrees

    void onActivate() override;
};

class OnEnableSummonFX : public Behaviour {
public:
    Ref<FX> FX_To_Summon;

    void onActivate() override;
};

class OnEnableCamShake : public Behaviour {
public:
    void onActivate() override;
};

class OnEnableCamShake2 : public Behaviour {
public:
    CamShakeLevel MyCamShakeLevel{};

    void onActivate() override;
};

class OnEnableTentalce : public Behaviour {
public:
    void onActivate() override;
    Routine WaitAndTenta();
};

// Stages a fight when the player continues a saved game, once in each run of the program.
class OnEnableUnitActivater : public Behaviour {
public:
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
    void onActivate() override;
    Routine WaitAndZV();

    std::vector<Ref<Unit>> ZombieVariants;       // templates
    Ref<FX> ExplosionFX;
    std::vector<Sound> Scream;
};
