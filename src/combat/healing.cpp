/*
 * TakeHeal hands its name to notBuilt and reads neither argument.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::TakeHeal(float HealAmount, Ref<Unit> FromUnit) { notBuilt("Unit::TakeHeal"); }
