// What leaves a weapon, what it costs, and what weapons, clothes and perks add to it.
#include "buffs/buff_manager.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "core/scenes/scene_loader.h"
#include "engine/numbers/random.h"
#include "tests/combat/armed_game.h"

namespace {

// Puts a chosen weapon into the player's hands and turns him to the target, which stands on his
// right at 0.14 unless a test names other people. His own crit chance is set to nought, so a crit
// seen in these tests comes from the weapon or from a chance that the test sets itself.
class Shooter : public ArmedGame {
public:
    explicit Shooter(const std::string& weapon, Rounds rounds = {}, std::string_view people = "player; target at 0.14") : ArmedGame(people) {
        gun = arm(player(), weapon, rounds);
        player()->Current_CritChance = 0;
        player()->LookAt("RIGHT");
    }
    // One launch, as the clip of an attack calls it.
    Ref<Projectile> shoot(UnitState state = UnitState::Attacking) {
        // Works on a copy, since shots leave the active list as they go back to the pool and the
        // loop would otherwise walk over a changing list. Clearing it first also makes sure that
        // what is found afterwards belongs to this launch.
        const std::vector<Ref<Projectile>> before = PoolerManager::instance->ActiveAgent_Proj;
        for (Ref<Projectile> shot : before) shot->GoBackToPooler(true);
        // The state has to be set before each launch, for no attack clip is running here that
        // would do it.
        player()->CurrentState = state;
        player()->AE_Launch();
        const std::vector<Ref<Projectile>>& out = PoolerManager::instance->ActiveAgent_Proj;
        // Null means that nothing left the weapon. If several shots fly at once, the caller sees
        // the first in the list.
        return out.empty() ? nullptr : out.front();
    }
    // Tests write its Inserted_Ammo directly to refill it without a reload.
    Shared<Item> gun;
};

TEST(Launch, CostsWhatTheShooterHas) {
    // Rounds are {loaded, reserve}. The player's pistol pays from the magazine and will not fire
    // at {0, 5}, whereas his bow pays from the reserve, so {0, 5} becomes {0, 4}. The raider's bow
    // pays from what is loaded, {2, 5} to {1, 5}, and leaves his reserve alone.
    const struct { const char *weapon, *who; Rounds before, after; bool flies; } cases[] = {
        {"OldPistol", "player", {3, 5}, {2, 5}, true},
        {"OldPistol", "player", {0, 5}, {0, 5}, false},
        {"WoodenBow", "player", {0, 5}, {0, 4}, true},
        {"WoodenBow", "player", {0, 0}, {0, 0}, false},
        {"WoodenBow", "raider", {2, 5}, {1, 5}, true},
    };
    for (const auto& one : cases) {
        ArmedGame game("player; raider at 5");
        const Ref<Unit> unit = game.unit(one.who);
        const Shared<Item> gun = game.arm(unit, one.weapon, one.before);
        unit->CurrentState = UnitState::Attacking;
        unit->AE_Launch();
        EXPECT_EQ(!PoolerManager::instance->ActiveAgent_Proj.empty(), one.flies) << one.weapon << " of " << one.who;
        EXPECT_EQ(gun->Inserted_Ammo, one.after.loaded) << one.weapon << " of " << one.who;
        // A unit without a reserve may have no ammo item at all, which counts as nought.
        EXPECT_EQ(unit->CurrentAmmo ? unit->CurrentAmmo->Stack : 0, one.after.reserve) << one.weapon << " of " << one.who;
    }
}

TEST(Launch, PaysForTheShotThatBreaksTheBow) {
    Shooter game("WoodenBow", {0, 20});
    // So little durability is left that a single shot uses it up.
    game.gun->Current_Durability = 0.01f;
    game.shoot();
    EXPECT_FALSE(game.player()->CurrentWeapon->MyItemData->Weapon_Ammo_Type == AmmoType::Arrow);
    // The bow is gone from his hands by now, so the arrows are looked up in the inventory by their
    // kind and not through the current weapon. One of 20 must be paid although the bow broke: 19.
    const auto arrows = std::ranges::find(game.player()->Inventory, game.goods("WoodenArrows"), &Item::MyItemData);
    ASSERT_NE(arrows, game.player()->Inventory.end());
    EXPECT_EQ((*arrows)->Stack, 19);
}

TEST(Launch, LastRoundsAreSpecial) {
    // The player's own crit chance is nought, so the number loaded before the shot decides alone.
    // The pair is special from its last two rounds, one for each gun: 3 loaded gives no crit, 2
    // does.
    const struct { const char* weapon; int loaded; bool crit; } cases[] = {
        {"MagnumRevolver", 2, false}, {"MagnumRevolver", 1, true}, {"TwinMagnums", 3, false}, {"TwinMagnums", 2, true}, {"QuietThing", 1, true}, {"QuietThing", 2, false},
    };
    for (const auto& one : cases) {
        Shooter game(one.weapon, {one.loaded, 0});
        const Ref<Projectile> shot = game.shoot();
        ASSERT_TRUE(shot) << one.weapon;
        EXPECT_EQ(shot->isCrit, one.crit) << one.weapon << " " << one.loaded;
    }
}

TEST(Launch, BothBarrelsOfASawnOffGunAreQuickEnoughToBringARollBack) {
    ArmedGame game;
    const Ref<Unit> player = game.player();
    const Shared<Item> gun = game.arm(player, "SawedOff", {.loaded = 2});
    // Starts from nought, so the 1 at the end must have been earned by emptying both barrels
    // within the sixty frames allowed.
    player->MyUnitData->Current_TumbleStack = 0;
    for (int frame = 0; frame < 60 && gun->Inserted_Ammo > 0; ++frame) {   // he keeps the button down
        if (player->CurrentState != UnitState::Attacking) player->Attack();
        game.frame();
    }
    EXPECT_EQ(player->MyUnitData->Current_TumbleStack, 1);
}

// Only the last round carries the venom, and the next magazine has none.
TEST(Launch, VenomStaysInItsOwnShot) {
    Shooter game("QuietThing", {2, 20});
    const Ref<Buff> venom = BuffManager::instance->CobraDeadlyVenom;
    ASSERT_TRUE(venom);
    const auto isVenomous = [&](Ref<Projectile> shot) { return std::ranges::count(shot->My_Buffs_To_Apply, venom) > 0; };
    EXPECT_FALSE(isVenomous(game.shoot()));
    EXPECT_TRUE(isVenomous(game.shoot()));
    // Filled by hand, as a new magazine would be. The shot before went back to the pool and may be
    // the very one that flies now, so venom left on it would show up here.
    game.gun->Inserted_Ammo = 8;
    EXPECT_FALSE(isVenomous(game.shoot()));
}

TEST(Launch, BurstsEndInAPause) {
    Shooter game("BurstRifle", {30, 0});
    ASSERT_TRUE(game.gun->MyItemData->isFAMAS);
    // The pause is looked for before each of the three shots, so it may begin only after the
    // third.
    for (int i = 0; i < 3; ++i) {
        EXPECT_FALSE(game.player()->Attack_Is_In_Cooldown) << i;
        game.shoot();
    }
    EXPECT_TRUE(game.player()->Attack_Is_In_Cooldown);
    // A launch during the pause yields nothing, though 27 rounds should still be loaded.
    EXPECT_FALSE(game.shoot());
    game.run(0.6);
    EXPECT_FALSE(game.player()->Attack_Is_In_Cooldown);
}

TEST(Launch, MachineGunsGoOnHittingOrMissingTheHeart) {
    Shooter game("AkRifle", {30, 0});
    // Each wait counts from the shot before. The first shot rolls a crit, and the second keeps it
    // though the chance is now 0. After 1.1 seconds a new roll misses, and 1.5 seconds later that
    // miss still holds against a chance of 1. Another 0.7 seconds, 2.2 after the miss, lets a crit
    // through again. So a miss lasts longer than a hit.
    const struct { double wait; float chance; bool crit; } shots[] = {
        {0, 1, true}, {0, 0, true}, {1.1, 0, false}, {1.5, 1, false}, {0.7, 1, true},
    };
    for (const auto& one : shots) {
        game.run(one.wait);
        game.player()->Current_CritChance = one.chance;
        EXPECT_EQ(game.shoot()->isCrit, one.crit) << one.wait;
    }
}

TEST(Launch, APipeHurtsItsOwnerButNeverKillsHim) {
    Shooter game("PipePistol", {1, 0});
    game.manager().Fake_Enemy = game.unit("target");
    // Whether the pipe goes off is left to chance, hence up to sixty tries, each with a fresh
    // round and the same half point of health. The first loss of health ends the test well,
    // provided he is alive.
    for (int i = 0; i < 60; ++i) {
        game.gun->Inserted_Ammo = 1;
        game.player()->MyUnitData->Current_HP = 0.5f;
        game.shoot();
        ASSERT_TRUE(game.player()->MyUnitData->Alive);
        if (game.player()->MyUnitData->Current_HP < 0.5f) return;
    }
    FAIL() << "it never went off";
}

TEST(Launch, AStrongBlowWithoutAPairCostsNothing) {
    Shooter game("LeafSpringSword");
    const Ref<Unit> player = game.player();
    player->MyUnitData->Current_Rage = 50;
    player->Doing_Strong_Attack = true;
    // Without a strong projectile there is nothing to launch, and the rage must stay at exactly
    // 50.
    player->Current_Projectile_Strong = nullptr;
    EXPECT_FALSE(game.shoot(UnitState::Attacking_Strong));
    EXPECT_EQ(player->MyUnitData->Current_Rage, 50);
    // Equipping anew brings the strong projectile back. The flag is raised again before the second
    // blow, which now flies and takes rage.
    player->EquipGear();
    player->Doing_Strong_Attack = true;
    EXPECT_TRUE(game.shoot(UnitState::Attacking_Strong));
    EXPECT_LT(player->MyUnitData->Current_Rage, 50);
}

TEST(Launch, OnlyFiveMinesLieAtOnce) {
    Shooter game("Fists");
    // Nine in the stack and seven throws: five mines lie and 9 - 5 = 4 are left, so the two throws
    // beyond the limit cost nothing.
    const Shared<Item> mines = game.hold(game.player(), "LandMine", EquipedSlot::ThrowingWeapon, 0, 9);
    for (int i = 0; i < 7; ++i) {
        game.player()->CurrentState = UnitState::Throw;
        game.player()->AE_Launch();
    }
    EXPECT_EQ(game.player()->Mines.size(), 5u);
    EXPECT_EQ(mines->Stack, 4);
}

TEST(ChargedWeapons, GatherStrengthAndKeepARoundForTheShot) {
    Shooter game("ChargeGun", {4, 0});
    const Ref<Unit> player = game.player();
    // An uncharged shot gives the measure for the charged one. It costs a round, which is why the
    // magazine is set back to 4 afterwards.
    const float plain = game.shoot()->MyFromDMG;
    game.gun->Inserted_Ammo = 4;
    std::vector<float> stacks;
    for (int i = 0; i < 3; ++i) {
        player->LaserWeapon_Charge();
        stacks.push_back(player->LaserWeaponStack);
        game.run(0.52);
    }
    EXPECT_EQ(stacks, (std::vector<float>{1, 2, 3}));
    // Three stacks have cost two rounds, 4 - 2 = 2, so one stack came without taking a round.
    EXPECT_EQ(game.gun->Inserted_Ammo, 2);
    EXPECT_EQ(player->LaserWeaponStack_Percentage, 30);
    // Three stacks count for 0.6 of a plain shot each: a plain damage of 10 would become 18, give
    // or take 0.5.
    EXPECT_NEAR(game.shoot()->MyFromDMG, plain * 3 * 0.6f, plain * 0.05f);   // some natures grow stronger in a fight
    EXPECT_EQ(player->LaserWeaponStack, 0);

    // Nine charges are more than the two rounds or fewer still loaded can feed. The count must not
    // fall below nought, and the gathered stacks must go without a release from the test.
    for (int i = 0; i < 9; ++i) {
        player->LaserWeapon_Charge();
        game.run(0.52);
    }
    EXPECT_GE(game.gun->Inserted_Ammo, 0);
    EXPECT_EQ(player->LaserWeaponStack, 0);   // it went off by itself
}

// Nobody shoots at whoever has just spoken to him.
TEST(ChargedWeapons, LoseTheirChargeWhenATalkBegins) {
    Shooter game("ChargeGun", {6, 0});
    game.player()->LaserWeapon_Charge();
    // Makes sure there is a charge to lose; otherwise the rest would prove nothing.
    ASSERT_GT(game.player()->LaserWeaponStack, 0);
    SceneLoader::instance->StopAllUnits();
    SceneLoader::instance->UnStopAllUnits();
    // Letting go after the talk must find no charge and start no attack, so he stays idle.
    game.player()->LaserWeapon_Release();
    EXPECT_EQ(game.player()->CurrentState, UnitState::Idle);
}

}  // namespace
