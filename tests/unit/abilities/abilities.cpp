// The active abilities: when they can be used, whom they find, what a use costs.
#include "buffs/buff.h"
#include "buffs/buff_manager.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooled_things.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "core/scenes/scene_loader.h"
#include "engine/physics/body.h"
#include "items/item_enums.h"
#include "perks/perk.h"
#include "perks/perk_records.h"
#include "tests/support/test_game.h"
#include "unit/actor/radar.h"

#include <algorithm>

namespace {

// The places matter: the raider at 0.2 is the player's nearest enemy, the brute at -0.35 stands
// farther off on the other side, and far at 0.9 is beyond the reach of the prison. Tests name
// their expected victim by these distances.
struct Abilities : testing::Test {
    // This has to stay the first member: members are set up in the order of their declaration, and
    // the units below are fetched from it.
    TestGame game{"player; raider at 0.2; brute at -0.35; far at 0.9"};
    Ref<Unit> player = game.player(), raider = game.unit("raider"), brute = game.unit("brute");

    Abilities() {
        for (const char* name : {"raider", "brute", "far"}) {
            game.unit(name)->Stop_AI();
            game.unit(name)->CanNotAttack = true;
        }
        player->InCombat = true;   // waits run at full speed
    }
    // Adds a Buff written as scene text and returns it, so that a test can choose its duration and
    // other fields before handing it to BuffManager or a unit.
    Ref<Buff> buff(const std::string& name, const std::string& fields) {
        game.add("- " + name + "\n    Buff  " + fields + "\n");
        return game.get<Buff>(name);
    }
};

}  // namespace

// The end of a fight brings back what they give once.
TEST(Shields, GiveSomeThingsOnceAFight) {
    TestGame game("player; raider at 0.3; friend at 0.2 team 1");
    Unit &player = *game.player(), &companion = *game.unit("friend");
    player.Perks_Use = {makeShared<Perk_Use>(Perk_Use{Templates::find<Perk>("ShieldPerk"), 4, true})};
    player.UpdateStat();
    float& charges = player.MyUnitData->Current_ShieldStack;
    // Tries the shield once and tells whether it reached the companion. His buffs are cleared and
    // checked anew first, or a shield left from the last try would count. The charges are
    // refilled, so that a refusal does not come from having none.
    const auto covers = [&] {
        game.run(0.3);
        companion.Buffs.clear();
        companion.BuffEffectCheck(nullptr);
        player.RestoreShieldStack(9);
        player.Shield_Ability(true);
        return companion.Shielded;
    };
    EXPECT_TRUE(covers());
    // Calling this between two tries does not pass for the end of a fight, so the companion is not
    // covered again.
    player.Goto_Combat_State();
    EXPECT_FALSE(covers());

    // Puts the player at 30 percent health, deals him one point of damage and gives the charges he
    // has then. The first call brings them from 0 to 1; the second finds the gift already made in
    // this fight, so they stay at 1.
    const auto bleed = [&] {
        player.MyUnitData->Current_HP = player.Current_Max_HP * 0.3f;
        player.TakeDamage(1, DamageType::True, DamageSort::DOT, game.unit("raider"), {}, {}, false, 0, 0, Melee_Special_Type::None, nullptr);
        return charges;
    };
    player.RemoveAllBuffs();
    charges = 0;
    EXPECT_EQ(bleed(), 1);
    EXPECT_EQ(bleed(), 1);

    game.unit("raider")->object().destroy();
    // With the raider gone, 16 seconds are enough for the fight to end. The assertion after it
    // keeps a fight that still runs from being mistaken for a gift that fails to come back.
    game.run(16);
    ASSERT_FALSE(player.InCombat);
    EXPECT_TRUE(covers());
}

// No saved game knows how many throws were left: they have to come back.
TEST(Telekinesis, HasToBeWaitedForWhenOneGoesOnWithAGame) {
    TestGame game;
    Unit& player = *game.player();
    player.Perks_Use = {makeShared<Perk_Use>(Perk_Use{Templates::find<Perk>("KinePerk"), 1, true})};
    player.UpdateStat();
    player.Current_KineStack = 0;
    // The set-up alone has to start the wait, for the player has no throws left and the test
    // starts no cooldown itself. The loop below gives it up to 300 seconds.
    game.setUp(&player);
    EXPECT_FALSE(player.Can_Kine_AV);
    for (int second = 0; second < 300 && !player.Can_Kine_AV; ++second) game.run(1);
    EXPECT_TRUE(player.Can_Kine_AV);
}

TEST_F(Abilities, ComeBackAfterTheirWait) {
    // The seconds tell how long a wait of four really lasts: four in a fight, ten in peace. The
    // 1000 stands for a wait that does not end.
    const struct {
        const char* where;
        bool inCombat, blocked;
        float seconds;   // for a wait of four
    } cases[] = {{"in a fight", true, false, 4}, {"in peace", false, false, 10}, {"blocked in a fight", true, true, 1000}};
    for (const Ref<Unit> enemy : {raider, brute}) enemy->object().setPosition(Vec2{3, 0});
    for (const auto& [where, inCombat, blocked, time] : cases) {
        player->Can_Virus = true;
        player->InCombat = inCombat;
        player->EnemyIsNear = false;
        player->AbilityBlocked = blocked;
        player->Current_ShieldMaxStack = 2;
        player->Current_ShieldCooldown = player->MyUnitData->CurrentVirusCooldownTimer = 4;
        player->MyUnitData->Current_ShieldStack = player->MyUnitData->CurrentShieldCooldownTimer = 0;
        player->Start_Loop_AbilityCooldown();
        // Looks half a second before and after the expected end. For 4 the loop runs 3.5 seconds
        // and one more makes 4.5; for 10 it is 9.5 and 10.5. The 1000 is cut to 20, so the blocked
        // case is watched for 20.5 seconds.
        const float patience = std::min(time, 20.f);
        for (float passed = 0; passed < patience - 0.5f; passed += 0.5f) {
            // Set again at each step, since a fight can end by itself during the wait and change
            // its pace.
            player->InCombat = inCombat;
            game.run(0.5);
        }
        EXPECT_FALSE(player->Can_Virus_AV || player->Can_Shield_AV) << where;
        game.run(1);
        EXPECT_EQ(player->Can_Virus_AV && player->Can_Shield_AV, time < 20) << where;
    }
}

TEST_F(Abilities, AreThereAtOnceWhenTheirWaitIsCutToNothing) {
    UnitData& record = *player->MyUnitData;
    player->Can_Virus = player->Can_Shield = player->Can_PhaseShfit = true;
    player->Current_TumbleMaxStack = player->Current_ShieldMaxStack = 2;
    player->Current_ShieldCooldown = player->Current_TumbleCooldown = 7;
    record.CurrentVirusCooldownTimer = record.CurrentShieldCooldownTimer = player->CurrentTumbleCooldownTimer = 7;
    record.Current_ShieldStack = record.Current_TumbleStack = 0;
    player->Start_Loop_AbilityCooldown();
    player->Start_Loop_TumbleCooldown();
    // Half of 7 leaves 3.5. The cut by 9999 must stop at 0 instead of going below, and the ability
    // is then ready before any time has run.
    player->ReduceCurrentAbilityCooldown(0.5f);
    EXPECT_FLOAT_EQ(record.CurrentVirusCooldownTimer, 3.5f);
    player->ReduceCurrentAbilityCooldown(9999);
    EXPECT_EQ(record.CurrentVirusCooldownTimer, 0);
    EXPECT_TRUE(player->Can_Virus_AV);
    game.run(0.4);
    // After 0.4 seconds the tumble has its charge, while the shield has none and more than 6 of
    // its 7 seconds still to wait.
    EXPECT_EQ(record.Current_TumbleStack, 1);
    EXPECT_EQ(record.Current_ShieldStack, 0);
    EXPECT_GT(record.CurrentShieldCooldownTimer, 6) << "a charge begins its wait anew";
}

TEST_F(Abilities, APrisonTakesTheNearestWhoIsFree) {
    // Thirty seconds outlast the test, so the raider is still a prisoner when the next one is
    // sought, and the brute is then the nearest who is free.
    BuffManager::instance->Prison_1 = buff("Bars", "isPrison = true, Duration = 30");
    player->Current_PrisonCooldown = 9;
    player->Can_Prison_AV = true;
    player->Prison(true);
    EXPECT_TRUE(raider->Prisoned);
    EXPECT_FALSE(brute->Prisoned || player->Can_Prison_AV);
    EXPECT_EQ(player->MyUnitData->CurrentPrisonCooldownTimer, 9);
    game.run(0.6);
    player->Can_Prison_AV = true;
    player->Prison(false);
    EXPECT_TRUE(brute->Prisoned);

    game.run(0.6);
    // Put to 0 by hand so that a cost would show: a prison that was paid for sets the timer to 9,
    // as it did above.
    player->MyUnitData->CurrentPrisonCooldownTimer = 0;
    player->Can_Prison_AV = true;
    player->Prison(true);
    EXPECT_EQ(player->MyUnitData->CurrentPrisonCooldownTimer, 0) << "nobody is left in reach: it costs nothing";
}

// Not the one it was meant for, but whoever stands there.
TEST_F(Abilities, LightningStrikesWhoeverStandsThere) {
    player->Current_ThunderStruckMaxStack = player->MyUnitData->Current_ThunderStruckStack = 1;
    player->Can_ThunderStruck_AV = true;
    const float health = raider->MyUnitData->Current_HP, other = brute->MyUnitData->Current_HP;
    player->Thunderstruck(true);
    EXPECT_FALSE(player->Can_ThunderStruck_AV);
    game.run(1);
    // The spot is noted before the raider leaves it. He is moved away and the brute put there a
    // second after the call, so a strike that followed its target would hurt the raider instead.
    const Vec3 marked = raider->position();
    raider->object().setPosition(Vec2{1.5f, 0});
    brute->object().setPosition(marked);
    game.run(1.7);
    EXPECT_EQ(raider->MyUnitData->Current_HP, health);
    EXPECT_LT(brute->MyUnitData->Current_HP, other);
}

TEST_F(Abilities, TheTurnedAreStrongerForTwelveSeconds) {
    const float usual = raider->Current_DMG_Ratio;
    // Strength and obedience end apart. By 13 seconds the extra damage is gone in both rounds, but
    // with Control_Ultimate_Enabled the raider is still controlled; by 20 he is free there too.
    for (const bool byMaster : {false, true}) {
        player->Can_Control_AV = player->Control_Ravenous_Enabled = true;
        player->Control_Ultimate_Enabled = byMaster;
        raider->ControledOnce = player->Control_Internal_Cooldown = false;
        player->Control_Ability(false);
        game.run(11.5);
        EXPECT_GT(raider->Current_DMG_Ratio, usual);
        game.run(1.5);
        EXPECT_EQ(raider->Current_DMG_Ratio, usual);
        EXPECT_EQ(raider->Controlled, byMaster);
        game.run(7);
        EXPECT_FALSE(raider->Controlled);
    }
}

TEST_F(Abilities, SomeCanNotBeTurned) {
    const Ref<Buff> turned = BuffManager::instance->Control_1 = buff("Turned", "Duration = 5");
    // Uses the ability and looks for the buff on the raider by its template. The buff is taken off
    // again before returning, so that one case does not answer for the next.
    const auto isTaken = [&] {
        player->Can_Control_AV = true;
        player->Control_Internal_Cooldown = false;
        player->Control_Ability(false);
        const bool taken = std::ranges::any_of(raider->Buffs, [&](const Shared<Buff_Use>& one) { return one->BuffData == turned; });
        raider->RemoveBuff_Type(turned);
        return taken;
    };
    brute->object().setPosition(Vec2{3, 0});
    // Health is a share of the maximum. A master turns an elite at 0.2 but not at 0.5, and a boss
    // not even at 0.2; an immune elite is refused where the same one without immunity is taken.
    const struct {
        const char* who;
        EnemyClass rank;
        float health;
        bool big, immune, byMaster, taken;
    } cases[] = {
        {"anybody", EnemyClass::Normal, 1, false, false, false, true},
        {"an elite", EnemyClass::Elite, 0.2f, false, false, false, false},
        {"a weak elite, by a master", EnemyClass::Elite, 0.2f, false, false, true, true},
        {"a strong elite, by a master", EnemyClass::Elite, 0.5f, false, false, true, false},
        {"a boss, by a master", EnemyClass::Boss, 0.2f, false, false, true, false},
        {"a weak giant, by a master", EnemyClass::Normal, 0.2f, true, false, true, true},
        {"a weak elite who is immune, by a master", EnemyClass::Elite, 0.2f, false, true, true, false},
    };
    for (const auto& [who, rank, health, big, immune, byMaster, taken] : cases) {
        raider->MyUnitData->MyEnemyClass = rank;
        raider->MyUnitData->Current_HP = raider->Current_Max_HP * health;
        raider->isBigBoy = big;
        raider->Immune_Control = immune;
        player->Control_Ultimate_Enabled = byMaster;
        EXPECT_EQ(isTaken(), taken) << who;
    }
}

TEST_F(Abilities, ADoubleFightsForItsMaker) {
    BuffManager::instance->DoppelCritBuff = buff("Sharp", "Duration = 30");
    player->DoppelCritEnabled = true;
    player->Can_Doppel_AV = true;
    game.add("- Outline\n    FX  ID = Outline, LifeTime = 0.7\n");
    PoolerManager::instance->DoppelFX = game.get<FX>("Outline");
    player->Doppelganger(true);
    ASSERT_EQ(player->MyDoppelz.size(), 1u);
    const Ref<Unit> copy = player->MyDoppelz.front();
    EXPECT_EQ(copy->position().x, player->position().x);
    game.run(0.6);
    // The outline lives 0.7 seconds, so at 0.6 it is still there unless something took it away
    // early.
    EXPECT_EQ(PoolerManager::instance->ActiveAgent_FX.size(), 1u) << "its set-up must not take away the sight of it, either";
    game.run(0.5);
    EXPECT_TRUE(copy->isCopy && copy->ThisUnit_Is_Fully_Operatable && copy->AI_Loop_Running);
    EXPECT_FALSE(copy->isPlayer);
    EXPECT_EQ(game.player(), player);
    EXPECT_EQ(copy->MyUnitData->Team, 1);
    EXPECT_NE(copy->MyUnitData, player->MyUnitData);
    EXPECT_FALSE(copy->Buffs.empty()) << "its set-up must not wash off what it was given";
    EXPECT_EQ(copy->LifeTime_Max, 10);
}

TEST_F(Abilities, WhatADoubleEarnsIsHisMakers) {
    player->Can_Doppel_AV = true;
    player->Doppelganger(true);
    player->Current_BountyHunter_Ratio = 0.1f;
    // With a ratio of 0.1 the reward is a tenth of the victim's full health: 100 would bring 10
    // water. DeathCheck is told that the double is the killer, yet it is the player's record that
    // must grow.
    const float water = player->MyUnitData->Current_Water, worth = raider->Current_Max_HP / 10;
    raider->MyUnitData->Current_HP = 0;
    raider->DeathCheck(player->MyDoppelz.front(), {}, DamageSort::Melee, Melee_Special_Type::None);
    EXPECT_FLOAT_EQ(player->MyUnitData->Current_Water, water + worth);
}

TEST_F(Abilities, NoDoubleComesWhereItIsFullAndNothingIsSpent) {
    std::vector<Ref<Unit>>& present = SceneLoader::instance->Active_Units;
    // The same raider ninety times over will do, as it is the length of the list that makes the
    // place full. The cooldown of 30 would show in the timer if the refused double had been paid
    // for.
    present.insert(present.end(), 90, raider);
    player->Current_DoppelCooldown = 30;
    player->Can_Doppel_AV = true;
    player->Doppelganger(true);
    EXPECT_TRUE(player->MyDoppelz.empty());
    EXPECT_EQ(player->MyUnitData->CurrentDoppelCooldownTimer, 0);
}

TEST_F(Abilities, WhatIsLiftedIsThrownOrFalls) {
    game.add(R"(
        - Crate  at 0.1 0.1  layer 22
            Body  gravityScale = 0
            Collider  size = [0.1, 0.1]
            Throwable  MyRB = Crate
        - Barrel  at -0.2 0.1  layer 22
            Body  gravityScale = 0
            Collider  size = [0.1, 0.1]
            SelfRot off
            Throwable  MyRB = self, MySelfRot = self
        - Shot
            Projectile  ID = Shot, Speed = 1, LifeTime = 5
        - Hold1  off
            FollowPlayer  Speed = 0.02
        - Hold2  off
            FollowPlayer  Speed = 0.02
    )");
    game.frame();
    const Ref<Object> crate = game.object("Crate"), barrel = game.object("Barrel");
    player->KineProj = game.get<Projectile>("Shot");
    PoolerManager::instance->PROJ_Dic["Shot"];
    PoolerManager::instance->FP_List = {game.get<FollowPlayer>("Hold1"), game.get<FollowPlayer>("Hold2")};
    player->Can_Kine = player->Can_Kine_AV = player->Kine_Double_Enabled = true;
    player->Current_KineStack = player->Current_KineMaxStack = 1;
    // The first call lifts and the second throws. With Kine_Double_Enabled two things rise: the
    // crate, about 0.14 from the origin, comes first and the barrel, about 0.22 away, second.
    player->Kine(true);
    EXPECT_TRUE(player->ReadyToThrow);
    EXPECT_EQ(player->Current_Kine_ThrowableGameObject, crate);
    EXPECT_EQ(player->Current_Kine_ThrowableGameObject_2, barrel);
    EXPECT_EQ(player->Current_KineStack, 1) << "lifting is free";

    game.run(1.1);
    player->Kine(true);
    EXPECT_FALSE(player->ReadyToThrow);
    EXPECT_EQ(player->Current_KineStack, 0);
    player->ReleaseKineObject();   // before the second one has left
    game.run(0.3);
    EXPECT_FALSE(player->Current_Kine_Throwable_2);
    // The barrel began in layer 22. It is in layer 11 soon after it was let go, and in 23 by 1.7
    // seconds.
    EXPECT_EQ(barrel->layer(), 11);
    EXPECT_TRUE(barrel->get<Body>()->isOn()) << "it would hang in the air";
    game.run(1.4);
    EXPECT_EQ(barrel->layer(), 23) << "it can be lifted again";
}

// A roll may hide him, but he who uses an ability is seen.
TEST_F(Abilities, NobodyHidesInAShift) {
    // One shift without a cloak would prove little if hiding were a matter of luck, so it is tried
    // forty times, with the perk's cooldown cleared before each.
    for (int shifts = 0; shifts < 40; ++shifts) {
        player->Perk_Status_Guerilla_Master = true;
        player->GuerillaLastTumble_IsInCooldown = false;
        player->PhaseShift(false);
        EXPECT_FALSE(player->Cloaked);
        game.run(0.4);
    }
}

TEST_F(Abilities, CleansingTakesWhatStrangersGave) {
    const Ref<Buff> curse = buff("Curse", "Duration = 30"), dirt = buff("Dirt", "Duration = 30, Must_Be_Cleansed = true"), blessing = buff("Blessing", "Duration = 30");
    player->AddBuff(curse, raider);
    player->AddBuff(dirt, player);
    player->AddBuff(blessing, player);
    player->Cleanse();
    // Only the blessing stays: the curse came from the raider, and the dirt, though the player's
    // own, is marked Must_Be_Cleansed.
    ASSERT_EQ(player->Buffs.size(), 1u);
    EXPECT_EQ(player->Buffs.front()->BuffData, blessing);
}
