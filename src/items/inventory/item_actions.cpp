// What the player does with his own things: using, naming, looking closer, handing over, taking apart, throwing away.
#include "buffs/buff_manager.h"
#include "combat/orvik_chance_maker.h"
#include "combat/orvik_color_packer.h"
#include "core/game_manager.h"
#include "core/showing.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "items/crafting/materials.h"
#include "items/inventory/handing_over.h"
#include "items/inventory/inventory.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "items/prices.h"
#include "ui/audio/at_camera.h"
#include "ui/dialogue/typed_name.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// Carries out the player's orders for the selected item: using, naming, identifying, moving,
// scrapping and throwing away. Orders that need an answer open a pop-up, and the handler of the
// answer asks Selected() again before it touches the bag. A change to the bag is followed by
// Renew(). Scrapping and throwing away are first held to MayChangeNow(), and scrapping saves the
// game after the list is renewed.
constexpr float found_component = 5, tinkers_component = 10; // percent
constexpr float hold_step = 0.33f, hold_seconds = 2.5f;      // real ones
constexpr Color yellow{1, 0.92f, 0.016f};

void playAtPlayer(Sound sound) { SoundManager::instance->PlayThis(sound, thePlayer()->position().xy(), 1); }

void tellPlan(Ref<StringData> message, Ref<ItemData> plan, Sound sound) {
    std::string text = message->Give_Me_Translation();
    replaceAll(text, "[N]", "<color=lime>" + plan->Give_Me_Name() + "</color>");
    UIManager::instance->ShowPopupMessage(text, sound);
}

bool knows(Ref<ItemData> plan) {
    const auto& plans = thePlayer()->Unlocked_BluePrints;
    return contains(plans, plan);
}

// A plan learned again makes better work.
void learn(Unit& reader, const Shared<Item>& blueprint) {
    const Ref<ItemData> plan = ItemDataManager::instance->QueryItem(blueprint->Inserted_BluePrintID);
    const SoundManager& sounds = *SoundManager::instance;
    // Asked before the plan is added below, since afterwards it would count as known every time.
    if (knows(plan)) tellPlan(Translator::instance->BluePrintUnlockedMessage2, plan, sounds.Fix);
    else tellPlan(Translator::instance->BluePrintUnlockedMessage, plan, sounds.AlarmGeneric);
    // Added even when it is known, so two readings leave two entries. It goes to the player, also
    // when a companion's bag is open.
    thePlayer()->Unlocked_BluePrints.push_back(plan);
    // One copy is used up: a stack of 3 becomes 2, and a stack of 1 becomes 0 and is then cleared
    // out of the reader's bag.
    --blueprint->Stack;
    reader.Remove_0_Stack_Item_From_Inventory();
}

// The price of one times the stack, because scrapping takes the whole stack.
float scrapWorth(Item& item) { return scrapPrice(item) * static_cast<float>(item.Stack); }

// One of the things that it was made of.
Shared<Item> materialFrom(const ItemData& kind) {
    // The origin's recipe decides which materials can be drawn, but the amount comes from the kind
    // itself. If the origin needs 4 of something and the kind lists 0, the upper bound is raised
    // to 1, so the range is not upside down.
    const ItemData& origin = kind.MyOrigin ? *kind.MyOrigin : kind;
    std::vector<const Material*> choice;
    for (const Material& one : allMaterials())
        if (origin.*one.recipe > 0) choice.push_back(&one);
    // Nothing in the recipe means no material; DisassembleThisItme checks for that.
    if (choice.empty()) return nullptr;
    const Material& drawn = *Random::pick(choice);
    return newItem((*ItemDataManager::instance).*drawn.kind, Random::whole(1, std::max(kind.*drawn.recipe, 1)));
}

void learnFromScrap(Ref<ItemData> kind, bool inform) {
    const bool teachable = !kind->CAN_NOT_DROP && kind->MyType != ItemType::Trinket && !kind->isUniqueWeapon;
    // Unlike reading a blueprint, scrapping does not add a plan a second time. The plan is also
    // learned when inform is false, just without the message.
    if (!thePlayer()->Perk_Status_Craftman_Master || knows(kind) || !teachable) return;
    thePlayer()->Unlocked_BluePrints.push_back(kind);
    if (inform) tellPlan(Translator::instance->BluePrintUnlockedMessage, kind, SoundManager::instance->AlarmGeneric);
}

// Scrapping in bulk passes over what is worn, throwing weapons and quest items.
bool isScrappedWithTheRest(const Item& item) {
    return isGear(*item.MyItemData) && item.Equiped_Slot == EquipedSlot::None && !item.MyItemData->isThrowingWeapon && !item.MyItemData->isQuestItem;
}

// A bag that is too full takes nothing more; a safe takes everything.
bool hasRoom(Inventory& bag, Unit& target) {
    // The question is about the bag as it is now. The item to be moved is not passed along, so its
    // weight plays no part in the answer.
    if (!target.Check_Inv_Over()) {
        if (target.isPlayer) logInfo("Meh.. all good");
        return true;
    }
    if (target.isPlayer) logInfo("Too mUCH!!!");
    SoundManager::instance->PlayErrorSound();
    bag.InvOverSign->setOn(true);
    return false;
}

// True when it has changed hands; a stack asks first how many.
bool transfer(Inventory& bag, Ref<Unit> target) {
    const Shared<Item> item = bag.Selected();
    if (!item) return false;
    // Nothing has moved yet when the number is asked for, hence false. OnYesTransfer finishes the
    // job later.
    if (item->MyItemData->Stackable && item->Stack > 1) {
        bag.OpenTransferNumGetter(target);
        return false;
    }
    handOver(*bag.Current_Inventory_Unit, *target, item, item->Stack);
    bag.Renew();
    return true;
}

}  // namespace

bool Inventory::MayChangeNow() {
    if (GameManager::instance->CheckCanSave()) return true;
    restart(CanNotInCombatMessage);
    SoundManager::instance->PlayErrorSound();
    return false;
}

void Inventory::Use() {
    const Shared<Item> item = Selected();
    // The button's state is checked here as well, so a call that doesn't come from a click is held
    // to the same limit.
    if (!item || !Button_Use->interactable) return;
    if (item->MyItemData->isBluePrint) learn(*Current_Inventory_Unit, item);
    else item->Use(Current_Inventory_Unit);
    Renew();
    UIManager::instance->Update_Players_HP();
}

// --- names

void Inventory::EditName() {
    if (!Selected()) return;
    CloseWindows();
    NameEditor->setOn(true);
    NameEditor_InputField->setTextSilently("");
    // Locked until OnNameEditDone. The field starts empty and an empty name drops the given one,
    // so confirming straight away would lose it.
    NameChangeButton->setInteractable(false);
    NameEditor_InputField->focus();
}

void Inventory::OnNameEditDone() { NameChangeButton->setInteractable(true); }

// An empty name brings the old one back.
void Inventory::Confirm_ChangeName() {
    const Shared<Item> item = Selected();
    if (!item) return;
    item->Directed_Name = plainName(NameEditor_InputField->text());
    NameEditor->setOn(false);
    Renew();
}

void Inventory::NameEditCancel() { NameEditor->setOn(false); }

void Inventory::Identify() {
    const Shared<Item> item = Selected();
    if (!item) return;
    item->Un_Identified = false;
    playAtCamera(SoundManager::instance->Identify);
    restart(UIManager::instance->RevealEffect);
    Renew();
}

// --- from bag to bag

void Inventory::TransferToCurrentCompanion() {
    const Ref<Unit> companion = thePlayer()->Current_Companion;
    if (!companion || !Selected()) return logInfo("경고! 현재 선택된 동료가 없음!?");
    // The room is checked first, so a full bag never gets as far as asking for a number. The sound
    // follows only a completed move, not the opening of the number pop-up.
    if (hasRoom(*this, *companion) && transfer(*this, companion)) SoundManager::instance->PlayLootSound();
}

void Inventory::TransferToPlayer() {
    // With nothing selected the room isn't checked, so no error about a full bag appears.
    if (Selected() && hasRoom(*this, *thePlayer())) transfer(*this, thePlayer());
}

void Inventory::TransferToSafe() { transfer(*this, GameManager::instance->Player_Safe); }

// The caller must have made sure that something is selected. The target is remembered for
// OnYesTransfer, and the field starts at the full stack, so confirming at once moves everything.
void Inventory::OpenTransferNumGetter(Ref<Unit> Target) {
    CloseWindows();
    TransferTarget = Target;
    TransferNumInput->setTextSilently(std::to_string(Selected()->Stack));
    TransferInputPopUp->setOn(true);
    TransferNumInput->focusToReplace();
}

void Inventory::On_TransferNum_Change() {
    // With a stack of 5, a typed 9 becomes 5 and a typed 0 becomes 1.
    if (const Shared<Item> item = Selected()) correctCount(TransferNumInput, countIn(TransferNumInput, item->Stack));
}

void Inventory::OnYesTransfer() {
    const Shared<Item> item = Selected();
    TransferInputPopUp->setOn(false);
    if (!item || !TransferTarget) return;
    // The number is held to the stack as it is at this moment, not as it was when the pop-up
    // opened.
    handOver(*Current_Inventory_Unit, *TransferTarget, item, countIn(TransferNumInput, item->Stack));
    Renew();
}

// --- taking apart

// Letting go after a long hold is not another click.
void Inventory::Destroy() {
    const Shared<Item> item = Selected();
    // MayChangeNow comes last because a refusal shows a message and plays a sound, which would be
    // out of place when there is nothing to scrap.
    if (!item || ALL_Destroy_PopUp->isActive() || !MayChangeNow()) return;
    CloseWindows();
    if (FastDisassembleToggler->value()) return Yes_Destroy(false);
    std::string question = Translator::instance->ScrapMessage->Give_Me_Translation();
    replaceAll(question, "[N]", coloured(Numbers::general(scrapWorth(*item)), yellow));
    Destroy_Text->setText(question);
    Destroy_PopUp->setOn(true);
}

void Inventory::Yes_Destroy(bool Inform) {
    const Shared<Item> item = Selected();
    Destroy_PopUp->setOn(false);
    // Destroy doesn't look for quest items, so this is where they are turned away, on the fast
    // path too.
    if (!item || item->MyItemData->isQuestItem) return;
    // Has to come before the scrapping, which clears the slot and with it the sign that the item
    // was worn.
    if (item->Equiped_Slot != EquipedSlot::None) SoundManager::instance->Play_UnequipSound();
    DisassembleThisItme(item, Inform);
    SoundManager::instance->PlayThis_Random(BaterSounds, thePlayer()->position().xy(), 1);
    Renew();
    GameManager::instance->Save(true);
}

void Inventory::No_NVM() { Destroy_PopUp->setOn(false); }

// Whoever's bag it leaves, the player gets what it yields.
void Inventory::DisassembleThisItme(Shared<Item> Target, bool Inform) {
    Unit& player = *thePlayer();
    // Kept apart because the kind is still needed once the item has left the bag.
    const Ref<ItemData> kind = Target->MyItemData;
    ItemDataManager& items = *ItemDataManager::instance;
    player.GainWater(scrapWorth(*Target), false);   // at once: the crown that makes it more may be what is scrapped
    for (const GearComponent& component : Target->Components) {
        // A component that carries this mark is lost with the gear. One that is given back keeps
        // its level and becomes an item marked AlreadyUsed itself.
        if (component.AlreadyUsed) continue;
        const Shared<Item> back = newItem(component.ComponentData);
        back->ItemLevel = component.Level;
        back->Initialized = back->AlreadyUsed = true;
        player.AddItem(back);
    }
    learnFromScrap(kind, Inform);
    Target->Equiped_Slot = EquipedSlot::None;
    Current_Inventory_Unit->RemoveItem(Target);
    if (player.Perk_Status_Alch_Master) player.AddBuff(BuffManager::instance->AlchBuff, &player);

    // May be null, when the recipe names no material.
    if (const Shared<Item> material = materialFrom(*kind)) {
        player.AddItem(material);
        if (Inform) items.InformItemGain(material, SoundManager::instance->RandomItemGain);
    }
    // One draw per call, however large the stack. At 5 percent, scrapping twenty things in bulk
    // yields one component on average; a tinker's 10 percent yields two.
    if (succeeds(player.isTinker ? tinkers_component : found_component)) items.GiveRandomComponent();
}

// --- taking everything apart: offered to whoever holds the button

void Inventory::Destroy_Hold() {
    Holding = true;
    // One loop at a time. If the button is released and pressed again during a wait, the running
    // loop carries on, counting from the 0 that Destroy_Up left.
    if (!DestroyHoldLoop_Running) DestroyHoldLoop();
}

void Inventory::Destroy_Up() {
    Holding = false;
    Destroy_Stack = 0;
}

Routine Inventory::DestroyHoldLoop() {
    FlagUp running(DestroyHoldLoop_Running);
    // Seven steps make 2.31, still within 2.5, so an eighth follows and the count ends at 2.64.
    // The offer therefore comes after about 2.6 seconds.
    while (Holding && Destroy_Stack <= hold_seconds) {
        Destroy_Stack += hold_step;
        // Real seconds, because the game is paused while the bag is open.
        co_await realSeconds(hold_step);
    }
    // Looked at once more, since the button may have been let go during the last wait.
    if (Holding) Show_NewDestroyOption();
    Destroy_Up();
}

void Inventory::Show_NewDestroyOption() {
    CloseWindows();
    ALL_Destroy_PopUp->setOn(true);
    playAtCamera(SoundManager::instance->AlarmGeneric);
}

void Inventory::Yes_Destroy_ALL() {
    if (!MayChangeNow()) return;
    std::vector<Shared<Item>> scrapped;
    // Gathered first, because scrapping removes items from this very list and may add materials
    // and components to it, which would upset a loop over it. What is gained on the way is not
    // scrapped in the same round.
    std::ranges::copy_if(Current_Inventory_Unit->Inventory, std::back_inserter(scrapped), [](const Shared<Item>& item) { return isScrappedWithTheRest(*item); });
    for (const Shared<Item>& item : scrapped) DisassembleThisItme(item, false);
    CloseWindows();
    playAtPlayer(ALL_Dis_Sound);
    // One renewal and one save for the whole round, not one for each item.
    Renew();
    GameManager::instance->Save(true);
}

// --- throwing away

void Inventory::Destroy_Real() {
    if (!Selected() || !MayChangeNow()) return;
    CloseWindows();
    if (FastDestroyToggler->value()) return Yes_Destroy2();
    Destroy_PopUp_Real->setOn(true);
}

void Inventory::Yes_Destroy2() {
    const Shared<Item> item = Selected();
    Destroy_PopUp_Real->setOn(false);
    if (!item) return;
    // Taken off before it is removed, as scrapping does too. Renew() then applies the unit's gear
    // without it.
    item->Equiped_Slot = EquipedSlot::None;
    Current_Inventory_Unit->RemoveItem(item);
    playAtPlayer(SoundManager::instance->UnequipSound);
    Renew();
}
