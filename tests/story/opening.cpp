// The first places of the story: what their scripts do to the player and to the gates.
#include "core/saves/game_data.h"
#include "core/scenes/scene_loader.h"
#include "story/scenes/laboratory.h"
#include "story/scenes/relay.h"
#include "tests/ui/screen_game.h"

// Whoever comes early is hit harder than by his health, and must live to sign.
TEST(Opening, TheShockLeavesEnoughToSignWith) {
    // The two levels stand for a place that suits the player and one far above him. The shock has
    // to leave the same share of health in both.
    for (const int placeLevel : {1, 9}) {
        ScreenGame game("player; nobody at 5");
        game.manager().Fake_Enemy = game.unit("nobody");
        game.add(R"(
            - Counter
                SceneScript04
        )");
        SceneLoader& scene = *SceneLoader::instance;
        // Level and cinematic are set before ShockPlayer, so that the blow falls under the
        // conditions of the scene.
        scene.CurrentSceneLevel = placeLevel;
        scene.Cinematic_Is_Playing = true;
        game.player()->RestoreFullHP();
        const float before = game.player()->MyUnitData->Current_HP;
        SceneScript04& counter = *game.get<SceneScript04>("Counter");
        counter.ShockPlayer();
        game.run(2.4);
        // Nothing has happened after 2.4 seconds, and by 2.6 the shock has landed. It must leave
        // between a tenth and three tenths of his health, and HealPlayer then brings him above
        // seven tenths.
        EXPECT_EQ(game.player()->MyUnitData->Current_HP, before);
        game.run(0.2);
        EXPECT_TRUE(game.player()->MyUnitData->Alive);
        EXPECT_GE(game.player()->MyUnitData->Current_HP, before * 0.1f);
        EXPECT_LT(game.player()->MyUnitData->Current_HP, before * 0.3f);
        EXPECT_FALSE(game.manager().Cinematic_Override_Player_CanTakeDamage);
        counter.HealPlayer();
        EXPECT_GT(game.player()->MyUnitData->Current_HP, before * 0.7f);
    }
}

TEST(Opening, TheBigGateWantsPower) {
    TestGame game;
    game.add(R"(
        - Gate
        - GateTalk
        - Lab
            CS_Scene01  Gate = Gate, No_Gate_TalkBox = GateTalk
    )");
    // The same scene is loaded with power and then without, so OnLoad has to switch both objects
    // each way and not rely on how they were left.
    for (const bool hasPower : {true, false}) {
        game.manager().myData->Quest_Power_ON = hasPower;
        game.get<CS_Scene01>("Lab")->OnLoad();
        EXPECT_EQ(game.object("Gate")->isOn(), hasPower);
        EXPECT_EQ(game.object("GateTalk")->isOn(), !hasPower);
    }
}
