// Scenes: what is loaded, what stays, what comes next.
#pragma once
#include "engine/core/object.h"

#include <string>
#include <string_view>

namespace engine {

class Scenes {
public:
    // Requests: carried out at the start of the next frame, the last one wins; the caller runs on with the old objects alive.
    static void load(std::string_view name);        // replaces all scenes; kept objects stay. False names are refused with a log line
    static void add(std::string_view name);         // beside the running ones
    static bool exists(std::string_view name);
    static bool isLoading();
    static std::string current();                   // the scene loaded last by `load`

    static void keep(Ref<Object> root);             // survives scene loads, with its routines

    // Looks through everything loaded, in hierarchy order, inactive objects included.
    static Ref<Object> find(std::string_view name);
    template <class T> static std::vector<Ref<T>> findAll();
    static std::vector<Ref<Object>> roots();
};

template <class T> std::vector<Ref<T>> Scenes::findAll() {
    std::vector<Ref<T>> found;
    for (Ref<Object> root : roots()) {
        auto some = root->template allBelow<T>();
        found.insert(found.end(), some.begin(), some.end());
    }
    return found;
}

// Templates: shared objects that are copied into play, found by name or all of a kind.
class Templates {
public:
    static Ref<Object> find(std::string_view name);
    template <class T> static Ref<T> find(std::string_view name) {
        Ref<Object> object = find(name);
        return object ? object->template get<T>() : nullptr;
    }
    static std::vector<Ref<Object>> all();
    template <class T> static std::vector<Ref<T>> all() {
        std::vector<Ref<T>> found;
        for (Ref<Object> object : all())
            if (Ref<T> one = object->template get<T>()) found.push_back(one);
        return found;
    }
};

}  // namespace engine
