// Units that stand or walk on flat ground, each with a radar of radius 1.5. The bare row is the measure: the same crowd
// in Box2D alone, where every radar is a sensor. A whole frame of ours may take at most twice as long.
#include "engine/core/world.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/physics/physics.h"
#include "engine/reflection/class_info.h"

#include <benchmark/benchmark.h>
#include <box2d/box2d.h>

using namespace engine;

namespace {

// Sends the same crowd through 500 steps of 0.02 seconds, once in Box2D alone and once in the
// engine's World. Every round builds its world anew, so the building is counted in both. Lengths
// in the bare row are ten times those of the engine's: a unit is 1 by 3 there and 0.1 by 0.3 here.
// Both give the same counter, so their rows can be compared directly.
constexpr float spacing = 0.125f;   // eighty units fill a street ten long
constexpr int steps = 500;          // ten seconds

// To and fro, a second each way.
class Pacer : public Behaviour {
public:
    void onFixedStep() override {
        ++step;
        // Fifty steps of 0.02 seconds make a second: steps 1 to 49 go left, 50 to 99 right. The
        // upward speed is set to 0 each time as well.
        object().get<Body>()->setVelocity({step / 50 % 2 ? 0.6f : -0.6f, 0});
    }
    int step = 0;
};
const ClassInfo pacer = detail::describe<Pacer>({}, {}, {});
// Globals of one file are built from top to bottom, so the description exists before it is
// announced.
const Announce announced(pacer);

void bareBox2d(benchmark::State& state) {
    const int units = static_cast<int>(state.range(0));
    for (auto _ : state) {
        b2World world({0, -98.1f});
        // Bodies at rest would otherwise fall asleep and cost next to nothing.
        world.SetAllowSleeping(false);
        b2BodyDef still, moving;
        moving.type = b2_dynamicBody;
        moving.fixedRotation = true;
        b2PolygonShape box;
        // SetAsBox takes half the width and height, so this ground is 10 thick and its top lies at
        // 0. A unit is 1.5 above and below its middle and starts at 1.51, just clear of it.
        box.SetAsBox(1000, 5, {0, -5}, 0);
        world.CreateBody(&still)->CreateFixture(&box, 0);
        for (int i = 0; i < units; ++i) {
            moving.position.Set(static_cast<float>(i) * spacing * 10, 1.51f);
            b2Body* body = world.CreateBody(&moving);
            // CreateFixture copies the shape, so the box that made the ground can be given a new
            // size.
            box.SetAsBox(0.5f, 1.5f);
            b2FixtureDef solid, sensor;
            solid.shape = &box;
            solid.density = 1;
            solid.filter.categoryBits = 2;
            // Two fixtures meet only if each one's mask holds the other's category. Units (2) meet
            // the ground, which has the default category 1, and the radars (4), but not one
            // another; radars meet units alone.
            solid.filter.maskBits = 1 | 4;
            body->CreateFixture(&solid);
            b2CircleShape circle;
            circle.m_radius = 15;
            sensor.shape = &circle;
            sensor.isSensor = true;
            sensor.filter.categoryBits = 4;
            sensor.filter.maskBits = 2;
            body->CreateFixture(&sensor);
        }
        for (int i = 0; i < steps; ++i) world.Step(0.02f, 8, 3);
    }
    // The seconds that 1,000 steps would take: a round of 500 steps in 100 ms gives 0.1 / 0.5 =
    // 0.2.
    state.counters["1000 steps"] = benchmark::Counter(steps * 1e-3, benchmark::Counter::kIsIterationInvariantRate | benchmark::Counter::kInvert);
}

void ours(benchmark::State& state) {
    const int units = static_cast<int>(state.range(0));
    const bool walk = state.range(1);
    for (auto _ : state) {
        World world;
        Ref<Object> floor = createObject("Floor");
        floor->setLayer(9);
        floor->setPosition(Vec2{0, -0.5f});
        floor->add<Collider>().size = {200, 1};
        for (int i = 0; i < units; ++i) {
            Ref<Object> unit = createObject("Unit");
            unit->setPosition(Vec2{static_cast<float>(i) * spacing, 0.151f});
            unit->setLayer(8);
            unit->add<Body>().freezeRotation = true;
            unit->add<Collider>().size = {0.1f, 0.3f};
            // Staggered, so that they don't all turn in the same step: unit 0 starts to the left,
            // unit 8 at step 56 and so to the right.
            if (walk) unit->add<Pacer>().step = i * 7;
            // The radar is a child with a collider but no Body of its own, where the bare row
            // hangs both fixtures on one body.
            Ref<Object> radar = createObject("Radar", unit);
            radar->setLayer(10);
            Collider& area = radar->add<Collider>();
            area.shape = ColliderShape::Circle;
            area.radius = 1.5f;
            area.trigger = true;
        }
        for (int i = 0; i < steps; ++i) world.frame(0.02);
    }
    state.counters["1000 steps"] = benchmark::Counter(steps * 1e-3, benchmark::Counter::kIsIterationInvariantRate | benchmark::Counter::kInvert);
}

BENCHMARK(bareBox2d)->Arg(80)->Arg(160)->Unit(benchmark::kMillisecond);
BENCHMARK(ours)->ArgNames({"units", "walking"})->ArgsProduct({{80, 160}, {0, 1}})->Unit(benchmark::kMillisecond);

}  // namespace
