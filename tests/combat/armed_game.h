// People with the game's own weapons:
//
//     ArmedGame game("player; raider at 0.5");
//     game.arm(game.player(), "OldPistol", {.loaded = 2, .reserve = 20});
#pragma once
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "tests/support/test_game.h"

#include <algorithm>

struct Rounds {
    int loaded = 0, reserve = 0;
};

class ArmedGame : public TestGame {
public:
    using TestGame::TestGame;

    Ref<ItemData> goods(const std::string& id) { return ItemDataManager::instance->QueryItem(id); }

    // Gives the unit a new weapon and replaces all ammunition it carried. The returned item is the
    // very one in the inventory, so a test may reload it by setting Inserted_Ammo.
    Shared<Item> arm(Ref<Unit> unit, const std::string& weapon, Rounds rounds = {}) {
        const Ref<ItemData> kind = goods(weapon);
        // The old weapon stays in the inventory without a slot; otherwise two items would claim
        // Weapon_0.
        if (unit->Weapon_0) unit->Weapon_0->Equiped_Slot = EquipedSlot::None;
        std::erase_if(unit->Inventory, [](const Shared<Item>& item) { return item->MyItemData->MyType == ItemType::Ammo; });
        if (rounds.reserve > 0) {
            const auto fits = [&](const Shared<Item>& one) { return one->MyItemData->Ammo_Type == kind->Weapon_Ammo_Type; };
            const auto& all = ItemDataManager::instance->ALL_REALLY_ITEMS_AMMO;
            // If no ammunition fits the weapon, no reserve is added and nothing reports it.
            if (const auto found = std::ranges::find_if(all, fits); found != all.end()) unit->Inventory.push_back(newItem((*found)->MyItemData, rounds.reserve));
        }
        return hold(unit, weapon, EquipedSlot::Weapon_0, rounds.loaded);
    }

    Shared<Item> hold(Ref<Unit> unit, const std::string& id, EquipedSlot slot, int loaded = 0, int stack = 1) {
        const Shared<Item> item = newItem(goods(id), stack);
        item->Equiped_Slot = slot;
        item->Inserted_Ammo = loaded;
        ItemDataManager::instance->InitializeItem(item, 1);
        unit->Inventory.push_back(item);
        // Comes last, when the item already has its slot and lies in the inventory.
        unit->EquipGear();
        return item;
    }
};
