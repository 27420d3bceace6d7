#include "core/game_manager.h"
#include "engine/core/not_built.h"

void GameManager::BeginTimeDilation() { notBuilt("GameManager::BeginTimeDilation"); }
Routine GameManager::BeginTimeDilationf() { notBuilt("GameManager::BeginTimeDilationf"); co_return; }
void GameManager::Test_Time_Delay() { notBuilt("GameManager::Test_Time_Delay"); }
void GameManager::Test_Time_Normal() { notBuilt("GameManager::Test_Time_Normal"); }
