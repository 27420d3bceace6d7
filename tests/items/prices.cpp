/*
 * Pins down what Give_Me_MyPrice yields for selling, buying and loot, and how price and chance
 * move as an item is enhanced. The fixture sets both of the player's price ratios to 1, so the
 * expected sums show the item's own rules. worth() writes the price into the definition found
 * under the name and the level into the new item; most cases then ask that item directly.
 */
#include "items/inventory/inventory_enums.h"
#include "tests/unit/stats/gear_world.h"

#include <ostream>

namespace {

struct Prices : GearWorld {
    Prices() { player->Current_SellRatio = player->Current_BuyRatio = 1; }
    Shared<Item> worth(const char* what, float price, int level = 1) {
        world.get<ItemData>(what)->Price = price;
        const Shared<Item> item = some(what);
        item->ItemLevel = level;
        return item;
    }
};
constexpr auto sell = InventoryMOD::Sell, buy = InventoryMOD::Buy;

}  // namespace

TEST_F(Prices, TreasuresPayLessThanTheyAreWorth) {
    // Up to 2400 is paid in full. 3000 and 6000 are paid at 0.63, 8000 at 0.63 squared (3175.2)
    // and 100000 at 0.63 to the fourth (15752.96), with the fraction dropped.
    for (const auto& [worthOf, paid] : {std::pair{2400.f, 2400.f}, {3000.f, 1890.f}, {6000.f, 3780.f}, {8000.f, 3175.f}, {100000.f, 15752.f}})
        EXPECT_EQ(worth("Bread", worthOf)->Give_Me_MyPrice(sell), paid);
}

TEST_F(Prices, LevelsAndRarityCount) {
    EXPECT_EQ(worth("Sword", 100, 2)->Give_Me_MyPrice(sell), 120);
    EXPECT_EQ(worth("Knife", 100, 2)->Give_Me_MyPrice(sell), 105);
    EXPECT_EQ(worth("Cap", 100, 10)->Give_Me_MyPrice(buy), 1000);    // from at least 500
    EXPECT_EQ(worth("Knife", 100, 10)->Give_Me_MyPrice(buy), 156);   // from at least 125
    const Shared<Item> cap = worth("Cap", 1000);
    cap->MyPrefixClass = PrefixClass::Legendary;
    EXPECT_EQ(cap->Give_Me_MyPrice(InventoryMOD::Loot), 3000);
    EXPECT_EQ(cap->Give_Me_MyPrice(buy), 36000);
}

TEST_F(Prices, AMerchantsCoatHelpsItsWearer) {
    world.get<ItemData>("Coat")->MerchantCloth = true;
    const Shared<Item> bread = worth("Bread", 1000);
    // Read before the coat goes on, as the later price is measured against it.
    const float asked = bread->Give_Me_MyPrice(buy);
    player->Outfit = some("Coat");
    EXPECT_EQ(bread->Give_Me_MyPrice(sell), 1500);
    EXPECT_NEAR(bread->Give_Me_MyPrice(buy), asked * 0.75f, 1);
}

TEST_F(Prices, EnhancingGrowsDearerAndLessCertain) {
    const Shared<Item> sword = worth("Sword", 50, 10);   // a merchant pays 100
    EXPECT_EQ(sword->Give_Me_EnhancePrice(), 1800);
    sword->EnhancedCount = 2;
    EXPECT_EQ(sword->Give_Me_EnhancePrice(), 4176);
    EXPECT_EQ(sword->Give_Me_EnhanceChance(), 40);
    sword->EnhancedCount = 9;
    EXPECT_EQ(sword->Give_Me_EnhanceChance(), 5);
}
