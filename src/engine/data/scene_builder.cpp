/*
 * Turns parsed scene documents into live objects in two passes. The first makes or changes objects
 * and components, calling create() and structure() in turn down the tree, and copies templates
 * where a line uses one. The second indexes the names and fills the fields, so a field can refer
 * to an object that stands further down or in a later file. Mistakes in the data are collected and
 * logged while building goes on; only a file that can't be read or parsed ends it.
 */
#include "engine/data/scene_builder.h"

#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/data/template_library.h"
#include "engine/physics/layers.h"
#include "engine/platform/files.h"
#include "engine/reflection/class_info.h"

#include <algorithm>
#include <filesystem>

namespace engine {
namespace {

namespace fs = std::filesystem;

fs::path sceneFile(std::string_view name) { return fs::path(contentFolder()) / "scenes" / (std::string(name) + ".txt"); }

}  // namespace

std::string contentFolder() {
    static const std::string folder = programFolder().parent_path() / "data";
    return folder;
}

bool SceneBuilder::sceneExists(std::string_view name) {
    // Names come from save files too: a name is never a path.
    if (name.empty() || name.find_first_of("/\\") != name.npos || name.starts_with('.')) return false;
    return fs::is_regular_file(sceneFile(name));
}

std::vector<std::string> SceneBuilder::sceneNames() {
    std::vector<std::string> names;
    if (!fs::is_directory(sceneFile("x").parent_path())) return names;
    for (const auto& entry : fs::directory_iterator(sceneFile("x").parent_path()))
        if (entry.path().extension() == ".txt") names.push_back(entry.path().stem().string());
    // The directory iterator promises no order.
    std::ranges::sort(names);
    return names;
}

std::vector<std::string> SceneBuilder::buildScene(Scene& scene) {
    try {
        // Reading comes before build() is entered, so a DataError from a file leaves the scene
        // untouched.
        return build(scene, readScene(scene.name));
    } catch (const DataError& error) {
        logError(error.what());
        return {error.what()};
    }
}

std::vector<DataDocument> SceneBuilder::readScene(std::string_view name) {
    // The scene's own file goes first, then those in the folder of the same name: scenes/Lab.txt,
    // then scenes/Lab/. The order matters, because build() lets a later file change what an
    // earlier one brought.
    std::vector<DataDocument> documents{readDocument(sceneFile(name).string())};
    for (const std::string& file : dataFilesBelow(sceneFile(name).replace_extension().string())) documents.push_back(readDocument(file));
    return documents;
}

std::vector<std::string> SceneBuilder::build(Scene& scene, std::span<const DataDocument> documents) {
    // Points into the documents, which have to stay in place until both passes are over.
    struct Root { Object* object; const DataObject* data; const std::string* file; };
    std::vector<Root> roots;
    SceneBuilder builder;
    for (const DataDocument& document : documents) {
        builder.file_ = &document.file;
        // What another file brought and this one names again is changed, as a template's children are.
        const std::size_t others = roots.size();
        for (const DataObject& data : document.objects) {
            // Only roots of earlier files are searched: two lines "Door" in one file are two
            // objects, while a "Door" in a later file changes the first one found. A line with a
            // template is a new object in any case.
            const auto known = std::find_if(roots.begin(), roots.begin() + static_cast<std::ptrdiff_t>(others),
                                            [&](const Root& root) { return data.use.empty() && root.data->name == data.name; });
            const bool isNew = known == roots.begin() + static_cast<std::ptrdiff_t>(others);
            Object* object = isNew ? &scene.addRoot(builder.create(data)) : known->object;
            // A new object has had this from create().
            if (!isNew) builder.structure(*object, data);
            // A changed object is entered again, so its fields are filled once for each line that
            // names it, in the order of the files.
            roots.push_back({object, &data, &document.file});
        }
    }
    builder.indexScenes(scene);
    for (const Root& root : roots) {
        // Set again for each root, or problems with fields would all be put down to the last file.
        builder.file_ = root.file;
        builder.fill(*root.object, *root.data, false);
    }
    return std::move(builder.problems_);
}

void SceneBuilder::problem(int line, const std::string& what) {
    // No object is being filled during the first pass, so only file and line tell the place there.
    const std::string where = object_ ? object_->path() + ": " : "";
    problems_.push_back(*file_ + ":" + std::to_string(line) + ": " + where + what);
    logError(problems_.back());
}

std::unique_ptr<Object> SceneBuilder::create(const DataObject& data) {
    std::unique_ptr<Object> made;
    if (!data.use.empty()) {
        if (Ref<Object> base = TemplateLibrary::find(data.use)) made = copyDetached(*base);
        else problem(data.line, "there is no template \"" + data.use + "\"");
    }
    // An unknown template is reported, and an empty object takes its place, so that what stands
    // below the line is still built.
    if (!made) made = std::make_unique<Object>();
    // After the copy, which would otherwise go by the template's name.
    made->name_ = data.name;
    structure(*made, data);
    return made;
}

// Touches only what the line gives, so an object from a template keeps the rest. A layer out of
// range is reported and the old one stays.
void SceneBuilder::structure(Object& object, const DataObject& data) {
    if (data.at) object.setLocalPosition(*data.at);
    if (data.turn) object.setLocalRotation(*data.turn);
    if (data.scale) object.setLocalScale(*data.scale);
    if (data.tag) object.tag_ = *data.tag;
    if (data.layer && (*data.layer < 0 || *data.layer >= layer_count))
        problem(data.line, "\"" + data.name + "\" lies on layer " + std::to_string(*data.layer) + "; there are 0 to " + std::to_string(layer_count - 1));
    else if (data.layer) object.layer_ = *data.layer;
    if (data.off) object.on_ = false;
    if (data.on) object.on_ = true;

    for (std::size_t i = 0; i < data.components.size(); ++i) {
        const DataComponent& one = data.components[i];
        // Components added earlier in this loop count too: if the template has one of a class and
        // two lines name it, the first changes it and the second adds another.
        Component* component = componentFor(object, data, i);
        if (!component) {
            const ClassInfo* info = findClass(one.name);
            if (!info || !info->createComponent) {
                problem(one.line, "there is no component \"" + one.name + "\"");
                continue;
            }
            component = &object.addComponent(*info);
        }
        if (one.off) component->on_ = false;
    }
    for (std::size_t i = 0; i < data.children.size(); ++i) {
        const DataObject& child = data.children[i];
        if (Object* existing = childFor(object, data, i)) {
            // Only the template is turned down; the rest of the line still applies to the child.
            if (!child.use.empty()) problem(child.line, "\"" + child.name + "\" comes with the template already and can't use another");
            structure(*existing, child);
            continue;
        }
        // A path such as Figure/Shin can change a child but not make one, for it doesn't say what
        // the parts between should be.
        if (child.name.find('/') != child.name.npos) {
            problem(child.line, "\"" + data.name + "\" has no \"" + child.name + "\" that could be changed");
            continue;
        }
        object.adopt(create(child));
    }
}

// A template's child that is named again is changed, not added a second time. The second line with the same name means the
// second such child, and so it is with components.
Object* SceneBuilder::childFor(Object& object, const DataObject& data, std::size_t index) {
    const std::string& name = data.children[index].name;
    if (name.find('/') != name.npos) return object.find(name).get();
    // Counts earlier lines of the same name, which is how many children to skip. For the second
    // "Sign" it is 1, so the first match lowers it to 0 and the next is returned. Other names
    // don't lower it, as && stops before the decrement.
    auto same = std::count_if(data.children.begin(), data.children.begin() + static_cast<std::ptrdiff_t>(index),
                              [&](const DataObject& child) { return child.name == name; });
    for (const auto& child : object.children_)
        if (child->name_ == name && same-- == 0) return child.get();
    return nullptr;
}

Component* SceneBuilder::componentFor(Object& object, const DataObject& data, std::size_t index) {
    const std::string& name = data.components[index].name;
    auto same = std::count_if(data.components.begin(), data.components.begin() + static_cast<std::ptrdiff_t>(index),
                              [&](const DataComponent& c) { return c.name == name; });
    // Components have no names of their own, so the class name decides.
    for (const auto& component : object.components_)
        if (component->classInfo_->name == name && same-- == 0) return component.get();
    return nullptr;
}

}  // namespace engine
