// Cooldowns: nearly every passive may fire only once in a while. Its flag is up while it may not, and the routine here
// holds it up; whoever fires the passive tests the flag and starts the routine. How long each lasts: unit_timers.cpp.
#pragma once
#include "buffs/unit_conditions.h"
#include "combat/launch/unit_attack.h"
#include "combat/unit_cooldowns.h"
#include "combat/unit_passives.h"
#include "unit/actor/unit_ai.h"

// Joins the flags of its bases in one object and times them. A plain cooldown goes from its
// routine, or from the Start_ method of the same purpose, to Hold or HoldSoon, which turn the call
// away if the unit is not working, and from there to Holdf, which raises the flag, waits and lets
// it down. Three routines with more to do than wait run as coroutines of their own. Because the
// flags are members of the unit itself, the pointers handed to Holdf stay good as long as the unit
// does. The routines do not test their flag, so the test has to come before the start.
class UnitTimers : public Behaviour,
                   public UnitAI,
                   public UnitAttack,
                   public UnitConditions,
                   public UnitCooldowns,
                   public UnitPassives {
public:
    // what a perk, a weapon or a piece of clothing may do again only after a while
    Routine AbilitySwordCooldowTimer();
    // Gives back the Routine, for callers that want to keep hold of it. An empty one means that
    // the unit was not working and that no pause was begun.
    Routine ArcherCooldownf();
    Routine ArcherTwinFangCooldownf();
    Routine BarbarianCooldownf();
    Routine BattleRoarCooldownf();
    Routine BeneliAutoReloadCooldownf();
    Routine BlessingCooldownf();
    Routine BoneClubTimerf();
    Routine BoneDaggerStrikeTimerf();
    Routine BrawlerCooldown(bool isMelee);
    // Time is in seconds and is passed on as it comes, neither checked nor limited here. The same
    // goes for the other routines that take Time, CD, Cooldown or T.
    Routine BruiserMasterPassiveCooldownf(float Time);
    Routine CleaveCooldownf();
    Routine COLClothHealCooldownf();
    Routine Start_COLRepentingClothPassive_IsInCooldownf();
    Routine COLZealotPassiveTimer();
    Routine Start_CombatSword_IsInCooldownf();
    Routine CritCounterBuffCooldownf();
    Routine CunningCooldownf();
    Routine DarkMatterCooldownf();
    Routine StartDefenderCoolDownf();
    Routine DGHammerDeDuffCooldownf();
    Routine DGHeavyTimer();
    Routine ElementalistCooldownf();
    Routine EliteSniperCooldownf(float Time);
    Routine StartEnforcer_CoolDownf();
    Routine Engraverf();
    Routine EternalBondCooldownf();
    Routine StartExecution_CoolDownf();
    Routine Execution_CooldownTimer();
    Routine FastHandCooldownf(float CD);
    Routine FortificationDMGCooldownf();
    Routine GhostMasterCloakCooldownf(float Time);
    Routine GiantSlayerCooldownf();
    Routine Guerilla_Timer();
    Routine GuerillaLastTumbleCooldownf();
    Routine GuitarPassiveCooldownf(float Time);
    Routine HarvestTimer();
    Routine HealingReductionOnHitf(float Cooldown);
    Routine HKTimer();
    Routine HunterCooldownf();
    Routine HuntingBowPassiveCooldownf();
    Routine HW_Timer();
    Routine InfestedCleaverTimer();
    Routine KG9BuffCooldownf();
    Routine KiterCooldowTimer();
    Routine KiterCooldowTimer2();
    Routine KukriPassiveCooldownf(float Time);
    Routine Kukri_Throw_PassiveCooldownf(float Time);
    Routine LifeCycleTimer();
    Routine LifeOrbTimerf(float Cooldown);
    Routine LillithArmorPassiveCooldownf(float Time);
    Routine LordCooldownf();
    Routine LumberjackBonusTimerf();
    // Some routines of this group, this one among them, raise a flag that is declared in
    // UnitPassives and not in UnitCooldowns, so look in both when tracing a timer.
    Routine MafiaHatPassiveTimer();
    Routine Mag44CooldowTimer();
    Routine MarshalHatPassiveTimer();
    Routine MFTPassive_Timer();
    Routine MindHunterCooldownf();
    Routine MIRVTimer();
    Routine MonsterYeagerCooldownf();
    Routine OnAttackChaosCooldownf(float Time);
    Routine OnAttackChaosCooldownf_Mini();
    Routine OnAttackHealCooldownf();
    Routine OnAttackMarshalCooldownf(float Time);
    Routine OnAttackSacrificeCooldownf();
    Routine OnDodgeHealCooldownf();
    Routine Start_OnStunedHeal_IsInCooldownf();
    Routine OnTakeDMGEggCooldownf();
    Routine RampartCooldownf();
    Routine ReactiveArmorCooldownf();
    Routine ReaperCooldownf();
    Routine RootedOneCooldownf();
    Routine SawedOffBuffCooldownf();
    Routine SharpShooterCooldownf();
    Routine ShieldBashTimer();
    Routine ShieldBreakerCooldownf();
    Routine ShielderCooldowTimer();
    Routine ShieldLv4HealCooldownf();
    Routine ShotgunShowgunCooldownf();
    Routine SpikedCrab_Timer();
    Routine StaffOfTruthTimer();
    Routine StartAssassinMasterDMGCoolDownf();
    Routine SteelSkullMaskPassive_IsInCooldown_IsInCooldownf();
    Routine Start_Tenis_IsInCooldownf();
    Routine Thorn_IsInCooldownf();
    Routine TrapperPassiveTimer(float T);
    Routine TribalCooldownf();
    Routine Tribal2Cooldownf();
    Routine TTSCooldownf(float Time);
    Routine UZICooldownTimer();
    Routine VirusTentacleCooldownf();
    Routine WaitAndEnableNjnjaMasterBuff();
    Routine YankeePassiveCooldownTimer();
    Routine ZetaPotionCooldownf();

    // hits, signs and sounds that would be too many
    Routine BleedEffectCooldownf();
    Routine Combat_HTIsInCooldownCooldowTimer();
    Routine CritMessageCooldownf();
    Routine WaitAndReportAgain();

    // windows in which a second shot hits harder
    Routine WaitAndDisableWinchestBonus();
    // A raised flag means here that a bonus is on, not that something is barred, so it must be
    // read the other way round from the cooldowns above. The shot that opens the window should
    // have read the flag before this is started, or it would count as the second shot itself.
    Routine WaitAndDisableWinchestBonus_SawedOff();

    // what a unit may not cause again yet; the "soon" ones let the hit that started them land on others first
    Routine Bleed_Restriction_Timer();
    // One of the delayed ones, which run from Bleed_Restriction_Timer to
    // Supporting_Restriction_Timer. Those from Electricute_Restriction_Timer to
    // Bleed_HungerIsInCooldownCooldowTimer raise their flag at once.
    Routine Poison_Restriction_Timer();
    Routine Grind_Restriction_Timer();
    // Its flag is Wound_Restricted and its short form Start_Wound_Restriction, though the name
    // begins with poison. In the same way Grind_Berserk_Timer belongs to Start_Berserk_Restriction
    // and Grind_Exhaust_Timer to Start_Exhaust_Restriction. Go by the flag and not by the first
    // word.
    Routine Poison_Wound_Timer();
    Routine Grind_Berserk_Timer();
    Routine Supporting_Restriction_Timer();
    Routine Electricute_Restriction_Timer();
    Routine Frenzy_Restriction_Timer();
    Routine ControlMark_Restriction_Timer();
    Routine Fighter_Restriction_Timer();
    Routine Grind_Exhaust_Timer();
    Routine Bleed_Freeze_TargetRestriction();
    Routine ExplosiveWeapon_AirbornCooldown();
    Routine GiantWeapon_StunCooldown();
    Routine GiantWeapon_OnHitCooldown();
    Routine NoDebuffReflectionTimerf();
    Routine Ignite_ThirstIsInCooldownCooldowTimer();
    Routine Bleed_HungerIsInCooldownCooldowTimer();
    Routine Virus_Restriction_Timer();   // holds no flag up: a virus needs no pause

    // those with a rule of their own: unit_timers.cpp
    Routine RamboCooldownf();
    // Start it when the rage has already begun. The flag stays up for as long as Ramboing is true
    // and then for 20 s more, so the total has no fixed limit.
    Routine SilencerCritCooldownf();
    // Sets a score back as well as a flag, which matters when starts overlap: started at 0 s and
    // at 3 s, the flag falls and the score is cleared at 4 s, and the score is cleared once more
    // at 7 s.
    Routine PipeWeaponCookingOffTriggered_Timer();

    // The same by the names under which data and clips know them.
    void Start_AbilitySwordCooldownTimer() { AbilitySwordCooldowTimer(); }
    // These methods return nothing and drop the Routine, so the end can't be waited for through
    // them; call the routine itself where that matters. Where the body has no if, the flag is not
    // tested here either.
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
    // The test makes repeated calls harmless to the length: called at 0 s and at 5 s, the pause
    // still ends at 8 s, and a call at 9 s begins a new one that ends at 17 s.
    void StartDefenderCoolDown() { if (!Defender_Cooldown) StartDefenderCoolDownf(); }
    void Start_DGHammerDeDuffCooldown() { DGHammerDeDuffCooldownf(); }
    void Start_DGHeavyTimer() { DGHeavyTimer(); }
    void Start_Elementalist_Cooldown() { ElementalistCooldownf(); }
    void Start_EliteSniper_Cooldown(float Time) { EliteSniperCooldownf(Time); }
    // The guard works only for those who come in here. A direct call of StartEnforcer_CoolDownf
    // passes it by and can put a second routine on the same flag.
    void StartEnforcer_CoolDown() { if (!Enforcer_Cooldown) StartEnforcer_CoolDownf(); }
    void Start_Engraver() { Engraverf(); }
    void Start_EternalBond_Cooldown() { EternalBondCooldownf(); }
    // Looks at Execution_Cooldown alone. The method below goes by Execution_In_Cooldown and has no
    // guard, so either can be running without the other.
    void StartExecution_CoolDown() { if (!Execution_Cooldown) StartExecution_CoolDownf(); }
    void Start_Execution_CooldownTimer() { Execution_CooldownTimer(); }
    // No guard, and the length may differ from call to call: CD 5 followed at once by CD 1 lets
    // the flag down after 1 s. Test FastHand_IsInCooldown first.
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
    // The flag tested here has to be the very one that the routine raises, AMW_DMG_Cooldown,
    // though its name looks nothing like the method's. If one is changed without the other, the
    // guard no longer stops a second start.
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
    // Even a caller that tests Bleed_Restricted first can start this twice, since the flag lags
    // behind the call. With starts at 0 s and 0.05 s it goes up at 0.1 s and comes down at 2.1 s,
    // when the first routine ends.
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
    // Starts nothing, since there is no flag to hold. The name can still be called, and the call
    // changes nothing.
    void Start_Virus_Restriction() {}
    // Has no guard. A second call during the rage adds another routine that checks beside the
    // first, and each begins its own 20 s within a second of the end of the rage.
    void Start_RamboCooldown() { RamboCooldownf(); }
    // Goes by the permission and not by SilencerCrit itself. CanSilencerCrit must have been set to
    // true beforehand, and the routine uses it up in its first step, so one grant gives one
    // window.
    void Start_SilencerCrit_Cooldown() { if (CanSilencerCrit) SilencerCritCooldownf(); }
    // Raises the flag without asking isWorking, because its routine does not pass through Hold.
    void Start_PipeWeaponCookingOffTriggered_Timer() { PipeWeaponCookingOffTriggered_Timer(); }

protected:
    // The flag also comes down when the unit leaves the scene. Started twice, the first to end lets it down.
    Routine Hold(bool* flag, Wait time);
    // The time counts from the moment the flag goes up, so the whole thing takes a tenth of a
    // second longer than the time given. isWorking is asked as in Hold.
    Routine HoldSoon(bool* flag, Wait time);   // the flag goes up after a tenth of a second

private:
    // Private, so that derived classes have to come in through Hold or HoldSoon and can't skip the
    // isWorking test. HoldSoon passes true for later, Hold passes false.
    Routine Holdf(bool* flag, Wait time, bool later);
};
