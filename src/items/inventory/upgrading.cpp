#include "engine/core/not_built.h"
#include "items/inventory/inventory.h"

void Inventory::Open_UpgradeUI() { notBuilt("Inventory::Open_UpgradeUI"); }
void Inventory::Upgrade() { notBuilt("Inventory::Upgrade"); }
void Inventory::UpdateNewName() { notBuilt("Inventory::UpdateNewName"); }
void Inventory::Close_UpgradeUI() { notBuilt("Inventory::Close_UpgradeUI"); }
