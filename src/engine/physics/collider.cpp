/*
 * Numbers each collider as it is created, and enters it into the physics for as long as it is
 * active.
 */
#include "engine/physics/collider.h"

#include "engine/core/object.h"
#include "engine/physics/body.h"
#include "engine/physics/physics.h"
#include "engine/physics/places_private.h"

namespace engine {
namespace {
std::uint64_t last_number = 0;
}

Collider::Collider() : number_(++last_number) {}
// A copy counts as newly created: it takes the next number, so no two colliders share one and
// sorting by number has no ties.
Collider::Collider(const Collider& original) : Component(original), ColliderForm(original), number_(++last_number) {}
Collider::~Collider() = default;

// Worked out afresh from the present placement, not taken from what the last step stored.
Outline Collider::outline() const { return outlineOf(*this, object().placement()); }
Bounds Collider::bounds() const { return outline().bounds(); }
Ref<Body> Collider::body() const { return object().getUpward<Body>(); }

void Collider::onActivate() { physics().add(*this); }
void Collider::onDeactivate() {
    if (placed_) physics().remove(*placed_);   // gone already when its object is being destroyed
}

}  // namespace engine
