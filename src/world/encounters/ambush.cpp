#include "engine/core/not_built.h"
#include "world/encounters/encounter.h"

void Ambush::Start_Ambush() { notBuilt("Ambush::Start_Ambush"); }
void Ambush::AttackThisUnit(Ref<Unit> Target) { notBuilt("Ambush::AttackThisUnit"); }
Routine Ambush::AttackThisUnitf(Ref<Unit> Target) { notBuilt("Ambush::AttackThisUnitf"); co_return; }
void AmbushScript::Create() { notBuilt("AmbushScript::Create"); }
void AmbushScript::AttackPlayer() { notBuilt("AmbushScript::AttackPlayer"); }
void AmbushScript::MoveToPoint() { notBuilt("AmbushScript::MoveToPoint"); }
