#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::Try_Cloak(float Time) { notBuilt("Unit::Try_Cloak"); }
void Unit::Cloak_Engaged(float Time) { notBuilt("Unit::Cloak_Engaged"); }
void Unit::Cloak_Disenaged() { notBuilt("Unit::Cloak_Disenaged"); }
void Unit::Start_CloakTimer(float Time) { notBuilt("Unit::Start_CloakTimer"); }
Routine Unit::CloakTimer(float Time) { notBuilt("Unit::CloakTimer"); co_return; }
void Unit::Start_CaveDwellerCloakTimer() { notBuilt("Unit::Start_CaveDwellerCloakTimer"); }
Routine Unit::CaveDwellerCloakTimerf() { notBuilt("Unit::CaveDwellerCloakTimerf"); co_return; }
void Unit::SetAuraEffect() { notBuilt("Unit::SetAuraEffect"); }
