#include "tests/ui/screen_game.h"
#include "world/quests/choices.h"

// The talk that calls this is still open, and nobody is hurt while he talks.
TEST(Answers, ABlowInATalkHurts) {
    ScreenGame game("player; nobody at -8");
    game.manager().Fake_Enemy = game.unit("nobody");
    game.add("- WhatAnswersDo\n    ChoiceEventManager\n");
    game.manager().PlayerIsTalking = true;
    const float healthy = game.player()->MyUnitData->Current_HP;
    game.get<ChoiceEventManager>("WhatAnswersDo")->PlayerTakeDamage(20);
    EXPECT_LT(game.player()->MyUnitData->Current_HP, healthy);
    EXPECT_FALSE(game.manager().Cinematic_Override_Player_CanTakeDamage);
}
