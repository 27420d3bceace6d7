#pragma once
#include "engine/engine.h"

class Unit;

// The Babari brothers, and behind them the way to Mando.
class WWScript : public Behaviour {
public:
    // waterworks.cpp
    void Install();
    void StartFirstFight();

    std::vector<Ref<Unit>> Babari_Brothers;
    Ref<Object> PortalToCave, Blocker;
};
