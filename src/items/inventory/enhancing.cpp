#include "engine/core/not_built.h"
#include "items/inventory/inventory.h"

void Inventory::EnhanceButtonCheck() { notBuilt("Inventory::EnhanceButtonCheck"); }
void Inventory::Open_EnhanceUI() { notBuilt("Inventory::Open_EnhanceUI"); }
void Inventory::UpdateChanceAndPrice() { notBuilt("Inventory::UpdateChanceAndPrice"); }
void Inventory::EnhanceButtonCheck_Real() { notBuilt("Inventory::EnhanceButtonCheck_Real"); }
void Inventory::Enhance() { notBuilt("Inventory::Enhance"); }
void Inventory::Close_EnhnaceUI() { notBuilt("Inventory::Close_EnhnaceUI"); }
void Inventory::DisplayEnhanceResult() { notBuilt("Inventory::DisplayEnhanceResult"); }
void Inventory::RepairButtonCheck() { notBuilt("Inventory::RepairButtonCheck"); }
void Inventory::Repair() { notBuilt("Inventory::Repair"); }
