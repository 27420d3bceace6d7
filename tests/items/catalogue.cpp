/*
 * Checks the whole item data set at once instead of single items. One test walks the item list for
 * entries that lack a name, image, attack or ammunition. The other walks the same list for several
 * sellers and levels, and compares what a player gets for an item with what he would pay for it.
 * Both go through ItemDataManager::instance, so the world or game has to be built before the
 * manager is read.
 */
#include "combat/hits/effect.h"
#include "engine/core/scenes.h"
#include "items/inventory/inventory_enums.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "items/prices.h"
#include "tests/support/test_game.h"
#include "unit/stats/water.h"

#include <algorithm>

// Whatever the data defines can be named, seen, and fought with.
TEST(Catalogue, EveryItemIsComplete) {
    TestWorld world("- Items  use ItemDatabase");
    world.frame();
    const ItemDataManager& items = *ItemDataManager::instance;
    // A dictionary keeps one entry per key, so a repeated ID leaves it shorter than the list.
    EXPECT_EQ(items.ALL_Items.size(), items.ALL_Items_Dic.size()) << "two items share an ID";
    for (Ref<ItemData> item : items.ALL_Items) {
        EXPECT_EQ(item->ID, item->name());
        EXPECT_TRUE(item->Item_Name && item->ItemImage) << item->ID;
        if (item->MyType != ItemType::Weapon) continue;
        // The empty check stands before front(), so a weapon without effects fails here instead of
        // reading from an empty list.
        EXPECT_TRUE(item->Proj && !item->Effects.empty() && item->Effects.front()->isBasicAttack && item->Effects.front()->Damage > 0) << item->ID;
        // None and Self need no ammunition item; any other type must be matched by at least one
        // entry in the ammunition list.
        const bool fed = item->Weapon_Ammo_Type == AmmoType::None || item->Weapon_Ammo_Type == AmmoType::Self ||
                         std::ranges::any_of(items.ALL_REALLY_ITEMS_AMMO, [&](const Shared<Item>& ammo) {
                             return ammo->MyItemData->Ammo_Type == item->Weapon_Ammo_Type;
                         });
        EXPECT_TRUE(fed) << item->ID << " has nothing to shoot";
    }
}

// Whoever sells a thing and buys it back, or takes apart what he has bought, must not earn water by it, though he dresses anew and spends
// his points anew for each.
TEST(Catalogue, NothingIsWorthSellingTwice) {
    TestGame game;
    Unit& player = *game.player();
    ItemDataManager& items = *ItemDataManager::instance;
    const Shared<Item> coat = newItem(items.QueryItem("MerchantCoat")), crown = newItem(items.QueryItem("Crown"));
    struct Seller { int points; bool isHaggler; Shared<Item> coat, crown; float sells, finds; };   // the last two: what prefixes and trinkets add
    const Seller sellers[] = {{0, false, nullptr, nullptr, 0, 0}, {0, false, nullptr, nullptr, 0, 0.08f}, {200, true, coat, crown, 0, 0}, {200, true, nullptr, crown, 0.3f, 1.3f}, {200, true, coat, crown, 0.3f, 1.3f}};
    constexpr float buys = 0.3f;   // three trinkets that haggle
    // Read before the loops, which overwrite all three ratios. Every item then starts from these
    // figures, and the bonuses don't pile up.
    const float sellRatio = player.Current_SellRatio, buyRatio = player.Current_BuyRatio, kept = player.Current_WaterGainRatio;
    for (const Seller& seller : sellers)
        for (const int level : {1, 10, 40}) {
            player.MyUnitData->Level = level;
            player.MyUnitData->Current_Attribute_Points = seller.points;
            player.isMerchant = seller.isHaggler;
            for (Ref<ItemData> kind : items.ALL_Items) {
                if (kind->isQuestItem) continue;
                const Shared<Item> item = newItem(kind);
                items.InitializeItem(item, level);
                player.Outfit = seller.coat;
                player.MyUnitData->Charisma = 0;
                player.Helmat = seller.crown;
                player.Current_SellRatio = sellRatio + seller.sells;
                player.Current_WaterGainRatio = kept + seller.finds;
                // The purchase below lowers this ratio for the previous item, so it is put back
                // before the next sale is worked out.
                player.Current_BuyRatio = buyRatio;
                // Selling and scrapping compete, and the better one counts. This must be worked
                // out before the player is dressed for buying, since both prices come from the
                // same unit.
                const float sold = keptOf(player, std::max(salePrice(*item), scrapPrice(*item)));
                player.Outfit = coat;
                player.MyUnitData->Charisma = seller.points;
                player.Current_BuyRatio = buyRatio - buys;
                const float bought = item->Give_Me_MyPrice(InventoryMOD::Buy);
                // The small margin absorbs float rounding. The pointer difference prints the row
                // in sellers, from 0 to 4.
                EXPECT_LE(sold, bought + 0.01f) << kind->ID << " at level " << level << ", by seller " << &seller - sellers;
            }
        }
    // The last seller leaves coat and crown on the player, so both slots are emptied before the
    // items and the game go out of scope.
    player.Outfit = player.Helmat = nullptr;
}
