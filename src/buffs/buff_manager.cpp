/*
 * Publishes the one manager, fills its template fields at start, and finds mutation buffs by name
 * with a search that answers null after a warning.
 */
#include "buffs/buff_manager.h"

#include "buffs/buff.h"
#include "core/by_name.h"
#include "engine/core/log.h"

// Some names have no template: nothing gives them.
void BuffManager::onStart() {
    instance = this;
    fillByName<Buff>(*this, "Buff");
}

Ref<Buff> BuffManager::QueryThisMutationBuff(const std::string& ThisID) {
    for (Ref<Buff> buff : Hideous_Mutations)
        if (buff && buff->name() == ThisID) return buff;
    logWarning("경고 뮤테이션 아이디 : " + ThisID + " 를 찾을 수 없어서 null을 return함.");
    return nullptr;
}
