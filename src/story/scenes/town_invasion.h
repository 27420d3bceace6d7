#pragma once
#include "engine/engine.h"

class RandomEncounterScript;

// A free town is raided now and then.
class NormalTownInvasionScript : public Behaviour {
public:
    // town_invasion.cpp
    void Install();
    Routine Invasion_Loop();
    void Spawn();

    float Max_Wait = 0, Min_Wait = 0;                // seconds of real time
    std::vector<Ref<RandomEncounterScript>> PossibleRESes;
    std::vector<Ref<Object>> Pots;                   // where they may come from
    bool DoubleSpawned = false;                      // a second group comes only once
};
