#include "engine/core/events.h"

#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/core/world.h"
#include "engine/reflection/class_info.h"

#include <unordered_map>

namespace engine {
namespace {

// A method that takes something is meant when there is something to hand over, else the one that takes nothing.
const MethodInfo* pick(const ClassInfo& info, std::string_view name, bool hasArgument) {
    const MethodInfo* second = nullptr;
    for (const MethodInfo& method : info.methods) {
        if (method.name != name) continue;
        if ((method.parameter != nullptr) == hasArgument) return &method;
        if (!second) second = &method;
    }
    return second;
}

bool callOn(Component& component, std::string_view name, const Value& argument) {
    const MethodInfo* method = pick(component.classInfo(), name, !argument.empty());
    if (!method) return false;
    guarded(component, name, [&] { method->call(static_cast<char*>(dynamic_cast<void*>(&component)) + method->offset, argument); });
    return true;
}

// "GameManager.PauseGame": templates name managers by their class, since they are written before any manager lives.
Ref<Entity> findManager(std::string_view name) {
    static std::unordered_map<std::string, Ref<Component>> known;
    Ref<Component>& found = known[std::string(name)];
    if (found) return found;
    for (Scene* scene : World::current().liveScenes())
        for (const auto& root : scene->roots)
            for (Ref<Component> component : root->allBelow<Component>())
                if (component->classInfo().derivesFrom(name)) return found = component;
    return nullptr;
}

}  // namespace

bool callMethod(Ref<Entity> target, std::string_view method, const Value& argument) {
    if (auto* component = dynamic_cast<Component*>(target.get())) return callOn(*component, method, argument);
    if (const std::size_t dot = method.find('.'); !target && dot != method.npos) {
        const Ref<Entity> manager = findManager(method.substr(0, dot));
        return manager && callMethod(manager, method.substr(dot + 1), argument);
    }
    auto* object = dynamic_cast<Object*>(target.get());
    if (!object) return false;
    if (method == "on" || method == "off") {
        object->setOn(method == "on");
        return true;
    }
    bool called = false;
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
            logError("an event found nothing to call for \"" + call.method + "\": its target is gone or has no such method");
}

}  // namespace engine
