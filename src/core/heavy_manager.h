// A manager that loads large tables. It is switched on after the ordinary managers and says when it is done.
#pragma once
#include "engine/engine.h"

class HeavyManager : public Behaviour {
public:
    bool Done = false;
};
