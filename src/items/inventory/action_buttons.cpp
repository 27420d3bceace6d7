#include "engine/core/not_built.h"
#include "items/inventory/inventory.h"

void Inventory::Button_Check() { notBuilt("Inventory::Button_Check"); }
