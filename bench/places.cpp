// One walk through all places late in the game, with a save in each. Entering the slowest should take less than 50 ms, the frame
// of a save less than 33 ms, and the memory in use at most a quarter more than after the first ten places.
// The memory counts from a fresh program: build/bench --benchmark_filter=EnterAllPlaces
#include "core/game_manager.h"
#include "core/saves/save_desk.h"
#include "core/scenes/scene_manager.h"
#include "engine/core/scenes.h"
#include "engine/core/world.h"
#include "engine/drawing/drawing.h"
#include "engine/numbers/random.h"
#include "engine/platform/files.h"
#include "engine/platform/window.h"
#include "engine/program/script.h"
#include "engine/widgets/widgets.h"
#include "unit/actor/unit.h"

#include <benchmark/benchmark.h>

#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <fstream>
#include <unistd.h>

namespace {

constexpr int early_places = 10, frames_in_a_place = 300, frames_of_a_save = 120, frames_until_he_walks = 120;
constexpr float step_of_a_frame = 0.012f;   // units

// Of the game's own thread, so that a busy machine hardly changes it.
double machineMilliseconds() {
    timespec used;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &used);
    return static_cast<double>(used.tv_sec) * 1e3 + static_cast<double>(used.tv_nsec) / 1e6;
}

double millisecondsOfFrame(World& world, bool withSave = false) {
    const double began = machineMilliseconds();
    if (withSave) GameManager::instance->Save(true);
    world.frame(1 / 60.0);
    return machineMilliseconds() - began;
}

double megabytesInUse() {
    double all = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> all >> resident;
    return resident * static_cast<double>(sysconf(_SC_PAGESIZE)) / 1e6;
}

// Somebody late in the game, who has been saved in a home of his own.
struct LateGame {
    struct Home {
        const std::filesystem::path path = std::filesystem::temp_directory_path() / "places-bench";
        Home() { setDataFolder(path); }
        ~Home() {
            SaveDesk::desk().finish();
            std::filesystem::remove_all(path);
        }
    } home;
    World world;
    bool begun;

    LateGame() {
        Random::seed(1);   // whatever was measured before: it begins with lessons and a fight
        Scenes::load("Boot");
        engine::Script road("bench/a_late_game.txt", home.path);
        while (!road.ended()) {
            road.beforeFrame();
            world.frame(road.frameLength());
        }
        begun = !road.failed();
    }
};

std::vector<std::string> allPlaces() {
    std::vector<std::string> all;
    std::ifstream places("tests/blind_hand/places.txt");
    for (std::string first, second, place; places >> first >> second && std::getline(places >> std::ws, place);) all.push_back(place);
    return all;
}

void EnterAllPlaces(benchmark::State& state) {
    LateGame game;
    World& world = game.world;
    if (!game.begun) return state.SkipWithError("the late game didn't begin");

    double slowest = 0, early = 0, slowestSaving = 0;
    for (auto _ : state) {
        int entered = 0;
        for (const std::string& place : allPlaces()) {
            GameManager::instance->Save(false);
            SceneManager::instance->GoToScene(place, false, 0);
            double entering = 0;
            for (int frame = 0; frame < frames_in_a_place; ++frame) entering = std::max(entering, millisecondsOfFrame(world));
            if (Scenes::current() != place) return state.SkipWithError(("he didn't reach " + place).c_str());
            if (entering > slowest) state.SetLabel("slowest: " + place);
            slowest = std::max(slowest, entering);
            slowestSaving = std::max(slowestSaving, millisecondsOfFrame(world, true));
            for (int frame = 0; frame < frames_of_a_save; ++frame) world.frame(1 / 60.0);   // its text is written in small pieces
            if (++entered == early_places) early = megabytesInUse();
        }
    }
    state.counters["slowest_ms"] = slowest;
    state.counters["saving_ms"] = slowestSaving;
    state.counters["MB_after_ten"] = early;
    state.counters["MB_after_all"] = megabytesInUse();
}
BENCHMARK(EnterAllPlaces)->Unit(benchmark::kMillisecond)->Iterations(1);

// What a player waits for, in a window that nobody sees: the longest picture while he arrives, which should take less than 100 ms, in the
// first place of an evening, too, and the longest while he walks on, which should take less than 17.
void DrawAllPlaces(benchmark::State& state) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    LateGame game;
    if (!game.begun) return state.SkipWithError("the late game didn't begin");
    Drawing::setInterface(Widgets::draw);
    Window::open("places");
    double slowest = 0, slowestWalking = 0;
    for (auto _ : state)
        for (const std::string& place : allPlaces()) {
            SceneManager::instance->GoToScene(place, false, 0);
            double arriving = 0, walking = 0;
            for (int frame = 0; frame < frames_in_a_place; ++frame) {
                const Ref<Unit> player = GameManager::instance->PlayerUnit;
                if (frame > frames_until_he_walks) player->object().setPosition(player->position() + Vec3{step_of_a_frame, 0, 0});
                game.world.frame(1 / 60.0);
                const double began = machineMilliseconds();
                Drawing::draw();
                double& longest = frame > frames_until_he_walks ? walking : arriving;
                longest = std::max(longest, machineMilliseconds() - began);
            }
            std::printf("%6.0f ms  %6.0f ms  %4.0f MB  %s\n", arriving, walking, megabytesInUse(), place.c_str());
            if (arriving > slowest) state.SetLabel("slowest: " + place);
            slowest = std::max(slowest, arriving);
            slowestWalking = std::max(slowestWalking, walking);
        }
    Window::close();
    state.counters["slowest_ms"] = slowest;
    state.counters["walking_ms"] = slowestWalking;
    state.counters["MB_after_all"] = megabytesInUse();
}
BENCHMARK(DrawAllPlaces)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace
