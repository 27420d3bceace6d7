// The player's abilities: learned and raised with points, two of them active at a time.
#pragma once
#include "engine/engine.h"

class AbilityPanel;
class Perk;
struct Perk_Use;

class AbilityDisplayer : public Component {
public:
    // ability_screen.cpp
    void OnClick();

    Ref<Perk> MyPerk;
    Ref<AbilityPanel> MyAP;
    Shared<Perk_Use> SyncTarget;                 // the player's record of it
    bool Learned = false, Activated = false;
    Ref<Picture> PerkIcon, PerkIcon_Background, Background;
    Ref<Label> MyText;
    Ref<Object> Active_Ring, MyFX;
};

class AbilityPanel : public Behaviour {
public:
    // ability_screen.cpp
    void Initialize();
    void Sync();
    void ResetButtons();
    void AP_Clicked(Ref<AbilityDisplayer> ThisOne);
    void Learn();
    void Upgrade();
    void Activate();
    void DeActivate();
    void ShowDetail();
    void Choose_Next(std::string Direction);     // with the arrow keys
    void Press_Deed();

    std::vector<Ref<AbilityDisplayer>> My_ALL_AD;
    Ref<AbilityDisplayer> Current_AD;
    Ref<Button> ActivateButton, DeActivateButton, LearnButton, UpgradeButton;
    Ref<Button> DIDNTLearnButton, LevelIsTooLow;
    Ref<Label> RemainingAPDisplayer;
    Ref<Object> PopUp;
    Ref<Label> PopUp_PerkTitle, PopUp_Detail;
    Ref<Object> Warning, Warning2;               // two are active already; the player is fighting
    Ref<Animator> ActivateAnimator;
    Ref<ScrollView> SR;
};
