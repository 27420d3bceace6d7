#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::StartRegen() { notBuilt("Unit::StartRegen"); }
Routine Unit::HPGen_Loop() { notBuilt("Unit::HPGen_Loop"); co_return; }
void Unit::StartAuraBuffzLoop() { notBuilt("Unit::StartAuraBuffzLoop"); }
Routine Unit::AuraBuffLoop() { notBuilt("Unit::AuraBuffLoop"); co_return; }
void Unit::StartAlchLoop() { notBuilt("Unit::StartAlchLoop"); }
Routine Unit::AlchLoop() { notBuilt("Unit::AlchLoop"); co_return; }
void Unit::Start_Immolation_Loop() { notBuilt("Unit::Start_Immolation_Loop"); }
Routine Unit::Immolation_Loop() { notBuilt("Unit::Immolation_Loop"); co_return; }
void Unit::Start_FrostFire_Loop() { notBuilt("Unit::Start_FrostFire_Loop"); }
Routine Unit::FrostFire_Loop() { notBuilt("Unit::FrostFire_Loop"); co_return; }
void Unit::Start_Haunted_Loop() { notBuilt("Unit::Start_Haunted_Loop"); }
Routine Unit::Haunted_Loop() { notBuilt("Unit::Haunted_Loop"); co_return; }
void Unit::Start_Combat_5Sec_Regen() { notBuilt("Unit::Start_Combat_5Sec_Regen"); }
Routine Unit::Combat_5Sec_Regen() { notBuilt("Unit::Combat_5Sec_Regen"); co_return; }
float Unit::GiveMeReductionRatio(float Ratio) { return notBuilt("Unit::GiveMeReductionRatio"); }
