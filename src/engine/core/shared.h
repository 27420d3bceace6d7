// Shared<T>: a record that several lists and slots hold at once (items, running buffs, saved records).
// Compared by identity; using an empty one throws instead of crashing.
#pragma once
#include "engine/core/ref.h"

#include <memory>

namespace engine {

template <class T> class Shared : public std::shared_ptr<T> {
public:
    using Target = T;
    using std::shared_ptr<T>::shared_ptr;
    Shared(std::shared_ptr<T> p) : std::shared_ptr<T>(std::move(p)) {}

    T* operator->() const {
        if (!this->get()) [[unlikely]] detail::throwEmptyReference(detail::typeName<T>());
        return this->get();
    }
    T& operator*() const { return *operator->(); }
};

template <class T, class... A> Shared<T> makeShared(A&&... a) { return Shared<T>(std::make_shared<T>(std::forward<A>(a)...)); }

}  // namespace engine
