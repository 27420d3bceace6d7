/*
 * Keeps the tables that Announce objects hand over and answers lookups by name. Announcing just
 * stores an address, so a table must live as long as lookups go on. A class gets its full lists of
 * fields and methods at the next findClass or allClasses, which first complete whatever classes
 * were announced since the last such call.
 */
#include "engine/reflection/class_info.h"

#include <algorithm>
#include <unordered_map>

namespace engine {
namespace {

struct Registry {
    std::vector<const ClassInfo*> classes;
    std::unordered_map<std::string_view, const ClassInfo*> classByName;
    std::unordered_map<std::string_view, const EnumInfo*> enumByName;
    std::size_t completed = 0;
};

// Built at the first call, so an Announce that runs during static initialisation finds it ready,
// whatever the order of the source files.
Registry& registry() {
    static Registry r;
    return r;
}

// A class begins with what its bases bring, in their order; its own methods hide theirs.
void complete(const ClassInfo& info) {
    // A base completed by recursion is met again by the loop in completedRegistry; its filled
    // lists keep it from getting everything twice.
    if (!info.fields.empty() || !info.methods.empty()) return;
    info.methods.assign(info.ownMethods.begin(), info.ownMethods.end());
    for (const BaseInfo& base : info.bases) {
        const auto found = registry().classByName.find(base.name);
        // A base not announced by now is skipped for good, so lookups must wait until all tables
        // are in.
        if (found == registry().classByName.end()) continue;
        complete(*found->second);
        for (FieldInfo field : found->second->fields) {
            // A field at 8 in a base that lies at 16 is at 24 here.
            field.offset += base.offset;
            info.fields.push_back(field);
        }
        for (MethodInfo method : found->second->methods) {
            const bool hidden = std::ranges::any_of(info.ownMethods, [&](const MethodInfo& own) { return own.name == method.name; });
            if (hidden) continue;
            method.offset += base.offset;
            info.methods.push_back(method);
        }
    }
    info.fields.insert(info.fields.end(), info.ownFields.begin(), info.ownFields.end());
}

const Registry& completedRegistry() {
    Registry& r = registry();
    for (; r.completed < r.classes.size(); ++r.completed) complete(*r.classes[r.completed]);
    return r;
}

}  // namespace

Announce::Announce(const ClassInfo& info) {
    registry().classes.push_back(&info);
    registry().classByName[info.name] = &info;
}

Announce::Announce(const EnumInfo& info) { registry().enumByName[info.name] = &info; }

const ClassInfo* findClass(std::string_view name) {
    const Registry& r = completedRegistry();
    const auto found = r.classByName.find(name);
    return found == r.classByName.end() ? nullptr : found->second;
}

const EnumInfo* findEnum(std::string_view name) {
    const auto found = registry().enumByName.find(name);
    return found == registry().enumByName.end() ? nullptr : found->second;
}

std::span<const ClassInfo* const> allClasses() { return completedRegistry().classes; }

const FieldInfo* ClassInfo::field(std::string_view wanted) const {
    for (const FieldInfo& field : fields)
        if (field.name == wanted) return &field;
    return nullptr;
}

// Own methods stand first in the list, so one that hides a base's is found; between two bases the
// earlier wins.
const MethodInfo* ClassInfo::method(std::string_view wanted) const {
    for (const MethodInfo& method : methods)
        if (method.name == wanted) return &method;
    return nullptr;
}

bool ClassInfo::derivesFrom(std::string_view wanted) const {
    if (name == wanted) return true;
    return std::ranges::any_of(bases, [wanted](const BaseInfo& base) {
        const ClassInfo* info = findClass(base.name);
        return base.name == wanted || (info && info->derivesFrom(wanted));
    });
}

}  // namespace engine
