#include "buffs/buff_manager.h"

#include "buffs/buff.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/core/world.h"
#include "engine/reflection/class_info.h"

// A field that the data leaves empty takes the template of its own name. Some have none: nothing gives them.
void BuffManager::onStart() {
    instance = this;
    auto* fields = static_cast<char*>(dynamic_cast<void*>(this));
    for (const FieldInfo& field : classInfo().fields) {
        if (field.type->kind != Kind::Ref || field.name == "Mutation_Test") continue;
        Ref<Buff>& buff = *reinterpret_cast<Ref<Buff>*>(fields + field.offset);
        const Ref<Object> named = buff ? nullptr : Templates::find(field.name);
        if (named) buff = named->get<Buff>();
    }
}

Ref<Buff> BuffManager::QueryThisMutationBuff(const std::string& ThisID) {
    for (Ref<Buff> buff : Hideous_Mutations)
        if (buff && buff->name() == ThisID) return buff;
    logWarning("경고 뮤테이션 아이디 : " + ThisID + " 를 찾을 수 없어서 null을 return함.");
    return nullptr;
}
