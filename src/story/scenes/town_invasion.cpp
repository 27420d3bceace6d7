#include "engine/core/not_built.h"
#include "story/scenes/town_invasion.h"

void NormalTownInvasionScript::Install() { notBuilt("NormalTownInvasionScript::Install"); }
Routine NormalTownInvasionScript::Invasion_Loop() { notBuilt("NormalTownInvasionScript::Invasion_Loop"); co_return; }
void NormalTownInvasionScript::Spawn() { notBuilt("NormalTownInvasionScript::Spawn"); }
