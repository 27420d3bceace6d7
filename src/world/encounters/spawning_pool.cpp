#include "engine/core/not_built.h"
#include "world/encounters/spawning.h"

void SpawningPool::Spawn() { notBuilt("SpawningPool::Spawn"); }
float RandArea::GiveMeRandX() { return notBuilt("RandArea::GiveMeRandX"); }

void RandomRESGen::Generate() { notBuilt("RandomRESGen::Generate"); }
