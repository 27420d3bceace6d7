/*
 * Each test builds a small scene, hangs a ChoiceEventManager on WhatAnswersDo, sets the manager
 * fields that the scene needs and calls the answer directly, without playing a talk.
 */
#include "items/crafting/materials.h"
#include "items/item_database.h"
#include "items/new_items.h"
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

TEST(Answers, TheDogEatsTheFirstFoodInTheBagWhole) {
    ScreenGame game("player; dog at 0.5 team 1");
    game.manager().Doggy = game.unit("dog");
    game.add("- WhatAnswersDo\n    ChoiceEventManager\n");
    const auto kind = [](const char* id) { return ItemDataManager::instance->QueryItem(id); };
    // Ten cans lie before one meal: 0 cans left shows that the whole stack goes, not a single can,
    // and 1 meal left shows that he stops at the first food he finds.
    game.player()->Inventory = {newItem(kind("CannedBeans"), 10), newItem(kind("BulgogiMeal"))};
    game.get<ChoiceEventManager>("WhatAnswersDo")->BuffDoggy();
    EXPECT_EQ(carriedBy(*game.player(), kind("CannedBeans")), 0);
    EXPECT_EQ(carriedBy(*game.player(), kind("BulgogiMeal")), 1);
}
