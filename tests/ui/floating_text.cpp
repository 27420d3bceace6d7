/*
 * Tests the texts that float over the scene: status words, damage numbers and spoken lines. They
 * come from one pool, All_FloatingTexts, which hands out its front entry and gets it back when the
 * text has gone. So a test takes its reference to front(), [0] or [1] before it shows something,
 * and can then measure that very text. Game time moves on just through game.run, and positions are
 * compared in world units with y upwards.
 */
#include "core/saves/player_profile.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/drawing/camera.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/drawing/world_text.h"
#include "engine/widgets/canvas.h"
#include "tests/engine/drawing/seen.h"
#include "tests/ui/screen_game.h"
#include "ui/floating_text.h"

namespace {

// shown() counts the texts that are missing from the pool, so `all` has to be read before the
// first one is displayed.
class FloatingTexts : public testing::Test {
protected:
    FloatingTexts() {
        game.add("- Pool2  use FloatingTexts\n- Line\n    StringData  text = \"물...\", IdleChatHoldUpTime = 1\n");
        game.frame();
        all = texts().All_FloatingTexts.size();
    }
    FloatingTextManager& texts() { return *FloatingTextManager::instance; }
    std::size_t shown() { return all - texts().All_FloatingTexts.size(); }

    ScreenGame game;
    std::size_t all = 0;
};

TEST_F(FloatingTexts, StatusWordsRestAndEveryTextReturns) {
    const Ref<StringData> immune = Translator::instance->Immune;
    // The same status word three times in a row takes one text from the pool; the repeats are held
    // back.
    for (int i = 0; i < 3; ++i) texts().DisplayThisText(immune, Vec3{});
    EXPECT_EQ(shown(), 1u);
    texts().DisplayThisText_Conv(immune, Vec3{}, 0.5f, nullptr);   // what somebody says is never held back
    EXPECT_EQ(shown(), 2u);
    game.run(2.1);
    EXPECT_EQ(shown(), 0u);
    // The word may appear again once it has rested, and it is still on display when everything is
    // recalled, so the recall has something to bring back.
    texts().DisplayThisText(immune, Vec3{});
    EXPECT_EQ(shown(), 1u);
    texts().RecallALLFloatingTexts();
    EXPECT_EQ(texts().All_FloatingTexts.size(), all);
}

TEST_F(FloatingTexts, AFriendsBarMakesWayForWhatHeSays) {
    game.enter("gana at 0.2 team 1");
    const Ref<Unit> gana = game.unit("gana");
    // The bar's object is switched on by hand; what the line hides and gives back is the Canvas on
    // it.
    gana->Ally_HPBar_GO->setOn(true);
    gana->Say_This(game.get<StringData>("Line"));
    game.run(0.8);
    EXPECT_FALSE(gana->Ally_HPBar_GO->get<Canvas>()->isOn());
    game.run(3);
    EXPECT_TRUE(gana->Ally_HPBar_GO->get<Canvas>()->isOn());
}

TEST_F(FloatingTexts, ASpokenLineFollowsItsSpeakerAndKeepsOthersSilent) {
    game.add("- Speaker\n");
    const Ref<Object> speaker = game.object("Speaker");
    const Ref<FloatingText> line = texts().All_FloatingTexts.front();
    texts().DisplayThisText_Conv(game.get<StringData>("Line"), Vec3{}, 1, speaker);
    EXPECT_TRUE(texts().IdleChatIsBusy);
    game.run(0.3);                               // he stands still at first
    speaker->setPosition(Vec3{0.5f, 1, 0});
    game.run(0.3);
    // The line takes over the speaker's x but not his y: he moved to (0.5, 1) and it stands at
    // (0.5, 0).
    EXPECT_FLOAT_EQ(line->object().position().x, 0.5f);
    EXPECT_FLOAT_EQ(line->object().position().y, 0);
    // A damage number takes another text from the pool meanwhile and must not end the silence that
    // the spoken line keeps.
    texts().DisplayThisText_DMGDisplay("48", Vec3{}, {}, 1);
    game.run(0.4);
    EXPECT_TRUE(texts().IdleChatIsBusy);
    game.run(1);
    EXPECT_FALSE(texts().IdleChatIsBusy);
}

TEST_F(FloatingTexts, ABubbleIsAsWideAsItsWords) {
    game.add("- Longer\n    StringData  text = \"물 한 통에 삼백이오\"\n");
    // The reference is taken before the call, since displaying removes the text from the pool. The
    // first bubble is still out when the second is measured, so each call measures its own.
    const auto width = [&](const char* words) {
        const Ref<FloatingText> text = texts().All_FloatingTexts.front();
        texts().DisplayThisText_Conv(game.get<StringData>(words), Vec3{}, 1, nullptr);
        return text->Background->get<SpriteRenderer>()->size.x;
    };
    EXPECT_GT(width("Longer"), 2 * width("Line"));
}

TEST_F(FloatingTexts, TwoWhoShoutAtOnceAreBothRead) {
    const Ref<FloatingText> first = texts().All_FloatingTexts[0], second = texts().All_FloatingTexts[1];
    for (int i = 0; i < 2; ++i) texts().DisplayThisText_Conv(game.get<StringData>("Line"), Vec3{}, 1, nullptr);
    // Both lines have the same words and place, so the second has to be lifted by at least one
    // whole bubble.
    const float height = first->Background->get<SpriteRenderer>()->size.y;
    EXPECT_GE(second->Scaler->position().y, first->Scaler->position().y + height);
}

TEST_F(FloatingTexts, AWordRisesAboveWhatSomebodySays) {
    const Ref<FloatingText> line = texts().All_FloatingTexts[0], word = texts().All_FloatingTexts[1];
    texts().DisplayThisText_Conv(game.get<StringData>("Line"), Vec3{}, 3, nullptr);
    texts().DisplayThisText(Translator::instance->OverCarrying, Vec3{});
    game.run(0.6);
    EXPECT_GT(word->MyText->bounds().bottom, line->Background->get<SpriteRenderer>()->bounds().top());
}

TEST_F(FloatingTexts, TheEdgeOfTheViewCutsNothingOff) {
    const Rect view = Camera::main()->view();
    const Ref<FloatingText> line = texts().All_FloatingTexts.front();
    texts().DisplayThisText_Conv(game.get<StringData>("Line"), Vec3{view.right() - 0.01f, 0, 0}, 1, nullptr);
    // Half the width is added to the middle to get the right edge: a bubble 1 wide must have its
    // middle at least 0.5 inside the view.
    EXPECT_LE(line->Scaler->position().x + line->Background->get<SpriteRenderer>()->size.x / 2, view.right() + 0.001f);
}

TEST_F(FloatingTexts, WhatATallOneSaysLiesBehindNoPanel) {
    const Rect view = Camera::main()->view();
    const Ref<FloatingText> line = texts().All_FloatingTexts.front();
    texts().DisplayThisText_Conv(game.get<StringData>("Line"), Vec3{0, view.top() - 0.3f, 0}, 1, nullptr);
    game.run(0.9);
    // The strip kept free is 0.175 of the view's height, 1.75 in a view 10 high. The height comes
    // first in the product to keep it in floats; 126 / 720 alone would be 0 in integers.
    EXPECT_LT(line->Background->get<SpriteRenderer>()->bounds().top(), view.top() - view.height * 126 / 720 + 0.001f);
}

// The counterpart of the test above: a line may be pushed down from the edge, but one spoken 10
// units above the view must not be pulled into it.
TEST_F(FloatingTexts, WhatIsSaidOnAHigherFloorIsntReadBelow) {
    const Rect view = Camera::main()->view();
    const Ref<FloatingText> line = texts().All_FloatingTexts.front();
    texts().DisplayThisText_Conv(game.get<StringData>("Line"), Vec3{0, view.top() + 10, 0}, 1, nullptr);
    game.run(0.9);
    EXPECT_GT(line->Background->get<SpriteRenderer>()->bounds().bottom, view.top());
}

// It lay beneath the outline of the letters, and the setting for it did nothing.
TEST_F(FloatingTexts, TheShadowShowsBesideTheLetters) {
    const Ref<WorldText> shadow = texts().All_FloatingTexts.front()->MyShadow->get<WorldText>();
    texts().DisplayThisText(Translator::instance->Immune, Vec3{});
    game.run(0.5);
    shadow->color = {1, 1, 1};   // behind it is only the night
    shadow->outline = shadow->color.withAlpha(shadow->outline.a);
    // One picture with the shadow and one without, so the switch has to stand between the two.
    const Seen with;
    shadow->object().setOn(false);
    const Seen without;
    int places = 0;
    for (float x = -0.1f; x < 0.1f; x += 0.002f)
        for (float y = -0.05f; y < 0.05f; y += 0.002f) {
            const Vec2 place = shadow->position().xy() + Vec2{x, y};
            // Where a letter covers the shadow both pictures agree, and the point doesn't count.
            // Of about 100 x 50 points, those left are white through the shadow alone.
            places += with.at(place) == "white" && without.at(place) != "white";
        }
    EXPECT_GT(places, 50);
}

// Plain strings aren't held back like status words, so the loop empties the pool. A line that then
// finds no text must not mark the chat as busy, as nothing would ever end that.
TEST_F(FloatingTexts, NothingShownLeavesNobodyWaiting) {
    while (!texts().All_FloatingTexts.empty()) texts().DisplayThisText("x", Vec3{});
    texts().DisplayThisText_Conv(game.get<StringData>("Line"), Vec3{}, 1, nullptr);
    EXPECT_FALSE(texts().IdleChatIsBusy);
    texts().RecallALLFloatingTexts();
    game.manager().MyPlayerProfile->DisplayDMG = false;
    texts().DisplayThisText_DMGDisplay("48", Vec3{}, {}, 1);
    EXPECT_EQ(shown(), 0u);
}

}  // namespace
