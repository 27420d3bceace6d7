// The animator and the variants it may play.
#pragma once
#include "engine/engine.h"

struct UnitAnimation {
    Ref<Animator> MyAnimator;
    bool NoDeathAnim = false;

    // how many variants there are to choose from
    int Random_Idle_Animation_Count = 0, Random_Run_Animation_Count = 0, Random_Strong_Animation_Count = 0;
    int ComboStage = 0;   // the next blow of a melee combo
    Ref<Object> Bow_Animation_Parts, CrossBow_Animation_Parts;

    // dancing and cheering: a variant is kept for a few rounds
    bool DanceInitialized = false, CheerInitialized = false;
    int CurrentDanceInt = 0, CurrentCheerInt = 0, DanceStack = 0, CheerStack = 0, NeededDanceStack = 5, NeededCheerStack = 5;

    // eyes
    Ref<SpriteRenderer> Eye1SR, Eye2SR;
    Ref<Object> Eye_Sizer1, Eye_Sizer2, ExtraEyelash1, ExtraEyelash2;
    bool EyeBlink_IsInCooldown = false;

    // kept, and used by nothing
    int Random__Animation_Count = 0;
    bool Doing_Directed_Animation = false, DummyBlinkLoop_Running = false;
};
