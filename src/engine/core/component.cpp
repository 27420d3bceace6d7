/*
 * Keeps the working state of a component in step with its own switch, its removal mark and the
 * activity of its object. setOn() and the object's switchActive() both lead to refreshWorking(),
 * which tells the world first and then runs the hook, and does neither when the state stays the
 * same.
 */
#include "engine/core/component.h"

#include "engine/core/object.h"
#include "engine/core/routines.h"
#include "engine/core/world.h"
#include "engine/reflection/class_info.h"

#include <stdexcept>

namespace engine {

// The object, the working state and the places in the world's lists keep their defaults, so a copy
// starts detached and idle.
Component::Component(const Component& original) : Entity(original), classInfo_(original.classInfo_), on_(original.on_) {}

Component::~Component() {
    if (firstRoutine_) Routines::current().stopAllOf(*this);
}

void Component::setOn(bool on) {
    if (on_ == on) return;
    on_ = on;
    refreshWorking();
}

void Component::refreshWorking() {
    const bool works = on_ && !removed_ && object_ && object_->isActive();
    if (works == working_) return;
    // Set before the hook runs, so that a nested call from inside it compares with the new state.
    working_ = works;
    if (works) {
        World::current().hasStartedWorking(*this);
        guarded(*this, "activation", [this] { onActivate(); });
    } else {
        World::current().hasStoppedWorking(*this);
        guarded(*this, "deactivation", [this] { onDeactivate(); });
    }
}

void Component::remove() {
    if (removed_) return;
    stopRoutines();
    removed_ = true;
    World::current().willBeRemoved(*this);
}

void Component::stopRoutines() { Routines::current().stopAllOf(*this); }

const std::string& Component::name() const { return object_->name(); }
Vec3 Component::position() const { return object_->position(); }

const ClassInfo& componentClass(std::string_view name) {
    const ClassInfo* info = findClass(detail::withoutNamespace(name));
    if (!info || !info->createComponent) throw std::runtime_error("there is no component class \"" + std::string(name) + "\"");
    return *info;
}

}  // namespace engine
