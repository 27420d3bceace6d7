// What units can't do yet. Sections are the source files that will hold it.
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"
#include "unit/actor/unit_set.h"

// ai_loop.cpp
void Unit::AI_Choose() { notBuilt("Unit::AI_Choose"); }
// Only reports its name. It does not start TacticalRetreatf or the routine that checks its
// cooldown, both further down, so the unit's state and target stay as they were.
void Unit::Do_TacticalRetreat() { notBuilt("Unit::Do_TacticalRetreat"); }

// ai_orders.cpp
void Unit::AI_Order_Idle() { notBuilt("Unit::AI_Order_Idle"); }
// Target is neither dereferenced nor stored, so an empty Ref takes the same path as a live one,
// and AI_Order_Loop finds nothing new to work on afterwards.
void Unit::AI_Order_AttackTarget(Ref<Unit> Target) { notBuilt("Unit::AI_Order_AttackTarget"); }
// Destination is dropped: an order to (3, 0) and one to (-3, 0) end in the same call, and no goal
// is set.
void Unit::AI_Order_MoveToDestination(Vec2 Destination) { notBuilt("Unit::AI_Order_MoveToDestination"); }
void Unit::AI_Order_GoToMaster() { notBuilt("Unit::AI_Order_GoToMaster"); }
// A plain void function that runs straight through once; no order is repeated from here.
void Unit::AI_Order_Loop() { notBuilt("Unit::AI_Order_Loop"); }
// Every Routine in these sections needs its co_return, even with nothing to wait for: it turns the
// body into a coroutine, so that the Routine object is made by the coroutine machinery. Take it
// out without putting in another co_return or a co_await, and control would run off the end of a
// function that must return a value.
Routine Unit::AI_MachineGunMoreAttack() { notBuilt("Unit::AI_MachineGunMoreAttack"); co_return; }
void Unit::ShutDownMoreAttack() { notBuilt("Unit::ShutDownMoreAttack"); }
Routine Unit::AILaserChargeCooldownf() { notBuilt("Unit::AILaserChargeCooldownf"); co_return; }
// Does not start AILaserChargeCooldownf. Starter and routine report separately, each under its own
// name, so the name that reaches notBuilt tells which of the two was called.
void Unit::Start_AILaserChargeCooldown() { notBuilt("Unit::Start_AILaserChargeCooldown"); }
// FollowPlayer_Beyond_Scene is not read: true and false have the same effect, and neither leaves a
// mark that MakeThisUnitStopFollowPlayer would have to undo.
void Unit::MakeThisUnitFollowPlayer(bool FollowPlayer_Beyond_Scene) { notBuilt("Unit::MakeThisUnitFollowPlayer"); }
void Unit::MakeThisUnitStopFollowPlayer() { notBuilt("Unit::MakeThisUnitStopFollowPlayer"); }
void Unit::CompanionMoveToPlayer() { notBuilt("Unit::CompanionMoveToPlayer"); }
void Unit::MoveUnitToThisTransform(Ref<Object> ThisOne) { notBuilt("Unit::MoveUnitToThisTransform"); }
void Unit::AttackPlayer() { notBuilt("Unit::AttackPlayer"); }
void Unit::AttackThisUnit(Ref<Unit> Target) { notBuilt("Unit::AttackThisUnit"); }
void Unit::IgnorePlayerf() { notBuilt("Unit::IgnorePlayerf"); }

// ai_timers.cpp
void Unit::Start_EnemySearchLoop() { notBuilt("Unit::Start_EnemySearchLoop"); }
// There is no loop and no co_await in here. Once notBuilt returns, the routine is over after a
// single pass.
Routine Unit::EnemySearchLoop() { notBuilt("Unit::EnemySearchLoop"); co_return; }
void Unit::Start_WaitAndDetectEnemy(Ref<Unit> ThisOne) { notBuilt("Unit::Start_WaitAndDetectEnemy"); }
Routine Unit::WaitAndDetectEnemyf(Ref<Unit> ThisOne) { notBuilt("Unit::WaitAndDetectEnemyf"); co_return; }
// The vector comes by value, so the coroutine frame owns its own list of units. Keep it that way
// if a wait is added: a reference could outlive the caller's vector between two resumptions.
Routine Unit::ReinforcementWaitAndAttackf(std::vector<Ref<Unit>> Unitz) { notBuilt("Unit::ReinforcementWaitAndAttackf"); co_return; }
Routine Unit::WaitAndAllowReinforce() { notBuilt("Unit::WaitAndAllowReinforce"); co_return; }
Routine Unit::AI_Get_Close_Timer() { notBuilt("Unit::AI_Get_Close_Timer"); co_return; }
Routine Unit::TacticalRetreatf() { notBuilt("Unit::TacticalRetreatf"); co_return; }
Routine Unit::TacticalRetreatf_CheckingCooldownf() { notBuilt("Unit::TacticalRetreatf_CheckingCooldownf"); co_return; }
Routine Unit::AI_SwapCooldown() { notBuilt("Unit::AI_SwapCooldown"); co_return; }
Routine Unit::AI_AutoEquipCooldown() { notBuilt("Unit::AI_AutoEquipCooldown"); co_return; }
Routine Unit::No_New_Target_Timer() { notBuilt("Unit::No_New_Target_Timer"); co_return; }
void Unit::Start_StalkPlayer_Timer() { notBuilt("Unit::Start_StalkPlayer_Timer"); }
Routine Unit::StalkPlayer_Timer() { notBuilt("Unit::StalkPlayer_Timer"); co_return; }
void Unit::Start_HealerStrongEnemySearch_Timer() { notBuilt("Unit::Start_HealerStrongEnemySearch_Timer"); }
Routine Unit::HealerStrongEnemySearch_Timer() { notBuilt("Unit::HealerStrongEnemySearch_Timer"); co_return; }
void Unit::Start_AI_Kukri_ThrowCheck_CoolDown() { notBuilt("Unit::Start_AI_Kukri_ThrowCheck_CoolDown"); }
Routine Unit::AI_Kukri_ThrowCheck_CoolDownf() { notBuilt("Unit::AI_Kukri_ThrowCheck_CoolDownf"); co_return; }
// This routine and the five below contain no co_await, so no time passes between their start and
// their end, and they change no flag that the AI could consult.
Routine Unit::WaitAndAIKineCooldown() { notBuilt("Unit::WaitAndAIKineCooldown"); co_return; }
Routine Unit::WaitAndAIControlCooldown() { notBuilt("Unit::WaitAndAIControlCooldown"); co_return; }
Routine Unit::WaitAndAIPrisonCooldown() { notBuilt("Unit::WaitAndAIPrisonCooldown"); co_return; }
Routine Unit::WaitAndAIThunderCooldown() { notBuilt("Unit::WaitAndAIThunderCooldown"); co_return; }
Routine Unit::WaitAndAIShieldCooldown() { notBuilt("Unit::WaitAndAIShieldCooldown"); co_return; }
Routine Unit::WaitAndAIVirusCooldown() { notBuilt("Unit::WaitAndAIVirusCooldown"); co_return; }

// abilities.cpp
void Unit::Start_Loop_AbilityCooldown() { notBuilt("Unit::Start_Loop_AbilityCooldown"); }
// Counts nothing down and calls none of the availability checks below; charges and cooldowns keep
// the values they had.
Routine Unit::Loop_AbilityCooldown() { notBuilt("Unit::Loop_AbilityCooldown"); co_return; }
// The nine checks from here to Charge_AV_Check return void, so a caller gets no verdict from them.
// Whatever availability the unit's fields hold is left as it is.
void Unit::KineAvailableCheck() { notBuilt("Unit::KineAvailableCheck"); }
void Unit::ThunderStruckAVCheck() { notBuilt("Unit::ThunderStruckAVCheck"); }
void Unit::Shield_AV_Check() { notBuilt("Unit::Shield_AV_Check"); }
void Unit::Control_AV_Check() { notBuilt("Unit::Control_AV_Check"); }
void Unit::Doppel_AV_Check() { notBuilt("Unit::Doppel_AV_Check"); }
void Unit::Prison_AV_Check() { notBuilt("Unit::Prison_AV_Check"); }
void Unit::TimeDilation_AV_Check() { notBuilt("Unit::TimeDilation_AV_Check"); }
void Unit::Virus_AV_Check() { notBuilt("Unit::Virus_AV_Check"); }
void Unit::Charge_AV_Check() { notBuilt("Unit::Charge_AV_Check"); }
// N is neither read nor limited in the three Restore functions: 2, 0 and -1 all leave the stacks
// unchanged.
void Unit::RestoreKineStack(int N) { notBuilt("Unit::RestoreKineStack"); }
void Unit::RestoreThunderStruckStack(int N) { notBuilt("Unit::RestoreThunderStruckStack"); }
void Unit::RestoreShieldStack(int N) { notBuilt("Unit::RestoreShieldStack"); }
// Ratio has no range check because it is not used; 0.5 and 1 both leave the cooldown alone.
void Unit::ReduceCurrentAbilityCooldown(float Ratio) { notBuilt("Unit::ReduceCurrentAbilityCooldown"); }
void Unit::ResetCurrentAbilityCooldown() { notBuilt("Unit::ResetCurrentAbilityCooldown"); }
// None of the ability functions in these sections calls this, so using an ability does not bring
// control here by itself.
void Unit::OnAbilityUse(float Origin_Cooldown_For_AbilityPotion) { notBuilt("Unit::OnAbilityUse"); }
void Unit::AbilitySwordFXCheck() { notBuilt("Unit::AbilitySwordFXCheck"); }
void Unit::AddAbilityPoint() { notBuilt("Unit::AddAbilityPoint"); }
Routine Unit::WaitAndDisableAPGainFX() { notBuilt("Unit::WaitAndDisableAPGainFX"); co_return; }
void Unit::AI_Setup_AbilityPerk() { notBuilt("Unit::AI_Setup_AbilityPerk"); }
void Unit::RemoveAbilityPerks() { notBuilt("Unit::RemoveAbilityPerks"); }
// The four float getters pass on what notBuilt returns, so its result must convert to float. The
// void functions throw that same result away. No stat of the unit goes into the number.
float Unit::GiveMeBasicPSDMG() { return notBuilt("Unit::GiveMeBasicPSDMG"); }
float Unit::GiveMeBasicKINEDMG() { return notBuilt("Unit::GiveMeBasicKINEDMG"); }
float Unit::GiveMeBasicThunderstruckDMG() { return notBuilt("Unit::GiveMeBasicThunderstruckDMG"); }
float Unit::GiveMeAbilityShieldAmount() { return notBuilt("Unit::GiveMeAbilityShieldAmount"); }

// shift_and_telekinesis.cpp
void Unit::PhaseShift(bool ApplyCooldown) { notBuilt("Unit::PhaseShift"); }
// PhaseShift does not start this routine; it runs only if something else calls it.
Routine Unit::Shiftf() { notBuilt("Unit::Shiftf"); co_return; }
void Unit::OnTumbleEffect() { notBuilt("Unit::OnTumbleEffect"); }
void Unit::AE_FX_Charged() { notBuilt("Unit::AE_FX_Charged"); }
// ApplyCooldown makes no difference yet: Kine(true) and Kine(false) send the same name to
// notBuilt, and KineCooldownf is started in neither case.
void Unit::Kine(bool ApplyCooldown) { notBuilt("Unit::Kine"); }
Routine Unit::KineCooldownf() { notBuilt("Unit::KineCooldownf"); co_return; }
Routine Unit::WaitAndDoubleThrow() { notBuilt("Unit::WaitAndDoubleThrow"); co_return; }
Routine Unit::WaitAndKine() { notBuilt("Unit::WaitAndKine"); co_return; }
// Needs no earlier call of Kine, which takes hold of no object; the order of the two does not
// matter here.
void Unit::ReleaseKineObject() { notBuilt("Unit::ReleaseKineObject"); }

// thunder_prison_virus.cpp
void Unit::Thunderstruck(bool ApplyCooldown) { notBuilt("Unit::Thunderstruck"); }
Routine Unit::WaitAndThunderStruck(Vec2 StruckPosition) { notBuilt("Unit::WaitAndThunderStruck"); co_return; }
Routine Unit::QueenExtraThunderStruck(Ref<Unit> Target) { notBuilt("Unit::QueenExtraThunderStruck"); co_return; }
void Unit::StartThunderOnHitCooldown() { notBuilt("Unit::StartThunderOnHitCooldown"); }
Routine Unit::ThunderOnHitTimer() { notBuilt("Unit::ThunderOnHitTimer"); co_return; }
Routine Unit::ThunderStruck_Internal_Cooldownf() { notBuilt("Unit::ThunderStruck_Internal_Cooldownf"); co_return; }
void Unit::Prison(bool ApplyCooldown) { notBuilt("Unit::Prison"); }
Routine Unit::Prison_Internal_Cooldownf() { notBuilt("Unit::Prison_Internal_Cooldownf"); co_return; }
void Unit::Virus(bool ApplyCooldown) { notBuilt("Unit::Virus"); }
Routine Unit::Virus_Internal_Cooldownf() { notBuilt("Unit::Virus_Internal_Cooldownf"); co_return; }

// control_and_copies.cpp
void Unit::Control_Ability(bool ApplyCooldown) { notBuilt("Unit::Control_Ability"); }
Routine Unit::ControlCooldownf() { notBuilt("Unit::ControlCooldownf"); co_return; }
void Unit::Doppelganger(bool ApplyCooldown) { notBuilt("Unit::Doppelganger"); }
// Has its own ApplyCooldown, since a coroutine keeps by-value parameters in its frame and cannot
// look back at those of Doppelganger.
Routine Unit::Doppelgangerf(bool ApplyCooldown) { notBuilt("Unit::Doppelgangerf"); co_return; }
Routine Unit::DoppelInternalCooldownf() { notBuilt("Unit::DoppelInternalCooldownf"); co_return; }
void Unit::DoppelSetRandomAbility() { notBuilt("Unit::DoppelSetRandomAbility"); }
Routine Unit::WaitAndChangeColor(Ref<Unit> NewUnit) { notBuilt("Unit::WaitAndChangeColor"); co_return; }
// Unlike WaitAndChangeColor it is given the colour by the caller. ThisColor is a copy in the
// coroutine frame, so it would stay valid across a wait.
Routine Unit::WaitAndChangeColor2(Ref<Unit> NewUnit, Color ThisColor) { notBuilt("Unit::WaitAndChangeColor2"); co_return; }
void Unit::Necro(Ref<Unit> Master) { notBuilt("Unit::Necro"); }
// Necro does not pass its Master on to this routine, nor does either of them start NecroCooldownf.
Routine Unit::Necrof(Ref<Unit> Master) { notBuilt("Unit::Necrof"); co_return; }
Routine Unit::NecroCooldownf() { notBuilt("Unit::NecroCooldownf"); co_return; }
void Unit::Start_Necro_Cooldown() { notBuilt("Unit::Start_Necro_Cooldown"); }
void Unit::SummonTyranusTentacle() { notBuilt("Unit::SummonTyranusTentacle"); }
Routine Unit::TyranusTentacleCooldownf() { notBuilt("Unit::TyranusTentacleCooldownf"); co_return; }
// The class declares no routine of a matching name beside it, unlike Start_Necro_Cooldown with
// NecroCooldownf.
void Unit::Start_LordExtraSummonLifeTimer() { notBuilt("Unit::Start_LordExtraSummonLifeTimer"); }

// shield_and_time.cpp
void Unit::Shield_Ability(bool ApplyCooldown) { notBuilt("Unit::Shield_Ability"); }
Routine Unit::Shield_Internal_Cooldownf() { notBuilt("Unit::Shield_Internal_Cooldownf"); co_return; }
// Calls none of the functions that remove buffs, so every running buff and the condition flags
// made from it outlast this call.
void Unit::Cleanse() { notBuilt("Unit::Cleanse"); }
void Unit::TimeDilation(bool ApplyCooldown) { notBuilt("Unit::TimeDilation"); }
// Not started by TimeDilation, whatever its ApplyCooldown says, and it ends without waiting.
Routine Unit::TimeDilation_Internal_Cooldownf() { notBuilt("Unit::TimeDilation_Internal_Cooldownf"); co_return; }
