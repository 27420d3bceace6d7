// Whoever isn't steered dresses himself: from his bag, with the best of each kind.
#include "engine/core/log.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_data.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

using Items = std::vector<Shared<Item>>;

// Looks at MyItemData before it calls fits, so the tests handed in may use it unchecked. The list
// shares its items with the bag, so a mark set on one of them counts there.
template <class Fits> Items unworn(const Unit& unit, Fits fits) {
    Items choice;
    for (const Shared<Item>& item : unit.Inventory)
        if (item->MyItemData && item->Equiped_Slot == EquipedSlot::None && fits(*item)) choice.push_back(item);
    return choice;
}

// Of two equals the one that he got later.
Shared<Item> bestOf(const Items& choice) {
    // Stays null when there is nothing to choose from, which mark lets pass. Levels 3, 5, 5 give
    // the second 5.
    Shared<Item> best;
    for (const Shared<Item>& item : choice)
        if (item->ItemLevel >= (best ? best->ItemLevel : 0)) best = item;
    return best;
}

// What has worn down to 0 loses its mark in DurablityCheck; without this test it would be put on
// again at once.
auto isWhole(ItemType type) {
    return [type](const Item& item) { return item.MyItemData->MyType == type && item.Current_Durability > 0; };
}

bool isThrown(const Item& item) { return item.MyItemData->MyType == ItemType::Weapon && item.MyItemData->isThrowingWeapon; }

// Guns bear the name of their ammunition, too; they can't shoot each other.
bool hasRoundsFor(const Unit& unit, const ItemData& weapon) {
    const AmmoType needed = weapon.Weapon_Ammo_Type;
    const auto fits = [needed](const Shared<Item>& item) {
        return item->MyItemData && item->MyItemData->MyType == ItemType::Ammo && item->MyItemData->Ammo_Type == needed;
    };
    return needed == AmmoType::None || needed == AmmoType::Self || std::ranges::any_of(unit.Inventory, fits);
}

void mark(const Shared<Item>& item, EquipedSlot slot) {
    if (item) item->Equiped_Slot = slot;
}

}  // namespace

// Each step ends in EquipGear, which fills the slots from the marks, so the next question already
// sees the result. Trinkets have no question here because their method asks for each of the three
// places.
void Unit::AI_AutoEquipGears() {
    if (Can_Not_Use_Gear) return;
    if (CurrentWeapon && CurrentWeapon->MyItemData == Basic_Attack_Item) AI_AutoEquipWeapon(false);
    if (!Helmat) AI_AutoEquipHelmat();
    if (!Outfit) AI_AutoEquipOutfit();
    if (!ThrowingWeapon) AI_AutoEquipThrowingWeapon_V2();
    AI_AutoEquipTrinket();
}

void Unit::AI_AutoEquipWeapon(bool Randomize) {
    const Items weapons = unworn(*this, [this](const Item& item) {
        return isWhole(ItemType::Weapon)(item) && !isThrown(item) && hasRoundsFor(*this, *item.MyItemData);
    });
    if (weapons.empty()) {
        logInfo("무기가 없어서 주먹을 씀 ㅠ_ㅠ");
        // Without its mark the weapon leaves the hand at the next EquipGear, which puts bare hands
        // there.
        mark(CurrentWeapon, EquipedSlot::None);
    } else {
        // The mark has to name the place that is in hand now, or the weapon would end up as the
        // one to swap to.
        mark(Randomize ? Random::pick(weapons) : bestOf(weapons),
             MyUnitData->Current_Weapon_Index == 0 ? EquipedSlot::Weapon_0 : EquipedSlot::Weapon_1);
    }
    EquipGear();
}

void Unit::AI_AutoEquipHelmat() {
    if (isDummy) return;
    if (!Helmat) mark(bestOf(unworn(*this, isWhole(ItemType::Helmat))), EquipedSlot::Helmat);
    EquipGear();
}

void Unit::AI_AutoEquipOutfit() {
    if (isDummy) return;
    if (!Outfit) mark(bestOf(unworn(*this, isWhole(ItemType::Outfit))), EquipedSlot::Outfit);
    EquipGear();
}

void Unit::AI_AutoEquipThrowingWeapon_V2() {
    if (isDummy) return;
    if (!ThrowingWeapon) mark(bestOf(unworn(*this, isThrown)), EquipedSlot::ThrowingWeapon);
    EquipGear();
}

void Unit::AI_AutoEquipTrinket() {
    if (isDummy) return;
    const auto isTrinket = [](const Item& item) { return item.MyItemData->MyType == ItemType::Trinket; };
    const std::pair<const Shared<Item>&, EquipedSlot> places[] = {
        {Trinket1, EquipedSlot::Trinket1}, {Trinket2, EquipedSlot::Trinket2}, {Trinket3, EquipedSlot::Trinket3}};
    // The bag is searched anew for every free place, so a trinket marked a moment ago is no longer
    // offered: levels 7, 5 and 3 go to the first, second and third place.
    for (const auto& [worn, slot] : places)
        if (!worn) mark(bestOf(unworn(*this, isTrinket)), slot);
    EquipGear();
}
