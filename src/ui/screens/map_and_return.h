// The map, the way home with rescued prisoners, the dog's name.
#pragma once
#include "engine/engine.h"

class MercReleasePoint;

struct MapAndReturn {
    Ref<Button> WorldButton, LocalButton, TravelButton;
    bool Map_Opend_By_Portal = false, FastTravel_Mode_Map_Is_Closed = false;

    Ref<Object> ReturnPopup;
    Ref<MercReleasePoint> Current_RP;
    bool ResqueLoopIsRunning = false;

    Ref<Object> DoggyNameSetter;
    Ref<InputField> DoggyNameInput;
};
