/*
 * Checks how text is measured and broken into lines, without painting it. The widths to break at
 * are taken from measured words, so the tests do not rest on the sizes of a certain font.
 * measureText gives the extent alone, layOut also the place of each letter.
 */
#include "engine/drawing/text.h"

#include <algorithm>

#include <gtest/gtest.h>

using namespace engine;

namespace {

TEST(Texts, TagsTakeNoRoom) {
    struct Case { const char *text, *plain; };
    const Case cases[] = {
        {"<color=red>48</color>!", "48!"},
        {"<color=#ffcc44><size=30>물</size> 12</color>", "물 12"},
        {"a < b > c", "a < b > c"},
        {"<color=nonsense>x", "<color=nonsense>x"},
        {"<color=lime>never closed", "never closed"},
    };
    for (const Case& c : cases) EXPECT_EQ(withoutTags(c.text), c.plain);
    EXPECT_EQ(measureText("<color=red>48</color>!", {}).width, measureText("48!", {}).width);
    EXPECT_GT(measureText("<size=40>48</size>!", {}).height, measureText("48!", {}).height);
}

TEST(Texts, BreakAtSpacesAndInsideWordsThatAreTooLong) {
    const TextStyle style{.size = 20};
    const float word = measureText("저수탑을", style).width;
    EXPECT_EQ(measureText("저수탑을 되찾아라", style).lines, 1);

    // Room for one word and a half: the second does not fit and goes down whole.
    const TextLayout broken = layOut("저수탑을 되찾아라", style, word * 1.5f);
    EXPECT_EQ(broken.extent.lines, 2);
    EXPECT_LE(broken.extent.width, word * 1.5f);
    // Four letters and the space, which keeps an entry of its own, come before it.
    EXPECT_EQ(broken.letters[5].letter, U'되');
    EXPECT_EQ(broken.letters[5].x, 0) << "the second word begins the second line";

    EXPECT_EQ(measureText("저수탑을", style, word * 0.6f).lines, 2);
    EXPECT_EQ(measureText("물\n\n물", style).lines, 3);
    EXPECT_EQ(measureText("", style).width, 0);
}

TEST(Texts, InTheMiddleLeaveNoWordAloneOnTheLastLine) {
    const std::string text = "one two three four five six";
    TextStyle style{.size = 20};
    const float width = measureText("one two three four five|", style).width;
    const auto lastLine = [&] {
        // The reference keeps the whole temporary layout alive, as it is bound to a member of it.
        const auto& letters = layOut(text, style, width).letters;
        return std::ranges::count_if(letters, [&](const auto& letter) { return letter.baseline == letters.back().baseline; });
    };
    EXPECT_EQ(lastLine(), 3);
    style.align = Align::Centre;
    // Only "six" was left over before; centred, words move down to it, but no line is added.
    EXPECT_GT(lastLine(), 10);
    EXPECT_EQ(measureText(text, style, width).lines, 2);
}

TEST(Texts, MayKeepTheirEmptyLinesLow) {
    const float line = measureText("물", {.size = 20}).height;
    // Two full lines and a quarter: 1 + 0.25 + 1.
    EXPECT_FLOAT_EQ(measureText("물\n\n물", {.size = 20, .emptyLines = 0.25f}).height, 2.25f * line);
}

TEST(Texts, AlignEachLine) {
    const TextLayout layout = layOut("a\nlonger", {.size = 20, .align = Align::Right}, 0);
    EXPECT_GT(layout.letters.front().x, 20);
    // The line break has no entry, so this is the "l". Its line is the widest and begins at 0.
    EXPECT_EQ(layout.letters[1].x, 0);
}

}  // namespace
