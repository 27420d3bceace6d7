#include "engine/core/not_built.h"
#include "story/quests/jennifer.h"

void OldManOfTheMountainStartScript::StartCheck() { notBuilt("OldManOfTheMountainStartScript::StartCheck"); }
void OldManOfTheMountainStartScript::CheckIfPlayerIsTalking() { notBuilt("OldManOfTheMountainStartScript::CheckIfPlayerIsTalking"); }
Routine OldManOfTheMountainStartScript::WaitAndStartCheck() { notBuilt("OldManOfTheMountainStartScript::WaitAndStartCheck"); co_return; }
