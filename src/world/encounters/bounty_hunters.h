#pragma once
#include "world/encounters/encounter.h"

class Conversation;

// They want the price on the player's head, from whomever.
class EncounterScript_BountyHunter : public Encounter {
public:
    // bounty_hunters.cpp
    void OnFight();
    void OnPay();
    void OnPersuade();
    void EnhanceHunters();
    void Pass();
    void SimpeFight();
    void StartDogoFight();
    void StartRobotFight();

    std::vector<Ref<Unit>> Hunters;
    std::vector<Ref<Conversation>> Convz1, Convz2, Convz3;   // answers to a fight, to money, to words
    Ref<AmbushScript> Robot_AS, Dogo_AS;             // others who want the same
    Ref<Conversation> NoMOney;
};
