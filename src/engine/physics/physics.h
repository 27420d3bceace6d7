// What touches what: bodies in motion, contacts, triggers, and questions about who is where.
#pragma once
#include "engine/core/math.h"
#include "engine/core/ref.h"
#include "engine/physics/layers.h"

#include <memory>
#include <vector>

namespace engine {

class Collider;
class Places;
class Reports;
class Simulation;
struct PlacedCollider;
struct SimulatedBody;

struct RayHit {
    Ref<Collider> collider;
    Vec2 point;
    float distance = 0;   // from the start of the ray
};

// Who is there: every collider on these layers, triggers too. What was moved a moment ago is found where it is now.
std::vector<Ref<Collider>> overlapCircle(Vec2 centre, float radius, LayerMask layers);   // in order of creation
std::vector<RayHit> rayCast(Vec2 from, Vec2 direction, float length, LayerMask layers);  // nearest first; what holds the start comes at distance 0

class Physics {
public:
    explicit Physics(LayerTable layers);
    ~Physics();

    void step();              // 0.02 s: takes over what was set by hand, moves the bodies, reports contacts and triggers
    void reportDestroyed();   // tells everybody who loses something that is about to be destroyed, while it can still be read

    // There are more frames than steps, many more in slowed time. While this lives, moving bodies stand on their way between
    // the last two steps, so that the eye sees them glide.
    class Gliding {
    public:
        explicit Gliding(Physics& physics);
        ~Gliding();
        Gliding(const Gliding&) = delete;

    private:
        Physics& physics_;
    };

    std::vector<Ref<Collider>> overlapCircle(Vec2 centre, float radius, LayerMask layers);
    std::vector<RayHit> rayCast(Vec2 from, Vec2 direction, float length, LayerMask layers);

    // Kept up by colliders and bodies as they start and stop working.
    void add(Collider& collider);
    void remove(PlacedCollider& placed);
    void add(SimulatedBody& body);
    void remove(SimulatedBody& body);
    void layersHaveChanged();

private:
    LayerTable layers_;
    std::unique_ptr<Reports> reports_;
    std::unique_ptr<Simulation> simulation_;
    std::unique_ptr<Places> places_;
};

Physics& physics();   // of the running world

}  // namespace engine
