#include "engine/core/not_built.h"
#include "world/encounters/invasion.h"

void Retaliation_Invasion::Summon_InvasionForce1() { notBuilt("Retaliation_Invasion::Summon_InvasionForce1"); }
void Retaliation_Invasion::Summon_SecondArmy() { notBuilt("Retaliation_Invasion::Summon_SecondArmy"); }
void Retaliation_Invasion::Summon_ThirdArmy() { notBuilt("Retaliation_Invasion::Summon_ThirdArmy"); }
void Retaliation_Invasion::Summon_FinalArmy() { notBuilt("Retaliation_Invasion::Summon_FinalArmy"); }
void Retaliation_Invasion::AttackPlayer() { notBuilt("Retaliation_Invasion::AttackPlayer"); }
void Retaliation_Invasion::EnableCommander() { notBuilt("Retaliation_Invasion::EnableCommander"); }
void Retaliation_Invasion::DisableCommander() { notBuilt("Retaliation_Invasion::DisableCommander"); }
