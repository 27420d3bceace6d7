/*
 * Keeps the tree of objects and what follows from it: who is active, which components work and
 * where things stand. Activity is pushed down: a switch sets the flags of the whole branch first
 * and then lets the components run their hooks. World placements are pulled up on demand: a change
 * marks the branch stale, and placement() computes it again from the parents. An object is owned
 * by its parent or, as a root, by its scene, and a move hands that ownership over.
 */
#include "engine/core/object.h"

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/physics/physics.h"
#include "engine/reflection/class_info.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine {
namespace {

constexpr float degrees_per_radian = 180 / std::numbers::pi_v<float>;

// Rotations about x and y show a flat figure foreshortened; half a turn about y mirrors it.
Placement placementOf(Vec3 position, Vec3 rotation, Vec3 scale) {
    Placement p;
    float sin = 0, cos = 1;
    if (rotation.z != 0) {
        sin = std::sin(rotation.z / degrees_per_radian);
        cos = std::cos(rotation.z / degrees_per_radian);
    }
    // 60 degrees about y halve the width, and 180 turn a width of 2 into -2, which is the mirrored
    // figure.
    const float wide = rotation.y == 0 ? scale.x : scale.x * std::cos(rotation.y / degrees_per_radian);
    const float high = rotation.x == 0 ? scale.y : scale.y * std::cos(rotation.x / degrees_per_radian);
    p.xx = cos * wide;
    p.xy = sin * wide;
    p.yx = -sin * high;
    p.yy = cos * high;
    p.x = position.x;
    p.y = position.y;
    p.z = position.z;
    return p;
}

}  // namespace

Object::Object(std::string name) : name_(std::move(name)) {}

Object::~Object() = default;

std::string Object::path() const { return parent_ ? parent_->path() + "/" + name_ : name_; }

void Object::setLayer(int layer) {
    if (layer < 0 || layer >= layer_count) return logError(path() + ": there is no layer " + std::to_string(layer));
    layer_ = layer;
    ++moves_;
    if (active_) World::current().physics().layersHaveChanged();
}

// --- on and off

void Object::setOn(bool on) {
    if (on_ == on) return;
    on_ = on;
    // A root goes by whether its scene is live. With neither parent nor scene the object just
    // notes its switch and stays inactive.
    const bool above = parent_ ? parent_->active_ : scene_ && scene_->live;
    switchActive(on && above);
}

void Object::switchActive(bool active) {
    // An object that is leaving can still be switched off, but not on again.
    if (active_ == active || (active && leaving_)) return;
    // Held as Refs, since the hook of one component may destroy another that is still waiting in
    // the list.
    std::vector<Ref<Component>> changed;
    setActiveFlags(active, changed);
    // Routines of the whole branch end before the first onDeactivate() runs, so one started inside
    // that hook isn't caught by this sweep.
    if (!active)
        for (Ref<Component> component : changed)
            if (Component* c = component.get()) c->stopRoutines();
    for (Ref<Component> component : changed)
        if (Component* c = component.get()) c->refreshWorking();
}

// Components are gathered before those of the children, and the hooks later run in that order,
// parents first. A child that is off keeps its branch inactive when the parent comes on.
void Object::setActiveFlags(bool active, std::vector<Ref<Component>>& changed) {
    active_ = active;
    for (const auto& component : components_) changed.push_back(component.get());
    for (const auto& child : children_)
        if (child->active_ != (active && child->on_ && !child->leaving_)) child->setActiveFlags(active && child->on_, changed);
}

// Nothing is deleted here: the routines of the branch stop at once and the world is told, a single
// time however often this is called.
void Object::destroy() {
    if (destroyed_) return;
    destroyed_ = true;
    for (Ref<Component> component : allBelow<Component>())
        if (component) component->stopRoutines();
    World::current().willBeDestroyed(*this);
}

// --- the tree

std::vector<Ref<Object>> Object::children() const {
    std::vector<Ref<Object>> all;
    all.reserve(children_.size());
    for (const auto& child : children_) all.push_back(child.get());
    return all;
}

Ref<Object> Object::find(std::string_view path) const {
    const std::size_t slash = path.find('/');
    for (const auto& child : children_)
        if (child->name_ == path.substr(0, slash)) {
            if (slash == path.npos) return child.get();
            // Siblings may share a name: when "Panel/Button" has no Button below the first Panel,
            // the next Panel is tried.
            if (Ref<Object> found = child->find(path.substr(slash + 1))) return found;
        }
    return nullptr;
}

// Depth first: a match deep below the first child wins over a second child that bears the name
// itself.
Ref<Object> Object::findBelow(std::string_view name) const {
    for (const auto& child : children_) {
        if (child->name_ == name) return child.get();
        if (Ref<Object> found = child->findBelow(name)) return found;
    }
    return nullptr;
}

// An object counts as below itself, by which setParentAndPlace() also refuses to make it its own
// parent.
bool Object::isBelow(const Object& ancestor) const {
    for (const Object* object = this; object; object = object->parent_)
        if (object == &ancestor) return true;
    return false;
}

// The caller receives the ownership and has to pass it on, or the object is deleted with the
// pointer. The remaining siblings keep their order.
std::unique_ptr<Object> Object::leaveParent() {
    if (!parent_) return scene_->takeRoot(*this);
    auto at = std::ranges::find_if(parent_->children_, [this](const auto& c) { return c.get() == this; });
    std::unique_ptr<Object> self = std::move(*at);
    parent_->children_.erase(at);
    parent_ = nullptr;
    return self;
}

// Sets the links and the scene but not the activity, so callers follow up with switchActive().
void Object::adopt(std::unique_ptr<Object> child) {
    child->parent_ = this;
    child->joinScene(scene_);
    children_.push_back(std::move(child));
}

void Object::joinScene(Scene* scene) {
    if (scene_ == scene) return;
    scene_ = scene;
    for (const auto& child : children_) child->joinScene(scene);
}

void Object::setParent(Ref<Object> parent) {
    if (parent.get() == parent_) return;
    // A copy rather than a reference, because placement() returns the cached value, which is
    // overwritten once the object has moved. setParentAndPlace() by itself keeps the local
    // numbers, so there the object shifts along with its new parent.
    const Placement world = placement();
    setParentAndPlace(parent);
    setPlacementIn(parent_, world);
}

void Object::setParentAndPlace(Ref<Object> parent) {
    Object* next = parent.get();
    if (next == parent_) return;
    if (next && next->isBelow(*this)) return;   // nobody is his own ancestor
    Scene* scene = scene_;
    std::unique_ptr<Object> self = leaveParent();
    if (next) next->adopt(std::move(self));
    else scene->addRoot(std::move(self));
    markMoved();
    switchActive(on_ && (next ? next->active_ : scene->live));
}

void Object::moveToFront() {
    auto& siblings = parent_ ? parent_->children_ : scene_->roots;
    auto at = std::ranges::find_if(siblings, [this](const auto& c) { return c.get() == this; });
    // The end of the list is the front: of A B C D, moving B gives A C D B, and the others keep
    // their order.
    std::rotate(at, at + 1, siblings.end());
}

// --- places

// A stale object has only stale objects below it, so the walk stops there.
void Object::markMoved() {
    ++moves_;
    if (placementStale_) return;
    placementStale_ = true;
    for (const auto& child : children_) child->markMoved();
}

const Placement& Object::placement() const {
    if (placementStale_) {
        const Placement local = placementOf(localPosition_, localRotation_, localScale_);
        // The parent brings itself up to date first, so nothing fresh is left below a stale
        // object. markMoved() depends on that when it stops early.
        placement_ = parent_ ? parent_->placement() * local : local;
        placementStale_ = false;
    }
    return placement_;
}

Vec3 Object::position() const {
    const Placement& p = placement();
    return {p.x, p.y, p.z};
}

void Object::setPosition(Vec3 position) {
    if (!parent_) return setLocalPosition(position);
    // With a parent at x = 10 and a scale of 2, the world position x = 14 becomes the local x = 2.
    const Placement inverse = parent_->placement().inverse();
    setLocalPosition(Vec3{inverse.apply(position.xy()), position.z - parent_->placement().z});
}

float Object::rotation() const {
    const Placement& p = placement();
    // A negative determinant means mirrored. The flip is assigned to the x axis, whose column is
    // negated before its angle is read, so a mirrored but unturned object reports 0 degrees and
    // not 180.
    const bool mirrored = p.xx * p.yy - p.xy * p.yx < 0;
    return (mirrored ? std::atan2(-p.xy, -p.xx) : std::atan2(p.xy, p.xx)) * degrees_per_radian;
}

void Object::setRotation(float degrees) {
    Vec3 local = localRotation_;
    if (!parent_) local.z = degrees;
    else {
        const Placement& p = parent_->placement();
        const bool mirrored = p.xx * p.yy - p.xy * p.yx < 0;
        // Below a mirrored parent local turns run the other way: with the parent at 30, a world
        // rotation of 50 needs 30 - 50 = -20.
        local.z = mirrored ? parent_->rotation() - degrees : degrees - parent_->rotation();
    }
    setLocalRotation(local);
}

void Object::setLocalPosition(Vec3 position) {
    if (localPosition_ == position) return;
    localPosition_ = position;
    markMoved();
}

void Object::setLocalRotation(Vec3 degrees) {
    if (localRotation_ == degrees) return;
    localRotation_ = degrees;
    markMoved();
}

void Object::setLocalScale(Vec3 scale) {
    if (localScale_ == scale) return;
    localScale_ = scale;
    markMoved();
}

// Keeps what the numbers already say where only the parent's place differs; shears that no scale can hold are dropped.
void Object::setPlacementIn(const Object* parent, const Placement& world) {
    const Placement local = parent ? parent->placement().inverse() * world : world;
    const float wide = std::hypot(local.xx, local.xy), high = std::hypot(local.yx, local.yy);
    const bool mirrored = local.xx * local.yy - local.xy * local.yx < 0;
    localPosition_ = {local.x, local.y, local.z};
    localScale_ = {mirrored ? -wide : wide, high, localScale_.z};
    const float turn = mirrored ? std::atan2(-local.xy, -local.xx) : std::atan2(local.xy, local.xx);
    // Turns about x and y are given up, and their foreshortening passes into the scale: a width of
    // 2 turned by 60 degrees about y becomes a width of 1.
    localRotation_ = {0, 0, turn * degrees_per_radian};
    markMoved();
}

// --- components

Component& Object::addComponent(const ClassInfo& info) {
    components_.emplace_back(info.createComponent());
    Component& added = *components_.back();
    added.object_ = this;
    added.classInfo_ = &info;
    // Object and class have to be set by now, since this asks the object for its state and may run
    // onActivate(). On an inactive object the component waits for switchActive().
    if (active_) added.refreshWorking();
    return added;
}

Ref<Object> createObject(std::string name, Ref<Object> parent) {
    auto made = std::make_unique<Object>(std::move(name));
    Object* object = made.get();
    object->madeInPlay_ = true;
    if (parent) parent->adopt(std::move(made));
    else World::current().scene().addRoot(std::move(made));
    // There are no components yet, so no hook runs here; those added later start working within
    // addComponent().
    object->switchActive(parent ? parent->isActive() : object->scene()->live);
    return object;
}

}  // namespace engine
