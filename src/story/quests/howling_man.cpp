#include "engine/core/not_built.h"
#include "story/quests/howling_man.h"

void HowlingManStartScript::HM_Check() { notBuilt("HowlingManStartScript::HM_Check"); }

void HowlingManQuestScript::OnEnterCompleteQuest() { notBuilt("HowlingManQuestScript::OnEnterCompleteQuest"); }
void HowlingManQuestScript::PlayHowlingSound() { notBuilt("HowlingManQuestScript::PlayHowlingSound"); }
void HowlingManQuestScript::MoveJerom() { notBuilt("HowlingManQuestScript::MoveJerom"); }
void HowlingManQuestScript::MovePlayer() { notBuilt("HowlingManQuestScript::MovePlayer"); }
void HowlingManQuestScript::OnTrust() { notBuilt("HowlingManQuestScript::OnTrust"); }
void HowlingManQuestScript::Jerom_SmallGift() { notBuilt("HowlingManQuestScript::Jerom_SmallGift"); }
void HowlingManQuestScript::Attack() { notBuilt("HowlingManQuestScript::Attack"); }
void HowlingManQuestScript::EnableDoorOpener() { notBuilt("HowlingManQuestScript::EnableDoorOpener"); }
void HowlingManQuestScript::RemoveStaffOfTruth() { notBuilt("HowlingManQuestScript::RemoveStaffOfTruth"); }
void HowlingManQuestScript::ReleaseTheDevil() { notBuilt("HowlingManQuestScript::ReleaseTheDevil"); }
void HowlingManQuestScript::ReleaseTheDevil_Betray() { notBuilt("HowlingManQuestScript::ReleaseTheDevil_Betray"); }
void HowlingManQuestScript::Lets_Fight_The_Devil() { notBuilt("HowlingManQuestScript::Lets_Fight_The_Devil"); }
