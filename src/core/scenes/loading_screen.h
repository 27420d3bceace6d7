// What covers the change of scenes, and what survives it.
#pragma once
#include "engine/engine.h"

class RoadWalkers;

class LoadingScreen : public Behaviour {
public:
    static inline Ref<LoadingScreen> Instance;

    bool Fade_Out_Done = false;
    Ref<Animator> MyAnimator;      // "AnimInt": 0 shown, 1 closing, 2 to black, 3 from black
    Ref<Animator> TipAnimator;
    Ref<Label> ProgressionText;
    int CurrentProgress = 0;       // percent
    int LoadingCount = 0;          // in this run
    Ref<Object> SpningGear;
    Ref<Object> Art;               // all that is seen of the road; the first start goes from black to the menu
    Ref<RoadWalkers> Road;
    Routine CR_LoadingProgress;

    void onStart() override;
    void ShowRoad();               // as soon as it is dark: the scene may take a while to leave
    void Activate();
    void DeActivate();
    Routine LoadingProgressLoop();
    void FadeOut();
    void FadeIn();
    void AE_LetsThrough();         // from here on the scene is seen
    void AE_DeActivation_Done();
    void AE_Fade_OutDone();
};

bool curtainIsShown();   // a journey, or the end of a chapter, waits for game time: no page may stop it

// The bar of the very first screen.
class LoadingBar : public Behaviour {
public:
    static inline Ref<LoadingBar> instance;

    bool Completed = false;
    float CurrentProgress = 0.85f;   // the bar slows down from here
    float Speed = 0.001f;            // per step
    Ref<Picture> FillBar;

    void onStart() override;
    Routine Loop();
};

// Their objects stay when the scene changes.
class DoNotDestory : public Behaviour {
public:
    void onStart() override;
};

class AsyncLoading : public Behaviour {
public:
    void onStart() override;
};
