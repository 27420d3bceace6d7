#include "engine/core/not_built.h"
#include "story/bosses/lamb_boss_fight.h"

void LambFollowYouScript::Activate() { notBuilt("LambFollowYouScript::Activate"); }
void LambFollowYouScript::DeActivate() { notBuilt("LambFollowYouScript::DeActivate"); }
void LambFollowYouScript::Reintergrate() { notBuilt("LambFollowYouScript::Reintergrate"); }
void LambFollowYouScript::LambGone() { notBuilt("LambFollowYouScript::LambGone"); }
Routine LambFollowYouScript::Loopf() { notBuilt("LambFollowYouScript::Loopf"); co_return; }
Routine LambFollowYouScript::Reintergrate_Graduallyf() { notBuilt("LambFollowYouScript::Reintergrate_Graduallyf"); co_return; }
Routine LambFollowYouScript::Disintergrate_Graduallyf() { notBuilt("LambFollowYouScript::Disintergrate_Graduallyf"); co_return; }
