/*
 * Defines the sniping methods of a unit. Each hands its name to notBuilt, and the two routines
 * then end without waiting.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::Snipe() { notBuilt("Unit::Snipe"); }
void Unit::Deal_Snipe_Damage(Ref<Unit> Target) { notBuilt("Unit::Deal_Snipe_Damage"); }
Routine Unit::WaitAndDealSnipeDamageAgain(Ref<Unit> Target, int HowManyTime, bool Crit) { notBuilt("Unit::WaitAndDealSnipeDamageAgain"); co_return; }
void Unit::StartSnipeTimer() { notBuilt("Unit::StartSnipeTimer"); }
Routine Unit::SnipeTimer() { notBuilt("Unit::SnipeTimer"); co_return; }
