// Building components into gear.
#pragma once
#include "engine/engine.h"

class Item;

struct InventoryUpgrading {
    Shared<Item> Current_Component_ToUse, Current_Upgrade_Target;
    Ref<Object> Upgrade_Interface, Upgrade_Effect, Upgrade_Effect_Chaos;
    Ref<Label> ComponentTargetDisplayer, UpgradeTargetDisplayer;
    Ref<Button> UpgradeButton;

    // the panel's verdict, one at a time
    Ref<Object> Ready_Message, NoItem_Message, TypeMissMatch_Message, LevelMissMatch_Message, Max_Message, Completed_Message;
};
