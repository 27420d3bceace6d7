// Value: the one constant that a button, a clip event or an event list may pass to a method.
#pragma once
#include "engine/core/assets.h"
#include "engine/core/math.h"
#include "engine/core/ref.h"

#include <string>
#include <type_traits>
#include <variant>

namespace engine {

// Nearly every source sees this class, so what it does with its variant stands in value.cpp.
class Value {
public:
    Value();
    Value(bool v);
    Value(int v);
    Value(float v);
    Value(double v) : Value(static_cast<float>(v)) {}
    Value(std::string v);
    Value(const char* v);
    Value(Sprite v);
    Value(Sound v);
    Value(Ref<Entity> v);
    template <class T> Value(Ref<T> v) : Value(Ref<Entity>::fromHandle(v.handle())) {}
    Value(const Value&);
    Value(Value&&) noexcept;
    Value& operator=(const Value&);
    Value& operator=(Value&&) noexcept;
    ~Value();

    bool empty() const;

    // The value as a method's parameter wants it; numbers turn into one another, anything else that doesn't fit is the neutral value.
    template <class T> T to() const {
        if constexpr (std::is_enum_v<T> || std::is_arithmetic_v<T>) return static_cast<T>(number());
        else if constexpr (std::is_same_v<T, std::string>) return text();
        else if constexpr (std::is_same_v<T, Sprite>) return sprite();
        else if constexpr (std::is_same_v<T, Sound>) return sound();
        else return T::fromHandle(entity());
    }

    using Any = std::variant<std::monostate, bool, int, float, std::string, Ref<Entity>, Sprite, Sound>;
    const Any& any() const { return v_; }
    Any& any() { return v_; }

private:
    double number() const;   // holds every int and float exactly
    std::string text() const;
    Sprite sprite() const;
    Sound sound() const;
    Handle entity() const;

    Any v_;
};

}  // namespace engine
