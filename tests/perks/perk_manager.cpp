/*
 * Looks perks up by ID through PerkManager, with two of them sharing one, and checks what an
 * unknown ID gives.
 */
#include "perks/perk.h"
#include "tests/support/test_world.h"

namespace {

TEST(PerkManager, FindsPerksByIdAndKeepsTheFirstOfTwins) {
    TestWorld world(R"(
        - First
            Perk  id = Archer
        - Second
            Perk  id = Archer
        - Kiter
            Perk  id = Kiter
        - Perks
            PerkManager  ALL_Perks = [First, Kiter, Second]
    )");
    EXPECT_EQ(PerkManager::instance->QueryPerk("Archer"), world.get<Perk>("First"));
    EXPECT_EQ(PerkManager::instance->QueryPerk("Kiter"), world.get<Perk>("Kiter"));
    // Case counts, so this finds nothing; the answer is empty and the log names the ID.
    EXPECT_FALSE(PerkManager::instance->QueryPerk("archer"));
    EXPECT_EQ(logLines().back().text, "<color=red> 경고 </color> : archer 의 퍽을 찾을 수 없음!");
}

}  // namespace
