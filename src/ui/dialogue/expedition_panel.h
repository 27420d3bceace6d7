// Expeditions: people of the base go somewhere for a while and bring things back.
#pragma once
#include "engine/engine.h"

class Building_ExpeditionBase;
class ConstructionPanel;
class ItemData;
class StringData;

// Where they can go.
struct Place {
    int MyIndex = 1;                  // how rich it is: 1 wood and steel, 2 parts and chemicals too, 3 fabric too
    Ref<StringData> NameOfPlace;
    Sprite Picture;
    float MinStackableRatio = 1, MaxStackableRatio = 1;
    int ResourceDropCount = 1;
    int ExtraRandomDrop_Count = 0, ExtraRandomDrop_Chance = 0;   // tries, and percent of each
    int Expedition_Cost_Scrap = 0;    // water
    int Expdition_Cost_Time = 0;      // seconds

    // kept, and used by nothing
    std::vector<Ref<ItemData>> PossibleLoots;
};

class ExpeditionPanel : public Behaviour {
public:
    bool Cheat_RIGHTNOW = false;      // for the authors: there and back at once

    Ref<Building_ExpeditionBase> CurrentExpeditionBuilding;
    std::vector<Shared<Place>> PlacesToUse;
    Shared<Place> CurrentPlace;
    int Current_MaxLevel = 0;         // how many places the base's level opens
    float Current_ExtraDropChance = 0, Current_ExtraRarity = 0;

    Ref<Label> GeneralDesc;
    Ref<Picture> Panorama;
    Ref<Label> PlaceName;             // and how long it takes
    Ref<Object> Cover;                // over the place while nobody can be sent
    Ref<Label> SearchingText, SearchingText_TimePart, SearchingCompleteText;
    Ref<Button> NextButton, BeforeButton, SendButton, ReceiveLootButton;
    Ref<Label> SendButton_Text;
    Ref<Object> ConstructionPanel;
    Ref<::ConstructionPanel> ConstructionPanel_Real;

    // expedition_panel.cpp
    void Activate();
    void SelecThisPlace(Shared<Place> ThisPlace);
    void NextBeforeButtonCheck();
    void UpdateCooldown();
    void Next();
    void Before();
    void Send();
    void ReceiveReward();
    void Close();
};
