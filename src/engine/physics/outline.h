// The outline of a collider in the world, and the plain geometry of triggers and queries: who overlaps whom, what a ray hits.
#pragma once
#include "engine/core/math.h"

#include <optional>
#include <vector>

namespace engine {

struct Bounds {
    Vec2 centre, halfSize;

    Vec2 low() const { return centre - halfSize; }
    Vec2 high() const { return centre + halfSize; }
};

struct Outline {
    bool round = false;
    Vec2 centre;                  // of a circle
    float radius = 0;
    std::vector<Vec2> corners;    // of anything else, in either direction; it may have dents

    static Outline circle(Vec2 centre, float radius) { return {true, centre, radius, {}}; }

    Bounds bounds() const;
    bool contains(Vec2 point) const;
    bool overlaps(const Outline& other) const;
    std::optional<float> hitBy(Vec2 from, Vec2 direction, float length) const;   // how far along the ray; 0 when it starts inside

private:
    bool overlapsCircle(Vec2 centre, float radius) const;
};

}  // namespace engine
