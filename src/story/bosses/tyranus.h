// The flower that Cyrus wants grows on Tyranus.
#pragma once
#include "engine/engine.h"

class ItemData;
class Unit;

class TyranusFlowerScript : public Behaviour {
public:
    // tyranus.cpp
    void Install();
    void SummonTyranus();
    void TyranusOnDeath();
    Routine Ondeathf();

    Ref<Unit> Tyranus;                               // template
    Ref<Object> SummonPot, TyranusSummonTrigger;
    EventList UE_OnDeath;
    Ref<ItemData> TyranusFlowerSample;
};
