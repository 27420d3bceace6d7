// What goes on around a unit without anybody's doing.
#include "buffs/buff.h"
#include "engine/drawing/sprite_renderer.h"
#include "items/item.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "perks/perk.h"
#include "perks/perk_records.h"
#include "tests/support/test_game.h"
#include "unit/actor/radar.h"

#include <algorithm>

// The second request, for nine seconds, comes while the first still runs and must change nothing:
// at 0.9 seconds the raider has lost sight of the player, and at 1.2 he sees him again.
TEST(Cloaks, HideTheirWearerUntilTheyEnd) {
    TestGame game("player; raider at 0.3");
    const Ref<Unit> player = game.player(), raider = game.unit("raider");
    const auto isSeen = [&] { return std::ranges::find(raider->MyRadar->Enemy, player) != raider->MyRadar->Enemy.end(); };
    ASSERT_TRUE(isSeen());
    player->Try_Cloak(1);
    player->Try_Cloak(9);
    game.run(0.9);
    EXPECT_FALSE(isSeen());
    EXPECT_LT(player->ALL_SR.front()->color.a, 1);
    game.run(0.3);
    EXPECT_TRUE(isSeen());
    EXPECT_EQ(player->ALL_SR.front()->color.a, 1);
}

// A cloak of zero seconds is still put on at once and comes off in a later frame, so a length of
// zero must not be read as one without end.
TEST(Cloaks, EndHoweverShortTheyAre) {
    TestGame game;
    game.player()->Cloak_Engaged(0);
    EXPECT_TRUE(game.player()->Cloaked);
    game.run(0.2);
    EXPECT_FALSE(game.player()->Cloaked);
}

// A tonic hides nobody who is hidden already; a kill or a roll hides anew, for its own time.
TEST(Cloaks, LastAsLongAsTheLatestThatHid) {
    // Without rollsLater the three seconds come first and the tonic must not cut them short; with
    // it the tonic comes first and the three seconds take over. Either way he is hidden at 2.5
    // seconds and seen at 3.5.
    for (const bool rollsLater : {false, true}) {
        TestGame game;
        Unit& player = *game.player();
        const Shared<Item> tonic = newItem(ItemDataManager::instance->QueryItem("ShadeTonic"));
        player.Inventory = {tonic};
        if (!rollsLater) player.Cloak_Engaged(3);
        tonic->Use(&player);
        if (rollsLater) player.Cloak_Engaged(3);
        game.run(2.5);
        EXPECT_TRUE(player.Cloaked) << rollsLater;
        game.run(1);
        EXPECT_FALSE(player.Cloaked) << rollsLater;
    }
}

TEST(Cloaks, AreNotWornIntoTheNextScene) {
    TestGame game;
    game.player()->Try_Cloak(9);
    game.setUp(game.player());
    game.run(0.1);
    EXPECT_FALSE(game.player()->Cloaked);
    EXPECT_EQ(game.player()->ALL_SR.front()->color.a, 1);
}

// Each buff that an aura gives rebuilds the stats, and that begins with an empty list of auras.
TEST(Auras, ReachFriendsWhoComeNear) {
    TestGame game("player; friend at 0.3 team 1; far at 3 team 1; raider at 0.2");
    game.add("- Courage\n    Buff  isAuraBuff = true, AuraBuffButIncludeSelf = true\n- Speed\n    Buff  isAuraBuff = true\n");
    const Ref<Unit> player = game.player();
    player->AuraBuffz = {game.get<Buff>("Courage"), game.get<Buff>("Speed")};
    game.run(2.1);
    // Only Courage includes its owner, so the player holds one buff and the friend beside him two;
    // were the list of auras lost when the first is given, Speed would not arrive.
    EXPECT_EQ(player->Buffs.size(), 1u);
    EXPECT_EQ(game.unit("friend")->Buffs.size(), 2u);
    EXPECT_TRUE(game.unit("far")->Buffs.empty());
    EXPECT_TRUE(game.unit("raider")->Buffs.empty());
}

TEST(Auras, HealNoMoreOftenAfterTheirOwnerHasRisen) {
    TestGame game("player; friend at 0.1 team 1");
    Unit &player = *game.player(), &other = *game.unit("friend");
    player.Perks_Use = {makeShared<Perk_Use>(Perk_Use{Templates::find<Perk>("HealerPerk"), 1})};
    player.UpdateStat();
    // Puts the friend back to half health before each frame, so that a frame which ends above half
    // counts as one healing, whatever the amount.
    const auto healings = [&] {
        int times = 0;
        for (int frame = 0; frame < 400; ++frame) {
            other.MyUnitData->Current_HP = other.Current_Max_HP / 2;
            game.frame();
            times += other.MyUnitData->Current_HP > other.Current_Max_HP / 2;
        }
        return times;
    };
    const int before = healings();
    EXPECT_GT(before, 2);
    player.MyUnitData->Alive = false;
    game.run(1.1);   // as long as he falls
    player.ReviveThisUnit(1);
    // An aura loop left over from before the death would run beside the new one and about double
    // the count. One healing more or less depends on where the 400 frames begin.
    EXPECT_NEAR(healings(), before, 1);
}

TEST(Auras, AreHeardByTheirOwnerOnceHeHasCompany) {
    TestGame game("player; friend at 2 team 1");
    game.player()->Perks_Use = {makeShared<Perk_Use>(Perk_Use{Templates::find<Perk>("LeaderPerk"), 5})};
    game.player()->UpdateStat();
    game.run(3);
    EXPECT_TRUE(game.player()->Buffs.empty());
    // At a distance of 2 the friend is out of reach and the owner has nothing from his own perk;
    // at 0.2 the same perk gives him two buffs.
    game.unit("friend")->object().setPosition(Vec2{0.2f, 0});
    game.run(3);
    EXPECT_EQ(game.player()->Buffs.size(), 2u);
}

// They are given farther than they are kept: every five seconds whoever stands a step away loses them, until he is given them again.
TEST(Auras, StayWithThoseWhoStandClose) {
    // At 0.45 he is seen without the buffs and has them again in the end; at 1 he loses them for
    // good.
    const struct { float away; bool loses, gets; } cases[] = {{0.2f, false, true}, {0.45f, true, true}, {1, true, false}};
    for (const auto& one : cases) {
        TestGame game("player; friend at 0.2 team 1");
        game.player()->Perks_Use = {makeShared<Perk_Use>(Perk_Use{Templates::find<Perk>("LeaderPerk"), 1})};
        game.player()->UpdateStat();
        Unit& other = *game.unit("friend");
        game.run(3);
        ASSERT_FALSE(other.Buffs.empty());
        other.object().setPosition(Vec2{one.away, 0});
        bool lost = false, given = true;
        for (int frame = 0; frame < 600; ++frame, game.frame()) {
            given = !other.Buffs.empty();
            lost |= !given;
        }
        EXPECT_EQ(lost, one.loses) << one.away;
        // The watch may stop in the gap between a loss and the next gift, so two more seconds are
        // allowed; at a distance of 1 they change nothing.
        if (!given) game.run(2);
        EXPECT_EQ(!other.Buffs.empty(), one.gets) << one.away;
    }
}
