#include "engine/core/not_built.h"
#include "story/cinematics/cinematic_tools.h"

void Actor01::OpneMyDoor() { notBuilt("Actor01::OpneMyDoor"); }

void CinematicEvent_ActivateThisHologram::AE_ActivateThisHologram() { notBuilt("CinematicEvent_ActivateThisHologram::AE_ActivateThisHologram"); }
void CinematicEvent_ActivateThisHologram::AE_DeActivateThisHologram() { notBuilt("CinematicEvent_ActivateThisHologram::AE_DeActivateThisHologram"); }

void CinematicEvent_MoveActors::AE_MoveActors() { notBuilt("CinematicEvent_MoveActors::AE_MoveActors"); }
Routine CinematicEvent_MoveActors::ActorMovef() { notBuilt("CinematicEvent_MoveActors::ActorMovef"); co_return; }

void CinematicTool_DoAnimation::AE_DoAnimation() { notBuilt("CinematicTool_DoAnimation::AE_DoAnimation"); }

void CinematicTool_SummonUnit::AE_SummonUnit() { notBuilt("CinematicTool_SummonUnit::AE_SummonUnit"); }
Routine CinematicTool_SummonUnit::StartSummon() { notBuilt("CinematicTool_SummonUnit::StartSummon"); co_return; }
