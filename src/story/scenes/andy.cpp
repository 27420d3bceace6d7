#include "engine/core/not_built.h"
#include "story/scenes/new_home.h"

void AndyScript::Install() { notBuilt("AndyScript::Install"); }
void AndyScript::SherlyMoves() { notBuilt("AndyScript::SherlyMoves"); }
void AndyScript::AndyQeustCheck() { notBuilt("AndyScript::AndyQeustCheck"); }
