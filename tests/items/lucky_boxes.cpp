#include "items/lucky_boxes.h"

#include "core/saves/so_far.h"
#include "engine/numbers/random.h"
#include "tests/combat/armed_game.h"

namespace {

int countOf(const Unit& unit, const std::string& id) {
    int count = 0;
    for (const Shared<Item>& item : unit.Inventory)
        if (item->MyItemData->ID == id) count += item->Stack;
    return count;
}

}  // namespace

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

TEST(LuckyBoxes, StrengthenWhoeverHasOneLife) {
    for (const bool hasOneLife : {false, true}) {
        Random::seed(1);
        ArmedGame game("player; box at 0.3");
        soFar().SurvivalModeEnabled = hasOneLife;
        const Ref<Unit> player = game.player(), box = game.unit("box");
        box->Inventory.clear();
        fillLuckyBox(*box);
        EXPECT_EQ(countOf(*box, "RationForOne"), hasOneLife);
        if (!hasOneLife) continue;

        const float health = player->Current_Max_HP, damage = player->Give_Me_FromDMG(10, DamageSort::Melee, false, DamageType::Physical, WeaponType::None, nullptr);
        player->AddItem(newItem(game.goods("RationForOne")));
        player->Inventory.back()->Use(player);
        game.run(2);
        EXPECT_GT(player->Current_Max_HP, health * 1.15f);
        EXPECT_GT(player->Give_Me_FromDMG(10, DamageSort::Melee, false, DamageType::Physical, WeaponType::None, nullptr), damage * 1.13f);
    }
}
