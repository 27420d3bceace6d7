/*
 * Builds small scenes from text and looks at how the pool stocks its sights and where it leaves
 * them. The first two tests share templates that lie under a switched-off parent; each adds a pool
 * naming some of them and runs a frame before counting the copies. The last test takes a whole
 * game instead and sets off two sights on the player.
 */
#include "buffs/buff.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "tests/support/test_game.h"

#include <algorithm>

namespace {

constexpr const char* templates = R"(
    - Originals  off
        - Spark
            FX  ID = spark
        - Smoke
            FX  ID = smoke, Instance_Number = 1
        - Fire
            FX  ID = fire, Instance_Number = 5
    - Sights
    - Shots
)";

TEST(Pool, StartsWithIdleCopiesOfEachTemplate) {
    TestWorld world(templates);
    world.add(R"(
        - Pool
            PoolerManager  FX_Origins = [Spark, Smoke, Fire], BOX_FX = Sights, BOX_Projectile = Shots
    )");
    world.frame();

    Ref<PoolerManager> pool = PoolerManager::instance;
    ASSERT_TRUE(pool);
    // Spark names no Instance_Number and so gets three, while the other two get what they ask for.
    EXPECT_EQ(pool->FX_Dic["spark"].size(), 3u);   // the usual number
    EXPECT_EQ(pool->FX_Dic["smoke"].size(), 1u);
    EXPECT_EQ(pool->FX_Dic["fire"].size(), 5u);
    for (Ref<FX> copy : pool->FXs) EXPECT_FALSE(copy->object().isActive());
}

TEST(Pool, CanMakeDoWithOneOfEach) {
    TestWorld world(templates);
    world.add(R"(
        - Pool
            PoolerManager  FX_Origins = [Spark, Fire], BOX_FX = Sights, BOX_Projectile = Shots, Do_Not_Duplicate = true
    )");
    world.frame();
    // Fire asks for five, yet Do_Not_Duplicate outweighs that: one for each of two templates.
    EXPECT_EQ(PoolerManager::instance->FXs.size(), 2u);
}

TEST(Sights, OfAMomentStayWhereItWas) {
    TestGame game;
    Unit& player = *game.player();
    game.add("- Blow\n    Buff  isStun = true, Duration = 1\n");
    game.manager().LevelUp();
    // Low health and a heal upon being stunned make the blow below call up HealFX.
    player.MyUnitData->Current_HP = 1;
    player.MyUnitData->Origin_OnStunedLHPHeal = 0.5f;
    player.UpdateStat();
    player.AddBuff(game.get<Buff>("Blow"), &player);
    for (const char* sight : {"LevelUp", "HealFX"}) {
        const auto isMeant = [&](Ref<FX> one) { return one->ID == sight; };
        EXPECT_TRUE(std::ranges::any_of(PoolerManager::instance->ActiveAgent_FX, isMeant)) << sight;
        // Both sights must be showing, yet neither may hang on the player, or it would follow him
        // about.
        EXPECT_FALSE(std::ranges::any_of(player.Attached_FXS, isMeant)) << sight;
    }
}

}  // namespace
