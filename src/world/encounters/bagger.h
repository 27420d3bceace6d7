#pragma once
#include "world/encounters/encounter.h"

class Conversation;

// A bagger asks for food.
class EncounterScript_Bagger : public Encounter {
public:
    // bagger.cpp
    void Give_Food();
    void No_Give_Food();
    void Attack();
    void Ambush();
    Routine WaitAndLookAtPlayer();
    void Give_Present();
    void Bagger_BecomeAlly();

    Ref<Unit> Bagger1, BaggerUnitType;               // he himself; template of his friends
    Ref<Object> AmbushPosition1, AmbushPosition2;
    Ref<Conversation> Thanks_But, Thanks_1, Thanks_2, WTF_NO_Food, WTF_NO_Food_NoWar;
    Ref<Conversation> ATTACK, Dissappointed1, Dissappointed2, Fighttt, Surrender;

    // kept, and used by nothing
    Ref<Conversation> OptionConv;

private:
    std::vector<Ref<Unit>> Friends;
};
