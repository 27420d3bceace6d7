// What the buttons for things in reach do.
#include "buffs/buff_manager.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "core/game_manager.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/numbers/random.h"
#include "items/gain_line.h"
#include "items/inventory/inventory.h"
#include "items/inventory/inventory_enums.h"
#include "items/item.h"
#include "items/item_data.h"
#include "ui/audio/at_camera.h"
#include "ui/dialogue/conversation.h"
#include "ui/floating_text.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/triggers/interactable.h"

namespace {

constexpr float hacked_seconds = 20;

// A box without a Key is never locked. That a lock has been opened is remembered in the owner's
// UnitData, not on the box.
bool isLocked(const Interactable& box) { return box.Key && !box.Owner->MyUnitData->AlreadyUnlocked; }

// A lock opens once, for the price of its key.
bool unlock(const Interactable& box) {
    const auto& bag = thePlayer()->Inventory;
    // Compares the kind of item, not the single item, so any key of that kind will do.
    const bool hasKey = std::ranges::any_of(bag, [&](const Shared<Item>& item) { return item->MyItemData == box.Key; });
    if (!hasKey) {
        // While the game is paused the talk about the missing key is left out, but the box stays
        // locked all the same.
        if (!GameManager::instance->Paused) UIManager::instance->NeedKeyConv->StartThisConv();
        return false;
    }
    thePlayer()->RemoveItem_Type(box.Key);
    box.Owner->MyUnitData->AlreadyUnlocked = true;
    return true;
}

void tellOfItsKey(const Interactable& box) {
    std::string notice = Translator::instance->KeyUsed->Give_Me_Translation();
    replaceAll(notice, "[KeyName]", box.Key->Item_Name->Give_Me_Translation());
    UIManager::instance->DebugDisplayThis(notice);
}

}  // namespace

// The lock is tried only after the checks for life and combat, so a press that is refused for
// those never costs the key.
void UIManager::Interaction_Loot() {
    const Ref<Interactable> box = thePlayer()->LootTarget;
    if (!box || !thePlayer()->MyUnitData->Alive) return;
    if (thePlayer()->InCombat && box->CAN_NOT_LOOT_InCombat) return DebugDisplayThis(Can_Not_Talk_InCombat);
    // Remembered beforehand, because unlock raises AlreadyUnlocked and isLocked would then answer
    // no when the notice is due.
    const bool wasLocked = isLocked(*box);
    if (wasLocked && !unlock(*box)) return;
    const Ref<Inventory> screen = Inventory_Common;
    // If the page already shows somebody else's things, the same button takes them instead of
    // opening the page again.
    if (screen->object().isActive() && screen->Current_Inventory_Unit && screen->Current_Inventory_Unit != thePlayer()) return screen->Loot();
    screen->PleaseSelectNumber0 = true;
    Open_Inventory(box->Owner, InventoryMOD::Loot);
    if (wasLocked) tellOfItsKey(*box);   // only now: it keeps clear of the page
    playOneAtCamera(box->OnLootSounds);
}

// The machine changes to the player's team at once and goes back after hacked_seconds. The port is
// marked as used, and nothing here lifts that mark when the time is over.
void UIManager::Interaction_Hack() {
    const Ref<Interactable> port = thePlayer()->HackTarget;
    if (!port) return;
    if (port->Can_Not_Interact) return thePlayer()->Interaction_Check();
    const Ref<Unit> machine = port->Owner;
    GameManager::instance->SwitchThisUnitTeam(machine, thePlayer()->MyUnitData->Team);
    // Not awaited: the twenty seconds run on their own while the lines below go on.
    WaitAndReverseTeam(machine, hacked_seconds);
    FloatingTextManager::instance->DisplayThisText(Translator::instance->Hacked, machine->MidPoint->position());
    PoolerManager::instance->Summon_FX(PoolerManager::instance->Hacked, machine->MidPoint->position().xy(), machine);
    port->Can_Not_Interact = true;
    thePlayer()->Interaction_Check();
    machine->MyUnitData->Just_Got_Hacked = machine->This_Unit_Is_Hacked = true;
    thePlayer()->Can_Hack = false;
    machine->AddBuff(BuffManager::instance->HackBuff, thePlayer());
}

// Goes back to Team_Stored, so that has to hold the machine's own team by the time the wait is
// over. The Ref is taken by value because the routine outlives the call that started it.
Routine UIManager::WaitAndReverseTeam(Ref<Unit> ThisUnit, float Wait) {
    co_await seconds(Wait);
    // The machine may have been removed during the wait, and then there is nothing to give back.
    if (!ThisUnit) co_return;
    GameManager::instance->SwitchThisUnitTeam(ThisUnit, ThisUnit->MyUnitData->Team_Stored);
    // Raised for the way back as well as for the hack itself, since both are a change of side;
    // This_Unit_Is_Hacked alone tells which of them it was.
    ThisUnit->MyUnitData->Just_Got_Hacked = true;
    ThisUnit->This_Unit_Is_Hacked = false;
    ThisUnit->RemoveBuff_Type(BuffManager::instance->Leader_Buff);
    // A machine that died meanwhile still changes its team back, only without the words over it.
    if (ThisUnit->MyUnitData->Alive) FloatingTextManager::instance->DisplayThisText(Translator::instance->Un_Hacked, ThisUnit->MidPoint->position());
}

void UIManager::Interaction_RemoveMine() {
    const Ref<Interactable> mine = thePlayer()->MineTarget;
    if (!mine) return;
    // A mine that can no longer be used is not taken a second time; the player's buttons are just
    // checked again.
    if (mine->Can_Not_Interact) return thePlayer()->Interaction_Check();
    takeMine(mine->MyMine);
    takeOutOfReach(mine);
    UpdateThrowWeaponStack();
}

void UIManager::Interact_Harvest() {
    const Ref<Interactable> plant = thePlayer()->HarvestTarget;
    if (!plant) return;
    playOneAtCamera(plant->Harvest_GainSound);
    // Both kinds of plant end in one Harvest_OB, so the lines below need not know whether the
    // yield was drawn from a list or fixed.
    const Harvest_OB yield = plant->RandomHarvest ? Random::pick(plant->Harvest_ItemToGain_Random)
                                                  : Harvest_OB{plant->Harvest_Min, plant->Harvest_Max, plant->Harvest_ItemToGain};
    // A new item for each harvest, so setting its Stack cannot change anything already in the bag.
    auto item = makeShared<Item>();
    item->MyItemData = yield.MyItemData;
    item->Stack = Random::below(yield.MinHarvest, yield.MaxHarvest);
    thePlayer()->AddItem(item);
    DebugDisplayThis(foundLine(*item));
    // The plant goes off as soon as it has given its yield, so it cannot be harvested twice in a
    // row.
    plant->object().setOn(false);
    takeOutOfReach(plant);
}

void UIManager::Interact_Trigger() {
    if (!GameManager::instance->Paused) thePlayer()->TriggerTarget->Invokamus();   // many a lever begins a talk
}

void UIManager::Interactable_ON() { Interactable_OOO = true; }

void UIManager::Interactable_OFF() {
    Interactable_OOO = false;
    // The target may have gone out of reach while the button was held, hence the test.
    if (thePlayer()->TriggerTarget) thePlayer()->TriggerTarget->ResetStack();
}
