// Captives, and what happens when somebody lets them out.
#pragma once
#include "engine/engine.h"

class Conversation;
class FX;
class Interactable;
class Scene05_Script;
class StringData;
class Unit;

constexpr int behind_bars = 0, in_front_of_bars = 10;   // bars are drawn at 5

class Cage_Simple : public Behaviour {
public:
    // cages.cpp
    void onActivate() override;
    Routine InitializeCage();
    void Release();
    Routine WaitAndSayThanks();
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

// The scrap town's slaves: bought, or set free by force.
class SlaveCage : public Behaviour {
public:
    // slave_cages.cpp
    void onActivate() override;
    Routine PutBehindBars();
    void ScrapCheck();
    void Purchased();
    void Attack();
    void GuardIsGone();
    void CageOpened();
    Routine WaitAndStartConv();
    void Alt();

    std::vector<Ref<Unit>> UnitToFree;
    bool isHostile = false;                          // they keep their team
    Ref<Object> ReleasePoint, FreeTrigger;
    float Price = 0;                                 // water
    bool Purchased_Bool = false;
    Ref<Unit> Guard;
    Ref<Scene05_Script> MySceneScript;
    Ref<Conversation> GOOD_BUSI, YOU_GOT_NO_MONEY, OnFreeConv, UnguardedConv;
    EventList OnOpened;                              // what one sees of it
    Ref<Unit> Origin_Unit, Alt_Unit;                 // somebody in the cage; who takes his place
    Ref<FX> OnAltFX;
};

// Changes the slaves of one cage after the other.
class CageExploder : public Behaviour {
public:
    // slave_cages.cpp
    void CageExplode();

    std::vector<Ref<SlaveCage>> Cages;
    int CurrentIndex = 0;
};

class Cell : public Behaviour {
public:
    // cages.cpp
    void Open();
    void AE_OpeningDone();

    Ref<Animator> MyAnimator;
};
