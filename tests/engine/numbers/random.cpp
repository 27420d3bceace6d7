/*
 * Checks the ranges of the random draws, their repetition from a seed and the scripted values that
 * take their place. The generator is reached through static calls, so seeds and scripts belong to
 * no single object.
 */
#include "engine/numbers/random.h"

#include <gtest/gtest.h>

#include <set>

namespace {

TEST(Random, ReachesBothEndsAndNothingBeyond) {
    Random::seed(1);
    std::set<int> whole, below;
    for (int i = 0; i < 1000; i++) {
        whole.insert(Random::whole(1, 6));
        below.insert(Random::below(2, 5));
        const float real = Random::real(0.5f, 0.75f);
        EXPECT_TRUE(real >= 0.5f && real <= 0.75f);
        EXPECT_LE(Random::inCircle().length(), 1.f);
    }
    EXPECT_EQ(whole, (std::set{1, 2, 3, 4, 5, 6}));
    // Unlike whole, below leaves out its upper end; where both ends are equal it gives that
    // number.
    EXPECT_EQ(below, (std::set{2, 3, 4}));
    EXPECT_EQ(Random::below(7, 7), 7);
    EXPECT_EQ(Random::real(3, 3), 3.f);
}

TEST(Random, RepeatsWithTheSameSeed) {
    const auto play = [] {
        Random::seed(42);
        std::vector<float> draws;
        // Whole and real draws take turns, so both kinds must repeat in one sequence.
        for (int i = 0; i < 20; i++) draws.push_back(i % 2 ? Random::real(-5, 5) : static_cast<float>(Random::below(1000)));
        return draws;
    };
    EXPECT_EQ(play(), play());
}

TEST(Random, PicksNothingFromAnEmptyList) {
    EXPECT_EQ(Random::pick(std::vector<std::string>{}), "");
    EXPECT_EQ(Random::pick(std::vector<std::string>{"only"}), "only");
}

TEST(Random, DrawsWhatATestScripts) {
    // Each draw takes the next value, and for pick that is an index: 1 gives 20. The 7 does not
    // fit 1 to 6 and throws, but is used up all the same, so nothing is left over.
    Random::scriptNext({3, 0.25, 1, 7});
    EXPECT_EQ(Random::whole(1, 6), 3);
    EXPECT_EQ(Random::real(0, 1), 0.25f);
    EXPECT_EQ(Random::pick(std::vector{10, 20, 30}), 20);
    EXPECT_THROW(Random::whole(1, 6), std::logic_error);
    EXPECT_EQ(Random::scriptedLeft(), 0u);
}

}  // namespace
