#include "engine/core/not_built.h"
#include "story/arenas/mini_games.h"

void MiniGame::InitializeMiniGame(bool IsHacking) { notBuilt("MiniGame::InitializeMiniGame"); }
void MiniGame::onFixedStep() { notBuilt("MiniGame::onFixedStep"); }
void MiniGame::OnStop() { notBuilt("MiniGame::OnStop"); }
Routine MiniGame::Success(bool Crit) { notBuilt("MiniGame::Success"); co_return; }
Routine MiniGame::Fail() { notBuilt("MiniGame::Fail"); co_return; }
