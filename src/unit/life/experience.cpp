#include "core/game_manager.h"
#include "engine/core/not_built.h"

void GameManager::Gain_EXP(float Amount) { notBuilt("GameManager::Gain_EXP"); }
Routine GameManager::StartEXPTimer() { notBuilt("GameManager::StartEXPTimer"); co_return; }
void GameManager::LevelUp_Check() { notBuilt("GameManager::LevelUp_Check"); }
Routine GameManager::WaitForLevelUp() { notBuilt("GameManager::WaitForLevelUp"); co_return; }
void GameManager::LevelUp() { notBuilt("GameManager::LevelUp"); }
void GameManager::Add_Player_AbilityPoint() { notBuilt("GameManager::Add_Player_AbilityPoint"); }
void GameManager::Fix_EXP_Problem() { notBuilt("GameManager::Fix_EXP_Problem"); }
