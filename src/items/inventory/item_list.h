// The list of the bag screen: whose things it shows, which of them, and the selected one.
#pragma once
#include "engine/engine.h"
#include "items/inventory/inventory_enums.h"

class Inventory;
class Item;
class ItemDisplayer;
class Portrait;
class SV_Optimizer;
class Unit;

struct InventoryList {
    Ref<Object> Panel;                                     // the bag itself; comparisons and questions take its place
    Ref<Unit> Current_Inventory_Unit;
    InventoryMOD Current_MOD{};
    InvSortType Current_Inventory_SortType{};
    bool Depositing = false;                               // opened from the base's safe

    std::vector<Shared<Item>> Item_List_To_Display;
    std::vector<Ref<ItemDisplayer>> Item_Displayers_To_Use;   // the rows, in the same order
    Ref<ItemDisplayer> Currently_Selected_ID;
    Shared<Item> Current_Focused_Item;                     // outlives a rebuild, so that the same item stays selected
    int Current_Index = 0;
    bool PleaseSelectNumber0 = false;                      // the next build starts at the top

    Ref<Object> Origin_ItemDisplayer_GameObject, TheLine;  // what rows and the lines between them are copied from
    Ref<Object> Add_Items_Here;
    Ref<SV_Optimizer> SVO;
    Ref<InputField> SearchField;
    Ref<Object> NothingListed;                             // instead of rows
    Ref<Object> SearchRow, GoodsTitle;                     // the field with its button; nobody searches a merchant's goods
    Color SelectColor;

    std::vector<Ref<Picture>> ALL_SortButtonImages;
    Ref<Picture> SortButtonImage_Newest, SortButtonImage_Equiped, SortButtonImage_Weapon, SortButtonImage_Outfit, SortButtonImage_Helmat;
    Ref<Picture> SortButtonImage_Trinket, SortButtonImage_Food, SortButtonImage_Consumable, SortButtonImage_Ammo, SortButtonImage_Others;

    Ref<Portrait> Owner;                                   // whose bag it is, when it isn't the player's

    // the player's condition, beside the list
    Ref<Label> Water_Display, CarryWeightDisplay;
    Ref<Object> InvCharStatDisplayer, ConviPanel;
    Ref<Picture> CurrentHPBar, CurrentHungerBar, CurrentThirstBar;
    Ref<Label> HP_Detail, Hunger_Detail, Thirst_Detail;

    // short notices that the actions switch on
    Ref<Object> InvOverSign, ItemLevelIsTooHigh, CanNotInCombatMessage, Nothing_To_Steal;
};

void showTab(Inventory& bag, InvSortType sort);   // alone of all in its colour, until a search dims it
