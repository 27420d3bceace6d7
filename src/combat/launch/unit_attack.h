// The attack under way: criticals, spin-ups, charges and the habits of single weapons.
#pragma once
#include "engine/engine.h"

struct UnitAttack {
    bool Attack_Is_In_Cooldown = false, Auto_Crit = false, Crit_Cooldown = false, Crit_Message_Cooldown = false;
    Routine CR_AutoCrit;
    bool FirstCC = true;
    Routine CR_SnipeTimer;
    float Least_HP = 0;   // no hit goes below it: home-made guns hurt their owner, but never kill him

    // charged and spinning weapons
    bool Rewind_Completed = false;
    Routine MiniGun_SK_Loop;
    bool LaserWeaponCharged = false;
    float LaserWeaponStack_Percentage = 0;
    bool LaserLoopIsRunning = false;

    // single weapons and perks
    bool SilencerCrit = false, CanSilencerCrit = true, WinchestBonusActivated = false, WinchestBonusTrulyActivated = false,
         WinchestBonusActivated_SawedOff = false;
    float CurrentCookingOffScore = 0;
    int SS_Expose_Point = 0, MonsterYeager_Point = 0;
    bool Execution_In_Cooldown = false, Execution_Cooldown = false;

    // single bodies
    bool RoachManHas_SecondAttack = false, RoachMan_Did_Use_FirstAttack = false, RoachMan_JustUsedHeal = false,
        RoachManHas_Doing_SecondAttack = false, PukeEnabled = false, Doing_Zovade_Close_StrongAttack = false;

    // kept, and used by nothing
    bool AUG_Crit_Ready = false, Grind_Apply_Cooldown = false;
};
