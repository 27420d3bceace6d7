// What is declared in this folder and waits to be built. Building an operation takes its line away from here.
#include "engine/core/not_built.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/prefixes.h"

// What notBuilt returns has to convert to a number here, and to an item handle or a string further
// down, since each of these functions returns it directly. The name in quotes is plain text, which
// no compiler checks, so a renamed function needs its text changed by hand.
float Item::Give_Me_MyPrice(InventoryMOD MOD) { return notBuilt("Item::Give_Me_MyPrice"); }
float Item::Give_Me_EnhancePrice() { return notBuilt("Item::Give_Me_EnhancePrice"); }
float Item::Give_Me_EnhanceChance() { return notBuilt("Item::Give_Me_EnhanceChance"); }

void ItemDataManager::InformItemGain(Shared<Item> ItemToDisplay, Sound InformSound) { notBuilt("ItemDataManager::InformItemGain"); }
void ItemDataManager::InformItemGain_Queue(Shared<Item> ItemToDisplay) { notBuilt("ItemDataManager::InformItemGain_Queue"); }
void ItemDataManager::OnCloseInformPopUp() { notBuilt("ItemDataManager::OnCloseInformPopUp"); }
void ItemDataManager::Gainitem_Player(Shared<Item> TargetItem, Sound GainSound) { notBuilt("ItemDataManager::Gainitem_Player"); }
void ItemDataManager::DoNothing() { notBuilt("ItemDataManager::DoNothing"); }
void ItemDataManager::Test() { notBuilt("ItemDataManager::Test"); }
// giveGear calls this for a lucky piece just before it puts the piece into the bag, with
// PrefixClass::None and a modifier of 0. It returns nothing, so whatever a real body decides has
// to be written into TargetItem itself to reach the caller.
void ItemDataManager::EnchantThisItem(Shared<Item> TargetItem, Ref<Unit> TargetUnit, PrefixClass DirectedPrefixClass, float RarityModifier) { notBuilt("ItemDataManager::EnchantThisItem"); }
// Takes a unit and no item, so a real body has to find the pieces through the unit.
void ItemDataManager::EnchantThisNPC_Inv(Ref<Unit> ThisNPC) { notBuilt("ItemDataManager::EnchantThisNPC_Inv"); }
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
// Returns nothing, so a caller can't learn from the result what was given, or whether anything
// was.
void ItemDataManager::Add_Random_Item(Ref<Unit> Target) { notBuilt("ItemDataManager::Add_Random_Item"); }
// No unit is passed in, unlike with the givers, so the caller gets the item through the result
// alone. The level comes as an argument too, where findable in random_items.cpp asks the player's
// record.
Shared<Item> ItemDataManager::GenerateOneRandomItemForLootBox(int Level_, bool FinalReward) { return notBuilt("ItemDataManager::GenerateOneRandomItemForLootBox"); }
Shared<Item> ItemDataManager::Give_One_Gear(Ref<Unit> C, int Level) { return notBuilt("ItemDataManager::Give_One_Gear"); }
// From here to the end of the class nothing is passed in and nothing returned. A body has to find
// the receiver by itself.
void ItemDataManager::DoggyGiveRandomItemToPlayer() { notBuilt("ItemDataManager::DoggyGiveRandomItemToPlayer"); }
void ItemDataManager::GiveRandomItemToPlayer_ButNoFood() { notBuilt("ItemDataManager::GiveRandomItemToPlayer_ButNoFood"); }
void ItemDataManager::GiveRandomComponent() { notBuilt("ItemDataManager::GiveRandomComponent"); }
void ItemDataManager::UnearthGiveRandomTrinketToPlayer() { notBuilt("ItemDataManager::UnearthGiveRandomTrinketToPlayer"); }
void ItemDataManager::DororeZod_AssassinTool_Given() { notBuilt("ItemDataManager::DororeZod_AssassinTool_Given"); }
void ItemDataManager::Steve_Shotgun_Given() { notBuilt("ItemDataManager::Steve_Shotgun_Given"); }
void ItemDataManager::Mask_Given() { notBuilt("ItemDataManager::Mask_Given"); }

// The prefix class comes with each call, here and in the description below, so both have to be
// given the same one if the text is to match the effect.
void PrefixData::Apply(Ref<Unit> Target, PrefixClass PC) { notBuilt("PrefixData::Apply"); }
std::string PrefixData::Give_Me_Desc(PrefixClass PC) { return notBuilt("PrefixData::Give_Me_Desc"); }

void PrefixDataManager::Update_Prefix_List() { notBuilt("PrefixDataManager::Update_Prefix_List"); }
