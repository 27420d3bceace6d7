// The King holds court: three prisoners, an executioner, an offer. He falls three times.
#pragma once
#include "engine/engine.h"

class Cinematic;
class Conversation;
class FX;
class Unit;

class KingScript : public Behaviour {
public:
    // execution.cpp: the prisoners
    void King_TimeCheck();
    void ReadyThePrisoners();
    void Out_Of_Prision(Ref<Unit> Target);
    void StartShooting();
    Routine Attackf();
    void Save_1();
    void Save_2();
    void Save_3();
    void ALL_Runaway();
    void KneelForAll();
    void ALL_GONE();
    void ReleasePrisoner(Ref<Unit> Target);
    void Runaway();
    Routine WaitAndDis(Ref<Unit> Target);
    Routine GoOn();

    // king.cpp: the offer and the fight
    void Install();
    void ALLY_WITH_KING();
    void FUCK_YOU_KING();
    void ITS_A_FIGHT_THEN();
    void King_Phase1_SummmonWolf();
    void Summon_WolfBois();
    Routine WaitAndHowl();
    void King_Phase2();
    void SummonAbilityGainFX();
    void Bomb();
    Routine Bombf();

    // the execution
    Ref<Unit> Prisoner1, Prisoner2, Prisoner3, Executioner;
    Ref<Unit> SparedOne;
    std::vector<Ref<Unit>> PrisonersToExecute;
    Ref<Object> Run_Point;                           // where the saved run
    Ref<Cinematic> ExecutionCinematic;
    Ref<Conversation> Arrived_InTime, Arrived_Late;

    // the King
    Ref<Unit> THE_KING;
    Ref<Conversation> TheOffer;                      // once it is settled who lives
    bool HasKnelt = false, IsAFight = false;
    Ref<Conversation> ALLY_CONV, ENEMY_CONV, BobbyConv, SummonWolf, KingHasAbility;
    EventList Event_Give_King_Ability, Event_King_Really_Dead;   // his second and third fall
    Ref<FX> AbilityGainFX;
    std::vector<Ref<Object>> BombPot;                // where bombs may fall
    Ref<Unit> Wolf_Nero, Wolf_Caligula;              // templates
    Ref<Object> SummonPosition1, SummonPosition2;
    Ref<Unit> NewUnit, NewUnit2;                     // the wolves who came
};
