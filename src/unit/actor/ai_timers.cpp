/*
 * Gives bodies to a group of Unit's methods: plain ones whose names begin with Start_, and
 * coroutines that return a Routine. Each body passes its own qualified name to notBuilt and
 * touches neither the unit nor its arguments. No method here calls another, so a Start_ method
 * does not set its routine going.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::Start_EnemySearchLoop() { notBuilt("Unit::Start_EnemySearchLoop"); }
// The co_return is what makes this body a coroutine. Without a co_ keyword it would be an ordinary
// function that has to return a Routine object itself, and the same holds for the other routines
// below.
Routine Unit::EnemySearchLoop() { notBuilt("Unit::EnemySearchLoop"); co_return; }
void Unit::Start_WaitAndDetectEnemy(Ref<Unit> ThisOne) { notBuilt("Unit::Start_WaitAndDetectEnemy"); }
Routine Unit::WaitAndDetectEnemyf(Ref<Unit> ThisOne) { notBuilt("Unit::WaitAndDetectEnemyf"); co_return; }
// The list is taken by value, so the coroutine keeps its own copy in its frame and the caller's
// vector may go away meanwhile.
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
