// Buffs come and go with nearly every hit. Giving one and taking it away should cost at most five rebuilds of the stats, and a crowd
// in which everybody has ten ticking buffs at most a tenth more for each frame than the same crowd without.
#include "buffs/buff.h"
#include "tests/support/test_game.h"

#include <benchmark/benchmark.h>

namespace {

constexpr int crowd = 80, buffs_each = 10;
constexpr double frame_seconds = 1 / 60.0;

Ref<Buff> template_(const char* name) { return Templates::find(name)->get<Buff>(); }

const char* usual[buffs_each] = {"Marshal_Buff", "CBH_Buff", "EliteRewardDamage", "GuitarBuff", "Hunger_Buff",
                                 "Thirst_Buff",  "K2Crit",   "BossRewardCalm",    "UZI_Buff",   "Kine_IncArmor"};

struct Player {
    TestGame game;
    Ref<Unit> unit = game.player();
    Player() {
        for (const char* name : usual) unit->AddBuff(template_(name), unit);
    }
};

void RebuildStats(benchmark::State& state) {
    Player player;
    for (auto _ : state) player.unit->UpdateStat();
}
BENCHMARK(RebuildStats);

void GiveAndTakeABuff(benchmark::State& state) {
    Player player;
    const Ref<Buff> buff = template_("HK_DeBuff");
    for (auto _ : state) {
        player.unit->AddBuff(buff, player.unit);
        player.unit->RemoveBuff_Type(buff);
    }
}
BENCHMARK(GiveAndTakeABuff);

void FrameOfACrowdWithBuffs(benchmark::State& state) {
    const bool ticking = state.range(0);
    TestGame game;
    game.add("- Itch\n    Buff  Infinite_Duration = true, Tick_Time = 0.6\n");
    for (int i = 0; i < crowd; ++i) {
        const std::string name = "unit" + std::to_string(i);
        game.enter(name + " team 1 at " + std::to_string(0.125 * i - 5));
        for (int buff = 0; ticking && buff < buffs_each; ++buff) game.unit(name)->AddBuff(game.get<Buff>("Itch"), game.unit(name));
    }
    game.run(1);
    for (auto _ : state) game.frame(frame_seconds);
}
BENCHMARK(FrameOfACrowdWithBuffs)->ArgName("ticking")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond)->MinTime(2);

}  // namespace
