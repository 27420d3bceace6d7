/*
 * Answers calls for a unit's attacks, throws and their cooldowns by passing the method's name to
 * notBuilt; those that return a Routine end in co_return, without which they would be no
 * coroutines.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::Attack() { notBuilt("Unit::Attack"); }
void Unit::StrongAttack() { notBuilt("Unit::StrongAttack"); }
void Unit::Throw() { notBuilt("Unit::Throw"); }
void Unit::StrongAttackCheck() { notBuilt("Unit::StrongAttackCheck"); }
Routine Unit::WaitAndForceAttack() { notBuilt("Unit::WaitAndForceAttack"); co_return; }
Routine Unit::ThrowCooldownf(float Wait) { notBuilt("Unit::ThrowCooldownf"); co_return; }
void Unit::Start_SA_Cooldown(float CD) { notBuilt("Unit::Start_SA_Cooldown"); }
Routine Unit::SACooldownf(float CD) { notBuilt("Unit::SACooldownf"); co_return; }
