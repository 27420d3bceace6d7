#include "engine/core/not_built.h"
#include "story/quests/quest_starters.h"

void ThreatQuestStarterScript::Check() { notBuilt("ThreatQuestStarterScript::Check"); }

void ThridPyramidStartScript::Install() { notBuilt("ThridPyramidStartScript::Install"); }
void ThridPyramidStartScript::StartTP() { notBuilt("ThridPyramidStartScript::StartTP"); }
