// Opening a page against the bare showing, writing and laying out of its widgets. A page may cost four times as much.
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/platform/files.h"
#include "engine/widgets/widgets.h"
#include "tests/support/test_world.h"
#include "ui/ui_manager.h"
#include "world/map/world_map.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

#include <benchmark/benchmark.h>
#include <filesystem>

namespace {

// Times the opening of the quest log, the perk page and the world map, next to the bare work of
// switching the same page off and on and writing its labels again. RunningGame boots the program
// in a folder of its own, starts a game, reveals the maps and adds the quests, so that the pages
// have much to show. In compare the argument "bare" chooses between showBare and the real opening,
// and layOut follows either, so the two rows differ in that one step. The folder has to be set
// before anything loads, which the order of the members ensures.
struct RunningGame {
    struct Home {
        const std::filesystem::path path = std::filesystem::temp_directory_path() / "page-bench";
        Home() { setDataFolder(path); }
        ~Home() { std::filesystem::remove_all(path); }
    } home;
    TestWorld world;
    RunningGame() {
        Scenes::load("Boot");
        until([] { return GameManager::instance && GameManager::instance->GameIsREADY; });
        GameManager& game = *GameManager::instance;
        game.Disable_Save = true;
        game.NewGame();
        game.GoTo_Scene01();
        until([] { return SceneLoader::instance && SceneLoader::instance->SceneLoadingCompleted_After; });
        for (Ref<Node> node : NodeManager::instance->AllNodes) game.myData->Revealed_Maps.push_back(node->Contained_Scene_ID);
        for (Ref<Quest> quest : QuestManager::instance->ALL_Quests) quest->Add();
    }
    // Asks before each frame, so a condition that already holds costs none. After 2,000 frames the
    // waiting ends in any case.
    template <class Condition> void until(Condition condition) {
        for (int frames = 0; frames < 2000 && !condition(); ++frames) world.frame();
    }
};

void showBare(Object& page) {
    page.setOn(false);
    page.setOn(true);
    // The text is copied first, so that setText isn't handed the very string it is about to
    // replace.
    for (Ref<Label> label : page.allBelow<Label>()) label->setText(std::string(label->text));
}

// Asking for the position brings the work of finding it under the clock, and DoNotOptimize keeps
// the compiler from dropping the unused answer.
void layOut(const Object& page) {
    for (Ref<Widget> widget : page.allBelow<Widget>())
        if (widget->object().isActive()) benchmark::DoNotOptimize(widget->position());
}

template <class Open, class Page> void compare(benchmark::State& state, Open open, Page page) {
    RunningGame game;
    // Opened once before the loop: the bare row needs a filled page to show, and the cost of a
    // first opening stays out of both rows.
    open();
    game.world.frame(0);
    for (auto _ : state) {
        if (state.range(0)) showBare(*page());
        else open();
        layOut(*page());
        state.PauseTiming();
        game.world.frame(0);   // what the page has thrown away goes
        state.ResumeTiming();
    }
}

void QuestLog(benchmark::State& state) {
    compare(state, [] { UIManager::instance->QL->Activate(); }, [] { return &UIManager::instance->QL->object(); });
}
BENCHMARK(QuestLog)->ArgName("bare")->Arg(1)->Arg(0)->Unit(benchmark::kMillisecond)->Iterations(300);

void PerkPage(benchmark::State& state) {
    // The page is still on from the round before, so it is switched off first. The comma runs the
    // two calls from left to right.
    compare(state, [] { UIManager::instance->Perk_CharInfo_Screen->setOn(false), UIManager::instance->Open_Perk(); }, [] { return UIManager::instance->Perk_CharInfo_Screen.get(); });
}
BENCHMARK(PerkPage)->ArgName("bare")->Arg(1)->Arg(0)->Unit(benchmark::kMillisecond)->Iterations(300);

void WorldMap(benchmark::State& state) {
    compare(state, [] { NodeManager::instance->Map_Main->setOn(false), NodeManager::instance->OpenMap(); }, [] { return NodeManager::instance->Map_Main.get(); });
}
BENCHMARK(WorldMap)->ArgName("bare")->Arg(1)->Arg(0)->Unit(benchmark::kMillisecond)->Iterations(300);

}  // namespace
