// Components and behaviours. Override the hooks you need; the layer calls only those that a class overrides.
#pragma once
#include "engine/core/math.h"
#include "engine/core/ref.h"
#include "engine/core/routine.h"

#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Collider;
class Object;
struct ClassInfo;

// What a behaviour's contact hooks learn.
struct Contact {
    Ref<Collider> own, other;
    Vec2 point;
    float speed = 0;   // how fast they met
};

class Component : public Entity {
public:
    Component() = default;
    Component(const Component& original);
    Component& operator=(const Component&) = delete;
    ~Component() override;

    Object& object() const { return *object_; }
    const ClassInfo& classInfo() const { return *classInfo_; }

    bool isOn() const { return on_; }                 // its own switch
    bool isWorking() const { return working_; }       // switched on, on an active object
    void setOn(bool on);
    void remove();                                    // takes this component off its object, at the end of the frame
    bool isRemoved() const { return removed_; }

    void stopRoutines();   // those started afterwards live

    // shortcuts to the object
    const std::string& name() const;
    Vec3 position() const;
    template <class T> Ref<T> get() const;

    virtual void onActivate() {}     // each time the object becomes active, at once, inside the call
    virtual void onDeactivate() {}
    virtual void onDestroy() {}

private:
    friend class Object;
    friend class World;
    friend class HookList;
    friend class Copying;
    friend class SceneBuilder;
    friend class Routines;

    void refreshWorking();

    Object* object_ = nullptr;
    const ClassInfo* classInfo_ = nullptr;
    detail::RoutineState* firstRoutine_ = nullptr;
    int framePlace_ = -1, fixedStepPlace_ = -1;   // in the world's lists of hooks
    bool on_ = true, working_ = false, removed_ = false, started_ = false;
};

class Behaviour : public Component {
public:
    virtual void onStart() {}         // once, before its first frame
    virtual void onFrame() {}
    virtual void onFixedStep() {}     // every 0.02 s of game time, before the physics
    virtual void onContactBegin(const Contact&) {}
    virtual void onContactEnd(const Contact&) {}
    virtual void onTriggerEnter(Ref<Collider> /*other*/) {}
    virtual void onTriggerLeave(Ref<Collider> /*other*/) {}
    virtual void onVisible() {}       // a sprite on this object came into the camera's view
    virtual void onInvisible() {}
};

const ClassInfo& componentClass(std::string_view name);   // throws when no such class is known
template <class T> const ClassInfo& componentClass() {
    static const ClassInfo& info = componentClass(detail::typeName<T>());
    return info;
}

}  // namespace engine
