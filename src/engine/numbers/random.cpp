/*
 * Draws random numbers from one shared generator, or from a script of prepared draws for as long
 * as it lasts. Whole and real numbers first ask the script and then drawBelow; the points are
 * built from real numbers, so they follow a script too. The generator starts from the system's
 * randomness until seed is called.
 */
#include "engine/numbers/random.h"

#include "engine/numbers/text.h"

#include <deque>
#include <optional>
#include <random>
#include <stdexcept>

namespace engine {
namespace {

std::mt19937_64 generator{std::random_device{}()};
std::deque<double> script;

std::optional<double> scripted(double from, double to) {
    if (script.empty()) return std::nullopt;
    const double draw = script.front();
    // The draw is used up even when it turns out not to fit and the call throws.
    script.pop_front();
    if (draw < from || draw > to)
        throw std::logic_error("the scripted draw " + Numbers::general(static_cast<float>(draw)) + " is not between " +
                               Numbers::general(static_cast<float>(from)) + " and " + Numbers::general(static_cast<float>(to)));
    return draw;
}

// The library's distributions differ between its versions; these steps don't, so a seed means the same game everywhere.
std::uint64_t drawBelow(std::uint64_t count) {
    // Keeps every remainder equally likely by drawing again above the last full multiple of count.
    // Were the highest draw 15 and count 6, usable would be 12: 0 to 11 give each remainder twice,
    // 12 to 15 are thrown away. A count of 0 would divide by zero.
    const std::uint64_t usable = generator.max() - generator.max() % count;
    std::uint64_t bits = generator();
    while (bits >= usable) bits = generator();
    return bits % count;
}

float axis() { return Random::real(-1, 1); }

}  // namespace

int Random::whole(int from, int to) {
    if (to < from) std::swap(from, to);
    // Both ends count. A fraction in the script is cut off: 2.7 gives 2.
    if (auto draw = scripted(from, to)) return static_cast<int>(*draw);
    // Counted in 64 bits, since the full range of int holds 2^32 values, too many for an int.
    const auto count = static_cast<std::uint64_t>(static_cast<std::int64_t>(to) - from + 1);
    return static_cast<int>(from + static_cast<std::int64_t>(drawBelow(count)));
}

int Random::below(int bound) { return below(0, bound); }

// An empty range gives its start without a draw, so neither the script nor the generator moves on.
int Random::below(int from, int bound) { return bound <= from ? from : whole(from, bound - 1); }

float Random::real(float from, float to) {
    if (to < from) std::swap(from, to);
    if (auto draw = scripted(from, to)) return static_cast<float>(*draw);
    constexpr std::uint64_t steps = 1 << 24;   // as fine as a float
    // One more value than steps, so that a share of exactly 1 can come up and both ends are within
    // reach.
    const float share = static_cast<float>(drawBelow(steps + 1)) / static_cast<float>(steps);
    // Rounding in the blend could step just past an end; the clamp keeps the promised range.
    return std::clamp(lerp(from, to, share), from, to);
}

// Draws points in the square around the circle until one falls inside, which spreads them evenly.
// A miss uses up two draws, also from a script.
Vec2 Random::inCircle() {
    for (;;) {
        const float x = axis(), y = axis();
        if (const Vec2 point{x, y}; dot(point, point) <= 1) return point;
    }
}

Vec3 Random::inSphere() {
    for (;;) {
        const float x = axis(), y = axis(), z = axis();
        if (x * x + y * y + z * z <= 1) return {x, y, z};
    }
}

// Leaves the script alone: draws that are still waiting there come first, whatever the seed.
void Random::seed(std::uint64_t seed) { generator.seed(seed); }

void Random::scriptNext(std::initializer_list<double> draws) { script.insert(script.end(), draws); }
std::size_t Random::scriptedLeft() { return script.size(); }
void Random::clearScript() { script.clear(); }

}  // namespace engine
