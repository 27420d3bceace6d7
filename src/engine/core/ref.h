// Ref<T>: a checked reference to a scene object or component. It tests false once the thing is destroyed,
// and using an empty one throws, which costs one action of the game, not the game.
#pragma once
#include <concepts>
#include <cstddef>
#include <cstdint>
#include <stdexcept>
#include <string_view>

namespace engine {

struct Handle {
    std::uint32_t slot = 0, generation = 0;
    bool operator==(const Handle&) const = default;
};

// Whatever a Ref can point to: scene objects and their components.
class Entity {
public:
    Entity();
    Entity(const Entity&) : Entity() {}   // a copy is a new thing
    Entity& operator=(const Entity&) { return *this; }
    virtual ~Entity();

    Handle handle() const { return handle_; }

private:
    Handle handle_;
};

class EmptyReference : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

namespace detail {
struct Slot {
    Entity* entity;
    std::uint32_t generation;
};
extern constinit Slot* slots;   // grows; slot 0 stays empty
inline Entity* find(Handle h) {
    const Slot& slot = slots[h.slot];
    return slot.generation == h.generation ? slot.entity : nullptr;
}
[[noreturn]] void throwEmptyReference(std::string_view type);

template <class T> constexpr std::string_view typeName() {
    constexpr std::string_view text = __PRETTY_FUNCTION__;
    constexpr std::size_t from = text.find("T = ") + 4;
    return text.substr(from, text.find_first_of(";]", from) - from);
}
}  // namespace detail

template <class T> class Ref {
public:
    using Target = T;

    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* thing) : handle_(thing ? thing->handle() : Handle{}) {}
    template <class U> requires std::convertible_to<U*, T*> Ref(Ref<U> other) : handle_(other.handle()) {}

    T* get() const { return static_cast<T*>(detail::find(handle_)); }
    T* operator->() const {
        T* thing = get();
        if (!thing) [[unlikely]] detail::throwEmptyReference(detail::typeName<T>());
        return thing;
    }
    T& operator*() const { return *operator->(); }
    explicit operator bool() const { return detail::find(handle_) != nullptr; }

    // Destroyed things equal nothing at all, as an empty reference does.
    friend bool operator==(Ref a, Ref b) { return detail::find(a.handle_) == detail::find(b.handle_); }
    friend bool operator==(Ref a, std::nullptr_t) { return !a; }
    friend bool operator==(Ref a, const T* b) { return a.get() == b; }

    Handle handle() const { return handle_; }
    static Ref fromHandle(Handle h) { Ref r; r.handle_ = h; return r; }

private:
    Handle handle_;
};

}  // namespace engine
