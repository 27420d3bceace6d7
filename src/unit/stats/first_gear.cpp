// What the game hands to a unit that it doesn't know yet.
#include "combat/orvik_chance_maker.h"
#include "engine/numbers/random.h"
#include "items/gear_kits.h"
#include "items/item.h"
#include "items/item_database.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

namespace {

// The chance, in percent, that one of its things is enchanted. The first two grow with the player's luck.
constexpr float enchanted = 0.5f, enchanted_of_elites = 15;
// Bosses need no luck: they start at the full 100. The reward is added flat, and the merchants' 40
// becomes 80 when the player is a merchant too.
constexpr float enchanted_of_bosses = 100, enchanted_reward = 10, enchanted_of_merchants = 40;

constexpr int worst_wear = 20, best_wear = 100, fewest_repairs = 2, most_repairs = 4;

}  // namespace

// The flag in the record is set after the request, so later calls for the same record give nothing
// more.
void Unit::Experimental_NPC_Request_Gear() {
    if (MyUnitData->Already_Dispensed) return;
    ItemDataManager::instance->Request_Gear(this, MyGRT, MyUnitData->Level);
    MyUnitData->Already_Dispensed = true;
}

// One roll decides for the whole call. A class that is neither Normal nor Elite keeps the boss
// chance. An elite at a Current_Rarity of 2 has 15 * 2 = 30 percent, and 40 with a special reward.
void Unit::Try_Enchant() {
    if (isPlayer || Inventory.empty()) return;
    const Unit& player = *thePlayer();
    float chance = enchanted_of_bosses;
    if (MyUnitData->MyEnemyClass == EnemyClass::Normal) chance = enchanted * player.Current_Rarity;
    if (MyUnitData->MyEnemyClass == EnemyClass::Elite) chance = enchanted_of_elites * player.Current_Rarity;
    if (Special_Reward_Num > 0) chance += enchanted_reward;
    if (MyGRT == GearRequestType::Merchant) chance += enchanted_of_merchants * (player.isMerchant ? 2 : 1);
    if (succeeds(chance)) ItemDataManager::instance->EnchantThisNPC_Inv(this);
}

// Only zeros are filled in; wear or repairs that are already set stay as they are.
void Unit::Experimental_SetRandomDura() {
    for (const Shared<Item>& item : Inventory) {
        if (item->Current_Durability == 0) item->Current_Durability = static_cast<float>(Random::whole(worst_wear, best_wear));
        if (item->Fixable_Count == 0) item->Fixable_Count = Random::whole(fewest_repairs, most_repairs);
    }
}
