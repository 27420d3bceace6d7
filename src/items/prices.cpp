// What things are worth, in water, and what it costs to make them better.
#include "items/prices.h"

#include "items/inventory/inventory.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/attributes.h"
#include "unit/stats/unit_data.h"
#include "unit/stats/water.h"

#include <algorithm>
#include <cmath>

namespace {

// factors by rarity: None, Rare, Epic, Unique, Legendary
constexpr float worth_of_rarity[] = {1, 1.5f, 2, 2.5f, 3};
constexpr float merchants_factor_of_rarity[] = {1, 3, 6, 9, 12};

constexpr float level_worth = 0.1f, level_worth_of_throws = 0.025f;
constexpr float least_per_level = 50, least_per_level_of_throws = 12.5f;
constexpr float fitted_component = 1.2f;

// what merchants pay
constexpr float bulk_goods = 0.01f;                 // of components, materials and blueprints
constexpr float enchanted_bonus = 500, component_bonus = 500, document_bonus = 250, lucky_bonus = 250;
constexpr float cheap_when_offered = 500, merchants_coat_earns = 0.5f;
constexpr float damping = 0.63f;
constexpr float damped_from[] = {2500, 5000, 10000, 20000, 40000, 80000, 160000};

// what they ask
constexpr float lucky_surcharge = 1250, enchanted_surcharge = 1250, cheap_for_enchanted = 1500;
constexpr float among_merchants = 0.75f, merchants_coat_saves = 0.25f;
constexpr float least_supply = 0.3f, least_meal = 9;   // for each level of the player; what is cheaper costs so much more
constexpr float supplies_per_level = 0.03f, repair_kits_per_level = 0.04f;
constexpr float more_for_chaos = 3, more_for_materials = 3.5f;   // times, on top

constexpr float least_buy_ratio = 1.2f;   // with every trinket that haggles
constexpr float scrap_share = 0.5f;       // of what a merchant would pay

constexpr float enhancing_per_level = 350, enhancing_again = 0.66f, young_gear = 0.5f;
constexpr int young_gear_level = 15;
constexpr float first_chance = 50, lost_chance = 5, last_chance = 5;   // percent

bool isEnchanted(const Item& item) { return item.MyPrefixClass != PrefixClass::None; }
int rarityOf(const Item& item) { return static_cast<int>(item.MyPrefixClass); }

bool wearsMerchantsCoat(const Unit& player) { return player.Outfit && player.Outfit->MyItemData && player.Outfit->MyItemData->MerchantCloth; }

// Grows by the same share once for every level after the first.
float withLevels(float price, float share, int level) {
    for (int i = 1; i < level; ++i) price += share * price;
    return price;
}

float ownWorth(const Item& item, bool buying) {
    const ItemData& data = *item.MyItemData;
    const auto level = static_cast<float>(item.ItemLevel);
    float price = data.Price;
    if (buying && isGear(data)) price = std::max(price, level * (data.isThrowingWeapon ? least_per_level_of_throws : least_per_level));
    if (data.isBluePrint) price += ItemDataManager::instance->QueryItem(item.Inserted_BluePrintID)->Price;
    if (item.ItemLevel >= 2) price += price * (data.isThrowingWeapon ? level_worth_of_throws : level_worth) * level;
    price *= worth_of_rarity[rarityOf(item)];
    for (std::size_t i = 0; i < item.Components.size(); ++i) price *= fitted_component;
    return price;
}

float offered(const Item& item, float price) {
    const ItemData& data = *item.MyItemData;
    const Unit& player = *thePlayer();
    if (data.isComponent || data.isMaterial || data.isBluePrint) price *= bulk_goods;
    if (isEnchanted(item) && price <= cheap_when_offered) price += enchanted_bonus;
    if (data.isComponent) price += component_bonus;
    if (data.isDocument) price += document_bonus;
    if (item.InsertedExtraPrice > 0) price += lucky_bonus;
    price *= player.Current_SellRatio;
    if (wearsMerchantsCoat(player)) price += merchants_coat_earns * price;
    for (float threshold : damped_from)
        if (price > threshold) price *= damping;
    return price;
}

float asked(const Item& item, float price) {
    const ItemData& data = *item.MyItemData;
    Unit& player = *thePlayer();
    const int level = player.MyUnitData->Level;
    price *= player.Current_BuyRatio;
    if (item.InsertedExtraPrice > 0) price = (price + lucky_surcharge) * (item.InsertedExtraPrice + 1);
    if (price <= cheap_for_enchanted && isEnchanted(item)) price += enchanted_surcharge;
    if (player.isMerchant) price *= among_merchants;
    price *= merchants_factor_of_rarity[rarityOf(item)];

    // Supplies grow dearer with the player.
    if (data.MyType == ItemType::Consumable || data.MyType == ItemType::Ammo || data.MyType == ItemType::Others) {
        const auto l = static_cast<float>(level);
        if (price < least_supply * l) price += least_supply * l;
        if (data.isFood && price < least_meal * l) price += least_meal * l;
        price = withLevels(price, supplies_per_level, level);
    }
    if (item.MyItemData == ItemDataManager::instance->Repair_Kit) price = withLevels(price, repair_kits_per_level, level);
    if (data.isChaosComponent) price += more_for_chaos * price;
    if (data.isMaterial) price += more_for_materials * price;

    const Ref<UIManager> screen = UIManager::instance;
    if (const float sale = screen && screen->Inventory_Common ? screen->Inventory_Common->CurrentSaleRatio : 0; sale > 0) price *= 1 - sale;
    price *= 1 - player.GiveMe_AttributeValue_Charisma_ItemSale();
    if (wearsMerchantsCoat(player)) price -= merchants_coat_saves * price;
    return price;
}

// Of what merchants ask him now.
float leftByHisBestHaggling(const Unit& player) {
    const UnitData& record = *player.MyUnitData;
    const int points = std::max(record.Charisma, record.Current_Attribute_Points + record.Stats_Points_Invested);   // he may spend them anew at any time
    float left = std::min(least_buy_ratio / player.Current_BuyRatio, 1.f) * (1 - savedByCharisma(points)) / (1 - savedByCharisma(record.Charisma));
    if (!wearsMerchantsCoat(player)) left *= 1 - merchants_coat_saves;   // a companion may hold it for him
    return left;
}

}  // namespace

// Whole water, and nothing is for nothing.
float Item::Give_Me_MyPrice(InventoryMOD MOD) {
    float price = ownWorth(*this, MOD == InventoryMOD::Buy);
    if (MOD == InventoryMOD::Sell || MOD == InventoryMOD::Mine) price = offered(*this, price);
    if (MOD == InventoryMOD::Buy) price = asked(*this, price);
    return std::trunc(std::max(price, 1.f));
}

// Nobody earns by selling a thing to a merchant and buying it back, though he becomes another man for that.
float salePrice(Item& item) {
    const Unit& player = *thePlayer();
    const Ref<Unit> merchant = UIManager::instance ? UIManager::instance->Current_ConvTarget_Unit : nullptr;
    float back = item.Give_Me_MyPrice(InventoryMOD::Buy) * leftByHisBestHaggling(player);
    if (merchant) back *= 1 - merchant->MyUnitData->DiscountRatio;
    const float most = std::max(std::floor(back), 1.f) / keptOf(player, 1);   // what he keeps of a sale is less, or more
    return std::min(item.Give_Me_MyPrice(InventoryMOD::Sell), most < 1 ? most : std::floor(most));
}

// Nor by buying things to take them apart.
float scrapPrice(Item& item) { return std::min(item.Give_Me_MyPrice(InventoryMOD::Sell) * scrap_share, salePrice(item)); }

float Item::Give_Me_EnhancePrice() {
    float price = Give_Me_MyPrice(InventoryMOD::Sell) + enhancing_per_level * static_cast<float>(ItemLevel);
    price += price * enhancing_again * static_cast<float>(EnhancedCount);
    if (ItemLevel <= young_gear_level) price *= young_gear;
    return std::trunc(price);
}

float Item::Give_Me_EnhanceChance() { return std::max(first_chance - lost_chance * static_cast<float>(EnhancedCount), last_chance); }
