// The bodies in motion, calculated by Box2D. Triggers are none of its business: see triggers_private.h.
#pragma once
#include "engine/physics/layers.h"

#include <box2d/box2d.h>

#include <map>
#include <vector>

namespace engine {

class Places;
class Reports;
struct PlacedCollider;
struct SimulatedBody;

class Simulation : b2ContactListener, b2ContactFilter {
public:
    Simulation(const LayerTable& layers, Reports& reports);

    void add(SimulatedBody& body);
    void remove(SimulatedBody& body);
    void remove(PlacedCollider& placed);   // its solid part

    void step(Places& places);
    void shiftForDrawing(float share);     // between where they were before the last step (0) and where they are (1)
    void shiftBack();

private:
    void takeOverPlace(SimulatedBody& body);
    void takeOver(PlacedCollider& placed);
    void takeOverMotion(SimulatedBody& body);
    void weigh(SimulatedBody& body);
    void writeBack(SimulatedBody& body);

    bool ShouldCollide(b2Fixture* a, b2Fixture* b) override;
    void BeginContact(b2Contact* contact) override;
    void EndContact(b2Contact* contact) override;
    void PreSolve(b2Contact* contact, const b2Manifold* before) override;

    const LayerTable& layers_;
    Reports& reports_;
    b2World world_;
    std::vector<SimulatedBody*> bodies_;
    std::map<std::pair<b2Fixture*, b2Fixture*>, int> touching_;   // ground with many edges touches more than once
};

}  // namespace engine
