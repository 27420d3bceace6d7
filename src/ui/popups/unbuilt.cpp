// What is declared in this folder and waits to be built. Building an operation takes its line away from here.
#include "engine/core/not_built.h"
#include "ui/ui_manager.h"

void UIManager::LevelUpTutorialCheck() { notBuilt("UIManager::LevelUpTutorialCheck"); }
Routine UIManager::LevelUpTutorial() { notBuilt("UIManager::LevelUpTutorial"); co_return; }
void UIManager::Activate_QL() { notBuilt("UIManager::Activate_QL"); }
void UIManager::Close_QL() { notBuilt("UIManager::Close_QL"); }
void UIManager::Alert_Player_NewQuest(Ref<Quest> ThisQuest) { notBuilt("UIManager::Alert_Player_NewQuest"); }
void UIManager::Alert_Player_FailQuest(Ref<Quest> ThisQuest) { notBuilt("UIManager::Alert_Player_FailQuest"); }
void UIManager::Alert_Player_CompleteQuest(Ref<Quest> ThisQuest) { notBuilt("UIManager::Alert_Player_CompleteQuest"); }
Routine UIManager::WaitingLineScript() { notBuilt("UIManager::WaitingLineScript"); co_return; }
