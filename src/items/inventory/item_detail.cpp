#include "engine/core/not_built.h"
#include "items/inventory/inventory.h"

void Inventory::Show_This_ID_Detail(Ref<ItemDisplayer> ID) { notBuilt("Inventory::Show_This_ID_Detail"); }
std::string Inventory::GiveMeArmorDetail(Shared<Item> Target) { return notBuilt("Inventory::GiveMeArmorDetail"); }
std::string Inventory::GiveMeWeaponDetail(Shared<Item> Target) { return notBuilt("Inventory::GiveMeWeaponDetail"); }
std::string Inventory::GiveMeTrinketDetail_1(Shared<Item> Target) { return notBuilt("Inventory::GiveMeTrinketDetail_1"); }
std::string Inventory::GiveMeTrinketDetail_XTB(Shared<Item> Target) { return notBuilt("Inventory::GiveMeTrinketDetail_XTB"); }
std::string Inventory::GiveMeTrinketDetail_Prefix(Shared<Item> Target) { return notBuilt("Inventory::GiveMeTrinketDetail_Prefix"); }
std::string Inventory::GiveMeItemSpeciality(Shared<Item> Target) { return notBuilt("Inventory::GiveMeItemSpeciality"); }
