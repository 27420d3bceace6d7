// Every weapon in somebody's hands, and every body before a weapon.
#include "combat/hits/effect.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "engine/animation/animator.h"
#include "engine/core/scenes.h"
#include "engine/physics/collider.h"
#include "tests/combat/armed_game.h"

#include <algorithm>
#include <array>
#include <map>

namespace {

// Each body must reach from at most 0.1 up to at least 0.24, and the shots measured below must
// start between the two. Together that means a level shot passes neither over nor under anybody.
constexpr float lowest_shot = 0.1f, highest_shot = 0.24f;   // above the ground

// Builds a game just to have the templates loaded, and gives back names instead of references
// because that game is gone when the function returns. Each test then looks the name up in a game
// of its own.
template <class T, class Fits> std::vector<std::string> names(Fits&& fits) {
    ArmedGame game;
    std::vector<std::string> found;
    for (Ref<T> kind : Templates::all<T>())
        if (fits(*kind)) found.push_back(kind->object().name());
    return found;
}

// The target does nothing and has 10000 health, so the first loss of it shows that something has
// hit, and no weapon should fell it before the test has looked.
struct Man : ArmedGame {
    explicit Man(const std::string& at) : ArmedGame("player; target at " + at) {
        target->Stop_AI();
        target->CanNotAttack = true;
        target->MyUnitData->Current_HP = target->Current_Max_HP = 10000;
        player()->LookAt("RIGHT");
    }
    // Goes on frame by frame until the first loss of health or the end of the wait. Somebody with
    // a throwing weapon in its slot isn't made to attack, as a blow by hand could otherwise pass
    // for the throw.
    bool isHurtWithin(double wait) {
        for (double waited = 0; waited < wait && target->MyUnitData->Current_HP >= 10000; waited += frame_seconds) {
            if (!player()->ThrowingWeapon && player()->CurrentState != UnitState::Attacking) player()->Attack();
            frame();
        }
        return target->MyUnitData->Current_HP < 10000;
    }
    // Set after the base has built the scene and before the constructor's body, which already uses
    // it.
    Ref<Unit> target = unit("target");
};

TEST(Weapons, AllHurtWhoeverStandsBeforeThem) {
    for (const std::string& name : names<ItemData>([](const ItemData& data) { return data.MyType == ItemType::Weapon && !data.ID.empty() && !data.isThrowingWeapon; })) {
        Man man("0.14");
        // A full magazine with 30 rounds in reserve keeps a gun from failing merely for want of
        // ammunition.
        man.arm(man.player(), name, {man.goods(name)->Max_Magazine_Capacity, 30});
        EXPECT_TRUE(man.isHurtWithin(8)) << name;
    }
    const struct { const char *name, *at; } thrown[] = {
        {"ThrowingKnife", "0.4"}, {"ThrowingAxe", "0.4"}, {"Brick", "0.4"}, {"Molotov", "0.4"}, {"Grenade", "0.9"}, {"LandMine", "0.3"}, {"BearTrap", "0.3"},
    };
    for (const auto& one : thrown) {
        Man man(one.at);
        man.hold(man.player(), one.name, EquipedSlot::ThrowingWeapon, 0, 3);
        man.player()->Throw();
        EXPECT_TRUE(man.isHurtWithin(8)) << one.name;
        // Three were held and one was thrown; the wait above must not have used up another.
        EXPECT_EQ(man.player()->ThrowingWeapon->Stack, 2);
    }
}

TEST(Weapons, StrikeHardWithTheRightReach) {
    // The twin magnums appear with 0.25 and with -0.25 because their strong blow must also hit
    // behind the player, who looks to the right.
    const struct { const char *weapon, *at; } cases[] = {
        {"Fists", "0.14"}, {"LeafSpringSword", "0.14"}, {"KitchenKnife", "0.14"}, {"Sledgehammer", "0.25"}, {"WoodenBow", "0.45"},
        {"WoodenBow", "0.7"}, {"WoodenCrossbow", "0.7"}, {"TwinMagnums", "0.25"}, {"TwinMagnums", "-0.25"},
    };
    for (const auto& one : cases) {
        Man man(one.at);
        const Ref<Unit> player = man.player();
        man.arm(player, one.weapon, {0, 9})->Inserted_Ammo = 1;   // a crossbow comes to the hand without its bolt
        // The round was written straight into the weapon, so the unit has to look at its
        // ammunition again before it can count on it.
        player->AmmoCheck();
        player->MyUnitData->Current_Rage = player->Current_Rage_Cost;
        player->StrongAttackCheck();
        player->StrongAttack();
        man.run(2.5);
        EXPECT_LT(man.target->MyUnitData->Current_HP, 10000) << one.weapon;
        // Spent rage tells the strong blow from a common one that happens to hurt as well.
        EXPECT_LT(player->MyUnitData->Current_Rage, player->Current_Rage_Cost) << one.weapon;
    }
}

// Only a plain shot asks for a round.
TEST(Weapons, TwoEmptyMagnumsStrikeHardAllTheSame) {
    Man man("0.25");
    const Ref<Unit> player = man.player();
    const Shared<Item> magnums = man.arm(player, "TwinMagnums", {0, 30});
    player->MyUnitData->Current_Rage = player->Current_Rage_Cost;
    player->StrongAttackCheck();
    player->StrongAttack();
    man.run(2);
    EXPECT_LT(man.target->MyUnitData->Current_HP, 10000);
    EXPECT_LT(player->MyUnitData->Current_Rage, player->Current_Rage_Cost);
    // Still 0: the blow has neither needed a round nor quietly loaded one from the 30 in reserve.
    EXPECT_EQ(magnums->Inserted_Ammo, 0);
}

// What the Hollow Blade costs is a blow like any other, and tears one's coat. Whoever strikes himself spares his own.
TEST(Weapons, MayCostTheirBearerHealth) {
    const struct { const char* blade; bool tearsTheCoat; } cases[] = {{"HollowBlade", true}, {"OnCredit", false}};
    for (const auto& one : cases) {
        Man man("0.14");
        man.enter("nobody at 5");
        man.manager().Fake_Enemy = man.unit("nobody");
        const Ref<Unit> player = man.player();
        man.arm(player, one.blade);
        const Shared<Item> coat = man.hold(player, "RaiderGear", EquipedSlot::Outfit);
        const float whole = coat->Current_Durability;
        player->MyUnitData->MalacKillCount = 10;
        const Ref<Effect> blow = player->CurrentWeapon->MyItemData->Effects.front();
        // Health is full again before each blow, so every single one has to cost something and
        // their costs don't add up to a death. The coat is judged only after all thirty.
        for (int blows = 0; blows < 30; ++blows) {
            player->MyUnitData->Current_HP = player->Current_Max_HP;
            blow->Do(man.target, player, {}, {}, false, 1, 0, 0, Melee_Special_Type::None);
            EXPECT_LT(player->MyUnitData->Current_HP, player->Current_Max_HP) << one.blade;
        }
        // Compared as yes or no, so the test fails both when the first blade spares the coat and
        // when the second one tears it.
        EXPECT_EQ(coat->Current_Durability < whole, one.tearsTheCoat) << one.blade;
    }
}

// A blade wears while its bearer hurts anybody, also with what he has thrown.
TEST(Weapons, WearWithEveryHit) {
    for (const char* thrown : {"", "Molotov"}) {
        Man man(*thrown ? "0.38" : "0.14");
        const Shared<Item> club = man.arm(man.player(), "NailedBat");
        const float whole = club->Current_Durability;
        if (*thrown) {
            man.hold(man.player(), thrown, EquipedSlot::ThrowingWeapon);
            man.player()->Throw();
        } else {
            man.player()->Attack();
        }
        // One attack or one throw has been begun, and the test starts no other in these six
        // seconds, so both the harm and the wear must come from that one.
        man.run(6);
        EXPECT_LT(man.target->MyUnitData->Current_HP, 10000) << thrown;
        EXPECT_LT(club->Current_Durability, whole) << thrown;
    }
}

// Only what goes off on the ground sets it on fire.
TEST(Weapons, LeaveNoBurningGroundInTheAir) {
    for (const char* weapon : {"RocketPipe", "GrenadeGun", "Molotov"}) {
        Man man("0.45");
        const bool isThrown = man.goods(weapon)->isThrowingWeapon;
        if (isThrown) man.hold(man.player(), weapon, EquipedSlot::ThrowingWeapon, 0, 3);
        else man.arm(man.player(), weapon, {1, 5});
        // This has to come first, since isHurtWithin doesn't attack for somebody who holds a
        // throwing weapon.
        if (isThrown) man.player()->Throw();
        ASSERT_TRUE(man.isHurtWithin(4)) << weapon;
        // isHurtWithin returns in the very frame of the first harm, so what the hit has set off is
        // still in play here. Fire higher than 0.05 would be burning in the air.
        for (const Ref<FX>& sight : PoolerManager::instance->ActiveAgent_FX)
            if (sight->ID == "Burst" || sight->ID == "SmallBurst") EXPECT_LT(sight->position().y, 0.05f) << weapon;
    }
}

// A wolf is low and a boss is tall, but a bullet flies level.
TEST(Weapons, MeetEverybodyWhateverHisHeight) {
    for (const std::string& name : names<Unit>([](const Unit& unit) { return unit.MyRB && !unit.isDummy; })) {
        ArmedGame game("player; one use " + name + " at 5");
        const Ref<Unit> one = game.unit("one");
        const float ground = one->position().y;
        // The bounds start the wrong way round, so that the first collider replaces both. A body
        // without a working one on that layer keeps 9 and -9 and fails both checks.
        float low = 9, high = -9;
        for (Ref<Collider> part : one->object().allBelow<Collider>()) {
            if (part->object().layer() != 8 || !part->isWorking()) continue;
            low = std::min(low, part->bounds().low().y - ground);
            high = std::max(high, part->bounds().high().y - ground);
        }
        EXPECT_LE(low, lowest_shot) << name;
        EXPECT_GE(high, highest_shot) << name;

        one->ChangeState(UnitState::Attacking, true);
        // The attack is played for sixty frames, and a shot is judged by where it started, so it
        // doesn't matter in which frame or how far along it is seen.
        for (int frames = 0; frames < 60; ++frames) {
            game.frame();
            for (Ref<Projectile> shot : PoolerManager::instance->ActiveAgent_Proj) {
                if (shot->Current_Owner != one || shot->FallOB) continue;
                EXPECT_GE(shot->StartedPosition.y - ground, lowest_shot - 0.001f) << name;
                EXPECT_LE(shot->StartedPosition.y - ground, highest_shot + 0.001f) << name;
            }
        }
    }
}

// A clip without its end would leave somebody standing there for ever.
TEST(Weapons, EverybodyFinishesWhatHeBegins) {
    for (const std::string& name : names<Unit>([](const Unit& unit) { return unit.isOn() && unit.MyRB && !unit.isDummy && !unit.isPlayer && !unit.MyAnimator->motion.empty(); })) {
        ArmedGame game("player; one use " + name + " at 5");
        const Ref<Unit> one = game.unit("one");
        one->Stop_AI();
        for (const UnitState state : {UnitState::Attacking, UnitState::Attacking_Strong, UnitState::Tumbling, UnitState::Staggering}) {
            // Rage is filled anew for each state, as an earlier one may have spent it. Whoever
            // still can't strike hard has no such blow to finish and skips that state.
            one->MyUnitData->Current_Rage = one->Current_Rage_Cost;
            one->StrongAttackCheck();
            if (state == UnitState::Attacking_Strong && !one->Can_Strong) continue;
            // By way of Idle, so that each state is entered afresh and not out of the one tried
            // before.
            one->ChangeState(UnitState::Idle, true);
            one->ChangeState(state, true);
            // Six seconds in steps of a thirtieth are about 180 frames at most; the loop ends as
            // soon as the state is left.
            for (double waited = 0; waited < 6 && one->CurrentState == state; waited += 1 / 30.) game.frame(1 / 30.);
            EXPECT_NE(one->CurrentState, state) << name;
        }
    }
}

TEST(Weapons, APullIsAShotAtAnyFrameRate) {
    for (const char* weapon : {"SubmachineGun", "AkRifle", "OldPistol", "PumpShotgun"}) {
        // One pull, five rounds, four left: 5 would mean that the shot got lost between two
        // frames, 3 that it went off twice.
        for (const double frame : {1 / 100., 1 / 60., 1 / 30.}) {
            ArmedGame game;
            const Shared<Item> gun = game.arm(game.player(), weapon, {5, 0});
            game.player()->Attack();
            game.run(1.5, frame);
            EXPECT_EQ(gun->Inserted_Ammo, 4) << weapon << " " << frame;
        }
    }
}

// What it does in ten seconds to somebody who only looks on. All are of one level, as if they had been found together.
float strengthOf(const std::string& name) {
    ArmedGame game("player; target at 0.14");
    const Ref<Unit> player = game.player(), target = game.unit("target");
    const Ref<ItemData> kind = game.goods(name);
    const Shared<Item> weapon = game.arm(player, name, {kind->Max_Magazine_Capacity, 500});
    // Replaces whatever damage the item came with by the template's own figure, so that no weapon
    // wins by a lucky find.
    weapon->Actual_Damage = kind->Effects.front()->Damage;
    target->Stop_AI();
    float lost = 0;
    for (double played = 0; played < 10; played += game.frame_seconds) {
        // Put back in every frame, so that knocks and steps don't change the distance: 0.14 for
        // melee weapons and shotguns, 0.45 for the rest.
        target->object().setPosition(player->position() + Vec3{kind->Melee || kind->isShotgun ? 0.14f : 0.45f, 0, 0});
        player->LookAtThisUnit(target);
        target->LookAtThisUnit(player);
        // Refilled to 150 in every frame, while the loss is added up below. So the target doesn't
        // wear down, and the sum of ten seconds can go far beyond 150.
        target->MyUnitData->Current_HP = target->Current_Max_HP = 150;
        const bool isEmpty = kind->Max_Magazine_Capacity > 0 && weapon->Inserted_Ammo == 0;
        // Nothing new begins during an attack or a reload. An empty magazine is refilled first, so
        // the time for it counts against the weapon; one that has no magazine never counts as
        // empty.
        if (player->CurrentState != UnitState::Attacking && !player->Reloading) isEmpty ? player->Reload() : player->Attack();
        game.frame();
        lost += 150 - target->MyUnitData->Current_HP;
    }
    return lost;
}

// Somebody for whom the first weapons stay the best has nothing to look forward to.
TEST(Weapons, AreWorthReplacing) {
    constexpr int middle_of_the_road = 5, late = 12;   // levels from which on they are found
    constexpr float worth_it = 1.05f;
    std::map<WeaponType, std::array<float, 3>> best;
    const auto isFound = [](const ItemData& data) {
        return data.MyType == ItemType::Weapon && !data.ID.empty() && !data.isThrowingWeapon && !data.CAN_NOT_DROP && data.Price > 0;
    };
    for (const std::string& name : names<ItemData>(isFound)) {
        const Ref<ItemData> kind = Templates::find<ItemData>(name);
        // By DropLevelCap, up to 4 belongs to part 0, 5 to 11 to part 1, and 12 or more to part 2.
        // The map makes new arrays full of zeros, so a part without a weapon stays at 0.
        float& most = best[kind->MyWeaponType][kind->DropLevelCap >= late ? 2 : kind->DropLevelCap >= middle_of_the_road ? 1 : 0];
        most = std::max(most, strengthOf(name));
    }
    for (const auto& [kind, parts] : best) {
        // If the best early weapon does 100, the best middle one must do more than 105, and the
        // best late one must beat that by 5 percent again. A kind that has no middle or no late
        // weapon fails here, since its part is 0.
        EXPECT_GT(parts[1], parts[0] * worth_it) << "kind " << static_cast<int>(kind);
        EXPECT_GT(parts[2], parts[1] * worth_it) << "kind " << static_cast<int>(kind);
    }
}

}  // namespace
