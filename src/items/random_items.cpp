#include "engine/core/not_built.h"
#include "items/item_database.h"

Shared<Item> ItemDataManager::Give_Random_Weapon(Ref<Unit> Target) { return notBuilt("ItemDataManager::Give_Random_Weapon"); }
Shared<Item> ItemDataManager::Give_Random_Helmat(Ref<Unit> Target) { return notBuilt("ItemDataManager::Give_Random_Helmat"); }
Shared<Item> ItemDataManager::Give_Random_Outfit(Ref<Unit> Target) { return notBuilt("ItemDataManager::Give_Random_Outfit"); }
Shared<Item> ItemDataManager::Give_Random_Trinket(Ref<Unit> Target) { return notBuilt("ItemDataManager::Give_Random_Trinket"); }
Shared<Item> ItemDataManager::Give_Random_ThrowingWeapon(Ref<Unit> Target) { return notBuilt("ItemDataManager::Give_Random_ThrowingWeapon"); }
Shared<Item> ItemDataManager::Give_Random_Ammo(Ref<Unit> ThisNPC) { return notBuilt("ItemDataManager::Give_Random_Ammo"); }
Shared<Item> ItemDataManager::Give_Random_Food(Ref<Unit> Target) { return notBuilt("ItemDataManager::Give_Random_Food"); }
Shared<Item> ItemDataManager::Give_Random_Gear(Ref<Unit> Target) { return notBuilt("ItemDataManager::Give_Random_Gear"); }
Shared<Item> ItemDataManager::Give_Material(Ref<Unit> Target) { return notBuilt("ItemDataManager::Give_Material"); }
Shared<Item> ItemDataManager::Give_Component(Ref<Unit> Target) { return notBuilt("ItemDataManager::Give_Component"); }
Shared<Item> ItemDataManager::Give_Medicine(Ref<Unit> Target) { return notBuilt("ItemDataManager::Give_Medicine"); }
Shared<Item> ItemDataManager::Give_Document(Ref<Unit> Target) { return notBuilt("ItemDataManager::Give_Document"); }
Shared<Item> ItemDataManager::Give_RepairKit(Ref<Unit> Target) { return notBuilt("ItemDataManager::Give_RepairKit"); }
Shared<Item> ItemDataManager::Give_MedKit(Ref<Unit> Target) { return notBuilt("ItemDataManager::Give_MedKit"); }
Shared<Item> ItemDataManager::Give_BluePrint(Ref<Unit> Target) { return notBuilt("ItemDataManager::Give_BluePrint"); }
