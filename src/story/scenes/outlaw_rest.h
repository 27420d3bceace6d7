#pragma once
#include "engine/engine.h"

class Conversation;
class Unit;

// Honest Jim and his inn.
class OutlawStartScript : public Behaviour {
public:
    // outlaw_rest.cpp
    void Install();
    void StartQuestAndDisableJack();

    Ref<Unit> Honest_Jim, Mina;
    Ref<Conversation> Meet_Honest_Jim, NotYet, WhereIsJack;
};
