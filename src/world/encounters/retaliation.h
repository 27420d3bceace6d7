// The occupiers want their town back. First the player weakens them: their weapons, their food, their commander.
#pragma once
#include "engine/engine.h"

class Conversation;
class Unit;

class RetaliationScript : public Behaviour {
public:
    // retaliation.cpp
    void StartCheck();

    Ref<Conversation> StartConv;
};

class RetaliationWeaponScripter : public Behaviour {
public:
    // powder_cart.cpp
    void Check();
    void StartTimer();
    void Kaboom();

    Ref<Object> Package, ExplosionGO;
    std::vector<Ref<Object>> GameobjectsToDisable, ObjectsToLaunch, ObjectsToDisable;
    Ref<Animator> OnExplosionTruckAnim;
    Ref<SpriteRenderer> TruckSR;
};

class Retaliation_FoodScript : public Behaviour {
public:
    // poisoned_kitchen.cpp
    void QuestCheck();
    void Contaminant_Check();
    void OnCompleteRoachAttack();

    Ref<Object> Package, RoachRES;
    std::vector<Ref<Object>> GameObjects_To_Disable, Contaminants;
};

class Retaliation_Assassination : public Behaviour {
public:
    // field_commander.cpp
    void QuestCheck();
    void Choice1_Fight();
    void StartFight();
    void CommanderKilled();
    void Choice2_TakeBribe();
    void Choice3_Recruit();
    void Recruited();

    Ref<Object> Package;
    std::vector<Ref<Object>> GameObjects_To_Disable;
    Ref<Unit> Commander;
    Ref<Conversation> FightConv, BribeConv, RecruitConv, RecruitConv_Fail, RecruitConv_Fail_NoMoney;
};

class ReputationChecker : public Behaviour {
public:
    void ReputationCheck() {}                        // for events that must name an action

    // kept, and used by nothing
    float Reputation_Limit_FuckOff = 0;
    EventList UE_FuckOff, UE_OK;
};
