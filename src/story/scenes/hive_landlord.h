// Mencoroach, who claims the hive as his own.
#pragma once
#include "engine/engine.h"

class Unit;

class Mencoroach_Scripty : public Behaviour {
public:
    // hive_landlord.cpp
    void InitializeUnit();
    void DoClaimAnimation();
    void StopClaimAnimation();
    void AttackPlayer();

    Ref<Unit> ThisMC;
};

class GiveThisRoachManPower : public Behaviour {
public:
    // hive_landlord.cpp
    void GivePower();

    Ref<Unit> Target;
    float wagd = 0;
};
