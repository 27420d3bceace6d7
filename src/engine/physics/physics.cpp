/*
 * Leads the fixed step and answers queries, with the work divided among three helpers: Places
 * knows where colliders are, Simulation moves bodies, Reports tells what happened. Both steps and
 * queries bring Places up to date before they rely on it. Removal goes through all the helpers
 * concerned, and Places comes last.
 */
#include "engine/physics/physics.h"

#include "engine/core/world.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/physics/places_private.h"
#include "engine/physics/reports_private.h"
#include "engine/physics/simulation_private.h"
#include "engine/physics/triggers_private.h"

#include <algorithm>

namespace engine {

// Members are built in the order of their declaration, and the simulation needs the table and the
// reports, so both must stay declared before it.
Physics::Physics(LayerTable layers)
    : layers_(layers),
      reports_(std::make_unique<Reports>()),
      simulation_(std::make_unique<Simulation>(layers_, *reports_)),
      places_(std::make_unique<Places>()) {}

Physics::~Physics() = default;

void Physics::step() {
    // The order matters: changes made by hand are taken over before the bodies move, and triggers
    // are compared only after a second refresh has found the moved colliders. Telling comes last,
    // when positions and triggers are settled for this step.
    places_->refresh(LayerMask::all());
    places_->noticeSettings(*reports_);
    simulation_->step(*places_);
    places_->refresh(LayerMask::all());
    updateTriggers(*places_, layers_, *reports_);
    reports_->tellAll();
}

Physics::Gliding::Gliding(Physics& physics) : physics_(physics) { physics_.simulation_->shiftForDrawing(World::current().shareOfStep()); }
// Being a destructor, this shifts the bodies back however the scope is left, by an exception too.
Physics::Gliding::~Gliding() { physics_.simulation_->shiftBack(); }

void Physics::reportDestroyed() {
    // Collected first, because remove() takes entries out of the very rows that forEach walks
    // through.
    std::vector<PlacedCollider*> going;
    places_->forEach([&going](PlacedCollider& placed) {
        if (isAboutToGo(placed.collider)) going.push_back(&placed);
    });
    for (PlacedCollider* placed : going) remove(*placed);
    reports_->tellOfDestroyed();
}

// --- who takes part

void Physics::add(Collider& collider) { places_->add(collider); }

// Places must come last: it deletes `placed`, which the two calls before still read. The reference
// is dead afterwards.
void Physics::remove(PlacedCollider& placed) {
    leaveTriggers(placed, *reports_);
    simulation_->remove(placed);
    places_->remove(placed);
}

void Physics::add(SimulatedBody& body) {
    simulation_->add(body);
    places_->add(body);
}

void Physics::remove(SimulatedBody& body) {
    simulation_->remove(body);
    places_->remove(body);
}

void Physics::layersHaveChanged() { places_->layersHaveChanged(); }

// --- questions

std::vector<Ref<Collider>> Physics::overlapCircle(Vec2 centre, float radius, LayerMask layers) {
    places_->refresh(layers);
    const Outline circle = Outline::circle(centre, radius);
    std::vector<PlacedCollider*> found;
    // The boxes only narrow the choice; the exact outline decides.
    places_->forEachNear(circle.bounds(), layers, [&](PlacedCollider& placed) {
        if (placed.takesPart() && circle.overlaps(placed.outline)) found.push_back(&placed);
    });
    // Places keeps its rows by left edge, so without this the order of the answer would change as
    // things move.
    std::ranges::sort(found, [](auto* a, auto* b) { return a->number < b->number; });
    std::vector<Ref<Collider>> colliders;
    for (PlacedCollider* placed : found) colliders.push_back(&placed->collider);
    return colliders;
}

std::vector<RayHit> Physics::rayCast(Vec2 from, Vec2 direction, float length, LayerMask layers) {
    places_->refresh(layers);
    // With length 1, distances come out in world units, as hitBy() needs.
    direction = direction.normalized();
    // Without a direction the ray shrinks to its start and finds only what holds that point.
    if (direction == Vec2{}) length = 0;
    const Vec2 way = direction * length;
    // The box around the ray, whichever way it points: from (0, 0) with a way of (4, -2) it has
    // its centre at (2, -1) and half sizes 2 and 1.
    const Bounds bounds{from + way * 0.5f, Vec2{std::abs(way.x), std::abs(way.y)} * 0.5f};

    struct Hit {
        float distance;
        PlacedCollider* placed;
    };
    std::vector<Hit> found;
    places_->forEachNear(bounds, layers, [&](PlacedCollider& placed) {
        if (!placed.takesPart()) return;
        if (const auto distance = placed.outline.hitBy(from, direction, length)) found.push_back({*distance, &placed});
    });
    std::ranges::sort(found, [](const Hit& a, const Hit& b) {
        // Ties are common, since all that holds the start has distance 0; the number then gives a
        // fixed order.
        return a.distance != b.distance ? a.distance < b.distance : a.placed->number < b.placed->number;
    });
    std::vector<RayHit> hits;
    for (const Hit& hit : found) hits.push_back({&hit.placed->collider, from + direction * hit.distance, hit.distance});
    return hits;
}

Physics& physics() { return World::current().physics(); }
std::vector<Ref<Collider>> overlapCircle(Vec2 centre, float radius, LayerMask layers) { return physics().overlapCircle(centre, radius, layers); }
std::vector<RayHit> rayCast(Vec2 from, Vec2 direction, float length, LayerMask layers) { return physics().rayCast(from, direction, length, layers); }

}  // namespace engine
