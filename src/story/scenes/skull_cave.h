#pragma once
#include "engine/engine.h"

class Cinematic;
class Conversation;
class Door;
class Unit;

// The chieftain of the skull tribe gets up once, and then there is the bear.
class SkullTribeChieftainScript : public Behaviour {
public:
    // skull_cave.cpp
    void StartFight();
    void OnChieftainDeath();
    void StartReleaseConv();
    void ReleaseTheBeast();
    void PlayBearSound();
    void OnCineEndDarkNess();

    Ref<Unit> Chieftain, Bear;
    Ref<Conversation> ReleaseTheBearConv;
    Ref<Door> DoorToOpen;
    Ref<Object> OnEndDisableThisDarkness;
    Sound OnReleaseSound;

    // kept, and used by nothing
    Ref<Cinematic> ReleaseTheBearCine;
};
