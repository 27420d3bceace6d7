// Templates of units that scenes bring into play.
#pragma once
#include "engine/engine.h"

class Unit;

// A group that spawning pools draw from. The later units of one spawning are now and then drawn from SubUnits.
class UnitSet : public Behaviour {
public:
    std::vector<Ref<Unit>> Units, SubUnits;
};

// Summons one unit whenever an event of the scene asks for it.
class UnitSpawner : public Behaviour {
public:
    void Spawn();

    Ref<Unit> UnitToSpawn;
    Ref<Object> Position;
    bool NoReintergration = false;   // stands there at once instead of fading in
    Sound OnSummonSound;
};
