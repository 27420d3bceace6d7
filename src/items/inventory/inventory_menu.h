// What the interface manager knows of bags, companions, documents and gains.
#pragma once
#include "engine/engine.h"

class Conversation;
class Inventory;
class Portrait;
class StringData;
class Unit;

// A companion's card in the companion menu.
class CompanionDisplayer : public Behaviour {
public:
    Ref<Unit> ThisCompanion;
    Ref<StringData> Desc;
    Ref<Object> Select_Effect, Locked_Effect;
    Ref<Button> MyButton;
    Ref<Portrait> Companion_Portrait;
    Color UnSelectedColor;         // of companions who aren't along

    // inventory_menu.cpp
    void OnClick();
};

struct InventoryMenu {
    Ref<Object> Inventory_GameObject;
    Ref<Inventory> Inventory_Common, MyInv;   // the same bag screen
    Ref<Object> SortPanel, Take_Button2;
    Ref<Button> Close_Inv_Button, Slot2;      // locked while the tutorial explains the bag
    Ref<Object> RevealEffect;
    Ref<Conversation> ConvToGoBack;           // goes on after a trade

    Ref<Object> DocumentPopUp;
    Ref<Label> Document_Title, Document_Content, Document_EXP;
    Ref<Object> ItemGainPopUp;
    Ref<Label> ItemGainPopUpText;
};

struct CompanionMenu {
    Ref<Object> Companion_Panel;
    std::vector<Ref<CompanionDisplayer>> ALL_CD;
    Ref<CompanionDisplayer> Current_CD;
    Ref<Object> CompanionPoint;               // where companions wait while they aren't along

    Ref<Object> Companion_Detail, QuestionMark_Locked_Companion;
    Ref<Portrait> Companion_Figure;           // the selected one, from head to foot
    Ref<Label> CompanionName, CompanionDesc;
    Ref<ScrollView> CompanionDetail_SR;
    Ref<Button> Hire_Button, UnHire_Button, Companion_Inv_Button, CompanionPerkButton;
    Ref<Object> CanNotChangeCompanionInCombat;
    Ref<Object> Companion_LevelUp_Indicator_InCompanionScreen;
    Ref<Animator> Companion_LevelUpAnimator;
};
