// The player falls in the real program: a second chance, the death screen, and what is left of a survival game.
#include "tests/support/launch_test.h"

#include "engine/core/time.h"
#include "engine/widgets/label.h"
#include "engine/widgets/widgets.h"
#include "items/item_enums.h"
#include "story/arenas/mini_games.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

struct Falls : LaunchTest {
    // Going to the desert and waiting for the save leaves a game on the disk, and the tests need
    // one there: it can be gone back to, and its loss can be seen.
    Falls() {
        game().NewGame();
        game().GoTo_Desert();
        arrive();
        untilSaved();
    }
    // Health at 0 is only the condition; DeathCheck is what acts on it. No attacker is named, so
    // the fall is nobody's doing.
    void fall() {
        player().MyUnitData->Current_HP = 0;
        player().DeathCheck(nullptr, {}, DamageSort::DOT, Melee_Special_Type::None);
    }
    Unit& player() { return *game().PlayerUnit; }
    UIManager& ui() { return *UIManager::instance; }
    bool hasSavedGame() { return std::filesystem::exists(slot); }
    const std::string slot = game().SlotPath(game().Current_Data_Index);
};

TEST_F(Falls, AreFollowedByASecondChanceAndADeathScreenFromWhichOneGetsUp) {
    fall();
    MiniGame& arrow = *game().MG;
    wait([&] { return arrow.object().isActive(); });
    EXPECT_EQ(Time::scale(), 0);
    // Far over on the side where the safe zone isn't, so that the stop misses and the death screen
    // follows.
    arrow.Arrow->offset.x = arrow.SafeZone->offset.x > 0 ? -160 : 160;
    arrow.OnStop();
    // Both are waited for, since a screen that is up needn't accept a press yet.
    wait([&] { return ui().YOU_DIED->isActive() && ui().ReviveButton->interactable; });

    const int left = game().myData->ReviveCount;
    const Ref<Button> lastSave = world.get<Button>("LeaveDeath");
    EXPECT_TRUE(lastSave->interactable);
    game().Player_Want_Revive();
    EXPECT_FALSE(lastSave->interactable) << "he has decided";
    wait([&] { return player().MyUnitData->Alive; });
    EXPECT_EQ(game().myData->ReviveCount, left - 1);
    EXPECT_EQ(Time::scale(), 1);
    EXPECT_FALSE(ui().YOU_DIED->isActive());
    EXPECT_TRUE(ui().MobileController->isActive());
    EXPECT_TRUE(hasSavedGame());
}

TEST_F(Falls, LookNoDifferentWhenAStoryOnlyPretends) {
    const auto pretended = [&](const char* path) { return ui().FakeDeathScreen->find(path)->get<Label>()->text; };
    // Each round opens the pretended screen and the real one for the same mode and compares three
    // texts, whatever they say. A wording changed in only one of them is noticed.
    for (const bool isLastLife : {false, true}) {
        game().myData->SurvivalModeEnabled = isLastLife;
        ui().Activate_Fake_DeathScreen();
        ui().PlayDeathScreen(isLastLife);
        EXPECT_EQ(pretended("Revivals"), ui().ReviveCountText->text);
        EXPECT_EQ(pretended("GetUp/Word"), ui().ReviveText->text);
        EXPECT_EQ(pretended("GoBack/Word"), ui().Continue_Retry_Game_Text->text);
    }
}

TEST_F(Falls, EndASurvivalGameForGood) {
    // It must be there first, or its absence later would prove nothing.
    ASSERT_TRUE(hasSavedGame());
    game().myData->SurvivalModeEnabled = true;
    fall();
    wait([&] { return ui().YOU_DIED->isActive(); });
    EXPECT_FALSE(game().MG->object().isActive());
    // Leaves the button time to come alive late; in this mode it must stay dead.
    world.run(2.5);
    EXPECT_FALSE(ui().ReviveButton->interactable);
    EXPECT_FALSE(hasSavedGame());
    // With the file gone there is nothing to go back to, so this ends in the menu.
    game().Retry();
    arrive();
    EXPECT_FALSE(place().Can_Be_Played);   // back in the menu
}

}  // namespace
