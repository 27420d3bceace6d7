#include "engine/core/not_built.h"
#include "world/encounters/invasion.h"

void Retaliation_Invasion::Check() { notBuilt("Retaliation_Invasion::Check"); }
void Retaliation_Invasion::StartFirstInvasion() { notBuilt("Retaliation_Invasion::StartFirstInvasion"); }
Routine Retaliation_Invasion::Invasion_Loop1() { notBuilt("Retaliation_Invasion::Invasion_Loop1"); co_return; }
void Retaliation_Invasion::StartSecondInvasion() { notBuilt("Retaliation_Invasion::StartSecondInvasion"); }
Routine Retaliation_Invasion::Invasion_Loop2() { notBuilt("Retaliation_Invasion::Invasion_Loop2"); co_return; }
void Retaliation_Invasion::StartThirdInvasion() { notBuilt("Retaliation_Invasion::StartThirdInvasion"); }
Routine Retaliation_Invasion::Invasion_Loop3() { notBuilt("Retaliation_Invasion::Invasion_Loop3"); co_return; }
void Retaliation_Invasion::StartFinalInvasion() { notBuilt("Retaliation_Invasion::StartFinalInvasion"); }
Routine Retaliation_Invasion::Invasion_Loop_Fin() { notBuilt("Retaliation_Invasion::Invasion_Loop_Fin"); co_return; }
void Retaliation_Invasion::AfterFinalConv() { notBuilt("Retaliation_Invasion::AfterFinalConv"); }
Routine Retaliation_Invasion::FinalConvf() { notBuilt("Retaliation_Invasion::FinalConvf"); co_return; }
