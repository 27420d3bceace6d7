// What a level of a perk gives to whoever has learned it. Which fields of the unit a gain writes stands in the tables of
// perk_gains.cpp and ability_levels.cpp; the data chooses a row and sets its figures.
#pragma once
#include "perks/perk_effect.h"

class Buff;

enum class PerkGain {
    // striking harder
    PE_AbilitySword, PE_Archer, PE_Assassin, PE_Barbarian, PE_BattleRoar, PE_BloodLust, PE_BountyHunter, PE_Brawler, PE_Bruiser, PE_Cleave,
    PE_CoinBullet, PE_Cunning, PE_EE, PE_Elementalist, PE_EliteSniper, PE_Enforcer, PE_Engraver, PE_FastHand, PE_Fighter, PE_GiantSlayer,
    PE_Gunslinger, PE_Gurilla, PE_HeavyWeaponMaster, PE_Kiter, PE_MH, PE_MindHunter, PE_MonsterYeager, PE_Necro, PE_PlagueDoctor, PE_Rambo,
    PE_Ranger, PE_Reaper, PE_Rifleman, PE_SharpShooter, PE_ShieldBreaker, PE_ShotgunShogun, PE_SpecialOps, PE_ThridEye, PE_Trapper,
    PE_TribalWarrior, PE_TrophyHunter, PE_Trueman, PE_Warrior, PE_ZetaDarkMatter,

    // lasting longer, and helping others to
    PE_Agility, PE_BattleCommander, PE_CombackKing, PE_EternalBond, PE_Fortification, PE_Ghost, PE_GiantBlood, PE_Gourmet, PE_GuardianAngel,
    PE_Healer, PE_HealingWave, PE_Healthy, PE_HeavyArmorMaster, PE_LastStand, PE_Leader, PE_LifeCycle, PE_Lord, PE_Lylandry, PE_MK,
    PE_MovingFortress, PE_NIN, PE_Rampart, PE_ReactiveArmor, PE_RootedOne, PE_SG, PE_ShieldBash, PE_Shielder, PE_SpikedCrab, PE_Tenacity,
    PE_Vampire, PE_Vanguard, PE_ZetaPotion,

    // who one is
    PE_Bandit, PE_BigBoss, PE_Cannibal, PE_Collectior, PE_Creator, PE_Diplomat, PE_Engineer, PE_Gambler, PE_Genius, PE_GunNut, PE_Hacker,
    PE_Kami, PE_Marauder, PE_Medic, PE_Mercenary, PE_Merchant, PE_Perfectionist, PE_Thief, PE_Tinker,

    // crafting, looting, learning
    PE_Alch, PE_Craftman, PE_DarkPhotonCore, PE_Experienced, PE_HOA,

    // growing with every level: one effect for all of them
    PE_Attack, PE_Defense, PE_Focus, PE_Heal, PE_Health, PE_Hunter, PE_Rage, PE_Support,
};

class Perk_Gain : public Perk_Effect {
public:
    // perk_gains.cpp
    void Apply(Ref<Unit> Target) override;
    void Apply2(int Level, Ref<Unit> Target) override;
    std::string Give_Me_Desc() override;
    std::string Give_Me_Desc2(int CurrentPerkLevel) override;

    PerkGain Gain = PerkGain::PE_BigBoss;
    float Value = 0, Value2 = 0, Value3 = 0;     // shares: 0.1 is 10 %
    Ref<Buff> BuffToApply, Buff2;
    Color DMGColor;                              // of the damage in the description
    bool Final = false;                          // of the last level: mastered
};

enum class AbilityPerk { PE_Charge, PE_Control, PE_Doppel, PE_KineticPower, PE_Prison, PE_Shield, PE_ThunderStruck, PE_TimeDilation, PE_Virus };

// A level of an ability unlocks what it can do. How strong that is stands with the ability; here it is only told.
class Ability_Level : public Perk_Effect {
public:
    // ability_levels.cpp
    void Apply(Ref<Unit> Target) override;
    std::string Give_Me_Desc() override;

    AbilityPerk Ability = AbilityPerk::PE_Charge;
    int LevelModifier = 1;                       // from 1 to 5
    int Num_ForDisplay = 0;                      // charges, or how many it holds
    float Time_ForDisplay = 0, DMG_ForDisplay = 0, HPRatio_ForDisplay = 0;
    float CDR_ForDisplay = 0, HEAL_ForDisplay = 0;   // the prison really works with these two
};
