// Whom a name in a data file means: the nearest object of that name that has what is wanted, then the templates.
#include "engine/data/scene_builder.h"

#include "engine/core/lists.h"
#include "engine/data/template_library.h"
#include "engine/reflection/class_info.h"

#include <limits>

namespace engine {
namespace {

bool isOfClass(const Component& component, std::string_view wanted) {
    return wanted == "Component" || wanted == "Entity" || component.classInfo().derivesFrom(wanted);
}

Component* componentOf(const Object& object, std::string_view wanted) {
    for (const auto& component : object.components())
        if (isOfClass(*component, wanted)) return component.get();
    return nullptr;
}

// A child's path, or one that begins anywhere below: what lies open comes before what lies deep in something else. Whoever carries
// somebody has signs of his own.
Ref<Object> namedBelow(const Object& top, std::string_view path) {
    if (Ref<Object> child = top.find(path)) return child;
    const std::string_view name = path.substr(0, path.find('/'));
    const Object* first = nullptr;
    int nearest = std::numeric_limits<int>::max();
    const auto look = [&](auto& self, const Object& object, int depth) -> void {
        for (std::size_t i = 0; i < object.childCount() && depth < nearest; ++i) {
            const Object& child = *object.child(i);
            if (child.name() == name) first = &child, nearest = depth;
            else self(self, child, depth + 1);
        }
    };
    look(look, top, 0);
    return first && path != name ? first->find(path.substr(name.size() + 1)) : Ref<Object>(const_cast<Object*>(first));
}

int depthOf(const Object* object) {
    int depth = 0;
    for (; object; object = object->parent()) ++depth;
    return depth;
}

// The nearer two objects stand in the tree, the higher.
int sharedDepth(const Object* a, const Object* b) {
    int depth = depthOf(a);
    for (const Object* up = a; up; up = up->parent(), --depth)
        if (b->isBelow(*up)) return depth;
    return 0;
}

}  // namespace

void SceneBuilder::indexScenes(Scene& underWay) {
    // What the game itself has made elsewhere comes and goes: whoever names it means its template.
    const auto add = [&](auto& self, Object& object) -> void {
        if (object.madeInPlay_ && object.scene_ != &underWay) return;
        byName_[object.name_].push_back(&object);
        for (const auto& child : object.children_) self(self, *child);
    };
    std::vector<Scene*> scenes = World::current().liveScenes();
    addOnce(scenes, &underWay);
    for (Scene* scene : scenes)
        for (const auto& root : scene->roots) add(add, *root);
}

Object* SceneBuilder::nearest(std::string_view path, std::string_view wantedClass, int line) {
    const std::size_t slash = path.find('/');
    const auto named = byName_.find(path.substr(0, slash));
    if (named == byName_.end()) return nullptr;
    Object *best = nullptr, *rival = nullptr;
    std::pair<int, int> closest;
    for (Object* candidate : named->second) {
        Object* target = slash == path.npos ? candidate : candidate->find(path.substr(slash + 1)).get();
        if (!target || (wantedClass != "Object" && !componentOf(*target, wantedClass))) continue;
        // One's own scene comes before the scenes that stay, and what lies open before what lies deep in something else.
        const std::pair nearness{2 * sharedDepth(object_, target) + (target->scene() == object_->scene()), -depthOf(target)};
        if (best && nearness < closest) continue;
        rival = best && nearness == closest ? target : nullptr;
        if (rival) continue;
        best = target;
        closest = nearness;
    }
    if (rival && rival->scene() == object_->scene()) problem(line, "\"" + std::string(path) + "\" may mean " + best->path() + " or " + rival->path() + ": write the parent before it");
    return best;
}

// A town calls its managers hundreds of times. While fields are filled no component comes or goes, so one look for each is enough.
Ref<Component> SceneBuilder::firstOfClass(std::string_view name) {
    const auto [known, isNew] = byClass_.try_emplace(std::string(name));
    if (!isNew) return known->second;
    for (Scene* scene : World::current().liveScenes())
        for (const auto& root : scene->roots)
            for (Ref<Component> component : root->allBelow<Component>())
                if (isOfClass(*component, name)) return known->second = component;
    return nullptr;
}

Ref<Entity> SceneBuilder::resolve(std::string_view name, std::string_view wantedClass, int line) {
    const auto wanted = [&](Object* object) -> Ref<Entity> {
        if (!object) return nullptr;
        if (wantedClass == "Object" || wantedClass == "Entity") return object;
        return componentOf(*object, wantedClass);
    };
    if (name == "self") return wanted(object_);
    if (name == "parent") return wanted(object_->parent());
    if (inTemplate_) {
        for (const auto& [templateName, object] : standIns_)
            if (templateName == name && object_->isBelow(*object))
                if (Ref<Entity> found = wanted(object)) return found;
        for (Object* up = object_; up; up = up->parent()) {
            if (up->name() == name)
                if (Ref<Entity> found = wanted(up)) return found;
            const Ref<Object> below = namedBelow(*up, name);
            if (Ref<Entity> found = wanted(below.get())) return found;
        }
    } else {
        if (Object* found = nearest(name, wantedClass, line)) return wanted(found);
        if (name == wantedClass)
            if (const Ref<Component> manager = firstOfClass(name)) return manager;
    }
    return wanted(TemplateLibrary::find(name).get());
}

// `namesakes = true`: every reference that is still empty takes what has its name below this object. Whoever owns a screen
// with hundreds of widgets need not list them.
void SceneBuilder::fillNamesakes(Component& component) {
    std::unordered_map<std::string_view, std::vector<Object*>> below;
    const auto add = [&](auto& self, Object& object) -> void {
        for (const auto& child : object.children_) {
            below[child->name()].push_back(child.get());
            self(self, *child);
        }
    };
    add(add, *object_);
    for (const FieldInfo& field : component.classInfo().fields) {
        if (field.type->kind != Kind::Ref) continue;
        Handle& value = *reinterpret_cast<Handle*>(static_cast<char*>(dynamic_cast<void*>(&component)) + field.offset);
        if (Ref<Entity>::fromHandle(value)) continue;
        for (Object* one : below[field.name]) {
            Entity* found = field.type->name == "Object" ? static_cast<Entity*>(one) : componentOf(*one, field.type->name);
            if (!found) continue;
            value = Ref<Entity>(found).handle();
            break;
        }
    }
}

}  // namespace engine
