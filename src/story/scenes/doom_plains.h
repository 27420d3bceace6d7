#pragma once
#include "engine/engine.h"

class FX;
class Unit;

// The ground shakes before the scorpion comes.
class DoomPlainsScript : public Behaviour {
public:
    // doom_plains.cpp
    void ShakeCam();
    void SummonScorpion();

    Ref<Unit> Scorpion;                              // template
    Ref<FX> OnSummonFX;
    Ref<Object> ScorpSummonPot;
};
