#include "core/game_manager.h"
#include "engine/core/not_built.h"

void GameManager::DoPowerAttackTutorial() { notBuilt("GameManager::DoPowerAttackTutorial"); }
Routine GameManager::PAT() { notBuilt("GameManager::PAT"); co_return; }
void GameManager::DoThrowTutorial() { notBuilt("GameManager::DoThrowTutorial"); }
Routine GameManager::PAT2() { notBuilt("GameManager::PAT2"); co_return; }
void GameManager::DoHealTutorial() { notBuilt("GameManager::DoHealTutorial"); }
Routine GameManager::PAT3() { notBuilt("GameManager::PAT3"); co_return; }
void GameManager::AbilityPointTutorialCheck() { notBuilt("GameManager::AbilityPointTutorialCheck"); }
Routine GameManager::Do_AbilityPointTutorial() { notBuilt("GameManager::Do_AbilityPointTutorial"); co_return; }
