#include "engine/core/not_built.h"
#include "story/quests/howling_man.h"

void HowlingManQuestScript::POD_Teleport1() { notBuilt("HowlingManQuestScript::POD_Teleport1"); }
void HowlingManQuestScript::POD_Teleport2() { notBuilt("HowlingManQuestScript::POD_Teleport2"); }
void HowlingManQuestScript::Arm_POD() { notBuilt("HowlingManQuestScript::Arm_POD"); }
void HowlingManQuestScript::POD_Attack() { notBuilt("HowlingManQuestScript::POD_Attack"); }
void HowlingManQuestScript::Attack_Betray() { notBuilt("HowlingManQuestScript::Attack_Betray"); }
Routine HowlingManQuestScript::CheckLoop() { notBuilt("HowlingManQuestScript::CheckLoop"); co_return; }
void HowlingManQuestScript::PODGoodBye() { notBuilt("HowlingManQuestScript::PODGoodBye"); }
void HowlingManQuestScript::POD_Gift() { notBuilt("HowlingManQuestScript::POD_Gift"); }
Routine HowlingManQuestScript::WaitAndPODReward() { notBuilt("HowlingManQuestScript::WaitAndPODReward"); co_return; }
void HowlingManQuestScript::POD_Disappear() { notBuilt("HowlingManQuestScript::POD_Disappear"); }
void HowlingManQuestScript::StartDevilFight() { notBuilt("HowlingManQuestScript::StartDevilFight"); }
void HowlingManQuestScript::FightTogether_DevilDead() { notBuilt("HowlingManQuestScript::FightTogether_DevilDead"); }
void HowlingManQuestScript::Give_SpecialReward() { notBuilt("HowlingManQuestScript::Give_SpecialReward"); }
void HowlingManQuestScript::WaitAndCompleteQuest() { notBuilt("HowlingManQuestScript::WaitAndCompleteQuest"); }
