#include "engine/data/scene_builder.h"

#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/data/template_library.h"
#include "engine/physics/layers.h"
#include "engine/reflection/class_info.h"
#include "engine/sound/sound_assets.h"

#include <algorithm>
#include <cstring>
#include <cmath>
#include <filesystem>
#include <limits>

namespace engine {
namespace {

namespace fs = std::filesystem;

fs::path sceneFile(std::string_view name) { return fs::path(contentFolder()) / "scenes" / (std::string(name) + ".txt"); }

std::string describe(const DataValue& data) {
    switch (data.form) {
        case DataValue::Form::List: return "a list";
        case DataValue::Form::Record: return "a record";
        case DataValue::Form::Text: return "the text \"" + data.text + "\"";
        default: return "\"" + data.text + "\"";
    }
}

bool isOfClass(const Component& component, std::string_view wanted) {
    return wanted == "Component" || wanted == "Entity" || component.classInfo().derivesFrom(wanted);
}

Component* componentOf(const Object& object, std::string_view wanted) {
    for (const auto& component : object.components())
        if (isOfClass(*component, wanted)) return component.get();
    return nullptr;
}

// A child's path, or one that begins anywhere below.
Ref<Object> namedBelow(const Object& top, std::string_view path) {
    if (Ref<Object> child = top.find(path)) return child;
    const std::size_t slash = path.find('/');
    const Ref<Object> first = top.findBelow(path.substr(0, slash));
    return first && slash != path.npos ? first->find(path.substr(slash + 1)) : first;
}

const MethodInfo* methodFor(const ClassInfo& info, std::string_view name, const DataValue& call) {
    for (const MethodInfo& candidate : info.methods)
        if (candidate.name == name && (candidate.parameter != nullptr) == !call.items.empty()) return &candidate;
    return nullptr;
}

// The nearer two objects stand in the tree, the higher.
int sharedDepth(const Object* a, const Object* b) {
    int depth = 0;
    for (const Object* up = a; up; up = up->parent()) ++depth;
    for (const Object* up = a; up; up = up->parent(), --depth)
        if (b->isBelow(*up)) return depth;
    return 0;
}

}  // namespace

std::string contentFolder() {
    static const std::string folder = [] {
        if (const char* set = std::getenv("GAME_DATA")) return std::string(set);
        return (fs::canonical("/proc/self/exe").parent_path().parent_path() / "data").string();
    }();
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
    std::sort(names.begin(), names.end());
    return names;
}

std::vector<std::string> SceneBuilder::buildScene(Scene& scene) {
    try {
        return build(scene, readScene(scene.name));
    } catch (const DataError& error) {
        logError(error.what());
        return {error.what()};
    }
}

std::vector<DataDocument> SceneBuilder::readScene(std::string_view name) {
    std::vector<DataDocument> documents{readDocument(sceneFile(name).string())};
    for (const std::string& file : dataFilesBelow(sceneFile(name).replace_extension().string())) documents.push_back(readDocument(file));
    return documents;
}

std::vector<std::string> SceneBuilder::build(Scene& scene, std::span<const DataDocument> documents) {
    struct Root { Object* object; const DataObject* data; const std::string* file; };
    std::vector<Root> roots;
    SceneBuilder builder;
    for (const DataDocument& document : documents) {
        builder.file_ = &document.file;
        // What another file brought and this one names again is changed, as a template's children are.
        const std::size_t others = roots.size();
        for (const DataObject& data : document.objects) {
            const auto known = std::find_if(roots.begin(), roots.begin() + static_cast<std::ptrdiff_t>(others),
                                            [&](const Root& root) { return data.use.empty() && root.data->name == data.name; });
            const bool isNew = known == roots.begin() + static_cast<std::ptrdiff_t>(others);
            Object* object = isNew ? &scene.addRoot(builder.create(data)) : known->object;
            if (!isNew) builder.structure(*object, data);
            roots.push_back({object, &data, &document.file});
        }
    }
    builder.indexScenes(scene);
    for (const Root& root : roots) {
        builder.file_ = root.file;
        builder.fill(*root.object, *root.data, false);
    }
    return std::move(builder.problems_);
}

void SceneBuilder::problem(int line, const std::string& what) {
    const std::string where = object_ ? object_->path() + ": " : "";
    problems_.push_back(*file_ + ":" + std::to_string(line) + ": " + where + what);
    logError(problems_.back());
}

// --- structure: objects and components, without their fields

std::unique_ptr<Object> SceneBuilder::create(const DataObject& data) {
    std::unique_ptr<Object> made;
    if (!data.use.empty()) {
        if (Ref<Object> base = TemplateLibrary::find(data.use)) made = copyDetached(*base);
        else problem(data.line, "there is no template \"" + data.use + "\"");
    }
    if (!made) made = std::make_unique<Object>();
    made->name_ = data.name;
    structure(*made, data);
    return made;
}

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
    for (const DataObject& child : data.children) {
        if (Object* existing = childFor(object, child)) {
            if (!child.use.empty()) problem(child.line, "\"" + child.name + "\" comes with the template already and can't use another");
            structure(*existing, child);
            continue;
        }
        object.adopt(create(child));
    }
}

// A template's child that is named again is changed, not added a second time.
Object* SceneBuilder::childFor(Object& object, const DataObject& data) { return object.find(data.name).get(); }

// The second line with the same component's name means the second such component.
Component* SceneBuilder::componentFor(Object& object, const DataObject& data, std::size_t index) {
    const std::string& name = data.components[index].name;
    auto same = std::count_if(data.components.begin(), data.components.begin() + static_cast<std::ptrdiff_t>(index),
                              [&](const DataComponent& c) { return c.name == name; });
    for (const auto& component : object.components_)
        if (component->classInfo_->name == name && same-- == 0) return component.get();
    return nullptr;
}

// --- fields

void SceneBuilder::fill(Object& object, const DataObject& data, bool withTemplates) {
    // A template on top of another repeats its lines, so that inner names mean the new tree's objects.
    // Its own name in those lines means the new object, whatever that is called.
    if (withTemplates && !data.use.empty())
        if (const DataObject* base = TemplateLibrary::data(data.use)) {
            standIns_.emplace_back(data.use, &object);
            fill(object, *base, true);
            standIns_.pop_back();
        }
    for (std::size_t i = 0; i < data.components.size(); ++i) {
        object_ = &object;
        if (Component* component = componentFor(object, data, i))
            for (const DataField& field : data.components[i].fields) fillField(*component, field);
    }
    // Children of the same name are told apart by their order.
    std::unordered_map<std::string_view, int> seen;
    for (const DataObject& child : data.children) {
        int skip = seen[child.name]++;
        Object* target = childFor(object, child);
        for (const auto& candidate : object.children_)
            if (skip > 0 && candidate->name_ == child.name && candidate.get() != target && --skip == 0) target = candidate.get();
        if (target) fill(*target, child, withTemplates);
    }
    object_ = nullptr;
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

void SceneBuilder::fillField(Component& component, const DataField& field) {
    if (field.name == "namesakes") return fillNamesakes(component);
    const TypeInfo* type = nullptr;
    void* value = inner(component.classInfo(), dynamic_cast<void*>(&component), field.name, type);
    const std::string name = std::string(component.classInfo().name) + "." + field.name;
    if (!value) return problem(field.line, name + ": there is no such field");
    if (!field.append) return fillValue(*type, value, field.value, name);
    if (type->kind != Kind::List || field.value.form != DataValue::Form::List) return problem(field.line, name + ": += adds a list to a list");
    const std::size_t before = type->count(value);
    type->resize(value, before + field.value.items.size());
    for (std::size_t i = 0; i < field.value.items.size(); ++i) fillValue(*type->element, type->at(value, before + i), field.value.items[i], name);
}

// Follows "MyUnitData.Origin_HP" into records; a shared one that is missing is made.
void* SceneBuilder::inner(const ClassInfo& info, void* owner, std::string_view path, const TypeInfo*& type) {
    const std::size_t dot = path.find('.');
    const FieldInfo* field = info.field(path.substr(0, dot));
    if (!field) return nullptr;
    void* value = static_cast<char*>(owner) + field->offset;
    type = field->type;
    if (dot == path.npos) return value;
    const ClassInfo* record = findClass(type->name);
    if (!record) return nullptr;
    if (type->kind == Kind::Record) return inner(*record, value, path.substr(dot + 1), type);
    if (type->kind != Kind::Shared || !record->createRecord) return nullptr;
    if (!type->getShared(value)) type->setShared(value, record->createRecord());
    return inner(*record, type->getShared(value).get(), path.substr(dot + 1), type);
}

void SceneBuilder::fillValue(const TypeInfo& type, void* value, const DataValue& data, const std::string& name) {
    using Form = DataValue::Form;
    const auto wrong = [&](const std::string& expected) { problem(data.line, name + " wants " + expected + ", not " + describe(data)); };
    const bool isNumber = data.form == Form::Number;
    const bool isNone = data.form == Form::Word && data.text == "none";
    switch (type.kind) {
        case Kind::Bool:
            if (data.text != "true" && data.text != "false") return wrong("true or false");
            *static_cast<bool*>(value) = data.text == "true";
            return;
        case Kind::Int:
            if (!isNumber || data.number != std::floor(data.number) || std::abs(data.number) > std::numeric_limits<int>::max()) return wrong("a whole number");
            *static_cast<int*>(value) = static_cast<int>(data.number);
            return;
        case Kind::Long:
            if (!isNumber || data.number != std::floor(data.number)) return wrong("a whole number");
            *static_cast<long*>(value) = static_cast<long>(data.number);
            return;
        case Kind::Float:
            if (!isNumber) return wrong("a number");
            *static_cast<float*>(value) = static_cast<float>(data.number);
            return;
        case Kind::Double:
            if (!isNumber) return wrong("a number");
            *static_cast<double*>(value) = data.number;
            return;
        case Kind::Text:
            if (data.form != Form::Text && data.form != Form::Word && !isNumber) return wrong("a text");
            *static_cast<std::string*>(value) = data.text;
            return;
        case Kind::Vec2: case Kind::Vec3: {
            const std::size_t parts = type.kind == Kind::Vec2 ? 2 : 3;
            const bool numbers = std::all_of(data.items.begin(), data.items.end(), [](const DataValue& i) { return i.form == Form::Number; });
            if (data.form != Form::List || !numbers || data.items.size() < 2 || data.items.size() > parts) return wrong(parts == 2 ? "[x, y]" : "[x, y, z]");
            for (std::size_t i = 0; i < data.items.size(); ++i) static_cast<float*>(value)[i] = static_cast<float>(data.items[i].number);
            return;
        }
        case Kind::Color: {
            const std::optional<Color> color = colorOf(data);
            if (!color) return wrong("a colour like #a0522d or #a0522d80");
            *static_cast<Color*>(value) = *color;
            return;
        }
        case Kind::Enum: {
            const EnumInfo* info = findEnum(type.name);
            if (info && data.form == Form::Word)
                for (const auto& enumerator : info->enumerators)
                    if (enumerator.name == data.text) {
                        std::memcpy(value, &enumerator.value, type.size);
                        return;
                    }
            std::string known;
            if (info) for (const auto& enumerator : info->enumerators) known += (known.empty() ? "" : ", ") + std::string(enumerator.name);
            return wrong("one of " + known);
        }
        case Kind::Sprite:
            *static_cast<Sprite*>(value) = isNone ? Sprite{} : Sprite::named(data.text);
            if (!isNone && !*static_cast<Sprite*>(value)) wrong("a picture that exists");
            return;
        case Kind::Sound:
            *static_cast<Sound*>(value) = isNone ? Sound{} : Sound::named(data.text);
            if (!isNone && !*static_cast<Sound*>(value)) wrong("a sound that exists");
            return;
        case Kind::Ref: {
            if (isNone) { *static_cast<Handle*>(value) = {}; return; }
            if (data.form != Form::Word && data.form != Form::Text && !isNumber) return wrong("the name of a " + std::string(type.name));
            Ref<Entity> found;
            if (data.form == Form::Text) found = TemplateLibrary::writtenInPlace(type.name, data.text);
            if (!found) found = resolve(data.text, type.name);
            if (!found) return wrong("the name of a " + std::string(type.name) + " that exists");
            *static_cast<Handle*>(value) = found.handle();
            return;
        }
        case Kind::List:
            if (type.element->kind == Kind::Sound && data.form == Form::Word && !isNone) {
                auto& sounds = *static_cast<std::vector<Sound>*>(value);
                sounds = variantsOf(data.text);
                return sounds.empty() ? wrong("sounds that exist") : void();
            }
            if (data.form != Form::List) return wrong("a list in [ ]");
            type.resize(value, 0);
            type.resize(value, data.items.size());
            for (std::size_t i = 0; i < data.items.size(); ++i) fillValue(*type.element, type.at(value, i), data.items[i], name + "[" + std::to_string(i) + "]");
            return;
        case Kind::Shared: case Kind::Record: {
            const ClassInfo* info = findClass(type.name);
            if (data.form != Form::Record || !info) return wrong("a record {field = value, ...}");
            if (type.kind == Kind::Record) return fillRecord(*info, value, data, name);
            if (!type.getShared(value)) type.setShared(value, info->createRecord());
            return fillRecord(*info, type.getShared(value).get(), data, name);
        }
        case Kind::Events: return fillEvents(*static_cast<EventList*>(value), data, name);
        case Kind::Routine: case Kind::Opaque: return problem(data.line, name + " can't be set by data");
    }
}

void SceneBuilder::fillRecord(const ClassInfo& info, void* record, const DataValue& data, const std::string& name) {
    for (const auto& [path, inside] : data.fields) {
        const TypeInfo* type = nullptr;
        void* value = inner(info, record, path, type);
        if (value) fillValue(*type, value, inside, name + "." + path);
        else problem(inside.line, name + "." + path + ": " + std::string(info.name) + " has no such field");
    }
}

// One call or a list of them: Door.Open, Menu.Show("map"), Lamp.off
void SceneBuilder::fillEvents(EventList& events, const DataValue& data, const std::string& name) {
    events.clear();
    const std::vector<DataValue> single{data};
    for (const DataValue& call : data.form == DataValue::Form::List ? data.items : single) {
        const std::size_t dot = call.text.rfind('.');
        if (dot == call.text.npos) {
            problem(call.line, name + " wants calls like Door.Open, not " + describe(call));
            continue;
        }
        const std::string target = call.text.substr(0, dot), method = call.text.substr(dot + 1);
        Ref<Entity> found = resolve(target, "Object");
        if (!found) found = resolve(target, target);   // a manager by its class
        if (const ClassInfo* manager = found || !inTemplate_ ? nullptr : findClass(target)) {
            const MethodInfo* chosen = methodFor(*manager, method, call);
            if (chosen) events.add({nullptr, target + "." + method, chosen->parameter ? argumentFor(*chosen->parameter, call.items[0], name) : Value{}});
            else problem(call.line, name + ": " + target + " has no method " + method + (call.items.empty() ? " without a constant" : " that takes a constant"));
            continue;
        }
        if (!found) {
            problem(call.line, name + ": there is no \"" + target + "\" to call " + method + " on");
            continue;
        }
        auto* object = dynamic_cast<Object*>(found.get());
        if (object && (method == "on" || method == "off")) {
            events.add({found, method, {}});
            continue;
        }
        const MethodInfo* chosen = nullptr;
        const auto consider = [&](Component& component) {
            if (chosen) return;
            chosen = methodFor(component.classInfo(), method, call);
            if (chosen) found = &component;
        };
        if (object) for (const auto& component : object->components()) consider(*component);
        else consider(static_cast<Component&>(*found));
        if (!chosen) {
            problem(call.line, name + ": \"" + target + "\" has no method " + method + (call.items.empty() ? " without a constant" : " that takes a constant"));
            continue;
        }
        events.add({found, method, chosen->parameter ? argumentFor(*chosen->parameter, call.items[0], name) : Value{}});
    }
}

Value SceneBuilder::argumentFor(const TypeInfo& type, const DataValue& data, const std::string& name) {
    const auto filled = [&]<class T>(T value) {
        fillValue(type, &value, data, name);
        return value;
    };
    switch (type.kind) {
        case Kind::Bool: return filled(false);
        case Kind::Int: case Kind::Enum: return filled(0);
        case Kind::Float: return filled(0.f);
        case Kind::Double: return filled(0.0);
        case Kind::Sprite: return filled(Sprite{});
        case Kind::Sound: return filled(Sound{});
        case Kind::Ref: return filled(Ref<Entity>{});
        default: return data.text;
    }
}

// --- references: the nearest object of that name that has what is wanted, then the templates

void SceneBuilder::indexScenes(Scene& underWay) {
    const auto add = [this](auto& self, Object& object) -> void {
        byName_[object.name_].push_back(&object);
        for (const auto& child : object.children_) self(self, *child);
    };
    std::vector<Scene*> scenes = World::current().liveScenes();
    addOnce(scenes, &underWay);
    for (Scene* scene : scenes)
        for (const auto& root : scene->roots) add(add, *root);
}

Object* SceneBuilder::nearest(std::string_view path, std::string_view wantedClass, bool& ambiguous) {
    const std::size_t slash = path.find('/');
    const auto named = byName_.find(path.substr(0, slash));
    if (named == byName_.end()) return nullptr;
    Object* best = nullptr;
    int bestDepth = -1;
    for (Object* candidate : named->second) {
        Object* target = slash == path.npos ? candidate : candidate->find(path.substr(slash + 1)).get();
        if (!target || (wantedClass != "Object" && !componentOf(*target, wantedClass))) continue;
        // One's own scene comes before the scenes that stay.
        const int depth = 2 * sharedDepth(object_, target) + (target->scene() == object_->scene());
        ambiguous = depth == bestDepth;
        if (depth > bestDepth) {
            best = target;
            bestDepth = depth;
        }
    }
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

Ref<Entity> SceneBuilder::resolve(std::string_view name, std::string_view wantedClass) {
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
        bool ambiguous = false;
        if (Object* found = nearest(name, wantedClass, ambiguous)) return wanted(found);
        if (name == wantedClass)
            if (const Ref<Component> manager = firstOfClass(name)) return manager;
    }
    return wanted(TemplateLibrary::find(name).get());
}

}  // namespace engine
