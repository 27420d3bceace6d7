/*
 * Answers calls for sounds, launches, healing and shields in a fight by passing the method's name
 * to notBuilt; the one Routine among them ends in co_return, which makes it a coroutine.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::AE_AddRewindStack() { notBuilt("Unit::AE_AddRewindStack"); }
void Unit::AE_Launch_Empty() { notBuilt("Unit::AE_Launch_Empty"); }
void Unit::AE_PlaySwingSound() { notBuilt("Unit::AE_PlaySwingSound"); }
void Unit::AE_PlayBoltSound() { notBuilt("Unit::AE_PlayBoltSound"); }
Routine Unit::WaitAndBoltSound() { notBuilt("Unit::WaitAndBoltSound"); co_return; }
void Unit::AE_PUKE() { notBuilt("Unit::AE_PUKE"); }
void Unit::AE_RoachmanSelfHeal() { notBuilt("Unit::AE_RoachmanSelfHeal"); }
void Unit::AE_RoachmanAddSheild() { notBuilt("Unit::AE_RoachmanAddSheild"); }
void Unit::AE_ServantEffect() { notBuilt("Unit::AE_ServantEffect"); }
