// Cooldowns: nearly every passive may fire only once in a while. Its flag is up while it may not, and the routine here
// holds it up; whoever fires the passive tests the flag and starts the routine. One line each: name, flag, time.
#pragma once
#include "combat/unit_attack.h"
#include "combat/unit_cooldowns.h"
#include "combat/unit_passives.h"
#include "unit/actor/unit_ai.h"
#include "unit/stats/unit_conditions.h"

class UnitTimers : public Behaviour,
                   public UnitAI,
                   public UnitAttack,
                   public UnitConditions,
                   public UnitCooldowns,
                   public UnitPassives {
public:
    // what a perk, a weapon or a piece of clothing may do again only after a while
    Routine AbilitySwordCooldowTimer() { return Hold(&AbilitySwordCooldown, seconds(2.5)); }
    Routine ArcherCooldownf() { return Hold(&Archer_IsInCooldown, seconds(2)); }
    Routine ArcherTwinFangCooldownf() { return Hold(&ArcherTwinFang_IsInCooldown, seconds(2.5)); }
    Routine BarbarianCooldownf() { return Hold(&Barbarian_IsInCooldown, seconds(5)); }
    Routine BattleRoarCooldownf() { return Hold(&BattleRoar_IsInCooldown, seconds(20)); }
    Routine BeneliAutoReloadCooldownf() { return Hold(&BeneliAutoReload_IsInCooldown, seconds(2)); }
    Routine BlessingCooldownf() { return Hold(&Blessing_IsInCooldown, seconds(12)); }
    Routine BoneClubTimerf() { return Hold(&BoneClubIsInCooldwon, seconds(6)); }
    Routine BoneDaggerStrikeTimerf() { return Hold(&BoneDaggerStrikeIsInCooldwon, seconds(5)); }
    Routine BrawlerCooldown(bool isMelee) { return Hold(&BrawlerExtra_IsInCooldown, seconds(isMelee ? 8 : 16)); }
    Routine BruiserMasterPassiveCooldownf(float Time) { return Hold(&BruiserMasterPassive_IsInCooldown, seconds(Time)); }
    Routine CleaveCooldownf() { return Hold(&Cleave_IsInCooldown, seconds(2)); }
    Routine COLClothHealCooldownf() { return Hold(&COLClothHeal_IsInCooldown, seconds(3)); }
    Routine Start_COLRepentingClothPassive_IsInCooldownf() { return Hold(&COLRepentingClothPassive_IsInCooldown, seconds(3)); }
    Routine COLZealotPassiveTimer() { return Hold(&COLZealotPassive_Triggered, seconds(5)); }
    Routine Start_CombatSword_IsInCooldownf() { return Hold(&CombatSword_IsInCooldown, seconds(12)); }
    Routine CritCounterBuffCooldownf() { return Hold(&CritCounterBuff_IsInCooldown, seconds(2)); }
    Routine CunningCooldownf() { return Hold(&Cunning_IsInCooldown, seconds(8)); }
    Routine DarkMatterCooldownf() { return Hold(&DarkMatter_IsInCooldown, seconds(1)); }
    Routine StartDefenderCoolDownf() { return Hold(&Defender_Cooldown, seconds(8)); }
    Routine DGHammerDeDuffCooldownf() { return Hold(&DGHammerDeDuffCooldown, seconds(5)); }
    Routine DGHeavyTimer() { return Hold(&DGHeavyTriggered, seconds(2)); }
    Routine ElementalistCooldownf() { return Hold(&Elementalist_IsInCooldown, seconds(8)); }
    Routine EliteSniperCooldownf(float Time) { return Hold(&EliteSniper_IsInCooldown, seconds(Time)); }
    Routine StartEnforcer_CoolDownf() { return Hold(&Enforcer_Cooldown, seconds(12)); }
    Routine Engraverf() { return Hold(&EngraverTriggered, seconds(1.5)); }
    Routine EternalBondCooldownf() { return Hold(&EternalBond_IsInCooldown, seconds(60)); }
    Routine StartExecution_CoolDownf() { return Hold(&Execution_Cooldown, seconds(12)); }
    Routine Execution_CooldownTimer() { return Hold(&Execution_In_Cooldown, seconds(6)); }
    Routine FastHandCooldownf(float CD) { return Hold(&FastHand_IsInCooldown, seconds(CD)); }
    Routine FortificationDMGCooldownf() { return Hold(&FortificationDMG_IsInCooldown, seconds(5)); }
    Routine GhostMasterCloakCooldownf(float Time) { return Hold(&GhostMasterCloak_IsInCooldown, seconds(Time)); }
    Routine GiantSlayerCooldownf() { return Hold(&GiantSlayer_IsInCooldown, seconds(2)); }
    Routine Guerilla_Timer() { return Hold(&Guerilla_Triggered, realSeconds(1)); }
    Routine GuerillaLastTumbleCooldownf() { return Hold(&GuerillaLastTumble_IsInCooldown, seconds(8)); }
    Routine GuitarPassiveCooldownf(float Time) { return Hold(&GuitarPassive_IsInCooldown, seconds(Time)); }
    Routine HarvestTimer() { return Hold(&HarvestTriggered, seconds(10)); }
    Routine HealingReductionOnHitf(float Cooldown) { return Hold(&HealingReductionOnHit_IsInCooldown, seconds(Cooldown)); }
    Routine HKTimer() { return Hold(&HKTriggered, seconds(5)); }
    Routine HunterCooldownf() { return Hold(&Hunter_IsInCooldown, seconds(6)); }
    Routine HuntingBowPassiveCooldownf() { return Hold(&HuntingBowPassive_IsInCooldown, seconds(8)); }
    Routine HW_Timer() { return Hold(&HW_Triggered, realSeconds(8)); }
    Routine InfestedCleaverTimer() { return Hold(&InfestedCleaverTriggered, seconds(4)); }
    Routine KG9BuffCooldownf() { return Hold(&KG9BuffCooldown, seconds(2)); }
    Routine KiterCooldowTimer() { return Hold(&KiterCooldown, seconds(1)); }
    Routine KiterCooldowTimer2() { return Hold(&KiterCooldown2, seconds(8)); }
    Routine KukriPassiveCooldownf(float Time) { return Hold(&KukriPassive_IsInCooldown, seconds(Time)); }
    Routine Kukri_Throw_PassiveCooldownf(float Time) { return Hold(&Kukri_Throw_Passive_IsInCooldown, seconds(Time)); }
    Routine LifeCycleTimer() { return Hold(&LifeCycleTriggered, seconds(12)); }
    Routine LifeOrbTimerf(float Cooldown) { return Hold(&LifeOrb_IsInCooldown, seconds(Cooldown)); }
    Routine LillithArmorPassiveCooldownf(float Time) { return Hold(&LillithArmorPassive_IsInCooldown, seconds(Time)); }
    Routine LordCooldownf() { return Hold(&Lord_IsInCooldown, seconds(30)); }
    Routine LumberjackBonusTimerf() { return Hold(&LumberjackBonus_IsInCooldown, seconds(10)); }
    Routine MafiaHatPassiveTimer() { return Hold(&MafiaHatPassiveON, seconds(4)); }
    Routine Mag44CooldowTimer() { return Hold(&Mag44Cooldown, seconds(3)); }
    Routine MarshalHatPassiveTimer() { return Hold(&MarshalHatPassiveTriggered, seconds(3)); }
    Routine MFTPassive_Timer() { return Hold(&MFTPassive_Triggered, realSeconds(8)); }
    Routine MindHunterCooldownf() { return Hold(&MindHunter_IsInCooldown, seconds(1)); }
    Routine MIRVTimer() { return Hold(&MIRVTriggered, seconds(7)); }
    Routine MonsterYeagerCooldownf() { return Hold(&MonsterYeager_IsInCooldown, seconds(7)); }
    Routine OnAttackChaosCooldownf(float Time) { return Hold(&OnAttackChaos_IsInCooldown, seconds(Time)); }
    Routine OnAttackChaosCooldownf_Mini() { return Hold(&OnAttackChaos_IsInCooldown_Mini, seconds(2.5)); }
    Routine OnAttackHealCooldownf() { return Hold(&OnAttackHeal_IsInCooldown, seconds(6)); }
    Routine OnAttackMarshalCooldownf(float Time) { return Hold(&OnAttackMarshal_IsInCooldown, seconds(Time)); }
    Routine OnAttackSacrificeCooldownf() { return Hold(&OnAttackSacrifice_IsInCooldown, seconds(2)); }
    Routine OnDodgeHealCooldownf() { return Hold(&OnDodgeHealTriggered, seconds(3)); }
    Routine Start_OnStunedHeal_IsInCooldownf() { return Hold(&OnStunedHeal_IsInCooldown, seconds(4)); }
    Routine OnTakeDMGEggCooldownf() { return Hold(&OnTakeDMGEggIsInCooldown, seconds(8)); }
    Routine RampartCooldownf() { return Hold(&Rampart_IsInCooldown, seconds(17)); }
    Routine ReactiveArmorCooldownf() { return Hold(&ReactiveArmor_IsInCooldown, seconds(10)); }
    Routine ReaperCooldownf() { return Hold(&Reaper_IsInCooldown, seconds(8)); }
    Routine RootedOneCooldownf() { return Hold(&RootedOne_IsInCooldown, seconds(2)); }
    Routine SawedOffBuffCooldownf() { return Hold(&SawedOffBuff_IsInCooldown, seconds(3)); }
    Routine SharpShooterCooldownf() { return Hold(&SharpShooter_IsInCooldown, seconds(12)); }
    Routine ShieldBashTimer() { return Hold(&ShieldBashTriggered, seconds(4)); }
    Routine ShieldBreakerCooldownf() { return Hold(&ShieldBreaker_IsInCooldown, seconds(6)); }
    Routine ShielderCooldowTimer() { return Hold(&ShielderCooldown, seconds(30)); }
    Routine ShieldLv4HealCooldownf() { return Hold(&ShieldLv4Heal_IsInCooldown, seconds(12)); }
    Routine ShotgunShowgunCooldownf() { return Hold(&ShotgunShowgun_IsInCooldown, seconds(6)); }
    Routine SpikedCrab_Timer() { return Hold(&SpikedCrab_Triggered, realSeconds(2)); }
    Routine StaffOfTruthTimer() { return Hold(&StaffOfTruthInCooldown, seconds(5)); }
    Routine StartAssassinMasterDMGCoolDownf() { return Hold(&AMW_DMG_Cooldown, seconds(6)); }
    Routine SteelSkullMaskPassive_IsInCooldown_IsInCooldownf() { return Hold(&SteelSkullMaskPassive_IsInCooldown, seconds(2)); }
    Routine Start_Tenis_IsInCooldownf() { return Hold(&Tenis_IsInCooldown, seconds(3)); }
    Routine Thorn_IsInCooldownf() { return Hold(&Thorn_IsInCooldown, seconds(1)); }
    Routine TrapperPassiveTimer(float T) { return Hold(&TrapperPassive_IsInCooldown, seconds(T)); }
    Routine TribalCooldownf() { return Hold(&Tribal_IsInCooldown, seconds(12)); }
    Routine Tribal2Cooldownf() { return Hold(&Tribal2_IsInCooldown, seconds(2)); }
    Routine TTSCooldownf(float Time) { return Hold(&TTS_IsInCooldown, seconds(Time)); }
    Routine UZICooldownTimer() { return Hold(&UZICooldown, seconds(0.5)); }
    Routine VirusTentacleCooldownf() { return Hold(&VirusTentacle_IsInCooldown, seconds(6)); }
    Routine WaitAndEnableNjnjaMasterBuff() { return Hold(&NinjaBuff_Blocked, seconds(6)); }
    Routine YankeePassiveCooldownTimer() { return Hold(&YankeePassiveIsInCooldown, seconds(3)); }
    Routine ZetaPotionCooldownf() { return Hold(&ZetaPotion_IsInCooldown, seconds(2)); }

    // hits, signs and sounds that would be too many
    Routine BleedEffectCooldownf() { return Hold(&BleedEffectCooldown, seconds(1.5)); }
    Routine Combat_HTIsInCooldownCooldowTimer() { return Hold(&Combat_HTIsInCooldown, seconds(3)); }
    Routine CritMessageCooldownf() { return Hold(&Crit_Message_Cooldown, seconds(2)); }
    Routine WaitAndReportAgain() { return Hold(&AI_DMGReported, seconds(3)); }

    // windows in which a second shot hits harder
    Routine WaitAndDisableWinchestBonus() { return Hold(&WinchestBonusActivated, realSeconds(1.75)); }
    Routine WaitAndDisableWinchestBonus_SawedOff() { return Hold(&WinchestBonusActivated_SawedOff, realSeconds(0.33)); }

    // what a unit may not cause again yet; the "soon" ones let the hit that started them land on others first
    Routine Bleed_Restriction_Timer() { return HoldSoon(&Bleed_Restricted, realSeconds(2)); }
    Routine Poison_Restriction_Timer() { return HoldSoon(&Poison_Restricted, realSeconds(1)); }
    Routine Grind_Restriction_Timer() { return HoldSoon(&Grind_Restricted, realSeconds(2)); }
    Routine Poison_Wound_Timer() { return HoldSoon(&Wound_Restricted, realSeconds(2)); }
    Routine Grind_Berserk_Timer() { return HoldSoon(&Berserker_Restricted, realSeconds(2)); }
    Routine Supporting_Restriction_Timer() { return HoldSoon(&Supporting_Restricted, seconds(1)); }
    Routine Electricute_Restriction_Timer() { return Hold(&Electricute_Restricted, seconds(4)); }
    Routine Frenzy_Restriction_Timer() { return Hold(&Frenzy_Restricted, seconds(12)); }
    Routine ControlMark_Restriction_Timer() { return Hold(&ControlMark_Restricted, seconds(3)); }
    Routine Fighter_Restriction_Timer() { return Hold(&FighterBuffRestricted, seconds(0.5)); }
    Routine Grind_Exhaust_Timer() { return Hold(&Exhaust_Restricted, seconds(4)); }
    Routine Bleed_Freeze_TargetRestriction() { return Hold(&Freeze_Restriced_Target, seconds(15)); }
    Routine ExplosiveWeapon_AirbornCooldown() { return Hold(&EXPWeaponAirborn_Restricted, seconds(3)); }
    Routine GiantWeapon_StunCooldown() { return Hold(&GiantWeaponStun_Restricted, seconds(5)); }
    Routine GiantWeapon_OnHitCooldown() { return Hold(&GiantWeaponOnHit_Restricted, seconds(5)); }
    Routine NoDebuffReflectionTimerf() { return Hold(&NoDebuffReflection, seconds(0.25)); }
    Routine Ignite_ThirstIsInCooldownCooldowTimer() { return Hold(&Ignite_ThirstIsInCooldown, seconds(3)); }
    Routine Bleed_HungerIsInCooldownCooldowTimer() { return Hold(&Bleed_HungerIsInCooldown, seconds(3)); }

    // those with a rule of their own: unit_timers.cpp
    Routine RamboCooldownf();
    Routine SilencerCritCooldownf();
    Routine PipeWeaponCookingOffTriggered_Timer();

    // The same by the names under which data and clips know them.
    void Start_AbilitySwordCooldownTimer() { AbilitySwordCooldowTimer(); }
    void Start_Archer_Cooldown() { ArcherCooldownf(); }
    void Start_ArcherTwinFang_Cooldown() { ArcherTwinFangCooldownf(); }
    void Start_Barbarian_Cooldown() { BarbarianCooldownf(); }
    void Start_BattleRoar_Cooldown() { BattleRoarCooldownf(); }
    void Start_BeneliAutoReload_Cooldown() { BeneliAutoReloadCooldownf(); }
    void Start_Blessing_Cooldown() { BlessingCooldownf(); }
    void Start_BoneClubTimer() { BoneClubTimerf(); }
    void Start_BoneDaggerStrikeTimer() { BoneDaggerStrikeTimerf(); }
    void Start_Brawler_ExtraCooldown(bool isMelee) { BrawlerCooldown(isMelee); }
    void Start_BruiserMasterPassive_Cooldown(float Time) { BruiserMasterPassiveCooldownf(Time); }
    void Start_Cleave_Cooldown() { CleaveCooldownf(); }
    void Start_COLClothHeal_Cooldown() { COLClothHealCooldownf(); }
    void Start_COLRepentingClothPassive_IsInCooldown() { Start_COLRepentingClothPassive_IsInCooldownf(); }
    void Start_COLZealotPassiveTimer() { COLZealotPassiveTimer(); }
    void Start_CombatSword_IsInCooldown() { Start_CombatSword_IsInCooldownf(); }
    void Start_CritCounterBuff_Cooldown() { CritCounterBuffCooldownf(); }
    void Start_Cunning_Cooldown() { CunningCooldownf(); }
    void Start_DarkMatter_Cooldown() { DarkMatterCooldownf(); }
    void StartDefenderCoolDown() { if (!Defender_Cooldown) StartDefenderCoolDownf(); }
    void Start_DGHammerDeDuffCooldown() { DGHammerDeDuffCooldownf(); }
    void Start_DGHeavyTimer() { DGHeavyTimer(); }
    void Start_Elementalist_Cooldown() { ElementalistCooldownf(); }
    void Start_EliteSniper_Cooldown(float Time) { EliteSniperCooldownf(Time); }
    void StartEnforcer_CoolDown() { if (!Enforcer_Cooldown) StartEnforcer_CoolDownf(); }
    void Start_Engraver() { Engraverf(); }
    void Start_EternalBond_Cooldown() { EternalBondCooldownf(); }
    void StartExecution_CoolDown() { if (!Execution_Cooldown) StartExecution_CoolDownf(); }
    void Start_Execution_CooldownTimer() { Execution_CooldownTimer(); }
    void Start_FastHand_Cooldown(float CD) { FastHandCooldownf(CD); }
    void Start_FortificationDMG_Cooldown() { FortificationDMGCooldownf(); }
    void Start_GhostMasterCloak_Cooldown(float Time) { GhostMasterCloakCooldownf(Time); }
    void Start_GiantSlayer_Cooldown() { GiantSlayerCooldownf(); }
    void Start_Guerilla_Timer() { Guerilla_Timer(); }
    void Start_GuerillaLastTumble_Cooldown() { GuerillaLastTumbleCooldownf(); }
    void Start_GuitarPassive_Cooldown(float Time) { GuitarPassiveCooldownf(Time); }
    void Start_HarvestTimer() { HarvestTimer(); }
    void Start_HealingReductionOnHit(float Cooldown) { HealingReductionOnHitf(Cooldown); }
    void Start_HKTimer() { HKTimer(); }
    void Start_Hunter_Cooldown() { HunterCooldownf(); }
    void Start_HuntingBowPassive_Cooldown() { HuntingBowPassiveCooldownf(); }
    void Start_HW_Timer() { HW_Timer(); }
    void Start_InfestedCleaverTimer() { InfestedCleaverTimer(); }
    void Start_KG9BuffCooldown() { KG9BuffCooldownf(); }
    void Start_KiterCooldownTimer() { KiterCooldowTimer(); }
    void Start_KiterCooldownTimer2() { KiterCooldowTimer2(); }
    void Start_KukriPassive_Cooldown(float Time) { KukriPassiveCooldownf(Time); }
    void Start_Kukri_Throw_Passive_Cooldown(float Time) { Kukri_Throw_PassiveCooldownf(Time); }
    void Start_LifeCycleTimer() { LifeCycleTimer(); }
    void Start_LifeOrbTimer(float Cooldown) { LifeOrbTimerf(Cooldown); }
    void Start_LillithArmorPassive_Cooldown(float Time) { LillithArmorPassiveCooldownf(Time); }
    void Start_Lord_Cooldown() { LordCooldownf(); }
    void Start_LumberjackBonusTimer() { LumberjackBonusTimerf(); }
    void Start_MafiaHatPassiveTimer() { MafiaHatPassiveTimer(); }
    void Start_Mag44CooldownTimer() { Mag44CooldowTimer(); }
    void Start_MarshalHatPassiveTimer() { MarshalHatPassiveTimer(); }
    void Start_MFTPassive_Timer() { MFTPassive_Timer(); }
    void Start_MindHunter_Cooldown() { MindHunterCooldownf(); }
    void Start_MIRVTimer() { MIRVTimer(); }
    void Start_MonsterYeager_Cooldown() { MonsterYeagerCooldownf(); }
    void Start_OnAttackChaos_Cooldown(float Time) { OnAttackChaosCooldownf(Time); }
    void Start_OnAttackChaos_Cooldown_Mini() { OnAttackChaosCooldownf_Mini(); }
    void Start_OnAttackHeal_Cooldown() { OnAttackHealCooldownf(); }
    void Start_OnAttackMarshal_Cooldown(float Time) { OnAttackMarshalCooldownf(Time); }
    void Start_OnAttackSacrifice_Cooldown() { OnAttackSacrificeCooldownf(); }
    void Start_OnDodgeHealCooldown() { OnDodgeHealCooldownf(); }
    void Start_OnStunedHeal_IsInCooldown() { Start_OnStunedHeal_IsInCooldownf(); }
    void Start_Rampart_Cooldown() { RampartCooldownf(); }
    void Start_ReactiveArmor_Cooldown() { ReactiveArmorCooldownf(); }
    void Start_ReaperCooldown() { ReaperCooldownf(); }
    void Start_RootedOne_Cooldown() { RootedOneCooldownf(); }
    void Start_SawedOffBuff_Cooldown() { SawedOffBuffCooldownf(); }
    void Start_SharpShooter_Cooldown() { SharpShooterCooldownf(); }
    void Start_ShieldBashTimer() { ShieldBashTimer(); }
    void Start_ShieldBreaker_Cooldown() { ShieldBreakerCooldownf(); }
    void Start_ShielderCooldownTimer() { ShielderCooldowTimer(); }
    void Start_ShieldLv4Heal_Cooldown() { ShieldLv4HealCooldownf(); }
    void Start_ShotgunShowgunCooldown() { ShotgunShowgunCooldownf(); }
    void Start_SpikedCrab_Timer() { SpikedCrab_Timer(); }
    void Start_StaffOfTruthTimer() { StaffOfTruthTimer(); }
    void StartAssassinMasterDMGCoolDown() { if (!AMW_DMG_Cooldown) StartAssassinMasterDMGCoolDownf(); }
    void Start_SteelSkullMaskPassive_IsInCooldownTimer() { SteelSkullMaskPassive_IsInCooldown_IsInCooldownf(); }
    void Start_Tenis_IsInCooldown() { Start_Tenis_IsInCooldownf(); }
    void Start_ThornCooldownTimer() { Thorn_IsInCooldownf(); }
    void Start_TrapperPassiveTimer(float T) { TrapperPassiveTimer(T); }
    void Start_Tribal_Cooldown() { TribalCooldownf(); }
    void Start_Tribal2_Cooldown() { Tribal2Cooldownf(); }
    void Start_TTS_Cooldown(float Time) { TTSCooldownf(Time); }
    void Start_UZICooldownTimer() { UZICooldownTimer(); }
    void Start_VirusTentacle_Cooldown() { VirusTentacleCooldownf(); }
    void StartYankeePassiveCooldownTimer() { YankeePassiveCooldownTimer(); }
    void Start_ZetaPotion_Cooldown() { ZetaPotionCooldownf(); }
    void Start_BleedEffectCooldown() { BleedEffectCooldownf(); }
    void Start_Combat_HTIsInCooldownCooldownTimer() { Combat_HTIsInCooldownCooldowTimer(); }
    void Start_WaitAndReportAgain() { WaitAndReportAgain(); }
    void Start_Bleed_Restriction() { Bleed_Restriction_Timer(); }
    void Start_Poison_Restriction() { Poison_Restriction_Timer(); }
    void Start_Grind_Restriction() { Grind_Restriction_Timer(); }
    void Start_Wound_Restriction() { Poison_Wound_Timer(); }
    void Start_Berserk_Restriction() { Grind_Berserk_Timer(); }
    void Start_Supporting_Restriction() { Supporting_Restriction_Timer(); }
    void Start_Electricute_Restriction() { Electricute_Restriction_Timer(); }
    void Start_Frenzy_Restriction() { Frenzy_Restriction_Timer(); }
    void Start_ControlMark_Restriction() { ControlMark_Restriction_Timer(); }
    void Start_Fighter_Restriction() { Fighter_Restriction_Timer(); }
    void Start_Exhaust_Restriction() { Grind_Exhaust_Timer(); }
    void Start_Freeze_TargetRestriction() { Bleed_Freeze_TargetRestriction(); }
    void Start_ExplosiveWeapon_AirbornCooldown() { ExplosiveWeapon_AirbornCooldown(); }
    void Start_GiantWeapon_StunCooldown() { GiantWeapon_StunCooldown(); }
    void Start_GiantWeapon_OnHitCooldown() { GiantWeapon_OnHitCooldown(); }
    void Start_NoDebuffReflectionTimer() { NoDebuffReflectionTimerf(); }
    void Start_Ignite_ThirstIsInCooldownCooldownTimer() { Ignite_ThirstIsInCooldownCooldowTimer(); }
    void Start_Bleed_HungerIsInCooldownCooldownTimer() { Bleed_HungerIsInCooldownCooldowTimer(); }
    void Start_RamboCooldown() { RamboCooldownf(); }
    void Start_SilencerCrit_Cooldown() { if (CanSilencerCrit) SilencerCritCooldownf(); }
    void Start_PipeWeaponCookingOffTriggered_Timer() { PipeWeaponCookingOffTriggered_Timer(); }

protected:
    // The flag also comes down when the unit leaves the scene. Started twice, the first to end lets it down.
    Routine Hold(bool* flag, Wait time);
    Routine HoldSoon(bool* flag, Wait time);   // the flag goes up after a tenth of a second

private:
    Routine Holdf(bool* flag, Wait time, bool later);
};
