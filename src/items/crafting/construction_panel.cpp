#include "engine/core/not_built.h"
#include "items/crafting/construction_panel.h"
#include "ui/ui_manager.h"

void ConstructionButton::Clicked() { notBuilt("ConstructionButton::Clicked"); }
void ConstructionButton::UpdateCB() { notBuilt("ConstructionButton::UpdateCB"); }
void ConstructionPanel::Activate() { notBuilt("ConstructionPanel::Activate"); }
void ConstructionPanel::ThisCBClicked(Ref<ConstructionButton> ThisButton) { notBuilt("ConstructionPanel::ThisCBClicked"); }
void ConstructionPanel::UpdateCooldown() { notBuilt("ConstructionPanel::UpdateCooldown"); }
void ConstructionPanel::UpdateCBz() { notBuilt("ConstructionPanel::UpdateCBz"); }
void ConstructionPanel::OnUse() { notBuilt("ConstructionPanel::OnUse"); }
void ConstructionPanel::ConstructOrUpgrade() { notBuilt("ConstructionPanel::ConstructOrUpgrade"); }
void ConstructionPanel::BuildingEffectShowDetail() { notBuilt("ConstructionPanel::BuildingEffectShowDetail"); }
void ConstructionPanel::Activate_Workbench() { notBuilt("ConstructionPanel::Activate_Workbench"); }
void UIManager::OpenBuildingPanel() { notBuilt("UIManager::OpenBuildingPanel"); }
void UIManager::CloseBuildingPanel() { notBuilt("UIManager::CloseBuildingPanel"); }
void UIManager::OpenSafeOption() { notBuilt("UIManager::OpenSafeOption"); }
void UIManager::On_Safe_Deposit() { notBuilt("UIManager::On_Safe_Deposit"); }
void UIManager::On_Safe_PickUp() { notBuilt("UIManager::On_Safe_PickUp"); }
