// What is declared in this folder and waits to be built. Building an operation takes its line away from here.
#include "engine/core/not_built.h"
#include "items/crafting/building_kinds.h"
#include "items/crafting/buildings.h"
#include "items/crafting/construction_panel.h"
#include "items/crafting/craft_panel.h"
#include "items/crafting/workbench.h"
#include "ui/ui_manager.h"

// Each body does nothing but hand its own qualified name to notBuilt(). The name is a plain string
// which the compiler doesn't compare with the method, so renaming a method means changing the text
// as well.
void Building_Barrack::Use() { notBuilt("Building_Barrack::Use"); }
// The result of notBuilt() is returned directly, here as a string and in CraftPanel::ClickThisItem
// as a bool, so it has to convert to both. Level is not read.
std::string Building_Barrack::Give_Me_Desc(int Level) { return notBuilt("Building_Barrack::Give_Me_Desc"); }

void Building_CookingStation::Use() { notBuilt("Building_CookingStation::Use"); }
std::string Building_CookingStation::Give_Me_Desc(int Level) { return notBuilt("Building_CookingStation::Give_Me_Desc"); }

void Building_ExpeditionBase::Use() { notBuilt("Building_ExpeditionBase::Use"); }
std::string Building_ExpeditionBase::Give_Me_Desc(int Level) { return notBuilt("Building_ExpeditionBase::Give_Me_Desc"); }

void Building_CornFarm::Use() { notBuilt("Building_CornFarm::Use"); }
std::string Building_CornFarm::Give_Me_Desc(int Level) { return notBuilt("Building_CornFarm::Give_Me_Desc"); }

void Building_Dump::Use() { notBuilt("Building_Dump::Use"); }
std::string Building_Dump::Give_Me_Desc(int Level) { return notBuilt("Building_Dump::Give_Me_Desc"); }

void Building_LumberMil::Use() { notBuilt("Building_LumberMil::Use"); }
std::string Building_LumberMil::Give_Me_Desc(int Level) { return notBuilt("Building_LumberMil::Give_Me_Desc"); }

void Building_MushroomFarm::Use() { notBuilt("Building_MushroomFarm::Use"); }
std::string Building_MushroomFarm::Give_Me_Desc(int Level) { return notBuilt("Building_MushroomFarm::Give_Me_Desc"); }

void Building_Safe::Use() { notBuilt("Building_Safe::Use"); }
std::string Building_Safe::Give_Me_Desc(int Level) { return notBuilt("Building_Safe::Give_Me_Desc"); }

void Building_WaterPump::Use() { notBuilt("Building_WaterPump::Use"); }
std::string Building_WaterPump::Give_Me_Desc(int Level) { return notBuilt("Building_WaterPump::Give_Me_Desc"); }

void Building_Workbench::Use() { notBuilt("Building_Workbench::Use"); }
std::string Building_Workbench::Give_Me_Desc(int Level) { return notBuilt("Building_Workbench::Give_Me_Desc"); }

// Unlike the buildings above, this belongs to their manager and takes no building or level.
void BuildingManager::UpdateBuildingManager() { notBuilt("BuildingManager::UpdateBuildingManager"); }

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

// The workbench doesn't come through Initialize() or Activate():
// Workbench::ThisTypeButtonClicked() enters the panel with Open(), handing it the kind and the
// recipes.
void CraftPanel::Initialize() { notBuilt("CraftPanel::Initialize"); }
void CraftPanel::Activate() { notBuilt("CraftPanel::Activate"); }
// The one operation here that answers with a bool. Its answer is whatever notBuilt() converts to,
// and ThisItem is not looked at.
bool CraftPanel::ClickThisItem(Shared<Item> ThisItem) { return notBuilt("CraftPanel::ClickThisItem"); }
void CraftPanel::OnDropDownChange() { notBuilt("CraftPanel::OnDropDownChange"); }
void CraftPanel::On_Up() { notBuilt("CraftPanel::On_Up"); }
void CraftPanel::On_Down() { notBuilt("CraftPanel::On_Down"); }
void CraftPanel::Fav() { notBuilt("CraftPanel::Fav"); }
void CraftPanel::UnFav() { notBuilt("CraftPanel::UnFav"); }
void CraftPanel::WaitandScroll() { notBuilt("CraftPanel::WaitandScroll"); }
void CraftPanel::WaitandScroll_3x() { notBuilt("CraftPanel::WaitandScroll_3x"); }
// The displayer passed in is not read, so the panel's Selected_ID and Selected_Item stay as they
// are unless notBuilt() changes them.
void CraftPanel::OnItemClick(Ref<ItemDisplayer> This_ID) { notBuilt("CraftPanel::OnItemClick"); }
void CraftPanel::Craft() { notBuilt("CraftPanel::Craft"); }

void Workbench_TypeSelector::Clicked() { notBuilt("Workbench_TypeSelector::Clicked"); }

void Workbench::Activate() { notBuilt("Workbench::Activate"); }
void Workbench::ThisTypeButtonClicked(Ref<Workbench_TypeSelector> ThisONE) { notBuilt("Workbench::ThisTypeButtonClicked"); }
void Workbench::Close_Craft() { notBuilt("Workbench::Close_Craft"); }
void Workbench::Close_Selector() { notBuilt("Workbench::Close_Selector"); }

// Workbench::Close_Craft() calls this when the crafting screen showed food or flares, and then
// looks whether the construction panel is on.
void UIManager::OpenBuildingPanel() { notBuilt("UIManager::OpenBuildingPanel"); }
// The second half of that path: Close_Craft() calls it straight after OpenBuildingPanel() if the
// construction panel is still off.
void UIManager::CloseBuildingPanel() { notBuilt("UIManager::CloseBuildingPanel"); }
void UIManager::OpenSafeOption() { notBuilt("UIManager::OpenSafeOption"); }
void UIManager::On_Safe_Deposit() { notBuilt("UIManager::On_Safe_Deposit"); }
void UIManager::On_Safe_PickUp() { notBuilt("UIManager::On_Safe_PickUp"); }
