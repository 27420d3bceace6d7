/*
 * Runs the 2D physics in a small world and checks speeds, contacts, trigger reports, queries and
 * the smoothed places between steps. The fixture builds objects that carry a Listener, whose
 * callbacks add lines such as "Unit meets Zone" to the shared list told. steps() advances the
 * world by frames of one fixed step each, and heardIn() clears the list, steps and returns it
 * sorted, so callback order doesn't matter there; tests about order read told directly. The tests
 * at the end compare the layer table with the constants in the code and check its error messages.
 */
#include "engine/physics/physics.h"

#include "engine/core/world.h"
#include "engine/data/scene_builder.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/physics/named_layers.h"
#include "engine/reflection/class_info.h"

#include <fstream>
#include <sstream>

using namespace engine;

namespace {

std::vector<std::string> told;

// Writes down what its object hears.
class Listener : public Behaviour {
public:
    void onTriggerEnter(Ref<Collider> other) override { told.push_back(name() + " meets " + other->name()); }
    void onTriggerLeave(Ref<Collider> other) override { told.push_back(name() + " loses " + other->name()); }
    void onContactBegin(const Contact& contact) override {
        told.push_back(name() + " touches " + contact.other->name());
        speed = contact.speed;
    }
    void onContactEnd(const Contact& contact) override { told.push_back(name() + " lets go of " + contact.other->name()); }

    float speed = 0;
};

// Walks as units do: its speed is set anew in every fixed step.
class Walker : public Behaviour {
public:
    void onFixedStep() override {
        Ref<Body> body = get<Body>();
        // Only x is set, so falling goes on as before. At speed 0 the velocity is left alone,
        // which lets friction bring the body to rest.
        if (speed != 0) body->setVelocity({speed, body->velocity().y});
    }
    float speed = 0;
};

// Describes a class of this file with Behaviour as its one base and announces it. The order of the
// members matters: info is given the address of base, and announce is given info, so each must
// exist before the next is built.
template <class T> struct Known {
    BaseInfo base = detail::describeBase<T, Behaviour>();
    ClassInfo info = detail::describe<T>({&base, 1}, {}, {});
    Announce announce{info};
};
// These live as long as the program, because the descriptions point into them.
const Known<Listener> listener;
const Known<Walker> walker;

using namespace engine::Layer;

class PhysicsTest : public testing::Test {
protected:
    // GoogleTest builds a new fixture for each test, while told outlives them, so lines of the
    // previous test have to go here.
    PhysicsTest() { told.clear(); }

    // Makes a collider without a body, centred on the given place. The floor, 1 high and centred
    // at -0.5, thus has its top at 0.
    Ref<Collider> box(std::string name, int layer, Vec2 at, Vec2 size = {0.1f, 0.3f}) {
        Ref<Object> object = createObject(std::move(name));
        object->setLayer(layer);
        object->setPosition(at);
        object->add<Listener>();
        Collider& collider = object->add<Collider>();
        collider.size = size;
        return &collider;
    }
    Ref<Collider> area(std::string name, int layer, Vec2 at, float radius) {
        Ref<Collider> collider = box(std::move(name), layer, at);
        collider->shape = ColliderShape::Circle;
        collider->radius = radius;
        collider->trigger = true;
        return collider;
    }
    // Stands on the ground, which is at height 0 where there is any.
    Ref<Body> unit(std::string name, float x) {
        // The default box is 0.3 high, so its centre rests at 0.15; the unit starts 0.001 above
        // the ground.
        Ref<Collider> collider = box(std::move(name), Units, {x, 0.151f});
        Body& body = collider->object().add<Body>();
        body.freezeRotation = true;
        return &body;
    }
    void floor() { box("Floor", Ground, {0, -0.5f}, {40, 1}); }

    void steps(int count) {
        // 0.02 is the length of one fixed step, so count frames give exactly count steps.
        for (int i = 0; i < count; ++i) world.frame(0.02);
    }
    std::vector<std::string> heardIn(int count) {
        told.clear();
        steps(count);
        std::ranges::sort(told);
        return told;
    }

    World world;
};
using Heard = std::vector<std::string>;

TEST_F(PhysicsTest, AForceActsForOneStepWhateverTheSize) {
    // Expected speeds after one step of 0.02: 50 on mass 1 gives 50 * 0.02 = 1, and mass 2 halves
    // it. Drag 3 divides by 1 + 3 * 0.02 = 1.06. Gravity gives -9.81 * 0.02 = -0.1962 whatever the
    // mass, and half of it at scale 0.5.
    struct { float force, mass, drag, gravity, speed; } cases[] = {
        {50, 1, 0, 0, 1}, {50, 2, 0, 0, 0.5f}, {50, 1, 3, 0, 1 / 1.06f}, {0, 1, 0, 1, -0.1962f}, {0, 5, 0, 0.5f, -0.0981f}};
    for (const auto& c : cases)
        for (float size : {0.02f, 2.0f}) {
            Ref<Collider> thing = box("Thing", Debris, {0, 5}, {size, size});
            Body& body = thing->object().add<Body>();
            body.mass = c.mass;
            body.drag = c.drag;
            body.gravityScale = c.gravity;
            // Given in two parts, 30 and 20 for a force of 50, to show that the forces of one step
            // add up.
            body.addForce({0, c.force * 0.6f});
            body.addForce({0, c.force * 0.4f});
            steps(1);
            EXPECT_NEAR(body.velocity().y, c.speed, 1e-5) << c.force << " on " << c.mass;
            // With drag and gravity gone, the speed could change in the next steps only if the
            // force were still acting.
            body.drag = body.gravityScale = 0;
            steps(3);
            EXPECT_NEAR(body.velocity().y, c.speed, 1e-5);
            thing->object().destroy();
        }
}

TEST_F(PhysicsTest, WalksAtFullSpeedOverJoinedTilesAndThenSlides) {
    // Twenty tiles of 0.25 side by side, their tops at 0. They reach from -0.125 to 4.875, which
    // leaves room for the walk and the slide; a walker that caught on a seam would fall short or
    // hop.
    for (int i = 0; i < 20; ++i) box("Tile", Ground, {i * 0.25f, -0.1f}, {0.25f, 0.2f});
    Ref<Body> body = unit("Walker", 0);
    Walker& walker = body->object().add<Walker>();
    steps(20);
    walker.speed = 0.8f;
    // One step at full speed comes before the start is noted. The 200 steps after it then cover
    // 200 * 0.02 * 0.8 = 3.2.
    steps(1);
    const float start = body->position().x, height = body->position().y;
    steps(200);
    EXPECT_NEAR(body->position().x - start, 3.2f, 0.002f);
    EXPECT_NEAR(body->position().y, height, 0.002f);

    walker.speed = 0;   // friction 0.4 brings him to rest over v^2 / 2 / 0.4 / 9.81
    const float stop = body->position().x;
    // Friction needs 0.8 / (0.4 * 9.81), about 0.2 seconds or ten steps, to stop him, so 60 are
    // plenty.
    steps(60);
    EXPECT_NEAR(body->position().x - stop, 0.0815f, 0.01f);
    EXPECT_NEAR(body->velocity().x, 0, 1e-4);
}

TEST_F(PhysicsTest, ASpeedSetOnceOutsideTheFixedStepMeetsFrictionAtOnce) {
    floor();
    Ref<Body> body = unit("Roller", 0);
    steps(20);
    body->setVelocity({1, 0});
    steps(1);
    // One step of friction takes 0.4 * 9.81 * 0.02 = 0.0785 off the speed of 1.
    EXPECT_NEAR(body->velocity().x, 1 - 0.4f * 9.81f * 0.02f, 0.002f);
}

TEST_F(PhysicsTest, FrozenDirectionsHold) {
    floor();
    Ref<Body> hanging = unit("Hanging", 0), pinned = unit("Pinned", 1);
    hanging->object().setPosition(Vec2{0, 2});
    hanging->freezeY = true;
    pinned->freezeX = true;
    steps(5);
    // As in the first test, 50 for one step gives speed 1 at mass 1, and 50 steps then carry the
    // free direction 1 further. The frozen ones are compared exactly, not nearly.
    hanging->addForce({50, 0});
    pinned->addForce({50, 0});
    steps(50);
    EXPECT_EQ(hanging->position().y, 2);
    EXPECT_NEAR(hanging->position().x, 1, 0.01f);
    EXPECT_EQ(pinned->position().x, 1);
}

TEST_F(PhysicsTest, WhoMeetsWhomIsATableInTheData) {
    floor();
    Ref<Body> one = unit("One", 0), two = unit("Two", 0.5f);
    box("Door", Ground, {1, 0.5f}, {0.1f, 1});
    area("Radar", Detectors, {0.5f, 0}, 1);
    area("Trap", Triggers, {0.5f, 0}, 1);
    one->object().add<Walker>().speed = 1;
    // What is absent counts as well: the floor and the door overlap the radar and the trap, yet no
    // line tells of it.
    EXPECT_EQ(heardIn(1), (Heard{"Floor touches One", "Floor touches Two", "One meets Radar", "One meets Trap", "One touches Floor",
                                 "Radar meets One", "Radar meets Two", "Trap meets One", "Trap meets Two", "Two meets Radar", "Two meets Trap",
                                 "Two touches Floor"}));
    steps(100);   // through the other unit, up to the door
    // The near face of the door is at 0.95 and half a unit is 0.05 wide, so One stops at 0.9. On
    // its way it passes Two at 0.5 without pushing it.
    EXPECT_NEAR(one->position().x, 0.9f, 0.005f);
    EXPECT_NEAR(two->position().x, 0.5f, 0.001f);
}

TEST_F(PhysicsTest, TriggersReportWhateverTheCause) {
    Ref<Collider> zone = area("Zone", Triggers, {0, 0}, 0.5f);
    // The variable hides the fixture's method of the same name, hence the qualified call.
    Ref<Body> unit = PhysicsTest::unit("Unit", 5);
    unit->gravityScale = 0;
    Ref<Collider> collider = unit->get<Collider>();
    const auto place = [&](float x) { unit->object().setPosition(Vec2{x, 0}); };
    steps(1);

    const Heard in{"Unit meets Zone", "Zone meets Unit"}, out{"Unit loses Zone", "Zone loses Unit"}, nothing;
    // An object that is switched off hears nothing itself, so hiding one side leaves just the line
    // of the other. Switching off only the collider or the simulation still tells both.
    const Heard zone_out{"Unit loses Zone"}, unit_out{"Zone loses Unit"};
    // Each row starts from the state the row before it left, so their order matters. In the first,
    // the unit's edge is at -0.56 + 0.05 = -0.51, just outside the radius of 0.5; one step at
    // speed 1 brings it to -0.49, inside.
    struct { const char* what; std::function<void()> act; Heard heard; } story[] = {
        {"walks in", [&] { place(-0.56f); unit->setVelocity({1, 0}); }, in},
        {"stays", [&] { unit->setVelocity({}); }, nothing},
        {"is put elsewhere", [&] { place(3); }, out},
        {"the zone is moved to it", [&] { zone->object().setPosition(Vec2{3, 0}); }, in},
        {"its collider is switched off", [&] { collider->setOn(false); }, out},
        {"and on", [&] { collider->setOn(true); }, in},
        {"its simulation is switched off", [&] { unit->simulated = false; }, out},
        {"and on", [&] { unit->simulated = true; }, in},
        {"it is hidden", [&] { unit->object().setOn(false); }, unit_out},
        {"and shown", [&] { unit->object().setOn(true); }, in},
        {"the zone is hidden", [&] { zone->object().setOn(false); }, zone_out},
        {"and shown", [&] { zone->object().setOn(true); }, in},
        {"the zone shrinks", [&] { zone->radius = 0.01f; place(3.2f); }, out},
        {"and grows", [&] { zone->radius = 0.5f; }, in},
        {"it changes its layer", [&] { unit->object().setLayer(Cover); }, out},
        {"and back", [&] { unit->object().setLayer(Units); }, in},
        {"it turns into a trigger itself", [&] { collider->trigger = true; }, {"Unit loses Zone", "Unit meets Zone", "Zone loses Unit", "Zone meets Unit"}},
        {"it loses the collider", [&] { collider->remove(); }, out},
    };
    for (const auto& step : story) {
        step.act();
        EXPECT_EQ(heardIn(1), step.heard) << step.what;
    }
}

TEST_F(PhysicsTest, OffAndOnInOneCallIsLeavingAndEnteringAnew) {
    Ref<Collider> zone = area("Zone", Triggers, {0, 0}, 0.5f), unit = box("Unit", Units, {0.1f, 0});
    steps(1);
    for (Ref<Collider> switched : {zone, unit}) {
        told.clear();
        switched->setOn(false);
        switched->setOn(true);
        // Collider and object are both switched off and on before the next step, yet this must
        // count as one leaving and one entering: four lines, not eight.
        switched->object().setOn(false);
        switched->object().setOn(true);
        EXPECT_TRUE(told.empty()) << "reports wait for the physics step";
        steps(1);
        ASSERT_EQ(told.size(), 4u);
        // Both losses come before both meetings. Within each pair the order is left open, so sets
        // are compared.
        EXPECT_EQ(std::set(told.begin(), told.begin() + 2), (std::set<std::string>{"Unit loses Zone", "Zone loses Unit"}));
        EXPECT_EQ(std::set(told.begin() + 2, told.end()), (std::set<std::string>{"Unit meets Zone", "Zone meets Unit"}));
    }
}

TEST_F(PhysicsTest, TheOldPlaceIsLeftBeforeTheNewOneIsEntered) {
    area("Grass", Triggers, {0, 0}, 0.5f);
    area("Sand", Triggers, {1, 0}, 0.4f);
    Ref<Collider> unit = box("Unit", Units, {1, 0});
    steps(1);
    unit->object().setPosition(Vec2{0, 0});
    told.clear();
    steps(1);
    // Only the unit's own lines are kept, in the order they came; heardIn() would have sorted that
    // order away.
    std::erase_if(told, [](const std::string& line) { return !line.starts_with("Unit"); });
    EXPECT_EQ(told, (Heard{"Unit loses Sand", "Unit meets Grass"}));
}

TEST_F(PhysicsTest, WhatIsDestroyedIsReportedWhileItCanBeRead) {
    area("Zone", Triggers, {0, 0}, 0.5f);
    Ref<Collider> unit = box("Unit", Units, {0.1f, 0});
    Ref<Object> cart = createObject("Cart");
    unit->object().setParent(cart);
    steps(1);
    cart->destroy();
    // Listener reads the name of the other object, so both must still be readable when the report
    // comes, though it was their parent that was destroyed. The further steps show that nothing is
    // reported twice.
    EXPECT_EQ(heardIn(1), (Heard{"Unit loses Zone", "Zone loses Unit"}));
    EXPECT_EQ(heardIn(2), Heard{});
    EXPECT_FALSE(unit);
}

TEST_F(PhysicsTest, ABodyHearsOfItsPartsButPartsDoNotMeetEachOther) {
    Ref<Body> unit = PhysicsTest::unit("Unit", 0);
    unit->gravityScale = 0;
    Ref<Collider> radar = area("Radar", Detectors, {0, 0}, 1);
    box("Other", Units, {0.3f, 0});
    radar->object().setParent(&unit->object());
    // The radar is now part of the unit's body, so Unit hears of Other as well, while Other is
    // told of the collider itself, Radar. Radar and Unit overlap without a line.
    EXPECT_EQ(heardIn(1), (Heard{"Other meets Radar", "Radar meets Other", "Unit meets Other"}));
    unit->object().setPosition(Vec2{5, 0});
    EXPECT_EQ(heardIn(1), (Heard{"Other loses Radar", "Radar loses Other", "Unit loses Other"}));
}

TEST_F(PhysicsTest, ContactsBeginAndEndOnce) {
    Ref<Collider> hill = box("Hill", Ground, {0, 0});
    hill->shape = ColliderShape::Polygon;   // with a dent between two humps: a body can rest on both
    // The dent is 0.04 wide and the crate 0.1, so it rests on both edges; two places of contact
    // must still give one report.
    hill->points = {{-1, 0}, {-1, -1}, {1, -1}, {1, 0}, {0.02f, 0}, {0, -0.1f}, {-0.02f, 0}};
    Ref<Body> crate = unit("Crate", 0);
    crate->object().setPosition(Vec2{0, 0.5f});
    EXPECT_EQ(heardIn(60), (Heard{"Crate touches Hill", "Hill touches Crate"}));
    // The crate's underside starts at 0.5 - 0.15 = 0.35 above the hill, and a fall from there ends
    // at sqrt(2 * 9.81 * 0.35), about 2.6.
    EXPECT_NEAR(crate->get<Listener>()->speed, std::sqrt(2 * 9.81f * 0.35f), 0.2f);
    EXPECT_NEAR(crate->position().y, 0.15f, 0.003f);
    crate->object().setPosition(Vec2{0, 3});
    EXPECT_EQ(heardIn(1), (Heard{"Crate lets go of Hill", "Hill lets go of Crate"}));
}

TEST_F(PhysicsTest, QueriesFindEverythingWhereItIsNow) {
    Ref<Collider> far = box("Far", Units, {2, 0}), near = box("Near", Units, {1, 0}), around = area("Around", Units, {0, 0}, 0.2f);
    box("Wall", Ground, {1.5f, 0});
    Ref<Collider> late = box("Late", Units, {-1, 9});
    const auto names = [](const auto& found) {
        std::string all;
        for (const auto& one : found) {
            if constexpr (requires { one.collider; }) all += one.collider->name() + " ";
            else all += one->name() + " ";
        }
        return all;
    };
    // The direction is 3 long on purpose: only length decides how far the ray goes.
    const auto ray = [&](float length) { return names(rayCast({0, 0}, {3, 0}, length, {Units})); };

    EXPECT_EQ(ray(5), "Around Near Far ");
    EXPECT_EQ(names(rayCast({0, 0}, {3, 0}, 5, {Units, Ground})), "Around Near Wall Far ");
    // The wall's near face is at 1.5 - 0.05 = 1.45, measured in world units and not in lengths of
    // the direction.
    EXPECT_NEAR(rayCast({0, 0}, {3, 0}, 5, {Ground})[0].distance, 1.45f, 1e-5);
    EXPECT_EQ(names(rayCast({3, 0}, {-1, 0}, 5, {Units})), "Far Near Around ");
    EXPECT_EQ(ray(0.9f), "Around ");
    // A ray of length 0 still finds the collider that its start lies in.
    EXPECT_EQ(ray(0), "Around ");
    EXPECT_EQ(names(overlapCircle({0, 0}, 1, {Units})), "Near Around ");
    EXPECT_EQ(names(overlapCircle({0, 0}, 0.9f, {Units})), "Around ");

    // No step runs between these changes and the queries below, so the queries must take up new
    // places and layers by themselves.
    late->object().setPosition(Vec2{0.5f, 0});
    near->object().setLayer(Debris);
    EXPECT_EQ(ray(5), "Around Late Far ");
    EXPECT_EQ(names(overlapCircle({1, 0}, 0, {Debris})), "Near ");
    far->object().setLocalScale({-4, 1, 1});   // mirrored and wide, its collider to one side
    far->offset = {0.25f, 0};
    steps(1);
    EXPECT_EQ(names(overlapCircle({1, 0}, 0.1f, {Units})), "Far ");
    // The offset is scaled and mirrored with the object: 2 + 0.25 * -4 = 1. The half width is 0.05
    // * 4 = 0.2, positive despite the negative scale.
    EXPECT_NEAR(far->bounds().centre.x, 1, 1e-5);
    EXPECT_NEAR(far->bounds().halfSize.x, 0.2f, 1e-5);
    far->object().add<Body>().simulated = false;
    around->setOn(false);
    EXPECT_EQ(ray(5), "Late ");
}

TEST_F(PhysicsTest, ACopyOfAMovingThingMovesOn) {
    Ref<Body> original = unit("Unit", 0);
    original->gravityScale = 0;
    original->setVelocity({1, 0});
    steps(1);
    Ref<Object> twin = copy(Ref<Object>(&original->object()), Vec2{0, 3});
    steps(50);
    // The copy took over the speed of 1, and 50 steps of 0.02 carry it from 0 to 1.
    EXPECT_NEAR(twin->position().x, 1, 0.01f);
    EXPECT_NEAR(twin->position().y, 3, 0.01f);
    EXPECT_EQ(overlapCircle({1, 3}, 0.05f, {Units}).size(), 1u);
}

// Without this, whoever runs trembles: six frames hold only five steps.
TEST_F(PhysicsTest, MovingBodiesGlideForTheEye) {
    const Ref<Body> runner = unit("Runner", 0);
    Object& object = runner->object();
    runner->gravityScale = 0;
    runner->setVelocity({1, 0});
    steps(5);
    std::vector<float> seen;
    for (int i = 0; i < 12; ++i) {
        world.frame(1 / 60.0);
        const float place = object.position().x;
        {
            // position() gives the smoothed place only while this object lives. The inner block
            // ends it, and the check after the block makes sure the simulated place is back
            // unchanged.
            const Physics::Gliding gliding(physics());
            seen.push_back(object.position().x);
        }
        EXPECT_EQ(object.position().x, place);
    }
    // At speed 1 each frame has to show 1/60, about 0.0167, of progress; the bare steps would show
    // 0.02 in most frames and 0 in some.
    for (std::size_t i = 1; i < seen.size(); ++i) EXPECT_NEAR(seen[i] - seen[i - 1], 1 / 60.f, 0.0005f);

    object.setPosition(Vec2{5, 0});   // nobody glides through a door
    const Physics::Gliding gliding(physics());
    EXPECT_EQ(object.position().x, 5);
}

TEST(LayerTable, HasTheNumbersThatTheCodeKnows) {
    std::map<std::string, int> written;
    std::ifstream file(contentFolder() + "/layers.txt");
    for (std::string line; std::getline(file, line);) {
        std::istringstream words(line);
        int number;
        // Lines that don't begin with a number and a name, such as remarks, are passed over.
        if (std::string name; words >> number >> name) written[name] = number;
    }
    EXPECT_EQ(written, (std::map<std::string, int>{{"Default", Default}, {"Units", Units}, {"Ground", Ground}, {"Detectors", Detectors}, {"Thrown", Thrown},
                                                   {"Cover", Cover}, {"Reach", Reach}, {"Zones", Zones}, {"Triggers", Triggers},
                                                   {"Throwables", Throwables}, {"Throwables2", Throwables2}, {"Debris", Debris}, {"Far_ground", Far_ground}, {"Signs", Signs}}));
}

TEST(LayerTable, NamesTheFaultyLine) {
    for (const char* text : {"8 Units meets 9\n9 Ground touches 8", "\n8 Units meets 32", "# layers\nUnits"}) {
        try {
            LayerTable::parse("layers.txt", text);
            ADD_FAILURE() << text;
        } catch (const std::exception& error) {
            EXPECT_TRUE(std::string(error.what()).starts_with("layers.txt:2: ")) << error.what();
        }
    }
}

}  // namespace
