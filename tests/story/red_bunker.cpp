// Pazuzu, his pits and the eyes in his floor.
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "items/item.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "story/bosses/eyeball_room.h"
#include "story/bosses/hell_pit.h"
#include "story/quests/pazuzu_bunker.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"

#include <algorithm>

namespace {

// Plays the demon's bunker in a small scene: a demon, a friend, two pits that throw back to the
// same spot, and three places where reinforcements appear. The tests call the scripts' entry
// points directly and let time run where an effect needs it. Health is read as a share of the
// maximum, and ghosts are counted among the living units of the scene. The last test adds a room
// of three eyes to the same scene.
struct Bunker : ScreenGame {
    Bunker() : ScreenGame("player; demon at 3 team 4; friend at 0.2 team 1") {
        addTalks({"Alone", "Together"});
        // The two pits differ in isPazuzusTrick alone; both return to PitSide at -1. The three
        // spots lie within one unit of the demon at 3.
        add(R"(
            - PitSide  at -1 0
            - Trick
                HELL  isPazuzusTrick = true, HellReturnPoint = PitSide
            - Deep
                HELL  HellReturnPoint = PitSide
            - Eye  off
            - Eye2  off
            - Spot1  at 2.5 0
            - Spot2  at 3.5 0
            - Spot3  at 4 0
            - Script
                PZZBunkerScript  PAZUZU = demon, PZZ_Eye1 = Eye, PZZ_Eye2 = Eye2, Ghost1 = Wraith, Ghost2 = Wraith, NoCompanion = Alone, SacrificeConv = Together
                    ReinforcementTrans1 = Spot1, ReinforcementTrans2 = Spot2, ReinforcementTrans3 = Spot3
        )");
        frame();
        manager().Fake_Enemy = unit("demon");
    }
    PZZBunkerScript& script() { return *get<PZZBunkerScript>("Script"); }
    // Hands the player's collider straight to the pit's handler, so the player needn't stand in
    // the pit. The scene is marked as loaded first.
    void stepInto(std::string_view pit) {
        SceneLoader::instance->SceneLoadingCompleted = true;
        get<HELL>(pit)->onTriggerEnter(player()->get<Collider>());
    }
    float health() { return player()->MyUnitData->Current_HP / player()->Current_Max_HP; }
    long ghosts() {
        // The list can hold empty references, so each is tested before it is read. A ghost that
        // has died no longer counts.
        return std::ranges::count_if(SceneLoader::instance->Active_Units, [](Ref<Unit> one) { return one && one->isSpookyGhost && one->MyUnitData->Alive; });
    }
};

}  // namespace

TEST(Pazuzu, WhatHeLeavesInThePlayerIsFeltWithTheNextChange) {
    Bunker game;
    const float before = game.player()->Current_Max_HP;
    soFar().Player_Is_Vanquisher_Of_PAZUZU = true;
    game.manager().PAZUZU_FINAL_REWARD();
    // The reward alone leaves the maximum as it was. UpdateStat then raises it by a quarter, for
    // example from 100 to 125, with a margin of 1.
    EXPECT_EQ(game.player()->Current_Max_HP, before);
    game.player()->UpdateStat();
    EXPECT_NEAR(game.player()->Current_Max_HP, before * 1.25f, 1);
}

TEST(HellPit, TheDemonsTrickHurtsAndThrowsBackEachTime) {
    Bunker game;
    game.stepInto("Trick");
    // A fall costs about 0.44 of full health: 1 becomes 0.56, then 0.12, and the third fall takes
    // more than is left.
    EXPECT_NEAR(game.health(), 0.56f, 0.02f);
    EXPECT_NEAR(game.player()->position().x, -1, 0.1f);
    game.run(3);
    game.player()->object().setPosition({1, 0, 0});
    game.stepInto("Trick");   // the mark of the first fall has gone
    EXPECT_NEAR(game.health(), 0.12f, 0.05f);
    game.run(3);
    EXPECT_TRUE(game.player()->MyUnitData->Alive);
    game.stepInto("Trick");
    EXPECT_FALSE(game.player()->MyUnitData->Alive);
}

TEST(HellPit, WhoeverSurvivesADeadlyOneStandsBesideIt) {
    Bunker game;
    game.get<Conversation>("Alone")->StartThisConv();   // nobody dies while he talks
    game.stepInto("Deep");
    ASSERT_TRUE(game.player()->MyUnitData->Alive);
    // Surviving isn't enough: the body must take part in the physics again, and the player must be
    // out of the pit, at PitSide.
    EXPECT_TRUE(game.player()->MyRB->simulated);
    EXPECT_NEAR(game.player()->position().x, -1, 0.1f);
    game.ui().EndConversation();
    // Three seconds after the talk the mark of the fall must be gone and control given back, or
    // the survivor would stand there helpless.
    game.run(3);
    EXPECT_FALSE(game.player()->DeathByHell);
    EXPECT_TRUE(game.player()->Can_Control);
}

TEST(Pazuzu, HasGuestsWhileHeIsWeakAndAlone) {
    Bunker game;
    // Twelve units from the demon, which keeps close combat from changing the health that the test
    // sets.
    game.player()->object().setPosition({-9, 0, 0});
    game.script().StartPzzCombat();
    game.run(4);
    EXPECT_EQ(game.ghosts(), 0);
    // At full health four seconds brought nobody. At 0.3 they bring three ghosts, although the
    // combat was started twice: a second loop running beside the first would bring more.
    game.unit("demon")->MyUnitData->Current_HP = game.unit("demon")->Current_Max_HP * 0.3f;
    game.script().StartPzzCombat();   // once is enough
    game.run(4);
    EXPECT_EQ(game.ghosts(), 3);
    game.run(21);
    EXPECT_EQ(game.ghosts(), 3) << "he had company";
    game.script().PAZUZUEYECLOSE();
}

TEST(Pazuzu, KeepsTheFriendWhoIsGivenToHim) {
    Bunker game;
    // The friend stands close by but isn't the player's companion yet, so he counts as absent.
    game.script().Pzz_Sacrifice_CompanionCheck();
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("Alone"));
    game.ui().EndConversation();
    const Ref<Unit> given = game.unit("friend");
    given->isCompanion = given->isEseential = given->MyUnitData->Companion_Unlocked = true;
    given->AddItem(newItem(ItemDataManager::instance->QueryItem("Katana")));
    // Noted before the sacrifice, because afterwards the sword is looked for in the player's
    // inventory and recognised by this value.
    const float sharpness = given->Inventory.back()->Actual_Damage;
    game.player()->Current_Companion = given;
    game.script().Pzz_Sacrifice_CompanionCheck();
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("Together"));
    game.ui().EndConversation();
    game.script().Sacrifice();
    // One expectation for three things: he is dead, no longer unlocked, and no longer the player's
    // companion. If one of them still held, it would fail.
    EXPECT_FALSE(given->MyUnitData->Alive || given->MyUnitData->Companion_Unlocked || game.player()->Current_Companion);
    ASSERT_FALSE(game.player()->Inventory.empty()) << "but not what the player has lent him";
    EXPECT_EQ(game.player()->Inventory.back()->Actual_Damage, sharpness);
}

TEST(EyeballRoom, ThrowsBackWhoeverStandsInAnOpenEye) {
    Bunker game;
    game.add(R"(
        - Room
            EyeballTeleporterManager  ALL_TELEPORTERS = [WestEye, MiddleEye, EastEye]
        - WestEye  at 1 0
            EyeBallTeleporter  ETM = Room
        - MiddleEye  at 2 0
            EyeBallTeleporter  ETM = Room
        - EastEye  at 5 0
            EyeBallTeleporter  ETM = Room
    )");
    game.frame();
    struct Case { float at; UnitState state; bool isThrown; };
    // The middle eye is at 2. At 0.01 from it the player is thrown, at 0.03 not, and not while
    // tumbling either, however close.
    for (const Case& one : {Case{2.01f, UnitState::Idle, true}, {2.03f, UnitState::Idle, false}, {2.01f, UnitState::Tumbling, false}}) {
        // Position and state are set anew in each round, since a throw changes where the player
        // is. A throw that led back to the same place even once in twenty would fail. The exact
        // comparison works because no frame runs in between.
        for (int i = 0; i < 20; ++i) {
            game.player()->object().setPosition({one.at, 0, 0});
            game.player()->CurrentState = one.state;
            game.get<EyeBallTeleporter>("MiddleEye")->TeleportPlayer();
            EXPECT_EQ(game.player()->position().x != one.at, one.isThrown) << one.at;
        }
    }
}
