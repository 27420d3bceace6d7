// Taking things from others, buying and selling. Water is the money.
#include "buffs/buff_manager.h"
#include "combat/orvik_color_packer.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "items/crafting/materials.h"
#include "items/inventory/handing_over.h"
#include "items/inventory/inventory.h"
#include "items/inventory/item_rows.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/prices.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <charconv>

namespace {

// Moves items between the player and others, for water or for nothing. Sell and Buy close the open
// windows and then ask: a plain question for one piece, a number field for a stack. The ReallySell
// and ReallyBuy methods confirm and end in sell or buy, which check the count, settle the price,
// pass on a copy through handOver and refresh the bag. Loot and LootALL need no question and move
// the item itself through take. Between the number window and its confirmation the chosen count
// waits in Current_Sell_StackNum or Current_Buy_StackNum.
constexpr Color yellow{1, 0.92f, 0.016f};
constexpr float gun_nuts_find_more = 0.5f;   // of a box of rounds

// The extra is rounded down: half of 7 rounds adds 3 and makes 10, while a single round gains
// nothing.
void moreRounds(Item& item, float share) { item.Stack += static_cast<int>(share * static_cast<float>(item.Stack)); }

// What some players make of found rounds and treasures.
void applyFindersPerks(Item& item) {
    Unit& player = *thePlayer();
    if (!item.MyPrefixs.empty() && player.Perk_Status_HOA_Master) player.AddBuff(BuffManager::instance->HOA_Buff, &player);
    if (item.MyItemData->MyType != ItemType::Ammo) return;
    // The two bonuses build on each other. 20 rounds become 30 for a gun nut, and a ratio of 0.5
    // then adds 15 more, not 10.
    if (player.isGunNut) moreRounds(item, gun_nuts_find_more);
    if (player.Current_ExtraAmmoGainRatio > 0) moreRounds(item, player.Current_ExtraAmmoGainRatio);
}

void ask(Ref<Object> window, Ref<Label> words, Ref<StringData> question, const std::string& price) {
    std::string text = question->Give_Me_Translation();
    // The translation carries [N] where the price belongs, so each language can put it where its
    // sentence needs it.
    replaceAll(text, "[N]", coloured(price, yellow));
    words->setText(text);
    window->setOn(true);
}

void askHowMany(Ref<Object> window, Ref<InputField> field, int& count, const Item& item) {
    // The whole stack is suggested first. The total isn't worked out here; the callers do that
    // right afterwards, once the count is set.
    count = item.Stack;
    field->setTextSilently(std::to_string(count));
    window->setOn(true);
    field->focusToReplace();
}

void finishTrade(Inventory& bag) {
    SoundManager::instance->PlayThis_Random(bag.BaterSounds, thePlayer()->position().xy(), 1);
    thePlayer()->Just_Sell_Or_Buy = true;
    bag.CloseWindows();
    bag.Renew();
}

// He is paid before anything changes hands: the coat or crown that makes it more may be what is sold.
void sell(Inventory& bag, int count, bool announced) {
    // This pointer keeps the item alive when handOver takes the last of the stack out of the bag.
    const Shared<Item> item = bag.Selected();
    const Ref<Unit> merchant = UIManager::instance->Current_ConvTarget_Unit;
    // The count is checked again here, because the stack or the selection may have changed since
    // the window opened. Quest items are turned away at this point too, whichever way the sale was
    // confirmed.
    if (!item || !merchant || item->MyItemData->isQuestItem || count < 1 || count > item->Stack) return bag.CloseWindows();
    thePlayer()->GainWater(salePrice(*item) * static_cast<float>(count), announced);
    handOver(*thePlayer(), *merchant, item, count);
    finishTrade(bag);
}

void buy(Inventory& bag, int count) {
    const Shared<Item> item = bag.Selected();
    Unit& player = *thePlayer();
    if (!item || count < 1 || count > item->Stack) return bag.CloseWindows();
    const float price = item->Give_Me_MyPrice(InventoryMOD::Buy) * static_cast<float>(count);
    // Having exactly the price is enough. With too little water the window stays open, so that a
    // smaller number can be tried.
    if (price > player.MyUnitData->Current_Water) return SoundManager::instance->PlayErrorSound();
    handOver(*bag.Current_Inventory_Unit, player, item, count);
    player.ReduceWater(price, false);
    finishTrade(bag);
}

// Unlike handOver, this moves the item itself and no copy. The item must not be a reference into
// Items_To_Steal, since erase would shift it while comparing; both callers pass a pointer of their
// own.
void take(Inventory& bag, const Shared<Item>& item) {
    // Cleared first, or it would reach the player still marked as worn by its last owner.
    item->Equiped_Slot = EquipedSlot::None;
    thePlayer()->AddItem(item);
    bag.Current_Inventory_Unit->RemoveItem(item);
    std::erase(bag.Items_To_Steal, item);
}

bool takesThings(const Inventory& bag) { return bag.Current_MOD == InventoryMOD::Loot || bag.Current_MOD == InventoryMOD::Steal; }

}  // namespace

int countIn(Ref<InputField> field, int most) {
    const std::string& typed = field->text();
    // Stays 0 if no number can be read or it is too large for an int, and is then raised to 1.
    // With 40 in the stack, "250" gives 40, "12a" gives 12 and an empty field gives 1.
    int count = 0;
    std::from_chars(typed.data(), typed.data() + typed.size(), count);
    // The inner max keeps the upper bound from falling below 1, which clamp doesn't allow.
    return std::clamp(count, 1, std::max(most, 1));
}

void correctCount(Ref<InputField> field, int count) {
    // A field that already shows the count is left alone, so typing isn't disturbed. "007" differs
    // from "7" and is rewritten.
    if (field->text() == std::to_string(count)) return;
    // Has to be read before the text is replaced below.
    const bool isEmptied = field->text().empty();
    field->setTextSilently(std::to_string(count));
    if (isEmptied) field->focusToReplace();   // or a 5 typed next would make 15 of the 1
}

void handOver(Unit& from, Unit& to, const Shared<Item>& item, int count) {
    // The count must lie between 1 and the stack; sell and buy check that. Giving 4 of 10 leaves 6
    // here and hands over a new stack of 4. Giving all 10 removes the old item, and the other side
    // still gets the copy.
    const Shared<Item> part = item->ShallowCopy();
    part->Stack = count;
    part->isFromPlayer = from.isPlayer;
    item->Stack -= count;
    if (item->Stack <= 0) from.RemoveItem(item);
    to.AddItem(part);
    SoundManager::instance->Play_UnequipSound();
}

// --- from bodies, boxes and pockets

void Inventory::Loot() {
    const Shared<Item> item = Selected();
    if (!item || !takesThings(*this)) return;
    // Before the item changes hands, so that the enlarged stack is what AddItem receives.
    applyFindersPerks(*item);
    take(*this, item);
    SoundManager::instance->PlayLootSound();

    Unit& body = *Current_Inventory_Unit;
    // Renew comes before the check below, which needs the list without the item just taken. When
    // nothing is left, the bag closes.
    Renew();
    if (Current_MOD == InventoryMOD::Loot) body.LootableCheck();
    if (Item_List_To_Display.empty()) UIManager::instance->Close_Inventory();
}

void Inventory::LootALL() {
    if (Item_List_To_Display.empty() || !takesThings(*this)) return;
    const Shared<Item> chosen = Selected();
    if (chosen && chosen->MyItemData->MyType == ItemType::Ammo && thePlayer()->isGunNut) moreRounds(*chosen, gun_nuts_find_more);
    // Goes through a copy of the list, so that taking things can't disturb the loop.
    for (const Shared<Item>& item : std::vector(Item_List_To_Display)) take(*this, item);
    if (Current_MOD == InventoryMOD::Loot) {
        // Once, after the loop, when the body has given up everything that was listed.
        Current_Inventory_Unit->EquipGear();
        Current_Inventory_Unit->LootableCheck();
    }
    UIManager::instance->Close_Inventory();
}

// --- selling

void Inventory::Sell() {
    const Shared<Item> item = Selected();
    if (!item) return;
    CloseWindows();
    if (item->Stack > 1) {
        askHowMany(Num_Interface_Sell, StackNum_Inputter_Sell, Current_Sell_StackNum, *item);
        return Calculate_Stack_TotalSell_Price();
    }
    // Quick selling skips the question for single pieces only; a stack has already gone to the
    // number window.
    if (FastSellTogger->value()) return ReallySell();
    ask(Sell_PopUp, Sell_Text, Translator::instance->SellMessage, Numbers::general(salePrice(*item)));
}

void Inventory::Calculate_Stack_TotalSell_Price() {
    if (const Shared<Item> item = Selected())
        Final_Price_Sell->setText(Numbers::general(salePrice(*item) * static_cast<float>(Current_Sell_StackNum)));
}

void Inventory::On_Num_Change_Sell() {
    const Shared<Item> item = Selected();
    if (!item) return;
    // Limit the count, correct the field, then work out the price: in this order all three agree.
    // If 50 is typed for a stack of 12, the field shows 12 and the price is for 12.
    Current_Sell_StackNum = countIn(StackNum_Inputter_Sell, item->Stack);
    correctCount(StackNum_Inputter_Sell, Current_Sell_StackNum);
    Calculate_Stack_TotalSell_Price();
}

void Inventory::ReallySell() { sell(*this, 1, false); }
void Inventory::ReallySell_Via_Num() { sell(*this, Current_Sell_StackNum, true); }
// Only hides the window. The count left behind does no harm, as askHowMany sets it anew the next
// time.
void Inventory::Sell_Cancel() { Num_Interface_Sell->setOn(false); }

// --- buying

void Inventory::Buy() {
    const Shared<Item> item = Selected();
    if (!item) return;
    CloseWindows();
    // Asked before any window opens: whoever carries too much hears of it at once and not after
    // choosing a number.
    if (thePlayer()->Check_Inv_Over()) {
        InvOverSign->setOn(true);
        return SoundManager::instance->PlayErrorSound();
    }
    if (item->Stack > 1) {
        askHowMany(Num_Interface_Buy, StackNum_Inputter_Buy, Current_Buy_StackNum, *item);
        return Calculate_Stack_TotalBuy_Price();
    }
    ask(Buy_PopUp, Buy_Text, Translator::instance->BuyMessage, Numbers::general(item->Give_Me_MyPrice(InventoryMOD::Buy)));
}

void Inventory::Calculate_Stack_TotalBuy_Price() {
    const Shared<Item> item = Selected();
    if (!item) return;
    const float price = item->Give_Me_MyPrice(InventoryMOD::Buy) * static_cast<float>(Current_Buy_StackNum);
    // At 12 water each, 5 pieces cost 60; with 50 in hand the total turns red and the button is
    // blocked. buy compares them once more when it is confirmed.
    const bool canPay = price <= thePlayer()->MyUnitData->Current_Water;
    const std::string words = Numbers::general(price);
    Final_Price_Buy->setText(canPay ? words : "<color=red>" + words + "</color>");
    StackBuyButton->setInteractable(canPay);
}

void Inventory::On_Num_Change_Buy() {
    const Shared<Item> item = Selected();
    if (!item) return;
    Current_Buy_StackNum = countIn(StackNum_Inputter_Buy, item->Stack);
    correctCount(StackNum_Inputter_Buy, Current_Buy_StackNum);
    Calculate_Stack_TotalBuy_Price();
}

void Inventory::ReallyBuy() { buy(*this, 1); }
void Inventory::ReallyBuy_Via_Num() {
    const Shared<Item> item = Selected();
    // Only a note in the log for a kind the player has none of yet. The purchase is the same
    // either way.
    if (item && carriedBy(*thePlayer(), item->MyItemData) == 0) logInfo("찾지못해서 새로 만듭니다...");
    buy(*this, Current_Buy_StackNum);
}
void Inventory::Buy_Cancel() { Num_Interface_Buy->setOn(false); }
