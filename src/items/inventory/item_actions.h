// Renaming, scrapping, throwing away and handing over.
#pragma once
#include "engine/engine.h"

class Item;
class Unit;

struct InventoryActions {

    Ref<Object> NameEditor;
    Ref<InputField> NameEditor_InputField;
    Ref<Button> NameChangeButton;

    Ref<Unit> TransferTarget;
    Ref<Object> TransferInputPopUp;
    Ref<InputField> TransferNumInput;

    Ref<Object> Destroy_PopUp, Destroy_PopUp_Real;             // scrap; throw away
    Ref<Label> Destroy_Text;
    Ref<Toggle> FastDisassembleToggler, FastDestroyToggler;    // without asking

    // holding the button offers to scrap everything
    bool Holding = false, DestroyHoldLoop_Running = false;
    float Destroy_Stack = 0;                                   // seconds held
    Ref<Object> ALL_Destroy_PopUp;
    Sound ALL_Dis_Sound;

    // kept, and used by nothing
    Shared<Item> DirectedItem;
};
