// The detail pane: name, picture and description of the selected item.
#pragma once
#include "engine/engine.h"

class ItemImageDisplayer;

struct InventoryDetail {
    Ref<Label> DD_Item_Name, DD_Item_Detail;
    Ref<Widget> DD_Item_Name_RT;
    Ref<ScrollView> MySR_Detail;
    Ref<ItemImageDisplayer> MyIID;
    Ref<Object> ScalePivot;

    // an item that nobody has looked at closely
    Ref<Object> Question_Mark;
    Ref<Label> QM;
    Ref<Object> Button_Identify;
};
