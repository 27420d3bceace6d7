/*
 * Scripts the random draw to find the exact number at which a chance turns from success into
 * failure, and checks how a text is wrapped in a colour tag.
 */
#include "combat/orvik_chance_maker.h"
#include "combat/orvik_color_packer.h"
#include "engine/numbers/random.h"

#include <gtest/gtest.h>

namespace {

struct Row {
    float chance;
    double draw;
    bool succeeds;
};

TEST(Chances, SucceedUpToTheirShareOfTenMillion) {
    // 0.25 of ten million is 2,500,000, and a draw equal to it still succeeds. 1e-9 comes to only
    // 0.01, yet a draw of 1 succeeds: a fraction above zero is worth at least one draw.
    const Row fractions[] = {{0.25f, 2'500'000, true}, {0.25f, 2'500'001, false}, {1, 10'000'000, true}, {1e-9f, 1, true}, {1e-9f, 2, false}};
    for (const Row& row : fractions) {
        Random::scriptNext({row.draw});
        EXPECT_EQ(Orvik_ChanceMaker::GetThisChanceResult(row.chance), row.succeeds) << row.chance << " " << row.draw;
    }
    // Percentages have no such floor: 0.000001 percent comes to 0.1, and the draw of 1 fails.
    const Row percentages[] = {{25, 2'500'000, true}, {25, 2'500'001, false}, {0.000001f, 1, false}};
    for (const Row& row : percentages) {
        Random::scriptNext({row.draw});
        EXPECT_EQ(Orvik_ChanceMaker::GetThisChanceResult_Percentage(row.chance), row.succeeds) << row.chance << " " << row.draw;
    }
}

TEST(Chances, DrawNothingWhenTheAnswerIsFixed) {
    Random::scriptNext({1});
    EXPECT_FALSE(Orvik_ChanceMaker::GetThisChanceResult(-0.5f));
    EXPECT_FALSE(Orvik_ChanceMaker::GetThisChanceResult_Percentage(0));
    EXPECT_TRUE(Orvik_ChanceMaker::GetThisChanceResult_Percentage(100));
    // The scripted number is still there, so none of the three calls drew.
    EXPECT_EQ(Random::scriptedLeft(), 1u);
    Random::clearScript();
}

TEST(ColouredTexts, CarryTheirColourInATag) {
    EXPECT_EQ(Orvik_ColorPacker::Change_String_Color("[Insert_HERE]", {1, 0, 0}), "<color=#FF0000FF>[Insert_HERE]</color>");
    // 0.5 becomes 80, while 2 and -1 are cut to FF and 00.
    EXPECT_EQ(Orvik_ColorPacker::Change_String_Color("빛", {0.5f, 2, -1, 0}), "<color=#80FF0000>빛</color>");
}

}  // namespace
