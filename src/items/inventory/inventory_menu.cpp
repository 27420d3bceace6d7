#include "engine/core/not_built.h"
#include "items/inventory/inventory_menu.h"
#include "ui/ui_manager.h"

void CompanionDisplayer::OnClick() { notBuilt("CompanionDisplayer::OnClick"); }
void UIManager::Open_Inventory(Ref<Unit> ThisUnit, InventoryMOD ThisMOD) { notBuilt("UIManager::Open_Inventory"); }
void UIManager::Open_Player_Inventory() { notBuilt("UIManager::Open_Player_Inventory"); }
void UIManager::Close_Inventory() { notBuilt("UIManager::Close_Inventory"); }
void UIManager::Open_SortPanel() { notBuilt("UIManager::Open_SortPanel"); }
void UIManager::Close_SortPanel() { notBuilt("UIManager::Close_SortPanel"); }
void UIManager::UpdateInventoryWeightDisplay(Ref<Unit> ThisUnit) { notBuilt("UIManager::UpdateInventoryWeightDisplay"); }
void UIManager::Open_ItemNameEdit() { notBuilt("UIManager::Open_ItemNameEdit"); }
void UIManager::Open_CompanionMenu() { notBuilt("UIManager::Open_CompanionMenu"); }
void UIManager::Close_CompanionMenu() { notBuilt("UIManager::Close_CompanionMenu"); }
void UIManager::ThisCompanionDisplayerIsSelected(Ref<CompanionDisplayer> ThisCD) { notBuilt("UIManager::ThisCompanionDisplayerIsSelected"); }
void UIManager::CheckCurrentCDRemainingPerkPoints() { notBuilt("UIManager::CheckCurrentCDRemainingPerkPoints"); }
void UIManager::SummonCurrentCD() { notBuilt("UIManager::SummonCurrentCD"); }
void UIManager::UnSummonCurrentCD() { notBuilt("UIManager::UnSummonCurrentCD"); }
void UIManager::Open_CurrentlySelectedCompanion_PerkList() { notBuilt("UIManager::Open_CurrentlySelectedCompanion_PerkList"); }
