// The agent's parcel. Whoever plants it loses Tanya.
#pragma once
#include "engine/engine.h"

class Cinematic;
class Conversation;
class PAScript;
class Scene05_Script;
class Unit;

class JDScript : public Behaviour {
public:
    // planted_bomb.cpp
    void Install();
    void JDQuestAccepted();
    Routine WTF_TANYA();
    void Attacked();
    void Tanya_Hostile();
    void BombHasBeenPlanted();
    void AfterBombCinematic();

    Ref<Unit> Agent, Tanya;
    Ref<Object> InteractOB;                          // where it is to lie
    Ref<Cinematic> BombCinmatic;
    Ref<Conversation> AfterAcceptConv, TanyaAngry, Companion_Tanya_Mad, Tanya_Fuck_You;
    Ref<Scene05_Script> GSU;
    Ref<PAScript> PA;
};
