#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::RemoveBuff(Shared<Buff_Use> ThisBuffUse) { notBuilt("Unit::RemoveBuff"); }
void Unit::RemoveBuff_Type(Ref<Buff> ThisBuffType) { notBuilt("Unit::RemoveBuff_Type"); }
void Unit::RemoveCompanionBuffs() { notBuilt("Unit::RemoveCompanionBuffs"); }
void Unit::RemoveAllBuffs() { notBuilt("Unit::RemoveAllBuffs"); }
