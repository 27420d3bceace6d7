// Sources of stats and effects of gear that tests steer.
#pragma once
#include "combat/hits/effect.h"
#include "perks/perk_effect.h"
#include "unit/actor/unit.h"

#include <functional>

class TestPerk : public Perk_Effect {
public:
    static inline std::function<void(Unit&)> gives;   // at every rebuild
    void Apply2(int, Ref<Unit> Target) override {
        if (gives) gives(*Target);
    }
};

class TestEffect : public Effect {
public:
    static inline std::function<void(Unit&)> does;
    void Do(Ref<Unit> Target, Ref<Unit>, Vec2, Vec2, bool, float, float, float, Melee_Special_Type) override {
        if (does) does(*Target);
    }
};
