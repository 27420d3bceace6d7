/*
 * Placeholder bodies for this part of Unit: each one hands its own qualified name to notBuilt,
 * reads none of its parameters, touches no field of the unit and starts none of the other routines
 * here.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::Thunderstruck(bool ApplyCooldown) { notBuilt("Unit::Thunderstruck"); }
// The co_return is what makes this a coroutine; without it the function would run off its end
// without returning a Routine.
Routine Unit::WaitAndThunderStruck(Vec2 StruckPosition) { notBuilt("Unit::WaitAndThunderStruck"); co_return; }
Routine Unit::QueenExtraThunderStruck(Ref<Unit> Target) { notBuilt("Unit::QueenExtraThunderStruck"); co_return; }
void Unit::StartThunderOnHitCooldown() { notBuilt("Unit::StartThunderOnHitCooldown"); }
Routine Unit::ThunderOnHitTimer() { notBuilt("Unit::ThunderOnHitTimer"); co_return; }
Routine Unit::ThunderStruck_Internal_Cooldownf() { notBuilt("Unit::ThunderStruck_Internal_Cooldownf"); co_return; }
void Unit::Prison(bool ApplyCooldown) { notBuilt("Unit::Prison"); }
Routine Unit::Prison_Internal_Cooldownf() { notBuilt("Unit::Prison_Internal_Cooldownf"); co_return; }
void Unit::Virus(bool ApplyCooldown) { notBuilt("Unit::Virus"); }
Routine Unit::Virus_Internal_Cooldownf() { notBuilt("Unit::Virus_Internal_Cooldownf"); co_return; }
