/*
 * Counts what the player owns into a map from name to amount, and tells how two such counts
 * differ. Both sides of a comparison have to be counted by the same function, or whatever only one
 * of them counts shows up as a change.
 */
#include "script_player/belongings.h"

#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <cmath>

namespace {

constexpr const char* water = "water";

bool isPartOfStory(const std::string& kind) {
    const auto& items = ItemDataManager::instance->ALL_Items_Dic;
    const auto found = items.find(kind);
    return found != items.end() && found->second->isQuestItem;
}

}  // namespace

Belongings inHisBag() {
    Belongings things;
    for (const Shared<Item>& item : thePlayer()->Inventory) things[item->MyItemData->ID] += item->Stack;
    return things;
}

Belongings belongings() {
    const UnitData& record = *thePlayer()->MyUnitData;
    Belongings all = inHisBag();
    all[water] = std::lround(record.Current_Water);
    all["levels"] = record.Level;
    if (!record.Current_Companion_ID.empty()) all[record.Current_Companion_ID] = 1;
    return all;
}

std::string changes(const Belongings& before, const Belongings& after) {
    Belongings difference = after;
    // A name missing on either side counts as zero: 3 before and none after gives -3.
    for (const auto& [name, count] : before) difference[name] -= count;
    std::string told;
    for (const auto& [name, count] : difference) {
        // Only gains are passed over; water or a quest item that is lost is still told.
        const bool comesByItself = count > 0 && (name == water || isPartOfStory(name));
        if (count != 0 && !comesByItself) told += (told.empty() ? "" : " ") + name + " " + std::to_string(count);
    }
    return told;
}
