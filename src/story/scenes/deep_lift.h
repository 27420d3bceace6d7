#pragma once
#include "engine/engine.h"

class Conversation;
class Door;
class Unit;

// Jackson leads the way to the lift that goes down to Tarsus.
class DSIScript : public Behaviour {
public:
    // deep_lift.cpp
    void Install();
    void FollowMe();
    Routine Arrive_Check();

    Ref<Unit> Jackson;
    Ref<Conversation> JacksonConv;
    Ref<Door> DoorToOpen, ElvDoor;
    Ref<Object> ElevatorPot;
};
