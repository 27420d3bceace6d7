/*
 * Turns a chance into a threshold and compares it with one random whole number.
 */
#include "combat/orvik_chance_maker.h"

#include "engine/numbers/random.h"

namespace {
constexpr int chance_steps = 10'000'000;
constexpr float smallest_chance = 0.0000001f;

// A chance of 0.25 gives a threshold of 2,500,000, which about a quarter of the draws stay within.
bool drawReaches(float threshold) { return threshold >= static_cast<float>(Random::whole(1, chance_steps)); }
}  // namespace

bool Orvik_ChanceMaker::GetThisChanceResult(float Chance) {
    if (Chance <= 0) return false;
    return drawReaches(std::max(Chance, smallest_chance) * chance_steps);
}

bool Orvik_ChanceMaker::GetThisChanceResult_Percentage(float Percentage_Chance) {
    if (Percentage_Chance <= 0) return false;
    if (Percentage_Chance >= 100) return true;
    return drawReaches(std::max(Percentage_Chance, smallest_chance) / 100 * chance_steps);
}
