// What belongs to the player rather than to one game: settings, unlocked features, the shared stash.
// Members are written to the profile file under these names and in this order.
#pragma once
#include "engine/engine.h"

struct UnitData;

struct PlayerProfile {
    PlayerProfile();

    int Optimization_Level = 0;        // 0 high, 1 and 3 low, 2 lowest. Outlines are sharp unless the player wants speed
    bool LetterShadow = true;
    bool DisplayDMG = true;
    bool Enable60fps = true;
    bool Hide_Helmat = false;
    bool Hide_Helmat_Companion = false;
    float MasterVolume = 1;
    float BGMVolume = 1;
    float AmbientVolume = 1;
    float RightSideButtonUISize_ = 0;  // each step makes the right-hand buttons 18.5 % larger
    bool TutorialDone = false;
    int Recently_Played_DataIndex = 0;
    bool AlreadyReviewed = false;
    bool SurvivalModUnlocked = false;
    bool Bug_Report_Noticed = false;
    bool DR_AutoConsume = false;
    bool DR_AutoConsume_Enabled = false;
    bool DR_HideHelmat = false;
    bool DR_MegaBackPackEnabled = false;
    Shared<UnitData> StashData;        // never none
    float ControlOpacity = 1;          // of the buttons on the screen
};
