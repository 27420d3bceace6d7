// The war for the scrap town: four waves, each as strong as the player left them, and whoever owes him a favour.
#pragma once
#include "engine/engine.h"

class Buff;
class Conversation;
class Unit;

class Retaliation_Invasion : public Behaviour {
public:
    // invasion.cpp: how the war begins, goes and ends
    void Check();
    void StartFirstInvasion();
    Routine Invasion_Loop1();
    void StartSecondInvasion();
    Routine Invasion_Loop2();
    void StartThirdInvasion();
    Routine Invasion_Loop3();
    void StartFinalInvasion();
    Routine Invasion_Loop_Fin();
    void AfterFinalConv();
    Routine FinalConvf();

    // invasion_waves.cpp: who comes
    void Summon_InvasionForce1();
    void Summon_SecondArmy();
    void Summon_ThirdArmy();
    void Summon_FinalArmy();
    void AttackPlayer();
    void EnableCommander();
    void DisableCommander();

    // the attackers
    Ref<Unit> SupremeCommander;
    Ref<Unit> Invader_Type1, Mortar, Robot1, WARMACHINE;   // templates
    std::vector<Ref<Unit>> CreatedForce, Mortars;    // of this wave; of all
    Ref<Buff> FoodPoisoned_Debuff, WeaponDestroyed_Debuff;
    Ref<Object> CommanderPos, InvaderSpawnPoint, InvaderSpawnPoint2;

    // the defenders
    Ref<Unit> Officer, BobbyB;
    Ref<Unit> Officer_OB, BobbyB_OB, Raider;         // templates
    Ref<Object> ReinfocementPos1, ReinfocementPos2, Officer_FianlPos, King_FianlPos;
    std::vector<Ref<Unit>> PeopleToRunaway;

    // the scene
    Ref<Object> StartPos, ComapnionPos;
    std::vector<Ref<Object>> GOs_To_Enable, GOs_To_Disable;
    Sound StartMusic;
    Ref<Conversation> InvasionStartConv, SecondArmyConv, ThirdArmyConv, FinalInvasionConv, Final_Conv;
    Ref<Conversation> Hidden_Officer, Hidden_KINGS_ARRIVAL, OfficerLastConv, BobbyBLastConv;

    // kept, and used by nothing
    Ref<Unit> Robot2;

private:
    void CallTheKing();
    void SilenceMortars();
    bool KingHasCome = false;
};
