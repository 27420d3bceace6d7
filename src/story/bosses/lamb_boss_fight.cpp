#include "engine/core/not_built.h"
#include "story/bosses/lamb_boss_fight.h"

void LambBossFight::StartWave() { notBuilt("LambBossFight::StartWave"); }
Routine LambBossFight::Wavef() { notBuilt("LambBossFight::Wavef"); co_return; }
void LambBossFight::CopyPlayer(Vec3 SummonPot) { notBuilt("LambBossFight::CopyPlayer"); }
Routine LambBossFight::CopyPlayerf(Vec3 SummonPot) { notBuilt("LambBossFight::CopyPlayerf"); co_return; }
void LambBossFight::OnNerveDeath() { notBuilt("LambBossFight::OnNerveDeath"); }
void LambBossFight::Summon_EliteGuard() { notBuilt("LambBossFight::Summon_EliteGuard"); }
Routine LambBossFight::Summon_EliteGuardf() { notBuilt("LambBossFight::Summon_EliteGuardf"); co_return; }
Routine LambBossFight::WaitAndFinish() { notBuilt("LambBossFight::WaitAndFinish"); co_return; }
void LambBossFight::DIsableParticleCannon() { notBuilt("LambBossFight::DIsableParticleCannon"); }
void LambBossFight::TestParticleCannon() { notBuilt("LambBossFight::TestParticleCannon"); }
void LambBossFight::ActivateLamb2() { notBuilt("LambBossFight::ActivateLamb2"); }
void LambBossFight::DeactiveLamb2() { notBuilt("LambBossFight::DeactiveLamb2"); }
