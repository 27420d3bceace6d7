/*
 * Lets particles and trails run for set times and checks how many are left, what they report and
 * where they reach. The expected counts follow from rate, lifetime and the time run so far. Hits
 * are counted by a PictureWitness on the same object as the particles.
 */
#include "tests/engine/drawing/seen.h"

namespace {

TEST(Particles, FlyOnAfterTheirEmissionEnds) {
    PictureWorld world(R"(
        - Fire
            Particles  rate = 50, lifetime = 1, lifetimeVariation = 0, burst = 3
    )");
    const Ref<Particles> fire = world.get<Particles>("Fire");
    EXPECT_EQ(fire->count(), 3);
    world.run(0.4);
    // The burst of 3 and 0.4 s at 50 a second make 3 + 20 = 23.
    EXPECT_NEAR(fire->count(), 23, 1);
    fire->stop();
    world.run(0.4);
    EXPECT_NEAR(fire->count(), 23, 1);
    // At 1.6 s even the youngest, born at 0.4 s, has outlived its second.
    world.run(0.8);
    EXPECT_EQ(fire->count(), 0);

    fire->emit(10);
    fire->clear();
    EXPECT_EQ(fire->count(), 0);
}

TEST(Particles, ReportWhatTheyFallOn) {
    PictureWorld world(R"(
        - Ground  at 0 -0.5  layer 9
            Collider  size = [4, 0.2]
        - Shard
            Particles  emitting = false, speed = 0, gravity = 9.8, lifetime = 5, collides = true
            PictureWitness
    )");
    world.get<Particles>("Shard")->emit(1);
    // The ground's top is at -0.4, which a fall at 9.8 reaches after about 0.29 s: not yet at 0.1
    // s, but well before 0.6 s.
    world.run(0.1);
    EXPECT_EQ(world.get<PictureWitness>("Shard")->Hits, 0);
    world.run(0.5);
    EXPECT_EQ(world.get<PictureWitness>("Shard")->Hits, 1);
    EXPECT_EQ(world.get<Particles>("Shard")->count(), 0);
}

TEST(Particles, AreSilentOnceTheyLie) {
    PictureWorld world(R"(
        - Ground  at 0 -0.3  layer 9
            Collider  size = [4, 0.2]
        - Case
            Particles  emitting = false, speed = 0.5, gravity = 1.6, lifetime = 5, collides = true, bounce = 0.35
            PictureWitness
    )");
    world.get<Particles>("Case")->emit(1);
    world.run(3);
    EXPECT_GE(world.get<PictureWitness>("Case")->Hits, 1);
    // Contact is not reported anew for each frame it lies there, or 3 s would give far more hits.
    EXPECT_LE(world.get<PictureWitness>("Case")->Hits, 3);
    EXPECT_EQ(world.get<Particles>("Case")->count(), 1);
}

TEST(Trails, NeverReachBackToWhereTheirObjectWasBefore) {
    PictureWorld world(R"(
        - Bullet
            Trail  seconds = 1
    )");
    const Ref<Object> bullet = world.object("Bullet");
    const Ref<Trail> trail = bullet->get<Trail>();
    for (int i = 0; i < 10; ++i) {
        bullet->setPosition(Vec2{0.05f * static_cast<float>(i), 0});
        world.frame();
    }
    EXPECT_GT(trail->length(), 5u);
    bullet->setOn(false);
    bullet->setPosition(Vec2{0.5f, 0.5f});
    bullet->setOn(true);
    world.frame();
    // A trail that still held the old points at height 0 would be 0.5 high.
    EXPECT_LT(trail->bounds().height, 0.1f);
}

TEST(Trails, OfNoWidthAreNotSeen) {
    for (const float width : {0.03f, 0.f}) {
        PictureWorld world(R"(
            - Flame
                Trail  seconds = 1
        )");
        const Ref<Object> flame = world.object("Flame");
        flame->get<Trail>()->width = width;
        // The flame jumps over 0 and ends at 0.2, so what is seen at the origin can only be its
        // trail.
        for (const float x : {-0.2f, -0.1f, 0.1f, 0.2f}) {
            flame->setPosition(Vec2{x, 0});
            world.frame();
        }
        EXPECT_EQ(Seen().at({}) == "nothing", width == 0) << width;
    }
}

}  // namespace
