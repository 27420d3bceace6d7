// The power hall: a generator that wakes what lives there, and a dog behind bars.
#pragma once
#include "engine/engine.h"

class Cell;
class Conversation;
class Door;
class Unit;

class Interact_Custom01 : public Behaviour {
public:
    // generator.cpp
    void On30Percent();
    Routine on30();
    void On70percent();
    Routine on70();
    void OnComplete();
    Routine WaitAndSave();

    // caged_dog.cpp
    void GainKey();
    void GainKeyCard();
    void OpenWarehouse();
    void FakeDoggyLookAtPlayer();
    void CardCheck();
    void OpenCage();

    // the generator
    std::string Quest_To_Complete;
    Ref<Object> object1, object2, object3, object4, object5;   // all come on with the power, but the fourth
    std::vector<Ref<Object>> Lights_To_On;
    Ref<Unit> Unit1, Unit2;   // templates
    Ref<Object> SummonPoint, SummonPoint2;
    bool On30Triggered = false, On70Triggered = false;

    // the dog
    Ref<Cell> DogCell;
    Ref<Object> FakeDogObject, DoggyConsole, DogyTalkBox, DogyTalkBox2;
    Ref<Unit> Doggyy;
    Ref<Door> WarehouseDoor;
    Ref<Conversation> WarehouseOpenedConv, DoggyThanksU, BF_NO;

    // kept, and used by nothing
    Ref<Object> GeneratorTrigger;
    Ref<Animator> ActivateCrainAnimator;
    Ref<Unit> Unit3;
    Ref<Conversation> BF_YES;

private:
    struct Group {
        Ref<Unit> kind;
        Ref<Object> place;
        int count = 0;
    };
    Routine Come(std::vector<Group> groups);
};
