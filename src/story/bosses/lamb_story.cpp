#include "engine/core/not_built.h"
#include "story/bosses/lamb_boss_fight.h"

void LambBossFight::Install() { notBuilt("LambBossFight::Install"); }
void LambBossFight::PlayerEnteredOblivion() { notBuilt("LambBossFight::PlayerEnteredOblivion"); }
Routine LambBossFight::WaitAndRevealLamb() { notBuilt("LambBossFight::WaitAndRevealLamb"); co_return; }
void LambBossFight::Start_BP_Cinematic() { notBuilt("LambBossFight::Start_BP_Cinematic"); }
void LambBossFight::MobAttack() { notBuilt("LambBossFight::MobAttack"); }
void LambBossFight::CloseDoor() { notBuilt("LambBossFight::CloseDoor"); }
void LambBossFight::ReEnableFunctionality() { notBuilt("LambBossFight::ReEnableFunctionality"); }
void LambBossFight::AllyWithLamb() { notBuilt("LambBossFight::AllyWithLamb"); }
Routine LambBossFight::WaitAndInform2(Ref<StringData> Text) { notBuilt("LambBossFight::WaitAndInform2"); co_return; }
void LambBossFight::LambKilled() { notBuilt("LambBossFight::LambKilled"); }
void LambBossFight::GetMeOuttaHere() { notBuilt("LambBossFight::GetMeOuttaHere"); }
void LambBossFight::HM_Quest_Final() { notBuilt("LambBossFight::HM_Quest_Final"); }
