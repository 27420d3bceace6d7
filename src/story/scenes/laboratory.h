// The laboratory's way out, which needs the power of the hall below.
#pragma once
#include "engine/engine.h"

class CS_Scene01 : public Behaviour {
public:
    // laboratory.cpp
    void OnLoad();
    void AE_TrackNewDestination();

    Ref<Object> Gate, No_Gate_TalkBox;               // one of them is there
    Ref<Object> Target;                              // where the quest leads next
};

class SceneCustomScript01_OnLoad : public Behaviour {
public:
    // laboratory.cpp
    void onActivate() override;

    Ref<Object> Gate;
};
