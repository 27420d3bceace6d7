/*
 * Each test puts one small piece of scenery into a game of its own, lets time run and checks the
 * state at chosen moments: a position, an animator's number, a text or an opacity. The bounds are
 * loose where the motion needn't be exact.
 */
#include "engine/animation/animator.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/drawing/world_text.h"
#include "engine/widgets/widgets.h"
#include "tests/ui/screen_game.h"
#include "world/blocks/moving.h"
#include "world/blocks/on_screens.h"
#include "world/blocks/when_shown.h"
#include "world/environment/weather.h"

namespace {

TEST(SmallBehaviours, AWeedRollsWithTheWind) {
    ScreenGame game;
    WeatherSystem::instance->MyCurrentWeather = Weather::Rain_Left;
    game.add("- Weed  use RollingWeed  at 1 0.2\n");
    game.run(8);
    EXPECT_LT(game.object("Weed")->position().x, 0.7f);
    // The weed starts at 1 and must go left, but this bound and the height below catch one that is
    // flung away.
    EXPECT_GT(game.object("Weed")->position().x, -8);
    EXPECT_LT(game.object("Weed")->position().y, 1.5f);
}

TEST(SmallBehaviours, GrassGivesWayAndComesToRest) {
    ScreenGame game;
    game.add("- Tuft  use DryGrass  at 0.6 0\n    Grass  NoIdle = true\n");
    game.run(4);
    const Ref<Animator> sways = game.get<Animator>("Tuft");
    game.player()->object().setPosition({0.6f, 0, 0});
    game.run(0.1);
    EXPECT_NE(sways->integer("OnEnterInt"), 0);
    EXPECT_TRUE(sways->isOn());
    // The player still stands in the grass, so it must come to rest without his leaving.
    game.run(1.2);
    EXPECT_EQ(sways->integer("OnEnterInt"), 0);
}

TEST(SmallBehaviours, NewsComeRoundAgain) {
    ScreenGame game;
    game.add(R"(
        - Telly
            Animator  motion = NewsRuns
            NewPannel  MyNewsTarget = Telling, MyAnimator = self, MyNews = [{NewsText = "하나"}, {NewsText = "둘"}]
            - Telling
                WorldText
    )");
    game.run(1);
    EXPECT_EQ(game.get<WorldText>("Telling")->text, "하나");
    game.run(7);
    EXPECT_EQ(game.get<WorldText>("Telling")->text, "둘");
    // At 15 seconds the list of two is through, and the first item has to return.
    game.run(7);
    EXPECT_EQ(game.get<WorldText>("Telling")->text, "하나");
}

TEST(SmallBehaviours, WhatComesBackFadesIn) {
    ScreenGame game;
    game.add("- Ghost\n    SpriteRenderer  sprite = crate\n    OnEnableReIntergrate  SRZ = [self]\n");
    EXPECT_EQ(game.get<SpriteRenderer>("Ghost")->color.a, 0);
    game.run(0.5);
    EXPECT_NEAR(game.get<SpriteRenderer>("Ghost")->color.a, 0.4f, 0.11f);
    // Well past the end of the fade, the opacity must be exactly 1 and not overshoot.
    game.run(1);
    EXPECT_EQ(game.get<SpriteRenderer>("Ghost")->color.a, 1);
}

}  // namespace
