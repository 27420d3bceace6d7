// A buff whose deeds tests can set and count.
#pragma once
#include "buffs/buff.h"
#include "unit/actor/unit.h"

#include <functional>

class TestBuff : public Buff {
public:
    static inline std::string happened;                    // one letter a call: t for a tick, w its warning, e for the end of its time, r for its removal
    static inline std::function<void(Unit&)> onTick;

    void BeforeTick(Ref<Unit>, Ref<Unit>) override { happened += 'w'; }
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override {
        happened += 't';
        if (onTick) onTick(*Target);
        FromUnit->isWorking();                             // as all real ones, it needs somebody who gave it
    }
    void OnTimeEnd(Ref<Unit>, Ref<Unit>) override { happened += 'e'; }
    void OnRemoval(Ref<Unit>, Ref<Unit>) override { happened += 'r'; }
};
