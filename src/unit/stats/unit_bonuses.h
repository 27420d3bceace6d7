// What gear, perks, attributes and buffs add to a unit's stats. Every rebuild clears all of it with one assignment,
// `static_cast<UnitBonuses&>(unit) = {}`, and asks every source again; so sources only ever add.
#pragma once

struct UnitBonuses {
    // health, shield and healing
    float Bonus_OnDodgeHealLHP_Ratio = 0, Bonus_OnKillRestoreLHP_OnTime_Ratio = 0, Bonus_OnReloadHealRatio = 0,
        Bonus_Healing_Ratio = 0, Bonus_NotCombat_HPGen = 0, Bonus_OnAttack_Healing_Ratio = 0, Bonus_Vamp = 0,
        Bonus_OnKill_LHP_Restore = 0, Bonus_OnScrapGain_LHPHeal = 0, Bonus_5Sec_Regen = 0, Bonus_HPGen = 0,
        Bonus_OnStunedLHPHeal = 0, Bonus_HP_Ratio = 0, Bonus_ShieldR_Ratio = 0, Bonus_Shield_Ratio = 0, Bonus_LHPGen_Ratio = 0,
        Bonus_THPGen_Ratio = 0, Bonus_Max_Shield = 0, Bonus_Max_HP = 0;

    // damage of a kind of weapon
    float Bonus_SnipeDMGRatio = 0, Bonus_ShotgunDMG = 0, Bonus_SwordDMG = 0, Bonus_AxeDMG = 0, Bonus_BluntDMG = 0,
        Bonus_BowDMG = 0, Bonus_SpearDMG = 0, Bonus_Unarmed_Damage_Multiplier = 0, Bonus_Explosion_Damage_Multiplier = 0,
        Bonus_Ability_Damage_Multiplier = 0, Bonus_StrongAttackDMGRatio = 0, Bonus_TrapDMG_Ratio = 0, Bonus_SMGDMG = 0,
        Bonus_PistolDMG = 0, Bonus_RifleDMG = 0, Bonus_HeavyWeaponDMG = 0, Bonus_Melee_Damage_Multiplier = 0,
        Bonus_Ranged_Damage_Multiplier = 0;

    // damage in general, and against some
    float Bonus_TrueDamageRatio = 0, Bonus_WeaponDMG_Ratio = 0, Bonus_DMG_To_Beast_Ratio = 0, Bonus_DMG_To_Human_Ratio = 0,
        Bonus_DMG_To_NOTHuman_Ratio = 0, Bonus_Physical_DMG_Ratio = 0, Bonus_Elemental_DMG_Ratio = 0,
        Bonus_Physical_Penetration = 0, Bonus_Elemental_Penetration = 0, Bonus_BackStabMultiplier = 0, Bonus_InsidiousDMG = 0,
        Bonus_ArmorDamageRatio = 0, Bonus_AntiBoss = 0, Bonus_PoisonDMGRatio = 0, Bonus_Def_Ignorance_Ratio = 0,
        Bonus_MaxHP_ExtraDMGRatio = 0, Bonus_BleedingDMGRatio = 0, Bonus_33DMG_Ratio = 0, Bonus_DMG_Ratio = 0,
        Bonus_DMGAgainst_ShieldnArmor = 0;

    // critical hits and other luck
    float Bonus_ChaosChance = 0, Bonus_MysteryBulletChance = 0, Bonus_TwinFangChance = 0, Bonus_CritChance = 0,
        Bonus_CritMultiplier = 0, Bonus_Airborn_Chance = 0, Bonus_Drag_Chance = 0, Bonus_ExtraStaggerChance = 0,
        Bonus_Stagger_Chance = 0, Bonus_AntiDodge = 0, Bonus_MissChance = 0;

    // damage taken: 1 is all of it
    float Bonus_33DMGReduction_Ratio = 0, Bonus_IgnoreTrueDMGChance = 0, Bonus_DMGTaken_Ratio = 0, Bonus_DMGTaken_Range_Ratio = 0,
        Bonus_DMGTaken_Elemental_Ratio = 0, Bonus_DMGTaken_Melee_Ratio = 0, Bonus_Ele_DMGTaken_Ratio = 0,
        Bonus_Crit_DMGTaken_Ratio = 0, Bonus_FlameDMGTakenRatio = 0, Bonus_DOTDMGTakenRatio = 0, Bonus_DMGTaken_EXP_Ratio = 0,
        Bonus_BackstapDMGTaken = 0, Bonus_BleedDMG_TakenRatio = 0, Bonus_AbilityDMG_TakenRatio = 0,
        Bonus_CompanionDMGTakenReduction_Ratio = 0, Bonus_PoisonDMGRTakenatio = 0, Bonus_BackstapDMGReduction = 0;

    // defence
    float Bonus_SlowResist_Ratio = 0, Bonus_PhysicalThornDMG = 0, Bonus_DeflectChance = 0, Bonus_Resileant = 0,
        Bonus_33Dodge_Ratio = 0, Bonus_Retaliation_Ratio = 0, Bonus_Thorns_Ratio = 0, Bonus_PhysicalDef_Ratio = 0,
        Bonus_ElementalDef_Ratio = 0, Bonus_Def_Ratio = 0, Bonus_ElementalThornDMG = 0, Bonus_Defiance = 0,
        Bonus_DebuffResistRatio = 0, Bonus_DebuffResist_Chance = 0, Bonus_DamageReduction_ToAnimals = 0,
        Bonus_Stun_Resistance = 0, Bonus_DefConvert_Ratio = 0, Bonus_Defender_Ratio = 0, Bonus_DamageBlock_Chance = 0,
        Bonus_ElementalDefence = 0, Bonus_DodgeChance = 0, Bonus_PhysicalDefence = 0;

    // speed, rolling, reloading
    float Bonus_BonusMag = 0, Bonus_SnipeCooldownRatio = 0, Bonus_ReloadRatio = 0, Bonus_TumbleCooldown_Ratio = 0,
        Bonus_Rage_Gen = 0, Bonus_Rage_Gen_Ratio = 0, Bonus_ExtraAmmoGainRatio = 0, Bonus_Tumble_Speed = 0,
        Bonus_TumbleCooldown = 0, Bonus_TumbleMaxStack = 0, Bonus_Bonus_AttackSpeed = 0, Bonus_MovmentSpeed_Ratio = 0;

    // abilities: charges, seconds, share of the seconds
    float Bonus_ThunderStruckMaxStack = 0, Bonus_NecroRatio = 0, Bonus_KineMaxStack = 0, Bonus_BlessLevel = 0,
        Bonus_ThunderStruckCooldown = 0, Bonus_KineCooldown = 0, Bonus_ControlCooldown = 0, Bonus_DoppelCooldown = 0,
        Bonus_PrisonCooldown = 0, Bonus_ShieldCooldown = 0, Bonus_ShieldMaxStack = 0, Bonus_TimeDilationCooldown = 0,
        Bonus_VirusCooldown = 0, Bonus_AbilityCooldown_Ratio = 0;

    // trade, loot and craft
    float Bonus_ItemDropChance = 0, Bonus_SellRatio = 0, Bonus_BuyRatio = 0, Bonus_AlchemyRatio = 0, Bonus_MedkitCDR = 0,
        Bonus_Rarity = 0, Bonus_TrophyHunter_Ratio = 0, Bonus_BountyHunter_Ratio = 0, Bonus_ArtisanRatio = 0,
        Bonus_CraftingRatio = 0, Bonus_WaterGainRatio = 0;

    // companions
    float Bonus_CompanionBonusDMG_Ratio = 0;

    // one perk, weapon or curse each
    float Bonus_BruiserRatio = 0, Bonus_ZetaPotionRatio = 0, Bonus_ReactiveArmorRatio = 0, Bonus_DarkMatterRatio = 0,
        Bonus_SupportRatio = 0, Bonus_HealRatio = 0, Bonus_HunterRatio = 0, Bonus_Sacrifice = 0, Bonus_AncientWeaponRatio = 0,
        Bonus_ValorRatio = 0, Bonus_CoinBullet = 0, Bonus_ImmolationRatio = 0, Bonus_FrostFireRatio = 0, Bonus_33ExplodeRatio = 0,
        Bonus_MIRV_Chance = 0, Bonus_MIRV_Ratio = 0, Bonus_MFT_Ratio = 0, Bonus_BattleRoarRatio = 0, Bonus_MIRV_Count = 0,
        Bonus_5percent_Ratio = 0, Bonus_RampartRatio = 0, Bonus_CleaveRatio = 0, Bonus_CleaveChance = 0,
        Bonus_MindHunterRatio = 0, Bonus_GNRatio = 0, Bonus_FighterRatio = 0, Bonus_SpikedCrabRatio = 0,
        Bonus_AbilitySwordRatio = 0, Bonus_RadioActivity = 0, Bonus_Enforcer = 0, Bonus_EBRatio = 0, Bonus_EBRatio2 = 0,
        Bonus_LingeringRatio = 0, Bonus_HauntedRatio = 0, Bonus_HW_Chance = 0, Bonus_Maleficent = 0, Bonus_GiantSlayer_Ratio = 0,
        Bonus_Guerilla_Ratio = 0, Bonus_RylandryRatio = 0, Bonus_LifeCycle = 0, Bonus_ShieldBash = 0, Bonus_LastStand = 0,
        Bonus_EternalBondRatio = 0, Bonus_LightningRatio = 0;
};
