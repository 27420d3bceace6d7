// What the layer knows about a class. The tables are written by tools/reflect from the plain headers, one generated
// source file per header; nobody keeps them by hand.
#pragma once
#include "engine/core/component.h"
#include "engine/reflection/type_info.h"

#include <memory>
#include <span>
#include <string_view>
#include <vector>

namespace engine {

struct FieldInfo {
    std::string_view name;
    std::size_t offset;        // in the class that the list belongs to
    const TypeInfo* type;
};

struct MethodInfo {
    std::string_view name;
    const TypeInfo* parameter;                             // none when it takes nothing
    void (*call)(void* self, const Value& argument);
    std::size_t offset = 0;                                // of the base that declares it, in the class that the list belongs to
};

struct BaseInfo {
    std::string_view name;
    std::size_t offset;
};

struct EnumInfo {
    std::string_view name;
    struct Enumerator { std::string_view name; int value; };
    std::span<const Enumerator> enumerators;
};

// Which per-frame hooks a behaviour overrides.
struct HookSet {
    bool frame = false, fixedStep = false, contact = false, trigger = false;
};

struct ClassInfo {
    std::string_view name;
    std::span<const BaseInfo> bases;
    std::span<const FieldInfo> ownFields;
    std::span<const MethodInfo> ownMethods;
    HookSet hooks;
    Component* (*createComponent)() = nullptr;                          // components only, and none for abstract ones
    Component* (*copyComponent)(const Component&) = nullptr;
    std::shared_ptr<void> (*createRecord)() = nullptr;                  // plain records only
    std::shared_ptr<void> (*copyRecord)(const void* original) = nullptr;

    // Completed at start-up with what the bases bring, the bases' first, most derived method winning.
    mutable std::vector<FieldInfo> fields;
    mutable std::vector<MethodInfo> methods;

    const FieldInfo* field(std::string_view name) const;
    const MethodInfo* method(std::string_view name) const;
    bool derivesFrom(std::string_view name) const;
};

const ClassInfo* findClass(std::string_view name);
const EnumInfo* findEnum(std::string_view name);
std::span<const ClassInfo* const> allClasses();

// Generated files announce their tables with these.
struct Announce {
    explicit Announce(const ClassInfo& info);
    explicit Announce(const EnumInfo& info);
};

namespace detail {
template <class T> constexpr HookSet hooksOf() {
    if constexpr (std::is_base_of_v<Behaviour, T>) {
        return {
            .frame = !std::is_same_v<decltype(&T::onFrame), void (Behaviour::*)()>,
            .fixedStep = !std::is_same_v<decltype(&T::onFixedStep), void (Behaviour::*)()>,
            .contact = !std::is_same_v<decltype(&T::onContactBegin), void (Behaviour::*)(const Contact&)> ||
                       !std::is_same_v<decltype(&T::onContactEnd), void (Behaviour::*)(const Contact&)>,
            .trigger = !std::is_same_v<decltype(&T::onTriggerEnter), void (Behaviour::*)(Ref<Collider>)> ||
                       !std::is_same_v<decltype(&T::onTriggerLeave), void (Behaviour::*)(Ref<Collider>)>,
        };
    } else return {};
}

template <class T> constexpr std::string_view nameInData() { return withoutNamespace(typeName<T>()); }

template <class T, class Base> BaseInfo describeBase() {
    alignas(T) static char place[sizeof(T)];   // never an object: only its address counts
    T* whole = reinterpret_cast<T*>(place);
    return {nameInData<Base>(), static_cast<std::size_t>(reinterpret_cast<char*>(static_cast<Base*>(whole)) - place)};
}

template <class E> constexpr EnumInfo describeEnum(std::span<const EnumInfo::Enumerator> enumerators) { return {nameInData<E>(), enumerators}; }

// One type of reference counter serves all records; std::make_shared would compile its own for each.
template <class T> std::shared_ptr<void> holdRecord(T* record) {
    return {static_cast<void*>(record), static_cast<void (*)(void*)>([](void* r) { delete static_cast<T*>(r); })};
}

// Fills in how a class is made and copied.
template <class T> constexpr ClassInfo describe(std::span<const BaseInfo> bases, std::span<const FieldInfo> fields,
                                                std::span<const MethodInfo> methods) {
    ClassInfo info{.name = nameInData<T>(), .bases = bases, .ownFields = fields, .ownMethods = methods, .hooks = hooksOf<T>()};
    if constexpr (std::is_base_of_v<Component, T>) {
        if constexpr (!std::is_abstract_v<T> && std::is_default_constructible_v<T>) {
            info.createComponent = []() -> Component* { return new T; };
        }
        if constexpr (!std::is_abstract_v<T> && std::is_copy_constructible_v<T>) {
            info.copyComponent = [](const Component& original) -> Component* { return new T(static_cast<const T&>(original)); };
        }
    } else if constexpr (std::is_default_constructible_v<T> && std::is_copy_constructible_v<T> && !std::is_abstract_v<T>) {
        info.createRecord = []() { return holdRecord(new T); };
        info.copyRecord = [](const void* original) { return holdRecord(new T(*static_cast<const T*>(original))); };
    }
    return info;
}
}  // namespace detail

}  // namespace engine
