// What somebody does between two fights who grows on the way, for scripts that play a whole life:
//
//     grow      spends the points of his new levels, as a fighter does
//     dress     puts on the best of what he has found, and takes apart what he would carry for nothing
//     shop      buys of a merchant whose goods he looks at: what is much better than his own, then medkits, food and drink
//     dine      eats and drinks of what he carries, as long as he needs it
#include "core/game_manager.h"
#include "engine/program/script.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/inventory_enums.h"
#include "items/item.h"
#include "items/item_data.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <stdexcept>

namespace {

constexpr double between_taps = 0.25, a_moment = 0.6, patience = 4;   // seconds
constexpr float worth_a_meal = 40;   // of a hundred
constexpr float share_for_gear = 0.9f, share_for_provisions = 0.4f;   // of his water, for one thing
constexpr float much_better = 1.25f;
constexpr int levels_of_a_perk = 5;
constexpr int level_for_everybody = 10, levels_ahead = 5;   // how far above him a thing may be that he puts on
constexpr const char* fighters_way[] = {"BrawlerPlace", "BarbarianPlace", "FighterPlace", "BloodLustPlace", "BruiserPlace", "ReaperPlace"};   // row by row

struct Tap {
    std::string button;
    bool ifItShows = false;
};

// One after the other, each as soon as it can be pressed.
ScriptDeed taps(std::vector<Tap> all) {
    return [all = std::move(all), next = 0u, since = 0.0](double now) mutable {
        if (next == all.size()) return true;
        if (now - since < between_taps) return false;
        const Tap& tap = all[next];
        if (!Widgets::press(tap.button)) {
            if (now - since < (tap.ifItShows ? a_moment : patience)) return false;
            if (!tap.ifItShows) throw std::runtime_error(tap.button + " can't be pressed");
        }
        ++next;
        since = now;
        return false;
    };
}

ScriptDeed grow(const std::string&, const std::string&) {
    const UnitData& record = *thePlayer()->MyUnitData;
    if (record.Current_Perk_Points + record.Current_Attribute_Points == 0) return taps({});
    std::vector<Tap> all{{"Menu_Button"}, {"CharacterButton"}};
    const int invested = record.Perk_Points_Invested, most = static_cast<int>(std::size(fighters_way)) * levels_of_a_perk;
    for (int point = invested; point < std::min(invested + record.Current_Perk_Points, most); ++point) {
        all.push_back({fighters_way[point / levels_of_a_perk]});
        all.push_back({point % levels_of_a_perk == 0 ? "Learn_Button" : "Upgrade_Button"});
    }
    for (int point = 0; point < record.Current_Attribute_Points; ++point)
        all.push_back({(record.Strength + record.Constitution + point) % 2 ? "AddStrength" : "AddConstitution"});
    if (record.Current_Attribute_Points > 0) all.push_back({"ApplyButton"});
    for (const char* button : {"Close", "Resume"}) all.push_back({button});
    return taps(std::move(all));
}

struct Piece {
    ItemType type;
    const char* tab;
    float (*worth)(const Item&);
};
float blows(const Item& weapon) {
    const ItemData& kind = *weapon.MyItemData;
    return kind.Melee && !kind.isThrowingWeapon ? weapon.Actual_Damage * kind.Attack_Speed : 0;
}
float cover(const Item& gear) { return gear.Physical_Defence + gear.Elemental_Defence + gear.Current_Armor / 100; }
const Piece pieces[] = {{ItemType::Weapon, "SortButtonImage_Weapon", blows}, {ItemType::Outfit, "SortButtonImage_Outfit", cover}, {ItemType::Helmat, "SortButtonImage_Helmat", cover}};

bool isWorn(const Shared<Item>& item) { return item->Equiped_Slot != EquipedSlot::None; }

// Two of a kind look the same in the list.
bool wearsOneOf(const Unit& unit, const Ref<ItemData>& kind) {
    return std::ranges::any_of(unit.Inventory, [&](const Shared<Item>& item) { return item->MyItemData == kind && isWorn(item); });
}

Shared<Item> bestOf(const Unit& unit, const Piece& piece) {
    const int highest = std::max(level_for_everybody, thePlayer()->MyUnitData->Level + levels_ahead);
    Shared<Item> best;
    for (const Shared<Item>& item : unit.Inventory) {
        if (item->MyItemData->MyType != piece.type || item->Current_Durability <= 0 || item->ItemLevel > highest) continue;
        if (piece.worth(*item) > (best ? piece.worth(*best) : 0)) best = item;
    }
    return best;
}

ScriptDeed dress(const std::string&, const std::string&) {
    const Unit& player = *thePlayer();
    std::vector<Tap> all{{"Menu_Button"}, {"BagButton"}};
    for (const Piece& piece : pieces) {
        all.push_back({piece.tab});
        const Shared<Item> best = bestOf(player, piece);
        const bool isNew = best && !wearsOneOf(player, best->MyItemData);
        if (isNew) {
            all.insert(all.end(), {{best->MyItemData->ID}, {"Button_Identify", true}, {"Button_Equip"}});
            if (piece.type == ItemType::Weapon) all.push_back({player.MyUnitData->Current_Weapon_Index == 0 ? "Slot1" : "Slot2"});
            all.insert(all.end(), {{"CompareButton", true}, {"Close", true}});
        }
        for (const Shared<Item>& item : player.Inventory) {
            const Ref<ItemData> kind = item->MyItemData;
            if (kind->MyType != piece.type || kind->isThrowingWeapon || kind->isQuestItem) continue;
            if (wearsOneOf(player, kind) || (isNew && best->MyItemData == kind)) continue;
            all.insert(all.end(), {{kind->ID, true}, {"Button_Identify", true}, {"Scrap", true}, {"Yes", true}});
        }
    }
    for (const char* button : {"Close_Inv_Button", "Resume"}) all.push_back({button});
    return taps(std::move(all));
}

ScriptDeed dine(const std::string&, const std::string&) {
    const UnitData& record = *thePlayer()->MyUnitData;
    std::vector<Tap> all{{"Menu_Button"}, {"BagButton"}, {"SortButtonImage_Food"}};
    float hunger = record.Current_Hunger, thirst = record.Current_Thirst;
    for (const Shared<Item>& item : thePlayer()->Inventory) {
        const ItemData& kind = *item->MyItemData;
        if (!kind.isFood && !kind.isWater) continue;
        float& need = kind.isWater ? thirst : hunger;
        for (int left = item->Stack; left > 0 && need > worth_a_meal; --left, need -= worth_a_meal)
            all.insert(all.end(), {{kind.ID, true}, {"Button_Use", true}});
    }
    for (const char* button : {"Close_Inv_Button", "Resume"}) all.push_back({button});
    return taps(std::move(all));
}

bool isProvision(const ItemData& kind) { return kind.ID == "MedKit" || kind.isFood || kind.isWater; }

ScriptDeed shop(const std::string&, const std::string&) {
    const Unit& player = *thePlayer();
    const Unit& merchant = *UIManager::instance->Current_ConvTarget_Unit;
    std::vector<Tap> all;
    float purse = player.MyUnitData->Current_Water;
    const auto buy = [&](const Shared<Item>& item, float share) {
        const float price = item->Give_Me_MyPrice(InventoryMOD::Buy) * static_cast<float>(item->Stack);
        if (price > purse * share) return;
        purse -= price;
        all.insert(all.end(), {{item->MyItemData->ID, true}, {"BuyButton", true}, {item->Stack > 1 ? "StackBuyButton" : "Yes", true}});
    };
    for (const Piece& piece : pieces) {
        const Shared<Item> own = bestOf(player, piece), offered = bestOf(merchant, piece);
        const float worth = own ? piece.worth(*own) : 0;
        if (offered && piece.worth(*offered) > worth * much_better) buy(offered, share_for_gear);
    }
    for (const Shared<Item>& item : merchant.Inventory)
        if (isProvision(*item->MyItemData)) buy(item, share_for_provisions);
    all.push_back({"Close_Inv_Button"});
    return taps(std::move(all));
}

const ScriptVerb verbs[] = {{"shop", shop}, {"dine", dine}, {"grow", grow}, {"dress", dress}};

}  // namespace
