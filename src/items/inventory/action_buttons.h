// The buttons below the list. Which of them show depends on the mode, the unit and the item.
#pragma once
#include "engine/engine.h"

struct InventoryButtons {
    Ref<Object> Button_Equip, Button_UnEquip, Button_Read, Button_ChangeItemName, Button_ComponentUpgrade;
    Ref<Button> Button_Use;
    Ref<Object> Button_Destroy;            // scraps a single piece
    Ref<Object> Button_Destroy_Real;       // throws away; offers to scrap everything when held
    Ref<Object> Button_Loot, Button_LootALL, Button_Steal, Button_StealALL, Button_Sell, Button_Buy;
    Ref<Object> Button_MarkFav, Button_UnmarkFav;
    Ref<Object> Button_Broken, Button_Repair, Button_Repair_CAN_NOT;
    Ref<Object> TransferButton, TransferButton2;   // to the companion, and back from him
    Ref<Object> Safe_DepositButton, Safe_TakeOutButton;
    Ref<Button> BuyButton;
    Ref<Label> BuyButtonText;
};
