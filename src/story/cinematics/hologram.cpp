#include "engine/core/not_built.h"
#include "story/cinematics/actors.h"

void HologramProjector::Activate() { notBuilt("HologramProjector::Activate"); }
void HologramProjector::DeActivate() { notBuilt("HologramProjector::DeActivate"); }
Routine HologramProjector::WaitandDeactiveLight() { notBuilt("HologramProjector::WaitandDeactiveLight"); co_return; }
void HologramProjector::Light_Set_Normal() { notBuilt("HologramProjector::Light_Set_Normal"); }
void HologramProjector::Light_Set_Angry() { notBuilt("HologramProjector::Light_Set_Angry"); }

void Holo::FullyActivated() { notBuilt("Holo::FullyActivated"); }
