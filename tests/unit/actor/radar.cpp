/*
 * Checks whom a unit's radar takes in, whom it drops and in which order it keeps them. Units get
 * onto the Enemy and Ally lists by coming near while the game runs, by a direct call to Detected,
 * or by the test filling the lists itself. RemoveFAR and Sort then work on those same lists in
 * place.
 */
#include "unit/actor/radar.h"

#include "tests/support/test_game.h"

namespace {
using Units = std::vector<Ref<Unit>>;
}

TEST(Radar, TellsFriendsFromEnemies) {
    TestGame game("player; guard at 0.4 team 1; raider at -0.4; far at 3");
    Radar& radar = *game.player()->MyRadar;
    EXPECT_EQ(radar.Enemy, Units{game.unit("raider")});
    EXPECT_NE(std::ranges::find(radar.Ally, game.unit("guard")), radar.Ally.end());
    EXPECT_TRUE(game.unit("raider")->AI_MET_PLAYER_);
    EXPECT_FALSE(game.unit("far")->AI_MET_PLAYER_);
}

TEST(Radar, OverlooksThoseWhoCantBeNoticed) {
    TestGame game("player; one at 5");
    Ref<Unit> one = game.unit("one");
    Radar& radar = *game.player()->MyRadar;
    // The flags are reached by pointer, so each is set alone and taken back before the next. The
    // last one is the owner's own: a ghost notices nobody either.
    for (bool* hidden : {&one->isGhost, &one->isDummy, &one->Cloaked, &one->CanNotBeDetected, &one->IgnorePlayer, &game.player()->isGhost}) {
        *hidden = true;
        radar.Detected(one);
        EXPECT_TRUE(radar.Enemy.empty());
        *hidden = false;
    }
    one->MyUnitData->Alive = false;
    radar.Detected(one);
    EXPECT_TRUE(radar.Enemy.empty());
    radar.DetectDead = true;
    radar.Detected(one);
    // The second call must not list him twice.
    radar.Detected(one);
    EXPECT_EQ(radar.Enemy, Units{one});
}

// Nobody escapes a fight by walking away.
TEST(Radar, ForgetsWhoLeavesInPeaceOnly) {
    TestGame game("player; raider at 0.5");
    Ref<Unit> raider = game.unit("raider"), player = game.player();
    const auto visit = [&](bool fighting) {
        player->InCombat = fighting;
        raider->object().setPosition(Vec2{5, 0});
        game.run(0.1);
        const bool remembered = !player->MyRadar->Enemy.empty();
        raider->object().setPosition(Vec2{0.5f, 0});
        game.run(0.1);
        return remembered;
    };
    // The fight comes first because the peaceful visit empties the list. Each visit ends with the
    // raider back in reach, noticed again for the next.
    EXPECT_TRUE(visit(true));
    EXPECT_FALSE(visit(false));
}

// Also whom its owner is shooting at.
TEST(Radar, LosesEnemiesWhoAreTooFar) {
    // The limit lies at a distance of 1, so 0.99 stays and 1.01 goes.
    TestGame game("player; here at 0.99; there at 1.01");
    const Ref<Unit> player = game.player();
    player->MyRadar->Enemy = {game.unit("here"), game.unit("there")};
    player->Current_Target = game.unit("there");
    player->AI_InRange = true;
    player->MyRadar->RemoveFAR();
    EXPECT_EQ(player->MyRadar->Enemy, Units{game.unit("here")});
}

TEST(Radar, PutsTheNearestEnemyOrTheWeakestFriendFirst) {
    TestGame game("player; near at 5; nearer at -4; nearest at 3; friend at 6 team 1; weak at 7 team 1; weaker at 8 team 1");
    Radar& radar = *game.player()->MyRadar;
    const auto units = [&](auto... names) { return Units{game.unit(names)...}; };
    radar.Enemy = units("near", "nearer", "nearest");
    radar.Ally = units("friend", "weak", "weaker");
    for (const auto& [name, health] : {std::pair{"friend", 1.f}, {"weak", 0.4f}, {"weaker", 0.4f}}) {
        game.unit(name)->Current_Max_HP = 10;
        game.unit(name)->MyUnitData->Current_HP = 10 * health;
    }
    radar.Sort(SortType::Closest);
    // Only the first place is decided. The distances are 5, 4 and 3, so the last moves to the
    // front and the others keep their order, though 4 is nearer than 5.
    EXPECT_EQ(radar.Enemy, units("nearest", "near", "nearer"));
    radar.Sort(SortType::LowestHP_Ally);   // too soon
    EXPECT_EQ(radar.Ally, units("friend", "weak", "weaker"));

    radar.ResetRadar();                    // a fresh start may sort at once
    radar.Ally = units("friend", "weak", "weaker");
    radar.Sort(SortType::LowestHP_Ally);
    // Both weak ones have 4 of 10 left. With equal health the earlier in the list wins, and again
    // the rest stay as they were.
    EXPECT_EQ(radar.Ally, units("weak", "friend", "weaker"));
}
