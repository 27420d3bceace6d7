#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::BuffEffectCheck(Ref<Unit> FromUnit) { notBuilt("Unit::BuffEffectCheck"); }
