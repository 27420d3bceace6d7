// The panel of whom the player fights: name, rank, health, and the damage dealt so far.
#pragma once
#include "engine/engine.h"

class FillFollower;
class Unit;

struct TargetPanel {
    Ref<Unit> Displayed_Target;             // whose summed damage shows
    Ref<Unit> Current_Target_Displayed;     // whose figures show
    bool TargetHPCheck_Running = false, TargetDisplayLoop_Running = false;
    Routine CR_TargetDisp;
    std::string SavedString;                // the words before a boss's mutations, built once

    Ref<Object> TargetHPBar;                // the whole panel
    Ref<Label> TargetNameDisplay, CurrentTargetHPDisplayerText, BossText;
    Ref<Picture> HPBar, Armor_Fill, CurrentTargetShieldBar;
    Ref<FillFollower> FF;                   // trails the health bar
    Ref<Object> BossIndicator, BossHighlighter, EliteIndicator, EliteHighlighter;
    Ref<Label> PD_Displayer, ED_Displayer;  // physical and elemental defence
    Ref<Label> StackDMGDisplayer;
    Ref<Object> OB;                         // twitches at every hit
};
