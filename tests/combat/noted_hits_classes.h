// An effect that only writes down whom it reached and how hard.
#pragma once
#include "combat/hits/effect.h"

#include <vector>

class NotedHits : public Effect {
public:
    struct Hit {
        Ref<Unit> target, from;
        float damage;
    };
    void Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2, Vec2, bool, float FromDMG, float, float, Melee_Special_Type) override {
        hits.push_back({Target, FromUnit, FromDMG});
    }
    std::vector<Hit> hits;
};
