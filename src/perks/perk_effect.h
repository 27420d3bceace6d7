// What a perk does. Its template carries either one effect for each level or one that knows all levels.
#pragma once
#include "engine/engine.h"

class StringData;
class Unit;

class Perk_Effect : public Behaviour {
public:
    // At every rebuild of the unit's stats: the first for an effect of one level, the second for one of all levels.
    virtual void Apply(Ref<Unit> /*Target*/) {}
    virtual void Apply2(int /*Level*/, Ref<Unit> /*Target*/) {}

    virtual std::string Give_Me_Desc() { return {}; }
    virtual std::string Give_Me_Desc2(int /*CurrentPerkLevel*/) { return {}; }

    Ref<StringData> Effect_Desc;
};
