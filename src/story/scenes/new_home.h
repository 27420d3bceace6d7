// Who lives around the new home: Andy with his ring, and a creature that would do anything for a burger.
#pragma once
#include "engine/engine.h"

class Conversation;
class ItemData;
class Unit;

class AndyScript : public Behaviour {
public:
    // andy.cpp
    void Install();
    void SherlyMoves();
    void AndyQeustCheck();

    Ref<Unit> Andy, Sherly;
    Ref<Conversation> StartQuest, AlreadyQuest, Friendly_Barter;
    Ref<Object> Dest;
};

class BulgogiBurgerScripter : public Behaviour {
public:
    // bulgogi_burger.cpp
    void CheckBulgogi();
    void UnlockBulgogiBurger();
    void OpenDoorWithoutBurger();

    Ref<ItemData> BulgogiBurgerItemData;
    Ref<Unit> FakeBulgogiBurger;                     // as it sits here until it comes along
    Ref<Conversation> Yes_Bulgogi, No_Bulgogi, No_Bulgogi_ButOpenedDoor;

    // kept, and used by nothing
    Ref<Object> NoBulgogiConvBox;
};
