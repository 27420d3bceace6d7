// Shots without weapons: what flies, whom it hits, and how it comes back to the pool.
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "engine/physics/body.h"
#include "engine/sound/sound_assets.h"
#include "items/item_enums.h"
#include "tests/combat/noted_hits_classes.h"
#include "tests/support/test_game.h"
#include "ui/audio/sound_manager.h"
#include "world/blocks/moving.h"
#include "world/blocks/when_touched.h"

namespace {

// A whole game with one projectile template, Dart, whose fields each test writes as text. Its
// shots carry an effect that notes the hits and does no harm, so nobody dies of them and order,
// number and damage can be read afterwards.
class Range : public TestGame {
public:
    // People on a shooting range, and one kind of shot: the fields of its Projectile.
    Range(std::string_view people, const std::string& shot) : TestGame(people) {
        add("- Originals  off\n    - Dart\n        Projectile  ID = Dart, Max_BackWardShoot = 1, " + shot + "\n    - Glow\n        FX  ID = Glow, LifeTime = 1\n- Marks\n    NotedHits\n");
        // The lookup is made for its effect: it gives Dart a list in the pool, still empty, as no
        // copies have been made of it beforehand.
        pool().PROJ_Dic["Dart"];
    }
    PoolerManager& pool() { return *PoolerManager::instance; }
    NotedHits& noted() { return *get<NotedHits>("Marks"); }
    // Names in the order of the hits. Somebody struck twice stands here twice, so comparing the
    // whole list also catches double hits.
    std::vector<std::string> struck() {
        std::vector<std::string> names;
        for (const NotedHits::Hit& hit : noted().hits) names.push_back(hit.target->name());
        return names;
    }
    Ref<Projectile> shoot(std::string_view shooter, bool right = true, float damage = 10) {
        const Ref<Unit> from = unit(shooter);
        // Starts from the middle of the shooter, without a crit. The damage is handed to the
        // effect, where a test can see what became of it on the way.
        return pool().Summon_Projectile(get<Projectile>("Dart"), from, right, &noted(), from->MidPoint->position().xy(), false, {}, damage, 0, 0, Melee_Special_Type::None);
    }
    // Counts the copies that lie in the pool; those flying or sticking in somebody are not among
    // them.
    std::size_t idle() { return pool().PROJ_Dic["Dart"].size(); }
};

using Names = std::vector<std::string>;

TEST(Shots, HitTheSameAtAnyFrameRate) {
    // Long frames are the hard case: near stands at 0.16, right where the way ends, and far at 0.3
    // must be spared even if a single frame lasts a tenth of a second.
    for (const double frame : {1 / 100., 1 / 60., 1 / 30., 1 / 10.}) {
        Range range("player; near at 0.16; far at 0.3", "Speed = 6, Max_Distance_To_Travel_ = 0.16");
        range.shoot("player");
        range.run(0.3, frame);
        EXPECT_EQ(range.struck(), Names{"near"}) << frame;
        range.run(0.6);
        EXPECT_EQ(range.idle(), 1u) << frame;
    }
}

TEST(Shots, PierceAsFarAsTheyMay) {
    // A limit counts the people struck: 2 lets the second be hit and spares the third. With
    // NOT_PierChance = 1 the shot ends at the first in spite of that limit, and a delayed effect
    // changes nothing about who is reached.
    const struct { const char* kind; Names struck; } cases[] = {
        {"Pierce = false", {"first"}},
        {"Pierce = true", {"first", "second", "third"}},
        {"Pierce_Limit = 2", {"first", "second"}},
        {"Pierce_OnlyCloseRange = true", {"first"}},
        {"Pierce_Limit = 2, NOT_PierChance = 1", {"first"}},
        {"Pierce = true, Effect_DelayTime = 0.05", {"first", "second", "third"}},
        {"Effect_DelayTime = 0.05", {"first"}},
    };
    for (const auto& one : cases) {
        // The friend stands between the first and the second. He must not be struck, nor use up
        // one of the two hits of a limited shot.
        Range range("player; first at 0.2; second at 0.5; third at 0.8; friend at 0.4 team 1", std::string("Speed = 3, Max_Distance_To_Travel_ = 1.5, ") + one.kind);
        range.shoot("player");
        range.run(1.5);
        EXPECT_EQ(range.struck(), one.struck) << one.kind;
        EXPECT_EQ(range.idle(), 1u) << one.kind;
    }
}

TEST(Shots, TurnedBackHitTheirShooterHalfAsHard) {
    // Somebody stands right behind the fencer, so a shot that went on even a little before turning
    // round would be noted there.
    Range range("player; fencer at 0.4; behind at 0.45", "Speed = 9, Max_Distance_To_Travel_ = 1");
    range.unit("fencer")->Deflecting = true;
    const Ref<Projectile> shot = range.shoot("player");
    range.run(0.3, 0.1);
    ASSERT_EQ(range.struck(), Names{"player"});
    // Launched with 10, half of which comes back to the player.
    EXPECT_FLOAT_EQ(range.noted().hits[0].damage, 5);
    range.run(1);
    // The same copy will be shot again from the pool, so it must not remember having been turned
    // back.
    EXPECT_FALSE(shot->Deflected);
}

TEST(Shots, AreHeardOnceByWhomTheyMiss) {
    // Stands before the range and so outlives it, for the sounds are given the addresses of these
    // assets.
    const SoundAsset whistles[] = {{"whistle 1", "", 1}, {"whistle 2", "", 1}, {"whistle 3", "", 1}};
    Range range("player; raider at 0.4", "Speed = 1, Directed_AI_Speed = 1, Max_Distance_To_Travel_ = 1.5, OnDodge_PlayBulletPassBy = true");
    range.add("- Desk\n    SoundManager  SoundUnits = [A, B, C, D]\n    - A\n        SoundSource\n    - B\n        SoundSource\n    - C\n        SoundSource\n    - D\n        SoundSource\n");
    range.frame();
    SoundManager& sounds = *SoundManager::instance;
    for (const SoundAsset& one : whistles) sounds.PassBySounds.push_back(Sound(&one));
    range.player()->CanDodge = range.player()->Dodging = true;
    for (int shots = 1; shots <= 2; ++shots) {
        range.shoot("raider", false);
        range.run(1.5);
        EXPECT_EQ(range.struck(), Names{});
        // One step for each shot: a whistle heard twice would put the index at 2 after the first.
        // With four sources it has no need to start over.
        EXPECT_EQ(sounds.CurrentIndex, shots);   // of the sources, which take turns
    }
}

TEST(Shots, SpeedDependsOnWhoShoots) {
    // The raider's normal shot is slowed from 2 to 0.875, his crit only to 1.6. A boss uses the
    // directed speed and half as much again, 3 * 1.5 = 4.5. The player's shots keep their plain
    // Speed of 2 in each case, even where a directed one is given.
    const struct { const char* shot; bool crit; EnemyClass rank; float ofRaider, ofPlayer; } cases[] = {
        {"Speed = 2, LifeTime = 1", false, EnemyClass::Normal, 0.875f, 2},
        {"Speed = 2, LifeTime = 1", true, EnemyClass::Normal, 1.6f, 2},
        {"Speed = 2, Directed_AI_Speed = 3", false, EnemyClass::Boss, 4.5f, 2},
    };
    for (const auto& one : cases) {
        Range range("player; raider at 5", one.shot);
        range.unit("raider")->MyUnitData->MyEnemyClass = one.rank;
        const auto speed = [&](std::string_view shooter) {
            return range.pool().Summon_Projectile(range.get<Projectile>("Dart"), range.unit(shooter), true, &range.noted(), {}, one.crit, {}, 1, 0, 0, Melee_Special_Type::None)->Current_Speed;
        };
        EXPECT_FLOAT_EQ(speed("raider"), one.ofRaider);
        EXPECT_FLOAT_EQ(speed("player"), one.ofPlayer);
    }
}

TEST(Shots, GoWhereATurretPointsItsBarrel) {
    for (const bool right : {true, false}) {
        // The gun always stands on the side from which it must fire towards the player, once to
        // each side, as a mirrored body could get the angle wrong on one of them.
        Range range(right ? "player; gun at -1" : "player; gun at 1", "Speed = 3, Max_Distance_To_Travel_ = 2");
        const Ref<Unit> gun = range.unit("gun");
        range.add("- Mount\n    WarbotHeading  MyMaster = gun, LookMid = true");
        const Ref<WarbotHeading> heading = range.get<WarbotHeading>("Mount");
        heading->LookAtter = gun->FlipPart->child(0);
        gun->AimScript = heading;
        // Without this the gun would sink from the height it is given on the next line, and the
        // slanting aim would not be tested.
        gun->MyRB->gravityScale = 0;
        gun->object().setPosition(gun->position() + Vec3{0, 0.8f, 0});
        gun->LookAt(right ? "RIGHT" : "LEFT");
        gun->Current_Target = range.player();
        // The barrel has to be turned before the shot, since no frame runs in between that could
        // do it.
        heading->LookAtCurrentTarget();
        range.shoot("gun", right);
        range.run(0.6);
        EXPECT_EQ(range.struck().size(), 1u) << (right ? "to the right" : "to the left");
    }
}

TEST(Shots, ThatStickFallOffInTimeOrWithTheirBearer) {
    for (const bool bearerGoes : {false, true}) {
        Range range("player; raider at 0.3", "Speed = 9, Attach_On_Collision = true, Disappear_Later_Time = 2");
        const Ref<Projectile> arrow = range.shoot("player");
        range.run(0.2);
        EXPECT_EQ(arrow->CurrentlyAttachedUnit, range.unit("raider"));
        // A shot that sticks is still in use and must not be handed out again.
        EXPECT_EQ(range.idle(), 0u);
        if (bearerGoes) range.unit("raider")->object().destroy();
        // Without its bearer the arrow has to go at once, long before its 2 seconds are over;
        // otherwise 2.2 seconds outlast them.
        range.run(bearerGoes ? 0.1 : 2.2);
        // The arrow itself must still exist: destroyed along with the raider, it would be lost to
        // the pool.
        ASSERT_TRUE(arrow);
        EXPECT_FALSE(arrow->object().isActive());
        EXPECT_EQ(range.idle(), 1u);
    }
}

TEST(Shots, StickInSomebodyForTheirTimeEvenWhenHeFalls) {
    Range range("player; raider at 0.3", "Speed = 9, Attach_On_Collision = true, Disappear_Later_Time = 2");
    const Ref<Unit> raider = range.unit("raider");
    const Ref<Projectile> arrow = range.shoot("player");
    range.run(0.2);
    // Noted while he still stands, to be compared with the height after his fall.
    const float height = arrow->position().y;
    raider->MyUnitData->Current_HP = 0;
    raider->DeathCheck(range.player(), {}, DamageSort::Range, Melee_Special_Type::None);
    // Some 1.7 seconds since the shot, less than the arrow's 2, so it must still be there and have
    // come down with him. The next 1.5 seconds take it past its time.
    range.run(1.5);
    EXPECT_TRUE(arrow->object().isActive());
    EXPECT_LT(arrow->position().y, 0.7f * height) << "it hangs in the air where his chest was";
    range.run(1.5);
    EXPECT_FALSE(arrow->object().isActive());
}

// Such a body stays where it fell until it is emptied, and nobody sees it.
TEST(Shots, GoWithABodyThatFadesAndStillHoldsSomething) {
    for (const bool atOnce : {false, true}) {
        // Twenty seconds to stick, so the arrow cannot have gone merely because its own time ran
        // out.
        Range range("player; raider at 0.3", "Speed = 9, Attach_On_Collision = true, Disappear_Later_Time = 20");
        const Ref<Unit> raider = range.unit("raider");
        const Ref<Projectile> arrow = range.shoot("player");
        range.run(0.2);
        // Something to loot keeps the body's object active after it has faded, so the arrow has to
        // be taken away on its own account.
        raider->Lootable = true;
        if (atOnce) raider->Disintergrate_Immediately();
        else raider->Disintegrate_Gradually(false);
        range.run(1.1);
        EXPECT_TRUE(raider->object().isActive());
        EXPECT_FALSE(arrow->object().isActive()) << "it hangs in the air";
    }
}

// A thrown charge waits at the wall before it bursts, and an elite's waits less.
TEST(Shots, BurstAtWallsAfterTheirDelay) {
    // The wall at 0.45 stops the charge. The two behind it are 0.2 and 0.25 away, inside the range
    // of 0.3, while the thrower at 0 is outside.
    Range range("player; one at 0.65; two at 0.7", "Speed = 4, isAOE = true, Areal_Range = 0.3, Effect_DelayTime = 1, Coll_With_Ground = true, OnGroundColl_Death = true");
    range.add("- Wall  at 0.45 0.5  layer 9\n    Collider  size = [0.02, 2]\n");
    range.player()->MyUnitData->MyEnemyClass = EnemyClass::Elite;
    range.shoot("player");
    // Nothing at 0.7 seconds, both struck by 1.0. With the full delay of 1 and the flight on top
    // it would have been later, so the elite's shorter wait shows.
    range.run(0.7);
    EXPECT_EQ(range.struck(), Names{});
    range.run(0.3);
    EXPECT_EQ(range.struck(), (Names{"one", "two"}));
    range.run(0.6);
    EXPECT_EQ(range.idle(), 1u);
}

TEST(Pool, TakesEverythingBackOnce) {
    Range range("player; raider at 3", "Speed = 1, LifeTime = 0.2");
    for (int i = 0; i < 3; ++i) range.shoot("player");
    range.run(1);
    EXPECT_EQ(range.idle(), 3u);   // made on demand, and kept
    range.shoot("player");
    // One shot in flight, one that waits half a second, and a sight on the raider: the recall
    // meets each of these at once.
    range.pool().Summon_Proj_Wait(0.5, range.get<Projectile>("Dart"), range.player(), true, &range.noted(), {}, false, {}, 1, 0, 0, Melee_Special_Type::None);
    const Ref<FX> glow = range.pool().Summon_FX(range.get<FX>("Glow"), {}, range.unit("raider"));
    EXPECT_TRUE(glow->object().isBelow(range.unit("raider")->object()));

    range.pool().Massive_Recall();
    // The second recall must not enter a copy twice, or two later shots would share one object.
    // Hence still 3 and 1.
    range.pool().Massive_Recall();
    range.run(1);
    EXPECT_EQ(range.idle(), 3u);
    EXPECT_EQ(range.pool().FX_Dic["Glow"].size(), 1u);
    // The raider must let go of the sight too, as the pool may give it to somebody else.
    EXPECT_TRUE(range.unit("raider")->Attached_FXS.empty());
}

// Whoever lifts one thing more than there are hands for gets a new one.
TEST(Pool, HasAHandForEverythingThatHovers) {
    TestGame game;
    PoolerManager& pool = *PoolerManager::instance;
    // Leaves no free hand at all, so both calls below have to make one.
    pool.FP_List.clear();
    const Ref<FollowPlayer> first = pool.Summon_Follower({1, 0}), second = pool.Summon_Follower({2, 0});
    ASSERT_TRUE(first && second);
    EXPECT_NE(first, second);
    pool.Massive_Recall();
    // The new ones are kept after the recall like those the pool began with.
    EXPECT_EQ(pool.FP_List.size(), 2u);
}

TEST(Pool, SightsOutliveWhoeverBearsThem) {
    Range range("player; raider at 0.5", "Speed = 1");
    const Ref<FX> glow = range.pool().Summon_FX(range.get<FX>("Glow"), {}, range.unit("raider"));
    range.unit("raider")->object().destroy();
    // Far less than the glow's lifetime of 1, so it is the end of its bearer that sends it back.
    // Since it hung below him, it would have been destroyed with him had it not been taken off.
    range.run(0.1);
    ASSERT_TRUE(glow);
    EXPECT_EQ(range.pool().FX_Dic["Glow"].size(), 1u);
}

}  // namespace
