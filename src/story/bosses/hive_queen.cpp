#include "engine/core/not_built.h"
#include "story/bosses/hive_queen.h"

void HiveScript::QueenAttackPlayer() { notBuilt("HiveScript::QueenAttackPlayer"); }
Routine HiveScript::QueenReinforcementLoop() { notBuilt("HiveScript::QueenReinforcementLoop"); co_return; }
void HiveScript::ResurrectQueenAndStartConv() { notBuilt("HiveScript::ResurrectQueenAndStartConv"); }
void HiveScript::GiveQueenAbility() { notBuilt("HiveScript::GiveQueenAbility"); }
Routine HiveScript::QueenReinforcementLoop2() { notBuilt("HiveScript::QueenReinforcementLoop2"); co_return; }
void HiveScript::QueenUseThunder() { notBuilt("HiveScript::QueenUseThunder"); }
void HiveScript::QueenIsDead() { notBuilt("HiveScript::QueenIsDead"); }
