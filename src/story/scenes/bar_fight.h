#pragma once
#include "engine/engine.h"

class Cinematic;
class Conversation;
class Unit;

// Bullies in a bar. Once one of them is dead it stays quiet for good.
class BarFightScript : public Behaviour {
public:
    // bar_fight.cpp
    void Install();
    void StartFight();
    Routine FightOverCheck();
    void CallReinforcement();
    void Fight_Is_Over();

    std::vector<Ref<Unit>> Bullies;   // the first one speaks for the gang
    Ref<Conversation> FightConv, ReinforcementConv;
    bool HasReinforcement = false;
    EventList UE;                                    // the first death of their leader, when others are to come

    // kept, and used by nothing
    std::vector<Ref<Unit>> OtherNPCz;
    Ref<Cinematic> Reinforcement_Cinematic;
};
