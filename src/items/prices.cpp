#include "engine/core/not_built.h"
#include "items/item.h"

float Item::Give_Me_MyPrice(InventoryMOD MOD) { return notBuilt("Item::Give_Me_MyPrice"); }
float Item::Give_Me_EnhancePrice() { return notBuilt("Item::Give_Me_EnhancePrice"); }
float Item::Give_Me_EnhanceChance() { return notBuilt("Item::Give_Me_EnhanceChance"); }
