#include "engine/core/not_built.h"
#include "story/bosses/hive_queen.h"

Routine HiveScript::WaitAndStartBetrayConv() { notBuilt("HiveScript::WaitAndStartBetrayConv"); co_return; }
void HiveScript::TerminateContract() { notBuilt("HiveScript::TerminateContract"); }
void HiveScript::SimulateFakeDeath() { notBuilt("HiveScript::SimulateFakeDeath"); }
void HiveScript::DisableFakeDeathScreen() { notBuilt("HiveScript::DisableFakeDeathScreen"); }
void HiveScript::ResurrectPlayer() { notBuilt("HiveScript::ResurrectPlayer"); }
void HiveScript::ResurrectPlayer2() { notBuilt("HiveScript::ResurrectPlayer2"); }
void HiveScript::OpenTheEye() { notBuilt("HiveScript::OpenTheEye"); }
void HiveScript::Season1_Is_Done() { notBuilt("HiveScript::Season1_Is_Done"); }
