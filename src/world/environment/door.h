// Doors: open or closed, locked or not, and remembered by their id.
#pragma once
#include "combat/combat_enums.h"
#include "engine/engine.h"

struct Door_Data;

class Door : public Behaviour {
public:
    // door.cpp
    void Open();                         // refused while it is locked, moving, just used or open
    void Close();
    void Interact_Open_Close();
    void Lock();
    void Unlock();
    void DataCheck();                    // the door takes the state of its record
    void AE_Opend();
    void AE_ClosedDone();
    Routine DoorCooldownTimer();

    Shared<Door_Data> MyDoorData;
    bool Opening = false, Door_is_InCooldown = false;
    bool Can_Not_Open_By_Ai = false;
    Ref<Collider> Coll_To_Disable;       // what blocks the way
    EventList OnInteractEvent_Locked;

    Ref<Animator> MyAnimator;            // "AnimInt": 0 closed, 1 closing, 2 opening, 3 open
    float CustomSpeed = 0;               // 0: the animator's own
    Sound OnOpeningSound, OnClosingSound, OnClosedSound, LockedSound;
    std::vector<Ref<Object>> OnOpenFXGameObjects, OnOpenCompletedFXGameObjects, OnCloseFXGameObjects;
    CamShakeLevel OnOpenCamShake = CamShakeLevel::None, OnCloseCamShake = CamShakeLevel::None;
};
