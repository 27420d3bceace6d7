// Short lists of whom and what: is it there, and nothing twice.
#pragma once
#include <algorithm>
#include <iterator>

namespace engine {

template <class List, class Value> bool contains(const List& list, const Value& value) {
    return std::find(std::begin(list), std::end(list), value) != std::end(list);
}

template <class List, class Value> void addOnce(List& list, const Value& value) {
    if (!contains(list, value)) list.push_back(value);
}

}  // namespace engine
