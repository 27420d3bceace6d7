#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::AddBuff(Ref<Buff> ThisBuff, Ref<Unit> FromUnit) { notBuilt("Unit::AddBuff"); }
