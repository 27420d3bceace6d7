// The list of what can be made here.
#include "items/crafting/craft_panel.h"

#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "items/crafting/materials.h"
#include "items/inventory/item_rows.h"
#include "items/item.h"
#include "items/new_items.h"
#include "ui/audio/at_camera.h"
#include "ui/list_helpers.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"

#include <algorithm>

namespace {

// Lists the recipes of a workbench and keeps one of them selected. Open resets the order and the
// selection, takes the recipes and calls Activate, which sorts and filters a copy, builds one row
// per recipe and selects one through OnItemClick. A new order or a finished craft runs Activate
// again, while arrow keys and favourite marks work on the rows that are there. Rows are destroyed
// on each rebuild, so the selection survives through Selected_Item and is found again by its kind.
constexpr float level_of_legendary_dishes = 10;   // of the kitchen
constexpr float seconds_between_looks = 0.33f, seconds_to_settle = 0.5f;   // real ones

// Indexed by the dropdown's value, so its entries and this array must change together. The
// sequence differs from that of the enum.
constexpr CraftSortType offered_orders[] = {   // as the dropdown lists them
    CraftSortType::ALL, CraftSortType::Can_Craft, CraftSortType::Favorite, CraftSortType::High_Level, CraftSortType::High_Value};

// Highest first. Equal ones come in reversed order.
template <class Key> void sortDownward(std::vector<Shared<Item>>& items, Key key) {
    // Levels 3a, 5, 3b are first sorted to 3a, 3b, 5 and then turned round to 5, 3b, 3a.
    std::ranges::stable_sort(items, std::less{}, key);
    std::ranges::reverse(items);
}

void sort(std::vector<Shared<Item>>& recipes, CraftSortType order) {
    if (order == CraftSortType::High_Level) return sortDownward(recipes, [](const Shared<Item>& item) { return item->MyItemData->DropLevelCap; });
    if (order == CraftSortType::High_Value) return sortDownward(recipes, [](const Shared<Item>& item) { return item->MyItemData->Price; });
    logInfo("알파벳 정렬");
    // The names are fetched once per item beforehand, so that comparisons only read them.
    // Can_Craft and Favorite end up here too: they choose what is listed and have no order of
    // their own.
    for (const Shared<Item>& item : recipes) item->CurrentName = item->Give_Me_MyName();
    sortDownward(recipes, [](const Shared<Item>& item) { return item->CurrentName; });
}

// --- what is listed

bool needsAnything(const ItemData& data) {
    // Looks at the basic materials only. A recipe made up solely of other items in MyRecipe counts
    // as needing nothing, and isListed leaves it out.
    return std::ranges::any_of(allMaterials(), [&](const Material& material) { return data.*material.recipe != 0; });
}

bool wantsPlan(const ItemData& data) { return isGear(data) && data.MyType != ItemType::Trinket && !data.CAN_NOT_DROP; }

// At a glance: what it would take a beginner.
bool hasAllFor(const ItemData& data) {
    const auto has = [](Ref<ItemData> kind, int count) { return carriedBy(*thePlayer(), kind) >= count; };
    // Compares with the bare recipe. The craft button is decided separately, by needsOf in
    // OnItemClick, which works out the amounts for this bench.
    return std::ranges::all_of(allMaterials(), [&](const Material& one) { return has((*ItemDataManager::instance).*one.kind, data.*one.recipe); }) &&
           std::ranges::all_of(data.MyRecipe, [&](const Recipe& one) { return has(one.NeededItem, one.NeededItem_Count); });
}

bool isListed(const CraftPanel& panel, Ref<ItemData> kind) {
    if (!needsAnything(*kind)) return false;
    // Level 9 still hides legendary dishes and level 10 shows them. The kitchen's level is only
    // asked while the panel is open for food.
    if (kind->isLegendaryFood && panel.Current_WorkbenchType == WorkbenchType::Food &&
        SceneLoader::instance->Current_CookingStation_Level < level_of_legendary_dishes) return false;
    if (wantsPlan(*kind) && !contains(thePlayer()->Unlocked_BluePrints, kind)) return false;
    if (panel.CurrentSortType == CraftSortType::Can_Craft) return hasAllFor(*kind);
    if (panel.CurrentSortType == CraftSortType::Favorite) return contains(soFar().CraftFavs, kind->ID);
    return true;
}

// --- rows

void makeRows(CraftPanel& panel) {
    // The two lists refer to the old rows, so they are emptied together with them before new ones
    // are made.
    for (Ref<Object> old : panel.ItemListTransform->children()) old->destroy();
    panel.MySVO->Objects_To_Opt.clear();
    panel.IDs_To_Use.clear();
    for (const Shared<Item>& recipe : panel.LoadedItems) {
        const Ref<ItemDisplayer> row = copy(panel.ItemDisplayerOrigin, {.parent = panel.ItemListTransform})->get<ItemDisplayer>();
        copy(panel.TheLine, {.parent = &row->object()});
        row->object().setName(recipe->MyItemData->ID);
        // Taken before the row is added, so it equals the row's position in IDs_To_Use; step and
        // bringIntoView count on that.
        row->MyIndex = static_cast<int>(panel.IDs_To_Use.size());
        row->Displayed_Item = newItem(recipe->MyItemData);
        row->Display();
        panel.MySVO->Objects_To_Opt.push_back(row->Name_Text);
        panel.IDs_To_Use.push_back(row);
    }
    placeRows(panel.IDs_To_Use, panel.MySVO->Extra_TheLineY);
    panel.MySVO->Initialize();
}

void selectFirst(CraftPanel& panel) {
    // The list must not be empty; Activate sends that case to showNothing.
    panel.OnItemClick(panel.IDs_To_Use.front());
    panel.SVO->SR->setVertical(1);
}

void showNothing(CraftPanel& panel) {
    panel.Selected_ID = nullptr;
    panel.Selected_Item = nullptr;
    panel.ItemNameDisplayer->setText("");
    panel.DetailDisplayer->setText("");
    panel.IID->object().setOn(false);
}

void bringIntoView(CraftPanel& panel) {
    if (panel.Selected_ID) scrollTo(*panel.SVO, panel.Selected_ID->MyIndex, static_cast<int>(panel.IDs_To_Use.size()));
}

void step(CraftPanel& panel, int way) {
    const int index = panel.Current_Index + way;
    // Stops at both ends without wrapping round. An empty list returns here as well, since every
    // index is out of range.
    if (index < 0 || index >= static_cast<int>(panel.IDs_To_Use.size())) return;
    panel.OnItemClick(panel.IDs_To_Use[static_cast<std::size_t>(index)]);
    bringIntoView(panel);
}

void showMarks(CraftPanel& panel) {
    // Draws the marks anew without rebuilding the list. Under the Favorite order a row that lost
    // its mark therefore stays until the next Activate.
    for (Ref<ItemDisplayer> row : panel.IDs_To_Use) row->Display();
    panel.OnItemClick(panel.Selected_ID);
    bringIntoView(panel);
}

}  // namespace

void CraftPanel::Open(WorkbenchType kind, std::vector<Shared<Item>> recipes) {
    Current_WorkbenchType = kind;
    CookWord->setOn(kind == WorkbenchType::Food);
    MakeWord->setOn(!CookWord->isOn());
    // Clears the old selection before Activate runs, which would otherwise look for it among the
    // new recipes.
    Initialize();
    ItemsToDisplay = std::move(recipes);
    Activate();
}

void CraftPanel::Initialize() {
    CurrentSortType = CraftSortType::ALL;
    // Entry 0 is ALL in offered_orders, so the dropdown agrees with the order set above.
    MyDropdown->setValueSilently(0);
    Current_Index = 0;
    Selected_ID = nullptr;
    Selected_Item = nullptr;
}

void CraftPanel::Activate() {
    object().setOn(true);   // rows that nobody sees can't tell whether they are in view
    DetailSR->setVertical(1);
    FavoriteButton->object().setOn(true);
    UnFavoriteButton->object().setOn(false);
    for (Ref<Button> button : {FavoriteButton, UnFavoriteButton, CraftButton}) button->setInteractable(false);

    // Works on a copy: the filter throws recipes away, and another order must be able to bring
    // them back from ItemsToDisplay.
    LoadedItems = ItemsToDisplay;
    sort(LoadedItems, CurrentSortType);
    std::erase_if(LoadedItems, [this](const Shared<Item>& item) { return !isListed(*this, item->MyItemData); });
    NoItemToCraft->setOn(LoadedItems.empty());
    makeRows(*this);

    // Keeps the former selection if its recipe is still listed, and otherwise falls back to the
    // first row.
    if (LoadedItems.empty()) showNothing(*this);
    else if (!Selected_Item || !ClickThisItem(Selected_Item)) selectFirst(*this);

    // The loop of an earlier Activate may still be waiting, and two of them would scroll the same
    // list.
    CR_AutoScroll.stop();
    WaitandScroll_3x();
}

bool CraftPanel::ClickThisItem(Shared<Item> ThisItem) {
    // Compares kinds and not items, because makeRows gives every row a new item of its own.
    const auto row = std::ranges::find(IDs_To_Use, ThisItem->MyItemData, [](Ref<ItemDisplayer> one) { return one->Displayed_Item->MyItemData; });
    if (row == IDs_To_Use.end()) return false;
    OnItemClick(*row);
    return true;
}

void CraftPanel::OnDropDownChange() {
    // Without a selection Activate goes to the top of the new order instead of following the old
    // recipe.
    Selected_Item = nullptr;
    CurrentSortType = offered_orders[MyDropdown->value()];
    Activate();
}

void CraftPanel::On_Up() { step(*this, -1); }
void CraftPanel::On_Down() { step(*this, 1); }

void CraftPanel::Fav() {
    if (!Selected_Item) return;
    // Adds without looking for a duplicate: showFavourite offers this button only while the recipe
    // is unmarked.
    soFar().CraftFavs.push_back(Selected_Item->MyItemData->ID);
    SoundManager::instance->PlayQuestTrackSound();
    showMarks(*this);
}

void CraftPanel::UnFav() {
    if (!Selected_Item) return;
    std::vector<std::string>& marked = soFar().CraftFavs;
    if (const auto mark = std::ranges::find(marked, Selected_Item->MyItemData->ID); mark != marked.end()) marked.erase(mark);
    playAtCamera(SoundManager::instance->AbilityDeActivated);
    showMarks(*this);
}

void CraftPanel::WaitandScroll() { RefreshLater(); }
void CraftPanel::WaitandScroll_3x() { CR_AutoScroll = ScrollUntilShown(); }

Routine CraftPanel::RefreshLater() {
    co_await realSeconds(seconds_to_settle);
    MySVO->OnScroll();
    SVO->OnScroll();
}

// Where a row stands is only known once the screen has been laid out.
Routine CraftPanel::ScrollUntilShown() {
    const auto isShown = [](Ref<Label> row) { return row->object().isActive(); };
    // Ends as soon as one row label is active, and at once for an empty list, which could never
    // show one.
    while (!SVO->Objects_To_Opt.empty() && std::ranges::none_of(SVO->Objects_To_Opt, isShown)) {
        MySVO->OnScroll();
        logInfo("Auto Scrolled");
        co_await realSeconds(seconds_between_looks);
    }
}
