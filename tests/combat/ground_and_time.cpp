// What strikes without flying: slams, mines, hooks, aimed shots; and slowed time.
#include "combat/deeds.h"
#include "combat/hits/area_attacks.h"
#include "combat/launch/launch_private.h"
#include "combat/shots/pooled_things.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "engine/core/scenes.h"
#include "engine/core/time.h"
#include "engine/drawing/particles.h"
#include "engine/physics/body.h"
#include "items/prefixes.h"
#include "story/services/time_dilation.h"
#include "tests/combat/armed_game.h"
#include "tests/combat/noted_hits_classes.h"

namespace {

// Counts from the 1000 that makeTough sets, so a unit left with 985 has lost 15. For a unit with
// any other starting health the result means nothing.
float lost(Ref<Unit> unit) { return 1000 - unit->MyUnitData->Current_HP; }

void makeTough(std::initializer_list<Ref<Unit>> units) {
    for (Ref<Unit> unit : units) {
        // With their AI stopped the units neither wander out of place nor join the fight, so what
        // they lose comes from the deed under test.
        unit->Stop_AI();
        unit->MyUnitData->Current_HP = unit->Current_Max_HP = 1000;
    }
}

TEST(Slam, HitsEverybodyAroundItsPointOnce) {
    // With a radius of 0.2, near and behind are inside and far is outside. The friend is closest
    // of all, so only his team can spare him.
    ArmedGame game("player; near at 0.1; behind at -0.1; far at 0.6; friend at 0.05 team 1");
    makeTough({game.unit("near"), game.unit("behind"), game.unit("far"), game.unit("friend")});
    game.player()->Slam({.Radius = 0.2f, .DMG = 10, .SlamAtSelfPoint = true});
    EXPECT_GT(lost(game.unit("near")), 0);
    EXPECT_GT(lost(game.unit("behind")), 0);
    EXPECT_EQ(lost(game.unit("far")), 0);
    EXPECT_EQ(lost(game.unit("friend")), 0);
}

TEST(Slam, ASeriesEndsWithWhoeverCannotGoOn) {
    ArmedGame game("player; target at 0.1");
    makeTough({game.unit("target")});
    // The slams are due at 0.1, 0.4, 0.7, 1.0 and 1.3 seconds. A run of 0.15 therefore sees
    // exactly the first, and the two seconds after the stun would have shown all the others.
    game.player()->Slam_Interval({.Radius = 0.2f, .DMG = 10, .SlamAtSelfPoint = true}, {.InitialDelay = 0.1f, .Interval = 0.3f, .interval_Num = 5});
    game.run(0.15);
    const float first = lost(game.unit("target"));
    EXPECT_GT(first, 0);
    game.player()->Stuned = true;
    game.run(2);
    EXPECT_EQ(lost(game.unit("target")), first);
}

// It needs his steady presence: whoever steps back for a moment starts anew.
TEST(Mines, GoOffUnderWhoeverStays) {
    // The times lie on both sides of 2 + 2.5 = 4.5 seconds: after 4 the mine is still there, after
    // 5.5 it is gone. Nine seconds is twice what an enemy would need, so a friend or an empty
    // place clearly doesn't set it off.
    const struct { const char* people; double after; bool bursts; } cases[] = {
        {"player; raider at 0.2", 4, false},        // two seconds until it is armed, two and a half until it is sure
        {"player; raider at 0.2", 5.5, true},
        {"player; friend at 0.2 team 1", 9, false},
        {"player", 9, false},
    };
    for (const auto& one : cases) {
        ArmedGame game(one.people);
        game.hold(game.player(), "LandMine", EquipedSlot::ThrowingWeapon, 0, 2);
        // AE_Launch is called directly, without the throw that would normally lead up to it, so
        // the state it is launched from has to be set by hand first.
        game.player()->CurrentState = UnitState::Throw;
        game.player()->AE_Launch();
        ASSERT_EQ(game.player()->Mines.size(), 1u);
        // Not every row has both people, so a unit is only asked for when its name stands in the
        // row.
        for (const char* name : {"raider", "friend"})
            if (std::string_view(one.people).find(name) != std::string_view::npos) makeTough({game.unit(name)});
        game.run(one.after);
        EXPECT_EQ(game.player()->Mines.empty(), one.bursts) << one.people << " " << one.after;
    }
}

TEST(Mines, GoWithTheirOwner) {
    ArmedGame game("player; sapper at 0.3");
    const Ref<Unit> sapper = game.unit("sapper");
    sapper->Stop_AI();
    game.hold(sapper, "LandMine", EquipedSlot::ThrowingWeapon, 0, 2);
    sapper->CurrentState = UnitState::Throw;
    sapper->AE_Launch();
    game.run(3);
    // The mine must still be lying there before its owner goes, or the empty list at the end would
    // prove nothing. Three seconds is short of the 4.5 it needs to burst.
    ASSERT_EQ(PoolerManager::instance->ActiveAgent_Proj.size(), 1u);
    sapper->object().destroy();
    game.run(1);
    EXPECT_TRUE(PoolerManager::instance->ActiveAgent_Proj.empty());
}

TEST(Mines, ThrowWhoeverStandsOnThemOnce) {
    ArmedGame game("player; nobody at 19 team 3");
    const Ref<Unit> player = game.player();
    // Nobody stands in as the Fake_Enemy of a mine that no one threw. At 19, with his AI stopped,
    // he stays well away from the burst.
    makeTough({player, game.unit("nobody")});
    game.manager().Fake_Enemy = game.unit("nobody");
    // The mine lies slightly to the player's left, so the burst throws him to the right.
    copy(Templates::find("Mine"), Vec3{-0.05f, 0.05f, 0});
    game.run(9);
    EXPECT_GT(lost(player), 0);
    EXPECT_GT(player->position().x, 0.5f);
    // The upper bound is what catches a second throw, which would carry him further; nine seconds
    // leave time for one to happen.
    EXPECT_LT(player->position().x, 1.4f);
}

TEST(Hooks, PullTheirCatchAndComeBack) {
    for (const bool caughtDies : {false, true}) {
        ArmedGame game("player; raider at 0.7");
        const Ref<Unit> raider = game.unit("raider"), player = game.player();
        makeTough({raider});
        game.arm(player, "HookChain");
        player->CurrentState = UnitState::Attacking;
        player->LookAt("RIGHT");
        player->AE_Launch();
        ASSERT_EQ(PoolerManager::instance->ActiveAgent_Proj.size(), 1u);
        game.run(0.3);
        // The catch vanishes while the hook is still out. The hook must find its way back without
        // him, or it would stay among the active projectiles for good.
        if (caughtDies) raider->object().destroy();
        game.run(2.5);
        EXPECT_TRUE(PoolerManager::instance->ActiveAgent_Proj.empty()) << caughtDies;
        // The checks below read the raider, who no longer exists in this case.
        if (caughtDies) continue;
        EXPECT_LT(raider->position().x, 0.2f);
        EXPECT_FALSE(raider->Im_Hooked);
    }
}

TEST(Hooks, DontPullUpWhatIsRooted) {
    for (const char* kind : {"Turret", "Tentacle"}) {
        ArmedGame game("player; foe at 0.6 use " + std::string(kind));
        game.add("- Sounds\n    SoundManager\n");
        const Ref<Unit> foe = game.unit("foe"), player = game.player();
        makeTough({foe, player});
        game.arm(player, "HookChain");
        // A whole attack is played here, not just its launch, so the three seconds have to cover
        // the swing, the flight and the way back.
        player->Attack();
        game.run(3);
        EXPECT_GT(lost(foe), 0) << kind;
        // The hook hurts the foe but may not move it: it has to stay within 0.01 of where it was
        // placed.
        EXPECT_NEAR(foe->position().x, 0.6f, 0.01f) << kind;
        EXPECT_TRUE(PoolerManager::instance->ActiveAgent_Proj.empty()) << kind;
    }
}

TEST(Hooks, EndAtAWall) {
    ArmedGame game;
    game.add("- Wall  at 0.5 0.5  layer 9\n    Collider  size = [0.1, 2]\n");
    game.arm(game.player(), "HookChain");
    game.player()->CurrentState = UnitState::Attacking;
    game.player()->AE_Launch();
    // Making sure that the hook is out gives the empty list below its meaning: the hook ended, it
    // wasn't simply never thrown.
    ASSERT_EQ(PoolerManager::instance->ActiveAgent_Proj.size(), 1u);
    game.run(2);
    EXPECT_TRUE(PoolerManager::instance->ActiveAgent_Proj.empty());
}

// What places leave lying about ends with its burst. In the pool it would come out of somebody's hand again.
TEST(Hazards, HurtOnceAndAreGone) {
    const struct { const char* name; bool hurtsPlayer; } cases[] = {
        {"Mine", true}, {"Dynamite", true}, {"Trapper_Mine", false}, {"Trapper_BearTrap", false},
    };
    for (const auto& one : cases) {
        ArmedGame game("player; raider at 0.1; nobody at 9 team 3");
        const Ref<Unit> raider = game.unit("raider"), player = game.player();
        makeTough({raider, player, game.unit("nobody")});
        // A raider who can't strike leaves the hazard as the only thing that could hurt the
        // player, which the rows with false depend on.
        raider->CanNotAttack = true;
        game.manager().Fake_Enemy = game.unit("nobody");
        // The pool is counted before the hazard is placed. An equal count afterwards shows that
        // the burst thing wasn't put in among those meant for throwing.
        const std::size_t mines = PoolerManager::instance->PROJ_Dic["MineThrow"].size();
        // Halfway between the player and the raider, so both are equally close and a difference in
        // harm can't come from distance.
        copy(Templates::find(one.name), Vec3{0.05f, 0.05f, 0});
        game.run(9);
        EXPECT_GT(lost(raider), 0) << one.name;
        EXPECT_EQ(lost(player) > 0, one.hurtsPlayer) << one.name;
        EXPECT_EQ(PoolerManager::instance->PROJ_Dic["MineThrow"].size(), mines) << one.name;
    }
}

TEST(Hazards, AMolotovBurnsOnHoweverWellItWasThrown) {
    // The throw is tried without any chance of a critical hit and with a certain one; the fire
    // must follow in both cases.
    for (const float crit : {0.f, 1.f}) {
        ArmedGame game("player; raider at 0.4");
        const Ref<Unit> raider = game.unit("raider"), player = game.player();
        makeTough({raider});
        raider->CanNotAttack = true;
        game.hold(player, "Molotov", EquipedSlot::ThrowingWeapon, 0, 3);
        player->Current_CritChance = crit;
        player->LookAt("RIGHT");
        player->Throw();
        game.run(2);
        const float atOnce = lost(raider);
        EXPECT_GT(atOnce, 0);
        game.run(4);
        // Only burning can add harm this late: a raider who lost 40 at first must have lost more
        // than 55 four seconds later.
        EXPECT_GT(lost(raider), atOnce + 15) << crit;
    }
}

TEST(Sniping, BurstsStopWithTheMagazine) {
    // Five rounds give three hits and leave one, so a full burst costs one round more than it
    // hits. Two rounds are used up by a single hit, and a lone round still gets its own.
    const struct { int loaded; std::size_t hits; int left; } cases[] = {{5, 3, 1}, {2, 1, 0}, {1, 1, 0}};
    for (const auto& one : cases) {
        ArmedGame game("player; target at 2");
        // The gun is defined here, so changes to the real weapons can't shift these counts.
        // NotedHits is among its effects and keeps a record of each hit.
        game.add(R"(
            - Marks
                NotedHits
            - BurstGun
                ItemData  MyType = Weapon, MyAnimationType = MachineGun, Weapon_Ammo_Type = Rifle, CanSnipe = true, BurstSnipe = true, BurstSnipeCount = 3,
                          Max_Magazine_Capacity = 9, Effects = [Marks]
        )");
        const Ref<Unit> player = game.player();
        player->CurrentWeapon = newItem(game.get<ItemData>("BurstGun"));
        player->CurrentWeapon->Inserted_Ammo = one.loaded;
        player->Deal_Snipe_Damage(game.unit("target"));
        game.run(0.5);
        EXPECT_EQ(game.get<NotedHits>("Marks")->hits.size(), one.hits) << one.loaded;
        EXPECT_EQ(player->CurrentWeapon->Inserted_Ammo, one.left) << one.loaded;
    }
}

// What spares a round spares none of those that were aimed.
TEST(Sniping, CostsARoundEvenWhereShotsAreFree) {
    for (const char* rifle : {"SniperRifle", "ScoutRifle"}) {
        ArmedGame game("player; target at 2");
        const Ref<Unit> player = game.player();
        const Shared<Item> gun = game.arm(player, rifle, {5, 9});
        // The same flag makes each beam free in the test of beams further down; an aimed shot has
        // to cost something in spite of it.
        player->MafiaHatPassiveON = true;
        player->Deal_Snipe_Damage(game.unit("target"));
        game.run(0.5);
        EXPECT_LT(gun->Inserted_Ammo, 5) << rifle;
    }
}

// What flies may stun with its last round or burst where it hits. An aimed shot doesn't fly.
TEST(Sniping, HurtsItsTargetAlone) {
    ArmedGame game("player; target at 0.8; neighbour at 0.85");
    const Ref<Unit> player = game.player(), target = game.unit("target"), neighbour = game.unit("neighbour");
    for (const Ref<Unit>& one : {target, neighbour}) one->MyUnitData->Current_HP = one->Current_Max_HP = 1000;
    const Shared<Item> rifle = game.arm(player, "BoltRifle");
    rifle->MyPrefixs = {PrefixDataManager::instance->QueryPrefix("Loud")};
    rifle->MyPrefixClass = PrefixClass::Rare;
    // The prefix is put on the rifle first and the gear equipped afterwards, so that equipping
    // finds it there.
    player->EquipGear();
    // With one round loaded the shot is certainly the last of the magazine, the case in which a
    // flying round might stun.
    for (const int loaded : {2, 1}) {
        rifle->Inserted_Ammo = loaded;
        neighbour->MyUnitData->Current_HP = 1000;
        // No time is run before the checks, because an aimed shot does its harm within the call.
        // The neighbour, only 0.05 behind the target, must come away untouched.
        player->Deal_Snipe_Damage(target);
        EXPECT_LT(target->MyUnitData->Current_HP, 1000);
        EXPECT_FALSE(target->Stuned);
        EXPECT_EQ(neighbour->MyUnitData->Current_HP, 1000);
    }
}

// A beam is free half of the time, however lucky its gun; whoever wears the hat pays for none.
TEST(Beams, HaveALuckOfTheirOwn) {
    ArmedGame game("player; target at 2");
    const Ref<Unit> player = game.player();
    const ItemData& beam = *game.arm(player, "BeamGun", {60, 9})->MyItemData;
    const auto freeShots = [&] {
        int free = 0;
        for (int shot = 0; shot < 200; ++shot) free += isFreeShot(*player, beam);
        return free;
    };
    for (const float lucky : {0.f, 1.f}) {
        player->Current_MysteryBulletChance = lucky;
        // Of 200 shots, 60 to 140 may be free. Even chances stray by about 7, so 40 leaves ample
        // room, while a gun's luck of 1 would push the count towards 200 if it mattered.
        EXPECT_NEAR(freeShots(), 100, 40) << lucky;
    }
    player->MafiaHatPassiveON = true;
    EXPECT_EQ(freeShots(), 200);
}

// A double whose time is over, or a companion who is sent away.
TEST(Beams, GoOutWithWhoeverIsGone) {
    for (const char* weapon : {"Flamethrower", "BeamGun"}) {
        ArmedGame game("player; raider at 0.6");
        game.add("- Beam  off\n    Laser44");
        // The pool is replaced by the single beam added above, so the beam gun has one to take.
        PoolerManager::instance->Laser44z = {game.get<Laser44>("Beam")};
        const Ref<Unit> raider = game.unit("raider");
        game.arm(raider, weapon, {60, 9});
        // One question serves both weapons: the flamethrower shows by its emitting particles, the
        // beam gun by its flag. CurrentFlame is tested first because it may be null.
        const auto isSeen = [&] { return (raider->CurrentFlame && raider->CurrentFlame->MyPses.front()->emitting) || raider->Laser44_Using; };
        raider->AmmoCheck();
        raider->ChangeState(UnitState::Attacking, true);
        game.run(0.1);
        EXPECT_TRUE(isSeen()) << weapon;
        // Switching the raider off, unlike destroying him, leaves his fields to be read
        // afterwards.
        raider->object().setOn(false);
        game.run(1);
        EXPECT_FALSE(isSeen()) << weapon;
    }
}

TEST(Sniping, ARifleThatWasLaidAsideIsReadyAgainOnceItIsBackInHand) {
    ArmedGame game("player; target at 2");
    game.add(R"(
        - Marks
            NotedHits
        - LongRifle
            ItemData  MyType = Weapon, MyAnimationType = MachineGun, Weapon_Ammo_Type = Rifle, CanSnipe = true, Snipe_Cooldown = 5, Max_Magazine_Capacity = 9,
                      Effects = [Marks]
    )");
    const Ref<Unit> player = game.player();
    const Shared<Item> rifle = newItem(game.get<ItemData>("LongRifle"));
    player->Inventory.push_back(rifle);
    const auto hold = [&](EquipedSlot slot) {
        rifle->Equiped_Slot = slot;
        player->EquipGear();
        game.run(1);
    };
    hold(EquipedSlot::Weapon_0);
    rifle->Inserted_Ammo = 5;
    player->Deal_Snipe_Damage(game.unit("target"));
    // The rifle is put away straight after the shot. With the second inside hold, six seconds
    // pass, more than its cooldown of 5, and yet some must remain: it doesn't run out while the
    // rifle is laid aside.
    hold(EquipedSlot::None);
    game.run(5);
    EXPECT_GT(rifle->CurrentSnipeCooldown, 0);
    // Back in hand it gets six seconds again, one in hold and five below, and now the cooldown
    // must end.
    hold(EquipedSlot::Weapon_0);
    game.run(5);
    EXPECT_LE(rifle->CurrentSnipeCooldown, 0);
}

// The world crawls, the player's own body doesn't, and a pause holds both.
TEST(SlowedTime, RunsOutOnlyWhileThePlayerCanAct) {
    ArmedGame game;
    GameManager& manager = game.manager();
    manager.BeginTimeDilation();
    EXPECT_FLOAT_EQ(Time::scale(), 0.025f);
    EXPECT_FALSE(game.player()->MyRB->simulated);
    game.run(1);
    manager.PauseGame();
    // Twenty paused seconds would use up the slowed time several times over if they counted.
    game.run(20);
    EXPECT_TRUE(manager.TimeDelayed);
    EXPECT_EQ(Time::scale(), 0);
    manager.ResumeGame();
    game.run(3);
    EXPECT_TRUE(manager.TimeDelayed);
    // Without the pause, 1 + 3 = 4 seconds are still slowed and 6 are not, so the end lies
    // between. They count at full length: at a scale of 0.025, six seconds would come to only
    // 0.15.
    game.run(2);
    EXPECT_FALSE(manager.TimeDelayed);
    EXPECT_FALSE(manager.TimeDilationRunning);
    EXPECT_EQ(Time::scale(), 1);
    EXPECT_TRUE(game.player()->MyRB->simulated);
}

TEST(SlowedTime, EndsWithThePlace) {
    ArmedGame game;
    game.player()->TimeDilation_Lv5_Enabled = true;
    game.manager().BeginTimeDilation();
    game.run(1);
    endTimeDilation();
    EXPECT_EQ(Time::scale(), 1);
    // Eight more seconds go beyond the point where slowed time would have run out by itself, so
    // anything still waiting for that moment would show.
    game.run(8);
    EXPECT_EQ(Time::scale(), 1);   // no bomb follows
}

}  // namespace
