#include "engine/core/not_built.h"
#include "world/quests/quest_manager.h"

void QuestManager::AddThisQuest(std::string ID) { notBuilt("QuestManager::AddThisQuest"); }
void QuestManager::CompleteThisQuest(std::string ID) { notBuilt("QuestManager::CompleteThisQuest"); }
void QuestManager::CompleteThisQuest_Wait(std::string ID) { notBuilt("QuestManager::CompleteThisQuest_Wait"); }
Routine QuestManager::WaitAndCompleteThisQuestf(std::string ID) { notBuilt("QuestManager::WaitAndCompleteThisQuestf"); co_return; }
void QuestManager::FailThisQuest(std::string ID) { notBuilt("QuestManager::FailThisQuest"); }
void QuestManager::StartRadiantQuest() { notBuilt("QuestManager::StartRadiantQuest"); }
void QuestManager::OnPlayer_DeclearOpenWarInVaviziduz() { notBuilt("QuestManager::OnPlayer_DeclearOpenWarInVaviziduz"); }
void QuestManager::PlayerDestroyed_Weapon() { notBuilt("QuestManager::PlayerDestroyed_Weapon"); }
void QuestManager::PlayerDestroyed_Food() { notBuilt("QuestManager::PlayerDestroyed_Food"); }
void QuestManager::PlayerDestroyed_Commander() { notBuilt("QuestManager::PlayerDestroyed_Commander"); }
