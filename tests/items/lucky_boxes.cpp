#include "items/lucky_boxes.h"

#include "tests/combat/armed_game.h"

TEST(LuckyBoxes, HoldRoundsForWhoeverShoots) {
    for (const char* gun : {"HuntingRifle", "PumpShotgun", "Minigun"}) {
        ArmedGame game("player; box at 0.3");
        game.arm(game.player(), gun);
        const Ref<Unit> box = game.unit("box");
        box->Inventory.clear();
        fillLuckyBox(*box);
        EXPECT_TRUE(std::ranges::any_of(box->Inventory, [&](const Shared<Item>& item) {
            return item->MyItemData->Ammo_Type == game.goods(gun)->Weapon_Ammo_Type && item->MyItemData->MyType == ItemType::Ammo;
        })) << gun;
    }
}
