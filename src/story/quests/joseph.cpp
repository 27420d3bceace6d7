#include "engine/core/not_built.h"
#include "story/quests/sister.h"

void JosephScripter::Install() { notBuilt("JosephScripter::Install"); }
void JosephScripter::StartJosephQuest() { notBuilt("JosephScripter::StartJosephQuest"); }
void JosephScripter::CompleteQuestAndReward() { notBuilt("JosephScripter::CompleteQuestAndReward"); }
void JosephScripter::JoshepBandEnding() { notBuilt("JosephScripter::JoshepBandEnding"); }
void JosephScripter::AttackPlayer() { notBuilt("JosephScripter::AttackPlayer"); }
