/*
 * Each method here only passes its own name to notBuilt; the bare co_return makes the two Routine
 * bodies coroutines that never wait.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::Shield_Ability(bool ApplyCooldown) { notBuilt("Unit::Shield_Ability"); }
Routine Unit::Shield_Internal_Cooldownf() { notBuilt("Unit::Shield_Internal_Cooldownf"); co_return; }
void Unit::Cleanse() { notBuilt("Unit::Cleanse"); }
void Unit::TimeDilation(bool ApplyCooldown) { notBuilt("Unit::TimeDilation"); }
Routine Unit::TimeDilation_Internal_Cooldownf() { notBuilt("Unit::TimeDilation_Internal_Cooldownf"); co_return; }
