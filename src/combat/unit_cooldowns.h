// Up while something may not happen again yet. Each is let down by its timer.
#pragma once
#include "engine/engine.h"

// Plain switches with no methods: other code tests them, and UnitTimers, which has this struct as
// a base, raises and lowers many of them. They start false, so a new unit may do everything at
// once. A switch holds no time and no count: it can't tell how much of a pause is left or how many
// routines are holding it up. One set to true by hand stays up until something sets it back. Each
// has to stay a bool of its own and not a bit field, because the timers take its address. The
// endings of the names vary, so search for the exact spelling.
struct UnitCooldowns {
    // what the AI does
    bool AI_StrongAttack_IsInCooldown = false, AI_Kine_IsInCooldown = false, AI_Control_IsInCooldown = false,
        AI_Prison_IsInCooldown = false, AI_Thunder_IsInCooldown = false, AI_WeaponSwap_IsInCooldown = false,
        AI_AutoEquip_IsInCooldown = false, AI_Shield_IsInCooldown = false, AI_Virus_IsInCooldown = false,
        AI_Throw_Is_In_Cooldown = false, TacticalRetreat_Cooldown = false, TacticalRereat_Checking_Cooldown = false,
        NoNewTargetIsInCooldown = false, StalkPlayerIsInCooldown = false, AI_Kukri_ThrowCheck_Cooldown = false,
        AILaserCharge_IsInCooldown = false;

    // the rest fires by itself: passives of perks, weapons and clothes
    bool AutoConsome_IsInCooldown = false, TyranusTentacleIsInCooldown = false, RootedOne_IsInCooldown = false,
        EternalBond_IsInCooldown = false, OnTakeDMGEggIsInCooldown = false, AMW_DMG_Cooldown = false, Defender_Cooldown = false,
        Enforcer_Cooldown = false, BrawlerExtra_IsInCooldown = false, ShotgunShowgun_IsInCooldown = false,
        Thorn_IsInCooldown = false, SharpShooter_IsInCooldown = false, Cunning_IsInCooldown = false,
        Barbarian_IsInCooldown = false, Tribal_IsInCooldown = false, Archer_IsInCooldown = false, Tribal2_IsInCooldown = false,
        FortificationDMG_IsInCooldown = false, ArcherTwinFang_IsInCooldown = false, Cleave_IsInCooldown = false,
        FastHand_IsInCooldown = false, COLClothHeal_IsInCooldown = false, GiantSlayer_IsInCooldown = false,
        BattleRoar_IsInCooldown = false, Elementalist_IsInCooldown = false, ShieldBreaker_IsInCooldown = false,
        MonsterYeager_IsInCooldown = false, Lord_IsInCooldown = false, Rampart_IsInCooldown = false,
        VirusTentacle_IsInCooldown = false, GuerillaLastTumble_IsInCooldown = false, ZetaPotion_IsInCooldown = false,
        MindHunter_IsInCooldown = false, ReactiveArmor_IsInCooldown = false, DarkMatter_IsInCooldown = false,
        Hunter_IsInCooldown = false, SawedOffBuff_IsInCooldown = false, ShieldLv4Heal_IsInCooldown = false,
        Blessing_IsInCooldown = false, CritCounterBuff_IsInCooldown = false, HuntingBowPassive_IsInCooldown = false,
        BeneliAutoReload_IsInCooldown = false, OnAttackHeal_IsInCooldown = false, OnAttackSacrifice_IsInCooldown = false,
        SteelSkullMaskPassive_IsInCooldown = false, OnAttackChaos_IsInCooldown = false, OnAttackMarshal_IsInCooldown = false,
        TTS_IsInCooldown = false, Kukri_Throw_Passive_IsInCooldown = false, GuitarPassive_IsInCooldown = false,
        BruiserMasterPassive_IsInCooldown = false, KukriPassive_IsInCooldown = false, LillithArmorPassive_IsInCooldown = false,
        GhostMasterCloak_IsInCooldown = false, EliteSniper_IsInCooldown = false, OnAttackChaos_IsInCooldown_Mini = false,
        BoneDaggerStrikeIsInCooldwon = false, BoneClubIsInCooldwon = false, ScurvyFear_IsInCooldown = false,
        CowardFear_IsInCooldown = false, CombatSword_IsInCooldown = false, Tenis_IsInCooldown = false,
        OnStunedHeal_IsInCooldown = false, COLRepentingClothPassive_IsInCooldown = false, StaffOfTruthInCooldown = false,
        TrapperPassive_IsInCooldown = false, Rambo_IsInCooldown = false, Reaper_IsInCooldown = false,
        CaveDwellerCloak_IsInCooldown = false, LifeOrb_IsInCooldown = false, HealingReductionOnHit_IsInCooldown = false,
        LumberjackBonus_IsInCooldown = false, ChargefIsInCoolDown = false, BleedEffectCooldown = false,
        DGHammerDeDuffCooldown = false, KG9BuffCooldown = false, UZICooldown = false, Mag44Cooldown = false,
        KiterCooldown = false, AbilitySwordCooldown = false, KiterCooldown2 = false, ShielderCooldown = false,
        Ignite_ThirstIsInCooldown = false, Bleed_HungerIsInCooldown = false, Combat_HTIsInCooldown = false,
        YankeePassiveIsInCooldown = false;
};
