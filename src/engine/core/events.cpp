/*
 * Runs bound calls by looking up methods by name in the reflected class data. invoke() passes each
 * call to callMethod(), which sends it to a component, to an object and its components, or,
 * without a target, to a manager found by class name. A call that finds nothing is logged together
 * with the place of the list, and the ones after it still get their turn.
 */
#include "engine/core/events.h"

#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/core/world.h"
#include "engine/reflection/class_info.h"

#include <optional>
#include <unordered_map>
#include <unordered_set>

namespace engine {
namespace {

// A method that takes something is meant when there is something to hand over, else the one that takes nothing.
const MethodInfo* pick(const ClassInfo& info, std::string_view name, bool hasArgument) {
    // Of Open() and Open(int), an argument selects the second and an empty value the first. Where
    // just the other form exists, the first of that name is taken.
    const MethodInfo* second = nullptr;
    for (const MethodInfo& method : info.methods) {
        if (method.name != name) continue;
        if ((method.parameter != nullptr) == hasArgument) return &method;
        if (!second) second = &method;
    }
    return second;
}

// True means that a method was found; what it returned or whether it achieved anything isn't
// reported.
bool callOn(Component& component, std::string_view name, const Value& argument) {
    const MethodInfo* method = pick(component.classInfo(), name, !argument.empty());
    if (!method) return false;
    // The cast to void* yields the start of the complete object, from which the offset is counted.
    // The Component part may lie elsewhere in a class with several bases.
    guarded(component, name, [&] { method->call(static_cast<char*>(dynamic_cast<void*>(&component)) + method->offset, argument); });
    return true;
}

// "GameManager.PauseGame": templates name managers by their class, since they are written before any manager lives.
Ref<Entity> findManager(std::string_view name) {
    static std::unordered_map<std::string, Ref<Component>> known;
    Ref<Component>& found = known[std::string(name)];
    // An entry that is empty, because an earlier search failed or the manager is gone, is searched
    // again. The reference into the map stays valid, as unordered_map doesn't move its elements.
    if (found) return found;
    for (Scene* scene : World::current().liveScenes())
        for (const auto& root : scene->roots)
            for (Ref<Component> component : root->allBelow<Component>())
                if (component->classInfo().derivesFrom(name)) return found = component;
    return nullptr;
}

// Whose list it is, for whoever has to mend it: everything that lives is searched, so only ask when something went wrong.
class OwnerSearch {
public:
    explicit OwnerSearch(const EventList& list) : list_(&list) {}

    std::string name() {
        for (Scene* scene : World::current().liveScenes())
            for (const auto& root : scene->roots)
                for (Ref<Component> component : root->allBelow<Component>())
                    if (const std::string field = fieldOf(component->classInfo(), dynamic_cast<void*>(component.get())); !field.empty())
                        return component->object().path() + " (" + std::string(component->classInfo().name) + field + "): ";
        return "";
    }

private:
    // The path grows from the inside out, each level putting its own step in front: ".onClick"
    // becomes "[2].onClick" and then ".pages[2].onClick".
    std::string fieldOf(const ClassInfo& info, void* owner) {
        for (const FieldInfo& field : info.fields)
            if (const auto found = within(*field.type, static_cast<char*>(owner) + field.offset)) return "." + std::string(field.name) + *found;
        return "";
    }

    // The way from this value to the list, none when it isn't in there.
    std::optional<std::string> within(const TypeInfo& type, void* value) {
        // Compared by address, so that another list with equal calls isn't mistaken for this one.
        if (type.kind == Kind::Events && value == list_) return "";
        if (type.kind == Kind::List)
            for (std::size_t i = 0, count = type.count(value); i < count; ++i)
                if (const auto found = within(*type.element, type.at(value, i))) return "[" + std::to_string(i) + "]" + *found;
        if (type.kind != Kind::Record && type.kind != Kind::Shared) return std::nullopt;
        void* const record = type.kind == Kind::Record ? value : type.getShared(value).get();
        const ClassInfo* const info = findClass(type.name);
        // Embedded records and lists come to an end by themselves, but shared records can form a
        // ring, so those are entered once per search.
        if (!record || !info || (type.kind == Kind::Shared && !seen_.insert(record).second)) return std::nullopt;
        const std::string field = fieldOf(*info, record);
        // fieldOf() reports a miss as an empty string. Here that has to become nullopt, since an
        // empty string from within() says that the value itself is the list.
        return field.empty() ? std::nullopt : std::optional(field);
    }

    const EventList* list_;
    std::unordered_set<const void*> seen_;   // records may hold one another
};

}  // namespace

bool callMethod(Ref<Entity> target, std::string_view method, const Value& argument) {
    if (auto* component = dynamic_cast<Component*>(target.get())) return callOn(*component, method, argument);
    // The first dot splits the name. What is found is a component, so the second round ends in
    // callOn() with the whole remainder as the method name.
    if (const std::size_t dot = method.find('.'); !target && dot != method.npos) {
        const Ref<Entity> manager = findManager(method.substr(0, dot));
        return manager && callMethod(manager, method.substr(dot + 1), argument);
    }
    auto* object = dynamic_cast<Object*>(target.get());
    if (!object) return false;
    // Decided before the components are asked, so a component's own method called "on" or "off"
    // can't be reached through its object, just with the component as the target.
    if (method == "on" || method == "off") {
        object->setOn(method == "on");
        return true;
    }
    bool called = false;
    // One component's method may destroy another, hence the test before each turn. One hit is
    // enough for true, yet the others are called too.
    for (Ref<Component> component : object->all<Component>())
        if (component) called |= callOn(*component, method, argument);
    return called;
}

EventList::EventList() = default;
EventList::EventList(const EventList&) = default;
EventList::EventList(EventList&&) noexcept = default;
EventList& EventList::operator=(const EventList&) = default;
EventList& EventList::operator=(EventList&&) noexcept = default;
EventList::~EventList() = default;

void EventList::add(EventCall call) { calls_.push_back(std::move(call)); }
void EventList::clear() { calls_.clear(); }

void EventList::invoke() const {
    const std::vector<EventCall> calls = calls_;   // the list itself may change while it runs
    for (const EventCall& call : calls)
        if (!callMethod(call.target, call.method, call.argument))
            logError(OwnerSearch(*this).name() + "an event found nothing to call for \"" + call.method + "\": its target is gone or has no such method");
}

}  // namespace engine
