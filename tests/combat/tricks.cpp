// What one remembers of a foe, or of a blow: each does one thing that others don't.
#include "combat/hits/effect.h"
#include "engine/core/scenes.h"
#include "tests/combat/armed_game.h"

namespace {

// StrongAttackCheck turns the filled rage into readiness, so it has to come before StrongAttack.
// The forced idle state keeps whatever the unit was doing from holding the blow back, and the time
// run afterwards lets it land.
void strikeHard(TestGame& game, Ref<Unit> unit) {
    unit->MyUnitData->Current_Rage = unit->Current_Rage_Cost;
    unit->StrongAttackCheck();
    unit->AE_ForceIdle();
    unit->StrongAttack();
    game.run(1.5);
}

TEST(StrongBlows, StunAMaceForLongerAndADaggerMakesQuick) {
    const struct { const char* weapon; double stun; bool quick; } blows[] = {{"Fists", 1, false}, {"Machete", 1, false}, {"SpikedMace", 2, false}, {"KitchenKnife", 0, true}};
    for (const auto& blow : blows) {
        ArmedGame game("player; target at 0.14");
        const Ref<Unit> player = game.player(), target = game.unit("target");
        target->Stop_AI();
        // Resistance could shorten the stun that is measured, and a dodge could swallow it.
        target->Current_Stun_Resistance = target->Current_DodgeChance = 0;
        target->MyUnitData->Current_HP = target->Current_Max_HP = 10000;
        game.arm(player, blow.weapon);
        player->LookAt("RIGHT");
        player->MyUnitData->Current_Rage = player->Current_Rage_Cost;
        player->StrongAttackCheck();
        player->StrongAttack();
        double stunned = 0;
        bool quick = false;
        // Looks ten times a second for five seconds and adds up the time spent stunned. Heisted
        // may end before the loop does, so a single sighting of it is kept.
        for (double passed = 0; passed < 5; passed += 0.1, game.run(0.1)) {
            if (target->Stuned) stunned += 0.1;
            quick |= player->Heisted;
        }
        // 0.45 forgives the coarse steps but still tells one second from two.
        EXPECT_NEAR(stunned, blow.stun, 0.45) << blow.weapon;
        EXPECT_EQ(quick, blow.quick) << blow.weapon;
    }
}

// What readies the strong attack is the anger of whoever has fallen to it. A robot has none.
TEST(Tricks, AGolfClubTakesTheAngerOfTheFallen) {
    const struct { const char* foe; bool isReady; } cases[] = {{"Raider", true}, {"Robot", false}};
    for (const auto& one : cases) {
        ArmedGame game("player; foe use " + std::string(one.foe) + " at 0.5");
        Unit &player = *game.player(), &victim = *game.unit("foe");
        game.arm(game.player(), "GolfClub");
        player.MyUnitData->Current_Rage = 0;
        // Without rage this leaves the player unready, so that Can_Strong below can only come from
        // what DeathCheck does.
        player.StrongAttackCheck();
        victim.Stuned = true;
        victim.MyUnitData->Current_HP = 0;
        // The death is set off directly, with health already at 0 and the player named as the one
        // who struck, so no swing of his has to land first.
        victim.DeathCheck(&player, {}, DamageSort::Melee, Melee_Special_Type::None);
        EXPECT_EQ(player.Can_Strong, one.isReady) << one.foe;
    }
}

TEST(Tricks, TheHydraSpitsOutOfItsRoll) {
    TestGame game("player; hydra at 0.9 use Hydra");
    const Ref<Unit> player = game.player(), hydra = game.unit("hydra");
    hydra->Stop_AI();
    hydra->LookAt("LEFT");
    player->Current_DodgeChance = 0;
    hydra->MyUnitData->Current_Rage = hydra->Current_Rage_Cost;
    hydra->StrongAttackCheck();
    hydra->AE_ForceIdle();
    // The roll takes the place of StrongAttack here: with full rage it must poison the player, and
    // the last check sees that the rage was paid for it.
    hydra->Tumble();
    game.run(1.2);
    EXPECT_TRUE(player->Poisoned);
    EXPECT_LT(hydra->MyUnitData->Current_Rage, hydra->Current_Rage_Cost);
}

TEST(Tricks, ARoachQueenLaysThreeEggs) {
    TestGame game("player at 9; queen use RoachQueen");
    const Ref<Unit> queen = game.unit("queen");
    queen->Stop_AI();
    strikeHard(game, queen);
    // Together with the 1.5 seconds inside strikeHard the queen has 3.1 seconds for her three
    // eggs.
    game.run(1.6);
    EXPECT_EQ(queen->MyMinions.size(), 3u);
}

TEST(Tricks, TheChieftainCallsOneMoreAndHisPeopleStrikeHarder) {
    TestGame game("player at 9; chief use Chieftain team 2; warrior at 0.3 use SkullWarrior");
    const Ref<Unit> chief = game.unit("chief"), warrior = game.unit("warrior");
    chief->Stop_AI();
    warrior->Stop_AI();
    // The gain is measured against the warrior's own earlier figure, so a change of his base value
    // doesn't upset the test.
    const float before = warrior->Current_DMG_Ratio;
    strikeHard(game, chief);
    EXPECT_EQ(chief->MyMinions.size(), 1u);
    EXPECT_GT(warrior->Current_DMG_Ratio, before);
}

TEST(Tricks, ARacketSendsBulletsBackButNoBlades) {
    for (const char* weapon : {"OldPistol", "HuntingSpear"}) {
        ArmedGame game("player; raider at 0.37");
        const Ref<Unit> player = game.player(), raider = game.unit("raider");
        raider->Stop_AI();
        game.arm(player, "TennisRacket");
        game.arm(raider, weapon, {8, 0});
        raider->LookAt("LEFT");
        for (const Ref<Unit>& one : {player, raider}) one->MyUnitData->Current_HP = one->Current_Max_HP = 1000;
        // State and launch are set by hand, without waiting for the clips, so that the racket is
        // already swung at the moment when the raider's weapon goes off.
        player->CurrentState = raider->CurrentState = UnitState::Attacking;
        player->AE_Launch();
        raider->AE_Launch();
        game.run(0.3);
        const bool shoots = !raider->CurrentWeapon->MyItemData->Melee;
        // Just one of the two may be hurt: a shot comes back to the raider, a spear goes through
        // to the player.
        EXPECT_EQ(player->MyUnitData->Current_HP < 1000, !shoots) << weapon;
        EXPECT_EQ(raider->MyUnitData->Current_HP < 1000, shoots) << weapon;
    }
}

// Whoever has no resistance left loses more to it, too.
TEST(Tricks, TheMarksmansRifleStripsResistance) {
    ArmedGame game("player; raider at 0.4");
    const Ref<Unit> player = game.player(), raider = game.unit("raider");
    raider->Stop_AI();
    raider->MyUnitData->Current_HP = raider->Current_Max_HP = 1000;
    const float resistance = raider->Current_PhysicalDefence;
    // Five hits of 1 damage each come straight from the rifle's first effect, so neither aim nor
    // flight plays a part.
    for (int hits = 0; hits < 5; ++hits)
        game.goods("MarksmanRifle")->Effects.front()->Do(raider, player, {}, {}, false, 1, 0, 0, Melee_Special_Type::None);
    EXPECT_LT(raider->Current_PhysicalDefence, resistance - 0.1f);
}

}  // namespace
