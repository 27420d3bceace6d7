// A crowded scene: the player and 79 others, from settlers to wolves, on a street ten long. Every third one walks.
// A frame of it without drawing should take less than 1.5 ms of one core, so that a phone has room for the picture.
#include "items/item_enums.h"
#include "tests/support/test_game.h"

#include <benchmark/benchmark.h>

#include <chrono>

namespace {

constexpr int others = 79;
constexpr double frame_seconds = 1 / 60.0;

void FrameOfACrowd(benchmark::State& state) {
    const char* people[] = {"Settler", "Raider", "Wolf", "MilitiaRifleman", "Mechanic", "Robot", "Zombie"};
    TestGame game;
    std::vector<Ref<Unit>> walkers;
    for (int i = 0; i < others; ++i) {
        const std::string name = "unit" + std::to_string(i);
        game.enter(name + " use " + people[i % 7] + " team 1 at " + std::to_string(0.125 * i - 5));
        if (i % 3 == 0) walkers.push_back(game.unit(name));
    }
    game.run(1);

    int frames = 0;
    for (auto _ : state) {
        const bool right = ++frames / 60 % 2;
        for (Ref<Unit> walker : walkers) right ? walker->MoveRight() : walker->MoveLeft();
        game.frame(frame_seconds);
    }
}
BENCHMARK(FrameOfACrowd)->Unit(benchmark::kMicrosecond)->MinTime(2);

// The same number of people in two sides, shoulder to shoulder: standing, and all striking and shooting without pause.
// Nobody dies of it. A frame of the fight should take at most twice as long as one of the truce, and twenty seconds of it at most
// twice as long as 1,000 steps of the same crowd in Box2D alone: --benchmark_filter='Battle|bareBox2d/80' puts them side by side.
void FrameOfABattle(benchmark::State& state) {
    const bool fights = state.range(0);
    const char* people[] = {"Settler", "Raider", "Wolf", "MilitiaRifleman", "RaiderBrute", "Robot", "Zombie", "SandArcher"};
    TestGame game;
    std::vector<Ref<Unit>> fighters;
    for (int i = 0; i < others; ++i) {
        const std::string name = "unit" + std::to_string(i);
        game.enter(name + " use " + people[i % 8] + " team " + (i % 2 ? "1" : "2") + " at " + std::to_string(0.125 * i - 5));
        fighters.push_back(game.unit(name));
        if (!fights) fighters.back()->Stop_AI();
    }
    game.run(1);
    for (auto _ : state) {
        for (Ref<Unit> fighter : fighters) {
            fighter->MyUnitData->Current_HP = fighter->Current_Max_HP;
            if (fights) fighter->Attack();
        }
        game.frame(frame_seconds);
    }
    state.counters["1000 steps"] = benchmark::Counter(frame_seconds / Time::fixedStep * 1e-3, benchmark::Counter::kIsIterationInvariantRate | benchmark::Counter::kInvert);
}
BENCHMARK(FrameOfABattle)->ArgName("fights")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond)->MinTime(2);

// Eighty people of two sides who know one another and may not attack. With their minds at work a frame should cost at most a
// quarter more than with nobody in.
void FrameOfMinds(benchmark::State& state) {
    const bool think = state.range(0);
    TestGame game;
    for (int i = 0; i < others; ++i) {
        const std::string name = "unit" + std::to_string(i);
        game.enter(name + " team " + (i % 2 ? "1" : "2") + " at " + std::to_string(0.125 * i - 5));
        const Ref<Unit> unit = game.unit(name);
        unit->CanNotAttack = unit->AI_MET_PLAYER_ = true;
        unit->MyAI = think ? AI::Zombie : AI::None;
        if (think) unit->Reboot_AI();
    }
    game.run(3);
    for (auto _ : state) game.frame(frame_seconds);
}
BENCHMARK(FrameOfMinds)->ArgName("think")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond)->MinTime(2);

// A blast that kills twenty at once, with all that they drop. Less than 3 ms, or the explosion stutters.
void TwentyDeaths(benchmark::State& state) {
    for (auto _ : state) {
        TestGame game;
        std::vector<Ref<Unit>> victims;
        for (int i = 0; i < 20; ++i) {
            const std::string name = "unit" + std::to_string(i);
            game.enter(name + " use " + (i % 2 ? "Raider" : "Wolf") + " at " + std::to_string(0.1 * i - 1));
            victims.push_back(game.unit(name));
            victims.back()->Attacked_By_Player = true;
        }
        const auto start = std::chrono::steady_clock::now();
        for (Ref<Unit> victim : victims) {
            victim->MyUnitData->Current_HP = 0;
            victim->DeathCheck(game.player(), {}, DamageSort::Explosion, Melee_Special_Type::None);
        }
        game.frame(frame_seconds);
        state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
    }
}
BENCHMARK(TwentyDeaths)->Unit(benchmark::kMicrosecond)->UseManualTime()->Iterations(40);

}  // namespace
