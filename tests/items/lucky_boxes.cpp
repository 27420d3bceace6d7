#include "items/lucky_boxes.h"

#include "core/saves/so_far.h"
#include "tests/combat/armed_game.h"

#include <algorithm>

// Whoever carries a gun, or has one life only, finds what everybody finds.
TEST(LuckyBoxes, HoldTheSameForEverybody) {
    int boxesWithRounds = 0;
    for (int time = 0; time < 100; ++time) {
        ArmedGame game("player; box at 0.3");
        game.arm(game.player(), "HuntingRifle");
        soFar().SurvivalModeEnabled = true;
        const Ref<Unit> box = game.unit("box");
        box->Inventory.clear();
        fillLuckyBox(*box);
        EXPECT_FALSE(box->Inventory.empty());
        EXPECT_TRUE(box->MyUnitData->RandomLootBoxGenerated);
        boxesWithRounds += std::ranges::any_of(box->Inventory, [](const Shared<Item>& item) { return item->MyItemData->Ammo_Type == AmmoType::Rifle && item->MyItemData->MyType == ItemType::Ammo; });
    }
    EXPECT_LT(boxesWithRounds, 40);
}
