// What the three blows before the war have in common.
#pragma once
#include "engine/engine.h"

// While its quest runs, what belongs to the blow appears and what stands in its way goes. At any other time its place shows nothing of it.
bool prepareBlow(const char* questId, Ref<Object> package, const std::vector<Ref<Object>>& inTheWay);
