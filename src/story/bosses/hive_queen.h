// The hive: light, a lift, a gate, the Queen. Then the contract ends.
#pragma once
#include "engine/engine.h"

class Conversation;
class Door;
class RandomEncounterScript;
class Unit;

class HiveScript : public Behaviour {
public:
    // hive.cpp: the way down
    void Install();
    void GeneratorCheck();
    void Generator_Repaired();
    void OpenGateAndDisableSave();
    void CloseTheGate();
    void Re_Enable_RES();

    // hive_queen.cpp
    void QueenAttackPlayer();
    Routine QueenReinforcementLoop();
    void ResurrectQueenAndStartConv();
    void GiveQueenAbility();
    Routine QueenReinforcementLoop2();
    void QueenUseThunder();
    void QueenIsDead();

    // terminated_contract.cpp: the betrayal, and the rain
    Routine WaitAndStartBetrayConv();
    void TerminateContract();
    void SimulateFakeDeath();
    void DisableFakeDeathScreen();
    void ResurrectPlayer();
    void ResurrectPlayer2();
    void OpenTheEye();
    void Season1_Is_Done();

    // the way down
    Ref<Object> GeneratorLight, On_Light, Off_Light, ElevPortal;
    Ref<Object> NextStep;                            // the quest's arrow hovers there: light first, then the lift
    Ref<Door> Gate;
    std::vector<Ref<Object>> Re_Res;

    // the Queen
    Ref<Unit> Queen, Queen_Inside;                   // the monster, and who steps out of it
    Ref<Conversation> QueenConv;
    EventList UE_FINALDEATH;
    Routine CRQ, CRQ2;                               // who comes to her help, in her first life and in her second
    Ref<RandomEncounterScript> Reinforcement_RES1, Reinforcement_RES2, Reinforcement_RES3, Reinforcement_RES4;
    bool Queen_75_Triggered = false, Queen_50_Triggered = false;
    bool Queen_75_2_Triggered = false, Queen_35_2_Triggered = false;

    // the end
    Sound NewMusic, VictoryMusic;
    Ref<Conversation> BetrayalConv;
    Ref<Object> BetrayalConvPot, PlayerDeathEffectFX, Ressurect_FX;
    Ref<Object> TheEye;
    std::vector<Ref<Object>> PyramidLight, GO_To_TurnOff;
    std::vector<Ref<Particles>> FXs_To_TurnOff;
};
