// The stats that the rest of the game reads. Each is rebuilt from the base value in the record (`Origin_X`) and what was
// added to it (`Bonus_X`); only the rebuild and the partial updates write them.
#pragma once

struct UnitStats {
    // health, shield and healing
    float Current_OnDodgeHealLHP_Ratio = 0, Current_OnKillRestoreLHP_OnTime_Ratio = 0, Current_OnReloadHealRatio = 0,
        Current_Healing_Ratio = 0, Current_NotCombat_HPGen = 0, Current_OnAttack_Healing_Ratio = 0, Current_Vamp = 0,
        Current_OnKill_LHP_Restore = 0, Current_OnScrapGain_LHPHeal = 0, Current_5Sec_Regen = 0, Current_HPGen = 0,
        Current_OnStunedLHPHeal = 0, Current_HP_Ratio = 0, Current_ShieldR_Ratio = 0, Current_Shield_Ratio = 0,
        Current_LHPGen_Ratio = 0, Current_THPGen_Ratio = 0, Current_Max_Shield = 0, Current_Max_HP = 0;

    // damage of a kind of weapon
    float Current_SnipeDMGRatio = 0, Current_ShotgunDMG = 0, Current_SwordDMG = 0, Current_AxeDMG = 0, Current_BluntDMG = 0,
        Current_BowDMG = 0, Current_SpearDMG = 0, Current_Unarmed_Damage_Multiplier = 0, Current_Explosion_Damage_Multiplier = 0,
        Current_Ability_Damage_Multiplier = 0, Current_StrongAttackDMGRatio = 0, Current_TrapDMG_Ratio = 0, Current_SMGDMG = 0,
        Current_PistolDMG = 0, Current_RifleDMG = 0, Current_HeavyWeaponDMG = 0, Current_Melee_Damage_Multiplier = 0,
        Current_Ranged_Damage_Multiplier = 0;

    // damage in general, and against some
    float Current_TrueDamageRatio = 0, Current_WeaponDMG_Ratio = 0, Current_DMG_To_Beast_Ratio = 0,
        Current_DMG_To_Human_Ratio = 0, Current_DMG_To_NOTHuman_Ratio = 0, Current_Physical_DMG_Ratio = 0,
        Current_Elemental_DMG_Ratio = 0, Current_Physical_Penetration = 0, Current_Elemental_Penetration = 0,
        Current_BackStabMultiplier = 0, Current_InsidiousDMG = 0, Current_ArmorDamageRatio = 0, Current_AntiBoss = 0,
        Current_PoisonDMGRatio = 0, Current_Def_Ignorance_Ratio = 0, Current_MaxHP_ExtraDMGRatio = 0,
        Current_BleedingDMGRatio = 0, Current_33DMG_Ratio = 0, Current_DMG_Ratio = 0, Current_DMGAgainst_ShieldnArmor = 0;

    // critical hits and other luck
    float Current_ChaosChance = 0, Current_MysteryBulletChance = 0, Current_TwinFangChance = 0, Current_CritChance = 0,
        Current_CritMultiplier = 0, Current_Airborn_Chance = 0, Current_Drag_Chance = 0, Current_ExtraStaggerChance = 0,
        Current_Stagger_Chance = 0, Current_AntiDodge = 0, Current_MissChance = 0;

    // damage taken: 1 is all of it
    float Current_33DMGReduction_Ratio = 0, Current_IgnoreTrueDMGChance = 0, Current_DMGTaken_Ratio = 0,
        Current_DMGTaken_Range_Ratio = 0, Current_DMGTaken_Elemental_Ratio = 0, Current_DMGTaken_Melee_Ratio = 0,
        Current_Ele_DMGTaken_Ratio = 0, Current_Crit_DMGTaken_Ratio = 0, Current_FlameDMGTakenRatio = 0,
        Current_DOTDMGTakenRatio = 0, Current_DMGTaken_EXP_Ratio = 0, Current_BackstapDMGTaken = 0,
        Current_BleedDMG_TakenRatio = 0, Current_AbilityDMG_TakenRatio = 0, Current_CompanionDMGTakenReduction_Ratio = 0,
        Current_PoisonDMGTakenRatio = 0, Current_BackstabDMGReduction = 0;

    // defence
    float Current_SlowResist_Ratio = 0, Current_PhysicalThornDMG = 0, Current_DeflectChance = 0, Current_Resileant = 0,
        Current_33Dodge_Ratio = 0, Current_Retaliation_Ratio = 0, Current_Thorns_Ratio = 0, Current_PhysicalDef_Ratio = 0,
        Current_ElementalDef_Ratio = 0, Current_Def_Ratio = 0, Current_ElementalThornDMG = 0, Current_Defiance = 0,
        Current_DebuffResistRatio = 0, Current_DebuffResist_Chance = 0, Current_DamageReduction_ToAnimals = 0,
        Current_Stun_Resistance = 0, Current_DefConvert_Ratio = 0, Current_Defender_Ratio = 0, Current_DamageBlock_Chance = 0,
        Current_ElementalDefence = 0, Current_DodgeChance = 0, Current_PhysicalDefence = 0;

    // speed, rolling, reloading
    float Current_BonusMag = 0, Current_SnipeCooldownRatio = 0, Current_ReloadRatio = 0, Current_TumbleCooldown_Ratio = 0,
        Current_Rage_Gen = 0, Current_Rage_Gen_Ratio = 0, Current_ExtraAmmoGainRatio = 0, Current_Tumble_Speed = 0,
        Current_TumbleCooldown = 0, Current_TumbleMaxStack = 0, Current_Bonus_AttackSpeed = 0, Current_MovmentSpeed_Ratio = 0;

    // abilities: charges, seconds, share of the seconds
    float Current_ThunderStruckMaxStack = 0, Current_NecroRatio = 0, Current_KineMaxStack = 0, Current_BlessLevel = 0,
        Current_ThunderStruckCooldown = 0, Current_KineCooldown = 0, Current_ControlCooldown = 0, Current_DoppelCooldown = 0,
        Current_PrisonCooldown = 0, Current_ShieldCooldown = 0, Current_ShieldMaxStack = 0, Current_TimeDilationCooldown = 0,
        Current_VirusCooldown = 0, Current_AbilityCooldown_Ratio = 0;

    // trade, loot and craft
    float Current_ItemDropChance = 0, Current_SellRatio = 0, Current_BuyRatio = 0, Current_AlchemyRatio = 0,
        Current_MedkitCDR = 0, Current_Rarity = 0, Current_TrophyHunter_Ratio = 0, Current_BountyHunter_Ratio = 0,
        Current_ArtisanRatio = 0, Current_CraftingRatio = 0, Current_WaterGainRatio = 0;

    // companions
    float Current_CompanionBonusDMG_Ratio = 0;

    // one perk, weapon or curse each
    float Current_BruiserRatio = 0, Current_ZetaPotionRatio = 0, Current_ReactiveArmorRatio = 0, Current_DarkMatterRatio = 0,
          Current_SupportRatio = 0, Current_HealRatio = 0, Current_HunterRatio = 0, Current_Sacrifice = 0,
          Current_AncientWeaponRatio = 0, Current_ValorRatio = 0, Current_CoinBullet = 0, Current_ImmolationRatio = 0,
          Current_FrostFireRatio = 0, Current_33ExplodeRatio = 0, Current_MIRV_Chance = 0, Current_MIRV_Ratio = 0, Current_MFT_Ratio = 0,
          Current_BattleRoarRatio = 0, Current_MIRV_Count = 0, Current_5percent_Ratio = 0, Current_RampartRatio = 0,
          Current_CleaveRatio = 0, Current_CleaveChance = 0, Current_MindHunterRatio = 0, Current_GNRatio = 0, Current_FighterRatio = 0,
          Current_SpikedCrabRatio = 0, Current_AbilitySwordRatio = 0, Current_Enforcer = 0, Current_EBRatio = 0, Current_EBRatio2 = 0,
          Current_LingeringRatio = 0, Current_HauntedRatio = 0, Current_HW_Chance = 0, Current_Maleficent = 0,
          Current_GiantSlayer_Ratio = 0, Current_Guerilla_Ratio = 0, Current_RylandryRatio = 0, Current_LifeCycle = 0,
          Current_ShieldBash = 0, Current_LastStand = 0, Current_EternalBondRatio = 0, Current_LightningRatio = 0;

    // without a bonus of their own
    float Current_MovementSpeed = 0, Current_CarryCount = 0, Final_Attack_Speed = 0;
    float Current_KineStack = 0;   // telekinesis charges left
    float Current_Rage_Cost = 0, Current_RageCost_Ratio = 1;
    float Current_PrisonHeal_Ratio = 0.12f, Current_PrisonCDR_Ratio = 0.1f;

    // what the buildings of the home base add, for the player alone
    float WaterPump_SpeedBonus = 0, Farm_CombatBonus = 0, CookingPot_EDBonus = 0, Barrack_CompanionBonus = 0, ReconBase_DropBonus = 0;

    // the rebuild itself
    bool StatRebuilding = false, StatRebuildAsked = false;   // asked for in the middle of one: it starts again from the top
    bool GearChanging = false;         // half-worn gear: nothing is cut to the maxima yet
    bool FullHealAfterRebuild = false;

    // kept, and used by nothing
    float Current_RadioActivity = 0;
};
