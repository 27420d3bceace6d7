#include "buffs/buff.h"

#include "combat/fx.h"
#include "combat/pooler_manager.h"
#include "unit/actor/unit.h"

void Buff::OnAdd(Ref<Unit> Target, Ref<Unit> /*FromUnit*/, Shared<Buff_Use> Entry) {
    if (!On_Apply_FX) return;
    if (Ref<FX> shown = PoolerManager::instance->Summon_FX(On_Apply_FX, Target->position().xy(), Target)) shown->BindedBuff = Entry;
}
