/*
 * Answers the geometric questions about outlines: box, point inside, overlap and ray hit. Circles
 * are solved by distance, everything else by walking the edges. Nothing here relies on the
 * corners' direction or on a shape without dents.
 */
#include "engine/physics/outline.h"

#include <algorithm>

namespace engine {
namespace {

float cross(Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; }

// The nearest point of the edge is found as a share of its length, held between 0 and 1 so that it
// stays between the ends. An edge of no length counts as its first point, which avoids dividing by
// zero.
float squaredDistance(Vec2 point, Vec2 from, Vec2 to) {
    const Vec2 edge = to - from, way = point - from;
    const float length = dot(edge, edge);
    const float share = length > 0 ? std::clamp(dot(way, edge) / length, 0.0f, 1.0f) : 0;
    const Vec2 gap = way - edge * share;
    return dot(gap, gap);
}

// Each edge must have its ends on different sides of the other's line. Edges lying on one line
// give zeros throughout and do not count as crossing.
bool edgesCross(Vec2 a, Vec2 b, Vec2 c, Vec2 d) {
    const float c_side = cross(b - a, c - a), d_side = cross(b - a, d - a);
    const float a_side = cross(d - c, a - c), b_side = cross(d - c, b - c);
    return (c_side > 0) != (d_side > 0) && (a_side > 0) != (b_side > 0);
}

// Calls `test` for each edge until it says yes.
template <class Test> bool anyEdge(const std::vector<Vec2>& corners, Test test) {
    // Starts with the edge from the last corner to the first, which closes the shape. Without
    // corners the start value wraps around, but the loop never runs.
    for (std::size_t i = 0, previous = corners.size() - 1; i < corners.size(); previous = i++)
        if (test(corners[previous], corners[i])) return true;
    return false;
}

}  // namespace

Bounds Outline::bounds() const {
    // An outline without corners is a mere point at its centre.
    if (round || corners.empty()) return {centre, {radius, radius}};
    Vec2 low = corners[0], high = corners[0];
    for (Vec2 corner : corners) {
        low = {std::min(low.x, corner.x), std::min(low.y, corner.y)};
        high = {std::max(high.x, corner.x), std::max(high.y, corner.y)};
    }
    return {(low + high) * 0.5f, (high - low) * 0.5f};
}

bool Outline::contains(Vec2 point) const {
    if (round) return dot(point - centre, point - centre) <= radius * radius;
    bool inside = false;
    anyEdge(corners, [&](Vec2 a, Vec2 b) {
        // Counts the edges crossed on the way right from the point; an odd number means inside. In
        // a unit square, (0.5, 0.5) crosses only the edge at x = 1. Comparing the heights with >
        // on both ends counts a shared corner once and skips level edges, so the division never
        // meets zero.
        if ((a.y > point.y) != (b.y > point.y) && point.x < a.x + (b.x - a.x) * (point.y - a.y) / (b.y - a.y)) inside = !inside;
        return false;
    });
    return inside;
}

bool Outline::overlapsCircle(Vec2 point, float reach) const {
    if (round) return dot(point - centre, point - centre) <= (radius + reach) * (radius + reach);
    // A small circle may lie well inside without reaching an edge, hence the second question.
    return anyEdge(corners, [=](Vec2 a, Vec2 b) { return squaredDistance(point, a, b) <= reach * reach; }) || contains(point);
}

bool Outline::overlaps(const Outline& other) const {
    if (round) return other.overlapsCircle(centre, radius);
    if (other.round) return overlapsCircle(other.centre, other.radius);
    if (corners.empty() || other.corners.empty()) return false;
    // One corner of each is enough: if no edges cross, a shape lies either wholly inside the other
    // or wholly outside.
    return contains(other.corners[0]) || other.contains(corners[0]) ||
           anyEdge(corners, [&](Vec2 a, Vec2 b) { return anyEdge(other.corners, [=](Vec2 c, Vec2 d) { return edgesCross(a, b, c, d); }); });
}

// `direction` must have length 1: the circle's formula relies on it, and the result is measured in
// it.
std::optional<float> Outline::hitBy(Vec2 from, Vec2 direction, float length) const {
    if (contains(from)) return 0.0f;
    std::optional<float> nearest;
    if (round) {
        const Vec2 way = from - centre;
        const float along = dot(way, direction), gap = dot(way, way) - radius * radius;
        const float root = along * along - gap;
        // The smaller solution is where the ray enters. From (-3, 0) going right to a unit circle
        // at the origin: along -3, gap 8, root 1, so the hit is at 2. A negative root is a miss.
        if (root >= 0) nearest = -along - std::sqrt(root);
    } else {
        anyEdge(corners, [&](Vec2 a, Vec2 b) {
            const Vec2 edge = b - a;
            const float slant = cross(direction, edge);
            if (slant == 0) return false;   // alongside: the neighbours' ends are hit
            // `far` is the way along the ray, `share` the place on the edge from 0 to 1. From the
            // origin going right, the edge (2, -1) to (2, 1) gives far 2 and share 0.5.
            const float far = cross(a - from, edge) / slant, share = cross(a - from, direction) / slant;
            if (share >= 0 && share <= 1 && far >= 0 && (!nearest || far < *nearest)) nearest = far;
            return false;
        });
    }
    // Drops a circle that lies behind the start, and whatever is beyond the ray's end.
    if (nearest && (*nearest < 0 || *nearest > length)) nearest.reset();
    return nearest;
}

}  // namespace engine
