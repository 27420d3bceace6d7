#include "engine/core/not_built.h"
#include "items/crafting/craft_panel.h"

void CraftPanel::Initialize() { notBuilt("CraftPanel::Initialize"); }
void CraftPanel::Activate() { notBuilt("CraftPanel::Activate"); }
bool CraftPanel::ClickThisItem(Shared<Item> ThisItem) { return notBuilt("CraftPanel::ClickThisItem"); }
void CraftPanel::OnDropDownChange() { notBuilt("CraftPanel::OnDropDownChange"); }
void CraftPanel::On_Up() { notBuilt("CraftPanel::On_Up"); }
void CraftPanel::On_Down() { notBuilt("CraftPanel::On_Down"); }
void CraftPanel::Fav() { notBuilt("CraftPanel::Fav"); }
void CraftPanel::UnFav() { notBuilt("CraftPanel::UnFav"); }
void CraftPanel::WaitandScroll() { notBuilt("CraftPanel::WaitandScroll"); }
void CraftPanel::WaitandScroll_3x() { notBuilt("CraftPanel::WaitandScroll_3x"); }
