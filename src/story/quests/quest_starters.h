// Main quests that begin by themselves when a scene starts and their time has come.
#pragma once
#include "engine/engine.h"

class Conversation;

class ThreatQuestStarterScript : public Behaviour {
public:
    // quest_starters.cpp
    void Check();

    EventList UE;
};

class ThridPyramidStartScript : public Behaviour {
public:
    // quest_starters.cpp
    void Install();
    void StartTP();

    Ref<Conversation> TP2_StartConv;
};
