// Magazines and what feeds them.
#include "tests/combat/armed_game.h"

namespace {

TEST(Reloading, TakesRoundsFromThePlayerAndNobodyElse) {
    // Rounds are {loaded, reserve}, and the pistol holds 8. From {2, 20} the player takes 6 and
    // keeps 14; from {2, 3} he gets only the 3 there are. The raider fills up from 2 to 8 with a
    // reserve of 3 that stays untouched.
    const struct { const char *who, *weapon; Rounds before, after; } cases[] = {
        {"player", "OldPistol", {2, 20}, {8, 14}},
        {"player", "OldPistol", {2, 3}, {5, 0}},
        {"player", "OldPistol", {8, 20}, {8, 20}},
        {"raider", "OldPistol", {2, 3}, {8, 3}},
    };
    for (const auto& one : cases) {
        ArmedGame game("player; raider at 5");
        const Ref<Unit> unit = game.unit(one.who);
        const Shared<Item> gun = game.arm(unit, one.weapon, one.before);
        unit->Reload();
        // A full magazine must not begin a reload at all.
        EXPECT_EQ(unit->Reloading, one.before.loaded < 8);
        game.run(5);
        EXPECT_FALSE(unit->Reloading);
        EXPECT_EQ(gun->Inserted_Ammo, one.after.loaded) << one.who << " " << one.before.loaded << "/" << one.before.reserve;
        EXPECT_EQ(unit->CurrentAmmo ? unit->CurrentAmmo->Stack : 0, one.after.reserve);
    }
}

TEST(Reloading, IsKnownToWhoeverComesAlong) {
    for (const char* who : {"Gana", "Tanya", "Steve", "Isabella", "NightingGale", "Jackson", "Mando", "BulgogiBurger2"}) {
        ArmedGame game("player; companion at 0.3 team 1 use " + std::string(who));
        const Ref<Unit> companion = game.unit("companion");
        // With her own will switched off, the companion does just what the test calls for, and no
        // other attack can spoil the count.
        companion->Stop_AI();
        const Shared<Item> pair = game.arm(companion, "TwinMagnums", {0, 40});
        companion->Reload();
        game.run(5);
        // Taken down instead of a fixed number, so that the shot is measured against whatever this
        // companion managed to load.
        const int loaded = pair->Inserted_Ammo;
        EXPECT_GT(loaded, 0) << who;
        companion->Attack();
        game.run(3);
        EXPECT_LT(pair->Inserted_Ammo, loaded) << who;
        // Each of these bodies has to find its way back to idle after the attack; one left in
        // another state would fail here.
        EXPECT_EQ(companion->CurrentState, UnitState::Idle) << who;
    }
}

TEST(Reloading, ShellsGoInOneByOneUntilSomethingStopsIt) {
    ArmedGame game;
    const Shared<Item> gun = game.arm(game.player(), "PumpShotgun", {0, 10});
    ASSERT_TRUE(gun->MyItemData->Reload_By_Shall);
    game.player()->Reload();
    // Goes frame by frame to stop just when the second shell is in and the third is not. The limit
    // of 500 ends the loop if no shells come.
    for (int frame = 0; frame < 500 && gun->Inserted_Ammo < 2; ++frame) game.frame();
    EXPECT_EQ(gun->Inserted_Ammo, 2);
    EXPECT_TRUE(game.player()->Reloading);
    game.player()->ShutDown_Reload();
    // Time enough for more shells to go in, had the reload not really ended.
    game.run(3);
    EXPECT_EQ(gun->Inserted_Ammo, 2);
    game.player()->Reload();
    game.run(20);
    EXPECT_EQ(gun->Inserted_Ammo, gun->MyItemData->Max_Magazine_Capacity);
    // Every shell in the gun was paid for once, those from before the break included: with 2
    // loaded 8 remain, and the second reload goes on from there.
    EXPECT_EQ(game.player()->CurrentAmmo->Stack, 10 - gun->Inserted_Ammo);
}

// "Now and then it all comes out at once": each pull of the trigger may add to the next shot. Whoever held it down over an empty
// magazine pulled it anew in every frame, and the first shell then took a sixth of anybody's health.
TEST(Reloading, AddsNothingToTheNextShot) {
    ArmedGame game("player; raider at 0.5");
    const Ref<Unit> player = game.player();
    const Shared<Item> gun = game.arm(player, "SelfLoader", {0, 20});
    // The trigger is pulled in each frame until the first shell is in, as by a player who keeps
    // the button down over an empty gun.
    for (int frame = 0; frame < 500 && gun->Inserted_Ammo == 0; ++frame) {
        player->Attack();
        game.frame();
    }
    EXPECT_EQ(gun->Inserted_Ammo, 1);
    // None of those pulls may have been counted, since no shot came of them.
    EXPECT_EQ(player->SPAS_Stack, 0);
}

// "Empty it, then reload: health." Whoever only began to, and changed his weapon each time, would be well again without a round.
TEST(Reloading, HealsOnceItIsDone) {
    ArmedGame game;
    const Ref<Unit> player = game.player();
    game.arm(player, "HuntingRifle", {0, 20});
    // Sets him to half his health and remembers that very value, so that the comparison below can
    // be exact.
    const float hurt = player->MyUnitData->Current_HP = player->Current_Max_HP / 2;
    // Three reloads broken off after 0.2 seconds must not heal at all, not even a little each
    // time.
    for (int time = 0; time < 3; ++time) {
        player->Reload();
        game.run(0.2);
        player->ShutDown_Reload();
    }
    EXPECT_EQ(player->MyUnitData->Current_HP, hurt);
    player->Reload();
    game.run(5);
    EXPECT_GT(player->MyUnitData->Current_HP, hurt);
}

// Fast hands load the other gun as well, even when the first one has taken the last rounds.
TEST(Reloading, FastHandsFinishWithoutAReserve) {
    ArmedGame game;
    const Ref<Unit> player = game.player();
    // The pistol needs exactly the two rounds there are, 6 + 2 = 8, which leaves nothing for the
    // revolver.
    const Shared<Item> gun = game.arm(player, "OldPistol", {6, 2}), other = game.hold(player, "Revolver", EquipedSlot::Weapon_1);
    player->Perk_Status_FastHand_Master = true;
    player->Reload();
    game.run(5);
    EXPECT_EQ(gun->Inserted_Ammo, 8);
    EXPECT_EQ(other->Inserted_Ammo, 0);
    // The second gun has nothing to load, yet the reload must come to its end; otherwise he would
    // be stuck in it.
    EXPECT_FALSE(player->Reloading);
}

TEST(Ammunition, RunsOutOnlyInWeaponsThatNeedIt) {
    // The pistol is judged by its magazine, so {0, 5} is empty despite the reserve and {1, 0} is
    // not. The bow is judged by the reserve: {0, 1} will do. A knife needs no rounds.
    const struct { const char* weapon; Rounds rounds; bool empty; } cases[] = {
        {"OldPistol", {0, 5}, true}, {"OldPistol", {1, 0}, false}, {"WoodenBow", {0, 0}, true}, {"WoodenBow", {0, 1}, false}, {"ThrowingKnife", {}, false},
    };
    for (const auto& one : cases) {
        ArmedGame game;
        EXPECT_FALSE(game.player()->CurrentAmmo_Is_Empty) << "bare fists";
        game.arm(game.player(), one.weapon, one.rounds);
        EXPECT_EQ(game.player()->CurrentAmmo_Is_Empty, one.empty) << one.weapon;
    }
}

TEST(Ammunition, TheNextKnifeFollowsTheLastOne) {
    ArmedGame game;
    const Ref<Unit> player = game.player();
    // Only the first lot is in his hand. The second, two knives, lies in the inventory without a
    // slot.
    const Shared<Item> first = game.arm(player, "ThrowingKnife"), second = game.hold(player, "ThrowingKnife", EquipedSlot::None, 0, 2);
    for (const Shared<Item>& thrownLast : {first, second}) {
        // Checked at the start of each round, so the second round proves that the check on the
        // emptied first lot put the second into his hand. Once that is used up too, only fists
        // remain.
        ASSERT_EQ(player->CurrentWeapon, thrownLast);
        thrownLast->Stack = 0;
        player->AmmoCheck();
    }
    EXPECT_TRUE(player->CurrentWeapon->MyItemData->isFist);
}

TEST(Ammunition, OthersNeverRunDryForLong) {
    ArmedGame game("player; raider at 5");
    const Ref<Unit> raider = game.unit("raider");
    const Shared<Item> gun = game.arm(raider, "OldPistol", {0, 0});
    EXPECT_TRUE(raider->AI_NoAmmo);
    // Called by hand in place of the clip. It gives the raider a reserve, from which he can then
    // load a full 8.
    raider->AE_AI_NoAmmo();
    ASSERT_TRUE(raider->CurrentAmmo);
    EXPECT_FALSE(raider->AI_NoAmmo);
    raider->Reload();
    game.run(5);
    EXPECT_EQ(gun->Inserted_Ammo, 8);
}

TEST(Ammunition, ACompanionWhoHasNoneLeftTakesHerBlade) {
    ArmedGame game("player; tanya at 0.3 use Tanya team 1; raider at 0.7 use RaiderRunner");
    game.add("- Sounds\n    SoundManager\n");
    const Ref<Unit> tanya = game.unit("tanya"), raider = game.unit("raider");
    raider->Stop_AI();
    // So much health that he outlasts the test; a dead foe would give her no reason to draw
    // anything.
    raider->MyUnitData->Current_HP = raider->Current_Max_HP = 1e6f;
    tanya->Master_To_Defend = game.player();
    // Both the reserve and whatever is loaded in her guns have to go. Equipping comes last, so
    // that she starts out from the emptied inventory.
    std::erase_if(tanya->Inventory, [](const Shared<Item>& item) { return item->MyItemData->MyType == ItemType::Ammo; });
    for (const Shared<Item>& item : tanya->Inventory) item->Inserted_Ammo = 0;
    tanya->EquipGear();
    int seconds = 0;
    for (; seconds < 40 && !tanya->CurrentWeapon->MyItemData->Melee; ++seconds) game.run(1);
    // The loop would wait up to 40 seconds, but she must have changed weapons before the fifth is
    // over.
    EXPECT_LT(seconds, 5);
    EXPECT_TRUE(tanya->CurrentWeapon->MyItemData->Melee);
}

TEST(Ammunition, MachinesFindSomeMore) {
    for (const char* kind : {"Turret", "Drone", "Robot"}) {
        ArmedGame game("player; machine at 0.5 use " + std::string(kind));
        game.add("- Sounds\n    SoundManager\n");
        const Ref<Unit> machine = game.unit("machine");
        const Shared<Item> gun = game.arm(machine, "MachinePistol");
        // The player stands within reach of the machine and has to live through up to twenty
        // seconds of it.
        game.player()->MyUnitData->Current_HP = game.player()->Current_Max_HP = 1e6f;
        // The test never calls for a reload, so the rounds have to come from what the machine does
        // by itself.
        for (int second = 0; second < 20 && gun->Inserted_Ammo == 0; ++second) game.run(1);
        EXPECT_GT(gun->Inserted_Ammo, 0) << kind;
    }
}

}  // namespace
