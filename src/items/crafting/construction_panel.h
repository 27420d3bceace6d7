// The construction panel: the buildings of a settlement, to build, improve and use.
#pragma once
#include "engine/engine.h"

class Building;
class ConstructionPanel;
class CraftPanel;
class StringData;
class Workbench;

class ConstructionButton : public Behaviour {
public:
    Ref<ConstructionPanel> MyCP;
    Ref<Building> InsertedBuilding;
    Ref<Picture> MyImage, MyImage2;        // background, icon
    Ref<Label> MyText;
    Ref<Button> MyButton;
    Ref<Object> SelectedImage, UpgradedEffect;
    Ref<Animator> CooldownEffect;          // glows when it is ready

    // construction_panel.cpp
    void Clicked();
    void UpdateCB();
};

class ConstructionPanel : public Behaviour {
public:
    Ref<Building> CurrentlySelectedBuilding;
    Ref<ConstructionButton> CurrentCB;
    std::vector<Ref<ConstructionButton>> AllMyButtons;
    std::vector<Ref<Building>> Buildings_To_LoadUp;      // of this settlement
    Ref<Workbench> MyWorkbench;

    Color NormalButtonColor, NotYetConstructedButtonColor, NotYetConstructedIconColor;
    Ref<Picture> Building_Icon;
    Ref<Label> BuildingInfoDisplayer;
    Ref<Button> UseButton, ConstructButton, InfoButton;
    Ref<Label> UseButtonText, ConstructButtonText;
    Ref<StringData> UseStringData, CanNotUseStringData;
    Ref<StringData> Construct, Upgrade, MaxLevel, NotEnoughResources;   // what the construct button says

    Ref<Object> InfoPanel;                               // what each level brings
    Ref<Label> InfoText_Title, InfoText;

    // construction_panel.cpp
    void Activate();
    void ThisCBClicked(Ref<ConstructionButton> ThisButton);
    void Choose_Next(std::string Direction);             // with the arrow keys
    void UpdateCooldown();
    void UpdateCBz();
    void OnUse();
    void ConstructOrUpgrade();
    void Press_Deed();                                   // uses what stands, builds what doesn't
    void BuildingEffectShowDetail();
    void Activate_Workbench();

private:
    void offerUse();
};

// What the interface manager knows of crafting and building.
struct CraftingMenu {
    Ref<CraftPanel> CraftPanel_Common;
    Ref<::ConstructionPanel> ConstructionPanel;
    Ref<Object> ConstructionButton;            // opens the panel; only in unlocked settlements
    Ref<Object> FeaturePanelButton_Village;
    Ref<Object> ConstructTutorialArrow1;
    Ref<Object> SafeOption;                    // put in or take out
};
