#include "engine/core/not_built.h"
#include "world/quests/quest.h"

void Quest::Add() { notBuilt("Quest::Add"); }
void Quest::Complete() { notBuilt("Quest::Complete"); }
void Quest::Fail() { notBuilt("Quest::Fail"); }
float Quest::Give_Me_RewardEXP() { return notBuilt("Quest::Give_Me_RewardEXP"); }
void Quest::Complete_Main() { notBuilt("Quest::Complete_Main"); }
Routine Quest::Complete_Mainf() { notBuilt("Quest::Complete_Mainf"); co_return; }
Routine Quest::WaitAndContinueQuest() { notBuilt("Quest::WaitAndContinueQuest"); co_return; }
Routine Quest::Wait_Complete() { notBuilt("Quest::Wait_Complete"); co_return; }
