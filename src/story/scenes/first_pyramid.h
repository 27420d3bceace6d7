#pragma once
#include "engine/engine.h"

class Door;
class OnEnableDeathChecker;
class Unit;

// Whoever comes back before everybody here is dead goes on with the fight.
class BP1AfterCheck : public Behaviour {
public:
    // first_pyramid.cpp
    void Check();

    Ref<Object> TheCineTrigger;                      // gone once its film has run
    std::vector<Ref<Unit>> Hostiles;
    Ref<Door> DoorToOPEN;
    Ref<OnEnableDeathChecker> KillCounter;
};
