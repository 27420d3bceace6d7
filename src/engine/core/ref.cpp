#include "engine/core/ref.h"

#include "engine/core/assets.h"

#include <string>
#include <vector>

namespace engine {
namespace detail {
namespace {
constinit Slot none{nullptr, 0};   // what empty references find before the first entity exists
struct Table {
    std::vector<Slot> all{none};
    std::vector<std::uint32_t> free;
};
// Never torn down: entities may outlive everything else at the program's end.
Table& table() {
    static Table& t = *new Table;
    return t;
}
}  // namespace

constinit Slot* slots = &none;

void throwEmptyReference(std::string_view type) { throw EmptyReference("an empty reference to a " + std::string(type) + " was used"); }
}  // namespace detail

Entity::Entity() {
    detail::Table& table = detail::table();
    if (table.free.empty()) {
        handle_.slot = static_cast<std::uint32_t>(table.all.size());
        table.all.push_back({nullptr, 0});
        detail::slots = table.all.data();
    } else {
        handle_.slot = table.free.back();
        table.free.pop_back();
    }
    detail::Slot& slot = detail::slots[handle_.slot];
    slot.entity = this;
    handle_.generation = ++slot.generation;
}

Entity::~Entity() {
    detail::Slot& slot = detail::slots[handle_.slot];
    slot.entity = nullptr;
    ++slot.generation;
    detail::table().free.push_back(handle_.slot);
}

}  // namespace engine
