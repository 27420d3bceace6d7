#include "world/map/world_map.h"

void NodeManager::onStart() { instance = this; }
