// The projector that Zovade appears in.
#pragma once
#include "engine/engine.h"

class Unit;

class HologramProjector : public Behaviour {
public:
    // hologram.cpp
    void Activate();
    void DeActivate();
    Routine WaitandDeactiveLight();
    void Light_Set_Normal();
    void Light_Set_Angry();

    Ref<Animator> MyAnimator;                        // "AnimInt": 0 on, 1 off
    Ref<Unit> Projected_Unit;
    bool LookAtPlayer = false;
    Ref<Object> HologramLight;
    Ref<SpriteRenderer> Light1, Light2;
};

// The body in the light, while it takes shape.
class Holo : public Behaviour {
public:
    // hologram.cpp
    void FullyActivated();

    Ref<Animator> MyAnimator;
    Ref<Unit> HoloUnit;                              // takes its place when it is complete

    // kept, and used by nothing
    Ref<Object> MyHolo;
};
