// A brawl among others, which bystanders talk about afterwards.
#pragma once
#include "engine/engine.h"

class StringData;
class Unit;

struct FF_Bystanders {
    Ref<Unit> ThisUnit;
    std::vector<Ref<StringData>> IdleChats;
};

class FightFight : public Behaviour {
public:
    // street_brawl.cpp
    void Fight();
    Routine FightCheck();

    std::vector<Ref<Unit>> UnitsToFight, Watchers;
    std::vector<FF_Bystanders> Bystanders;
};
