#include "engine/core/not_built.h"
#include "world/encounters/retaliation.h"

void RetaliationScript::StartCheck() { notBuilt("RetaliationScript::StartCheck"); }
