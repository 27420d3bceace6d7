#include "engine/core/not_built.h"
#include "items/crafting/craft_panel.h"

void CraftPanel::OnItemClick(Ref<ItemDisplayer> This_ID) { notBuilt("CraftPanel::OnItemClick"); }
void CraftPanel::Craft() { notBuilt("CraftPanel::Craft"); }
