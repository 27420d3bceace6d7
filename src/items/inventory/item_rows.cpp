#include "engine/core/not_built.h"
#include "items/inventory/inventory.h"
#include "items/inventory/item_rows.h"

void Inventory::UpdateItemImage() { notBuilt("Inventory::UpdateItemImage"); }
void Inventory::ScaleUpItemImage() { notBuilt("Inventory::ScaleUpItemImage"); }
void ItemDisplayer::onVisible() { notBuilt("ItemDisplayer::onVisible"); }
void ItemDisplayer::onInvisible() { notBuilt("ItemDisplayer::onInvisible"); }
void ItemDisplayer::Display() { notBuilt("ItemDisplayer::Display"); }
void ItemDisplayer::Report_To_Inventory() { notBuilt("ItemDisplayer::Report_To_Inventory"); }
void ItemDisplayer::Report_To_CraftPanel() { notBuilt("ItemDisplayer::Report_To_CraftPanel"); }
void ItemImageDisplayer::DisplayThisItem(Shared<Item> TheItem, Sex TheSex) { notBuilt("ItemImageDisplayer::DisplayThisItem"); }
void ItemImageDisplayer::ScaleUpItemImage() { notBuilt("ItemImageDisplayer::ScaleUpItemImage"); }
