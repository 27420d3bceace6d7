// How long everything lasts that may happen only once in a while. One line each: name, flag, time.
#include "combat/unit_timers.h"

namespace {
// RamboCooldownf looks once every rambo_check_seconds whether the rage is over, then holds the
// flag for rambo_seconds more. A coarser check can start the pause later by up to its own length:
// a rage that ends at 7.3 s is noticed at 8 s, so the flag comes down at 28 s and not at 27.3 s.
constexpr float rambo_seconds = 20, rambo_check_seconds = 1;
// How long the silenced hit stays on offer. A larger number gives more time to use it, not a
// longer pause.
constexpr float silenced_shot_seconds = 1.5f;
// Sets two things at once: how long the flag is up and when the score goes back to 0, since both
// hang on the same wait.
constexpr float cooking_off_seconds = 4;
constexpr float virus_seconds = 1.5f;
// Comes on top of the hold and is not taken from it: HoldSoon with 2 s lets the flag down 2.1 s
// after the call.
constexpr double soon = 0.1;   // seconds
}

// An ordinary function and not a coroutine, so isWorking is asked at the moment of the call. If it
// says no, the flag is left as it was and an empty Routine comes back. The passive then gets no
// pause, so a caller must not count on the flag being up afterwards.
Routine UnitTimers::Hold(bool* flag, Wait time) {
    return isWorking() ? Holdf(flag, time, false) : Routine{};
}

// Until the tenth of a second has passed the flag is still down, so a caller that tests it in that
// time gets through and may start a second routine. isWorking is asked once, at the call, and not
// again when the delay is over.
Routine UnitTimers::HoldSoon(bool* flag, Wait time) {
    return isWorking() ? Holdf(flag, time, true) : Routine{};
}

// The one coroutine behind Hold and HoldSoon. Its parameters must stay by value: a coroutine
// copies them into its frame, while a reference to the caller's temporary Wait would dangle after
// the first suspension. The flag is a bare pointer, so it has to point at something that lives as
// long as the routine does; the calls below pass members of this same unit.
Routine UnitTimers::Holdf(bool* flag, Wait time, bool later) {
    // The delay borrows the clock of the hold, so both parts of a realSeconds hold run on the same
    // clock. It has to stand before FlagUp: after it, the flag would be up at once and the delay
    // would only lengthen the pause.
    if (later) co_await Wait{time.clock, soon};
    // Must be a named local. It then lives in the coroutine frame until the function ends or the
    // frame is destroyed, and the flag is up for just that long. An unnamed temporary would be
    // gone before the wait begins.
    FlagUp up(*flag);
    co_await time;
}

// The pause begins when the rage that it follows is over.
Routine UnitTimers::RamboCooldownf() {
    // Raised before the loop, so the flag is up during the rage as well as after it. Ramboing must
    // already be true when the routine starts; if it is false, the loop is skipped and the 20
    // seconds begin at once.
    FlagUp up(Rambo_IsInCooldown);
    while (Ramboing) co_await seconds(rambo_check_seconds);
    // Counts from the check that found the rage over. Ramboing is not read again, so a rage that
    // sets in during this wait does not lengthen it.
    co_await seconds(rambo_seconds);
}

// Throwing or swapping the weapon gives the silenced hit away early.
Routine UnitTimers::SilencerCritCooldownf() {
    // Comes first, so that a second Start_SilencerCrit_Cooldown during the window finds it false
    // and does nothing. The routine does not set it back: the next silenced hit has to be granted
    // by other code.
    CanSilencerCrit = false;
    FlagUp up(SilencerCrit);
    // After this wait the scope ends and SilencerCrit comes down, whether or not a shot was fired
    // in the meantime.
    co_await seconds(silenced_shot_seconds);
}

// Written out and not passed through Hold, which has no room for work after the wait. isWorking is
// therefore not asked here.
Routine UnitTimers::PipeWeaponCookingOffTriggered_Timer() {
    FlagUp up(PipeWeaponCookingOffTriggered);
    co_await seconds(cooking_off_seconds);
    // Runs while the flag is still up, because the local is destroyed only after this line.
    // Whoever sees the flag fall after the full 4 seconds also finds the score at 0, and whatever
    // was scored during them is dropped.
    CurrentCookingOffScore = 0;
}

// Touches no flag, so starting it changes nothing that other code could test. It waits 1.5 s on
// the realSeconds clock and ends.
Routine UnitTimers::Virus_Restriction_Timer() { co_await realSeconds(virus_seconds); }

// what a perk, a weapon or a piece of clothing may do again only after a while
Routine UnitTimers::AbilitySwordCooldowTimer() { return Hold(&AbilitySwordCooldown, seconds(2.5)); }
// Started at 0 s and again at 1.5 s, two routines share this flag. The first lets it down at 2 s,
// and the second, though it runs on to 3.5 s, does not raise it again. Testing the flag before the
// start avoids that. The same goes for every line below that uses Hold.
Routine UnitTimers::ArcherCooldownf() { return Hold(&Archer_IsInCooldown, seconds(2)); }
Routine UnitTimers::ArcherTwinFangCooldownf() { return Hold(&ArcherTwinFang_IsInCooldown, seconds(2.5)); }
Routine UnitTimers::BarbarianCooldownf() { return Hold(&Barbarian_IsInCooldown, seconds(5)); }
Routine UnitTimers::BattleRoarCooldownf() { return Hold(&BattleRoar_IsInCooldown, seconds(20)); }
Routine UnitTimers::BeneliAutoReloadCooldownf() { return Hold(&BeneliAutoReload_IsInCooldown, seconds(2)); }
Routine UnitTimers::BlessingCooldownf() { return Hold(&Blessing_IsInCooldown, seconds(12)); }
Routine UnitTimers::BoneClubTimerf() { return Hold(&BoneClubIsInCooldwon, seconds(6)); }
Routine UnitTimers::BoneDaggerStrikeTimerf() { return Hold(&BoneDaggerStrikeIsInCooldwon, seconds(5)); }
// Both lengths work on one flag, so the shorter can cut off the longer: started with false at 0 s
// and with true at 3 s, the flag comes down at 11 s and not at 16 s.
Routine UnitTimers::BrawlerCooldown(bool isMelee) { return Hold(&BrawlerExtra_IsInCooldown, seconds(isMelee ? 8 : 16)); }
// The length is the caller's. It is copied at the start, so changing the number behind it later
// does not alter a pause under way.
Routine UnitTimers::BruiserMasterPassiveCooldownf(float Time) { return Hold(&BruiserMasterPassive_IsInCooldown, seconds(Time)); }
Routine UnitTimers::CleaveCooldownf() { return Hold(&Cleave_IsInCooldown, seconds(2)); }
Routine UnitTimers::COLClothHealCooldownf() { return Hold(&COLClothHeal_IsInCooldown, seconds(3)); }
Routine UnitTimers::Start_COLRepentingClothPassive_IsInCooldownf() { return Hold(&COLRepentingClothPassive_IsInCooldown, seconds(3)); }
// Raises COLZealotPassive_Triggered and leaves COLZealotPassive_Already_Triggered alone.
Routine UnitTimers::COLZealotPassiveTimer() { return Hold(&COLZealotPassive_Triggered, seconds(5)); }
Routine UnitTimers::Start_CombatSword_IsInCooldownf() { return Hold(&CombatSword_IsInCooldown, seconds(12)); }
Routine UnitTimers::CritCounterBuffCooldownf() { return Hold(&CritCounterBuff_IsInCooldown, seconds(2)); }
Routine UnitTimers::CunningCooldownf() { return Hold(&Cunning_IsInCooldown, seconds(8)); }
Routine UnitTimers::DarkMatterCooldownf() { return Hold(&DarkMatter_IsInCooldown, seconds(1)); }
Routine UnitTimers::StartDefenderCoolDownf() { return Hold(&Defender_Cooldown, seconds(8)); }
Routine UnitTimers::DGHammerDeDuffCooldownf() { return Hold(&DGHammerDeDuffCooldown, seconds(5)); }
Routine UnitTimers::DGHeavyTimer() { return Hold(&DGHeavyTriggered, seconds(2)); }
Routine UnitTimers::ElementalistCooldownf() { return Hold(&Elementalist_IsInCooldown, seconds(8)); }
Routine UnitTimers::EliteSniperCooldownf(float Time) { return Hold(&EliteSniper_IsInCooldown, seconds(Time)); }
Routine UnitTimers::StartEnforcer_CoolDownf() { return Hold(&Enforcer_Cooldown, seconds(12)); }
Routine UnitTimers::Engraverf() { return Hold(&EngraverTriggered, seconds(1.5)); }
// The longest of the fixed times here. A unit that leaves the scene loses what is left of it,
// since its flag comes down then.
Routine UnitTimers::EternalBondCooldownf() { return Hold(&EternalBond_IsInCooldown, seconds(60)); }
// Easily mixed up with the next line: this one raises Execution_Cooldown for 12 s, that one
// Execution_In_Cooldown for 6 s. Started together, the second flag is down after 6 s while the
// first stays up for another 6.
Routine UnitTimers::StartExecution_CoolDownf() { return Hold(&Execution_Cooldown, seconds(12)); }
Routine UnitTimers::Execution_CooldownTimer() { return Hold(&Execution_In_Cooldown, seconds(6)); }
Routine UnitTimers::FastHandCooldownf(float CD) { return Hold(&FastHand_IsInCooldown, seconds(CD)); }
Routine UnitTimers::FortificationDMGCooldownf() { return Hold(&FortificationDMG_IsInCooldown, seconds(5)); }
Routine UnitTimers::GhostMasterCloakCooldownf(float Time) { return Hold(&GhostMasterCloak_IsInCooldown, seconds(Time)); }
Routine UnitTimers::GiantSlayerCooldownf() { return Hold(&GiantSlayer_IsInCooldown, seconds(2)); }
// Timed by realSeconds, as are HW_Timer, MFTPassive_Timer and SpikedCrab_Timer, while the others
// in this group use seconds. When changing a number, keep the function around it, or the pause
// moves to another clock.
Routine UnitTimers::Guerilla_Timer() { return Hold(&Guerilla_Triggered, realSeconds(1)); }
Routine UnitTimers::GuerillaLastTumbleCooldownf() { return Hold(&GuerillaLastTumble_IsInCooldown, seconds(8)); }
Routine UnitTimers::GuitarPassiveCooldownf(float Time) { return Hold(&GuitarPassive_IsInCooldown, seconds(Time)); }
Routine UnitTimers::HarvestTimer() { return Hold(&HarvestTriggered, seconds(10)); }
Routine UnitTimers::HealingReductionOnHitf(float Cooldown) { return Hold(&HealingReductionOnHit_IsInCooldown, seconds(Cooldown)); }
Routine UnitTimers::HKTimer() { return Hold(&HKTriggered, seconds(5)); }
Routine UnitTimers::HunterCooldownf() { return Hold(&Hunter_IsInCooldown, seconds(6)); }
Routine UnitTimers::HuntingBowPassiveCooldownf() { return Hold(&HuntingBowPassive_IsInCooldown, seconds(8)); }
Routine UnitTimers::HW_Timer() { return Hold(&HW_Triggered, realSeconds(8)); }
Routine UnitTimers::InfestedCleaverTimer() { return Hold(&InfestedCleaverTriggered, seconds(4)); }
Routine UnitTimers::KG9BuffCooldownf() { return Hold(&KG9BuffCooldown, seconds(2)); }
Routine UnitTimers::KiterCooldowTimer() { return Hold(&KiterCooldown, seconds(1)); }
// Has a flag of its own, so both Kiter timers can run side by side: started together,
// KiterCooldown is down after 1 s and this one after 8 s.
Routine UnitTimers::KiterCooldowTimer2() { return Hold(&KiterCooldown2, seconds(8)); }
Routine UnitTimers::KukriPassiveCooldownf(float Time) { return Hold(&KukriPassive_IsInCooldown, seconds(Time)); }
Routine UnitTimers::Kukri_Throw_PassiveCooldownf(float Time) { return Hold(&Kukri_Throw_Passive_IsInCooldown, seconds(Time)); }
Routine UnitTimers::LifeCycleTimer() { return Hold(&LifeCycleTriggered, seconds(12)); }
Routine UnitTimers::LifeOrbTimerf(float Cooldown) { return Hold(&LifeOrb_IsInCooldown, seconds(Cooldown)); }
Routine UnitTimers::LillithArmorPassiveCooldownf(float Time) { return Hold(&LillithArmorPassive_IsInCooldown, seconds(Time)); }
Routine UnitTimers::LordCooldownf() { return Hold(&Lord_IsInCooldown, seconds(30)); }
Routine UnitTimers::LumberjackBonusTimerf() { return Hold(&LumberjackBonus_IsInCooldown, seconds(10)); }
// The flag is MafiaHatPassiveON, not MafiaHatPassiveTriggered; the two names are close, but only
// the first is timed here.
Routine UnitTimers::MafiaHatPassiveTimer() { return Hold(&MafiaHatPassiveON, seconds(4)); }
Routine UnitTimers::Mag44CooldowTimer() { return Hold(&Mag44Cooldown, seconds(3)); }
Routine UnitTimers::MarshalHatPassiveTimer() { return Hold(&MarshalHatPassiveTriggered, seconds(3)); }
Routine UnitTimers::MFTPassive_Timer() { return Hold(&MFTPassive_Triggered, realSeconds(8)); }
Routine UnitTimers::MindHunterCooldownf() { return Hold(&MindHunter_IsInCooldown, seconds(1)); }
Routine UnitTimers::MIRVTimer() { return Hold(&MIRVTriggered, seconds(7)); }
Routine UnitTimers::MonsterYeagerCooldownf() { return Hold(&MonsterYeager_IsInCooldown, seconds(7)); }
Routine UnitTimers::OnAttackChaosCooldownf(float Time) { return Hold(&OnAttackChaos_IsInCooldown, seconds(Time)); }
// Has its own flag, so its fixed 2.5 s neither block nor shorten the pause of
// OnAttackChaosCooldownf, whose length the caller gives.
Routine UnitTimers::OnAttackChaosCooldownf_Mini() { return Hold(&OnAttackChaos_IsInCooldown_Mini, seconds(2.5)); }
Routine UnitTimers::OnAttackHealCooldownf() { return Hold(&OnAttackHeal_IsInCooldown, seconds(6)); }
Routine UnitTimers::OnAttackMarshalCooldownf(float Time) { return Hold(&OnAttackMarshal_IsInCooldown, seconds(Time)); }
Routine UnitTimers::OnAttackSacrificeCooldownf() { return Hold(&OnAttackSacrifice_IsInCooldown, seconds(2)); }
Routine UnitTimers::OnDodgeHealCooldownf() { return Hold(&OnDodgeHealTriggered, seconds(3)); }
Routine UnitTimers::Start_OnStunedHeal_IsInCooldownf() { return Hold(&OnStunedHeal_IsInCooldown, seconds(4)); }
Routine UnitTimers::OnTakeDMGEggCooldownf() { return Hold(&OnTakeDMGEggIsInCooldown, seconds(8)); }
Routine UnitTimers::RampartCooldownf() { return Hold(&Rampart_IsInCooldown, seconds(17)); }
Routine UnitTimers::ReactiveArmorCooldownf() { return Hold(&ReactiveArmor_IsInCooldown, seconds(10)); }
Routine UnitTimers::ReaperCooldownf() { return Hold(&Reaper_IsInCooldown, seconds(8)); }
Routine UnitTimers::RootedOneCooldownf() { return Hold(&RootedOne_IsInCooldown, seconds(2)); }
Routine UnitTimers::SawedOffBuffCooldownf() { return Hold(&SawedOffBuff_IsInCooldown, seconds(3)); }
Routine UnitTimers::SharpShooterCooldownf() { return Hold(&SharpShooter_IsInCooldown, seconds(12)); }
Routine UnitTimers::ShieldBashTimer() { return Hold(&ShieldBashTriggered, seconds(4)); }
Routine UnitTimers::ShieldBreakerCooldownf() { return Hold(&ShieldBreaker_IsInCooldown, seconds(6)); }
Routine UnitTimers::ShielderCooldowTimer() { return Hold(&ShielderCooldown, seconds(30)); }
Routine UnitTimers::ShieldLv4HealCooldownf() { return Hold(&ShieldLv4Heal_IsInCooldown, seconds(12)); }
Routine UnitTimers::ShotgunShowgunCooldownf() { return Hold(&ShotgunShowgun_IsInCooldown, seconds(6)); }
Routine UnitTimers::SpikedCrab_Timer() { return Hold(&SpikedCrab_Triggered, realSeconds(2)); }
Routine UnitTimers::StaffOfTruthTimer() { return Hold(&StaffOfTruthInCooldown, seconds(5)); }
Routine UnitTimers::StartAssassinMasterDMGCoolDownf() { return Hold(&AMW_DMG_Cooldown, seconds(6)); }
Routine UnitTimers::SteelSkullMaskPassive_IsInCooldown_IsInCooldownf() { return Hold(&SteelSkullMaskPassive_IsInCooldown, seconds(2)); }
Routine UnitTimers::Start_Tenis_IsInCooldownf() { return Hold(&Tenis_IsInCooldown, seconds(3)); }
Routine UnitTimers::Thorn_IsInCooldownf() { return Hold(&Thorn_IsInCooldown, seconds(1)); }
Routine UnitTimers::TrapperPassiveTimer(float T) { return Hold(&TrapperPassive_IsInCooldown, seconds(T)); }
Routine UnitTimers::TribalCooldownf() { return Hold(&Tribal_IsInCooldown, seconds(12)); }
Routine UnitTimers::Tribal2Cooldownf() { return Hold(&Tribal2_IsInCooldown, seconds(2)); }
Routine UnitTimers::TTSCooldownf(float Time) { return Hold(&TTS_IsInCooldown, seconds(Time)); }
Routine UnitTimers::UZICooldownTimer() { return Hold(&UZICooldown, seconds(0.5)); }
Routine UnitTimers::VirusTentacleCooldownf() { return Hold(&VirusTentacle_IsInCooldown, seconds(6)); }
// Named after what happens at the end: NinjaBuff_Blocked goes up at the start and comes down after
// 6 s.
Routine UnitTimers::WaitAndEnableNjnjaMasterBuff() { return Hold(&NinjaBuff_Blocked, seconds(6)); }
Routine UnitTimers::YankeePassiveCooldownTimer() { return Hold(&YankeePassiveIsInCooldown, seconds(3)); }
Routine UnitTimers::ZetaPotionCooldownf() { return Hold(&ZetaPotion_IsInCooldown, seconds(2)); }

// hits, signs and sounds that would be too many
Routine UnitTimers::BleedEffectCooldownf() { return Hold(&BleedEffectCooldown, seconds(1.5)); }
Routine UnitTimers::Combat_HTIsInCooldownCooldowTimer() { return Hold(&Combat_HTIsInCooldown, seconds(3)); }
Routine UnitTimers::CritMessageCooldownf() { return Hold(&Crit_Message_Cooldown, seconds(2)); }
// Also named after its end: AI_DMGReported is up for 3 s first.
Routine UnitTimers::WaitAndReportAgain() { return Hold(&AI_DMGReported, seconds(3)); }

// windows in which a second shot hits harder
Routine UnitTimers::WaitAndDisableWinchestBonus() { return Hold(&WinchestBonusActivated, realSeconds(1.75)); }
// A separate flag with a much shorter window than the one above. A new start inside it does not
// stretch it: started at 0 s and again at 0.2 s, the flag is still down at 0.33 s.
Routine UnitTimers::WaitAndDisableWinchestBonus_SawedOff() { return Hold(&WinchestBonusActivated_SawedOff, realSeconds(0.33)); }

// what a unit may not cause again yet; the "soon" ones let the hit that started them land on others first
Routine UnitTimers::Bleed_Restriction_Timer() { return HoldSoon(&Bleed_Restricted, realSeconds(2)); }
// With the delay, Poison_Restricted is up from 0.1 s to 1.1 s after the call.
Routine UnitTimers::Poison_Restriction_Timer() { return HoldSoon(&Poison_Restricted, realSeconds(1)); }
Routine UnitTimers::Grind_Restriction_Timer() { return HoldSoon(&Grind_Restricted, realSeconds(2)); }
Routine UnitTimers::Poison_Wound_Timer() { return HoldSoon(&Wound_Restricted, realSeconds(2)); }
Routine UnitTimers::Grind_Berserk_Timer() { return HoldSoon(&Berserker_Restricted, realSeconds(2)); }
// The only delayed hold that counts in seconds and not in realSeconds. The tenth before it follows
// the same clock.
Routine UnitTimers::Supporting_Restriction_Timer() { return HoldSoon(&Supporting_Restricted, seconds(1)); }
// From here on there is no delay, so whatever tests the flag next, even within the same hit,
// already finds it up.
Routine UnitTimers::Electricute_Restriction_Timer() { return Hold(&Electricute_Restricted, seconds(4)); }
Routine UnitTimers::Frenzy_Restriction_Timer() { return Hold(&Frenzy_Restricted, seconds(12)); }
Routine UnitTimers::ControlMark_Restriction_Timer() { return Hold(&ControlMark_Restricted, seconds(3)); }
Routine UnitTimers::Fighter_Restriction_Timer() { return Hold(&FighterBuffRestricted, seconds(0.5)); }
Routine UnitTimers::Grind_Exhaust_Timer() { return Hold(&Exhaust_Restricted, seconds(4)); }
Routine UnitTimers::Bleed_Freeze_TargetRestriction() { return Hold(&Freeze_Restriced_Target, seconds(15)); }
Routine UnitTimers::ExplosiveWeapon_AirbornCooldown() { return Hold(&EXPWeaponAirborn_Restricted, seconds(3)); }
Routine UnitTimers::GiantWeapon_StunCooldown() { return Hold(&GiantWeaponStun_Restricted, seconds(5)); }
Routine UnitTimers::GiantWeapon_OnHitCooldown() { return Hold(&GiantWeaponOnHit_Restricted, seconds(5)); }
Routine UnitTimers::NoDebuffReflectionTimerf() { return Hold(&NoDebuffReflection, seconds(0.25)); }
Routine UnitTimers::Ignite_ThirstIsInCooldownCooldowTimer() { return Hold(&Ignite_ThirstIsInCooldown, seconds(3)); }
// This flag, Ignite_ThirstIsInCooldown and Combat_HTIsInCooldown each last 3 s but stand apart, so
// holding one up does not hold up the other two.
Routine UnitTimers::Bleed_HungerIsInCooldownCooldowTimer() { return Hold(&Bleed_HungerIsInCooldown, seconds(3)); }
