// Telling the player what he got: a small list that grows while it shows.
#include "combat/orvik_color_packer.h"
#include "core/showing.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/widgets/widgets.h"
#include "items/gain_line.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "ui/audio/at_camera.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr int test_rounds = 999;

// The first line does without the mark of blueprints.
std::string withoutBlueprintMark(std::string line) {
    constexpr std::string_view mark = "♠";
    // `mark.size()` counts bytes, so the whole multi-byte character goes, not just its first byte.
    for (std::size_t at; (at = line.find(mark)) != line.npos;) line.erase(at, mark.size());
    return line;
}

}  // namespace

std::string gainLine(Item& item) {
    const std::string name = coloured(item.Give_Me_MyName(), item.Give_Me_My_PrefixClass_Color());
    // A stack of 3 ends in " x3"; a single piece shows its name alone.
    return item.Stack > 1 ? name + " x" + std::to_string(item.Stack) : name;
}

std::string foundLine(const Item& item) {
    std::string line = Translator::instance->ItemGainDebug->Give_Me_Translation();
    // This takes the plain name of the definition, without prefixes or improvements, unlike
    // `gainLine`.
    replaceAll(line, "[ItemName]", item.MyItemData->Give_Me_Name());
    replaceAll(line, "[N]", std::to_string(item.Stack));
    return line;
}

void ItemDataManager::InformItemGain(Shared<Item> ItemToDisplay, Sound InformSound) {
    UIManager& screen = *UIManager::instance;
    Label& text = *screen.ItemGainPopUpText;
    // While the pop-up is open, a further gain only adds a line: no restart and no second sound.
    if (screen.ItemGainPopUp->isActive()) return text.setText(text.text + "\n" + gainLine(*ItemToDisplay));

    text.setText(withoutBlueprintMark(gainLine(*ItemToDisplay)));
    restart(screen.ItemGainPopUp);
    if (InformSound) playAtCamera(InformSound);
}

// Waiting gains come out in the order they went in, one for each call of `OnCloseInformPopUp`.
void ItemDataManager::InformItemGain_Queue(Shared<Item> ItemToDisplay) { InformList.push_back(ItemToDisplay); }

void ItemDataManager::OnCloseInformPopUp() {
    if (InformList.empty()) return;
    // The pointer is copied first, because the erase destroys the element that `front` refers to.
    const Shared<Item> next = InformList.front();
    InformList.erase(InformList.begin());
    InformItemGain(next, SoundManager::instance->RandomItemGain);
}

void ItemDataManager::Gainitem_Player(Shared<Item> TargetItem, Sound GainSound) {
    // This must come before the check below: for a blueprint it is `InitializeItem` that picks
    // what it teaches and sets `RemoveOnInv` when nothing is left to learn. Such a piece is then
    // neither announced nor added.
    if (TargetItem->MyItemData->isBluePrint) InitializeItem(TargetItem, thePlayer()->MyUnitData->Level);   // only then it is known what it shows
    if (TargetItem->RemoveOnInv) return;                                                                   // he knows all of them
    InformItemGain(TargetItem, GainSound);
    thePlayer()->AddItem(TargetItem);
}

void ItemDataManager::DoNothing() {}

void ItemDataManager::Test() {
    // The old inventory goes first, so the two calls at the end choose among the test items.
    TestTarget->Inventory.clear();
    for (Ref<ItemData> kind : TestItem) TestTarget->AddItem(newItem(kind, kind->MyType == ItemType::Ammo ? test_rounds : 1));
    TestTarget->AI_AutoEquipGears();
    TestTarget->AI_AutoEquipWeapon(false);
}
