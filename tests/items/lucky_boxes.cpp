#include "items/lucky_boxes.h"

#include "core/saves/so_far.h"
#include "tests/combat/armed_game.h"

#include <algorithm>

// Whoever carries a gun, or has one life only, finds what everybody finds.
TEST(LuckyBoxes, HoldTheSameForEverybody) {
    ArmedGame game("player; box at 0.3");
    game.arm(game.player(), "HuntingRifle");
    soFar().SurvivalModeEnabled = true;
    Unit& box = *game.unit("box");
    const Ref<ItemData> rounds = ItemDataManager::instance->QueryItem("RifleRounds");
    int boxesWithRounds = 0;
    for (int time = 0; time < 100; ++time) {
        box.Inventory.clear();
        fillLuckyBox(box);
        EXPECT_FALSE(box.Inventory.empty());
        boxesWithRounds += std::ranges::any_of(box.Inventory, [&](const Shared<Item>& item) { return item->MyItemData == rounds; });
    }
    EXPECT_TRUE(box.MyUnitData->RandomLootBoxGenerated);
    EXPECT_LT(boxesWithRounds, 40);
}

// What can be thrown lies in them like everything else: nobody is there to hold it.
TEST(LuckyBoxes, HoldNothingInHand) {
    ArmedGame game("player; crate use PackedBox at 0.3");
    const Ref<Unit> crate = game.unit("crate");
    crate->AddItem(newItem(game.goods("Brick"), 3));
    EXPECT_EQ(crate->Inventory.back()->Equiped_Slot, EquipedSlot::None);
}
