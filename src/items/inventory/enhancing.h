// Making gear better for water, and repairing it with a kit.
#pragma once
#include "engine/engine.h"

class Item;

bool canBeRepaired(const Item& item);   // a piece stands only so many repairs

struct InventoryEnhancing {
    float Registered_Chance = 0;        // percent
    float Registered_Price = 0;         // water
    bool EnhanceSuccess = false;
    bool WaitingForSaving = false;      // the result is being saved: the window stays, nothing new starts

    Ref<Button> EnhanceButton;          // opens the window
    Ref<Button> EnhanceButton_Real;     // pays and tries
    Ref<Object> EnhanceUI, Upgrade_Effect_Simple, FailEffect;
    Ref<Label> EnhanceItemNameDisplayer, EnhanceChance, EnhancePrice;
    Color NotEnoughColor;

    Shared<Item> Found_Repair_Kit;
    Ref<Button> RepairButtonObject;
    Ref<Object> RepairButtonText_Available, RepairButtonText_NoRK;
};
