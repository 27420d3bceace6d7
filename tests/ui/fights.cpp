/*
 * Covers what the screen shows around a fight: the target's health bar, the death screen and the
 * alerts for failed quests. All three run on timers, so the tests call a UI method, let seconds
 * pass and check both what is visible and that the running flags are cleared. Several cases
 * interrupt a timer halfway, by hiding the UI, resetting it or opening the main menu.
 */
#include "core/saves/game_data.h"
#include "engine/core/time.h"
#include "tests/ui/screen_game.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

TEST(TargetPanel, StaysWhileTheFightLasts) {
    ScreenGame game("player; raider at 1");
    Unit& player = *game.player();
    Ref<Unit> raider = game.unit("raider");
    // The player is no target, so asking for the player's own health must not open the bar.
    game.ui().DisplayThisUnitHP(game.player());
    EXPECT_FALSE(game.shows("TargetHPBar"));

    raider->DMG_From_Player = 0;
    raider->DMG_From_Player_Recent = 0.25f;
    // Health is cut to whole numbers, 40.9 giving 40. Damage below one keeps a decimal, 0.25
    // giving 0.3, while 12.5 shows as 12.
    raider->MyUnitData->Current_HP = 40.9f;
    raider->Current_Max_HP = 100;
    player.InCombat = true;
    player.Recently_Attacked_Unit = raider;
    game.ui().DisplayThisUnitHP(raider);
    EXPECT_EQ(game.ui().CurrentTargetHPDisplayerText->text, "40/100");
    EXPECT_EQ(game.ui().StackDMGDisplayer->text, "0.3");
    game.ui().UpdateAndDisplayStackDMG(raider, 12.5f);
    EXPECT_EQ(game.ui().StackDMGDisplayer->text, "12");

    // Combat alone has to keep the bar up this long; once it ends, three seconds are enough for
    // the bar to go and both loops to stop.
    game.run(3.5);
    EXPECT_TRUE(game.shows("TargetHPBar"));
    game.ui().HideAllUI();   // somebody has something to say
    EXPECT_FALSE(game.shows("TargetHPBar"));
    game.ui().UnHideUI();
    EXPECT_TRUE(game.shows("TargetHPBar"));
    player.InCombat = false;
    game.run(3);
    EXPECT_FALSE(game.shows("TargetHPBar"));
    EXPECT_FALSE(game.ui().TargetDisplayLoop_Running || game.ui().TargetHPCheck_Running);
}

TEST(TargetPanel, TellsOfThisTargetOnly) {
    ScreenGame game("player; chief at 1; raider at 1.5");
    game.unit("chief")->MyUnitData->MyEnemyClass = EnemyClass::Boss;
    game.unit("chief")->DMG_From_Player_Recent = 5;
    // Going to the raider and back must neither lose the chief's 5 damage nor show the raider's in
    // its place.
    for (const char* target : {"chief", "raider", "chief"}) game.ui().DisplayThisUnitHP(game.unit(target));
    EXPECT_EQ(game.ui().StackDMGDisplayer->text, "5");
    EXPECT_FALSE(game.ui().BossText->text.empty());
    game.ui().DisplayThisUnitHP(game.unit("raider"));
    EXPECT_EQ(game.ui().BossText->text, "");
}

TEST(DeathScreen, OffersToReviveOnlyWhileThatIsPossible) {
    // Survival rules out reviving even with 2 revives left, and without survival a count of 0 does
    // the same.
    const struct { int left; bool survival, canRevive; } cases[] = {{2, false, true}, {0, false, false}, {2, true, false}};
    for (const auto& one : cases) {
        ScreenGame game;
        game.manager().myData->ReviveCount = one.left;
        game.ui().Start_Player_DeathScene(one.survival);
        // Disabled at first in every case; the button is decided only when the scene has played
        // out and time stands still.
        EXPECT_FALSE(game.ui().ReviveButton->interactable);
        EXPECT_NE(game.ui().ReviveCountText->text.find(std::to_string(one.left)), std::string::npos);
        game.run(2.1);
        EXPECT_EQ(Time::scale(), 0);
        EXPECT_EQ(game.ui().ReviveButton->interactable, one.canRevive);
    }
}

TEST(DeathScreen, DoesNotPauseTheGameOfWhoPlaysOnAtOnce) {
    ScreenGame game;
    game.ui().Start_Player_DeathScene(false);
    game.run(0.5);
    game.ui().ResetUI();
    // Carries the clock to 2.5 seconds after the death, past the 2.1 by which the scene would have
    // stopped time.
    game.run(2);
    EXPECT_EQ(Time::scale(), 1);
}

TEST(QuestAlerts, FailuresAreToldOneAfterTheOther) {
    ScreenGame game;
    game.add(R"(
        - Quests
            QuestManager
            - Well
                Quest  Quest_ID = Well, Quest_Name = "우물"
            - Tower
                Quest  Quest_ID = Tower, Quest_Name = "탑"
    )");
    game.frame();
    // Well goes on display at once and Tower waits. The second Tower is dropped as a duplicate,
    // which leaves one waiting line instead of two.
    for (const char* quest : {"Well", "Tower", "Tower"}) game.ui().Alert_Player_FailQuest(game.get<Quest>(quest));
    EXPECT_EQ(game.ui().FailedQuest_Name_Displayer->text, "우물");
    EXPECT_EQ(game.ui().WaitingLines.size(), 1u);
    game.run(5.5);
    EXPECT_EQ(game.ui().FailedQuest_Name_Displayer->text, "탑");

    // nobody in the main menu cares any more
    game.ui().Alert_Player_FailQuest(game.get<Quest>("Well"));
    // Opening the menu must hide the alert on display and also end the script, although Well is
    // still waiting its turn.
    game.ui().ToggleMainMenu(true);
    game.run(5.5);
    EXPECT_FALSE(game.shows("FailedQuest_Alerter"));
    EXPECT_FALSE(game.ui().WaitingLineScriptIsRunning);
}

}  // namespace
