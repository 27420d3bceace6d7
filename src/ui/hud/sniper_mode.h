// Aiming through the scope, from target to target.
#pragma once
#include "engine/engine.h"

class Unit;

struct SniperMode {
    bool SnipeMOD_ON = false, SN_Firing = false;
    bool SnipeMOD_Just_Tryed = false;            // for two seconds after each try
    std::vector<Ref<Unit>> SnipeTargets;         // from left to right
    int Current_Snipe_Index = 0;
    Ref<Object> Faker;                           // what the camera follows after a shot

    Ref<Object> SnipeScreen, Snipe_Normal, Snipe_LaserDot;
    Ref<Button> SnipeButton, Next_SN_Button, Before_SN_Button;
    Ref<Picture> SnipeCooldown_Displayer;
};
