/*
 * Each body here just passes its own name to notBuilt; those that return a Routine add co_return,
 * which makes them coroutines and ends them without a wait, so the caller still gets a Routine
 * back and the parameters are not read.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::AE_Launch() { notBuilt("Unit::AE_Launch"); }
Routine Unit::WaitAndTwinFang() { notBuilt("Unit::WaitAndTwinFang"); co_return; }
Routine Unit::WaitAndResetDrag(float Wait) { notBuilt("Unit::WaitAndResetDrag"); co_return; }
Routine Unit::Attack_suspended(float Time) { notBuilt("Unit::Attack_suspended"); co_return; }
Routine Unit::Auto_Crit_Cooldown(bool Crit) { notBuilt("Unit::Auto_Crit_Cooldown"); co_return; }
void Unit::Start_TimeDialationUsedByChaos() { notBuilt("Unit::Start_TimeDialationUsedByChaos"); }
Routine Unit::TimeDialationUsedByChaosf() { notBuilt("Unit::TimeDialationUsedByChaosf"); co_return; }
void Unit::BuildUpStatik(float Amount) { notBuilt("Unit::BuildUpStatik"); }
void Unit::StatikCheck() { notBuilt("Unit::StatikCheck"); }
void Unit::ResetStatik() { notBuilt("Unit::ResetStatik"); }
