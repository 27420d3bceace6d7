// Mencoroach, who claims the hive as his own.
#pragma once
#include "engine/engine.h"

class Conversation;
class Unit;

class Mencoroach_Scripty : public Behaviour {
public:
    // hive_landlord.cpp
    void InitializeUnit();
    void DoClaimAnimation();
    void StopClaimAnimation();
    void AttackPlayer();
    void TakeRent();                                 // or the lease applies

    Ref<Unit> ThisMC;
    Ref<Conversation> Receipt, ClauseFour;
};

class GiveThisRoachManPower : public Behaviour {
public:
    // hive_landlord.cpp
    void GivePower();

    Ref<Unit> Target;

    // kept, and used by nothing
    float wagd = 0;
};
