// Builds scenes from their files: objects first, then their fields, so that everything can refer to everything.
#pragma once
#include "engine/core/object.h"
#include "engine/core/world.h"
#include "engine/data/document.h"
#include "engine/reflection/type_info.h"

#include <span>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace engine {

std::string contentFolder();   // where scenes, templates, art and sounds lie; "data" beside the program's folder

class SceneBuilder {
public:
    static bool sceneExists(std::string_view name);
    static std::vector<std::string> sceneNames();
    static std::vector<DataDocument> readScene(std::string_view name);   // scenes/NAME.txt and whatever lies in scenes/NAME/
    // Fill a scene that is not switched on yet, from its files or from texts; they return the problems, which are also logged.
    static std::vector<std::string> buildScene(Scene& scene);
    static std::vector<std::string> build(Scene& scene, std::span<const DataDocument> documents);

private:
    friend class TemplateLibrary;
    SceneBuilder() = default;
    explicit SceneBuilder(const std::string& file) : file_(&file) {}

    // scene_builder.cpp: objects and components, without their fields
    std::unique_ptr<Object> create(const DataObject& data);
    void structure(Object& object, const DataObject& data);
    static Object* childFor(Object& object, const DataObject& data, std::size_t index);
    static Component* componentFor(Object& object, const DataObject& data, std::size_t index);

    // scene_fields.cpp
    void fill(Object& object, const DataObject& data, bool withTemplates);
    void fillField(Component& component, const DataField& field);
    void fillValue(const TypeInfo& type, void* value, const DataValue& data, const std::string& name);
    void fillRecord(const ClassInfo& info, void* record, const DataValue& data, const std::string& name);
    std::string fillRef(const TypeInfo& type, Handle& value, const DataValue& data);   // returns what was wanted instead, or nothing
    void fillEvents(class EventList& events, const DataValue& data, const std::string& name);
    void addCall(class EventList& events, const DataValue& call, const std::string& name);
    Value argumentFor(const TypeInfo& type, const DataValue& data, const std::string& name);
    void* inner(const ClassInfo& info, void* owner, std::string_view path, const TypeInfo*& type);

    // scene_names.cpp
    Ref<Entity> resolve(std::string_view name, std::string_view wantedClass, int line);
    Ref<Component> firstOfClass(std::string_view name);
    Object* nearest(std::string_view path, std::string_view wantedClass, int line);
    void indexScenes(Scene& underWay);
    void fillNamesakes(Component& component);

    [[gnu::cold]] void problem(int line, const std::string& what);

    const std::string* file_ = nullptr;   // that is being read
    std::vector<std::string> problems_;
    Object* object_ = nullptr;   // the one being filled; names are looked up from here
    bool inTemplate_ = false;
    std::vector<std::pair<std::string_view, Object*>> standIns_;   // the templates whose lines are being repeated, and for whom
    std::unordered_map<std::string_view, std::vector<Object*>> byName_;
    std::unordered_map<std::string, Ref<Component>> byClass_;
};

}  // namespace engine
