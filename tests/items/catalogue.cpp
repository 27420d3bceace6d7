#include "combat/hits/effect.h"
#include "engine/core/scenes.h"
#include "items/inventory/inventory_enums.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "tests/support/test_game.h"

#include <algorithm>

// Whatever the data defines can be named, seen, and fought with.
TEST(Catalogue, EveryItemIsComplete) {
    TestWorld world("- Items  use ItemDatabase");
    world.frame();
    const ItemDataManager& items = *ItemDataManager::instance;
    EXPECT_EQ(items.ALL_Items.size(), items.ALL_Items_Dic.size()) << "two items share an ID";
    for (Ref<ItemData> item : items.ALL_Items) {
        EXPECT_EQ(item->ID, item->name());
        EXPECT_TRUE(item->Item_Name && item->ItemImage) << item->ID;
        if (item->MyType != ItemType::Weapon) continue;
        EXPECT_TRUE(item->Proj && !item->Effects.empty() && item->Effects.front()->isBasicAttack && item->Effects.front()->Damage > 0) << item->ID;
        const bool fed = item->Weapon_Ammo_Type == AmmoType::None || item->Weapon_Ammo_Type == AmmoType::Self ||
                         std::ranges::any_of(items.ALL_REALLY_ITEMS_AMMO, [&](const Shared<Item>& ammo) {
                             return ammo->MyItemData->Ammo_Type == item->Weapon_Ammo_Type;
                         });
        EXPECT_TRUE(fed) << item->ID << " has nothing to shoot";
    }
}

// Whoever sells a thing and buys it back must not earn water by it, whatever he wears and however old he is.
TEST(Catalogue, NothingIsWorthSellingTwice) {
    TestGame game;
    Unit& player = *game.player();
    ItemDataManager& items = *ItemDataManager::instance;
    const auto coat = std::ranges::find_if(items.ALL_Items, [](Ref<ItemData> item) { return item->MerchantCloth; });
    ASSERT_NE(coat, items.ALL_Items.end());
    const Shared<Item> naked = player.Outfit, dressed = newItem(*coat);
    for (const int level : {1, 10, 40}) {
        player.MyUnitData->Level = level;
        for (Ref<ItemData> kind : items.ALL_Items) {
            const Shared<Item> item = newItem(kind);
            items.InitializeItem(item, level);
            player.Outfit = dressed;
            const float sold = item->Give_Me_MyPrice(InventoryMOD::Sell), bought = item->Give_Me_MyPrice(InventoryMOD::Buy);
            player.Outfit = naked;
            if (!kind->isQuestItem) EXPECT_LE(sold, bought) << kind->ID << " at level " << level;
        }
    }
}
