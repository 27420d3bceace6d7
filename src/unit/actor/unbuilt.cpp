// What units can't do yet. Sections are the source files that will hold it.
#include "engine/core/not_built.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"
#include "unit/actor/unit_set.h"

// state.cpp
void Unit::ChangeState(UnitState TargetState, bool Forced) { notBuilt("Unit::ChangeState"); }
void Unit::Stop() { notBuilt("Unit::Stop"); }
void Unit::AE_ForceIdle() { notBuilt("Unit::AE_ForceIdle"); }
void Unit::ShutDownMiniGunSound() { notBuilt("Unit::ShutDownMiniGunSound"); }
Routine Unit::MiniGunSoundCheckLoop() { notBuilt("Unit::MiniGunSoundCheckLoop"); co_return; }
void Unit::RandomizeDanceInt() { notBuilt("Unit::RandomizeDanceInt"); }
void Unit::RandomizeCheerInt() { notBuilt("Unit::RandomizeCheerInt"); }
Routine Unit::OnRunNoiseCooldownf() { notBuilt("Unit::OnRunNoiseCooldownf"); co_return; }
void Unit::Start_OnRunNoise_Cooldown() { notBuilt("Unit::Start_OnRunNoise_Cooldown"); }

// motion.cpp
void Unit::onFixedStep() { notBuilt("Unit::onFixedStep"); }
void Unit::MoveLeft() { notBuilt("Unit::MoveLeft"); }
void Unit::MoveRight() { notBuilt("Unit::MoveRight"); }
void Unit::LookAt(const std::string& Direction) { notBuilt("Unit::LookAt"); }
void Unit::LookAtThisUnit(Ref<Unit> ThisUnit) { notBuilt("Unit::LookAtThisUnit"); }
void Unit::UP_Movement() { notBuilt("Unit::UP_Movement"); }
void Unit::ApplySpeed() { notBuilt("Unit::ApplySpeed"); }
void Unit::ResetRot() { notBuilt("Unit::ResetRot"); }
void Unit::Tumble() { notBuilt("Unit::Tumble"); }
void Unit::TumbleAvailableCheck() { notBuilt("Unit::TumbleAvailableCheck"); }
void Unit::Start_Loop_TumbleCooldown() { notBuilt("Unit::Start_Loop_TumbleCooldown"); }
Routine Unit::Loop_TumbleCooldown() { notBuilt("Unit::Loop_TumbleCooldown"); co_return; }
void Unit::StartGroundedCheckLoop() { notBuilt("Unit::StartGroundedCheckLoop"); }
Routine Unit::GroundedCheckLoop() { notBuilt("Unit::GroundedCheckLoop"); co_return; }
void Unit::Start_TD_PlayerMovementLoop() { notBuilt("Unit::Start_TD_PlayerMovementLoop"); }
Routine Unit::TD_PlayerMovementLoop() { notBuilt("Unit::TD_PlayerMovementLoop"); co_return; }
void Unit::Stop_TDP() { notBuilt("Unit::Stop_TDP"); }
void Unit::Start_KeepGoingFlagWaitf_Right() { notBuilt("Unit::Start_KeepGoingFlagWaitf_Right"); }
void Unit::Start_KeepGoingFlagWaitf_Left() { notBuilt("Unit::Start_KeepGoingFlagWaitf_Left"); }
Routine Unit::KeepGoingFlagWaitf_Right() { notBuilt("Unit::KeepGoingFlagWaitf_Right"); co_return; }
Routine Unit::KeepGoingFlagWaitf_Left() { notBuilt("Unit::KeepGoingFlagWaitf_Left"); co_return; }
Routine Unit::StartTWF_CooldowndTimer() { notBuilt("Unit::StartTWF_CooldowndTimer"); co_return; }

// clip_events.cpp
void Unit::AE_BirthDone() { notBuilt("Unit::AE_BirthDone"); }
void Unit::AE_TumbleDone() { notBuilt("Unit::AE_TumbleDone"); }
void Unit::AE_Tumble_Push() { notBuilt("Unit::AE_Tumble_Push"); }
void Unit::AE_Tumble_Push_BUT_NOPUSH() { notBuilt("Unit::AE_Tumble_Push_BUT_NOPUSH"); }
void Unit::AE_SelfMovePush() { notBuilt("Unit::AE_SelfMovePush"); }
void Unit::AE_Push_Self_ToLookingDirection() { notBuilt("Unit::AE_Push_Self_ToLookingDirection"); }
void Unit::AE_LookAtCurrentTarget() { notBuilt("Unit::AE_LookAtCurrentTarget"); }
void Unit::AE_MoveToTargetPosition() { notBuilt("Unit::AE_MoveToTargetPosition"); }
void Unit::AE_DanceDone() { notBuilt("Unit::AE_DanceDone"); }
void Unit::AE_CheerDone() { notBuilt("Unit::AE_CheerDone"); }
void Unit::AE_SetRandom_IdleVarInt() { notBuilt("Unit::AE_SetRandom_IdleVarInt"); }
void Unit::AE_SetRandom_RunVarInt() { notBuilt("Unit::AE_SetRandom_RunVarInt"); }
void Unit::AE_FootSound() { notBuilt("Unit::AE_FootSound"); }
void Unit::AE_FootSound2() { notBuilt("Unit::AE_FootSound2"); }
void Unit::AE_AttackNoise() { notBuilt("Unit::AE_AttackNoise"); }
void Unit::AE_StaggerNoise() { notBuilt("Unit::AE_StaggerNoise"); }
void Unit::AE_PlayTumbleSound() { notBuilt("Unit::AE_PlayTumbleSound"); }
void Unit::AE_PlayWolfHawlSound() { notBuilt("Unit::AE_PlayWolfHawlSound"); }
void Unit::AE_Zovade_Weeeeing() { notBuilt("Unit::AE_Zovade_Weeeeing"); }
void Unit::AE_Zovade_FootBoom() { notBuilt("Unit::AE_Zovade_FootBoom"); }
void Unit::AE_TumbleFX() { notBuilt("Unit::AE_TumbleFX"); }
void Unit::AE_Enable_BruteChargeFX() { notBuilt("Unit::AE_Enable_BruteChargeFX"); }
void Unit::AE_Disable_BruteChargetFX() { notBuilt("Unit::AE_Disable_BruteChargetFX"); }
void Unit::DoCustomAnimation(int AnimInt) { notBuilt("Unit::DoCustomAnimation"); }
void Unit::StopCustomAnimation() { notBuilt("Unit::StopCustomAnimation"); }
void Unit::SetFootSound(const std::vector<Sound>& Audios) { notBuilt("Unit::SetFootSound"); }
void Unit::GetEnviromentalFootSound() { notBuilt("Unit::GetEnviromentalFootSound"); }

// interaction.cpp
void Unit::Interaction_Check() { notBuilt("Unit::Interaction_Check"); }
void Unit::Conv_Available_Check() { notBuilt("Unit::Conv_Available_Check"); }

// ai_loop.cpp
void Unit::Start_AI() { notBuilt("Unit::Start_AI"); }
void Unit::Stop_AI() { notBuilt("Unit::Stop_AI"); }
void Unit::Reboot_AI() { notBuilt("Unit::Reboot_AI"); }
Routine Unit::AI_Loop() { notBuilt("Unit::AI_Loop"); co_return; }
void Unit::Do_TacticalRetreat() { notBuilt("Unit::Do_TacticalRetreat"); }

// ai_orders.cpp
void Unit::AI_Order_Idle() { notBuilt("Unit::AI_Order_Idle"); }
void Unit::AI_Order_AttackTarget(Ref<Unit> Target) { notBuilt("Unit::AI_Order_AttackTarget"); }
void Unit::AI_Order_MoveToDestination(Vec2 Destination) { notBuilt("Unit::AI_Order_MoveToDestination"); }
void Unit::AI_Order_GoToMaster() { notBuilt("Unit::AI_Order_GoToMaster"); }
void Unit::AI_Order_Loop() { notBuilt("Unit::AI_Order_Loop"); }
Routine Unit::AI_MachineGunMoreAttack() { notBuilt("Unit::AI_MachineGunMoreAttack"); co_return; }
void Unit::ShutDownMoreAttack() { notBuilt("Unit::ShutDownMoreAttack"); }
Routine Unit::AILaserChargeCooldownf() { notBuilt("Unit::AILaserChargeCooldownf"); co_return; }
void Unit::Start_AILaserChargeCooldown() { notBuilt("Unit::Start_AILaserChargeCooldown"); }
void Unit::MakeThisUnitFollowPlayer(bool FollowPlayer_Beyond_Scene) { notBuilt("Unit::MakeThisUnitFollowPlayer"); }
void Unit::MakeThisUnitStopFollowPlayer() { notBuilt("Unit::MakeThisUnitStopFollowPlayer"); }
void Unit::CompanionMoveToPlayer() { notBuilt("Unit::CompanionMoveToPlayer"); }
void Unit::MoveUnitToThisTransform(Ref<Object> ThisOne) { notBuilt("Unit::MoveUnitToThisTransform"); }
void Unit::AttackPlayer() { notBuilt("Unit::AttackPlayer"); }
void Unit::AttackThisUnit(Ref<Unit> Target) { notBuilt("Unit::AttackThisUnit"); }
void Unit::IgnorePlayerf() { notBuilt("Unit::IgnorePlayerf"); }
void Unit::SwitchTeam(int NewTeam) { notBuilt("Unit::SwitchTeam"); }
void Unit::ReconfigureTeam() { notBuilt("Unit::ReconfigureTeam"); }
void Unit::Register_As_Minion(Ref<Unit> TargetUnit) { notBuilt("Unit::Register_As_Minion"); }
void Unit::MakeThisUnitForgotten() { notBuilt("Unit::MakeThisUnitForgotten"); }

// ai_timers.cpp
void Unit::Start_EnemySearchLoop() { notBuilt("Unit::Start_EnemySearchLoop"); }
Routine Unit::EnemySearchLoop() { notBuilt("Unit::EnemySearchLoop"); co_return; }
void Unit::Start_WaitAndDetectEnemy(Ref<Unit> ThisOne) { notBuilt("Unit::Start_WaitAndDetectEnemy"); }
Routine Unit::WaitAndDetectEnemyf(Ref<Unit> ThisOne) { notBuilt("Unit::WaitAndDetectEnemyf"); co_return; }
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
Routine Unit::WaitAndAIKineCooldown() { notBuilt("Unit::WaitAndAIKineCooldown"); co_return; }
Routine Unit::WaitAndAIControlCooldown() { notBuilt("Unit::WaitAndAIControlCooldown"); co_return; }
Routine Unit::WaitAndAIPrisonCooldown() { notBuilt("Unit::WaitAndAIPrisonCooldown"); co_return; }
Routine Unit::WaitAndAIThunderCooldown() { notBuilt("Unit::WaitAndAIThunderCooldown"); co_return; }
Routine Unit::WaitAndAIShieldCooldown() { notBuilt("Unit::WaitAndAIShieldCooldown"); co_return; }
Routine Unit::WaitAndAIVirusCooldown() { notBuilt("Unit::WaitAndAIVirusCooldown"); co_return; }

// abilities.cpp
void Unit::Start_Loop_AbilityCooldown() { notBuilt("Unit::Start_Loop_AbilityCooldown"); }
Routine Unit::Loop_AbilityCooldown() { notBuilt("Unit::Loop_AbilityCooldown"); co_return; }
void Unit::KineAvailableCheck() { notBuilt("Unit::KineAvailableCheck"); }
void Unit::ThunderStruckAVCheck() { notBuilt("Unit::ThunderStruckAVCheck"); }
void Unit::Shield_AV_Check() { notBuilt("Unit::Shield_AV_Check"); }
void Unit::Control_AV_Check() { notBuilt("Unit::Control_AV_Check"); }
void Unit::Doppel_AV_Check() { notBuilt("Unit::Doppel_AV_Check"); }
void Unit::Prison_AV_Check() { notBuilt("Unit::Prison_AV_Check"); }
void Unit::TimeDilation_AV_Check() { notBuilt("Unit::TimeDilation_AV_Check"); }
void Unit::Virus_AV_Check() { notBuilt("Unit::Virus_AV_Check"); }
void Unit::Charge_AV_Check() { notBuilt("Unit::Charge_AV_Check"); }
void Unit::RestoreKineStack(int N) { notBuilt("Unit::RestoreKineStack"); }
void Unit::RestoreThunderStruckStack(int N) { notBuilt("Unit::RestoreThunderStruckStack"); }
void Unit::RestoreShieldStack(int N) { notBuilt("Unit::RestoreShieldStack"); }
void Unit::ReduceCurrentAbilityCooldown(float Ratio) { notBuilt("Unit::ReduceCurrentAbilityCooldown"); }
void Unit::ResetCurrentAbilityCooldown() { notBuilt("Unit::ResetCurrentAbilityCooldown"); }
void Unit::OnAbilityUse(float Origin_Cooldown_For_AbilityPotion) { notBuilt("Unit::OnAbilityUse"); }
void Unit::AbilitySwordFXCheck() { notBuilt("Unit::AbilitySwordFXCheck"); }
void Unit::AddAbilityPoint() { notBuilt("Unit::AddAbilityPoint"); }
Routine Unit::WaitAndDisableAPGainFX() { notBuilt("Unit::WaitAndDisableAPGainFX"); co_return; }
void Unit::AI_Setup_AbilityPerk() { notBuilt("Unit::AI_Setup_AbilityPerk"); }
void Unit::RemoveAbilityPerks() { notBuilt("Unit::RemoveAbilityPerks"); }
float Unit::GiveMeBasicPSDMG() { return notBuilt("Unit::GiveMeBasicPSDMG"); }
float Unit::GiveMeBasicKINEDMG() { return notBuilt("Unit::GiveMeBasicKINEDMG"); }
float Unit::GiveMeBasicThunderstruckDMG() { return notBuilt("Unit::GiveMeBasicThunderstruckDMG"); }
float Unit::GiveMeAbilityShieldAmount() { return notBuilt("Unit::GiveMeAbilityShieldAmount"); }

// shift_and_telekinesis.cpp
void Unit::PhaseShift(bool ApplyCooldown) { notBuilt("Unit::PhaseShift"); }
Routine Unit::Shiftf() { notBuilt("Unit::Shiftf"); co_return; }
void Unit::OnTumbleEffect() { notBuilt("Unit::OnTumbleEffect"); }
void Unit::AE_FX_Charged() { notBuilt("Unit::AE_FX_Charged"); }
void Unit::Kine(bool ApplyCooldown) { notBuilt("Unit::Kine"); }
Routine Unit::KineCooldownf() { notBuilt("Unit::KineCooldownf"); co_return; }
Routine Unit::WaitAndDoubleThrow() { notBuilt("Unit::WaitAndDoubleThrow"); co_return; }
Routine Unit::WaitAndKine() { notBuilt("Unit::WaitAndKine"); co_return; }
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
Routine Unit::Doppelgangerf(bool ApplyCooldown) { notBuilt("Unit::Doppelgangerf"); co_return; }
Routine Unit::DoppelInternalCooldownf() { notBuilt("Unit::DoppelInternalCooldownf"); co_return; }
void Unit::DoppelSetRandomAbility() { notBuilt("Unit::DoppelSetRandomAbility"); }
Routine Unit::WaitAndChangeColor(Ref<Unit> NewUnit) { notBuilt("Unit::WaitAndChangeColor"); co_return; }
Routine Unit::WaitAndChangeColor2(Ref<Unit> NewUnit, Color ThisColor) { notBuilt("Unit::WaitAndChangeColor2"); co_return; }
void Unit::Necro(Ref<Unit> Master) { notBuilt("Unit::Necro"); }
Routine Unit::Necrof(Ref<Unit> Master) { notBuilt("Unit::Necrof"); co_return; }
Routine Unit::NecroCooldownf() { notBuilt("Unit::NecroCooldownf"); co_return; }
void Unit::Start_Necro_Cooldown() { notBuilt("Unit::Start_Necro_Cooldown"); }
void Unit::SummonTyranusTentacle() { notBuilt("Unit::SummonTyranusTentacle"); }
Routine Unit::TyranusTentacleCooldownf() { notBuilt("Unit::TyranusTentacleCooldownf"); co_return; }
void Unit::Start_LordExtraSummonLifeTimer() { notBuilt("Unit::Start_LordExtraSummonLifeTimer"); }

// shield_and_time.cpp
void Unit::Shield_Ability(bool ApplyCooldown) { notBuilt("Unit::Shield_Ability"); }
Routine Unit::Shield_Internal_Cooldownf() { notBuilt("Unit::Shield_Internal_Cooldownf"); co_return; }
void Unit::Cleanse() { notBuilt("Unit::Cleanse"); }
void Unit::TimeDilation(bool ApplyCooldown) { notBuilt("Unit::TimeDilation"); }
Routine Unit::TimeDilation_Internal_Cooldownf() { notBuilt("Unit::TimeDilation_Internal_Cooldownf"); co_return; }

// controller.cpp
void Controller::Control_Loop() { notBuilt("Controller::Control_Loop"); }
void Controller::PC_Input_Check() { notBuilt("Controller::PC_Input_Check"); }
void Controller::Mobile_OnSwap() { notBuilt("Controller::Mobile_OnSwap"); }
void Controller::Mobile_Reload() { notBuilt("Controller::Mobile_Reload"); }
void Controller::DisableTouch() { notBuilt("Controller::DisableTouch"); }
void Controller::EnableTouch() { notBuilt("Controller::EnableTouch"); }
void Controller::DisableTouch_Overlord() { notBuilt("Controller::DisableTouch_Overlord"); }
void Controller::EnableTouch_Overlord() { notBuilt("Controller::EnableTouch_Overlord"); }

// unit_spawner.cpp
void UnitSpawner::Spawn() { notBuilt("UnitSpawner::Spawn"); }
