#include "engine/core/not_built.h"
#include "ui/ui_manager.h"

void UIManager::Enable_Sniper_MOD() { notBuilt("UIManager::Enable_Sniper_MOD"); }
void UIManager::Disable_Sniper_MOD() { notBuilt("UIManager::Disable_Sniper_MOD"); }
void UIManager::Next_SN_Target() { notBuilt("UIManager::Next_SN_Target"); }
void UIManager::Before_SN_Target() { notBuilt("UIManager::Before_SN_Target"); }
void UIManager::On_SN_Fire() { notBuilt("UIManager::On_SN_Fire"); }
void UIManager::SnipeButtonCheck() { notBuilt("UIManager::SnipeButtonCheck"); }
Routine UIManager::SnipeTryTimer() { notBuilt("UIManager::SnipeTryTimer"); co_return; }
Routine UIManager::SN_Firef() { notBuilt("UIManager::SN_Firef"); co_return; }
