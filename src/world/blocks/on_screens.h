// Small parts of screens.
#pragma once
#include "engine/engine.h"

class StringData;

// What the yes/no pop-up does with the answer.
class YesNoPopUp : public Behaviour {
public:
    EventList YesEvent, NoEvent;
};

// The slow part of a bar that trails the quick one.
class FillFollower : public Behaviour {
public:
    void onActivate() override;
    Routine Followf();
    void FillRightNow();

    Ref<Picture> ImageToFollow, MyImage;
    float Direct_Speed = 0;                          // per step; 0: the usual one
    float Start_Delay = 0;                           // seconds
    bool Reverse = false;                            // trails what falls, not what rises
    bool BEYOND_COMPREHENSIONAL_TIME = false;        // goes on while the game is paused
    bool FollowWithDiff = false;                     // the wider the gap, the faster
    float DirectSpeedMult_WithFollowDiff = 1;
    Routine CR;
};

// Types its text letter by letter.
class TextReadThis : public Behaviour {
public:
    void onActivate() override;
    Routine ReadLoop();

    Ref<StringData> ReadText;
    Ref<Label> MyText;
};

struct News {
    Ref<StringData> NewsText;
};

class NewPannel : public Behaviour {
public:
    std::vector<Shared<News>> MyNews;
    Shared<News> CurrentNews;
    int CurrentIndex = 0;
    float ScramleChance = 0;         // percent
    Ref<WorldText> MyNewsTarget;
    Ref<Animator> MyAnimator;

    void onStart() override;
    void AE_ChangeNews();
};

class AE_AbilityPointCheck : public Behaviour {
public:
    Ref<Object> ActivateThisObject;

    void ae_abilitypointdisplayCheck();
};

// The kill streak: its idle clip is the time that is left for the next kill.
class AE_ResetPlayerKillCount : public Behaviour {
public:
    Ref<Animator> MyAnimator;
    float CurrentAnimProgress = 0;   // seconds
    bool NewKill = false, KillCountProgressLoop_Is_Running = false;
    Routine CR_KCP;

    void onActivate() override;
    void onDeactivate() override;
    void AE_OnKillAnimDone();
    void AE_ResetPlayerKC();
};
