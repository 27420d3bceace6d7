// What scenes use to bring somebody in.
#pragma once
#include "engine/engine.h"

class Conversation;
class FX;
class StringData;
class Unit;

class TeleportSummonScript : public Behaviour {
public:
    // staging.cpp
    void Summon();
    void WaitAndAttack();
    Routine WaitAndAttackf();

    Ref<Unit> UnitToSummon;                          // template
    Ref<Object> Pos;
    Ref<Unit> Master_To_Defend;
    Ref<FX> OnSummonFX;
    bool LookAtPlayer = false, AttackPlayer = false;
    Ref<Unit> SummonedUnit;
};

class SummonZovadeHere : public Behaviour {
public:
    // staging.cpp
    void Summon();

    Ref<Conversation> ThisConv;
    bool LookRight = false;
};

// Some are there only while a quest runs, others from its end on. In the scene they are off.
class ComesWithQuest : public Behaviour {
public:
    // staging.cpp
    void Check();

    std::string Quest_ID;
    bool Afterwards = false;                         // from its end on
    std::string Deed;                                // and only for whoever has done this, or hasn't
    bool Undone = false;
    std::vector<Ref<Unit>> People;
    EventList UE;                                    // what comes with them
};

// People speak in passing of what the player has done, or hasn't, or of what has come over all of them.
class PeopleRemember : public Behaviour {
public:
    // staging.cpp
    void onStart() override;
    Routine Remember();

    std::string Deed;                                // as the saved game calls it: PlayerKilledTanya
    bool Undone = false;
    std::string Quest_ID;                            // once this is over, or at once
    bool NothingElse = false;                        // what they used to say is no longer true
    std::vector<Ref<Unit>> People;
    std::vector<Ref<StringData>> Words;
    EventList UE;                                    // what else has changed since
};

// Somebody has something new to say, if he is still there.
class HasNews : public Behaviour {
public:
    // staging.cpp
    void Tell();

    Ref<Unit> Person;
    Ref<Conversation> News;
};

// Zovade asks whoever went home too early to come back: his quest is done, and the story has gone no further.
class CallsBack : public Behaviour {
public:
    // staging.cpp
    void Check();
    Routine CallBack();

    std::string Quest_ID;
    int Stage = 0;                                   // of the story
    Ref<Conversation> Talk;
};

// On something that is switched on in the middle of the game: whoever stands below it is set up then, or he would never think.
class PeopleWithin : public Behaviour {
public:
    // staging.cpp
    void onActivate() override;
};

class WakeAndAttackScript : public Behaviour {
public:
    // staging.cpp
    void Attack();

    std::vector<Ref<Unit>> Attackers;
};
