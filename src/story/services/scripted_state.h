// What story scripts share across scenes: the escort, hazards to place, slowed time, lessons, emergency drops.
#pragma once
#include "engine/engine.h"

class Conversation;
class FX;
class RandomEncounterScript;
class Unit;

struct ScriptedState {
    // the VIP escort
    Ref<Unit> VIP;                        // templates
    Ref<Unit> Raider;
    Ref<Unit> CurrentVIP;
    std::vector<Ref<Unit>> VIP_Attackers;   // the dead too
    bool AttackVIP_Running = false;
    Routine CR_VIP;
    Ref<Conversation> VIP_Conv;
    Ref<Conversation> VIP_Conv_Finished;
    Ref<Conversation> ThirdPyramid;

    // hazards and groups to place
    Ref<Object> Dynamite;
    Ref<Object> Mine;
    Ref<Object> Trapper_BearTrap;
    Ref<Object> Trapper_Mine;
    Ref<Object> PoisonGas;
    Ref<Object> PoisonGas_Mutagen;
    Ref<Object> Rad2_Package;             // a cage with someone to rescue
    Ref<RandomEncounterScript> RES_Test;
    std::vector<Ref<RandomEncounterScript>> VOK_Alt_List;             // the raider region, later in the story
    std::vector<Ref<RandomEncounterScript>> ALL_Hostile_RES_Season1;  // join the stalkers in survival mode

    // slowed time
    bool TimeDelayed = false;
    bool TimeDilationRunning = false;
    Routine CR_TimeDilation;
    float CurrentTimeDilationTime = 0;    // seconds left
    float ExtendedDilationTime = 0;       // gained by kills
    Ref<FX> Created;

    // arrows of the lessons
    Ref<Object> PAT_Arrow;                // strong attack
    Ref<Object> PAT2_Arrow;               // throwing
    Ref<Object> PAT3_Arrow;               // healing
    Ref<Object> AP_Tutorial_Arrow1;
    Ref<Object> AP_Tutorial_Arrow2;

    // emergency drops wait
    bool Emergency_MedDrop_Triggered = false;
    bool Emergency_AmmoDrop_Triggered = false;

    int AddedCount = 0;                   // items taken by the last auto-loot

    // what waits for its moment in this game, and ends with it
    std::vector<Routine> Waiting;
};
