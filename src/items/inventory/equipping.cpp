#include "engine/core/not_built.h"
#include "items/inventory/inventory.h"

void Inventory::Equip() { notBuilt("Inventory::Equip"); }
void Inventory::Unequip() { notBuilt("Inventory::Unequip"); }
void Inventory::MarkFav() { notBuilt("Inventory::MarkFav"); }
void Inventory::UnmarkFav() { notBuilt("Inventory::UnmarkFav"); }
void Inventory::Equip_Ask_WeaponSlot() { notBuilt("Inventory::Equip_Ask_WeaponSlot"); }
void Inventory::Update_WeaponSlot_Asker() { notBuilt("Inventory::Update_WeaponSlot_Asker"); }
void Inventory::Equip_WeaponSlot0() { notBuilt("Inventory::Equip_WeaponSlot0"); }
void Inventory::Equip_WeaponSlot1() { notBuilt("Inventory::Equip_WeaponSlot1"); }
void Inventory::Equip_ThrowingWeapon() { notBuilt("Inventory::Equip_ThrowingWeapon"); }
void Inventory::Equip_Helmat() { notBuilt("Inventory::Equip_Helmat"); }
void Inventory::Equip_Outfit() { notBuilt("Inventory::Equip_Outfit"); }
void Inventory::Equip_Shield() { notBuilt("Inventory::Equip_Shield"); }
void Inventory::Equip_Ask_TrinketSlot() { notBuilt("Inventory::Equip_Ask_TrinketSlot"); }
void Inventory::Update_TrinketSlot_Asker() { notBuilt("Inventory::Update_TrinketSlot_Asker"); }
void Inventory::Equip_TrinketSlot0() { notBuilt("Inventory::Equip_TrinketSlot0"); }
void Inventory::Equip_TrinketSlot1() { notBuilt("Inventory::Equip_TrinketSlot1"); }
void Inventory::Equip_TrinketSlot2() { notBuilt("Inventory::Equip_TrinketSlot2"); }
void Inventory::Open_New_TrinketEquipSystem(Shared<Item> NewOne) { notBuilt("Inventory::Open_New_TrinketEquipSystem"); }
void Inventory::New_TrinketSlot1() { notBuilt("Inventory::New_TrinketSlot1"); }
void Inventory::New_TrinketSlot2() { notBuilt("Inventory::New_TrinketSlot2"); }
void Inventory::New_TrinketSlot3() { notBuilt("Inventory::New_TrinketSlot3"); }
void Inventory::Update_NewTrinketSlot() { notBuilt("Inventory::Update_NewTrinketSlot"); }
void Inventory::TES_ButtonCheck() { notBuilt("Inventory::TES_ButtonCheck"); }
void Inventory::TES_Really_Equip() { notBuilt("Inventory::TES_Really_Equip"); }
void Inventory::Close_New_TrinketEquipSystem() { notBuilt("Inventory::Close_New_TrinketEquipSystem"); }
void Inventory::Open_CompareInterface(Shared<Item> CurrentOne, Shared<Item> NewOne) { notBuilt("Inventory::Open_CompareInterface"); }
void Inventory::Compare_Equip() { notBuilt("Inventory::Compare_Equip"); }
void Inventory::Close_CompareInterface() { notBuilt("Inventory::Close_CompareInterface"); }
