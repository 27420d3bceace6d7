// Buying and selling, and taking things from others.
#pragma once
#include "engine/engine.h"

class Item;

struct InventoryTrading {
    float CurrentSaleRatio = 0;                 // a discount on everything, when above 0
    std::vector<Sound> BaterSounds;
    std::vector<Shared<Item>> Items_To_Steal;

    Ref<Object> Sell_PopUp, Buy_PopUp;          // for single pieces
    Ref<Label> Sell_Text, Buy_Text;
    Ref<Toggle> FastSellTogger;                 // sells without asking

    // part of a stack
    int Current_Sell_StackNum = 0, Current_Buy_StackNum = 0;
    Ref<Object> Num_Interface_Sell, Num_Interface_Buy;
    Ref<InputField> StackNum_Inputter_Sell, StackNum_Inputter_Buy;
    Ref<Label> Final_Price_Sell, Final_Price_Buy;
    Ref<Button> StackBuyButton;
};
