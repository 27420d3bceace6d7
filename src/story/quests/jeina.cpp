#include "engine/core/not_built.h"
#include "story/quests/sister.h"

void SisterScript::Install() { notBuilt("SisterScript::Install"); }
void SisterScript::Attack() { notBuilt("SisterScript::Attack"); }
void SisterScript::Bribe() { notBuilt("SisterScript::Bribe"); }
void SisterScript::Convince() { notBuilt("SisterScript::Convince"); }
void SisterScript::StartFight_JeinaIsEnemy() { notBuilt("SisterScript::StartFight_JeinaIsEnemy"); }
void SisterScript::StartFight_JeinaRun() { notBuilt("SisterScript::StartFight_JeinaRun"); }
void SisterScript::CompleteQuest() { notBuilt("SisterScript::CompleteQuest"); }
void SisterScript::OnGuardDeath() { notBuilt("SisterScript::OnGuardDeath"); }
void SisterScript::JeinaRunaway() { notBuilt("SisterScript::JeinaRunaway"); }
void SisterScript::OnJeinaDead() { notBuilt("SisterScript::OnJeinaDead"); }
