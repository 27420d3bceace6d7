// What a data file says about the fields of components and records.
#include "engine/data/scene_builder.h"

#include "engine/data/template_library.h"
#include "engine/reflection/class_info.h"
#include "engine/sound/sound_assets.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <limits>
#include <unordered_set>

namespace engine {
namespace {

using Form = DataValue::Form;

// A quoted text is marked as such, so a message can tell the text "5" from a bare 5.
std::string describe(const DataValue& data) {
    switch (data.form) {
        case Form::List: return "a list";
        case Form::Record: return "a record";
        case Form::Text: return "the text \"" + data.text + "\"";
        default: return "\"" + data.text + "\"";
    }
}

// Overloads are told apart by the name and by whether the call brings a constant: Menu.Show("map")
// matches a Show with a parameter, Menu.Show one without. The constant's type plays no part in the
// choice; argumentFor looks at it later.
const MethodInfo* methodFor(const ClassInfo& info, std::string_view name, const DataValue& call) {
    for (const MethodInfo& candidate : info.methods)
        if (candidate.name == name && (candidate.parameter != nullptr) == !call.items.empty()) return &candidate;
    return nullptr;
}

// The first component of an object that can be called so; `found` becomes that component.
const MethodInfo* methodOf(Ref<Entity>& found, std::string_view name, const DataValue& call) {
    auto* object = dynamic_cast<Object*>(found.get());
    // Whatever isn't an Object is taken for a Component without a check, so `found` must not be
    // empty here. addCall sees to that.
    if (!object) return methodFor(static_cast<Component&>(*found).classInfo(), name, call);
    for (const auto& component : object->components())
        if (const MethodInfo* method = methodFor(component->classInfo(), name, call)) {
            found = component.get();
            return method;
        }
    return nullptr;
}

// Just the bare word counts. A quoted "none" is a text and is looked up like any other name.
bool isNone(const DataValue& data) { return data.form == Form::Word && data.text == "none"; }

// The setters return what the field wanted instead, or nothing when all is well.

template <class T> std::string setWhole(void* value, const DataValue& data) {
    // The limit comes from min because its size is a power of two, which a double holds exactly,
    // while the max of a 64-bit long would be rounded up. For a 32-bit int, 2147483647 passes and
    // 2147483648 doesn't; nor does -2147483648, since both signs share the limit. The cast below
    // is undefined outside the range.
    const bool fits = std::abs(data.number) < -static_cast<double>(std::numeric_limits<T>::min());
    if (data.form != Form::Number || data.number != std::floor(data.number) || !fits) return "a whole number";
    *static_cast<T*>(value) = static_cast<T>(data.number);
    return "";
}

// The range is checked before the cast, as a double too large for a float has no defined result:
// 1e39 is refused for a float and taken for a double.
template <class T> std::string setNumber(void* value, const DataValue& data) {
    if (data.form != Form::Number || std::abs(data.number) > std::numeric_limits<T>::max()) return "a number";
    *static_cast<T*>(value) = static_cast<T>(data.number);
    return "";
}

std::string setPlace(float* value, std::size_t parts, const DataValue& data) {
    // all_of is true for an empty list, so it's the size check below that refuses [ ].
    const bool numbers = std::ranges::all_of(data.items, [](const DataValue& item) { return item.form == Form::Number; });
    if (data.form != Form::List || !numbers || data.items.size() < 2 || data.items.size() > parts) return parts == 2 ? "[x, y]" : "[x, y, z]";
    // A Vec3 may be given two numbers: [4, 7] writes x and y and leaves z as it was.
    for (std::size_t i = 0; i < data.items.size(); ++i) value[i] = static_cast<float>(data.items[i].number);
    return "";
}

// Enumerators are compared one by one, and the names passed on the way are gathered for the
// message. A match returns at once; without one, the list of names is complete.
std::string setEnumerator(const TypeInfo& type, void* value, const DataValue& data) {
    std::string known;
    if (const EnumInfo* info = findEnum(type.name))
        for (const auto& enumerator : info->enumerators) {
            // The enum's own type isn't known here, so the value is copied as raw bytes, as many
            // as the type has.
            if (data.form == Form::Word && enumerator.name == data.text) return std::memcpy(value, &enumerator.value, type.size), "";
            known += (known.empty() ? "" : ", ") + std::string(enumerator.name);
        }
    return "one of " + known;
}

template <class Asset> std::string setAsset(void* value, const DataValue& data, const char* wanted) {
    Asset& asset = *static_cast<Asset*>(value);
    // The field is overwritten before the result is known, so a name that isn't found doesn't
    // leave the former asset in place.
    asset = isNone(data) ? Asset{} : Asset::named(data.text);
    return asset || isNone(data) ? "" : wanted;
}

// One name stands for all sounds that are numbered after it.
std::string setVariants(std::vector<Sound>& sounds, const DataValue& data) {
    // This replaces the whole list. When no sound matches, the field is left empty and the problem
    // is reported.
    sounds = variantsOf(data.text);
    return sounds.empty() ? "sounds that exist" : "";
}

// Whatever can be set without a look at other objects.
std::string setPlain(const TypeInfo& type, void* value, const DataValue& data) {
    switch (type.kind) {
        case Kind::Bool:
            if (data.text != "true" && data.text != "false") return "true or false";
            *static_cast<bool*>(value) = data.text == "true";
            return "";
        case Kind::Int: return setWhole<int>(value, data);
        case Kind::Long: return setWhole<long>(value, data);
        case Kind::Float: return setNumber<float>(value, data);
        case Kind::Double: return setNumber<double>(value, data);
        case Kind::Text:
            if (data.form != Form::Text && data.form != Form::Word && data.form != Form::Number) return "a text";
            *static_cast<std::string*>(value) = data.text;
            return "";
        case Kind::Vec2: return setPlace(static_cast<float*>(value), 2, data);
        case Kind::Vec3: return setPlace(static_cast<float*>(value), 3, data);
        case Kind::Color: {
            // An unreadable colour leaves the field untouched.
            const std::optional<Color> color = colorOf(data);
            if (!color) return "a colour like #a0522d or #a0522d80";
            *static_cast<Color*>(value) = *color;
            return "";
        }
        case Kind::Enum: return setEnumerator(type, value, data);
        case Kind::Sprite: return setAsset<Sprite>(value, data, "a picture that exists");
        case Kind::Sound: return setAsset<Sound>(value, data, "a sound that exists");
        default: return "something else";   // fillValue has taken all others
    }
}

}  // namespace

// Works on a tree whose objects stand already. The template's lines go first, then the object's
// own components, then its children, so whatever is written nearer to the object wins over its
// template. A += line extends the list that the template's lines have just set.
void SceneBuilder::fill(Object& object, const DataObject& data, bool withTemplates) {
    // A template on top of another repeats its lines, so that inner names mean the new tree's objects.
    // Its own name in those lines means the new object, whatever that is called.
    if (withTemplates && !data.use.empty())
        if (const DataObject* base = TemplateLibrary::data(data.use)) {
            // resolve searches these pairs while the template's lines are filled. The entry is
            // taken off right after, so that the object's own lines don't see it.
            standIns_.emplace_back(data.use, &object);
            fill(object, *base, true);
            standIns_.pop_back();
        }
    for (std::size_t i = 0; i < data.components.size(); ++i) {
        // Filling the template above has left object_ empty, so it's set again here. resolve needs
        // it for "self", "parent" and nearness.
        object_ = &object;
        Component* const component = componentFor(object, data, i);
        if (!component) continue;
        std::unordered_set<std::string_view> set;
        for (const DataField& field : data.components[i].fields) {
            // A repeated field is reported but still filled, so the last line wins. Lines with +=
            // may repeat, yet a plain = after one of them counts as a second setting.
            if (!set.insert(field.name).second && !field.append) problem(field.line, data.components[i].name + "." + field.name + " is set twice");
            fillField(*component, field);
        }
    }
    // Children come last because each nested fill moves object_ away from this object.
    for (std::size_t i = 0; i < data.children.size(); ++i)
        if (Object* child = childFor(object, data, i)) fill(*child, data.children[i], withTemplates);
    object_ = nullptr;
}

void SceneBuilder::fillField(Component& component, const DataField& field) {
    // This is caught before the lookup, so it needs no field of that name. Only references that
    // are still empty get filled: those set by earlier lines stay, and later lines can replace
    // what was found.
    if (field.name == "namesakes") return fillNamesakes(component);
    const TypeInfo* type = nullptr;
    // Field offsets count from the start of the whole object. The cast to void* leads there,
    // whichever base class the reference is to.
    void* value = inner(component.classInfo(), dynamic_cast<void*>(&component), field.name, type);
    const std::string name = std::string(component.classInfo().name) + "." + field.name;
    if (!value) return problem(field.line, name + ": there is no such field");
    if (!field.append) return fillValue(*type, value, field.value, name);
    if (type->kind != Kind::List || field.value.form != DataValue::Form::List) return problem(field.line, name + ": += adds a list to a list");
    // The new items go behind the old ones: with 2 present and 3 added, the list grows to 5 and
    // the items land at 2, 3 and 4.
    const std::size_t before = type->count(value);
    type->resize(value, before + field.value.items.size());
    for (std::size_t i = 0; i < field.value.items.size(); ++i) fillValue(*type->element, type->at(value, before + i), field.value.items[i], name);
}

// Follows "MyUnitData.Origin_HP" into records; a shared one that is missing is made.
void* SceneBuilder::inner(const ClassInfo& info, void* owner, std::string_view path, const TypeInfo*& type) {
    // Cuts off the part before the first dot and calls itself with the rest. Without a dot, substr
    // takes the whole path, and the field itself is the answer.
    const std::size_t dot = path.find('.');
    const FieldInfo* field = info.field(path.substr(0, dot));
    if (!field) return nullptr;
    void* value = static_cast<char*>(owner) + field->offset;
    // `type` follows each step and may be set even when the result is null, so callers must look
    // at the pointer first.
    type = field->type;
    if (dot == path.npos) return value;
    const ClassInfo* record = findClass(type->name);
    if (!record) return nullptr;
    if (type->kind == Kind::Record) return inner(*record, value, path.substr(dot + 1), type);
    if (type->kind != Kind::Shared || !record->createRecord) return nullptr;
    // The record is made during the lookup and stays even if the rest of the path names no field.
    // The field holds on to it, which keeps the raw pointer passed below valid.
    if (!type->getShared(value)) type->setShared(value, record->createRecord());
    return inner(*record, type->getShared(value).get(), path.substr(dot + 1), type);
}

// Every value goes through here, from a plain field down to the items of nested lists and records.
// The setters only say what they wanted; `check` makes that a problem with the line, the full name
// and what was written instead.
void SceneBuilder::fillValue(const TypeInfo& type, void* value, const DataValue& data, const std::string& name) {
    const auto check = [&](const std::string& wanted) {
        if (!wanted.empty()) problem(data.line, name + " wants " + wanted + ", not " + describe(data));
    };
    switch (type.kind) {
        case Kind::Ref: return check(fillRef(type, *static_cast<Handle*>(value), data));
        case Kind::List:
            // A list of sounds may be written as one bare word, which stands for all its variants.
            // The word none is kept out, so the next line refuses it as not being a list.
            if (type.element->kind == Kind::Sound && data.form == Form::Word && !isNone(data)) return check(setVariants(*static_cast<std::vector<Sound>*>(value), data));
            if (data.form != Form::List) return check("a list in [ ]");
            // Emptying the list first drops the old elements. Otherwise a record in the list would
            // keep fields that a template's lines had set and these lines don't mention.
            type.resize(value, 0);
            type.resize(value, data.items.size());
            for (std::size_t i = 0; i < data.items.size(); ++i) fillValue(*type.element, type.at(value, i), data.items[i], name + "[" + std::to_string(i) + "]");
            return;
        case Kind::Shared: case Kind::Record: {
            const ClassInfo* info = findClass(type.name);
            if (data.form != Form::Record || !info) return check("a record {field = value, ...}");
            if (type.kind == Kind::Record) return fillRecord(*info, value, data, name);
            // A record that exists already is filled further, not replaced, so fields set earlier
            // remain unless they are named again.
            if (!type.getShared(value)) type.setShared(value, info->createRecord());
            return fillRecord(*info, type.getShared(value).get(), data, name);
        }
        case Kind::Events: return fillEvents(*static_cast<EventList*>(value), data, name);
        case Kind::Routine: case Kind::Opaque: return problem(data.line, name + " can't be set by data");
        default: return check(setPlain(type, value, data));
    }
}

// The reference is written only on success or for none; a name that leads nowhere leaves the old
// one.
std::string SceneBuilder::fillRef(const TypeInfo& type, Handle& value, const DataValue& data) {
    if (isNone(data)) return value = {}, "";
    // Numbers are let through because an object's name may consist of digits.
    if (data.form != Form::Word && data.form != Form::Text && data.form != Form::Number) return "the name of a " + std::string(type.name);
    Ref<Entity> found;
    // A quoted text is first offered to the classes that can be written in place. For other
    // classes it is an ordinary name, and so goes on to resolve.
    if (data.form == Form::Text) found = TemplateLibrary::writtenInPlace(type.name, data.text);
    if (!found) found = resolve(data.text, type.name, data.line);
    if (!found) return "the name of a " + std::string(type.name) + " that exists";
    value = found.handle();
    return "";
}

// Sets just the fields that are named; the rest keep their values. A name may be a dotted path,
// which inner follows from this record.
void SceneBuilder::fillRecord(const ClassInfo& info, void* record, const DataValue& data, const std::string& name) {
    std::unordered_set<std::string_view> set;
    for (const auto& [path, inside] : data.fields) {
        // Paths are compared as written, so a.b and a = {b = ...} don't count as the same. A
        // repeated path is reported and then filled again.
        if (!set.insert(path).second) problem(inside.line, name + "." + path + " is set twice");
        const TypeInfo* type = nullptr;
        void* value = inner(info, record, path, type);
        if (value) fillValue(*type, value, inside, name + "." + path);
        else problem(inside.line, name + "." + path + ": " + std::string(info.name) + " has no such field");
    }
}

// One call or a list of them: Door.Open, Menu.Show("map"), Lamp.off
void SceneBuilder::fillEvents(EventList& events, const DataValue& data, const std::string& name) {
    // Calls set by a template's lines are replaced, not extended. += can't add to them either,
    // since fillField takes it for lists alone.
    events.clear();
    if (data.form != Form::List) return addCall(events, data, name);
    for (const DataValue& call : data.items) addCall(events, call, name);
}

void SceneBuilder::addCall(EventList& events, const DataValue& call, const std::string& name) {
    // The last dot parts target and method, because the target may hold dots itself: A.B.Open
    // calls Open on A.B.
    const std::size_t dot = call.text.rfind('.');
    if (dot == call.text.npos) return problem(call.line, name + " wants calls like Door.Open, not " + describe(call));
    const std::string target = call.text.substr(0, dot), method = call.text.substr(dot + 1);

    // Objects come first, so an object that bears a class's name hides the manager.
    Ref<Entity> found = resolve(target, "Object", call.line);
    if (!found) found = resolve(target, target, call.line);   // a manager by its class
    // Inside a template the manager may not be there yet. Its class is enough to check the method
    // now.
    const ClassInfo* const absentManager = found || !inTemplate_ ? nullptr : findClass(target);   // looked for when the event happens
    if (!found && !absentManager) return problem(call.line, name + ": there is no \"" + target + "\" to call " + method + " on");
    // These two belong to the object itself and are settled before any component is asked.
    if (dynamic_cast<Object*>(found.get()) && (method == "on" || method == "off")) return events.add({found, method, {}});

    // methodOf also turns `found` from the object into the component that has the method, and the
    // event below must refer to that one.
    const MethodInfo* chosen = absentManager ? methodFor(*absentManager, method, call) : methodOf(found, method, call);
    if (!chosen) return problem(call.line, name + ": \"" + target + "\" has no method " + method + (call.items.empty() ? " without a constant" : " that takes a constant"));
    // For an absent manager `found` is empty, so the event keeps the whole text, class and method,
    // to find it by. Of the constants only the first is used.
    events.add({found, absentManager ? call.text : method, chosen->parameter ? argumentFor(*chosen->parameter, call.items[0], name) : Value{}});
}

// Builds the constant in a local variable of the parameter's type and fills it like a field, so
// the same checks and messages apply.
Value SceneBuilder::argumentFor(const TypeInfo& type, const DataValue& data, const std::string& name) {
    // T must be the very type that fillValue writes for this kind, since it gets no more than a
    // void*. An int passed for Kind::Double would have 8 bytes written over its 4.
    const auto filled = [&]<class T>(T value) {
        fillValue(type, &value, data, name);
        return value;
    };
    switch (type.kind) {
        case Kind::Bool: return filled(false);
        // An enum is written into the low bytes of a zeroed int, so it must not be wider than
        // that.
        case Kind::Int: case Kind::Enum: return filled(0);
        case Kind::Float: return filled(0.f);
        case Kind::Double: return filled(0.0);
        case Kind::Sprite: return filled(Sprite{});
        case Kind::Sound: return filled(Sound{});
        case Kind::Ref: return filled(Ref<Entity>{});
        // Other kinds hand over the text as it was written, without a check against the parameter.
        default: return data.text;
    }
}

}  // namespace engine
