#include "engine/core/not_built.h"
#include "world/encounters/spawning.h"

void RandomEncounterScript::onActivate() { notBuilt("RandomEncounterScript::onActivate"); }
void RandomEncounterScript::onTriggerEnter(Ref<Collider> other) { notBuilt("RandomEncounterScript::onTriggerEnter"); }
void RandomEncounterScript::Spawn() { notBuilt("RandomEncounterScript::Spawn"); }
Routine RandomEncounterScript::Spawnf() { notBuilt("RandomEncounterScript::Spawnf"); co_return; }
Routine RandomEncounterScript::WaitAndReEnable() { notBuilt("RandomEncounterScript::WaitAndReEnable"); co_return; }
