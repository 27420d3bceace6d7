// What the layer knows about the type of a field: enough to fill it from data, save it, copy it and redirect it.
#pragma once
#include "engine/core/assets.h"
#include "engine/core/events.h"
#include "engine/core/math.h"
#include "engine/core/routine.h"
#include "engine/core/shared.h"

#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace engine {

enum class Kind {
    Bool, Int, Long, Float, Double, Text,
    Vec2, Vec3, Color,
    Enum,      // `name` finds its enumerators
    Record,    // `name` finds its fields
    Ref,       // to an object or a component; `name` is the class
    Shared,    // `name` is the record's class
    List,      // of `element`
    Events, Sprite, Sound, Routine,
    Opaque,    // copied, never filled or saved (maps, functions)
};

// The functions take the untyped address of the field itself, so the caller must pass a field of
// exactly the type described. Those for lists are set for Kind::List alone, those for shared
// records for Kind::Shared alone, and are null otherwise: look at `kind` before calling.
struct TypeInfo {
    Kind kind;
    std::string_view name;             // as written in C++, without namespaces of the layer
    std::size_t size;
    const TypeInfo* element = nullptr;

    // lists
    std::size_t (*count)(const void* list) = nullptr;
    // Shrinking destroys the elements at the end, and growing may move them all, so pointers got
    // from `at` don't outlast a call.
    void (*resize)(void* list, std::size_t count) = nullptr;
    // The index isn't checked; it must be below `count`.
    void* (*at)(void* list, std::size_t index) = nullptr;

    // shared records
    std::shared_ptr<void> (*getShared)(const void* field) = nullptr;
    // The record must really be of the class in `name`, as the cast back from void checks nothing.
    void (*setShared)(void* field, std::shared_ptr<void> record) = nullptr;
};

namespace detail {
// Cuts the 8 characters of the prefix at the front and nowhere else: "engine::Color" becomes
// "Color", while a name inside template arguments keeps its namespace.
constexpr std::string_view withoutNamespace(std::string_view name) { return name.starts_with("engine::") ? name.substr(8) : name; }

template <class T> struct IsList : std::false_type {};
template <class T> struct IsList<std::vector<T>> : std::true_type {};
template <class T> struct IsRef : std::false_type {};
template <class T> struct IsRef<Ref<T>> : std::true_type {};
template <class T> struct IsShared : std::false_type {};
template <class T> struct IsShared<Shared<T>> : std::true_type {};
// Goes by the spelling of the name, and keeps library classes such as std::function from being
// taken for records.
template <class T> struct IsStandard : std::bool_constant<typeName<T>().starts_with("std::")> {};

// The order matters: the layer's own classes, references and lists must be caught before the test
// for any class, which would call them records. Types that no branch names, such as unsigned or a
// pointer, end as Opaque. Both long and long long give Long though their sizes can differ, so
// `size` tells how many bytes to read.
template <class T> constexpr Kind kindOf() {
    if constexpr (std::is_same_v<T, bool>) return Kind::Bool;
    else if constexpr (std::is_same_v<T, int>) return Kind::Int;
    else if constexpr (std::is_same_v<T, long> || std::is_same_v<T, long long>) return Kind::Long;
    else if constexpr (std::is_same_v<T, float>) return Kind::Float;
    else if constexpr (std::is_same_v<T, double>) return Kind::Double;
    else if constexpr (std::is_same_v<T, std::string>) return Kind::Text;
    else if constexpr (std::is_same_v<T, engine::Vec2>) return Kind::Vec2;
    else if constexpr (std::is_same_v<T, engine::Vec3>) return Kind::Vec3;
    else if constexpr (std::is_same_v<T, engine::Color>) return Kind::Color;
    else if constexpr (std::is_same_v<T, EventList>) return Kind::Events;
    else if constexpr (std::is_same_v<T, engine::Sprite>) return Kind::Sprite;
    else if constexpr (std::is_same_v<T, engine::Sound>) return Kind::Sound;
    else if constexpr (std::is_same_v<T, engine::Routine>) return Kind::Routine;
    else if constexpr (std::is_enum_v<T>) return Kind::Enum;
    else if constexpr (IsRef<T>::value) return Kind::Ref;
    else if constexpr (IsShared<T>::value) return Kind::Shared;
    else if constexpr (IsList<T>::value) return Kind::List;
    else if constexpr (std::is_class_v<T> && !IsStandard<T>::value) return Kind::Record;
    else return Kind::Opaque;
}

// Declared ahead because typeInfo needs it, while its body in turn takes the address of another
// typeInfo for the elements of a list.
template <class T> constexpr TypeInfo makeTypeInfo();
}  // namespace detail

// Being inline, it is one object per type in the whole program, so its address can be kept and
// compared across source files.
template <class T> inline constexpr TypeInfo typeInfo = detail::makeTypeInfo<T>();

namespace detail {
template <class T> constexpr TypeInfo makeTypeInfo() {
    constexpr Kind kind = kindOf<T>();
    TypeInfo info{kind, withoutNamespace(typeName<T>()), sizeof(T)};
    // Target is looked up inside `if constexpr` because other types have no such member, and would
    // not compile with a plain `if`.
    if constexpr (kind == Kind::Ref) info.name = withoutNamespace(typeName<typename T::Target>());
    if constexpr (kind == Kind::Shared) {
        info.name = withoutNamespace(typeName<typename T::Target>());
        info.getShared = [](const void* field) -> std::shared_ptr<void> { return *static_cast<const T*>(field); };
        info.setShared = [](void* field, std::shared_ptr<void> record) {
            *static_cast<T*>(field) = T(std::static_pointer_cast<typename T::Target>(std::move(record)));
        };
    }
    if constexpr (kind == Kind::List) {
        using Element = typename T::value_type;
        static_assert(!std::is_same_v<Element, bool>, "std::vector<bool> has no addressable elements: use std::vector<int>");
        // Lists nest this way: std::vector<std::vector<int>> is a List whose element is a List
        // whose element is an Int.
        info.element = &typeInfo<Element>;
        info.count = [](const void* list) { return static_cast<const T*>(list)->size(); };
        info.resize = [](void* list, std::size_t count) { static_cast<T*>(list)->resize(count); };
        info.at = [](void* list, std::size_t index) -> void* { return &(*static_cast<T*>(list))[index]; };
    }
    return info;
}
}  // namespace detail

}  // namespace engine
