// People whose scripts the rest of the game calls: the quest giver Jennifer, Tanya the assassin, the bullies of the bar,
// and the place where freed prisoners go home.
#pragma once
#include "engine/engine.h"

class Cinematic;
class Conversation;
class OldManOfTheMountainStartScript;
class StringData;
class Unit;

class JenniferIntroduceScript : public Behaviour {
public:
    // jennifer.cpp
    void Check();
    void FirstConvOver();
    void CheckAlready();
    void Start_Radiant_Quest();

    Ref<Unit> Jennifer;
    Ref<Object> Forced_JenniferPos;
    Ref<Conversation> JenniferConv, AlreadyConv, JenniferMissionStartConv, CompleteConv, NotYet, YouFailed;
    Ref<OldManOfTheMountainStartScript> OMScript;
};

// Tanya wants somebody dead. So does the one she wants dead.
class PAScript : public Behaviour {
public:
    // tanya.cpp
    void Install();
    Routine OnStart();
    void PACheck();
    void TanyaCheck();
    void Tanya_Attacked();
    void Tanya_Is_Dead();
    void AddWater();
    void AddWater2();
    void CounterOfferAccepted();
    void CO_Completed();
    void Tanya_Hired();

    Ref<Unit> Tanya;
    std::vector<Ref<Unit>> PA_TanyaCrew;
    int PA_Progression = 0, CO_Progression = 0;
    Ref<Conversation> PA_AssassinationOptionConv, CO_Complete_Conv, Tanya_Hire_Conv, GoodRiddance, Tanya_Fucking_Mad;
};

class BarFightScript : public Behaviour {
public:
    // bar_fight.cpp
    void Install();
    void StartFight();
    Routine FightOverCheck();
    void CallReinforcement();
    void Fight_Is_Over();

    std::vector<Ref<Unit>> Bullies, OtherNPCz;       // the first one speaks for the gang
    Ref<Conversation> FightConv, ReinforcementConv;
    bool HasReinforcement = false;
    Ref<Cinematic> Reinforcement_Cinematic;
    EventList UE;
};

class MercReleasePoint : public Behaviour {
public:
    // prisoner_release.cpp
    void onTriggerEnter(Ref<Collider> other) override;

    std::vector<Ref<Unit>> ResquedList;
    bool ResqueLoopIsRunning = false;
    std::vector<Ref<StringData>> OnReleaseThankMessages;
};
