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

#include <sstream>

namespace {

constexpr int test_rounds = 999;
constexpr std::size_t most_lines = 4;   // between a quest's news and the streak of kills

// The first line does without the mark of blueprints.
std::string withoutBlueprintMark(std::string line) {
    constexpr std::string_view mark = "♠ ";
    for (std::size_t at; (at = line.find(mark)) != line.npos;) line.erase(at, mark.size());
    return line;
}

std::string nameOf(Item& item) { return coloured(item.Give_Me_MyName(), item.Give_Me_My_PrefixClass_Color()); }
std::string counted(const std::string& name, int count) { return count > 1 ? name + " x" + std::to_string(count) : name; }

// The same thing again raises its count, or whoever makes arrows for a war couldn't see his workbench any more.
std::string withGain(const std::string& shown, Item& item) {
    const std::string name = nameOf(item), severalOf = name + " x";
    int count = item.Stack;
    std::vector<std::string> lines;
    std::istringstream before(shown);
    for (std::string line; std::getline(before, line);) {
        if (line == name) ++count;
        else if (line.starts_with(severalOf)) count += std::stoi(line.substr(severalOf.size()));
        else lines.push_back(line);
    }
    if (lines.size() == most_lines) lines.erase(lines.begin());
    std::string text;
    for (const std::string& line : lines) text += line + "\n";
    return text + counted(name, count);
}

}  // namespace

std::string gainLine(Item& item) { return counted(nameOf(item), item.Stack); }

std::string foundLine(const Item& item) {
    std::string line = Translator::instance->ItemGainDebug->Give_Me_Translation();
    replaceAll(line, "[ItemName]", item.MyItemData->Give_Me_Name());
    replaceAll(line, "[N]", std::to_string(item.Stack));
    return line;
}

void ItemDataManager::InformItemGain(Shared<Item> ItemToDisplay, Sound InformSound) {
    UIManager& screen = *UIManager::instance;
    Label& text = *screen.ItemGainPopUpText;
    if (screen.ItemGainPopUp->isActive()) return text.setText(withGain(text.text, *ItemToDisplay));

    text.setText(withoutBlueprintMark(gainLine(*ItemToDisplay)));
    restart(screen.ItemGainPopUp);
    if (InformSound) playAtCamera(InformSound);
}

void ItemDataManager::InformItemGain_Queue(Shared<Item> ItemToDisplay) { InformList.push_back(ItemToDisplay); }

void ItemDataManager::OnCloseInformPopUp() {
    if (InformList.empty()) return;
    const Shared<Item> next = InformList.front();
    InformList.erase(InformList.begin());
    InformItemGain(next, SoundManager::instance->RandomItemGain);
}

void ItemDataManager::Gainitem_Player(Shared<Item> TargetItem, Sound GainSound) {
    if (TargetItem->MyItemData->isBluePrint) InitializeItem(TargetItem, thePlayer()->MyUnitData->Level);   // only then it is known what it shows
    if (TargetItem->RemoveOnInv) return;                                                                   // he knows all of them
    InformItemGain(TargetItem, GainSound);
    thePlayer()->AddItem(TargetItem);
}

void ItemDataManager::DoNothing() {}

void ItemDataManager::Test() {
    TestTarget->Inventory.clear();
    for (Ref<ItemData> kind : TestItem) TestTarget->AddItem(newItem(kind, kind->MyType == ItemType::Ammo ? test_rounds : 1));
    TestTarget->AI_AutoEquipGears();
    TestTarget->AI_AutoEquipWeapon(false);
}
