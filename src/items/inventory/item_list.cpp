// The list of the bag screen: what it shows, in which order, and which row is selected.
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/inventory.h"
#include "items/inventory/item_rows.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "ui/audio/sound_manager.h"
#include "ui/color_manager.h"
#include "ui/list_helpers.h"
#include "ui/portrait.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// how full a bar of the player's condition is, and what that means
constexpr float well = 0.5f, well_watered = 0.7f, badly = 0.35f;

// One tab of the list: the sort it stands for, the button picture that lights up for it and the
// test an item must pass. The picture is a pointer to member, so the table can be constant and
// still work on whichever Inventory is passed in.
struct Tab {
    InvSortType sort;
    Ref<Picture> InventoryList::* image;
    bool (*shows)(const Item& item);
};
using List = InventoryList;
// It captures nothing, so it turns into the plain function pointer that Tab needs and can also be
// called inside other tests.
template <ItemType type> constexpr auto isA = [](const Item& item) { return item.MyItemData->MyType == type; };
// The order is the one in which On_Left and On_Right walk. Lookups by sort use the result without
// checking for the end, so each sort that can be opened needs a row. The tabs overlap: a worn
// weapon is under Newest, Equiped and Weapon.
constexpr Tab tabs[] = {
    {InvSortType::Newest, &List::SortButtonImage_Newest, [](const Item&) { return true; }},
    {InvSortType::Equiped, &List::SortButtonImage_Equiped, [](const Item& item) { return item.Equiped_Slot != EquipedSlot::None; }},
    {InvSortType::Weapon, &List::SortButtonImage_Weapon, [](const Item& item) { return isA<ItemType::Weapon>(item) || isA<ItemType::Shield>(item); }},
    {InvSortType::Outfit, &List::SortButtonImage_Outfit, isA<ItemType::Outfit>},
    {InvSortType::Helmat, &List::SortButtonImage_Helmat, isA<ItemType::Helmat>},
    {InvSortType::Trinket, &List::SortButtonImage_Trinket, isA<ItemType::Trinket>},
    {InvSortType::Food, &List::SortButtonImage_Food, [](const Item& item) { return item.MyItemData->isFood; }},
    {InvSortType::Consumable, &List::SortButtonImage_Consumable, [](const Item& item) {
        const ItemData& data = *item.MyItemData;
        // Components belong here even if they are food. Other food is left to its own tab, and
        // throwing weapons count as consumables whatever their type.
        return data.isComponent || (!data.isFood && (data.MyType == ItemType::Consumable || data.isThrowingWeapon));
    }},
    {InvSortType::Ammo, &List::SortButtonImage_Ammo, isA<ItemType::Ammo>},
    {InvSortType::Others, &List::SortButtonImage_Others, isA<ItemType::Others>},
};

// The position in this table is the sort key: Weapon_0 gives 0 and None gives 9, so worn things
// stand above the rest. A slot missing here would get 10 and sink below the unworn items.
constexpr EquipedSlot worn_first[] = {
    EquipedSlot::Weapon_0, EquipedSlot::Weapon_1, EquipedSlot::Shield,   EquipedSlot::Helmat,         EquipedSlot::Outfit,
    EquipedSlot::Trinket1, EquipedSlot::Trinket2, EquipedSlot::Trinket3, EquipedSlot::ThrowingWeapon, EquipedSlot::None,
};

// Just A to Z are changed. The bytes of multibyte UTF-8 letters lie outside that range and pass
// through whole.
std::string lowered(std::string text) {
    for (char& letter : text)
        if (letter >= 'A' && letter <= 'Z') letter = static_cast<char>(letter - 'A' + 'a');
    return text;
}

// Before a body is searched, it loses the letters that the player has read. It never turns out empty by that.
void clearOut(Unit& body) {
    // The flag is set and its old value tested in one step, so a body is cleared at its first
    // search and left alone when opened again.
    if (std::exchange(body.AlreadyInvRemoved, true)) return;
    const std::vector<std::string>& known = soFar().DocumentList;
    // Remembered to tell a body that was emptied here from one that had nothing to begin with. The
    // second kind gets no component.
    const std::size_t before = body.Inventory.size();
    std::erase_if(body.Inventory, [&](const Shared<Item>& item) {
        const bool read = item->MyItemData->isDocument && contains(known, item->MyItemData->ID);
        return read || item->RemoveOnInv;
    });
    if (body.Inventory.size() < before && body.Inventory.empty()) ItemDataManager::instance->Give_Component(&body);
}

// Quest items can't be sold. When buying or stealing, what the unit wears and the ammo it has
// loaded are hidden. The ammo is compared by address, so another stack of the same kind is still
// offered. Other modes show everything.
bool isOffered(const Item& item, const Unit& unit, InventoryMOD mode) {
    if (mode == InventoryMOD::Sell) return !item.MyItemData->isQuestItem;
    if (mode == InventoryMOD::Buy || mode == InventoryMOD::Steal) return item.Equiped_Slot == EquipedSlot::None && &item != unit.CurrentAmmo.get();
    return true;
}

void sortByName(std::vector<Shared<Item>>& items) {
    std::vector<std::pair<std::string, Shared<Item>>> named;
    for (const Shared<Item>& item : items) {
        // The priority is written into the item itself and is renewed at each sort.
        item->DisplayPriority = static_cast<int>(std::ranges::find(worn_first, item->Equiped_Slot) - std::begin(worn_first));
        // Lowering the names once here spares the comparison from doing it again for each pair.
        named.emplace_back(lowered(item->CurrentName), item);
    }
    // Worn slot first, then name. Being stable, the sort leaves items of the same name in the
    // order of the inventory.
    std::ranges::stable_sort(named, [](const auto& a, const auto& b) {
        return std::tie(a.second->DisplayPriority, a.first) < std::tie(b.second->DisplayPriority, b.first);
    });
    std::ranges::transform(named, items.begin(), [](const auto& one) { return one.second; });
}

void makeRows(Inventory& bag) {
    for (Ref<Object> old : bag.Add_Items_Here->children()) old->destroy();
    // Both lists point into the rows just destroyed, so they are emptied before new rows are
    // added.
    bag.SVO->Objects_To_Opt.clear();
    bag.Item_Displayers_To_Use.clear();
    for (const Shared<Item>& item : bag.Item_List_To_Display) {
        const Ref<ItemDisplayer> row = copy(bag.Origin_ItemDisplayer_GameObject, {.parent = bag.Add_Items_Here})->get<ItemDisplayer>();
        copy(bag.TheLine, {.parent = &row->object()});
        row->object().setName(item->MyItemData->ID);   // scripts press rows by it
        // Read before the row is added, so it equals the row's place in the list. OnItemClick
        // copies it to Current_Index, from which step counts on.
        row->MyIndex = static_cast<int>(bag.Item_Displayers_To_Use.size());
        row->Displayed_Item = item;
        bag.SVO->Objects_To_Opt.push_back(row->Name_Text);
        bag.Item_Displayers_To_Use.push_back(row);
    }
}

void showNothing(Inventory& bag) {
    // The selection is dropped before the picture and buttons are refreshed, so that Selected()
    // already gives null when they ask.
    bag.Currently_Selected_ID = nullptr;
    bag.Current_Focused_Item = nullptr;
    bag.Current_Index = 0;
    bag.DD_Item_Name->setText("");
    bag.DD_Item_Detail->setText("");
    bag.Question_Mark->setOn(false);
    bag.Button_Identify->setOn(false);
    bag.UpdateItemImage();
    bag.CloseWindows();
    bag.Button_Check();
}

// The same thing as before, wherever it stands now; else whatever took its place.
void selectAgain(Inventory& bag) {
    const auto& rows = bag.Item_Displayers_To_Use;
    if (rows.empty()) return showNothing(bag);
    const int last = static_cast<int>(rows.size()) - 1;
    // This looks for the same object, not for an item of the same kind, because rows are new after
    // each rebuild but items are not.
    const auto same = std::ranges::find(rows, bag.Current_Focused_Item, [](Ref<ItemDisplayer> row) { return row->Displayed_Item; });
    // If the last of 5 rows is gone, index 4 becomes 3, so the selection moves to the new last
    // row.
    int index = std::clamp(bag.Current_Index, 0, last);
    if (same != rows.end()) index = static_cast<int>(same - rows.begin());
    // Stronger than both rules above: a new tab or another unit starts at the top even if the old
    // item is still listed.
    if (bag.PleaseSelectNumber0) index = 0;
    bag.OnItemClick(rows[static_cast<std::size_t>(index)]);
}

// Dummies are skipped entirely. A unit whose object is inactive doesn't put its gear on, but its
// cooldowns and favourites are still brought up to date.
void applyGear(Unit& unit) {
    if (unit.isDummy) return;
    if (unit.object().isActive()) unit.EquipGear();
    unit.SyncCoolDownList();
    unit.FavButtonCheck();
}

void dimTabs(Inventory& bag) {
    for (Ref<Picture> image : bag.ALL_SortButtonImages) image->color = ColorManager::instance->ButtonNormalColor;
}

void openTab(Inventory& bag, InvSortType sort) {
    // While a save is awaited the tab can't change.
    if (bag.WaitingForSaving) return;
    // Set before Activate, which reads it in selectAgain and then clears it.
    bag.PleaseSelectNumber0 = true;
    bag.CloseWindows();
    bag.Inv_Reset_Vet_Position();
    // Activate filters by the sort stored here, so this has to come first.
    showTab(bag, sort);
    bag.Activate(bag.Current_Inventory_Unit, bag.Current_MOD);
}

// With a share of 0.6, health is good from 0.5 but thirst is just normal, as it asks for 0.7.
// Below 0.35 both are bad.
Color colourOf(float share, float goodFrom) {
    const ColorManager& colours = *ColorManager::instance;
    return share >= goodFrom ? colours.Inv_Good : share >= badly ? colours.Inv_Normal : colours.Inv_Bad;
}

void showBar(Ref<Picture> bar, Ref<Label> words, float now, float most, float goodFrom) {
    // A maximum of 0 gives an empty bar in the bad colour instead of a division by zero.
    const float share = most > 0 ? now / most : 0;
    bar->setFill(share);
    bar->color = colourOf(share, goodFrom);
    words->setText(Numbers::whole(now) + "/" + Numbers::whole(most));
}

// A comparison that covers the list keeps what it compares.
void step(Inventory& bag, int way) {
    if (!bag.Panel->isOn()) return;
    const int index = bag.Current_Index + way, count = static_cast<int>(bag.Item_Displayers_To_Use.size());
    // The list has hard ends: going up from the first row or down from the last does nothing.
    if (index < 0 || index >= count) return;
    bag.OnItemClick(bag.Item_Displayers_To_Use[static_cast<std::size_t>(index)]);
    scrollTo(*bag.SVO, index, count);
}

void turnTab(Inventory& bag, int way) {
    // The place in the table is the place on screen. Going left from the first tab makes next -1,
    // which the test below refuses, so tabs don't wrap around either.
    const auto now = std::ranges::find(tabs, bag.Current_Inventory_SortType, &Tab::sort) - std::begin(tabs), next = now + way;
    if (!bag.Panel->isOn() || next < 0 || next >= std::ssize(tabs)) return;
    SoundManager::instance->PlayButtonSound();
    openTab(bag, tabs[next].sort);
}

}  // namespace

// It stores the sort and lights its button but leaves the rows as they are. The list changes at
// the next Activate. All tabs are dimmed first, so that one at most stays lit.
void showTab(Inventory& bag, InvSortType sort) {
    bag.Current_Inventory_SortType = sort;
    dimTabs(bag);
    (bag.*std::ranges::find(tabs, sort, &Tab::sort)->image)->color = ColorManager::instance->SortButtonSelectColor;
}

// Rebuilds the whole screen for a unit and a mode, and serves to open it as well as to refresh it.
// The order matters: names are renewed before they are sorted, searched or shown, and rows exist
// before they are placed and selected. ThisUnit must not be null.
void Inventory::Activate(Ref<Unit> ThisUnit, InventoryMOD ThisMOD) {
    for (Ref<Object> notice : {InvOverSign, ItemLevelIsTooHigh, CanNotInCombatMessage, Nothing_To_Steal}) notice->setOn(false);
    UIManager::instance->Take_Button2->setOn(ThisMOD == InventoryMOD::Loot);
    ConviPanel->setOn(ThisMOD != InventoryMOD::Loot);
    SearchRow->setOn(ThisMOD != InventoryMOD::Buy);
    GoodsTitle->setOn(ThisMOD == InventoryMOD::Buy);

    // Compared before the unit is replaced in the next line, since afterwards the two would be
    // equal every time.
    if (ThisUnit != Current_Inventory_Unit) PleaseSelectNumber0 = true;
    Current_Inventory_Unit = ThisUnit;
    UIManager::instance->UpdateInventoryWeightDisplay(ThisUnit->isCompanion ? ThisUnit : thePlayer());   // nobody counts what others carry
    Current_MOD = ThisMOD;
    RepairButtonCheck();
    if (ThisMOD == InventoryMOD::Loot) clearOut(*ThisUnit);
    // This runs in every mode. clearOut does the same for a body, but just at its first search.
    std::erase_if(ThisUnit->Inventory, [](const Shared<Item>& item) { return item->RemoveOnInv; });
    for (const Shared<Item>& item : ThisUnit->Inventory) item->CurrentName = item->Give_Me_MyName();
    Panel->setOn(true);

    const Tab& tab = *std::ranges::find(tabs, Current_Inventory_SortType, &Tab::sort);
    Item_List_To_Display.clear();
    std::ranges::copy_if(ThisUnit->Inventory, std::back_inserter(Item_List_To_Display),
                         [&](const Shared<Item>& item) { return tab.shows(*item) && isOffered(*item, *ThisUnit, ThisMOD); });
    // The other tabs are sorted by name and take no notice of the search field.
    if (tab.sort != InvSortType::Newest) sortByName(Item_List_To_Display);
    else if (ThisMOD != InventoryMOD::Buy) {
        // The end of the inventory comes first. A shop's goods skip this block and keep the order
        // of their inventory.
        std::ranges::reverse(Item_List_To_Display);
        const std::string wanted = lowered(SearchField->text());
        if (!wanted.empty())
            std::erase_if(Item_List_To_Display, [&](const Shared<Item>& item) { return lowered(item->CurrentName).find(wanted) == std::string::npos; });
        // A search holds for one rebuild. The next Activate finds the field empty and lists
        // everything again.
        SearchField->setText("");
    }

    NothingListed->setOn(Item_List_To_Display.empty());
    makeRows(*this);
    // It still points to a row that makeRows has destroyed, and Update_Displayers would click it
    // again.
    Currently_Selected_ID = nullptr;
    Update_Displayers();
    DisplayWater();
    InvCharStatDisplayer->setOn(ThisMOD == InventoryMOD::Mine && ThisUnit != GameManager::instance->Player_Safe);   // it has no health
    Owner->object().parent()->setOn(ThisUnit->isCompanion);
    Owner->Figure = &ThisUnit->object();
    // Comes after makeRows, which fills the list of texts that this view works on.
    SVO->Initialize();
    selectAgain(*this);
    // Cleared after its one use, so that a later refresh keeps the selected item.
    PleaseSelectNumber0 = false;
    // Needed even after a selection, because an empty list or an unidentified item doesn't refresh
    // the bars.
    UpdateBars();
}

// Works on the rows that exist and adds or removes none. The selected row is clicked again to
// renew its description and buttons. Since the item is the same, windows stay open.
void Inventory::Update_Displayers() {
    for (Ref<ItemDisplayer> row : Item_Displayers_To_Use) row->Display();
    placeRows(Item_Displayers_To_Use, SVO->Extra_TheLineY);
    Current_Inventory_Unit->Check_Inv_Over();
    if (Currently_Selected_ID) OnItemClick(Currently_Selected_ID);
}

// For changes that leave the same items in the list. When items come or go, Renew is needed, as
// the rows are not rebuilt here.
void Inventory::Conclude() {
    applyGear(*Current_Inventory_Unit);
    Update_Displayers();
    Button_Check();
    DisplayWater();
}

// The gear is applied before the rows are made, so the new list shows its results. The selection
// survives through selectAgain.
void Inventory::Renew() {
    applyGear(*Current_Inventory_Unit);
    Activate(Current_Inventory_Unit, Current_MOD);
}

// A row keeps its item alive even after it has left the bag, so the item is looked up in the
// inventory again. Callers must expect null when nothing is selected or the item is gone.
Shared<Item> Inventory::Selected() const {
    if (!Currently_Selected_ID || !Current_Inventory_Unit) return nullptr;
    const std::vector<Shared<Item>>& bag = Current_Inventory_Unit->Inventory;
    const auto found = std::ranges::find(bag, Currently_Selected_ID->Displayed_Item);
    return found == bag.end() ? nullptr : *found;
}

// These windows ask about the selected item. They are closed before another is chosen, so that an
// answer can't land on the wrong one.
void Inventory::CloseWindows() {
    for (Ref<Object> window : {Sell_PopUp, Buy_PopUp, Num_Interface_Sell, Num_Interface_Buy, Destroy_PopUp, Destroy_PopUp_Real, ALL_Destroy_PopUp,
                               NameEditor, TransferInputPopUp, WeaponSlot_Ask_Popup, TrinketSlot_Ask_Popup})
        window->setOn(false);
    Close_EnhnaceUI();
    Close_UpgradeUI();
}

void Inventory::OnItemClick(Ref<ItemDisplayer> ID) {
    // Items are compared, not rows: after a rebuild the same item sits in a new row and must not
    // close an open window.
    const bool another = ID->Displayed_Item != Current_Focused_Item;
    // While a save is awaited the selection can't move to another item, but the current one may
    // still be refreshed.
    if (another && WaitingForSaving) return;
    if (another) CloseWindows();
    // The old row gets its normal look back before the new one is marked. If both are the same
    // row, it simply ends up marked again.
    if (Currently_Selected_ID) {
        Currently_Selected_ID->Name_Text->color = Currently_Selected_ID->CurrentNormalColor;
        Currently_Selected_ID->Plate->setOn(false);
    }
    Currently_Selected_ID = ID;
    Current_Focused_Item = ID->Displayed_Item;
    Current_Index = ID->MyIndex;
    ID->Name_Text->color = SelectColor;
    ID->Plate->setOn(true);

    Show_This_ID_Detail(ID);
    Button_Check();
    if (Current_MOD == InventoryMOD::Buy) {
        // Having exactly the price is enough. The player pays, whoever owns the goods.
        const bool canPay = Current_Focused_Item->Give_Me_MyPrice(InventoryMOD::Buy) <= thePlayer()->MyUnitData->Current_Water;
        BuyButton->setInteractable(canPay);
        BuyButtonText->setText((canPay ? Translator::instance->Buy : Translator::instance->NotEnoughMoney)->Give_Me_Translation());
    }
    UpdateItemImage();
}

void Inventory::SelectThisID(Ref<ItemDisplayer> ID) { OnItemClick(ID); }

void Inventory::On_Up() { step(*this, -1); }
void Inventory::On_Down() { step(*this, 1); }
void Inventory::On_Left() { turnTab(*this, -1); }
void Inventory::On_Right() { turnTab(*this, 1); }

void Inventory::OnSortButtonClick_Newest() { openTab(*this, InvSortType::Newest); }
void Inventory::OnSortButtonClick_Equiped() { openTab(*this, InvSortType::Equiped); }
void Inventory::OnSortButtonClick_Weapon() { openTab(*this, InvSortType::Weapon); }
void Inventory::OnSortButtonClick_Outfit() { openTab(*this, InvSortType::Outfit); }
void Inventory::OnSortButtonClick_Helmat() { openTab(*this, InvSortType::Helmat); }
void Inventory::OnSortButtonClick_Trinket() { openTab(*this, InvSortType::Trinket); }
void Inventory::OnSortButtonClick_Food() { openTab(*this, InvSortType::Food); }
void Inventory::OnSortButtonClick_Consumable() { openTab(*this, InvSortType::Consumable); }
void Inventory::OnSortButtonClick_Ammo() { openTab(*this, InvSortType::Ammo); }
void Inventory::OnSortButtonClick_Others() { openTab(*this, InvSortType::Others); }

// Whatever tab was open: what is found stands in the order of its finding. The field also ends when one clicks elsewhere.
void Inventory::OnSearchButtonClick() {
    // An empty field is ignored, so that leaving it without typing doesn't throw the player out of
    // the open tab.
    if (WaitingForSaving || SearchField->text().empty()) return;
    dimTabs(*this);
    Inv_Reset_Vet_Position();
    // Activate reads the search field under this sort alone. showTab isn't used, so no tab button
    // is lit while results are shown.
    Current_Inventory_SortType = InvSortType::Newest;
    Activate(Current_Inventory_Unit, Current_MOD);
}

void Inventory::Inv_Reset_Vet_Position() { SVO->ResetSRPot(); }

void Inventory::DisplayWater() {
    // Water is hidden where nothing is paid for and at Player_Safe. The amount is the player's,
    // even when a companion's bag is open.
    const bool shown = Current_MOD != InventoryMOD::Loot && Current_MOD != InventoryMOD::Steal &&
                       Current_Inventory_Unit != GameManager::instance->Player_Safe;
    Water_Display->object().setOn(shown);
    Water_Display->setText(std::to_string(Numbers::cut(thePlayer()->MyUnitData->Current_Water)));
}

void Inventory::UpdateBars() {
    // This also protects the lines below: Activate hides the display for Player_Safe, which has no
    // health to read.
    if (!InvCharStatDisplayer->isOn()) return;
    const Unit& unit = *Current_Inventory_Unit;
    const UnitData& data = *unit.MyUnitData;
    showBar(CurrentHPBar, HP_Detail, data.Current_HP, unit.Current_Max_HP, well);
    // Hunger and thirst are stored as a lack and shown as what is left: a hunger of 40 reads
    // 60/100 and is good, while a thirst of 40 reads the same but is just normal.
    showBar(CurrentHungerBar, Hunger_Detail, 100 - data.Current_Hunger, 100, well);
    showBar(CurrentThirstBar, Thirst_Detail, 100 - data.Current_Thirst, 100, well_watered);
}
