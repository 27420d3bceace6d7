// The bag with 200 things in it. Opening it, and every deed that builds the list anew, should cost at most ten times the bare
// copying of 200 rows and lines.
#include "items/inventory/inventory.h"
#include "items/inventory/inventory_enums.h"
#include "items/inventory/item_rows.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "tests/ui/screen_game.h"

#include <benchmark/benchmark.h>

namespace {

// Times three deeds on the same full bag: plain copying of a row and a line, opening the bag, and
// putting on a helmet. Each benchmark builds a FullBag of its own and repeats one deed under the
// clock. With the clock stopped it clears up where needed and runs a frame, so the game catches up
// outside the measured time.
constexpr int things = 200;

struct FullBag {
    ScreenGame game;
    // Both references are taken from the game, so it has to stay declared above them: members are
    // initialised in the order of declaration.
    Unit& player = *game.player();
    Inventory& bag = *game.ui().Inventory_Common;

    FullBag() {
        const auto& kinds = ItemDataManager::instance->ALL_REALLY_ITEMS_GEARS;
        player.Inventory.clear();
        player.MyUnitData->Level = 50;
        player.MyUnitData->Current_CarryWeight = 1000;
        // With fewer than 200 kinds the index wraps round: of 60 kinds, thing 60 is kind 0 again.
        for (std::size_t i = 0; i < things; ++i) player.AddItem(newItem(kinds[i % kinds.size()]->MyItemData));
        game.ui().Open_Player_Inventory();
        game.frame();
    }
};

void CopyingTheRows(benchmark::State& state) {
    FullBag full;
    const Ref<Object> place = createObject("Place");
    for (auto _ : state) {
        for (int i = 0; i < things; ++i) {
            copy(full.bag.Origin_ItemDisplayer_GameObject, {.parent = place});
            copy(full.bag.TheLine, {.parent = place});
        }
        state.PauseTiming();
        // Without this the place would grow by 400 objects each round, and later rounds would
        // measure something else than the first.
        for (Ref<Object> row : place->children()) row->destroy();
        full.game.frame();
        state.ResumeTiming();
    }
}
BENCHMARK(CopyingTheRows)->Unit(benchmark::kMicrosecond);

void OpeningTheBag(benchmark::State& state) {
    FullBag full;
    for (auto _ : state) {
        full.bag.Activate(&full.player, InventoryMOD::Mine);
        state.PauseTiming();
        full.game.frame();
        state.ResumeTiming();
    }
}
BENCHMARK(OpeningTheBag)->Unit(benchmark::kMicrosecond);

void PuttingSomethingOn(benchmark::State& state) {
    FullBag full;
    const auto helmet = std::ranges::find_if(full.bag.Item_Displayers_To_Use, [](Ref<ItemDisplayer> row) {
        return row->Displayed_Item->MyItemData->MyType == ItemType::Helmat;
    });
    // Equip takes no argument, so the helmet has to be chosen by this click before the loop.
    full.bag.OnItemClick(*helmet);
    for (auto _ : state) {
        full.bag.Equip();
        state.PauseTiming();
        // Taken off again with the clock stopped: only Equip counts, and the next round starts
        // from a bare head.
        full.bag.Unequip();
        full.game.frame();
        state.ResumeTiming();
    }
}
BENCHMARK(PuttingSomethingOn)->Unit(benchmark::kMicrosecond);

}  // namespace
