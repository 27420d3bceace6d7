/*
 * Keeps one constant in a variant and hands it out by type. A number can be had from a bool, an
 * int or a float; text, sprite, sound and entity need exactly that type in the variant and
 * otherwise come back default-made.
 */
#include "engine/core/value.h"

namespace engine {
namespace {

template <class T> T exactly(const Value::Any& value) {
    const T* held = std::get_if<T>(&value);
    return held ? *held : T{};
}

}  // namespace

Value::Value() = default;
Value::Value(bool v) : v_(v) {}
Value::Value(int v) : v_(v) {}
Value::Value(float v) : v_(v) {}
Value::Value(std::string v) : v_(std::move(v)) {}
// Without this overload a string literal would become a bool: pointer to bool is a standard
// conversion and beats the one to std::string.
Value::Value(const char* v) : v_(std::string(v)) {}
Value::Value(Sprite v) : v_(v) {}
Value::Value(Sound v) : v_(v) {}
Value::Value(Ref<Entity> v) : v_(v) {}
Value::Value(const Value&) = default;
Value::Value(Value&&) noexcept = default;
Value& Value::operator=(const Value&) = default;
Value& Value::operator=(Value&&) noexcept = default;
Value::~Value() = default;

bool Value::empty() const { return std::holds_alternative<std::monostate>(v_); }

double Value::number() const {
    if (const auto* b = std::get_if<bool>(&v_)) return *b;
    if (const auto* i = std::get_if<int>(&v_)) return *i;
    return exactly<float>(v_);
}

std::string Value::text() const { return exactly<std::string>(v_); }
Sprite Value::sprite() const { return exactly<Sprite>(v_); }
Sound Value::sound() const { return exactly<Sound>(v_); }
Handle Value::entity() const { return exactly<Ref<Entity>>(v_).handle(); }

}  // namespace engine
