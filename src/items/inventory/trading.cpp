#include "engine/core/not_built.h"
#include "items/inventory/inventory.h"

void Inventory::Loot() { notBuilt("Inventory::Loot"); }
void Inventory::LootALL() { notBuilt("Inventory::LootALL"); }
void Inventory::Sell() { notBuilt("Inventory::Sell"); }
void Inventory::ReallySell() { notBuilt("Inventory::ReallySell"); }
void Inventory::Calculate_Stack_TotalSell_Price() { notBuilt("Inventory::Calculate_Stack_TotalSell_Price"); }
void Inventory::On_Num_Change_Sell() { notBuilt("Inventory::On_Num_Change_Sell"); }
void Inventory::ReallySell_Via_Num() { notBuilt("Inventory::ReallySell_Via_Num"); }
void Inventory::Sell_Cancel() { notBuilt("Inventory::Sell_Cancel"); }
void Inventory::Buy() { notBuilt("Inventory::Buy"); }
void Inventory::ReallyBuy() { notBuilt("Inventory::ReallyBuy"); }
void Inventory::Calculate_Stack_TotalBuy_Price() { notBuilt("Inventory::Calculate_Stack_TotalBuy_Price"); }
void Inventory::On_Num_Change_Buy() { notBuilt("Inventory::On_Num_Change_Buy"); }
void Inventory::ReallyBuy_Via_Num() { notBuilt("Inventory::ReallyBuy_Via_Num"); }
void Inventory::Buy_Cancel() { notBuilt("Inventory::Buy_Cancel"); }
