// What lasts of a unit: saved with the game, copied into every new body. Order and names are the save format, so new members
// go to the end and old ones keep their spelling.
#pragma once
#include "combat/combat_enums.h"
#include "engine/engine.h"
#include "unit/actor/unit_enums.h"

struct Item_Save;
struct Perk_Save;

struct UnitData {
    // looks
    Sex MySex = Sex::Male;
    Color SkinColor{0, 0, 0, 0};   // used unless it is all zero
    Color HairColor{0, 0, 0, 0}, EyeColor{0, 0, 0, 0};
    float EyeSize = 0.85f;   // vertical scale
    bool ExtraEyelash = false, isPlayer = false;
    int EyeColorIndex = 0;         // into the shared colours, like the two below
    std::string Current_Hair_ID;   // name of the hair's sprite
    int MySkinToneID = 0, MyHairColorID = 0;

    // who it is
    std::string Unique_ID;   // the key of everything that is remembered about it
    std::string UnitName;
    EnemyClass MyEnemyClass = EnemyClass::Normal;
    int Team = 0;   // unit/life/the_player.h names them
    bool Alive = true;
    int Level = 1;

    // how it comes into a scene
    bool POWER_ON = false;                  // set-up switches it on
    bool isHyperSave = false;               // saved with its scene, and made again from a template
    std::string Carbon_Copy_Unit_ID;        // that template
    int MyHyperSave_ID = 0;                 // 0: has no such record yet
    bool HyperSave_Delete_Toggle = false;   // the next save forgets it

    // company
    bool isMerc = false;   // hired
    bool Follow_Player_Beyond_Scene = false;
    std::string Current_Companion_ID;   // on the player; empty when alone

    // belongings
    float Current_Water = 0;                         // the money of this world
    std::vector<Shared<Item_Save>> Inventory_Save;   // in the order of the bag

    // happened once
    bool Already_Radomized = false, Perma_NO_LOOT = false, RandomLootBoxGenerated = false;
    float DataResetTime = 0;   // seconds after LastSavedTime until this record is forgotten; 0: never
    bool Companion_Unlocked = false, AlreadyEnchanted = false;
    bool Necroed_Data = false;   // raised from the dead

    float Current_Rage = 0;
    bool Data_LookingRight = true, UnitNameAlreadySet = false;
    int HarvestedSouls = 0, CurrentPitLevel = 0, MalacKillCount = 0;
    bool PitFighting = false;
    std::string Special_IdleAnimCommand;   // "Dance", "Cheer", "Surrender", "Sit", "Talk"... see state.cpp

    std::string Inserted_Boss_Buff_ID;   // name of its mutation, given again at set-up
    bool Already_Translated = false;     // its name came from the template
    int Team_Stored = 0;                 // where it returns after being hacked, controlled or frenzied

    float Current_EXP = 0, Needed_EXP = 50;
    bool Already_Dispensed = false;   // gear, extras and their figures were handed out

    Vec3 Saved_Pos;
    bool Do_Not_Load_SomethingToSay = false;
    std::string SomethingToSay_Save;   // name of the conversation it offers, "Noconv" for none
    bool ExtraBagAlreadyGivevn = false, AlreadyRemovedByItemDropChance = false;

    int SignalFlareUsedCount = 0;
    bool isFreedPrisoner = false;

    Color DirtyUnderwearColor{0, 0, 0, 0};
    bool AlreadyDirtyUnderwear = false, PermaGhost = false;
    float DiscountRatio = 0;
    float CurrentRandomizedSize = 0;   // 0: not rolled yet
    int Gambler_Lose_Count = 0;

    // condition and base stats; 1 is a neutral share
    float Current_HP = 0;
    float Current_DMG = 0;   // of the weapon in hand
    float Current_Shield = 0, Origin_Max_HP = 0, Origin_Max_Shield = 0, Origin_MovmentSpeed_Ratio = 1, MovementSpeed = 0,
        Origin_Bonus_AttackSpeed = 0, Origin_DodgeChance = 0;
    float Current_CarryWeight = 10;   // how many things the bag holds
    float Origin_DMGAgainst_ShieldnArmor = 1, Origin_PhysicalDefence = 0, Origin_ElementalDefence = 0, Origin_DMG_Ratio = 1,
        Origin_Ranged_Damage_Multiplier = 0, Origin_Melee_Damage_Multiplier = 0, Origin_THPGen_Ratio = 0, Origin_LHPGen_Ratio = 0,
        Origin_Defender_Ratio = 0, Current_TumbleStack = 0, Origin_TumbleMaxStack = 0, Origin_TumbleCooldown = 0,
        Origin_Tumble_Speed = 1.4f;
    bool Un_Limited_Jump_Speed = false;   // rolls may be faster than 2
    float Origin_MissChance = 0, Origin_AntiDodge = 0, Origin_RylandryRatio_ = 1, Origin_BleedingDMGRatio = 1,
        Origin_BleedDMG_TakenRatio = 1, Origin_AbilityDMG_TakenRatio = 1, Origin_Guerilla_Ratio_ = 0,
        Origin_GiantSlayer_Ratio_ = 0, Origin_WaterGainRatio = 1, Origin_ExtraAmmoGainRatio = 0, Origin_Shield_Ratio = 1,
        Origin_ShieldR_Ratio = 1, Origin_HW_Chance = 0, Origin_DefConvert_Ratio = 0, Origin_HP_Ratio = 1,
        Origin_Stagger_Chance = 1, Origin_Def_Ignorance_Ratio_ = 0, Origin_Airborn_Chance = 1, Origin_Drag_Chance = 1,
        Origin_DamageBlock_Chance = 0, Origin_ExtraStaggerChance = 0, Origin_Rage_Gen = 0, Origin_Rage_Gen_Ratio = 1,
        Origin_MaxHP_ExtraDMGRatio = 0, Origin_Maleficent_ = 0, Origin_KineMaxStack = 0, Origin_BlessLevel = 0,
        Origin_ThunderStruckMaxStack = 0;

    // ability charges, base cooldowns and what is left of them, in seconds
    float Current_ThunderStruckStack = 0, Origin_ThunderStruckCooldown = 0, CurrentThunderStruckCooldownTimer = 0,
        Origin_KineCooldown = 0, CurrentKineCooldownTimer = 0, Origin_ControlCooldown = 0, CurrentControlCooldownTimer = 0,
        Origin_DoppelCooldown = 0, CurrentDoppelCooldownTimer = 0, Origin_PrisonCooldown = 0, CurrentPrisonCooldownTimer = 0,
        Origin_ShieldCooldown = 20, CurrentShieldCooldownTimer = 0, Current_ShieldStack = 0, Origin_ShieldMaxStack = 2,
        Origin_TimeDilationCooldown = 40, CurrentTimeDilationCooldownTimer = 0, Origin_VirusCooldown = 12,
        CurrentVirusCooldownTimer = 0;

    // more base stats
    float Origin_AbilityCooldown_Ratio = 1, Origin_TumbleCooldown_Ratio = 1, Origin_TwinFangChance_ = 0, Origin_Enforcer = 0,
        Origin_ArtisanRatio = 0, Origin_EBRatio = 0, Origin_EBRatio2 = 0, Origin_CraftingRatio = 0, Origin_Defiance = 0,
        Origin_5Sec_Regen = 0, Origin_HPGen = 0, Origin_LingeringRatio = 0, Origin_DebuffResistRatio = 0,
        Origin_DebuffResist_Chance = 0, Origin_HauntedRatio = 0, Origin_DamageReduction_ToAnimals = 0, Origin_OnStunedLHPHeal = 0,
        Origin_BackstapDMGReduction = 0, Origin_BackstapDMGTaken = 1, Origin_Stun_Resistance = 0, Origin_CritChance = 0,
        Origin_CritMultiplier = 1.5f, Origin_PhysicalThornDMG = 0, Origin_ElementalThornDMG = 0, Origin_SMGDMG = 1,
        Origin_PistolDMG = 1, Origin_RifleDMG = 1, Origin_PoisonDMGRatio = 1, Origin_PoisonDMGTakenRatio = 1,
        Origin_FlameDMGTakenRatio = 1, Origin_DOTDMGTakenRatio = 1, Origin_HeavyWeaponDMG = 1, Origin_ShotgunDMG = 1,
        Origin_SwordDMG = 1, Origin_AxeDMG = 1, Origin_BluntDMG = 1, Origin_BowDMG = 1, Origin_SpearDMG = 1,
        Origin_RampartRatio = 0, Origin_CleaveRatio = 0, Origin_CleaveChance = 0, Origin_OnReloadHealRatio = 0,
        Origin_Unarmed_Damage_Multiplier = 1, Origin_Explosion_Damage_Multiplier = 0, Origin_Ability_Damage_Multiplier_ = 1,
        Origin_MindHunterRa1tio = 0, Origin_WeaponDMG_Ratio = 1, Origin_DMG_To_Beast_Ratio = 1, Origin_DMG_To_Human_Ratio = 1,
        Origin_GNRatio_ = 0, Origin_DMG_To_NOTHuman_Ratio = 1, Origin_Physical_DMG_Ratio = 1, Origin_Elemental_DMG_Ratio = 1,
        Origin_DMGTaken_Ratio = 1, Origin_DMGTaken_EXP_Ratio = 1, Origin_DMGTaken_Range_Ratio = 1,
        Origin_DMGTaken_Elemental_Ratio = 1, Origin_DMGTaken_Melee_Ratio = 1, Origin_Ele_DMGTaken_Ratio = 1,
        Origin_Crit_DMGTaken_Ratio = 1, Origin_Thorns_Ratio = 0, Origin_Physical_Penetration = 0,
        Origin_Elemental_Penetration = 0, Origin_BackStabMultiplier_ = 0.2f, Origin_MysteryBulletChance = 0,
        Origin_Healing_Ratio = 1, Origin_NotCombat_HPGen = 0, Origin_OnAttack_Healing_Ratio = 0, Origin_Vamp = 0,
        Origin_PhysicalDef_Ratio = 1, Origin_ElementalDef_Ratio = 1, Origin_Def_Ratio = 1, Origin_InsidiousDMG = 0,
        Origin_ArmorDamageRatio = 1, Origin_OnKill_LHP_Restore = 0, Origin_ReloadRatio = 0, Origin_AlchemyRatio = 0,
        Origin__AntiBoss = 0, Origin_FighterRatio_ = 0, Origin_MedkitCDR = 0, Origin_StrongAttackDMGRatio = 1, Origin_Rarity_ = 1,
        Origin_SpikedCrabRatio = 0, Origin_AbilitySwordRatio = 0, Origin_TrapDMG_Ratio = 1, Origin_TrophyHunter_Ratio = 0,
        Origin_BountyHunter_Ratio = 0, Origin_OnScrapGain_LHPHeal = 0, Origin_RadioActivity = 0, Origin_NecroRatio = 0;

    float Current_Thirst = 0, Current_Hunger = 0;

    float Origin_LastStand = 0, Origin_BruiserRatio = 0, Origin_ZetaPotionRatio = 0, Origin_ReactiveArmorRatio = 0,
        Origin_DarkMatterRatio = 0, Origin_SupportRatio = 0, Origin_HealRatio = 0, Origin_HunterRatio = 0, Origin_BonusMag = 1,
        Origin_Sacrifice = 0, Origin_AncientWeaponRatio = 0, Origin_DeflectChance = 0, Origin_TrueDamageRatio = 1,
        Origin_ValorRatio = 0, Origin_Resileant = 0, Origin_ChaosChance = 0, Origin_CoinBullet = 0, Origin_ImmolationRatio_ = 0,
        Origin_FrostFireRatio_ = 0, Origin_SnipeDMGRatio_ = 1, Origin_SnipeCooldownRatio = 1, Origin_ItemDropChance_ = 0;

    int Current_Weapon_Index = 0;    // 0 or 1
    bool isScrambledRobot = false;   // turns on everybody in its first fight

    float Origin_SellRatio = 0.25f, Origin_BuyRatio = 1.5f, Origin_33DMG_Ratio = 0, Origin_33DMGReduction_Ratio = 0,
        Origin_33Dodge_Ratio = 0, Origin_OnDodgeHealLHP_Ratio = 0, Origin_Retaliation_Ratio = 1, Origin_IgnoreTrueDMGChance = 0,
        Origin_OnKillRestoreLHP_OnTime_Ratio = 0, Origin_33ExplodeRatio = 0, Origin_LifeCycle = 0, Origin_CompanionDMG_Ratio = 0,
        Origin_CompanionDMGTakenReduction_Ratio = 0, Origin_ShieldBash = 0, Origin_MIRV_Chance = 0, Origin_MIRV_Ratio = 0,
        Origin_MFT_Ratio = 0, Origin_EternalBondRatio = 0, Origin_BattleRoarRatio = 0, Origin_MIRV_Count = 0,
        Origin_LightningRatio = 0, Origin_5percent_Ratio = 0, Origin_SlowResist_Ratio = 0;

    // points and perks
    int Current_Perk_Points = 0, Current_Ability_Points = 0, Current_Attribute_Points = 0, Strength = 0, Constitution = 0,
        Dexterity = 0, Inteligence = 0, Wisdom = 0, Charisma = 0, Perk_Points_Invested = 0, Ability_Points_Invested = 0,
        Stats_Points_Invested = 0;
    std::vector<Shared<Perk_Save>> Perks_Save;

    // more that happened
    bool Just_Got_Hacked = false;   // the next set-up returns it to its own team
    bool Already_Set_Actual_Stat = false, Already_Initial_FillHP = false;
    std::string LastSavedTime;              // local date and time
    std::string RadiantQuestFinishedTime;   // local date and time
    int RadiantQuestFinishedNum = 0;
    bool AlreadyUnlocked = false;   // its lock was opened
    bool AlreadyEXPGiven = false, AlreadyScaled = false, Dancer_Won1 = false;
    bool isConv_FAP_Actor = false;   // placed by a conversation
    float StatikStack = 0;           // 0 to 100

    // The copy has its own lists, but shares their elements: every save makes new ones instead of changing them.
    Shared<UnitData> ShallowCopy() const { return makeShared<UnitData>(*this); }
};

// A unit that is saved with its scene instead of with an object of the scene: it is made again from its template.
struct HyperUnitData {
    std::string SceneID;
    int HyperSaveID = 0;
    std::string Carbon_Copy_Unit_ID;
    Shared<UnitData> MyUnitdata;
};
