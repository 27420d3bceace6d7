#include "engine/core/not_built.h"
#include "items/inventory/inventory.h"

void Inventory::Activate(Ref<Unit> ThisUnit, InventoryMOD ThisMOD) { notBuilt("Inventory::Activate"); }
void Inventory::Conclude() { notBuilt("Inventory::Conclude"); }
void Inventory::Update_Displayers() { notBuilt("Inventory::Update_Displayers"); }
void Inventory::OnItemClick(Ref<ItemDisplayer> ID) { notBuilt("Inventory::OnItemClick"); }
void Inventory::SelectThisID(Ref<ItemDisplayer> ID) { notBuilt("Inventory::SelectThisID"); }
void Inventory::On_Up() { notBuilt("Inventory::On_Up"); }
void Inventory::On_Down() { notBuilt("Inventory::On_Down"); }
void Inventory::OnSortButtonClick_Newest() { notBuilt("Inventory::OnSortButtonClick_Newest"); }
void Inventory::OnSortButtonClick_Equiped() { notBuilt("Inventory::OnSortButtonClick_Equiped"); }
void Inventory::OnSortButtonClick_Weapon() { notBuilt("Inventory::OnSortButtonClick_Weapon"); }
void Inventory::OnSortButtonClick_Outfit() { notBuilt("Inventory::OnSortButtonClick_Outfit"); }
void Inventory::OnSortButtonClick_Helmat() { notBuilt("Inventory::OnSortButtonClick_Helmat"); }
void Inventory::OnSortButtonClick_Trinket() { notBuilt("Inventory::OnSortButtonClick_Trinket"); }
void Inventory::OnSortButtonClick_Food() { notBuilt("Inventory::OnSortButtonClick_Food"); }
void Inventory::OnSortButtonClick_Consumable() { notBuilt("Inventory::OnSortButtonClick_Consumable"); }
void Inventory::OnSortButtonClick_Ammo() { notBuilt("Inventory::OnSortButtonClick_Ammo"); }
void Inventory::OnSortButtonClick_Others() { notBuilt("Inventory::OnSortButtonClick_Others"); }
void Inventory::OnSearchButtonClick() { notBuilt("Inventory::OnSearchButtonClick"); }
void Inventory::Inv_Reset_Vet_Position() { notBuilt("Inventory::Inv_Reset_Vet_Position"); }
void Inventory::DisplayWater() { notBuilt("Inventory::DisplayWater"); }
void Inventory::UpdateBars() { notBuilt("Inventory::UpdateBars"); }
