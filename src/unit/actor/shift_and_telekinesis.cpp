/*
 * Every method here does nothing but pass its own qualified name to notBuilt, so no argument is
 * read. The four Routine methods are coroutines solely through their co_return, and none of them
 * waits.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::PhaseShift(bool ApplyCooldown) { notBuilt("Unit::PhaseShift"); }
Routine Unit::Shiftf() { notBuilt("Unit::Shiftf"); co_return; }
void Unit::OnTumbleEffect() { notBuilt("Unit::OnTumbleEffect"); }
void Unit::AE_FX_Charged() { notBuilt("Unit::AE_FX_Charged"); }
void Unit::Kine(bool ApplyCooldown) { notBuilt("Unit::Kine"); }
Routine Unit::KineCooldownf() { notBuilt("Unit::KineCooldownf"); co_return; }
Routine Unit::WaitAndDoubleThrow() { notBuilt("Unit::WaitAndDoubleThrow"); co_return; }
Routine Unit::WaitAndKine() { notBuilt("Unit::WaitAndKine"); co_return; }
void Unit::ReleaseKineObject() { notBuilt("Unit::ReleaseKineObject"); }
