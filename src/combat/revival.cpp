/*
 * Each Unit member here only passes its name to notBuilt. The three Routines are coroutines
 * because of their co_return and finish without a wait, and ReviveThisUnit does not read HPRatio.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::ReviveThisUnit(float HPRatio) { notBuilt("Unit::ReviveThisUnit"); }
Routine Unit::WaitAndGuardianRevive() { notBuilt("Unit::WaitAndGuardianRevive"); co_return; }
Routine Unit::Essential_ReviveCheck() { notBuilt("Unit::Essential_ReviveCheck"); co_return; }
void Unit::AE_PlayerDeathCheck() { notBuilt("Unit::AE_PlayerDeathCheck"); }
void Unit::StartRRT() { notBuilt("Unit::StartRRT"); }
Routine Unit::WaitAndReplenishReviveCount() { notBuilt("Unit::WaitAndReplenishReviveCount"); co_return; }
Routine Unit::WaitAndRemove_DeathByHell() { notBuilt("Unit::WaitAndRemove_DeathByHell"); co_return; }
