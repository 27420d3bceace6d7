#include "engine/core/not_built.h"
#include "items/item_database.h"
#include "items/prefixes.h"

void ItemDataManager::EnchantThisItem(Shared<Item> TargetItem, Ref<Unit> TargetUnit, PrefixClass DirectedPrefixClass, float RarityModifier) { notBuilt("ItemDataManager::EnchantThisItem"); }
void ItemDataManager::EnchantThisNPC_Inv(Ref<Unit> ThisNPC) { notBuilt("ItemDataManager::EnchantThisNPC_Inv"); }
void PrefixData::Apply(Ref<Unit> Target, PrefixClass PC) { notBuilt("PrefixData::Apply"); }
std::string PrefixData::Give_Me_Desc(PrefixClass PC) { return notBuilt("PrefixData::Give_Me_Desc"); }
void PrefixDataManager::Update_Prefix_List() { notBuilt("PrefixDataManager::Update_Prefix_List"); }
