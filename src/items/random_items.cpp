// One thing of a kind, drawn by luck and put into a bag.
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "engine/core/lists.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// It is multiplied by the player's Current_Rarity in giveGear: 1 leaves 10 percent, 1.5 makes 15.
constexpr float enchanted_find = 10;   // percent, for a player without luck
constexpr int merchants_throws = 4;    // times as many, at most
constexpr int elite_rounds = 2, boss_rounds = 4, most_rounds_as_reward = 3;   // times as many

using Shelf = std::vector<Shared<Item>>;
using Choice = std::vector<Ref<ItemData>>;

// The player's level counts, whoever is given something.
Choice findable(const Shelf& shelf) {
    // Kinds are collected, not the shelf's own items, so a giver can make a new stack of what it
    // draws. The result is empty when the shelf holds nothing for this level, and every giver has
    // to allow for that before it picks.
    Choice kinds;
    for (const Shared<Item>& one : shelf) {
        const Ref<ItemData> kind = one->MyItemData;
        if (!kind->CAN_NOT_DROP && kind->DropLevelCap <= thePlayer()->MyUnitData->Level) kinds.push_back(kind);
    }
    return kinds;
}

// Nothing is added and null comes back when no kind is left, so callers must test the result
// before they read it.
Shared<Item> give(Ref<Unit> target, const Choice& kinds) {
    if (kinds.empty()) return nullptr;
    const Shared<Item> item = newStack(Random::pick(kinds));
    target->AddItem(item);
    return item;
}

Shared<Item> giveGear(ItemDataManager& items, Ref<Unit> target, const Choice& kinds) {
    if (kinds.empty()) return nullptr;
    const Shared<Item> item = newStack(Random::pick(kinds));
    // The enchanting comes before AddItem, so the piece enters the bag finished. The luck is the
    // player's, even when the target is somebody else.
    if (succeeds(thePlayer()->Current_Rarity * enchanted_find)) items.EnchantThisItem(item, target, PrefixClass::None, 0);
    target->AddItem(item);
    return item;
}

// Hands over the very item it gets and makes no new stack, unlike the two above.
Shared<Item> giveStandard(Ref<Unit> target, Shared<Item> item) {
    target->AddItem(item);
    return item;
}

}  // namespace

// Somebody has to draw it. He keeps neither his copy nor rounds for it.
Shared<Item> newGear() {
    const Ref<Unit> nobody = GameManager::instance->Fake_Enemy;
    // The draw must come before the clearing. The shared handle keeps the piece after the bag has
    // let go of it, and whatever else the bag held goes too.
    const Shared<Item> gear = ItemDataManager::instance->Give_Random_Gear(nobody);
    nobody->Inventory.clear();
    return gear;
}

Shared<Item> ItemDataManager::Give_Random_Weapon(Ref<Unit> Target) {
    Choice kinds = findable(ALL_REALLY_ITEMS_WEAPONS);
    // Shields join the weapons in one list before the draw. With nine weapons and one shield
    // findable, one piece is drawn from ten.
    std::ranges::copy(findable(ALL_REALLY_ITEMS_SHIELDS), std::back_inserter(kinds));
    const Shared<Item> weapon = giveGear(*this, Target, kinds);
    // The rounds depend on the weapon drawn, so they follow it. Without a weapon there is no
    // ammunition type to read.
    if (weapon) GiveThisNPC_ThisTypeAmmo(Target, weapon->MyItemData->Weapon_Ammo_Type);
    return weapon;
}

Shared<Item> ItemDataManager::Give_Random_Helmat(Ref<Unit> Target) { return giveGear(*this, Target, findable(ALL_REALLY_ITEMS_HELMATS)); }
Shared<Item> ItemDataManager::Give_Random_Outfit(Ref<Unit> Target) { return giveGear(*this, Target, findable(ALL_REALLY_ITEMS_OUTFITS)); }

Shared<Item> ItemDataManager::Give_Random_Trinket(Ref<Unit> Target) {
    const Shared<Item> trinket = giveGear(*this, Target, findable(ALL_REALLY_ITEMS_TRINKETS));
    // A merchant, or a unit without AI, just carries the trinket. For the others the refill comes
    // after the equipping, and the player, companions and anyone in combat get none.
    if (!trinket || Target->MyAI == AI::None || Target->MyGRT == GearRequestType::Merchant) return trinket;
    Target->AI_AutoEquipTrinket();
    if (!Target->isPlayer && !Target->isCompanion && !Target->InCombat) Target->RestoreFullHP();
    return trinket;
}

Shared<Item> ItemDataManager::Give_Random_ThrowingWeapon(Ref<Unit> Target) {
    const Choice kinds = findable(ALL_REALLY_ITEMS_THROWINGWEAPONS);
    if (kinds.empty()) return nullptr;
    const Shared<Item> throws = newStack(Random::pick(kinds));
    // Only a merchant's stack grows: 5 pieces become 5, 10, 15 or 20.
    if (Target->MyGRT == GearRequestType::Merchant) throws->Stack *= Random::whole(1, merchants_throws);
    Target->AddItem(throws);
    return throws;
}

Shared<Item> ItemDataManager::Give_Random_Ammo(Ref<Unit> ThisNPC) {
    const Choice kinds = findable(ALL_REALLY_ITEMS_AMMO);
    if (kinds.empty()) return nullptr;
    const Ref<ItemData> kind = Random::pick(kinds);
    const Shared<Item> rounds = newItem(kind, Random::whole(kind->MinDrop, kind->MaxDrop));
    if (ThisNPC->MyUnitData->MyEnemyClass == EnemyClass::Elite) rounds->Stack *= elite_rounds;
    if (ThisNPC->MyUnitData->MyEnemyClass == EnemyClass::Boss) rounds->Stack *= boss_rounds;
    // This multiplies what the class has already made of it. A boss's 10 rounds are 40 by now and
    // end as 40, 80 or 120.
    if (BulletFarmBonusEnabled) rounds->Stack *= Random::whole(1, most_rounds_as_reward);
    ThisNPC->AddItem(rounds);
    return rounds;
}

// Rare food is passed over more often, whatever the player's level.
Shared<Item> ItemDataManager::Give_Random_Food(Ref<Unit> Target) {
    // Each food has to pass its own throw first, and then one is drawn from those that passed. All
    // may fail, so null is possible even with a full shelf.
    Shelf found;
    std::ranges::copy_if(ALL_REALLY_ITEMS_FOODS, std::back_inserter(found), [](const Shared<Item>& food) {
        return Orvik_ChanceMaker::GetThisChanceResult(food->MyItemData->DropChance) && !food->MyItemData->CAN_NOT_DROP;
    });
    return found.empty() ? nullptr : giveStandard(Target, Random::pick(found));
}

Shared<Item> ItemDataManager::Give_Random_Gear(Ref<Unit> Target) {
    // Both ends count, so there are five outcomes. 2 and 4 fall to the default, which gives
    // weapons two chances in five and the others one each.
    switch (Random::whole(0, 4)) {
        case 0: return Give_Random_Helmat(Target);
        case 1: return Give_Random_Outfit(Target);
        case 3: return Give_Random_Trinket(Target);
        default: return Give_Random_Weapon(Target);
    }
}

Shared<Item> ItemDataManager::Give_Material(Ref<Unit> Target) { return give(Target, findable(ALL_REALLY_ITEMS_MATERIALS)); }
Shared<Item> ItemDataManager::Give_Component(Ref<Unit> Target) { return give(Target, findable(ALL_REALLY_ITEMS_COMPONENTS)); }

Shared<Item> ItemDataManager::Give_Medicine(Ref<Unit> Target) {
    Choice kinds = findable(ALL_REALLY_ITEMS_MEDICINE);
    // Medkits are left out of the draw; Give_MedKit hands them out.
    std::erase(kinds, MedKit);
    return give(Target, kinds);
}

// No document is found twice.
Shared<Item> ItemDataManager::Give_Document(Ref<Unit> Target) {
    // The list is only read here. Once every findable kind is in it, the choice is empty and
    // nothing is given.
    const std::vector<std::string>& known = soFar().DocumentList;
    Choice kinds = findable(ALL_REALLY_ITEMS_DOCUMENTS);
    std::erase_if(kinds, [&](Ref<ItemData> kind) { return contains(known, kind->ID); });
    return give(Target, kinds);
}

Shared<Item> ItemDataManager::Give_RepairKit(Ref<Unit> Target) { return giveStandard(Target, Repair_Kit_Item); }
Shared<Item> ItemDataManager::Give_MedKit(Ref<Unit> Target) { return giveStandard(Target, MedKit_Item); }
Shared<Item> ItemDataManager::Give_BluePrint(Ref<Unit> Target) { return giveStandard(Target, BluePrint_Item); }
