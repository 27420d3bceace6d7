// CraftPanel: the list of recipes, what the selected one needs, and the making of it.
#pragma once
#include "engine/engine.h"
#include "items/crafting/workbench.h"

class ItemDisplayer;
class ItemImageDisplayer;
class SV_Optimizer;

// The order in which recipes are listed, or which of them are.
enum class CraftSortType { ALL, Can_Craft, High_Level, High_Value, Favorite };

class CraftPanel : public Behaviour {
public:
    // what there is to make
    WorkbenchType Current_WorkbenchType{};
    std::vector<Shared<Item>> ItemsToDisplay;     // handed in by whoever opens the panel
    std::vector<Shared<Item>> LoadedItems;        // filtered and sorted
    CraftSortType CurrentSortType{};
    Ref<Dropdown> MyDropdown;

    // the list
    std::vector<Ref<ItemDisplayer>> IDs_To_Use;
    Ref<ItemDisplayer> Selected_ID;
    Shared<Item> Selected_Item;                   // outlives a rebuild of the list
    int Current_Index = 0;
    Ref<Object> ItemListTransform, ItemDisplayerOrigin, TheLine;
    Ref<SV_Optimizer> MySVO, SVO;
    Ref<Object> NoItemToCraft;
    Color NormalColor_CanCraft, SelectedColor_CanCraft;
    Routine CR_AutoScroll;

    // the selected recipe
    Ref<Label> ItemNameDisplayer, DetailDisplayer;
    Ref<ScrollView> DetailSR;
    Ref<ItemImageDisplayer> IID;
    Ref<Button> CraftButton, FavoriteButton, UnFavoriteButton;
    Ref<Object> MakeWord, CookWord;               // on the button

    // craft_panel.cpp
    void Open(WorkbenchType kind, std::vector<Shared<Item>> recipes);   // afresh, for whoever uses a building
    void Initialize();
    void Activate();
    bool ClickThisItem(Shared<Item> ThisItem);
    void OnDropDownChange();
    void On_Up();
    void On_Down();
    void Fav();
    void UnFav();
    void WaitandScroll();
    void WaitandScroll_3x();

    // crafting.cpp: the selected recipe
    void OnItemClick(Ref<ItemDisplayer> This_ID);
    void Craft();

    // kept, and used by nothing
    Color NormalColor_CanNotCraft, SelectedColor_CanNotCraft;

private:
    Routine RefreshLater();
    Routine ScrollUntilShown();
};
