#include "engine/core/not_built.h"
#include "story/scenes/deep_lift.h"

void DSIScript::Install() { notBuilt("DSIScript::Install"); }
void DSIScript::FollowMe() { notBuilt("DSIScript::FollowMe"); }
Routine DSIScript::Arrive_Check() { notBuilt("DSIScript::Arrive_Check"); co_return; }
