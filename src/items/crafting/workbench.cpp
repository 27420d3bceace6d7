// The workbench: its level says what kinds of things can be made, and the ways back lead to where the player came from.
#include "items/crafting/workbench.h"

#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/reflection/class_info.h"
#include "engine/widgets/widgets.h"
#include "items/crafting/construction_panel.h"
#include "items/crafting/craft_panel.h"
#include "items/item.h"
#include "items/item_database.h"
#include "ui/ui_manager.h"
#include "ui/window_keys.h"

#include <algorithm>

namespace {

// One kind of craft with its level and its item lists. The lists are pointers to members, so the
// table needs no catalogue to exist; recipesOf() applies them to the manager later.
struct Craft {
    WorkbenchType kind;
    int level;   // of the workbench, from which on it is possible
    std::vector<std::vector<Shared<Item>> ItemCatalogue::*> recipes;
};

using C = ItemCatalogue;
// Kinds without a row, such as None, Food and SignalFlare, are locked in the selector and get no
// recipes from recipesOf(). Rows are found by kind, so a second row for the same kind would never
// be reached.
const Craft crafts[] = {
    {WorkbenchType::Ammo, 1, {&C::ALL_REALLY_ITEMS_AMMO}},
    {WorkbenchType::Throwable, 1, {&C::ALL_REALLY_ITEMS_THROWINGWEAPONS}},
    {WorkbenchType::Armor, 2, {&C::ALL_REALLY_ITEMS_OUTFITS, &C::ALL_REALLY_ITEMS_HELMATS, &C::ALL_REALLY_ITEMS_SHIELDS}},
    {WorkbenchType::MeleeWeapon, 2, {&C::ALL_REALLY_ITEMS_WEAPONS_Melee}},
    {WorkbenchType::RangeWeapon, 3, {&C::ALL_REALLY_ITEMS_WEAPONS_Ranged}},
    {WorkbenchType::Medicine, 3, {&C::ALL_REALLY_ITEMS_MEDICINE}},
};

// Points into the constant table, so the result stays valid; null means the kind has no row.
const Craft* craftOf(WorkbenchType kind) {
    const auto found = std::ranges::find(crafts, kind, &Craft::kind);
    return found == std::end(crafts) ? nullptr : &*found;
}

std::vector<Shared<Item>> recipesOf(WorkbenchType kind) {
    const ItemDataManager& items = *ItemDataManager::instance;
    std::vector<Shared<Item>> recipes;
    // Lists are joined in the order of the table, so armor shows outfits, then helmets, then
    // shields.
    if (const Craft* craft = craftOf(kind))
        for (const auto list : craft->recipes) recipes.insert(recipes.end(), (items.*list).begin(), (items.*list).end());
    // The repair kit is a single item and not in the lists named above, so it is appended behind
    // the medicine.
    if (kind == WorkbenchType::Medicine) recipes.push_back(items.Repair_Kit_Item);
    return recipes;
}

// The button of the current type, or null if there is none or it is locked. This reads
// interactable, so the locks must be set before it is asked.
Ref<Workbench_TypeSelector> chosen(const Workbench& bench) {
    const auto found = std::ranges::find(bench.ALL_TypeButtons, bench.Current_WorkbenchType, [](Ref<Workbench_TypeSelector> one) { return one->MyType; });
    return found != bench.ALL_TypeButtons.end() && (*found)->MyButton->interactable ? *found : nullptr;
}

void showChosen(const Workbench& bench) {
    // If nothing is chosen, the comparison with null fails for each button and all marks go off.
    for (Ref<Workbench_TypeSelector> button : bench.ALL_TypeButtons) button->Chosen->setOn(button == chosen(bench));
}

bool isUsedDirectly(WorkbenchType kind) { return kind == WorkbenchType::Food || kind == WorkbenchType::SignalFlare; }

}  // namespace

void Workbench_TypeSelector::Clicked() { MyWB->ThisTypeButtonClicked(this); }

void Workbench::Activate() {
    ConsturctionPanel->setOn(false);
    for (Ref<Workbench_TypeSelector> button : ALL_TypeButtons) {
        const Craft* craft = craftOf(button->MyType);
        // At bench level 2 ammo, throwables, armor and melee weapons are open, while ranged
        // weapons and medicine, which need 3, stay locked.
        const bool possible = craft && SceneLoader::instance->Current_Workbench_Level >= craft->level;
        button->LockedImage->object().setOn(!possible);
        button->MyText->object().setOn(possible);
        button->MyButton->setInteractable(possible);
    }
    // Comes after the loop, because a type remembered from an earlier visit is marked only if its
    // button has just been unlocked.
    showChosen(*this);
    WorkbenchTypeSelector->setOn(true);
}

// Moves the mark without opening anything. Locked buttons are ruled out through canBeChosen, and
// without a neighbour the type stays as it was.
void Workbench::Choose_Next(std::string Direction) {
    const auto canBeChosen = [](const Ref<Workbench_TypeSelector>& kind) { return kind->MyButton->interactable; };
    if (const Ref<Workbench_TypeSelector> next = neighbour(ALL_TypeButtons, chosen(*this), Direction, canBeChosen)) Current_WorkbenchType = next->MyType;
    showChosen(*this);
}

void Workbench::Press_Chosen() {
    if (const Ref<Workbench_TypeSelector> button = chosen(*this)) button->MyButton->click();
}

// The type is set first, since the recipes, the mark and the crafting panel all follow from it.
// The panel gets its list before the screen is switched on.
void Workbench::ThisTypeButtonClicked(Ref<Workbench_TypeSelector> ThisONE) {
    Current_WorkbenchType = ThisONE->MyType;
    LoadedItems = recipesOf(Current_WorkbenchType);
    showChosen(*this);
    WorkbenchTypeSelector->setOn(false);
    MyCraftPanel->Open(Current_WorkbenchType, LoadedItems);
    WorkbenchCraftMain->setOn(true);
}

void Workbench::Close_Craft() {
    MyCraftPanel->Selected_ID = nullptr;
    MyCraftPanel->Selected_Item = nullptr;
    WorkbenchCraftMain->setOn(false);
    // The panel's type decides, not the bench's own, because the same screen also serves the
    // cooking station and the barrack.
    if (!isUsedDirectly(MyCraftPanel->Current_WorkbenchType)) {
        // The value of the type serves as index into its enumerators. That holds as long as
        // WorkbenchType counts from zero without gaps.
        const std::string_view kind = findEnum("WorkbenchType")->enumerators[static_cast<std::size_t>(Current_WorkbenchType)].name;
        logInfo("현재 선택한 타입이 푸드가 아님. : " + std::string(kind));
        return WorkbenchTypeSelector->setOn(true);
    }
    logInfo("선택 버튼을 열지않고 바로 빌딩 패널을 열음.");

    // Somebody may have come too near for building by now: then the player finds himself at the stove, and time runs.
    UIManager& ui = *UIManager::instance;
    ui.OpenBuildingPanel();
    if (!ui.ConstructionPanel->object().isOn()) ui.CloseBuildingPanel();
}

void Workbench::Close_Selector() {
    ConsturctionPanel->setOn(true);
    WorkbenchTypeSelector->setOn(false);
}
