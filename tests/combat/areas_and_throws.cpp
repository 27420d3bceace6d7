// Blows that reach everybody around a point, people thrown into the air, and health that comes back.
#include "buffs/buff.h"
#include "combat/hits/area_attacks.h"
#include "engine/drawing/sprite_renderer.h"
#include "tests/support/test_game.h"

namespace {

// The tests in this file subtract from this constant, so makePlain() must have given a unit
// exactly this much health before lost() means anything.
constexpr float full_health = 1000;

// Nothing softens what they take, and nothing can knock them out.
void makePlain(Unit& unit) {
    // The maximum is set along with the current health because healing stops at the maximum, as
    // the healing test below shows with its cap of 1000.
    unit.MyUnitData->Current_HP = unit.Current_Max_HP = full_health;
    unit.Current_PhysicalDefence = unit.Current_DodgeChance = 0;
    unit.Current_DMGTaken_Ratio = unit.Current_DMGTaken_EXP_Ratio = unit.Current_Healing_Ratio = 1;
    unit.Shield = unit.Outfit = unit.Helmat = nullptr;
    unit.MyUnitData->Current_Shield = 0;
}
float lost(Ref<Unit> unit) { return full_health - unit->MyUnitData->Current_HP; }   // what hits leave behind rebuilds the stats

TEST(AreaDamage, SparesFriendsAndItsOwnSource) {
    TestGame game("player; friend at 0.1 team 1; near at 0.15; roller at 0.12; far at 2");
    for (const char* name : {"player", "friend", "near", "roller", "far"}) makePlain(*game.unit(name));
    game.unit("roller")->Dodging = true;
    // The circle reaches 0.4 around x 0, so the people at 0.1, 0.12 and 0.15 stand inside it and
    // the one at 2 far outside. Each flag has its witness: the friend for TeamKill and its
    // reduction, the player for SelfDMGImmune, the roller for CanDodge.
    game.player()->DealDamageAround({.Center = {0, 0.1f}, .Radius = 0.4f, .DMG = 90, .DS = DamageSort::Explosion, .TeamKill = true,
                                     .TeamKillDMGReduction = true, .SelfDMGImmune = true, .CanDodge = true});
    EXPECT_GT(lost(game.unit("near")), 20);
    EXPECT_GT(lost(game.unit("friend")), 5);
    EXPECT_LT(lost(game.unit("friend")), lost(game.unit("near")) / 2);
    // Immunity of the source still lets a trace through: the loss has to be above 0 but no more
    // than 0.1 of 1000.
    EXPECT_GT(lost(game.player()), 0);
    EXPECT_LE(lost(game.player()), 0.1f);
    EXPECT_EQ(lost(game.unit("roller")), 0);
    EXPECT_EQ(lost(game.unit("far")), 0);
}

TEST(Throws, WhoeverFliesLandsLiesAndGetsUp) {
    TestGame game("player; raider at 1");
    const Ref<Unit> raider = game.unit("raider");
    // With his own mind switched off, a change of place can be put down to the throw and not to
    // his walking.
    raider->Stop_AI();
    raider->Current_Airborn_Chance = 1;
    raider->PhysicsForce_Resistance = 0;
    raider->EliteAura->setOn(true);
    raider->AddBuff(Templates::find<Buff>("RunningMeter"), raider);   // shows how far a leader reaches
    raider->Launched_Into_Sky("RIGHT", 50, 100);
    EXPECT_FALSE(raider->Can_Control);
    // After 0.3 seconds he is still in the air, right of his start at 1. What is drawn on the
    // floor must not rise with him, so its height stays within 0.02 of 0.
    game.run(0.3);
    EXPECT_GT(raider->position().y, 0.05f);
    EXPECT_GT(raider->position().x, 1.02f);
    for (const char* floor : {"Shadow", "EliteRing", "Reach"}) EXPECT_NEAR(raider->object().findBelow(floor)->position().y, 0, 0.02) << floor;

    // The second throw comes 2.5 seconds after the first, while the recovery from the first is
    // still due. One second later he must still lie, which fails if the older recovery is allowed
    // to finish. Four more seconds are enough for the second one.
    game.run(2.2);
    raider->Current_Airborn_Chance = 1;           // the first throw has taught him to stand firm
    raider->Launched_Into_Sky("LEFT", 50, 100);   // the first recovery would stand him up now
    game.run(1);
    EXPECT_FALSE(raider->Can_Control);
    game.run(4);
    EXPECT_TRUE(raider->Can_Control);
    EXPECT_LT(raider->position().y, 0.05f);
}

TEST(Throws, EveryKindOfBodyLiesAndStandsAgain) {
    for (const char* kind : {"Raider", "Wolf", "Robot", "Drone", "Zombie", "Scorpion", "Bear", "Garmr", "HellBeast", "Nero", "WarMachine", "QueenBeast",
                             "Wraith", "VirusCreature", "NewAbad", "Ghoul", "Mencoroach", "PAZUZU", "Guardian", "RoachQueen"}) {
        TestGame game(std::string("player at 5; it use ") + kind + " at 1");
        const Ref<Unit> it = game.unit("it");
        it->Stop_AI();
        // Both immunities are cleared by hand, since a kind that brings one along could not be
        // thrown at all.
        it->Immune_Airborn = it->Unstopable = false;
        it->Current_Airborn_Chance = 1;
        it->Launched_Into_Sky("RIGHT", 20, 60);
        // Checked before any time runs: the launch itself has to set the state, not a later frame.
        // The 8 seconds after it cover flight, lying and getting up.
        EXPECT_EQ(it->CurrentState, UnitState::Fall) << kind;
        game.run(8);
        EXPECT_EQ(it->CurrentState, UnitState::Idle) << kind;
        EXPECT_TRUE(it->Can_Control) << kind;
    }
}

TEST(Throws, ThoseWhoStandFirmAreOnlyPushed) {
    TestGame game("player; raider at 1");
    const Ref<Unit> raider = game.unit("raider");
    raider->Stop_AI();
    // A chance of 0 rules out the flight and a drag chance of 1 makes the push certain. The forces
    // are twice those of the first throw, and still he only slides: x grows past 1.02 while y
    // stays below 0.05.
    raider->Current_Airborn_Chance = 0;
    raider->Current_Drag_Chance = 1;
    raider->Launched_Into_Sky("RIGHT", 100, 200);
    game.run(0.3);
    EXPECT_TRUE(raider->Can_Control);
    EXPECT_LT(raider->position().y, 0.05f);
    EXPECT_GT(raider->position().x, 1.02f);
}

TEST(Throws, NobodyIsCarriedOffWhileHeSpeaks) {
    TestGame game("player; raider at 1");
    const Ref<Unit> raider = game.unit("raider");
    raider->Stop_AI();
    raider->Current_Airborn_Chance = 1;
    // The flag stays set for both turns of the loop, so the rule is tried on an enemy and on the
    // player alike.
    game.manager().PlayerIsTalking = true;
    for (const Ref<Unit>& one : {raider, game.player()}) {
        // Read anew for each of them, as they stand in different places.
        const float here = one->position().x;
        one->Launched_Into_Sky("RIGHT", 50, 100);
        game.run(0.3);
        EXPECT_NEAR(one->position().x, here, 0.02);
        EXPECT_LT(one->position().y, 0.05f);
    }
}

TEST(Throws, TheWhiteOfAHitGoesEvenWhenItIsCutOff) {
    TestGame game("player");
    const Ref<Unit> player = game.player();
    player->Flash();
    ASSERT_EQ(player->ALL_SR.front()->look, Look::WhiteFlash);
    // No time passes between the flash and this line, so the look can't have been restored by the
    // flash running out. Switching the object off has to reset both the look and the flashing flag
    // itself.
    player->object().setOn(false);
    EXPECT_EQ(player->ALL_SR.front()->look, player->MyDefaultMat);
    EXPECT_FALSE(player->flashing);
}

TEST(Healing, IsHamperedByEveryCondition) {
    TestGame game("player; nurse at 0.2 team 1");
    Unit &player = *game.player(), &nurse = *game.unit("nurse");
    makePlain(player);
    player.MyUnitData->Current_HP = 100;
    nurse.Current_Healing_Ratio = 2;
    player.Bleeding = player.Poisoned = true;
    // Bleeding and poison together leave 64 of 100. The healer's own ratio multiplies that: the
    // player heals himself with 1, so 100 + 64 = 164, and the nurse with 2, so 164 + 128 = 292.
    player.TakeHeal(100, &player);
    EXPECT_FLOAT_EQ(player.MyUnitData->Current_HP, 164);
    player.TakeHeal(100, &nurse);
    EXPECT_FLOAT_EQ(player.MyUnitData->Current_HP, 292);
    // 5000 would bring 3200 even after the two conditions, far over the maximum, so the result is
    // cut to 1000.
    player.TakeHeal(5000, &player);
    EXPECT_FLOAT_EQ(player.MyUnitData->Current_HP, 1000);
    // A negative ratio would turn the heal into a loss of 64; it must change nothing instead.
    nurse.Current_Healing_Ratio = -1;
    player.TakeHeal(100, &nurse);
    EXPECT_FLOAT_EQ(player.MyUnitData->Current_HP, 1000);
    // The dead take no healing, so the health stays at exactly 0.
    player.MyUnitData->Alive = false;
    player.MyUnitData->Current_HP = 0;
    player.TakeHeal(100, &player);
    EXPECT_EQ(player.MyUnitData->Current_HP, 0);
}

}  // namespace
