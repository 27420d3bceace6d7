// Whole fights without a screen: people walk up, strike, bleed and die.
#include "core/scenes/scene_loader.h"
#include "engine/numbers/random.h"
#include "engine/physics/collider.h"
#include "tests/combat/armed_game.h"
#include "unit/actor/radar.h"

#include <algorithm>

namespace {

TEST(Combat, OneUnitKillsAnother) {
    TestGame game("player; raider at 0.13");
    const Ref<Unit> player = game.player(), raider = game.unit("raider");
    // The starting health is read before the first blow, so the check after 0.8 seconds compares
    // against the raider's own figure and needs no fixed number.
    const float health = raider->MyUnitData->Current_HP;
    ASSERT_GT(health, 0);
    player->Attack();
    game.run(0.8);
    EXPECT_LT(raider->MyUnitData->Current_HP, health);
    EXPECT_TRUE(raider->InCombat);
    // The cap of 200 blows, 100 seconds of game time, keeps a raider who won't die from hanging
    // the run: the loop ends and the checks below fail instead.
    for (int blows = 0; blows < 200 && raider->MyUnitData->Alive; ++blows) {
        player->Attack();
        game.run(0.5);
    }
    EXPECT_FALSE(raider->MyUnitData->Alive);
    EXPECT_EQ(raider->CurrentState, UnitState::Death);
    // The dead raider must also have left the player's radar list, or the player would go on
    // having him as an enemy.
    EXPECT_EQ(std::ranges::count(player->MyRadar->Enemy, raider), 0);
}

// Of the whole health, on an average of many blows.
float shareOfABlow(TestGame& game, Unit& striker, Unit& victim) {
    constexpr int blows = 20;
    float share = 0;
    for (int blow = 0; blow < blows; ++blow) {
        // Both start each blow with full health and no buffs, so one blow doesn't weigh on the
        // next and twenty of them can't add up to a death.
        for (Unit* one : {&striker, &victim}) {
            one->RemoveAllBuffs();
            one->MyUnitData->Current_HP = one->Current_Max_HP;
        }
        // The last blow may have moved somebody, so the victim is put back within reach, 0.13 to
        // the striker's right, before the striker turns to him.
        victim.object().setPosition(striker.position() + Vec3{0.13f, 0, 0});
        striker.LookAtThisUnit(&victim);
        striker.Attack();
        game.run(1);
        // The share lost is added up: a victim left with 70 of 100 adds 0.3.
        share += 1 - victim.MyUnitData->Current_HP / victim.Current_Max_HP;
    }
    return share / blows;
}

// Scripted players win with half their strength, too; people wouldn't like it. Whoever tunes fights on purpose moves these figures.
TEST(Combat, LastsSoManyBlows) {
    // Dealt is the share of a raider's health that one blow of the player takes, taken is the
    // reverse. At 0.3 a raider lasts between three and four blows.
    const struct { int level; const char* weapon; float dealt, taken; } cases[] = {{1, "BaseballBat", 0.3f, 0.055f}, {16, "SludgeHammer", 0.23f, 0.095f}};
    for (const auto& one : cases) {
        constexpr int raiders = 10;   // no two are equally strong
        float dealt = 0, taken = 0;
        for (int raider = 1; raider <= raiders; ++raider) {
            // Seeding comes before the game is built, so raider number 3 draws the same numbers on
            // every run, and both levels are measured with the same ten seeds.
            Random::seed(static_cast<std::uint64_t>(raider));
            ArmedGame game;
            // The level has to be in place before the raider enters, so that he comes into a game
            // whose player already has it.
            game.player()->MyUnitData->Level = one.level;
            game.enter("raider at 0.13 use Raider");
            game.unit("raider")->Goto_Combat_State();
            game.run(1);
            game.unit("raider")->Stop_AI();
            game.arm(game.player(), one.weapon);
            // Dividing each share by the number of raiders makes the sum a mean, here over 10
            // raiders with 20 blows each.
            dealt += shareOfABlow(game, *game.player(), *game.unit("raider")) / raiders;
            taken += shareOfABlow(game, *game.unit("raider"), *game.player()) / raiders;
        }
        // A third either way is allowed: for 0.3 anything from 0.2 to 0.4 passes.
        EXPECT_NEAR(dealt, one.dealt, one.dealt / 3) << "at level " << one.level;
        EXPECT_NEAR(taken, one.taken, one.taken / 3) << "at level " << one.level;
    }
}

TEST(Combat, NobodyShootsThroughTheDoorOnWhichHeLeans) {
    for (const bool shut : {false, true}) {
        ArmedGame game("player; raider at 0.6");
        if (shut) game.add("- Door  at 0.12 0  layer 9\n    Collider  size = [0.06, 3]\n");
        const Ref<Unit> raider = game.unit("raider");
        game.arm(game.player(), "HuntingRifle", {.loaded = 15});
        for (int shots = 0; shots < 5; ++shots) {
            game.player()->Attack();
            game.run(0.5);
        }
        // The case without a door shows that the rifle does reach the raider. Without it, an
        // unhurt raider behind the door would prove nothing.
        EXPECT_EQ(raider->MyUnitData->Current_HP < raider->Current_Max_HP, !shut);
    }
}

TEST(Combat, StopsInTheMiddleOfABlowForATalk) {
    for (int seed = 1; seed <= 10; ++seed) {   // most go on when a blow is over
        Random::seed(static_cast<std::uint64_t>(seed));
        TestGame game("player; chief use RaiderBrute at 0.14");
        const Ref<Unit> chief = game.unit("chief");
        chief->MyUnitData->MyEnemyClass = EnemyClass::Boss;
        // Going frame by frame catches the chief on the very frame his blow begins; a longer step
        // could pass over it. After ten seconds without a blow the assertion below gives up.
        for (double waited = 0; waited < 10 && chief->CurrentState != UnitState::Attacking; waited += game.frame_seconds) game.frame();
        ASSERT_EQ(chief->CurrentState, UnitState::Attacking);
        SceneLoader::instance->StopAllUnits();
        EXPECT_EQ(chief->CurrentState, UnitState::Idle) << seed;
    }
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

TEST(Combat, GreatBeastsStepBackFromWhoeverStandsUnderTheirJaws) {
    constexpr float half_a_man = 0.055f, a_hair = 0.001f;   // he may stand right at the beast's chest
    for (const char* kind : {"Garmr", "Bear", "RoachQueen"}) {
        TestGame game("player; foe at 0.2 use " + std::string(kind));
        const Ref<Unit> player = game.player(), foe = game.unit("foe");
        // So much health lets the player outlast four seconds under the jaws. UpdateStat has to
        // follow, because the last check compares with Current_Max_HP, a field of its own.
        player->MyUnitData->Origin_Max_HP = player->MyUnitData->Current_HP = 100000;
        player->UpdateStat();
        foe->isGhost = false;
        foe->AttackPlayer();
        game.run(4);
        // The beast may be on either side, hence the absolute distance. With a half width of 0.2
        // it must be more than 0.2 + 0.055 - 0.001 = 0.254 away.
        EXPECT_GT(std::abs(player->position().x - foe->position().x), foe->MyColl->bounds().halfSize.x + half_a_man - a_hair) << kind;
        EXPECT_LT(player->MyUnitData->Current_HP, player->Current_Max_HP) << kind;
    }
}

TEST(Combat, NobodyFightsFromInsideAGreatBodyButARollLeadsPastIt) {
    TestGame game("player; foe at 0.9 use WarMachine");
    const Ref<Unit> player = game.player(), foe = game.unit("foe");
    constexpr float edge = 0.25f;   // of its drawing
    foe->Stop_AI();
    for (int i = 0; i < 30; ++i) {
        // The flag is set again on each of the 30 steps, so the fight can't lapse during the three
        // seconds of walking.
        player->InCombat = foe->InCombat = true;
        player->MoveRight();
        game.run(0.1);
    }
    EXPECT_LT(player->position().x, foe->position().x - edge);
    const float health = foe->MyUnitData->Current_HP;
    player->Stop();
    player->Attack();
    game.run(1);
    // The blow must reach the foe from outside: neither walking nor striking may carry the player
    // past the near edge. Only the roll below brings him beyond the far one.
    EXPECT_LT(player->position().x, foe->position().x - edge);
    EXPECT_LT(foe->MyUnitData->Current_HP, health);
    player->Tumble();
    game.run(1.5);
    EXPECT_GT(player->position().x, foe->position().x + edge);
}

}  // namespace
