// What is declared in this folder and waits to be built. Building an operation takes its line away from here.
#include "engine/core/not_built.h"
#include "items/inventory/inventory.h"
#include "items/inventory/inventory_menu.h"
#include "items/inventory/item_rows.h"
#include "items/inventory/reward_chests.h"
#include "ui/ui_manager.h"

// The bodies here share one pattern: each hands its own qualified name to notBuilt and does
// nothing else itself. Arguments are ignored and no member is read or written, so a caller must
// not count on any state having changed afterwards. The string is plain text that the compiler
// doesn't compare with the function around it, so renaming a method means changing the name in
// both places, or the report points to the wrong operation.
void Inventory::Activate(Ref<Unit> ThisUnit, InventoryMOD ThisMOD) { notBuilt("Inventory::Activate"); }
void Inventory::Conclude() { notBuilt("Inventory::Conclude"); }
void Inventory::Update_Displayers() { notBuilt("Inventory::Update_Displayers"); }
// The clicked row comes in as an argument but isn't stored, so nothing here makes it the current
// selection for methods that take no argument.
void Inventory::OnItemClick(Ref<ItemDisplayer> ID) { notBuilt("Inventory::OnItemClick"); }
void Inventory::SelectThisID(Ref<ItemDisplayer> ID) { notBuilt("Inventory::SelectThisID"); }
void Inventory::On_Up() { notBuilt("Inventory::On_Up"); }
void Inventory::On_Down() { notBuilt("Inventory::On_Down"); }
// Each sort button has its own parameterless method, so the criterion lies in which method is
// called, not in a value passed along. A shared sorting routine would need each of these ten to
// pass it a criterion.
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
void Inventory::Button_Check() { notBuilt("Inventory::Button_Check"); }
void Inventory::Show_This_ID_Detail(Ref<ItemDisplayer> ID) { notBuilt("Inventory::Show_This_ID_Detail"); }
// This and the next five must return text. notBuilt's result is returned directly and so has to
// convert to std::string; the void methods call the same function and drop that result. If its
// return type is changed, these six are the lines that stop compiling.
std::string Inventory::GiveMeArmorDetail(Shared<Item> Target) { return notBuilt("Inventory::GiveMeArmorDetail"); }
std::string Inventory::GiveMeWeaponDetail(Shared<Item> Target) { return notBuilt("Inventory::GiveMeWeaponDetail"); }
std::string Inventory::GiveMeTrinketDetail_1(Shared<Item> Target) { return notBuilt("Inventory::GiveMeTrinketDetail_1"); }
std::string Inventory::GiveMeTrinketDetail_XTB(Shared<Item> Target) { return notBuilt("Inventory::GiveMeTrinketDetail_XTB"); }
std::string Inventory::GiveMeTrinketDetail_Prefix(Shared<Item> Target) { return notBuilt("Inventory::GiveMeTrinketDetail_Prefix"); }
std::string Inventory::GiveMeItemSpeciality(Shared<Item> Target) { return notBuilt("Inventory::GiveMeItemSpeciality"); }
void Inventory::UpdateItemImage() { notBuilt("Inventory::UpdateItemImage"); }
void Inventory::ScaleUpItemImage() { notBuilt("Inventory::ScaleUpItemImage"); }
void Inventory::EnhanceButtonCheck() { notBuilt("Inventory::EnhanceButtonCheck"); }
void Inventory::Open_EnhanceUI() { notBuilt("Inventory::Open_EnhanceUI"); }
void Inventory::UpdateChanceAndPrice() { notBuilt("Inventory::UpdateChanceAndPrice"); }
void Inventory::EnhanceButtonCheck_Real() { notBuilt("Inventory::EnhanceButtonCheck_Real"); }
void Inventory::Enhance() { notBuilt("Inventory::Enhance"); }
// The spelling has to follow the declaration in the class. A member defined outside its class
// under a corrected name doesn't compile until the header, this definition and the callers are
// changed together.
void Inventory::Close_EnhnaceUI() { notBuilt("Inventory::Close_EnhnaceUI"); }
void Inventory::DisplayEnhanceResult() { notBuilt("Inventory::DisplayEnhanceResult"); }
void Inventory::RepairButtonCheck() { notBuilt("Inventory::RepairButtonCheck"); }
void Inventory::Repair() { notBuilt("Inventory::Repair"); }
// No item is passed in, so a real body has to get the piece from elsewhere. Upgrade() in
// upgrading.cpp takes it from Selected() and stops when that is null, which can happen here in the
// same way.
void Inventory::Equip() { notBuilt("Inventory::Equip"); }
void Inventory::Unequip() { notBuilt("Inventory::Unequip"); }
void Inventory::MarkFav() { notBuilt("Inventory::MarkFav"); }
void Inventory::UnmarkFav() { notBuilt("Inventory::UnmarkFav"); }
void Inventory::Equip_Ask_WeaponSlot() { notBuilt("Inventory::Equip_Ask_WeaponSlot"); }
void Inventory::Update_WeaponSlot_Asker() { notBuilt("Inventory::Update_WeaponSlot_Asker"); }
// The slot number is part of the name. The two weapon slots count from 0, so there is a
// WeaponSlot0 and a WeaponSlot1 but no WeaponSlot2.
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
// These three count from 1 to 3, while Equip_TrinketSlot0 to Equip_TrinketSlot2 count from 0 to 2.
// The same digit therefore stands at a different place in the two series: 1 is the first name here
// and the second one there.
void Inventory::New_TrinketSlot1() { notBuilt("Inventory::New_TrinketSlot1"); }
void Inventory::New_TrinketSlot2() { notBuilt("Inventory::New_TrinketSlot2"); }
void Inventory::New_TrinketSlot3() { notBuilt("Inventory::New_TrinketSlot3"); }
void Inventory::Update_NewTrinketSlot() { notBuilt("Inventory::Update_NewTrinketSlot"); }
void Inventory::TES_ButtonCheck() { notBuilt("Inventory::TES_ButtonCheck"); }
void Inventory::TES_Really_Equip() { notBuilt("Inventory::TES_Really_Equip"); }
void Inventory::Close_New_TrinketEquipSystem() { notBuilt("Inventory::Close_New_TrinketEquipSystem"); }
// Both arguments have the same type, so a call with the two swapped still compiles. The current
// piece comes first, the new one second.
void Inventory::Open_CompareInterface(Shared<Item> CurrentOne, Shared<Item> NewOne) { notBuilt("Inventory::Open_CompareInterface"); }
void Inventory::Compare_Equip() { notBuilt("Inventory::Compare_Equip"); }
void Inventory::Close_CompareInterface() { notBuilt("Inventory::Close_CompareInterface"); }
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
// The buying methods mirror the selling ones name for name, but nothing is shared between the two
// sets: a change to one doesn't reach the other.
void Inventory::Calculate_Stack_TotalBuy_Price() { notBuilt("Inventory::Calculate_Stack_TotalBuy_Price"); }
void Inventory::On_Num_Change_Buy() { notBuilt("Inventory::On_Num_Change_Buy"); }
void Inventory::ReallyBuy_Via_Num() { notBuilt("Inventory::ReallyBuy_Via_Num"); }
void Inventory::Buy_Cancel() { notBuilt("Inventory::Buy_Cancel"); }
void Inventory::Use() { notBuilt("Inventory::Use"); }
void Inventory::EditName() { notBuilt("Inventory::EditName"); }
void Inventory::OnNameEditDone() { notBuilt("Inventory::OnNameEditDone"); }
void Inventory::Confirm_ChangeName() { notBuilt("Inventory::Confirm_ChangeName"); }
void Inventory::NameEditCancel() { notBuilt("Inventory::NameEditCancel"); }
void Inventory::Identify() { notBuilt("Inventory::Identify"); }
void Inventory::TransferToCurrentCompanion() { notBuilt("Inventory::TransferToCurrentCompanion"); }
void Inventory::TransferToPlayer() { notBuilt("Inventory::TransferToPlayer"); }
void Inventory::TransferToSafe() { notBuilt("Inventory::TransferToSafe"); }
// The receiving unit is passed in here, but OnYesTransfer takes no argument. A real body has to
// keep Target somewhere until the player confirms, since the parameter is gone once this method
// returns.
void Inventory::OpenTransferNumGetter(Ref<Unit> Target) { notBuilt("Inventory::OpenTransferNumGetter"); }
void Inventory::On_TransferNum_Change() { notBuilt("Inventory::On_TransferNum_Change"); }
void Inventory::OnYesTransfer() { notBuilt("Inventory::OnYesTransfer"); }
void Inventory::Destroy() { notBuilt("Inventory::Destroy"); }
// Inform has no influence yet: true and false take the same path.
void Inventory::Yes_Destroy(bool Inform) { notBuilt("Inventory::Yes_Destroy"); }
void Inventory::No_NVM() { notBuilt("Inventory::No_NVM"); }
void Inventory::Destroy_Real() { notBuilt("Inventory::Destroy_Real"); }
void Inventory::Yes_Destroy2() { notBuilt("Inventory::Yes_Destroy2"); }
void Inventory::Destroy_Hold() { notBuilt("Inventory::Destroy_Hold"); }
void Inventory::Destroy_Up() { notBuilt("Inventory::Destroy_Up"); }
// The co_return is what makes this a coroutine. Without it the body would be an ordinary function
// that has to return a Routine, and it has none to give. Whether notBuilt runs at the call or only
// when the routine is first resumed is decided by Routine's promise type.
Routine Inventory::DestroyHoldLoop() { notBuilt("Inventory::DestroyHoldLoop"); co_return; }
void Inventory::Show_NewDestroyOption() { notBuilt("Inventory::Show_NewDestroyOption"); }
void Inventory::Yes_Destroy_ALL() { notBuilt("Inventory::Yes_Destroy_ALL"); }
void Inventory::DisassembleThisItme(Shared<Item> Target, bool Inform) { notBuilt("Inventory::DisassembleThisItme"); }
void Inventory::Open_UpgradeUI() { notBuilt("Inventory::Open_UpgradeUI"); }
void Inventory::Upgrade() { notBuilt("Inventory::Upgrade"); }
void Inventory::UpdateNewName() { notBuilt("Inventory::UpdateNewName"); }
void Inventory::Close_UpgradeUI() { notBuilt("Inventory::Close_UpgradeUI"); }
void Inventory::OpenDocumentUI() { notBuilt("Inventory::OpenDocumentUI"); }

// CompanionDisplayer, like the classes below it, has members of its own, so the class part of the
// string matters: a bare "OnClick" wouldn't tell whose method was reached.
void CompanionDisplayer::OnClick() { notBuilt("CompanionDisplayer::OnClick"); }

void ItemDisplayer::onVisible() { notBuilt("ItemDisplayer::onVisible"); }
void ItemDisplayer::onInvisible() { notBuilt("ItemDisplayer::onInvisible"); }
void ItemDisplayer::Display() { notBuilt("ItemDisplayer::Display"); }
// The two reports are separate methods, so the row's code has to choose between bag and craft
// panel before it calls; neither passes the call on to the other.
void ItemDisplayer::Report_To_Inventory() { notBuilt("ItemDisplayer::Report_To_Inventory"); }
void ItemDisplayer::Report_To_CraftPanel() { notBuilt("ItemDisplayer::Report_To_CraftPanel"); }

void ItemImageDisplayer::DisplayThisItem(Shared<Item> TheItem, Sex TheSex) { notBuilt("ItemImageDisplayer::DisplayThisItem"); }
// Inventory has a method of the same name further up. They are unrelated functions, and the class
// name in the string is what tells their reports apart.
void ItemImageDisplayer::ScaleUpItemImage() { notBuilt("ItemImageDisplayer::ScaleUpItemImage"); }

void Chest::InitializedBox() { notBuilt("Chest::InitializedBox"); }
void Chest::GiveMeAnotherItem() { notBuilt("Chest::GiveMeAnotherItem"); }
// Not to be confused with Inventory::Loot: building one leaves the other as it is.
void Chest::Loot() { notBuilt("Chest::Loot"); }
// A coroutine for the same reason as Inventory::DestroyHoldLoop. It takes This by value, so the
// parameter is copied into the coroutine's frame and remains valid across suspensions; a reference
// parameter would not keep the caller's object alive.
Routine Chest::WaitAndDisplayItemName(Shared<Item> This) { notBuilt("Chest::WaitAndDisplayItemName"); co_return; }
void Chest::DisplayThisLoot(Shared<Item> This) { notBuilt("Chest::DisplayThisLoot"); }
void Chest::Lock() { notBuilt("Chest::Lock"); }
void Chest::Unlock() { notBuilt("Chest::Unlock"); }

void MissionSuccessScreen::InitializeMSS() { notBuilt("MissionSuccessScreen::InitializeMSS"); }
void MissionSuccessScreen::ReDrop() { notBuilt("MissionSuccessScreen::ReDrop"); }
// This one and LockALLChest don't call Chest::Unlock or Chest::Lock. Building the chest's own pair
// therefore has no effect on these two.
void MissionSuccessScreen::UnlockALLChest() { notBuilt("MissionSuccessScreen::UnlockALLChest"); }
void MissionSuccessScreen::LockALLChest() { notBuilt("MissionSuccessScreen::LockALLChest"); }
void MissionSuccessScreen::ActivateLightFX(Vec3 Position) { notBuilt("MissionSuccessScreen::ActivateLightFX"); }
void MissionSuccessScreen::LootableCheck() { notBuilt("MissionSuccessScreen::LootableCheck"); }

// UIManager is declared in the ui folder, but C++ lets the members of a class be defined across
// several source files. These are the ones that deal with the bag, companions and documents.
void UIManager::Open_Inventory(Ref<Unit> ThisUnit, InventoryMOD ThisMOD) { notBuilt("UIManager::Open_Inventory"); }
// It doesn't go through Open_Inventory, so building that one alone doesn't open the player's bag
// from here.
void UIManager::Open_Player_Inventory() { notBuilt("UIManager::Open_Player_Inventory"); }
void UIManager::Close_Inventory() { notBuilt("UIManager::Close_Inventory"); }
void UIManager::Open_SortPanel() { notBuilt("UIManager::Open_SortPanel"); }
void UIManager::Close_SortPanel() { notBuilt("UIManager::Close_SortPanel"); }
void UIManager::UpdateInventoryWeightDisplay(Ref<Unit> ThisUnit) { notBuilt("UIManager::UpdateInventoryWeightDisplay"); }
void UIManager::Open_ItemNameEdit() { notBuilt("UIManager::Open_ItemNameEdit"); }
void UIManager::Open_CompanionMenu() { notBuilt("UIManager::Open_CompanionMenu"); }
void UIManager::Close_CompanionMenu() { notBuilt("UIManager::Close_CompanionMenu"); }
// The chosen displayer isn't remembered here, while the CurrentCD methods below take no argument.
// They depend on a real body storing the selection first.
void UIManager::ThisCompanionDisplayerIsSelected(Ref<CompanionDisplayer> ThisCD) { notBuilt("UIManager::ThisCompanionDisplayerIsSelected"); }
void UIManager::CheckCurrentCDRemainingPerkPoints() { notBuilt("UIManager::CheckCurrentCDRemainingPerkPoints"); }
void UIManager::SummonCurrentCD() { notBuilt("UIManager::SummonCurrentCD"); }
void UIManager::UnSummonCurrentCD() { notBuilt("UIManager::UnSummonCurrentCD"); }
void UIManager::Open_CurrentlySelectedCompanion_PerkList() { notBuilt("UIManager::Open_CurrentlySelectedCompanion_PerkList"); }
// Title and Content have the same type and can be swapped without an error from the compiler; the
// title comes first.
void UIManager::OpenDocument(Ref<StringData> Title, Ref<StringData> Content, float EXP) { notBuilt("UIManager::OpenDocument"); }
