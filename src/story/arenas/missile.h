#pragma once
#include "engine/engine.h"

// A missile that didn't go off. Yet.
class MissileInteractionScript : public Behaviour {
public:
    // missile.cpp
    void Cut_Red();
    void Cut_Blue();
    void Kick();
    void Rig_To_GoBoom();
    void KeepTicking();                              // since an earlier visit

    Ref<Object> Interaction, MissileImageToLaunch, EXP_Object, WarningEffect;
    int RewardedCount = 0;
};
