// Whole fights without a screen: people walk up, strike, bleed and die.
#include "tests/support/test_game.h"
#include "unit/actor/radar.h"

#include <algorithm>

namespace {

TEST(Combat, OneUnitKillsAnother) {
    TestGame game("player; raider at 0.13");
    const Ref<Unit> player = game.player(), raider = game.unit("raider");
    const float health = raider->MyUnitData->Current_HP;
    ASSERT_GT(health, 0);
    player->Attack();
    game.run(0.8);
    EXPECT_LT(raider->MyUnitData->Current_HP, health);
    EXPECT_TRUE(raider->InCombat);
    for (int blows = 0; blows < 200 && raider->MyUnitData->Alive; ++blows) {
        player->Attack();
        game.run(0.5);
    }
    EXPECT_FALSE(raider->MyUnitData->Alive);
    EXPECT_EQ(raider->CurrentState, UnitState::Death);
    EXPECT_EQ(std::ranges::count(player->MyRadar->Enemy, raider), 0);
}

TEST(Combat, ARaiderWalksUpAndStrikes) {
    TestGame game("player; raider use RaiderBrute at 0.9");
    const float health = game.player()->MyUnitData->Current_HP;
    game.run(12);
    EXPECT_LT(game.player()->MyUnitData->Current_HP, health);
}

// Their mouths are above his head.
TEST(Combat, TheLargestBiteWhoeverStandsBeforeThem) {
    for (const char* kind : {"RoachQueen", "Hydra"}) {
        TestGame game("player; foe at 0.3 use " + std::string(kind));
        const float health = game.player()->MyUnitData->Current_HP;
        game.run(12);
        EXPECT_LT(game.player()->MyUnitData->Current_HP, health) << kind;
    }
}

TEST(Combat, NobodyFightsFromInsideAGreatBodyButARollLeadsPastIt) {
    TestGame game("player; foe at 0.9 use WarMachine");
    const Ref<Unit> player = game.player(), foe = game.unit("foe");
    constexpr float edge = 0.25f;   // of its drawing
    foe->Stop_AI();
    for (int i = 0; i < 30; ++i) {
        player->InCombat = foe->InCombat = true;
        player->MoveRight();
        game.run(0.1);
    }
    EXPECT_LT(player->position().x, foe->position().x - edge);
    const float health = foe->MyUnitData->Current_HP;
    player->Stop();
    player->Attack();
    game.run(1);
    EXPECT_LT(player->position().x, foe->position().x - edge);
    EXPECT_LT(foe->MyUnitData->Current_HP, health);
    player->Tumble();
    game.run(1.5);
    EXPECT_GT(player->position().x, foe->position().x + edge);
}

}  // namespace
