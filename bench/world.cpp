// What a crowd costs that only waits, and how long a place takes to load.
#include "engine/core/time.h"
#include "engine/core/world.h"
#include "engine/data/document.h"
#include "engine/reflection/class_info.h"

#include <benchmark/benchmark.h>

using namespace engine;

namespace {

constexpr int objects = 1000, routines_each = 10, scene_objects = 2000;

// As units do: most look at something a few times a second.
class Waiter : public Behaviour {
public:
    Routine Watch(float interval) {
        for (;;) {
            co_await seconds(interval);
            ++looks;
        }
    }
    int looks = 0;
};
const ClassInfo waiter = detail::describe<Waiter>({}, {}, {});
const Announce announced(waiter);

void WaitingRoutines(benchmark::State& state) {
    World world;
    for (int i = 0; i < objects; ++i) {
        Waiter& one = createObject("Waiter")->add<Waiter>();
        for (int r = 0; r < routines_each; ++r) one.Watch(0.1f + 0.05f * static_cast<float>(r));
    }
    for (auto _ : state) world.frame(1 / 60.0);
}
BENCHMARK(WaitingRoutines)->Unit(benchmark::kMicrosecond);

// Every tenth object has a door with a lock below it that refer to one another.
std::string street() {
    std::string text;
    for (int i = 0; i < scene_objects / 10; ++i) {
        const std::string number = std::to_string(i), x = std::to_string(i * 0.2);
        text += "- House" + number + "  at " + x + " 0  layer 9\n    Collider  size = [0.1, 0.3], offset = [0, 0.15]\n";
        text += "    - Door  at 0.05 0\n        SpriteRenderer  order = 3, color = #a0522d\n        Button  onClick = [Lock.on, Sign.off]\n";
        for (const char* part : {"Lock", "Sign", "Roof", "Wall", "Step", "Lamp", "Shade", "Pipe"})
            text += std::string("    - ") + part + "  at 0 0.2\n        SpriteRenderer  order = 2, sortingLayer = Ground\n";
    }
    return text;
}

void LoadScene(benchmark::State& state) {
    const std::string text = street();
    for (auto _ : state) {
        World world;
        if (!world.addObjects(parseDocument("street", text)).empty()) state.SkipWithError("the street has mistakes");
    }
}
BENCHMARK(LoadScene)->Unit(benchmark::kMillisecond);

}  // namespace
