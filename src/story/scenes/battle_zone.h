#pragma once
#include "engine/engine.h"

class Cinematic;
class Projectile_Auto_Launcher;

// The crane whose anchor breaks the hatch.
class Crain : public Behaviour {
public:
    // battle_zone.cpp
    void DropIt();
    void DROP_THE_ANCOR();

    Ref<Object> Dropper_Console_TriggerBox;
    Ref<Cinematic> Drop_Cinematic;
    Ref<Animator> MyAnimator;
    Ref<Projectile_Auto_Launcher> PAL;
};
