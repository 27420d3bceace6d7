// The oil field: Mina is to be fetched, and the Red Queen dies twice for it.
#pragma once
#include "engine/engine.h"

class Buff;
class Conversation;
class FX;
class ItemData;
class Unit;

class OFScript : public Behaviour {
public:
    // red_queen.cpp
    void Install();
    void LookForMina();
    void FirstAttack();
    void StartRedQueenCombat();
    void RedQueen_UnlockPower();
    void SummonThunderFX();
    void ResqueDone();
    void RedQueenIsDead() {}                         // for events that must name an action
    Routine WaitAndGainGorilla();

    std::vector<Ref<Object>> TurnOffs;               // gone unless the quest is under way
    Ref<Object> Resque_Trigger;
    std::vector<Ref<Unit>> Attackers, RedQueenBodyGuards;
    Ref<Unit> RedQueen;
    Ref<Conversation> UnlockPowerConv;
    EventList UE_RedQueenDeath;                      // her second death
    Ref<Buff> BossBuff_Teleport;
    Ref<FX> ThunderFX;
    Ref<ItemData> Gorilla;
};
