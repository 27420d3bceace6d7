// What units can't do yet. Sections are the source files that will hold it.
#include "combat/area_attacks.h"
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

// attacking.cpp
void Unit::Attack() { notBuilt("Unit::Attack"); }
// The name is typed by hand and the compiler doesn't compare it with the method. Whoever renames a
// method has to change the text too, or the report points to the wrong place.
void Unit::StrongAttack() { notBuilt("Unit::StrongAttack"); }
void Unit::Throw() { notBuilt("Unit::Throw"); }
void Unit::StrongAttackCheck() { notBuilt("Unit::StrongAttackCheck"); }
// The body waits for nothing, so co_return is its only coroutine keyword and has to stay. Without
// it this would be a plain function that ends without the Routine it promises, which is undefined
// behaviour.
Routine Unit::WaitAndForceAttack() { notBuilt("Unit::WaitAndForceAttack"); co_return; }
// Wait is not read: ThrowCooldownf(2) and ThrowCooldownf(0) do the same.
Routine Unit::ThrowCooldownf(float Wait) { notBuilt("Unit::ThrowCooldownf"); co_return; }
void Unit::Start_SA_Cooldown(float CD) { notBuilt("Unit::Start_SA_Cooldown"); }
// Takes the same CD as Start_SA_Cooldown, but that method does not start it here. A call to either
// one reports only that one.
Routine Unit::SACooldownf(float CD) { notBuilt("Unit::SACooldownf"); co_return; }

// launch.cpp
void Unit::AE_Launch() { notBuilt("Unit::AE_Launch"); }
Routine Unit::WaitAndTwinFang() { notBuilt("Unit::WaitAndTwinFang"); co_return; }
Routine Unit::WaitAndResetDrag(float Wait) { notBuilt("Unit::WaitAndResetDrag"); co_return; }
Routine Unit::Attack_suspended(float Time) { notBuilt("Unit::Attack_suspended"); co_return; }
// Takes whether the hit was critical and no length of time, unlike the other cooldown routines
// above.
Routine Unit::Auto_Crit_Cooldown(bool Crit) { notBuilt("Unit::Auto_Crit_Cooldown"); co_return; }
void Unit::Start_TimeDialationUsedByChaos() { notBuilt("Unit::Start_TimeDialationUsedByChaos"); }
Routine Unit::TimeDialationUsedByChaosf() { notBuilt("Unit::TimeDialationUsedByChaosf"); co_return; }
void Unit::BuildUpStatik(float Amount) { notBuilt("Unit::BuildUpStatik"); }
void Unit::StatikCheck() { notBuilt("Unit::StatikCheck"); }
// BuildUpStatik, StatikCheck and this one touch no field, so no amount is kept between calls and
// there is nothing to reset.
void Unit::ResetStatik() { notBuilt("Unit::ResetStatik"); }

// charged_weapons.cpp
void Unit::LaserWeapon_Charge() { notBuilt("Unit::LaserWeapon_Charge"); }
Routine Unit::LaserWeaponChargef() { notBuilt("Unit::LaserWeaponChargef"); co_return; }
void Unit::LaserWeapon_Release() { notBuilt("Unit::LaserWeapon_Release"); }
void Unit::LaserFunction() { notBuilt("Unit::LaserFunction"); }
// Nothing repeats: the body reports once and reaches co_return.
Routine Unit::LaserLoop() { notBuilt("Unit::LaserLoop"); co_return; }
void Unit::AE_SummonLaserChageFX() { notBuilt("Unit::AE_SummonLaserChageFX"); }
void Unit::AE_Laser() { notBuilt("Unit::AE_Laser"); }

// ammunition.cpp
void Unit::Reload() { notBuilt("Unit::Reload"); }
// Reload starts no routine here, so there is none for this to stop.
void Unit::ShutDown_Reload() { notBuilt("Unit::ShutDown_Reload"); }
void Unit::AE_ReloadStart() { notBuilt("Unit::AE_ReloadStart"); }
void Unit::AE_ReloadDone() { notBuilt("Unit::AE_ReloadDone"); }
void Unit::AE_AI_NoAmmo() { notBuilt("Unit::AE_AI_NoAmmo"); }
void Unit::BulletDroped() { notBuilt("Unit::BulletDroped"); }
void Unit::AmmoCheck() { notBuilt("Unit::AmmoCheck"); }
// Leaves the ammunition as it is; a caller can't count on a full weapon afterwards.
void Unit::Fill_Current_WeaponAmmo() { notBuilt("Unit::Fill_Current_WeaponAmmo"); }
Routine Unit::WaitAndBD() { notBuilt("Unit::WaitAndBD"); co_return; }

// sniping.cpp
void Unit::Snipe() { notBuilt("Unit::Snipe"); }
void Unit::Deal_Snipe_Damage(Ref<Unit> Target) { notBuilt("Unit::Deal_Snipe_Damage"); }
// HowManyTime is not counted down: a call with 3 reports once, not three times. The five sniping
// methods are also defined in sniping.cpp, and a program can hold only one definition of each.
Routine Unit::WaitAndDealSnipeDamageAgain(Ref<Unit> Target, int HowManyTime, bool Crit) { notBuilt("Unit::WaitAndDealSnipeDamageAgain"); co_return; }
void Unit::StartSnipeTimer() { notBuilt("Unit::StartSnipeTimer"); }
Routine Unit::SnipeTimer() { notBuilt("Unit::SnipeTimer"); co_return; }

// slam.cpp
void Unit::Slam(const SlamStrike& Strike) { notBuilt("Unit::Slam"); }
void Unit::Slam_Interval(const SlamStrike& Strike, const SlamSeries& Series) { notBuilt("Unit::Slam_Interval"); }
// Takes both structures by value, while Slam and Slam_Interval take references. A coroutine can
// outlive the call that started it, and its frame then holds copies of its own instead of
// references to a caller's locals.
Routine Unit::Slamf(SlamStrike Strike, SlamSeries Series) { notBuilt("Unit::Slamf"); co_return; }

// combat_clip_events.cpp
void Unit::AE_AddRewindStack() { notBuilt("Unit::AE_AddRewindStack"); }
void Unit::AE_Launch_Empty() { notBuilt("Unit::AE_Launch_Empty"); }
void Unit::AE_PlaySwingSound() { notBuilt("Unit::AE_PlaySwingSound"); }
void Unit::AE_PlayBoltSound() { notBuilt("Unit::AE_PlayBoltSound"); }
// AE_PlayBoltSound does not start this, so the two are separate reports.
Routine Unit::WaitAndBoltSound() { notBuilt("Unit::WaitAndBoltSound"); co_return; }
void Unit::AE_PUKE() { notBuilt("Unit::AE_PUKE"); }
void Unit::AE_RoachmanSelfHeal() { notBuilt("Unit::AE_RoachmanSelfHeal"); }
void Unit::AE_RoachmanAddSheild() { notBuilt("Unit::AE_RoachmanAddSheild"); }
void Unit::AE_ServantEffect() { notBuilt("Unit::AE_ServantEffect"); }

// damage_taken.cpp
void Unit::TakeDamage(float damage, DamageType DT, DamageSort DS, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 FromPosition, bool isCrit, float From_Pen, float From_BS, Melee_Special_Type MST, Ref<ItemData> WeaponData) { notBuilt("Unit::TakeDamage"); }
void Unit::OnTakeDamageEgg() { notBuilt("Unit::OnTakeDamageEgg"); }
void Unit::WaitAndRGTumor() { notBuilt("Unit::WaitAndRGTumor"); }
// WaitAndRGTumor is the plain method and this the routine. Only the routine can use co_await,
// since a function that returns void can't be a coroutine without special support.
Routine Unit::WaitAndRegenerateTumor() { notBuilt("Unit::WaitAndRegenerateTumor"); co_return; }
void Unit::Start_ScurvyFear_IsInCooldown() { notBuilt("Unit::Start_ScurvyFear_IsInCooldown"); }
// This pair and the CowardFear pair below have the same shape, a plain starter and a routine
// ending in f, but they share no state.
Routine Unit::Start_ScurvyFear_IsInCooldownf() { notBuilt("Unit::Start_ScurvyFear_IsInCooldownf"); co_return; }
void Unit::Start_CowardFear_IsInCooldown() { notBuilt("Unit::Start_CowardFear_IsInCooldown"); }
Routine Unit::Start_CowardFear_IsInCooldownf() { notBuilt("Unit::Start_CowardFear_IsInCooldownf"); co_return; }
Routine Unit::WaitAndEnableDefiance() { notBuilt("Unit::WaitAndEnableDefiance"); co_return; }
void Unit::Start_EXP33Timer() { notBuilt("Unit::Start_EXP33Timer"); }
Routine Unit::EXP33Timer() { notBuilt("Unit::EXP33Timer"); co_return; }
void Unit::Start_LastStand_Cooldown() { notBuilt("Unit::Start_LastStand_Cooldown"); }
Routine Unit::LastStandCooldownf() { notBuilt("Unit::LastStandCooldownf"); co_return; }

// crowd_control.cpp
void Unit::Stagger(Ref<Unit> FromUnit, DamageSort DS) { notBuilt("Unit::Stagger"); }
Routine Unit::AI_StaggerFlag() { notBuilt("Unit::AI_StaggerFlag"); co_return; }
void Unit::Dragged(float Force) { notBuilt("Unit::Dragged"); }
// Direction is free text, so the compiler can't catch a misspelt one. The reference is good for
// the length of this call; a routine that kept it across a wait would need a copy.
void Unit::Launched_Into_Sky(const std::string& Direction, float X_Force, float Y_Force) { notBuilt("Unit::Launched_Into_Sky"); }
void Unit::WaitAndRecovery() { notBuilt("Unit::WaitAndRecovery"); }
Routine Unit::WaitAndRecoveryf() { notBuilt("Unit::WaitAndRecoveryf"); co_return; }
void Unit::Flash() { notBuilt("Unit::Flash"); }
// Flash does not start this routine, and without a co_await it ends as soon as it has reported.
Routine Unit::Flashf() { notBuilt("Unit::Flashf"); co_return; }
// Both handles are passed by value and so live in the coroutine's frame, independent of the
// caller's variables.
Routine Unit::Hooked(Ref<Unit> FromUnit, Ref<Projectile> HookProj) { notBuilt("Unit::Hooked"); co_return; }

// healing.cpp
void Unit::TakeHeal(float HealAmount, Ref<Unit> FromUnit) { notBuilt("Unit::TakeHeal"); }

// dodging.cpp
void Unit::Try_OnDodgeEffect() { notBuilt("Unit::Try_OnDodgeEffect"); }

// death.cpp
void Unit::DeathCheck(Ref<Unit> FromUnit, Vec2 FromPosition, DamageSort DS, Melee_Special_Type MST) { notBuilt("Unit::DeathCheck"); }

// remains.cpp
void Unit::DropScrapz(int Amount, bool ForceDrop) { notBuilt("Unit::DropScrapz"); }
// Chance is not read and no number is drawn, so 0 and 1 have the same outcome and no orb is
// dropped.
void Unit::DropLifeOrb(float Chance, float HealingRatio, int Amount) { notBuilt("Unit::DropLifeOrb"); }
void Unit::OnDeathItemRemoval() { notBuilt("Unit::OnDeathItemRemoval"); }
void Unit::LootableCheck() { notBuilt("Unit::LootableCheck"); }
Routine Unit::WaitAndCheckLootable() { notBuilt("Unit::WaitAndCheckLootable"); co_return; }
void Unit::AE_DeathDone() { notBuilt("Unit::AE_DeathDone"); }
void Unit::Disintegrate_Gradually(bool Delay_3sec) { notBuilt("Unit::Disintegrate_Gradually"); }
// Delay_3sec makes no difference here: with true or false there is no wait.
Routine Unit::Disintegratef(bool Delay_3sec) { notBuilt("Unit::Disintegratef"); co_return; }

// revival.cpp
void Unit::ReviveThisUnit(float HPRatio) { notBuilt("Unit::ReviveThisUnit"); }
Routine Unit::WaitAndGuardianRevive() { notBuilt("Unit::WaitAndGuardianRevive"); co_return; }
// Checks nothing and gives no answer; the Routine it returns says nothing about whether a revival
// took place.
Routine Unit::Essential_ReviveCheck() { notBuilt("Unit::Essential_ReviveCheck"); co_return; }
void Unit::AE_PlayerDeathCheck() { notBuilt("Unit::AE_PlayerDeathCheck"); }
void Unit::StartRRT() { notBuilt("Unit::StartRRT"); }
Routine Unit::WaitAndReplenishReviveCount() { notBuilt("Unit::WaitAndReplenishReviveCount"); co_return; }
Routine Unit::WaitAndRemove_DeathByHell() { notBuilt("Unit::WaitAndRemove_DeathByHell"); co_return; }

// life_time.cpp
void Unit::StartLifeTimer() { notBuilt("Unit::StartLifeTimer"); }
Routine Unit::LifeTimer() { notBuilt("Unit::LifeTimer"); co_return; }
void Unit::SelfDestruct() { notBuilt("Unit::SelfDestruct"); }
void Unit::Summon_OSD() { notBuilt("Unit::Summon_OSD"); }
void Unit::StartOnDeathExplode(float Wait) { notBuilt("Unit::StartOnDeathExplode"); }
// Takes the same Wait as StartOnDeathExplode, which does not pass it on. With 2 in either call, no
// two seconds go by.
Routine Unit::WaitAndExplode(float Wait) { notBuilt("Unit::WaitAndExplode"); co_return; }
void Unit::Mutate() { notBuilt("Unit::Mutate"); }
void Unit::TyranusRemoveDeadTentacle() { notBuilt("Unit::TyranusRemoveDeadTentacle"); }
void Unit::Remove_ALL_OnDeathEvents() { notBuilt("Unit::Remove_ALL_OnDeathEvents"); }
void Unit::SetEssential(bool t) { notBuilt("Unit::SetEssential"); }

// outgoing_damage.cpp
float Unit::Give_Me_FromDMG(float DMG, DamageSort DS, bool isCrit, DamageType DT, WeaponType WT, Ref<ItemData> Weapon) { return notBuilt("Unit::Give_Me_FromDMG"); }
// DT is not read and so has no bearing on the result. What notBuilt gives must convert to float,
// as in the methods above and below that return a number.
float Unit::Give_Me_PEN(DamageType DT) { return notBuilt("Unit::Give_Me_PEN"); }
float Unit::GiveMe_ALL_BONUS_DMG_BOOST_Percentage() { return notBuilt("Unit::GiveMe_ALL_BONUS_DMG_BOOST_Percentage"); }
void Unit::Generate_Rage(float Amount) { notBuilt("Unit::Generate_Rage"); }

// area_attacks.cpp
void Unit::DealDamageAround(const AreaDamage& Damage) { notBuilt("Unit::DealDamageAround"); }
void Unit::AE_Scorpion_DealDMGAround() { notBuilt("Unit::AE_Scorpion_DealDMGAround"); }
// Heal_Percentage and IncludeSelf are not read, so nobody is healed, the unit itself included.
void Unit::AOE_Heal_LHP_Percentage(float Radius, Vec2 Point, Ref<FX> ImpactFX, float Heal_Percentage, bool IncludeSelf) { notBuilt("Unit::AOE_Heal_LHP_Percentage"); }
void Unit::Detonate_DM() { notBuilt("Unit::Detonate_DM"); }
Routine Unit::DM_EXP() { notBuilt("Unit::DM_EXP"); co_return; }
void Unit::Eggy(Ref<Unit> Egg) { notBuilt("Unit::Eggy"); }
// Eggy takes the same handle but does not start this routine.
Routine Unit::Start_Egging(Ref<Unit> Egg) { notBuilt("Unit::Start_Egging"); co_return; }

// zombie_bite.cpp
void Unit::Zombie_Bite(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, float FromPen, float BS, bool Vamp) { notBuilt("Unit::Zombie_Bite"); }
// Repeats the seven parameters of Zombie_Bite in the same order. Target and FromUnit share a type,
// as do the two positions and the two numbers, so swapped arguments would compile unnoticed.
Routine Unit::Zombie_Bitef(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, float FromPen, float BS, bool Vamp) { notBuilt("Unit::Zombie_Bitef"); co_return; }
void Unit::AE_NEWZombieBite() { notBuilt("Unit::AE_NEWZombieBite"); }
void Unit::SimulateAttachment(Ref<Unit> Target, Ref<Unit> FromUnit) { notBuilt("Unit::SimulateAttachment"); }
// Target comes before FromUnit, as in SimulateAttachment and both bite methods. Keep that order,
// since the compiler can't tell the two apart.
Routine Unit::SimulateAttachmentf(Ref<Unit> Target, Ref<Unit> FromUnit) { notBuilt("Unit::SimulateAttachmentf"); co_return; }
