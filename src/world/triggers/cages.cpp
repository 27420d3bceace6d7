#include "engine/core/not_built.h"
#include "world/triggers/cages.h"

void Cage_Simple::onActivate() { notBuilt("Cage_Simple::onActivate"); }
Routine Cage_Simple::InitializeCage() { notBuilt("Cage_Simple::InitializeCage"); co_return; }
void Cage_Simple::Release() { notBuilt("Cage_Simple::Release"); }
Routine Cage_Simple::WaitAndSayThanks() { notBuilt("Cage_Simple::WaitAndSayThanks"); co_return; }
void Cage_Simple::Runaway() { notBuilt("Cage_Simple::Runaway"); }
Routine Cage_Simple::WaitAndSendAway() { notBuilt("Cage_Simple::WaitAndSendAway"); co_return; }
void Cage_Simple::Spawn_Reinforcement() { notBuilt("Cage_Simple::Spawn_Reinforcement"); }
void Cage_Simple::Spawn_Reinforcement2() { notBuilt("Cage_Simple::Spawn_Reinforcement2"); }
void Cell::Open() { notBuilt("Cell::Open"); }
void Cell::AE_OpeningDone() { notBuilt("Cell::AE_OpeningDone"); }
