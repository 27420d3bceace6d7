// Doc Mando in his cave full of the infected: an ally with a plan for Tarsus, or a man with a horde.
#pragma once
#include "engine/engine.h"

class Conversation;
class ItemData;
class RandomEncounterScript;
class Unit;

class TarsusScript2Cave : public Behaviour {
public:
    // mando.cpp
    void Install();
    void AlliedWithMando();
    void UnlockMando();
    void FightMando();
    void Mando_Call_Horde();
    void SpawnReinforcement();
    void ReinforcementAttackPlayer();
    void MandoKilled();

    Ref<Unit> DocMando;
    Ref<Object> MandoFirstConvTrigger, MandoRevCompleteConvTrigger, TP_Point;
    Ref<Conversation> MandoCallForHelp;
    Ref<ItemData> AntiDot;                           // for the vents of Tarsus
    std::vector<Ref<RandomEncounterScript>> Zombie_Res;
    EventList OnDeath;                               // his second death
    std::vector<Ref<Unit>> ReinforcementList, Spawned_Reinforcements;   // templates; those who came
    Ref<Object> Reinf_Pot;

    // kept, and used by nothing
    Ref<Conversation> RevCompleteConv;
};
