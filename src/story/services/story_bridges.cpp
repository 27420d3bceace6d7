#include "core/game_manager.h"
#include "engine/core/not_built.h"
#include "engine/numbers/random.h"

void GameManager::PAZUZU_FINAL_REWARD() { notBuilt("GameManager::PAZUZU_FINAL_REWARD"); }
void GameManager::AddSeason1Reward() { notBuilt("GameManager::AddSeason1Reward"); }
void GameManager::StartJenniferConv() { notBuilt("GameManager::StartJenniferConv"); }
void GameManager::HM_Final() { notBuilt("GameManager::HM_Final"); }
void GameManager::StartThirdPyramidConvCheck() { notBuilt("GameManager::StartThirdPyramidConvCheck"); }
Routine GameManager::STPF() { notBuilt("GameManager::STPF"); co_return; }
void GameManager::StartThirdPyramidConv() { notBuilt("GameManager::StartThirdPyramidConv"); }
void GameManager::StartThirdPyramidQuest() { notBuilt("GameManager::StartThirdPyramidQuest"); }
void GameManager::StartMiniGame(bool Hacking) { notBuilt("GameManager::StartMiniGame"); }
Ref<Conversation> GameManager::SelectRandomConv(const std::vector<Ref<Conversation>>& conversations) { return Random::pick(conversations); }
void GameManager::OpenDoor() { notBuilt("GameManager::OpenDoor"); }
void GameManager::CloseDoor() { notBuilt("GameManager::CloseDoor"); }
void GameManager::Test_Kill_CurrentCompanion() { notBuilt("GameManager::Test_Kill_CurrentCompanion"); }
