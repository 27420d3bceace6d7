// The shared templates, built once from all files in data/templates. They never run and never change in play.
#pragma once
#include "engine/core/object.h"
#include "engine/data/document.h"

#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Scene;

class TemplateLibrary {
public:
    static Ref<Object> find(std::string_view name);
    static Scene& scene();
    static const DataObject* data(std::string_view name);
    static Ref<Component> writtenInPlace(std::string_view className, const std::string& text);   // none: that class can't be
    static const std::vector<std::string>& problems();
    static void forgetLines();                               // once all are built: 10 MB less, and no further template can use one of them
    static void addForTests(const DataDocument& document);   // on top of the files; names must be new

private:
    struct State;
    static State& state();
};

// Data may write a quoted text where it refers to a component of such a class. It becomes a template of its own,
// shared by all places that write the same.
struct WrittenInPlace {
    using Fill = void (*)(Component& made, const std::string& text);
    WrittenInPlace(std::string_view className, Fill fill);
};

}  // namespace engine
