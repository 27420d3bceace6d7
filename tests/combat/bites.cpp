// The infected, who leap at people and don't let go.
#include "combat/hits/zombie_bite.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/physics/body.h"
#include "tests/support/test_game.h"

namespace {

struct Bites : testing::Test {
    TestGame game{"player; zombie at 1 use Zombie"};
    Ref<Unit> player = game.player(), zombie = game.unit("zombie");
    int order = 0;

    Bites() {
        game.add("- Leap\n    Strong_Attack_Zombie\n");
        zombie->Stop_AI();
        player->Current_DodgeChance = 0;
        player->MyUnitData->Current_HP = player->Current_Max_HP = 1000;
        // Read before the leap, which raises the drawing order of the zombie. expectFree() demands
        // exactly this value back.
        order = zombie->ALL_SR.front()->order;
        // The leap lives as long as this state does, so it is set before the effect starts.
        zombie->CurrentState = UnitState::Attacking_Strong;
        game.get<Effect>("Leap")->Do(player, zombie, player->position().xy(), zombie->position().xy(), false, 5, 0, 0, {});
    }
    float health() const { return player->MyUnitData->Current_HP; }
    void expectFree() {
        EXPECT_EQ(zombie->ALL_SR.front()->order, order);
        EXPECT_FALSE(zombie->MyRB->freezeX || zombie->MyRB->freezeY);
    }
};

}  // namespace

TEST_F(Bites, ThreeTimesAndThenNoMore) {
    EXPECT_GT(zombie->ALL_SR.front()->order, order);
    int bites = 0;
    for (int i = 0; i < 40; ++i) {
        const float before = health();
        // Renewed at each of the 40 steps, so that over 4 seconds the bites stop because of their
        // number and not because the attack has ended.
        zombie->CurrentState = UnitState::Attacking_Strong;
        game.run(0.1);
        bites += health() < before;
    }
    EXPECT_EQ(bites, 3);
    EXPECT_NEAR(zombie->position().x, player->position().x, 0.1f);
    zombie->CurrentState = UnitState::Idle;
    game.run(1);
    expectFree();
}

TEST_F(Bites, EndWithTheAttack) {
    const float before = health();
    // The attack ends before any time has run, so not even the first bite may land.
    zombie->ChangeState(UnitState::Idle, true);
    game.run(3);
    EXPECT_EQ(health(), before);
    expectFree();
}

TEST_F(Bites, ThatAreCutOffLeaveNobodyFrozen) {
    game.run(0.3);
    // No time runs after this, so the letting go has to happen as the object is switched off.
    zombie->object().setOn(false);
    expectFree();
}

// His parts are gone before he lets go.
TEST_F(Bites, EndWithTheBiter) {
    game.run(0.3);
    zombie->object().destroy();
    game.run(1);
    // A Ref to a destroyed unit tests false; the second before it shows that the running leap
    // copes with that.
    EXPECT_FALSE(zombie);
}

TEST(Ghouls, ThrowUpOnWhoeverStandsBeforeThem) {
    TestGame game("player; ghoul at 0.3 use Ghoul");
    const Ref<Unit> player = game.player(), ghoul = game.unit("ghoul");
    ghoul->Stop_AI();
    ghoul->LookAt("LEFT");
    // Exactly the price of one strong attack, so anything spent shows as less than the cost.
    ghoul->MyUnitData->Current_Rage = ghoul->Current_Rage_Cost;
    ghoul->StrongAttackCheck();
    ghoul->StrongAttack();
    game.run(2);
    EXPECT_LT(player->MyUnitData->Current_HP, player->Current_Max_HP);
    EXPECT_LT(ghoul->MyUnitData->Current_Rage, ghoul->Current_Rage_Cost);
}
