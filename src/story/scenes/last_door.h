#pragma once
#include "engine/engine.h"

class Conversation;
class Door;

// The last door before the world outside, and the first ability.
class SceneScript03 : public Behaviour {
public:
    // last_door.cpp
    void Install();
    void Start_Cov_1();
    void TutorialStarted();
    void AddAbilityPoint();
    void OpenFinalDoor();

    Ref<Conversation> ThisConv;
    Ref<Door> Door_To_Open;
};
