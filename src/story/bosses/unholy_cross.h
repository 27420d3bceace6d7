/*
 * Declares a behaviour that switches its animator on after a random delay.
 */
#pragma once
#include "engine/engine.h"

class UnholyCross : public Behaviour {
public:
    // unholy_cross.cpp
    void BecomeUnholy();
    Routine BecomeUnholyf();

    Ref<Animator> MyAnimator;
};
