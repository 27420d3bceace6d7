#pragma once
#include "engine/engine.h"

class Unit;

// Lets the beast off its chain.
class GarmrScript : public Behaviour {
public:
    // garmr.cpp
    void GarmrGoWoooooo();

    Ref<Unit> Garmr;

    // kept, and used by nothing
    int Justint = 0;
};
