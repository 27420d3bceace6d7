#include "buffs/buff_manager.h"

#include "buffs/buff.h"
#include "engine/core/log.h"
#include "engine/core/object.h"

void BuffManager::onStart() {
    instance = this;
}

Ref<Buff> BuffManager::QueryThisMutationBuff(const std::string& ThisID) {
    for (Ref<Buff> buff : Hideous_Mutations)
        if (buff && buff->name() == ThisID) return buff;
    logWarning("경고 뮤테이션 아이디 : " + ThisID + " 를 찾을 수 없어서 null을 return함.");
    return nullptr;
}
