#pragma once
#include "engine/engine.h"

// A poster that may change while one passes it.
class SpookyPoster : public Behaviour {
public:
    // spooky_poster.cpp
    void OnLeft();
    void OnRight();
    void OnComplete();

    Ref<Animator> MyAnimator;
    float OnLeftChance = 0, OnRightChance = 0;       // percent
};
