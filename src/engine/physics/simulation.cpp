/*
 * Runs the solid side of the physics in Box2D and keeps objects and solid bodies in agreement. A
 * step reads places, colliders and motion into the Box2D world, advances it, and writes the
 * results back. The object's count of moves, noted at each exchange, tells whether someone else
 * has moved it since. Box2D calls back to ask which layers meet, to set friction and to report
 * contacts. Bodies and colliders are held by bare pointers, so they must be removed here before
 * they go.
 */
#include "engine/physics/simulation_private.h"

#include "engine/core/log.h"
#include "engine/core/time.h"
#include "engine/physics/places_private.h"
#include "engine/physics/reports_private.h"
#include "engine/physics/solid_shape_private.h"

#include <numbers>

namespace engine {
namespace {

constexpr float gravity = -9.81f;
constexpr float friction = 0.4f;
constexpr float moved_by_hand = 0.0001f;     // less is rounding, and no reason to give a body a new shape
constexpr int speed_rounds = 8, place_rounds = 3;
constexpr float degrees_per_radian = 180 / std::numbers::pi_v<float>;

PlacedCollider& placedOf(b2Fixture* fixture) { return *reinterpret_cast<PlacedCollider*>(fixture->GetUserData().pointer); }
SimulatedBody* bodyOf(b2Fixture* fixture) { return reinterpret_cast<SimulatedBody*>(fixture->GetBody()->GetUserData().pointer); }
int layerOf(b2Fixture* fixture) { return fixture->GetFilterData().categoryBits; }   // sixteen bits are too few for a set, and plenty for a number

b2Filter filterOf(int layer) {
    b2Filter filter;
    filter.categoryBits = static_cast<uint16>(layer);
    return filter;
}

bool nearlySame(const Outline& a, const Outline& b) {
    const auto near = [](Vec2 p, Vec2 q) { return std::abs(p.x - q.x) < moved_by_hand && std::abs(p.y - q.y) < moved_by_hand; };
    return a.round == b.round && std::abs(a.radius - b.radius) < moved_by_hand && near(a.centre, b.centre) &&
           std::equal(a.corners.begin(), a.corners.end(), b.corners.begin(), b.corners.end(), near);
}

// The outline in the measures of a body, whose solid parts move with it.
Outline seenFrom(const b2Body& body, Outline outline) {
    const auto turn = [&body](Vec2 p) { return fromBox2d(body.GetLocalPoint(toBox2d(p))); };
    outline.centre = turn(outline.centre);
    for (Vec2& corner : outline.corners) corner = turn(corner);
    return outline;
}

}  // namespace

Simulation::Simulation(const LayerTable& layers, Reports& reports) : layers_(layers), reports_(reports), world_(toBox2d({0, gravity})) {
    world_.SetAllowSleeping(false);
    world_.SetContactListener(this);
    world_.SetContactFilter(this);
}

// --- bodies

void Simulation::add(SimulatedBody& body) {
    b2BodyDef def;
    def.type = b2_dynamicBody;
    def.userData.pointer = reinterpret_cast<std::uintptr_t>(&body);
    body.solid = world_.CreateBody(&def);
    // One less than the count, so the first step is sure to read the object's place; until then
    // the solid body stands at the origin.
    body.moves = body.object.moves() - 1;
    bodies_.push_back(&body);
}

void Simulation::remove(SimulatedBody& body) {
    // Taken apart one by one so that no collider keeps a pointer to a dead fixture. Destroying a
    // fixture ends its contacts through EndContact, which still reads the PlacedCollider, so that
    // has to outlive this call.
    for (b2Fixture* fixture = body.solid->GetFixtureList(); fixture; fixture = body.solid->GetFixtureList()) {
        placedOf(fixture).fixture = nullptr;
        body.solid->DestroyFixture(fixture);
    }
    world_.DestroyBody(body.solid);
    std::erase(bodies_, &body);
}

void Simulation::takeOverPlace(SimulatedBody& it) {
    if (it.moves == it.object.moves()) return;
    const Vec2 position = it.object.position().xy();
    const float rotation = it.object.rotation();
    if (position != it.position || rotation != it.rotation) it.solid->SetTransform(toBox2d(position), rotation / degrees_per_radian);
    it.position = position;
    it.rotation = rotation;
    it.moves = it.object.moves();
}

void Simulation::takeOverMotion(SimulatedBody& it) {
    Body& body = it.body;
    b2Body& solid = *it.solid;
    if (solid.IsEnabled() != body.simulated) solid.SetEnabled(body.simulated);
    solid.SetLinearDamping(body.drag);
    solid.SetAngularDamping(body.angularDrag);
    solid.SetGravityScale(body.gravityScale);
    // takeOver sets the mass to 0 when it replaces a body's fixtures, because Box2D then works out
    // a mass of its own.
    if (it.mass != body.mass || solid.IsFixedRotation() != body.freezeRotation) weigh(it);

    it.frictionless = body.driven_;
    const Vec2 speed{body.freezeX ? 0 : body.velocity_.x, body.freezeY ? 0 : body.velocity_.y};
    solid.SetLinearVelocity(toBox2d(speed));
    solid.SetAngularVelocity(body.freezeRotation ? 0 : body.angularVelocity_ / degrees_per_radian);
    solid.ApplyForceToCenter(toBox2d(body.force_), true);
    // Masses are the same in both worlds but lengths are ten times as large, so forces grow by 10
    // and torques by 10 * 10: a torque of 2 becomes 200.
    solid.ApplyTorque(body.torque_ * box2d_scale * box2d_scale, true);
    body.force_ = {};
    body.torque_ = 0;
    body.driven_ = false;
}

// A body weighs what it is said to weigh, however large its colliders are; they only say how hard it is to turn.
void Simulation::weigh(SimulatedBody& it) {
    it.mass = it.body.mass;
    b2Body& solid = *it.solid;
    solid.SetFixedRotation(it.body.freezeRotation);
    solid.ResetMassData();
    b2MassData mass;
    solid.GetMassData(&mass);
    const float given = std::max(it.mass, 0.0001f);
    // Box2D gives the inertia about the body's origin, so the share that comes from the centre's
    // distance is taken off here and added again below for the new mass. With a shape mass of 4,
    // an inertia of 8 about the centre and a given mass of 2, the body gets 8 * 2 / 4 = 4. Without
    // a usable inertia the mass itself stands in.
    const float round = mass.I - mass.mass * b2Dot(mass.center, mass.center);   // about its own centre
    mass.I = mass.mass > 0 && round > 0 ? round * given / mass.mass : given;
    mass.mass = given;
    mass.I += given * b2Dot(mass.center, mass.center);
    solid.SetMassData(&mass);
}

void Simulation::writeBack(SimulatedBody& it) {
    Body& body = it.body;
    b2Body& solid = *it.solid;
    // Also done for a body that is switched off, so that before and position agree and
    // shiftForDrawing leaves it alone.
    it.before = it.position;
    if (!solid.IsEnabled()) return;
    // A speed of zero at the start of the step is not enough, since gravity, forces and collisions
    // push during it; the frozen axis is put back to where it was.
    if (body.freezeX || body.freezeY) {
        b2Vec2 place = solid.GetPosition(), speed = solid.GetLinearVelocity();
        if (body.freezeX) place.x = it.position.x * box2d_scale, speed.x = 0;
        if (body.freezeY) place.y = it.position.y * box2d_scale, speed.y = 0;
        solid.SetTransform(place, solid.GetAngle());
        solid.SetLinearVelocity(speed);
    }
    body.velocity_ = fromBox2d(solid.GetLinearVelocity());
    body.angularVelocity_ = solid.GetAngularVelocity() * degrees_per_radian;

    const Vec2 position = fromBox2d(solid.GetPosition());
    const float rotation = solid.GetAngle() * degrees_per_radian;
    if (position != it.position) it.object.setPosition(position);
    if (!body.freezeRotation && rotation != it.rotation) it.object.setRotation(rotation);
    if (it.moves == it.object.moves()) return;
    it.position = it.object.position().xy();
    it.rotation = body.freezeRotation ? it.rotation : it.object.rotation();
    it.moves = it.object.moves();
}

// --- solid colliders

void Simulation::remove(PlacedCollider& placed) {
    if (placed.fixture) {
        // Asks the fixture and not placed.body, which may already name another body when takeOver
        // calls this.
        if (SimulatedBody* body = bodyOf(placed.fixture)) body->mass = 0;
        placed.fixture->GetBody()->DestroyFixture(placed.fixture);
    }
    if (placed.ground) world_.DestroyBody(placed.ground);
    placed.fixture = nullptr;
    placed.ground = nullptr;
}

void Simulation::takeOver(PlacedCollider& placed) {
    if (placed.form.trigger) return remove(placed);
    if (placed.fixture && bodyOf(placed.fixture) != placed.body) remove(placed);
    // A collider known to be too thin is not tried again, nor warned about again, until its object
    // moves.
    if (placed.solidMoves == placed.object.moves() && (placed.fixture || placed.tooThin)) return;
    placed.solidMoves = placed.object.moves();

    if (!placed.body && !placed.ground) {
        const b2BodyDef def;
        placed.ground = world_.CreateBody(&def);
    }
    b2Body& carrier = placed.body ? *placed.body->solid : *placed.ground;
    if (placed.fixture && layerOf(placed.fixture) != placed.layer) placed.fixture->SetFilterData(filterOf(placed.layer));
    // Measured from its carrier, the outline of a collider that merely rides along stays the same,
    // and the fixture is kept. takeOverPlace must have run before, or the carrier would still
    // stand in its old place.
    Outline outline = seenFrom(carrier, placed.outline);
    if (placed.fixture && nearlySame(outline, placed.solid)) return;

    const std::unique_ptr<b2Shape> shape = solidShape(outline, placed.body);
    placed.solid = std::move(outline);
    placed.tooThin = !shape;
    if (placed.fixture && shape && reshape(*placed.fixture, *shape)) return;
    if (placed.fixture) carrier.DestroyFixture(placed.fixture);
    placed.fixture = nullptr;
    if (placed.body) placed.body->mass = 0;
    if (!shape) return logWarning(placed.object.path() + ": a solid collider without any size meets nothing");

    b2FixtureDef def;
    def.shape = shape.get();
    def.density = 1;
    def.userData.pointer = reinterpret_cast<std::uintptr_t>(&placed);
    def.filter = filterOf(placed.layer);
    placed.fixture = carrier.CreateFixture(&def);
}

// --- the step

void Simulation::step(Places& places) {
    // Places come first, because takeOver measures colliders from their bodies; motion comes after
    // the colliders, because they may call for a new weighing.
    for (SimulatedBody* body : bodies_) takeOverPlace(*body);
    places.forEach([this](PlacedCollider& placed) { takeOver(placed); });
    for (SimulatedBody* body : bodies_) takeOverMotion(*body);
    world_.Step(Time::fixedStep, speed_rounds, place_rounds);
    for (SimulatedBody* body : bodies_) writeBack(*body);
}

void Simulation::shiftForDrawing(float share) {
    for (SimulatedBody* it : bodies_) {
        // With before at 1, position at 1.4 and a share of 0.25 the object is drawn at 1.1.
        // shiftBack has to follow before the next step, which would otherwise take the drawn place
        // for a move by hand.
        it->shifted = it->moves == it->object.moves() && it->before != it->position;   // not when moved by hand since
        if (!it->shifted) continue;
        it->unshifted = it->object.localPosition();
        it->object.setPosition(lerp(it->before, it->position, share));
    }
}

void Simulation::shiftBack() {
    for (SimulatedBody* it : bodies_) {
        if (!std::exchange(it->shifted, false)) continue;
        it->object.setLocalPosition(it->unshifted);
        // The new count is noted so that the shift does not look like a move by hand.
        it->moves = it->object.moves();
    }
}

// Takes the place of Box2D's own filter, which would read the layer number in categoryBits as a
// set of bits.
bool Simulation::ShouldCollide(b2Fixture* a, b2Fixture* b) { return layers_.meet(layerOf(a), layerOf(b)); }

void Simulation::PreSolve(b2Contact* contact, const b2Manifold*) {
    const auto slides = [](b2Fixture* fixture) {
        const SimulatedBody* body = bodyOf(fixture);
        return body && body->frictionless;
    };
    // Written in both cases, since a contact keeps its friction until it is set again: a body no
    // longer driven has to get its grip back.
    contact->SetFriction(slides(contact->GetFixtureA()) || slides(contact->GetFixtureB()) ? 0 : friction);
}

void Simulation::BeginContact(b2Contact* contact) {
    b2Fixture *a = contact->GetFixtureA(), *b = contact->GetFixtureB();
    // Two fixtures can touch in several places at once, and only the first is reported: a box
    // across two edges of the ground counts 1, then 2. EndContact counts down and reports at 0.
    if (++touching_[{a, b}] > 1) return;
    b2WorldManifold where;
    contact->GetWorldManifold(&where);
    const b2Vec2 point = where.points[0];
    const b2Vec2 speed = a->GetBody()->GetLinearVelocityFromWorldPoint(point) - b->GetBody()->GetLinearVelocityFromWorldPoint(point);
    reports_.began({&placedOf(a).collider, &placedOf(b).collider, fromBox2d(point), fromBox2d(speed).length()});
}

void Simulation::EndContact(b2Contact* contact) {
    b2Fixture *a = contact->GetFixtureA(), *b = contact->GetFixtureB();
    if (--touching_[{a, b}] > 0) return;
    touching_.erase({a, b});
    reports_.ended({&placedOf(a).collider, &placedOf(b).collider, {}, 0});
}

}  // namespace engine
