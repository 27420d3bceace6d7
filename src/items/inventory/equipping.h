// Putting things on: the choice of a slot, and the comparison with what is worn.
#pragma once
#include "engine/engine.h"

class Item;
class ItemImageDisplayer;
class Portrait;
class Unit;

bool canWear(const Unit& unit, const Item& item);   // at his level

struct InventoryEquipping {
    // weapons: which hand
    Ref<Object> WeaponSlot_Ask_Popup;
    Ref<Label> Weapon_Slot_0_Text, Weapon_Slot_1_Text;
    bool WeaponAskSlotAlreadyUsed = false;    // one tap per opening

    // old against new
    bool CompareSystemOn = false;
    Shared<Item> CurrentCompareItem, NewCompareItem;
    Ref<Object> CompareInterface;
    Ref<Button> CompareButton;
    Ref<Label> Compare_Displayer_Current, Compare_Displayer_New;
    Ref<ScrollView> Compare_SR1, Compare_SR2;
    Ref<ItemImageDisplayer> Compare_Picture_Current, Compare_Picture_New;
    Ref<Portrait> Wearer;                     // shows how clothes look on him

    // trinkets: a screen that compares while the player chooses
    bool NewTrinketSystemActivated = false;
    int Currently_Selected_TrinketSlot = 0;   // 1 to 3; 0: none chosen
    Shared<Item> CurrentTrinket, NewTrinket;
    Ref<Object> NewTrinketPopUp;
    Ref<Label> NewTrinketSlot_0_Text, NewTrinketSlot_1_Text, NewTrinketSlot_2_Text;
    std::vector<Ref<Picture>> TrinketSlotSelectedImages;
    Ref<Label> CurrentTrinketDetailDisplayer, NewTrinketDetailDisplayer;
    Ref<ItemImageDisplayer> Trinket_Picture_Current, Trinket_Picture_New;
    Ref<ScrollView> SR1, SR2;
    Ref<Button> Trinket_EquipButton;

    // trinkets: the older, plain pop-up
    Ref<Object> TrinketSlot_Ask_Popup;
    Ref<Label> Trinket_Slot_0_Text, Trinket_Slot_1_Text, Trinket_Slot_2_Text;
    Ref<Picture> Trinket_Slot_0_Image, Trinket_Slot_1_Image, Trinket_Slot_2_Image;
};
