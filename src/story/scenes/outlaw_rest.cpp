#include "engine/core/not_built.h"
#include "story/scenes/outlaw_rest.h"

void OutlawStartScript::Install() { notBuilt("OutlawStartScript::Install"); }
void OutlawStartScript::StartQuestAndDisableJack() { notBuilt("OutlawStartScript::StartQuestAndDisableJack"); }
