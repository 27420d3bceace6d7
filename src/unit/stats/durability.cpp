#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::ReduceDurability(float Amount, Shared<Item> TargetItem) { notBuilt("Unit::ReduceDurability"); }
void Unit::DurablityCheck() { notBuilt("Unit::DurablityCheck"); }
void Unit::RestoreGearDurability(Shared<Item> ThisGear, float Amount) { notBuilt("Unit::RestoreGearDurability"); }
void Unit::CheckDurabilityBuff() { notBuilt("Unit::CheckDurabilityBuff"); }
void Unit::StartLoop_CheckDurabilityBuff() { notBuilt("Unit::StartLoop_CheckDurabilityBuff"); }
