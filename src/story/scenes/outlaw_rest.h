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
    void LookForJack();   // she speaks of him, and he may stand at the player's back, or lie in Pazuzu's bunker

    Ref<Unit> Honest_Jim, Mina;
    Ref<Conversation> Meet_Honest_Jim, NotYet, WhereIsJack, JackHasCome, JackIsLost;
};
