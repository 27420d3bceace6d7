// Scene objects: a name, a place, a parent and children, and components that make them do something.
#pragma once
#include "engine/core/component.h"
#include "engine/core/math.h"
#include "engine/core/ref.h"

#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Scene;

class Object : public Entity {
public:
    explicit Object(std::string name = "Object");
    ~Object() override;
    Object(const Object&) = delete;

    // who it is
    const std::string& name() const { return name_; }
    void setName(std::string name) { name_ = std::move(name); }
    std::string path() const;   // "Base/Door/Lock", for messages
    const std::string& tag() const { return tag_; }
    bool hasTag(std::string_view tag) const { return tag_ == tag; }
    int layer() const { return layer_; }
    void setLayer(int layer);
    Scene* scene() const { return scene_; }

    // on and off: "switched on" is the own switch, "active" asks the parents too
    bool isOn() const { return on_; }
    bool isActive() const { return active_; }
    void setOn(bool on);
    void destroy();           // at the end of the frame; its routines end at once
    bool isDestroyed() const { return destroyed_ || (parent_ && parent_->isDestroyed()); }   // asked for, not yet carried out

    // the tree
    Object* parent() const { return parent_; }
    void setParent(Ref<Object> parent);         // keeps its place, rotation and size in the world
    void setParentAndPlace(Ref<Object> parent); // keeps them as numbers, now relative to the new parent
    std::size_t childCount() const { return children_.size(); }
    Object* child(std::size_t index) const { return index < children_.size() ? children_[index].get() : nullptr; }
    std::vector<Ref<Object>> children() const;
    Ref<Object> find(std::string_view path) const;       // below it: "Lock" or "Door/Lock"
    Ref<Object> findBelow(std::string_view name) const;  // at any depth, in hierarchy order
    void moveToFront();   // last child: drawn over its siblings
    bool isBelow(const Object& ancestor) const;

    // where it is, in the world
    Vec3 position() const;
    void setPosition(Vec3 position);
    void setPosition(Vec2 position) { setPosition(Vec3{position, this->position().z}); }
    float rotation() const;             // degrees, counter-clockwise
    void setRotation(float degrees);
    const Placement& placement() const;
    Vec2 right() const { return placement().direction({1, 0}).normalized(); }
    Vec2 up() const { return placement().direction({0, 1}).normalized(); }
    std::uint32_t moves() const { return moves_; }   // changes whenever the place in the world may have

    // and in its parent
    Vec3 localPosition() const { return localPosition_; }
    void setLocalPosition(Vec3 position);
    Vec3 localRotation() const { return localRotation_; }   // degrees about the three axes
    void setLocalRotation(Vec3 degrees);
    Vec3 localScale() const { return localScale_; }         // negative x: mirrored
    void setLocalScale(Vec3 scale);

    // components
    template <class T> T& add() { return static_cast<T&>(addComponent(componentClass<T>())); }
    template <class T> Ref<T> get() const;                       // on this object
    template <class T> std::vector<Ref<T>> all() const;
    template <class T> Ref<T> getUpward() const;                 // on this object or the nearest parent that has one
    template <class T> std::vector<Ref<T>> allBelow() const;     // on it and below it, inactive ones too, in hierarchy order
    template <class T> Ref<T> getBelow() const;
    Component& addComponent(const ClassInfo& info);
    std::span<const std::unique_ptr<Component>> components() const { return components_; }

private:
    friend class World;
    friend class Component;
    friend class Copying;
    friend class Scene;
    friend class Scenes;
    friend class SceneBuilder;
    friend Ref<Object> createObject(std::string name, Ref<Object> parent);

    void switchActive(bool active);
    void setActiveFlags(bool active, std::vector<Ref<Component>>& changed);
    void markMoved();
    void setPlacementIn(const Object* parent, const Placement& world);
    std::unique_ptr<Object> leaveParent();
    void adopt(std::unique_ptr<Object> child);
    void joinScene(Scene* scene);
    template <class T> void collectBelow(std::vector<Ref<T>>& found) const;

    std::string name_, tag_;
    int layer_ = 0;
    bool on_ = true, active_ = false, destroyed_ = false;
    bool leaving_ = false;      // its last hooks run: nothing switches it on any more
    bool madeInPlay_ = false;   // by code, not by a scene's data: names in data never mean it from another scene

    Scene* scene_ = nullptr;
    Object* parent_ = nullptr;
    std::vector<std::unique_ptr<Object>> children_;
    std::vector<std::unique_ptr<Component>> components_;

    Vec3 localPosition_, localRotation_, localScale_{1, 1, 1};
    mutable Placement placement_;
    mutable bool placementStale_ = true;
    std::uint32_t moves_ = 1;
};

Ref<Object> createObject(std::string name, Ref<Object> parent = nullptr);   // without a parent: in the scene that is played

// Copies a whole tree: references inside it point into the copy, those to the outside stay, records are copied deep.
// A copy made with `on = false` runs no hook until it is switched on, so that it can be filled first.
struct CopyOptions {
    Ref<Object> parent;
    bool on = true;
};

std::unique_ptr<Object> copyDetached(const Object& original);   // belongs to no scene yet
Ref<Object> copy(Ref<Object> original, CopyOptions options = {});
Ref<Object> copy(Ref<Object> original, Vec3 position, CopyOptions options = {});
template <class T> requires std::derived_from<T, Component> Ref<T> copy(Ref<T> original, CopyOptions options = {}) {
    return copy(Ref<Object>(&original->object()), options)->template get<T>();
}
template <class T> requires std::derived_from<T, Component> Ref<T> copy(Ref<T> original, Vec3 position, CopyOptions options = {}) {
    return copy(Ref<Object>(&original->object()), position, options)->template get<T>();
}

template <class T> Ref<T> Object::get() const {
    for (const auto& component : components_)
        if (auto* found = dynamic_cast<T*>(component.get()); found && !component->isRemoved()) return found;
    return nullptr;
}
template <class T> Ref<T> Component::get() const { return object().get<T>(); }
template <class T> std::vector<Ref<T>> Object::all() const {
    std::vector<Ref<T>> found;
    for (const auto& component : components_)
        if (auto* one = dynamic_cast<T*>(component.get()); one && !component->isRemoved()) found.push_back(one);
    return found;
}
template <class T> Ref<T> Object::getUpward() const {
    for (const Object* object = this; object; object = object->parent_)
        if (Ref<T> found = object->get<T>()) return found;
    return nullptr;
}
template <class T> void Object::collectBelow(std::vector<Ref<T>>& found) const {
    for (const auto& component : components_)
        if (auto* one = dynamic_cast<T*>(component.get()); one && !component->isRemoved()) found.push_back(one);
    for (const auto& child : children_) child->collectBelow(found);
}
template <class T> std::vector<Ref<T>> Object::allBelow() const {
    std::vector<Ref<T>> found;
    collectBelow(found);
    return found;
}
template <class T> Ref<T> Object::getBelow() const {
    if (Ref<T> own = get<T>()) return own;
    for (const auto& child : children_)
        if (Ref<T> found = child->getBelow<T>()) return found;
    return nullptr;
}

}  // namespace engine
