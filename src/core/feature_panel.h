// What the player may do with his character and profile whenever he is in a village of his own.
#pragma once
#include "engine/engine.h"

class StringData;

class FeaturePanel : public Behaviour {
public:
    // feature_panel.cpp
    void Open();
    void Close();

    void AutomaticConsumption();
    void HideHelmets();
    void LargeBackpack();
    void ResetPerks();
    void ResetAbilities();
    void ResetAttributes();
    void AmmunitionCache();
    void ChaosComponent();
    void LootBot();
    void PowerSourceBars();
    void onActivate() override;

    Ref<StringData> Done;                        // said after what shows nothing by itself
    Ref<StringData> ThereAgain;                  // and how long until then
    Ref<Button> Rounds, Component, Gear, Bars;   // the entries of what is given once a day

private:
    Routine CountDown();
};
