#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::DeathCheck(Ref<Unit> FromUnit, Vec2 FromPosition, DamageSort DS, Melee_Special_Type MST) { notBuilt("Unit::DeathCheck"); }
