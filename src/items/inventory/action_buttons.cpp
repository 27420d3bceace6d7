// Which deeds the screen offers: by what it is open for, whose bag it is, and what the selected thing allows.
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/inventory.h"
#include "items/item.h"
#include "items/item_data.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

// Button_Check turns its whole set of buttons off, then lights those that suit the screen's mode.
// Only in one's own bag do the selected item and its carrier matter, and there offerOwn hands over
// to the other offer functions. A later step may put out what an earlier one lit, so their order
// counts. Press_Deed builds on the outcome and clicks the first lit deed of its own list.
bool isWearable(const ItemData& data) {
    return data.MyType == ItemType::Weapon || data.MyType == ItemType::Outfit || data.MyType == ItemType::Helmat || data.MyType == ItemType::Shield;
}

// A heap of small things is thrown away; a single piece is taken apart.
bool isThrownAway(const ItemData& data) {
    return data.MyType == ItemType::Consumable || data.MyType == ItemType::Ammo || data.isThrowingWeapon ||
           (data.MyType == ItemType::Others && !data.isQuestItem);
}

// Equip is taken back from a broken piece, so this has to run after offerWearing has set that
// button. Take-off stays as it was. At durability 0 with two repairs left, Broken and Repair both
// show and Equip is gone.
void offerRepair(Inventory& bag, const Item& item) {
    const bool broken = item.Current_Durability <= 0;
    bag.Button_Repair->setOn(canBeRepaired(item));
    bag.Button_Repair_CAN_NOT->setOn(!canBeRepaired(item));
    bag.Button_Broken->setOn(broken);
    if (broken) bag.Button_Equip->setOn(false);
}

void offerWearing(Inventory& bag, const Item& item, const Unit& unit) {
    const ItemData& data = *item.MyItemData;
    const bool wearable = isWearable(data);
    // Can_Not_Use_Gear stops weapons, clothes and shields but not trinkets. Leaving early is
    // enough to hide the buttons, since Button_Check has put them out already.
    if ((!wearable && data.MyType != ItemType::Trinket) || (wearable && unit.Can_Not_Use_Gear)) return;
    const bool worn = item.Equiped_Slot != EquipedSlot::None;
    bag.Button_UnEquip->setOn(worn);
    bag.Button_Equip->setOn(!worn);
    // Trinkets and things with AmmoType::Self skip the repair buttons, and with them the rule that
    // a broken piece can't be put on.
    if (wearable && data.Weapon_Ammo_Type != AmmoType::Self) offerRepair(bag, item);
}

void offerUse(Inventory& bag, const Item& item, const Unit& unit) {
    const ItemData& data = *item.MyItemData;
    // The player's fight counts, even when a companion's bag is open.
    const bool forbidden = thePlayer()->InCombat && data.Can_NotUse_InCombat;
    const bool canSwallow = unit.MyUnitData->Alive;   // no medkit raises a fallen companion
    bag.Button_Use->object().setOn(true);
    // A use that is refused for now greys the button instead of hiding it.
    bag.Button_Use->setInteractable(canSwallow && !forbidden && item.CurrentCooldown <= 0);
    if (!unit.isPlayer || data.Effects.empty()) return;
    bag.Button_MarkFav->setOn(!item.Favorite);
    bag.Button_UnmarkFav->setOn(item.Favorite);
}

void offerOwn(Inventory& bag, const Item& item, const Unit& unit) {
    const ItemData& data = *item.MyItemData;
    const bool lessonOver = soFar().Inv_Tutorial_Done;
    bag.Button_ChangeItemName->setOn(isGear(data) && !unit.isCompanion);
    bag.Button_Destroy_Real->setOn(isThrownAway(data));
    // Scrapping and throwing away exclude each other. A quest item of type Others gets neither,
    // and scrapping waits until the inventory tutorial is done.
    bag.Button_Destroy->setOn(!isThrownAway(data) && !data.isQuestItem && lessonOver);
    bag.TransferButton->setOn(unit.isPlayer && unit.Current_Companion && !data.isQuestItem);
    bag.TransferButton2->setOn(unit.isCompanion);
    offerWearing(bag, item, unit);
    if (data.MyType == ItemType::Consumable) offerUse(bag, item, unit);
    if (data.MyType == ItemType::Others && unit.isPlayer) {
        bag.Button_ComponentUpgrade->setOn(data.isComponent);
        bag.Button_Read->setOn(data.isDocument);
    }
    // An unidentified piece loses these four whatever was decided above, so the check must stay
    // last. Throwing away, scrapping and handing over remain.
    if (!item.Un_Identified) return;
    for (Ref<Object> button : {bag.Button_Equip, bag.Button_UnEquip, bag.Button_Repair, bag.Button_ChangeItemName})
        button->setOn(false);
}

}  // namespace

void Inventory::Press_Deed() {
    // The order is the priority when several are lit. Destroying, repairing and handing over are
    // left out, so this shortcut can't trigger them. The deed's object must hold at least one
    // Button, since the first one found is clicked.
    for (Ref<Object> deed : {Button_Identify, Button_Equip, Button_UnEquip, Ref<Object>(&Button_Use->object()), Button_Read, Button_ComponentUpgrade,
                             Safe_DepositButton, Safe_TakeOutButton, Button_Buy, Button_Sell, Button_Loot, Button_Steal})
        if (deed->isActive()) return deed->allBelow<Button>().front()->click();
}

void Inventory::Button_Check() {
    EnhanceButtonCheck();
    for (Ref<Object> button :
         {Button_Equip, Button_UnEquip, Button_Destroy, Button_Destroy_Real, Button_Loot, Button_LootALL, Button_Sell, Button_Buy, Button_Broken,
          Ref<Object>(&Button_Use->object()), Button_ComponentUpgrade, Button_Repair, Button_Repair_CAN_NOT, Button_ChangeItemName, Button_Steal,
          Button_StealALL, TransferButton, TransferButton2, Safe_DepositButton, Safe_TakeOutButton, Button_Read, Button_MarkFav, Button_UnmarkFav})
        button->setOn(false);
    // Looting, stealing and trading return at once, without asking what is selected; only Mine
    // goes on to the item.
    switch (Current_MOD) {
        case InventoryMOD::Loot:
            Button_Loot->setOn(true);
            Button_LootALL->setOn(true);
            return;
        case InventoryMOD::Steal:
            Button_Steal->setOn(true);
            Button_StealALL->setOn(true);
            return;
        case InventoryMOD::Sell: return Button_Sell->setOn(true);
        case InventoryMOD::Buy: return Button_Buy->setOn(true);
        case InventoryMOD::Mine: break;
    }
    const Shared<Item> item = Selected();
    if (!item) return;
    const Unit& unit = *Current_Inventory_Unit;
    if (&unit == GameManager::instance->Player_Safe.get()) return Safe_TakeOutButton->setOn(true);
    // While depositing, this button replaces the usual ones. Quest items and documents can't be
    // put away and fall through to their normal buttons.
    if (unit.isPlayer && Depositing && !item->MyItemData->isQuestItem && !item->MyItemData->isDocument) return Safe_DepositButton->setOn(true);
    offerOwn(*this, *item, unit);
}
