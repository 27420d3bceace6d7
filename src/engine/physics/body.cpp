/*
 * Enters a body into the physics while it is active and takes it out again, clearing its speed and
 * forces.
 */
#include "engine/physics/body.h"

#include "engine/core/world.h"
#include "engine/physics/physics.h"
#include "engine/physics/places_private.h"

namespace engine {

Body::Body() = default;
// Collected forces and the simulated part are not copied; a copy gets its own part when activated.
Body::Body(const Body& original)
    : Component(original), BodySettings(original), velocity_(original.velocity_), angularVelocity_(original.angularVelocity_) {}
Body::~Body() = default;

void Body::setVelocity(Vec2 velocity) {
    velocity_ = velocity;
    driven_ = World::current().isInFixedHooks();
}

void Body::onActivate() {
    simulation_ = std::make_unique<SimulatedBody>(*this);
    physics().add(*simulation_);
}

// What is shown again later starts from rest.
void Body::onDeactivate() {
    // Must come before the reset, which deletes what is being removed.
    physics().remove(*simulation_);
    simulation_.reset();
    velocity_ = force_ = {};
    angularVelocity_ = torque_ = 0;
}

}  // namespace engine
