// Birth, mutation, last stand, revival and vanishing, and the perks a unit lives by.
#pragma once
#include "engine/engine.h"

struct Perk_Use;

struct UnitLife {
    std::vector<Shared<Perk_Use>> Perks_Use;
    Shared<Perk_Use> Initial_Perk1, Initial_Perk2;
    bool CompanionActivated_ = false;
    int CurrentKillCount = 0;

    // mutation
    bool Already_Mutated = false, MutationBuffAlreadyGiven = false;

    // dying
    float DMG_From_Player = 0, DMG_From_Player_Recent = 0;
    Vec3 RecentlyHitPosition;
    bool ReallyReadyToDie = false, ShowDowning = false, DeathByHell = false;
    Routine HellRoutine;
    bool LastStanding = false;
    float LastStandTimer = 0;
    Routine CR_LS;
    bool Tentacle_Activated = false, Tentacle_ReallyDied = false;

    // coming back
    bool Already_Revived = false, GuardianAngelReviving = false;
    Routine CR_GU;   // the guardian angel's revival
    Routine CR_ER;   // an essential unit's
    Routine RRT;     // refills the number of revivals

    // fading out and in
    bool AlreadyDisIntergrating = false, Disintergrated = false, Reintergrating = false;
    Routine Fading;   // out

    // kept, and used by nothing
    bool Already_Mutated_Boss = false, MutatedCheck_1 = false, MutatedCheck_2 = false, MutatedCheck_3 = false;
};
