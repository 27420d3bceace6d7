#include "engine/core/not_built.h"
#include "world/triggers/trigger.h"

Routine Trigger::HazardLoopy() { notBuilt("Trigger::HazardLoopy"); co_return; }
