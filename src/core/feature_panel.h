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

    Ref<StringData> Done;                        // said after what shows nothing by itself
};
