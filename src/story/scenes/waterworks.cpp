#include "engine/core/not_built.h"
#include "story/scenes/waterworks.h"

void WWScript::Install() { notBuilt("WWScript::Install"); }
void WWScript::StartFirstFight() { notBuilt("WWScript::StartFirstFight"); }
