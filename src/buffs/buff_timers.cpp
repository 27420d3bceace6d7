#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::AddBuffStats() { notBuilt("Unit::AddBuffStats"); }
Routine Unit::BuffTimer() { notBuilt("Unit::BuffTimer"); co_return; }
Routine Unit::BuffTimer_Approximity() { notBuilt("Unit::BuffTimer_Approximity"); co_return; }
