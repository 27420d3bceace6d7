#pragma once
#include "engine/engine.h"

class Conversation;
class ItemData;
class Unit;

// Takes money or a kick, and gives medicine, dynamite or whoever lives inside.
class Event_VendingMachine : public Behaviour {
public:
    // vending_machine.cpp
    void onActivate() override;
    void InsertMoney();
    Routine WaitAndReward_WithMoney();
    void Shake();
    Routine WaitAndShakeReward();

    Ref<Object> MyBox;                               // what the player uses; off meanwhile
    int Interact_MaxNum = 0, CurrentInteract_Num = 0;
    Ref<Conversation> NoMoneyConv;
    Sound MoneyInsertSound, OnVendingSound, OnShakeSound;
    Ref<Animator> MyAnimator;
    Ref<Object> SummonPot;
    std::vector<Ref<Unit>> PossibleEnemies;          // templates
    std::vector<Ref<ItemData>> VendingItems;
    Ref<Object> Untouched;                           // what the place remembers: off from the first use until it has been filled again

private:
    void Reopen();                                   // while uses are left
    void ThrowOut(int count, bool withLeader);
};
