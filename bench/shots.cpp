// Two hundred bullets fly through a street of forty friends. What each of them adds to a frame should cost at most five times its
// ray: (shots:200 - shots:0) / RaysOfTheSameShots.
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "engine/physics/physics.h"
#include "items/item_enums.h"
#include "tests/support/test_game.h"

#include <benchmark/benchmark.h>

#include <algorithm>

namespace {

// Times a frame of a street with 200 bullets in the air, the same frame with none, and the bare
// rays for as many bullets. Street gives all of them the same crowd. FrameOfShots keeps its
// bullets flying to and fro for as long as the measuring lasts, while RaysOfTheSameShots casts one
// ray from each bullet's starting place.
constexpr int people = 40, bullets = 200, frames_one_way = 30;
constexpr double frame_seconds = 1 / 60.0;
constexpr float speed = 9, height = 0.17f;
constexpr LayerMask units_and_ground{8, 9, 12};

class Street : public TestGame {
public:
    Street() {
        for (int i = 0; i < people; ++i) {
            const std::string name = "unit" + std::to_string(i);
            enter(name + " use Settler team 1 at " + std::to_string(place(i, people)));
            unit(name)->Stop_AI();
        }
        run(1);
    }
    // Spreads them evenly over ten units from -5 on: number 50 of 200 stands at -2.5, and the last
    // at 4.95.
    static float place(int i, int count) { return 10.f * i / count - 5; }
};

void FrameOfShots(benchmark::State& state) {
    Street street;
    PoolerManager& pool = *PoolerManager::instance;
    const auto bullet = std::ranges::find(pool.Projectile_Origins, "Bullet", &Projectile::ID);
    std::vector<Ref<Projectile>> shots;
    for (int i = 0; i < state.range(0); ++i) {
        const Ref<Projectile> shot = pool.Summon_Projectile(*bullet, street.unit("unit0"), true, nullptr,
                                                            {Street::place(i, bullets), height}, false, {}, 1, 0, 0, Melee_Special_Type::None);
        // The bullets have to outlast the measuring: with the way to travel out of reach and the
        // life timer stopped, neither ends a shot while the frames are counted.
        shot->Max_Distance_To_Travel_ = 1e9f;
        shot->Current_Speed = speed;
        shot->CR_LifeTimer.stop();
        shots.push_back(shot);
    }
    int frames = 0;
    for (auto _ : state) {
        // Every 30 frames, half a second or 4.5 units of flight, all turn round: to 90 degrees at
        // frame 30, to -90 at frame 60.
        if (++frames % frames_one_way == 0)
            for (Ref<Projectile> shot : shots) shot->object().setLocalRotation({0, 0, frames / frames_one_way % 2 ? 90.f : -90.f});
        street.frame(frame_seconds);
    }
}
BENCHMARK(FrameOfShots)->ArgName("shots")->Arg(0)->Arg(bullets)->Unit(benchmark::kMicrosecond)->MinTime(2);

void RaysOfTheSameShots(benchmark::State& state) {
    Street street;
    // Each ray is as long as a bullet's way in one frame: 9 / 60 = 0.15.
    for (auto _ : state)
        for (int i = 0; i < bullets; ++i)
            benchmark::DoNotOptimize(rayCast({Street::place(i, bullets), height}, {1, 0}, static_cast<float>(speed * frame_seconds), units_and_ground));
}
BENCHMARK(RaysOfTheSameShots)->Unit(benchmark::kMicrosecond);

}  // namespace
