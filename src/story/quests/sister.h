// Joseph wants his sister back. Jeina has a guard, and a mind of her own.
#pragma once
#include "engine/engine.h"

class Conversation;
class ItemData;
class Unit;

class SisterScript : public Behaviour {
public:
    // jeina.cpp
    void Install();
    void Attack();
    void Bribe();
    void Convince();
    void StartFight_JeinaIsEnemy();
    void StartFight_JeinaRun();
    void CompleteQuest();
    void OnGuardDeath();
    void JeinaRunaway();
    void OnJeinaDead();

    Ref<Unit> Guard, Jeina;
    Ref<Object> RunPoint;
    std::vector<Ref<Object>> GOs_To_Activate;        // there only while the quest runs
    EventList UE_OnGuardDeath, UE_OnJeinaDeath;
    Ref<Conversation> AttackConv, NoMoneyConv, YesMoneyConv, Convince_Fail, Convince_Success, You_Killed_Him;

    // kept, and used by nothing
    EventList UE_OnGuardDeath2;
};

class JosephScripter : public Behaviour {
public:
    // joseph.cpp
    void Install();
    void StartJosephQuest();
    void CompleteQuestAndReward();
    void JoshepBandEnding();
    void AttackPlayer();

    Ref<Unit> Joseph, Jeina;                         // she stands beside him after the reunion
    Ref<Conversation> StartConv, FailConv, CompleteConv;
    Ref<ItemData> RewardWeapon;
};
