#include "engine/core/not_built.h"
#include "items/item_database.h"

void ItemDataManager::Add_Random_Item(Ref<Unit> Target) { notBuilt("ItemDataManager::Add_Random_Item"); }
Shared<Item> ItemDataManager::GenerateOneRandomItemForLootBox(int Level_, bool FinalReward) { return notBuilt("ItemDataManager::GenerateOneRandomItemForLootBox"); }
Shared<Item> ItemDataManager::Give_One_Gear(Ref<Unit> C, int Level) { return notBuilt("ItemDataManager::Give_One_Gear"); }
void ItemDataManager::DoggyGiveRandomItemToPlayer() { notBuilt("ItemDataManager::DoggyGiveRandomItemToPlayer"); }
void ItemDataManager::GiveRandomItemToPlayer_ButNoFood() { notBuilt("ItemDataManager::GiveRandomItemToPlayer_ButNoFood"); }
void ItemDataManager::GiveRandomComponent() { notBuilt("ItemDataManager::GiveRandomComponent"); }
void ItemDataManager::UnearthGiveRandomTrinketToPlayer() { notBuilt("ItemDataManager::UnearthGiveRandomTrinketToPlayer"); }
void ItemDataManager::DororeZod_AssassinTool_Given() { notBuilt("ItemDataManager::DororeZod_AssassinTool_Given"); }
void ItemDataManager::Steve_Shotgun_Given() { notBuilt("ItemDataManager::Steve_Shotgun_Given"); }
void ItemDataManager::Mask_Given() { notBuilt("ItemDataManager::Mask_Given"); }
