#include "engine/core/not_built.h"
#include "story/bosses/mando.h"

void TarsusScript2Cave::Install() { notBuilt("TarsusScript2Cave::Install"); }
void TarsusScript2Cave::AlliedWithMando() { notBuilt("TarsusScript2Cave::AlliedWithMando"); }
void TarsusScript2Cave::UnlockMando() { notBuilt("TarsusScript2Cave::UnlockMando"); }
void TarsusScript2Cave::FightMando() { notBuilt("TarsusScript2Cave::FightMando"); }
void TarsusScript2Cave::Mando_Call_Horde() { notBuilt("TarsusScript2Cave::Mando_Call_Horde"); }
void TarsusScript2Cave::SpawnReinforcement() { notBuilt("TarsusScript2Cave::SpawnReinforcement"); }
void TarsusScript2Cave::ReinforcementAttackPlayer() { notBuilt("TarsusScript2Cave::ReinforcementAttackPlayer"); }
void TarsusScript2Cave::MandoKilled() { notBuilt("TarsusScript2Cave::MandoKilled"); }
