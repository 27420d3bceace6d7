/*
 * Gives bodies to a group of Unit's methods. Each hands its own qualified name to notBuilt and
 * does nothing with the unit, the colour or the flag it is given. The ones that return a Routine
 * then end at co_return; the void ones are plain calls.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::Control_Ability(bool ApplyCooldown) { notBuilt("Unit::Control_Ability"); }
Routine Unit::ControlCooldownf() { notBuilt("Unit::ControlCooldownf"); co_return; }
void Unit::Doppelganger(bool ApplyCooldown) { notBuilt("Unit::Doppelganger"); }
// Takes the same flag as Doppelganger but is not started by it here; the parameter is copied into
// the coroutine's frame.
Routine Unit::Doppelgangerf(bool ApplyCooldown) { notBuilt("Unit::Doppelgangerf"); co_return; }
Routine Unit::DoppelInternalCooldownf() { notBuilt("Unit::DoppelInternalCooldownf"); co_return; }
void Unit::DoppelSetRandomAbility() { notBuilt("Unit::DoppelSetRandomAbility"); }
Routine Unit::WaitAndChangeColor(Ref<Unit> NewUnit) { notBuilt("Unit::WaitAndChangeColor"); co_return; }
Routine Unit::WaitAndChangeColor2(Ref<Unit> NewUnit, Color ThisColor) { notBuilt("Unit::WaitAndChangeColor2"); co_return; }
void Unit::Necro(Ref<Unit> Master) { notBuilt("Unit::Necro"); }
Routine Unit::Necrof(Ref<Unit> Master) { notBuilt("Unit::Necrof"); co_return; }
Routine Unit::NecroCooldownf() { notBuilt("Unit::NecroCooldownf"); co_return; }
void Unit::Start_Necro_Cooldown() { notBuilt("Unit::Start_Necro_Cooldown"); }
void Unit::SummonTyranusTentacle() { notBuilt("Unit::SummonTyranusTentacle"); }
Routine Unit::TyranusTentacleCooldownf() { notBuilt("Unit::TyranusTentacleCooldownf"); co_return; }
void Unit::Start_LordExtraSummonLifeTimer() { notBuilt("Unit::Start_LordExtraSummonLifeTimer"); }
