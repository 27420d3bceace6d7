// What weighs on the player: an empty stomach, a dry throat, too full a bag.
#pragma once
#include "buffs/buff.h"

class Buff_HungerThirstDeBuff : public Buff {
public:
    void AddStats(Ref<Unit> Target, Shared<Buff_Use> Entry) override;
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;
};

class Buff_OverCarrying : public Buff {
public:
    void AddStats(Ref<Unit> Target, Shared<Buff_Use> Entry) override;
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;
    void OnAdd(Ref<Unit> Target, Ref<Unit> FromUnit, Shared<Buff_Use> Entry) override;
};
