// The supper of the scrap town, on the Plain of Bones.
#include "story/quests/hunger.h"
#include "tests/ui/screen_game.h"
#include "unit/stats/unit_data.h"

// The watcher sits at 2.78, between the drummer at 3.9 and the player at 1.8. The call moves the
// drummer at once, and he must end up left of 3.2, yet more than 0.12 from the watcher.
TEST(Hunger, TheDrummerStepsUpToThePlayerAndNotIntoOneOfHisOwn) {
    ScreenGame game("player at 1.8; watcher at 2.78 team 2; drummer at 3.9 team 2");
    game.add("- Plain\n    DoYouRemeberHunger  BadGuys_SkullTribe = [drummer, watcher]\n");
    game.unit("watcher")->MyUnitData->Special_IdleAnimCommand = "Sit";
    game.get<DoYouRemeberHunger>("Plain")->DrummerComes();
    const float his = game.unit("drummer")->position().x;
    EXPECT_LT(his, 3.2f);
    EXPECT_GT(std::abs(his - game.unit("watcher")->position().x), 0.12f);
}
