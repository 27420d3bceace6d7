// Managers hold hundreds of templates that the code asks for by field. What the data leaves empty takes the template of its own name.
#pragma once
#include "engine/core/component.h"
#include "engine/core/scenes.h"
#include "engine/reflection/class_info.h"

template <class T> void fillByName(Component& manager, std::string_view typeName) {
    auto* fields = static_cast<char*>(dynamic_cast<void*>(&manager));
    for (const FieldInfo& field : manager.classInfo().fields) {
        if (field.type->kind != Kind::Ref || field.type->name != typeName) continue;
        Ref<T>& value = *reinterpret_cast<Ref<T>*>(fields + field.offset);
        if (!value) value = Templates::find<T>(field.name);
    }
}
