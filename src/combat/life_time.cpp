/*
 * Each Unit member here passes its own name to notBuilt and does nothing more. LifeTimer and
 * WaitAndExplode end in co_return because that makes them coroutines, which is how they can return
 * a Routine without waiting.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::StartLifeTimer() { notBuilt("Unit::StartLifeTimer"); }
Routine Unit::LifeTimer() { notBuilt("Unit::LifeTimer"); co_return; }
void Unit::SelfDestruct() { notBuilt("Unit::SelfDestruct"); }
void Unit::Summon_OSD() { notBuilt("Unit::Summon_OSD"); }
void Unit::StartOnDeathExplode(float Wait) { notBuilt("Unit::StartOnDeathExplode"); }
Routine Unit::WaitAndExplode(float Wait) { notBuilt("Unit::WaitAndExplode"); co_return; }
void Unit::Mutate() { notBuilt("Unit::Mutate"); }
void Unit::TyranusRemoveDeadTentacle() { notBuilt("Unit::TyranusRemoveDeadTentacle"); }
void Unit::Remove_ALL_OnDeathEvents() { notBuilt("Unit::Remove_ALL_OnDeathEvents"); }
void Unit::SetEssential(bool t) { notBuilt("Unit::SetEssential"); }
