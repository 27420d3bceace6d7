#include "engine/core/not_built.h"
#include "story/helpers/staging.h"

void TeleportSummonScript::Summon() { notBuilt("TeleportSummonScript::Summon"); }
void TeleportSummonScript::WaitAndAttack() { notBuilt("TeleportSummonScript::WaitAndAttack"); }
Routine TeleportSummonScript::WaitAndAttackf() { notBuilt("TeleportSummonScript::WaitAndAttackf"); co_return; }

void SummonZovadeHere::Summon() { notBuilt("SummonZovadeHere::Summon"); }

void WakeAndAttackScript::Attack() { notBuilt("WakeAndAttackScript::Attack"); }
