// Captives, and what happens when somebody lets them out.
#pragma once
#include "engine/engine.h"

class Interactable;
class StringData;
class Unit;

class Cage_Simple : public Behaviour {
public:
    // cages.cpp
    void onActivate() override;
    Routine InitializeCage();
    void Release();
    void Runaway();
    Routine WaitAndSendAway();
    void Spawn_Reinforcement();
    void Spawn_Reinforcement2();

    std::vector<Ref<Unit>> Units_To_Release, CreatedUnits;   // in the cage; those who were freed last
    std::vector<Ref<Unit>> Guards_To_Initialize;
    std::string ReleasedOne_New_ID;
    Ref<Object> Release_Point;
    Ref<StringData> ThankYou;
    bool isHostile = false;                      // they keep their team
    bool OnRelease_Follow_Player = true, OnRelease_Runaway = false, Directed_Run_Left = false;
    EventList OnRelase_UE;
    std::vector<Ref<Object>> ReinforcementList, ReinforcementList2;
    Ref<Interactable> MyTrigger;
    Ref<Object> MyQuestMarker;
};

class Cell : public Behaviour {
public:
    // cages.cpp
    void Open();
    void AE_OpeningDone();

    Ref<Animator> MyAnimator;
};
