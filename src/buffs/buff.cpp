/*
 * Supplies a buff's default effect, tied to the running entry, and its default description.
 */
#include "buffs/descriptions.h"
#include "buffs/running_buffs.h"
#include "unit/actor/unit.h"

void Buff::OnAdd(Ref<Unit> Target, Ref<Unit> /*FromUnit*/, Shared<Buff_Use> Entry) {
    showWhileRunning(Target, On_Apply_FX, Target->position().xy(), Entry);
}

std::string Buff::Give_Me_Desc() { return describe(*this); }
