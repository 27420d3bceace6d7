// Collider: the part of an object that stands in the way, is hit, or (as a trigger) notices who comes in.
#pragma once
#include "engine/core/component.h"
#include "engine/physics/outline.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace engine {

class Body;
struct PlacedCollider;

enum class ColliderShape { Box, Circle, Polygon };

// In the object's own measures, so a scaled or mirrored object has a scaled or mirrored collider.
// Data and code write these as they like; the next step goes by them.
struct ColliderForm {
    ColliderShape shape = ColliderShape::Box;
    Vec2 offset;
    Vec2 size{1, 1};             // of a box
    float radius = 0.5f;         // of a circle
    std::vector<Vec2> points;    // of a polygon; ground and triggers may have dents, moving things are taken without
    bool trigger = false;        // solid otherwise

    bool operator==(const ColliderForm&) const = default;
};

class Collider : public Component, public ColliderForm {
public:
    Collider();
    Collider(const Collider& original);
    ~Collider() override;

    Bounds bounds() const;    // in the world, at this moment
    Outline outline() const;
    Ref<Body> body() const;   // that it belongs to: the nearest one upward

    void onActivate() override;
    void onDeactivate() override;

private:
    friend class Places;
    friend struct PlacedCollider;

    std::uint64_t number_;                      // by creation, the order in which queries answer
    std::unique_ptr<PlacedCollider> placed_;    // while it works
};

}  // namespace engine
