// Inventory: the bag screen, for the player's own things, loot, trade, a companion's bag and the safe.
//
// Whatever adds or removes items ends in Renew(): the unit's gear is applied, the list is built anew, and the row at the old place
// is selected. A question about an item asks Selected() again before it acts: the bag may have changed meanwhile.
#pragma once
#include "engine/engine.h"
#include "items/inventory/action_buttons.h"
#include "items/inventory/enhancing.h"
#include "items/inventory/equipping.h"
#include "items/inventory/item_actions.h"
#include "items/inventory/item_detail.h"
#include "items/inventory/item_list.h"
#include "items/inventory/trading.h"
#include "items/inventory/upgrading.h"

class Inventory : public Behaviour, public InventoryList, public InventoryDetail, public InventoryButtons, public InventoryEquipping,
                  public InventoryTrading, public InventoryActions, public InventoryEnhancing, public InventoryUpgrading {
public:
    // item_list.cpp
    void Activate(Ref<Unit> ThisUnit, InventoryMOD ThisMOD);
    void Conclude();                       // what is worn has changed: the list keeps its order
    void Renew();
    Shared<Item> Selected() const;         // none when it has left the bag
    void CloseWindows();                   // all that ask about the selected item
    void Update_Displayers();
    void OnItemClick(Ref<ItemDisplayer> ID);
    void SelectThisID(Ref<ItemDisplayer> ID);
    void On_Up();
    void On_Down();
    void On_Left();                        // the tab before, and the next one
    void On_Right();
    void OnSortButtonClick_Newest();
    void OnSortButtonClick_Equiped();
    void OnSortButtonClick_Weapon();
    void OnSortButtonClick_Outfit();
    void OnSortButtonClick_Helmat();
    void OnSortButtonClick_Trinket();
    void OnSortButtonClick_Food();
    void OnSortButtonClick_Consumable();
    void OnSortButtonClick_Ammo();
    void OnSortButtonClick_Others();
    void OnSearchButtonClick();
    void Inv_Reset_Vet_Position();
    void DisplayWater();
    void UpdateBars();

    // action_buttons.cpp
    void Button_Check();
    void Press_Deed();                     // the golden one, with the keyboard

    // item_detail.cpp: the texts that describe an item
    void Show_This_ID_Detail(Ref<ItemDisplayer> ID);
    std::string GiveMeArmorDetail(Shared<Item> Target);
    std::string GiveMeWeaponDetail(Shared<Item> Target);
    std::string GiveMeTrinketDetail_1(Shared<Item> Target);
    std::string GiveMeTrinketDetail_XTB(Shared<Item> Target);
    std::string GiveMeTrinketDetail_Prefix(Shared<Item> Target);
    std::string GiveMeItemSpeciality(Shared<Item> Target);

    // item_rows.cpp
    void UpdateItemImage();
    void ScaleUpItemImage();

    // enhancing.cpp
    void EnhanceButtonCheck();
    void Open_EnhanceUI();
    void UpdateChanceAndPrice();
    void EnhanceButtonCheck_Real();
    void Enhance();
    void Close_EnhnaceUI();
    void DisplayEnhanceResult();
    void RepairButtonCheck();
    void Repair();

    // equipping.cpp
    void Equip();
    void Unequip();
    void MarkFav();
    void UnmarkFav();
    void Equip_Ask_WeaponSlot();
    void Update_WeaponSlot_Asker();
    void Equip_WeaponSlot0();
    void Equip_WeaponSlot1();
    void Equip_ThrowingWeapon();
    void Equip_Helmat();
    void Equip_Outfit();
    void Equip_Shield();
    void Equip_Ask_TrinketSlot();
    void Update_TrinketSlot_Asker();
    void Equip_TrinketSlot0();
    void Equip_TrinketSlot1();
    void Equip_TrinketSlot2();
    void Open_New_TrinketEquipSystem(Shared<Item> NewOne);
    void New_TrinketSlot1();
    void New_TrinketSlot2();
    void New_TrinketSlot3();
    void Next_TrinketSlot(int By);
    void Update_NewTrinketSlot();
    void TES_ButtonCheck();
    void TES_Really_Equip();
    void Close_New_TrinketEquipSystem();
    void Open_CompareInterface(Shared<Item> CurrentOne, Shared<Item> NewOne);
    void Compare_Equip();
    void Close_CompareInterface();

    // trading.cpp
    void Loot();
    void LootALL();
    void Sell();
    void ReallySell();
    void Calculate_Stack_TotalSell_Price();
    void On_Num_Change_Sell();
    void ReallySell_Via_Num();
    void Sell_Cancel();
    void Buy();
    void ReallyBuy();
    void Calculate_Stack_TotalBuy_Price();
    void On_Num_Change_Buy();
    void ReallyBuy_Via_Num();
    void Buy_Cancel();

    // item_actions.cpp
    bool MayChangeNow();                   // else it says why not: what is lost for good must be saved at once
    void Use();
    void EditName();
    void OnNameEditDone();
    void Confirm_ChangeName();
    void NameEditCancel();
    void Identify();
    void TransferToCurrentCompanion();
    void TransferToPlayer();
    void TransferToSafe();
    void OpenTransferNumGetter(Ref<Unit> Target);
    void On_TransferNum_Change();
    void OnYesTransfer();
    void Destroy();
    void Yes_Destroy(bool Inform);
    void No_NVM();
    void Destroy_Real();
    void Yes_Destroy2();
    void Destroy_Hold();
    void Destroy_Up();
    Routine DestroyHoldLoop();
    void Show_NewDestroyOption();
    void Yes_Destroy_ALL();
    void DisassembleThisItme(Shared<Item> Target, bool Inform);

    // upgrading.cpp
    void Open_UpgradeUI();
    void Upgrade();
    void UpdateNewName();
    void Close_UpgradeUI();

    // documents.cpp
    void OpenDocumentUI();
};
