// Experience on the screen: the bar, the line that counts up, the new level.
#pragma once
#include "engine/engine.h"

class FillFollower;

class EXPBar : public Behaviour {
public:
    Ref<Picture> FillBar;
    Ref<FillFollower> The_Fill_Follower;
    Ref<Animator> MyAnimator;            // AnimInt 0 while the trailing fill is behind, 1 once it has caught up
    bool FillCheckRunning = false;

    // experience.cpp
    void Activate(float GainedEXP);
    void AddUp(float GainedEXP);
    void JustUpdate();
    void ShutDownFCLoop();

    // kept, and used by nothing
    float GoalRate = 0;
};

// "+ 2500 EXP", counting up.
class EXPGainDisplayer : public Behaviour {
public:
    Ref<Label> EXP_Displayer;
    float EXP_To_Display = 0, CurrentEXP = 0;
    std::string EXPGainText;

    // experience.cpp
    void onActivate() override;
    void onFrame() override;
};

class DisplayNumberProgression : public Behaviour {
public:
    Ref<Label> TargetText;
    float TargetNumber = 0, CurrentNumber = 0;

    // experience.cpp
    void onActivate() override;
    void onFrame() override;
};

struct ExperienceWidgets {
    Ref<EXPBar> MyEXPBar;
    Ref<Picture> MyEXPBar2;              // the trailing fill
    Ref<FillFollower> EXPBarFollow;

    Ref<Object> LevelUpMessage, AbilityPointGivenDisplay;
    Ref<Label> LV_TextA, LV_TextB, PerkPointGainText;   // from this level to that

    // the bar that bonus rewards fill
    Ref<Object> SPR_PopUp, SPR_LevelUpImage;
    Ref<Picture> SPR_EXP_Bar, SPR_EXP_Bar_Lazy;
    Ref<Label> SPR_Level_Displayer, LevelUpEffectText;
};
