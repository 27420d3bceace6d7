// What the player can do with the things in reach, and what others can do with this unit.
#pragma once
#include "engine/engine.h"

class Interactable;
class Interaction_Radar;

struct UnitInteraction {
    Ref<Interaction_Radar> PlayerUnit_Interaction_Radar;   // lists what is in reach

    // the player's buttons: shown or not, and what they act on
    bool Interactable_Loot = false, Interactable_Conv = false, Interactable_RemovMine = false, Interactable_Hackable = false,
        Interactable_Portal = false, Interactable_Trigger = false, Interactable_Harvest = false;
    Ref<Interactable> LootTarget, ConvTarget, MineTarget, HackTarget, PortalTarget, TriggerTarget, HarvestTarget;
    bool FirestPortalDone = false;

    // as a thing to talk to or to loot
    Ref<Interactable> TalkBox, LootBox;
    Ref<Object> LootBoxCollider;
    bool Lootable = false;
    bool OnEnable_Lootable = false;   // a container: filled when it appears
    Ref<Object> PickUpMachine;

    // hacking
    bool Can_Hack = false, Just_Hacked = false, This_Unit_Is_Hacked = false;
};
