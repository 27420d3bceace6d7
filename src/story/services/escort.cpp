#include "core/game_manager.h"
#include "engine/core/not_built.h"

void GameManager::AttackVIP() { notBuilt("GameManager::AttackVIP"); }
Routine GameManager::ATTACK_VIP_LOOP() { notBuilt("GameManager::ATTACK_VIP_LOOP"); co_return; }
void GameManager::VIPGone() { notBuilt("GameManager::VIPGone"); }
void GameManager::VIP_Quest_Failed() { notBuilt("GameManager::VIP_Quest_Failed"); }
