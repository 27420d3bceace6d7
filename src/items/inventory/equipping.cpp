// Putting things on and taking them off. What is worn is marked on the things themselves; the unit reads the marks.
#include "combat/orvik_color_packer.h"
#include "core/showing.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/inventory.h"
#include "items/inventory/item_rows.h"
#include "items/item.h"
#include "items/item_data.h"
#include "ui/audio/at_camera.h"
#include "ui/color_manager.h"
#include "ui/portrait.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// Equip checks the level and then goes by type: to a question about the slot, to a comparison with
// what is worn, or straight to putting on. Whichever way is taken, the change itself is a new
// Equiped_Slot mark, set by putOn or Compare_Equip and followed by Conclude. The windows show the
// unit's own gear fields, so they are refreshed after that, not before. The selection may change
// while a window is open, which is why the confirming methods compare it with the item the window
// was opened for.
constexpr int level_for_everybody = 10, levels_ahead = 5;
constexpr Color white{1, 1, 1};

// Both lists run in the same order, so one index from 0 to 2 names the field to read and the mark
// to set. Currently_Selected_TrinketSlot is one higher, with 0 for no choice yet.
constexpr Shared<Item> UnitGear::* trinket_slots[] = {&UnitGear::Trinket1, &UnitGear::Trinket2, &UnitGear::Trinket3};
constexpr EquipedSlot trinket_marks[] = {EquipedSlot::Trinket1, EquipedSlot::Trinket2, EquipedSlot::Trinket3};

std::string emptySlot() { return "[ " + Translator::instance->TranslateThis(Translator::instance->Empty->text) + " ]"; }

std::string inItsColour(Item& item, Color ordinary = white) {
    // The colour of a prefix wins over the one asked for. Plain white gets no colouring at all.
    const Color colour = item.MyPrefixClass != PrefixClass::None ? item.Give_Me_My_PrefixClass_Color() : ordinary;
    return colour == white ? item.CurrentName : coloured(item.CurrentName, colour);
}

std::string holderOf(const Shared<Item>& slot, Ref<ItemData> nothing = nullptr) {
    // An item made from the given definition counts as an empty slot. The weapon slots use this
    // for Basic_Attack_Item; for trinkets the default null excludes nothing more.
    return slot && slot->MyItemData && slot->MyItemData != nothing ? inItsColour(*slot) : emptySlot();
}

// By the marks: a shield that is laid aside for a bow is worn, too.
void putOn(Inventory& bag, EquipedSlot slot, void (SoundManager::*sound)()) {
    const Shared<Item> item = bag.Selected();
    if (!item) return;
    // The slot is cleared before it is given away, so two things in the bag don't claim it. The
    // item's own former mark is overwritten, so it can't fill two slots either.
    for (const Shared<Item>& worn : bag.Current_Inventory_Unit->Inventory)
        if (worn->Equiped_Slot == slot) worn->Equiped_Slot = EquipedSlot::None;
    item->Equiped_Slot = slot;
    // Comes after the marks are set, since the unit's gear follows from them.
    bag.Conclude();
    (SoundManager::instance.get()->*sound)();
}

// What one wears is compared with the new thing, in peace.
void change(Inventory& bag, EquipedSlot slot, void (SoundManager::*sound)(), Ref<StringData> notInFight) {
    const std::vector<Shared<Item>>& things = bag.Current_Inventory_Unit->Inventory;
    // Searched by the mark and not by the unit's gear fields, so a shield laid aside is found as
    // well.
    const auto worn = std::ranges::find(things, slot, [](const Shared<Item>& item) { return item->Equiped_Slot; });
    // An empty slot may be filled even in a fight; only replacing something is refused there.
    if (worn == things.end()) return putOn(bag, slot, sound);
    if (!bag.Current_Inventory_Unit->InCombat) return bag.Open_CompareInterface(*worn, bag.Selected());
    restart(bag.CanNotInCombatMessage);
    playAtCamera(SoundManager::instance->AbilityDeActivated);
    UIManager::instance->DebugDisplayThis(notInFight);
}

void takeInHand(Inventory& bag, const Shared<Item>& worn, EquipedSlot slot) {
    // One choice for each opening of the popup. Equip_Ask_WeaponSlot lowers the flag again;
    // without it a second press could move the weapon just taken to the other hand.
    if (bag.WeaponAskSlotAlreadyUsed) return;
    const bool holdsWeapon = worn && worn->MyItemData && worn->MyItemData != bag.Current_Inventory_Unit->Basic_Attack_Item;
    // With the comparison switched off, the held weapon is replaced without a question. Unlike
    // clothes and shields, weapons are not held back by combat here.
    if (holdsWeapon && bag.CompareSystemOn) return bag.Open_CompareInterface(worn, bag.Selected());
    putOn(bag, slot, &SoundManager::Play_EquipSound_Weapon);
    bag.WeaponAskSlotAlreadyUsed = true;
    // The popup stays open, so its two lines are written again to show the new weapon.
    bag.Update_WeaponSlot_Asker();
}

void putOnTrinket(Inventory& bag, int index) {
    putOn(bag, trinket_marks[index], &SoundManager::Play_EquipSound_Trinket);
    // Also reached from the comparing window, where this popup needn't be open.
    bag.TrinketSlot_Ask_Popup->setOn(false);
}

void chooseTrinketSlot(Inventory& bag, int index) {
    // Lights the mark of the chosen slot and puts out the others.
    for (std::size_t i = 0; i < bag.TrinketSlotSelectedImages.size(); ++i)
        bag.TrinketSlotSelectedImages[i]->object().setOn(static_cast<int>(i) == index);
    bag.Currently_Selected_TrinketSlot = index + 1;
    // May be null for an empty slot; the comparison then shows no text and no picture on that
    // side.
    bag.CurrentTrinket = bag.Current_Inventory_Unit.get()->*trinket_slots[index];
    bag.Update_NewTrinketSlot();
}

std::string describeTrinket(Inventory& bag, const Shared<Item>& trinket) {
    if (!trinket || !trinket->MyItemData) return "";
    // A trinket without a prefix is shown in SelectColor, not in white as elsewhere.
    std::string text = inItsColour(*trinket, bag.SelectColor) + "\n\n" + bag.GiveMeTrinketDetail_1(trinket) + bag.GiveMeTrinketDetail_XTB(trinket);
    if (trinket->MyPrefixClass != PrefixClass::None) text += bag.GiveMeTrinketDetail_Prefix(trinket);
    return text + "\n";
}

void showTrinket(Inventory& bag, const Shared<Item>& trinket, Ref<Label> words, Ref<ItemImageDisplayer> picture) {
    words->setText(describeTrinket(bag, trinket));
    // The picture is hidden without a trinket, so the one shown before doesn't linger.
    picture->object().setOn(trinket != nullptr);
    picture->DisplayThisItem(trinket, thePlayer()->MyUnitData->MySex);
}

std::string describeToCompare(Inventory& bag, const Shared<Item>& item) {
    std::string text = inItsColour(*item);
    // Weapons and armour get a section of figures of their own. Trinkets skip it and are described
    // by the parts below, which the others have too.
    if (item->MyItemData->MyType == ItemType::Weapon) text += "\n\n" + bag.GiveMeWeaponDetail(item);
    else if (isGear(*item->MyItemData) && item->MyItemData->MyType != ItemType::Trinket) text += "\n\n" + bag.GiveMeArmorDetail(item);
    text += bag.GiveMeTrinketDetail_XTB(item) + bag.GiveMeItemSpeciality(item);
    if (item->MyPrefixClass != PrefixClass::None) text += bag.GiveMeTrinketDetail_Prefix(item);
    return text;
}

void refreshQuickItem(Inventory& bag) {
    for (Ref<ItemDisplayer> row : bag.Item_Displayers_To_Use) row->Display();
    // Selects the same row again after the redraw, so the selection outlives the change of the
    // mark.
    bag.OnItemClick(bag.Currently_Selected_ID);
    bag.Current_Inventory_Unit->FavButtonCheck();
}

}  // namespace

bool canWear(const Unit& unit, const Item& item) {
    const int bornAt = item.ItemLevel - item.EnhancedCount;   // nobody works himself out of his own weapon
    // At level 3 the limit is max(10, 8) = 10, at level 12 it is 17. A piece of level 20 with four
    // enhancements counts as 16 and so can be worn from level 11.
    return bornAt <= std::max(level_for_everybody, unit.MyUnitData->Level + levels_ahead);
}

void Inventory::Equip() {
    const Shared<Item> item = Selected();
    if (!item) return;
    // Tested before any window opens, so the ways below needn't ask about the level again.
    if (!canWear(*Current_Inventory_Unit, *item)) {
        restart(ItemLevelIsTooHigh);
        return SoundManager::instance->PlayErrorSound();
    }
    switch (item->MyItemData->MyType) {
        // A throwing weapon has one slot of its own, so there is no hand to ask for.
        case ItemType::Weapon: return item->MyItemData->isThrowingWeapon ? Equip_ThrowingWeapon() : Equip_Ask_WeaponSlot();
        case ItemType::Outfit: return Equip_Outfit();
        case ItemType::Helmat: return Equip_Helmat();
        case ItemType::Trinket: return NewTrinketSystemActivated ? Open_New_TrinketEquipSystem(item) : Equip_Ask_TrinketSlot();
        case ItemType::Shield: return Equip_Shield();
        default: return;
    }
}

void Inventory::Unequip() {
    const Shared<Item> item = Selected();
    if (!item) return;
    // Only the mark goes; the thing stays in the bag, because worn things are part of it.
    item->Equiped_Slot = EquipedSlot::None;
    Conclude();
    SoundManager::instance->Play_UnequipSound();
}

// --- weapons: which hand

void Inventory::Equip_Ask_WeaponSlot() {
    CloseWindows();
    Update_WeaponSlot_Asker();
    WeaponSlot_Ask_Popup->setOn(true);
    // Allows one choice of hand until the popup is opened again.
    WeaponAskSlotAlreadyUsed = false;
}

void Inventory::Update_WeaponSlot_Asker() {
    const Unit& unit = *Current_Inventory_Unit;
    // A hand with only the basic attack in it reads as empty.
    Weapon_Slot_0_Text->setText(holderOf(unit.Weapon_0, unit.Basic_Attack_Item));
    Weapon_Slot_1_Text->setText(holderOf(unit.Weapon_1, unit.Basic_Attack_Item));
}

void Inventory::Equip_WeaponSlot0() { takeInHand(*this, Current_Inventory_Unit->Weapon_0, EquipedSlot::Weapon_0); }
void Inventory::Equip_WeaponSlot1() { takeInHand(*this, Current_Inventory_Unit->Weapon_1, EquipedSlot::Weapon_1); }

void Inventory::Equip_ThrowingWeapon() {
    // Whatever was in this slot is replaced at once, in a fight as well and without a comparison.
    putOn(*this, EquipedSlot::ThrowingWeapon, &SoundManager::Play_EquipSound_Weapon);
}

// --- clothes and shields

void Inventory::Equip_Helmat() {
    change(*this, EquipedSlot::Helmat, &SoundManager::Play_EquipSound_Cloth, Translator::instance->CanNotChagneHelmatInCombat);
}
void Inventory::Equip_Outfit() {
    change(*this, EquipedSlot::Outfit, &SoundManager::Play_EquipSound_Cloth, Translator::instance->CanNotChagneOutfitInCombat);
}
void Inventory::Equip_Shield() {
    change(*this, EquipedSlot::Shield, &SoundManager::Play_EquipSound_Weapon, Translator::instance->CanNotChagneShieldInCombat);
}

// --- trinkets, asked for plainly

void Inventory::Equip_Ask_TrinketSlot() {
    CloseWindows();
    Update_TrinketSlot_Asker();
    TrinketSlot_Ask_Popup->setOn(true);
}

void Inventory::Update_TrinketSlot_Asker() {
    const Ref<Label> words[] = {Trinket_Slot_0_Text, Trinket_Slot_1_Text, Trinket_Slot_2_Text};
    const Ref<Picture> images[] = {Trinket_Slot_0_Image, Trinket_Slot_1_Image, Trinket_Slot_2_Image};
    // The labels and images above stand in the order of trinket_slots, so one index serves all
    // three.
    for (int i = 0; i < 3; ++i) {
        const Shared<Item>& worn = Current_Inventory_Unit.get()->*trinket_slots[i];
        const bool used = worn && worn->MyItemData;
        words[i]->setText(used ? worn->CurrentName : emptySlot());
        images[i]->color = used ? white : ColorManager::instance->EmptyColor;
    }
}

void Inventory::Equip_TrinketSlot0() { putOnTrinket(*this, 0); }
void Inventory::Equip_TrinketSlot1() { putOnTrinket(*this, 1); }
void Inventory::Equip_TrinketSlot2() { putOnTrinket(*this, 2); }

// --- trinkets, compared while the player chooses

void Inventory::Open_New_TrinketEquipSystem(Shared<Item> NewOne) {
    // Shown again here, because TES_Really_Equip hides it once the trinket is put on.
    SR2->object().setOn(true);
    Panel->setOn(false);
    NewTrinketPopUp->setOn(true);
    CurrentTrinket = nullptr;
    // No slot is chosen at first, which keeps the equip button disabled until one is.
    Currently_Selected_TrinketSlot = 0;
    for (Ref<Picture> mark : TrinketSlotSelectedImages) mark->object().setOn(false);
    NewTrinket = NewOne;
    Update_NewTrinketSlot();
}

void Inventory::New_TrinketSlot1() { chooseTrinketSlot(*this, 0); }
void Inventory::New_TrinketSlot2() { chooseTrinketSlot(*this, 1); }
void Inventory::New_TrinketSlot3() { chooseTrinketSlot(*this, 2); }
// The stored number starts at 1, hence the step down. From slot 3 one step on gives 3, cut to 2,
// so it stays at the third. With nothing chosen, a step on gives 0, the first slot.
void Inventory::Next_TrinketSlot(int By) { chooseTrinketSlot(*this, std::clamp(Currently_Selected_TrinketSlot - 1 + By, 0, 2)); }

void Inventory::Update_NewTrinketSlot() {
    const Unit& unit = *Current_Inventory_Unit;
    NewTrinketSlot_0_Text->setText(holderOf(unit.Trinket1));
    NewTrinketSlot_1_Text->setText(holderOf(unit.Trinket2));
    NewTrinketSlot_2_Text->setText(holderOf(unit.Trinket3));
    SR1->setVertical(1);
    SR2->setVertical(1);
    showTrinket(*this, CurrentTrinket, CurrentTrinketDetailDisplayer, Trinket_Picture_Current);
    showTrinket(*this, NewTrinket, NewTrinketDetailDisplayer, Trinket_Picture_New);
    // Belongs at the end of each refresh, as the choice of slot or the new trinket may have
    // changed.
    TES_ButtonCheck();
}

void Inventory::TES_ButtonCheck() { Trinket_EquipButton->setInteractable(Currently_Selected_TrinketSlot != 0 && NewTrinket); }

void Inventory::TES_Really_Equip() {
    const Shared<Item> item = Selected();
    // Refuses when the selection has moved on since the window was opened, for putOn would
    // otherwise mark a different item.
    if (Currently_Selected_TrinketSlot == 0 || !item || item != NewTrinket) return;
    putOnTrinket(*this, Currently_Selected_TrinketSlot - 1);
    // The trinket just put on becomes the worn side. With NewTrinket empty, the refresh below
    // disables the button and a second press ends at the check above.
    CurrentTrinket = item;
    NewTrinket = nullptr;
    SR2->object().setOn(false);
    Update_NewTrinketSlot();
}

void Inventory::Close_New_TrinketEquipSystem() {
    Panel->setOn(true);
    NewTrinketPopUp->setOn(false);
}

// --- old against new

void Inventory::Open_CompareInterface(Shared<Item> CurrentOne, Shared<Item> NewOne) {
    // The worn piece is required, the new one isn't: Compare_Equip passes null to show only what
    // is worn now.
    if (!CurrentOne) return;
    Panel->setOn(false);
    CurrentCompareItem = CurrentOne;
    NewCompareItem = NewOne;
    CompareInterface->setOn(true);
    Compare_SR1->setVertical(1);
    Compare_SR2->setVertical(1);

    const Sex sex = thePlayer()->MyUnitData->MySex;
    Compare_Displayer_Current->setText(describeToCompare(*this, CurrentOne));
    Compare_Picture_Current->DisplayThisItem(CurrentOne, sex);
    const bool clothes = CurrentOne->MyItemData->MyType == ItemType::Outfit;
    // Done after DisplayThisItem. For an outfit the flat picture gives way to Wearer, which is
    // pointed at the unit whose bag is open.
    if (clothes) Compare_Picture_Current->OutfitImageDisplayer->setOn(false);
    Wearer->object().setOn(clothes);
    Wearer->Figure = &Current_Inventory_Unit->object();
    // Without a new piece its half is hidden and the button disabled, before the return below
    // skips filling them.
    Compare_SR2->object().setOn(NewOne != nullptr);
    CompareButton->setInteractable(NewOne != nullptr);
    if (!NewOne) return;
    Compare_Displayer_New->setText(describeToCompare(*this, NewOne));
    Compare_Picture_New->DisplayThisItem(NewOne, sex);
}

void Inventory::Compare_Equip() {
    // Also stops a second press, since the reopening below leaves NewCompareItem empty.
    if (!NewCompareItem || NewCompareItem != Selected()) return;
    const Shared<Item> worn = NewCompareItem;
    // The new piece takes over the very mark the old one had, and the old one loses it in the same
    // step. So a weapon goes to the right hand without asking again: old in Weapon_1, new in
    // Weapon_1.
    worn->Equiped_Slot = std::exchange(CurrentCompareItem->Equiped_Slot, EquipedSlot::None);
    // The choice of hand is spent here too, so the weapon popup accepts no further one.
    WeaponAskSlotAlreadyUsed = true;
    Conclude();
    if (worn->MyItemData->MyType == ItemType::Weapon) SoundManager::instance->Play_EquipSound_Weapon();
    else SoundManager::instance->Play_EquipSound_Cloth();
    Open_CompareInterface(worn, nullptr);
    // After Conclude, so that the lines of the weapon popup name the weapon now held.
    Update_WeaponSlot_Asker();
}

void Inventory::Close_CompareInterface() {
    Panel->setOn(true);
    CompareInterface->setOn(false);
}

// --- the quick item: the first of the bag that is marked

void Inventory::MarkFav() {
    const Shared<Item> item = Selected();
    if (!item) return;
    const auto before = std::ranges::find_if(Item_List_To_Display, &Item::Favorite);
    // The old mark goes before the new one is set. In the other order, marking an item that is
    // already the favourite would unmark it.
    if (before != Item_List_To_Display.end()) (*before)->Favorite = false;
    item->Favorite = true;
    refreshQuickItem(*this);
}

void Inventory::UnmarkFav() {
    const Shared<Item> item = Selected();
    if (!item) return;
    // No other item moves up: the unit is left without a favourite until one is marked.
    item->Favorite = false;
    refreshQuickItem(*this);
}
