#include "engine/core/not_built.h"
#include "items/item_database.h"

void ItemDataManager::InformItemGain(Shared<Item> ItemToDisplay, Sound InformSound) { notBuilt("ItemDataManager::InformItemGain"); }
void ItemDataManager::InformItemGain_Queue(Shared<Item> ItemToDisplay) { notBuilt("ItemDataManager::InformItemGain_Queue"); }
void ItemDataManager::OnCloseInformPopUp() { notBuilt("ItemDataManager::OnCloseInformPopUp"); }
void ItemDataManager::Gainitem_Player(Shared<Item> TargetItem, Sound GainSound) { notBuilt("ItemDataManager::Gainitem_Player"); }
void ItemDataManager::DoNothing() { notBuilt("ItemDataManager::DoNothing"); }
void ItemDataManager::Test() { notBuilt("ItemDataManager::Test"); }
