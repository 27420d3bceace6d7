#include "engine/core/not_built.h"
#include "world/map/world_map.h"

void NodeManager::FastTravel() { notBuilt("NodeManager::FastTravel"); }
void NodeManager::PlayerIgnoredTimer() { notBuilt("NodeManager::PlayerIgnoredTimer"); }
Routine NodeManager::FastTravelf() { notBuilt("NodeManager::FastTravelf"); co_return; }
