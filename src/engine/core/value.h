// Value: the one constant that a button, a clip event or an event list may pass to a method.
#pragma once
#include "engine/core/assets.h"
#include "engine/core/math.h"
#include "engine/core/ref.h"

#include <string>
#include <type_traits>
#include <variant>

namespace engine {

class Value {
public:
    Value() = default;
    Value(bool v) : v_(v) {}
    Value(int v) : v_(v) {}
    Value(float v) : v_(v) {}
    Value(double v) : v_(static_cast<float>(v)) {}
    Value(std::string v) : v_(std::move(v)) {}
    Value(const char* v) : v_(std::string(v)) {}
    Value(Sprite v) : v_(v) {}
    Value(Sound v) : v_(v) {}
    template <class T> Value(Ref<T> v) : v_(Ref<Entity>::fromHandle(v.handle())) {}

    bool empty() const { return std::holds_alternative<std::monostate>(v_); }

    // The value as a method's parameter wants it; numbers turn into one another, anything else that doesn't fit is the neutral value.
    template <class T> T to() const {
        if constexpr (std::is_enum_v<T>) return static_cast<T>(number<int>());
        else if constexpr (std::is_arithmetic_v<T>) return number<T>();
        else if constexpr (requires { typename T::Target; T::fromHandle(Handle{}); }) {
            const auto* r = std::get_if<Ref<Entity>>(&v_);
            return r ? T::fromHandle(r->handle()) : T{};
        } else {
            const auto* exact = std::get_if<T>(&v_);
            return exact ? *exact : T{};
        }
    }

    using Any = std::variant<std::monostate, bool, int, float, std::string, Ref<Entity>, Sprite, Sound>;
    const Any& any() const { return v_; }
    Any& any() { return v_; }

private:
    template <class T> T number() const {
        if (const auto* b = std::get_if<bool>(&v_)) return static_cast<T>(*b);
        if (const auto* i = std::get_if<int>(&v_)) return static_cast<T>(*i);
        if (const auto* f = std::get_if<float>(&v_)) return static_cast<T>(*f);
        return T{};
    }
    Any v_;
};

}  // namespace engine
