// Mastered perks. Perk effects set these at every rebuild of the stats.
#pragma once
#include "engine/engine.h"

// Plain data without methods: a group of independent switches, each false until something outside
// writes it. The struct ties none of them to another, so several can be true at once. It keeps no
// level and no link to a perk, only yes or no.
struct UnitPerks {
    // The initialisers make a new UnitPerks start with nothing mastered; a bool added without one
    // would hold an undefined value in a default-initialised object. Nothing here turns a flag off
    // again: once true it stays so until false is written or a fresh UnitPerks is assigned over
    // it. The endings of the names differ, as in Perk_Status_Kiter_Master, Perk_Status_RamboMaster
    // and Perk_Status_BulletExpert, so a search for the whole group should go by the beginning,
    // Perk_Status_. All members have the same type, so the compiler can't notice when two of them
    // are mixed up.
    bool Perk_Status_MFT_Master = false, Perk_Status_SpikedCrab_Master = false, Perk_Status_AbilitySword_Master = false,
         Perk_Status_Trapper_Master = false, Perk_Status_Trueman_Master = false, Perk_Status_EliteSniper_Master = false,
         Perk_Status_Ghost_Master = false, Perk_Status_Guerilla_Master = false, Perk_Status_GiantSlayer_Master = false,
         Perk_Status_GiantBlood_Master = false, Perk_Status_DarkPhotonCore_Master = false, Perk_Status_MK_Master = false,
         Perk_Status_Cleave_Master = false, Perk_Status_RootedOne_Master = false, Perk_Status_TrophyHunter_Master = false,
         Perk_Status_Kiter_Master = false, Perk_Status_Craftman_Master = false, Perk_Status_Shielder_Master = false,
         Perk_Status_Bruiser_Master = false, Perk_Status_FastHand_Master = false, Perk_Status_BloodLustMaster = false,
         Perk_Status_EternalBondMaster = false, Perk_Status_SharpShooter_Master = false, Perk_Status_Cunning_Master = false,
         Perk_Status_SpecialOps_Master = false, Perk_Status_EE_Master = false, Perk_Status_EXP_Master = false,
         Perk_Status_MH_Master = false, Perk_Status_SG_Master = false, Perk_Status_HOA_Master = false, Perk_Status_Ninja_Master = false,
         Perk_Status_AG_Master = false, Perk_Status_ZetaPotion_Master = false, Perk_Status_Engraver_Master = false,
         Perk_Status_HealingWave_Master = false, Perk_Status_Gourmet_Master = false, Perk_Status_ReactiveArmor_Master = false,
         Perk_Status_ZetaDarkMatter_Master = false, Perk_Status_Lord_Master = false, Perk_Status_Rampart_Master = false,
         Perk_Status_LastStand_Master = false, Perk_Status_Reaper_Master = false, Perk_Status_Rifle_Master = false,
         Perk_Status_BattleRoar_Master = false, Perk_Status_Pistol_Master = false, Perk_Status_Barbarian_Master = false,
         Perk_Status_Tenacity_Master = false, Perk_Status_Shotgun_Master = false, Perk_Status_Heavy_Master = false,
         Perk_Status_Assassin_Master = false, Perk_Status_Brawler_Master = false, Perk_Status_BattleCommander_Master = false,
         Perk_Status_GuardianAngel_Master = false, Perk_Status_Healer_Master = false, Perk_Status_ThirdEye_Master = false,
         Perk_Status_Tribal_Master = false, Perk_Status_Bounty_Master = false, Perk_Status_Vampire_Master = false,
         Perk_Status_Fortification_Master = false, Perk_Status_Archer_Master = false, Perk_Status_Alch_Master = false,
         Perk_Status_Necro_Master = false, Perk_Status_Fighter_Master = false, Perk_Status_ShieldBreaker_Master = false,
         Perk_Status_MonsterYeager_Master = false, Perk_Status_Elementalist_Master = false, Perk_Status_PlagueDoctor_Master = false,
         Perk_Status_HeavyArmorMaster_Master = false, Perk_Status_Rylandry_Master = false, Perk_Status_BulletExpert = false,
         Perk_Status_LifeCycleMaster = false, Perk_Status_ShieldBashMaster = false, Perk_Status_CoinBulletMaster = false,
         Perk_Status_EnforcerMaster = false, Perk_Status_RamboMaster = false, Perk_Status_MindHunterMaster = false;

    // kept, and used by nothing
    bool Perk_Status_Gunslinger_Master = false;
};
