// How a unit thinks when nobody steers it.
#pragma once
#include "engine/engine.h"
#include "unit/actor/unit_enums.h"

struct UnitAI {
    AI MyAI = AI::None;
    AI_Order_State Current_AI_Order = AI_Order_State::Idle;
    bool AI_Loop_Running = false;
    Routine CR_AI_Loop;
    bool AI_MET_PLAYER_ = false;   // sleeps until then
    bool IgnorePlayer = false;     // and the player's side ignores it
    bool StalkPlayer = false, Attacked_By_Player = false, AI_DMGReported = false, EnemyIsNear = false, EnemySearchLoop_IsRunning = false;

    // distances
    float AI_CurrentRange = 0;   // of the weapon in hand
    float AI_CurrentRange_Stored = 0, Far_Distance = 0;
    bool AI_InRange = false, AI_Getting_Close = false;

    // retreat
    bool No_Retreat = false, Tactical_Retreat = false;
    Routine TacticalRetreatCo, TacticalReatreat_CheckingCo;

    // rolling
    float Tumble_Chance = 0;
    bool AI_DO_RANDOM_Tumble = false, TumbleWhenClose = false, TumbleWhenFar = false, Use_Tumble_WhenMeleeRange = false,
        Can_Robot_SpecialTumble = false, Can_Robot_SpecialTumble2 = false, TWF_Is_In_Cooldown = false;

    // strong attacks
    bool Can_Not_Use_StrongAttack = false, AI_Get_Close_To_Target_WhenCanStrong = false, AI_LongRangeStrongAttack = false,
        AI_InfiniteLongRangeStrongAttack = false, AI_UseStrongOnlyWhenEnemyIsClose = false, AI_OnlyUseStrongAttackWhenLow = false;
    float AI_StrongAttackCooldown = 3;   // seconds

    // abilities it may use
    bool AI_Can_Use_PhaseShift = false, AI_Can_Use_Kine = false, AI_Can_Use_Doppel = false, AI_Can_Use_Control = false,
        AI_Can_Use_Prison = false, AI_Can_Use_Thunder = false, AI_Can_Use_Shield = false, AI_Can_Use_Virus = false,
        isMedic_AI = false, AI_Attack_Is_Heal = false;

    // weapons and gear
    bool AI_ChangedInGearOrInventory = false, AI_NoAmmo = false, HasExplosiveWeapon = false, Ready_To_ResetAttack = false,
        AI_Auto_LoopRunning = false;
    Routine CR_MoreAttack;
    bool AI_LaserChargeToggle = false, AI_Door_Detected_Far = false;

    // kept, and used by nothing
    bool AI_AlreadyReported = false;
    Vec3 Retreat_FromPoint;
};
