// Buttons for what stands near the player, and the journey through a portal.
#pragma once
#include "engine/engine.h"

struct InteractionButtons {
    Ref<Object> Interact_Button_Parent;
    Ref<Object> Button_Loot, Button_Talk, Button_RemoveMine, Button_Hack, Button_Portal, Button_Trigger, Button_Harvest;
    Ref<Label> Button_Interact_Hold_Text;
    Ref<Label> Button_Talk_Text;                 // whom it means
    Ref<Picture> Player_Interactable_Image;      // fills while the button is held
    bool Interactable_OOO = false;               // it is held
};

struct PortalTravel {
    bool PortalMoving = false;                   // on the way: no new journey, no manual save
    std::string NewDestination;
    bool Destination_Decided = false;
    Ref<Object> HardcorePopUp;                   // asks before a portal that works once
};
