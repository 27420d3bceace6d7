// How a template behaves: immunities, restrictions, life time, growth. Set in the data, hardly ever by code.
#pragma once
#include "engine/engine.h"

struct UnitTraits {
    // what can't be done to it
    bool Can_Only_Die_Once = false;   // stays dead in this game, however often the scene is entered
    bool CanNotHitByProj = false, CanNotBeDetected = false, CanNotBeNecroed = false, Immune_ALL_Debuff = false,
        Immune_Control = false, Immune_Airborn = false, immune_Fear = false, immune_Drag = false, immune_Bleed_Poison = false,
        immune_Freeze = false, Immune_AttackSpeed_Reduction = false;
    bool Unstopable = false;             // neither stunned nor staggered
    float PhysicsForce_Resistance = 0;   // share of every push that it shrugs off
    bool Can_Not_Be_Staggered_While_Strong = false, Weak_Against_Fire = false, Weak = false, CanDodge = false;

    // how it fights
    bool CanNotAttack = false, LikeToRunaway = false, Coward = false, Can_Not_Strong_While_Reloading = false,
         AdvanceWhileShooting = false, No_Attacksound_FromTumble = false, GenerateRage_IF_Far_ = false, Zovade_Close_Strong = false,
         CanPuke = false, CanLaser = false, Gladiator_But_AgainstPlayer = false;

    // how it is made
    bool Always_MALE = false, Always_FEMALE = false, DoNotRandomizeSEX = false, Scurvy = false, Oblivious = false, RoachInfested = false,
         No_Mutation = false, OnlyNormal = false, BossTraitSetting_DoNotAddTeleport = false, Has_DeadPool_Mask = false,
         DirectedDesignedUnit = false, Do_Not_TurnOn_OnInitialization = false;
    float Directed_Auto_Chance_Percentage = 0, Initial_Shield_Amount = 0;

    // how it grows with the player
    bool Do_ScaleWithPlayer = false;
    bool BodyScaled = false;   // this body has got its share; the record remembers only the base stats
    float HP_Per_Level = 1, DMGPercentage_Per_Level = 0.1f, EXP_OnDeath = 0;

    // how long it lives, in seconds
    float LifeTime_Min = 0, LifeTime_Max = 0, Current_Life_Time = 0;
    bool No_LifeTime_But_SummonOnDeath = false;
    bool OnSummon_Reintergrate_ = true;   // fades in when summoned
    bool DoNotRegenOnSummon = false, Can_Revive = false, Destroy_OnDeath = false, DO_Not_Disintergrate = false;
    bool NO_IMMD_DIS = false;   // the body stays, even far from the player

    // saving
    bool NoSave = false, DoNotSave = false;
    bool TimeBaseSaving = false;   // its record is forgotten after a while, so that it comes back fresh
    float TimeBaseSaving_WaitTime_Min = 1, TimeBaseSaving_WaitTime_Max = 2;

    // kept, and used by nothing
    bool DRAG_UP_DAMAGE_POINT = false, ON_Out_Of_Combat_Healself = false, HiredByPlayer = false, Fake_Booooooool = false,
         Debug_This_Unit = false;
};
