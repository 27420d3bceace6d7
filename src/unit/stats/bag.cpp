/*
 * Puts items into a unit's bag and takes them out again. What comes in either melts into a stack
 * that is already there or is stored as the unit's own copy, and merchants and loot boxes get
 * extra on the way. After that the ammunition, the favourite, the throwing weapon and the load are
 * looked at again, because each depends on what the bag holds. Whatever leaves goes through
 * RemoveItem, except when the whole bag is emptied at once. What is worn is only a mark on an item
 * in the bag, so emptying the bag also undresses the unit.
 */
#include "buffs/buff_manager.h"
#include "combat/orvik_chance_maker.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/item_use.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float others_pass_over_players_throws = 65;   // percent

bool isMerchant(const Unit& unit) { return unit.MyGRT == GearRequestType::Merchant; }

// What the player sells him stays as much as it was.
bool isStockedUp(const Unit& unit, const Item& given) { return isMerchant(unit) && !given.isFromPlayer; }

// Rounds down: 3 at 1.5 give 4, and 1 at 1.5 gives 1.
int times(int stack, float factor) { return static_cast<int>(std::floor(static_cast<float>(stack) * factor)); }

// The stack that an item melts into: same figures, except that rounds never differ and throwing weapons share the best.
Shared<Item> matchingStack(const Unit& unit, const Item& item) {
    // Items with prefixes never stack, or one of the two would lose its own.
    if (!item.MyPrefixs.empty()) return nullptr;
    const ItemData& data = *item.MyItemData;
    const auto found = std::ranges::find_if(unit.Inventory, [&](const Shared<Item>& other) {
        if (other->MyItemData != &data) return false;
        const bool sameDamage = other->Actual_Damage == item.Actual_Damage;
        return (sameDamage && other->Food_Extra_Quality_ == item.Food_Extra_Quality_) || data.MyType == ItemType::Ammo ||
               (!sameDamage && data.isThrowingWeapon);
    });
    return found == unit.Inventory.end() ? nullptr : *found;
}

void merge(const Unit& unit, const Item& item, Item& stack) {
    const ItemData& data = *item.MyItemData;
    stack.Stack += item.Stack;
    // The whole stack takes over the figures of the better throw: damage 10 at level 3 that gets a
    // 12 of level 2 becomes 12 at level 2. A weaker one only adds to the number.
    if (data.isThrowingWeapon && item.Actual_Damage >= stack.Actual_Damage) {
        stack.ItemLevel = item.ItemLevel;
        stack.Actual_Damage = item.Actual_Damage;
    }
    // Merchants are stocked with more than they are given, and boxes hold more.
    if (isStockedUp(unit, item)) {
        // Comes on top of the rounds added above: 10 rounds make a merchant's stack grow by 70, a
        // box's by 30.
        if (data.MyType == ItemType::Ammo) stack.Stack += times(item.Stack, 6);
        if (data.isFood && !data.isRare) stack.Stack += Random::whole(1, 4);
        if (data.isMaterial) stack.Stack += Random::whole(1, 4);
    } else if (unit.isRandomLootBox && data.MyType == ItemType::Ammo) stack.Stack += times(item.Stack, 2);
}

// Reckons from the number given and not from the stack, which may have grown in a line before. A
// merchant's first 10 rounds become 160, a loot box's 40.
void stockUp(const Unit& unit, int given, Item& stack) {
    const ItemData& data = *stack.MyItemData;
    if (isStockedUp(unit, stack)) {
        if (data.MyType == ItemType::Ammo) stack.Stack += times(given, 15);
        if (data.isFood) stack.Stack += Random::whole(1, 4);
    } else if (unit.isRandomLootBox) {
        if (data.MyType == ItemType::Ammo) stack.Stack += times(given, 3);
        if (data.isThrowingWeapon) stack.Stack += times(given, 2);
        if (data.isFood && flipCoin()) stack.Stack += times(given, 1.5f);
    }
}

// The bag keeps a copy and not the item that was handed in, so whoever wants to mark or change the
// stored one must look for it in Inventory.
void storeCopy(Unit& unit, const Item& item) {
    const ItemData& data = *item.MyItemData;
    Shared<Item> own = item.ShallowCopy();
    // Has to come before anything reads the flag. In other bags it stays as it came, for
    // isStockedUp and holdThrowingWeapon to ask.
    if (unit.isPlayer) own->isFromPlayer = false;
    if (data.Stackable) stockUp(unit, item.Stack, *own);
    // Only an item that was never rolled gets figures and a random durability; one that changes
    // hands keeps its wear. Dummies are measured by the player's level, so he has to exist by
    // then.
    if (!own->Initialized) {
        const Unit& measure = unit.isDummy ? *thePlayer() : unit;
        ItemDataManager::instance->InitializeItem(own, measure.MyUnitData->Level);
        ItemDataManager::instance->SetRandomDurability(own);
    }
    unit.Inventory.push_back(own);
    if (own->CurrentCooldown > 0 && unit.object().isActive()) countDownWhatRests(unit);   // whoever used it counts no longer
    if (unit.isPlayer && !data.Stackable) addOnce(soFar().DocumentList, data.ID);
}

// Whoever holds no throwing weapon takes one at once; others than the player seldom touch what was his, and half of the merchants sell theirs.
void holdThrowingWeapon(Unit& unit) {
    if (unit.Can_Not_Use_Gear || unit.ThrowingWeapon) return;
    for (const Shared<Item>& item : unit.Inventory) {
        if (!item->MyItemData || !item->MyItemData->isThrowingWeapon) continue;
        const bool passedOver = !unit.isPlayer && item->isFromPlayer && succeeds(others_pass_over_players_throws);
        if (passedOver) continue;
        // AutoEquip_ThrowWeapon tosses the coin for merchants only after this, and a mark set here
        // would outlast a refusal: the next EquipGear would put the weapon on.
        if (!isMerchant(unit)) item->Equiped_Slot = EquipedSlot::ThrowingWeapon;   // or none would ever be for sale
        return unit.AutoEquip_ThrowWeapon();
    }
}

}  // namespace

void Unit::AddItem(Shared<Item> ThisItem) {
    // A mark brought along from another bag would dress the new owner with the item at his next
    // EquipGear.
    ThisItem->Equiped_Slot = EquipedSlot::None;
    const Ref<ItemData> data = ThisItem->MyItemData;
    Shared<Item> stack;
    if (data->Stackable) {
        // FindAmmo below sweeps out whatever has a stack of 0, so the new item would vanish again.
        if (ThisItem->Stack == 0) ThisItem->Stack = 1;
        stack = matchingStack(*this, *ThisItem);
    }
    if (stack) merge(*this, *ThisItem, *stack);
    else storeCopy(*this, *ThisItem);

    FindAmmo();
    if (isPlayer || isMedic_AI) {
        Auto_Fav();
        FavButtonCheck();
    }
    if (SceneLoader::instance && SceneLoader::instance->Tutoring && data == ItemDataManager::instance->Tutorial_Gun)
        SceneLoader::instance->FirstLootIsDone = true;
    if (data->isThrowingWeapon) holdThrowingWeapon(*this);
    data->On_Accquire_Event.invoke();
    if (isOnPlayersSide(*this)) {
        Check_Inv_Over();
        Auto_Fav();
        if (UIManager::instance) UIManager::instance->UpdateThrowWeaponStack();
    }
    AI_ChangedInGearOrInventory = true;
}

// Compares pointers, so it needs the very item from the bag, not one like it. The argument is
// taken by value because RemoveItem_Type passes an element of Inventory, which erasing would
// otherwise overwrite while it is still being compared.
void Unit::RemoveItem(Shared<Item> ThisItem) {
    std::erase(Inventory, ThisItem);
    if (ThisItem == Current_Fav) FavButtonCheck();   // what is given away can't be eaten any more
    Check_Inv_Over();
}

void Unit::RemoveItem_Type(Ref<ItemData> ThisItemData) {
    const auto found = std::ranges::find(Inventory, ThisItemData, [](const Shared<Item>& item) { return item->MyItemData; });
    if (found != Inventory.end()) RemoveItem(*found);
}

void Unit::Remove_0_Stack_Item_From_Inventory() {
    ItemRemoveList.clear();
    // Empty items are only gathered here, since RemoveItem changes the very list that this loop
    // walks.
    for (const Shared<Item>& item : Inventory) {
        if (item->Stack > 0) continue;
        ItemRemoveList.push_back(item);
        if (item == CurrentAmmo) CurrentAmmo = nullptr;
        if (item == ThrowingWeapon) ThrowingWeapon = nullptr;
    }
    // A copy, because a nested call of this method would clear the member while the loop below
    // walks it.
    const std::vector<Shared<Item>> empty = ItemRemoveList;
    for (const Shared<Item>& item : empty) RemoveItem(item);
    if (UIManager::instance) UIManager::instance->UpdateThrowWeaponStack();
}

void Unit::RemoveALLItems() {
    Inventory.clear();
    // With the bag empty no mark is left, so this clears all slots and leaves bare hands.
    EquipGear();
    Check_Inv_Over();
}

bool Unit::Check_Inv_Over() {
    if (!isPlayer && !isCompanion) return false;
    // Counts pieces of gear and not their weight; everything else in the bag is free. With room
    // for 10 the tenth is still fine and the eleventh is too much.
    Current_CarryCount = static_cast<float>(std::ranges::count_if(Inventory, [](const Shared<Item>& item) { return item->MyItemData && isGear(*item->MyItemData); }));
    const bool over = MyUnitData->Current_CarryWeight < Current_CarryCount;
    // OverCarrying is asked first, so a unit that is already overloaded isn't given the debuff
    // again at every change of its bag.
    if (over && !OverCarrying) AddBuff(BuffManager::instance->OverCarryingDeBuff, this);
    if (!over && OverCarrying) RemoveBuff_Type(BuffManager::instance->OverCarryingDeBuff);
    if (!UIManager::instance) return over;
    if (isPlayer && UIManager::instance->Weight_OB) UIManager::instance->Weight_OB->setOn(over);
    UIManager::instance->UpdateInventoryWeightDisplay(this);
    return over;
}
