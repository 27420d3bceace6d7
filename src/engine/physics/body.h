// Body: what makes an object fall, land, walk into walls and be pushed. Its colliders are those on its object and below it.
#pragma once
#include "engine/core/component.h"

#include <memory>

namespace engine {

struct SimulatedBody;

// Data and code write these as they like; the next step goes by them.
struct BodySettings {
    float mass = 1;
    float drag = 0;               // at 1, about the whole speed is lost in a second
    float angularDrag = 0.05f;
    float gravityScale = 1;
    bool simulated = true;        // off: it stands still, and nothing meets or finds its colliders
    bool freezeRotation = false;
    bool freezeX = false, freezeY = false;
};

class Body : public Component, public BodySettings {
public:
    Body();
    Body(const Body& original);
    ~Body() override;

    Vec2 velocity() const { return velocity_; }                  // units a second
    void setVelocity(Vec2 velocity);
    void setAngularVelocity(float degrees) { angularVelocity_ = degrees; }   // a second, counter-clockwise

    // Collected, and spent in the next fixed step: a force changes the speed by force x 0.02 / mass.
    void addForce(Vec2 force) { force_ += force; }
    void addTorque(float torque) { torque_ += torque; }
    void forgetForces() { force_ = {}; }   // that were added since the last step

    void onActivate() override;
    void onDeactivate() override;

private:
    friend class Simulation;

    Vec2 velocity_, force_;
    float angularVelocity_ = 0, torque_ = 0;
    bool driven_ = false;   // a fixed hook has set its speed for the coming step
    std::unique_ptr<SimulatedBody> simulation_;   // while it works
};

}  // namespace engine
