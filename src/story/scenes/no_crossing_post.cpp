#include "engine/core/not_built.h"
#include "story/scenes/no_crossing_post.h"

void NCPScript::Install() { notBuilt("NCPScript::Install"); }
void NCPScript::StartRightHereConv() { notBuilt("NCPScript::StartRightHereConv"); }
