#pragma once
#include "engine/engine.h"

class Unit;

// A spot to dig at, a few times: trinkets, scrap, or what was asleep there.
class Event_Unearth : public Behaviour {
public:
    // dig_spot.cpp
    void onActivate() override;
    void Unearthf();
    Routine WaitAndReward();
    Routine WaitAndReward2();
    Routine WaitAndUnearth();
    Routine WaitAndUnearth_2x();
    Routine WaitAndUnearth_CockaAttack();

    Ref<Object> MyBox;                               // what the player uses; off meanwhile
    int UnearthMaxNum = 0, CurrentUnearthNum = 0;
    std::vector<Ref<Unit>> UnitsToSummon;            // templates
    Ref<Unit> SmallCocka, BigCocka;
    Ref<Object> SummonPosition, SummonPosition2;
    Ref<Object> Untouched;                           // what the place remembers: off from the first dig until there is something again

private:
    void Reopen();                                   // while digs are left
};
