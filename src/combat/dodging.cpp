/*
 * Try_OnDodgeEffect only hands its own name to notBuilt.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::Try_OnDodgeEffect() { notBuilt("Unit::Try_OnDodgeEffect"); }
