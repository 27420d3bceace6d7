/*
 * Turns outlines into Box2D shapes and changes the shape of an existing fixture in place. Round
 * outlines become circles. For the others solidShape joins corners that lie too close together,
 * refuses what is left without area, and makes the rest run counter-clockwise. Ground with dents
 * or too many corners then becomes a closed line, and what remains becomes a convex polygon.
 */
#include "engine/physics/solid_shape_private.h"

#include <algorithm>
#include <vector>

namespace engine {
namespace {

constexpr float shortest_edge = 2 * b2_linearSlop;
constexpr float smallest_area = 4 * b2_linearSlop * b2_linearSlop;

// Positive when the way from a over b to c bends left: (0, 0), (1, 0), (1, 1) gives 1. It is also
// twice the area of that triangle.
float turn(const b2Vec2& a, const b2Vec2& b, const b2Vec2& c) { return b2Cross(b - a, c - b); }

float area(const std::vector<b2Vec2>& corners) {   // positive when they run counter-clockwise
    float twice = 0;
    for (std::size_t i = 0, previous = corners.size() - 1; i < corners.size(); previous = i++) twice += b2Cross(corners[previous], corners[i]);
    return twice / 2;
}

// Holds only for corners that run counter-clockwise; the other way round, the ordinary corners
// would count as dents.
bool hasDents(const std::vector<b2Vec2>& corners) {
    const std::size_t count = corners.size();
    for (std::size_t i = 0; i < count; ++i)
        if (turn(corners[i], corners[(i + 1) % count], corners[(i + 2) % count]) < 0) return true;
    return false;
}

// The corners around everything, counter-clockwise, at most as many as Box2D takes: those that stand out least are left out.
std::vector<b2Vec2> hull(std::vector<b2Vec2> points) {
    std::ranges::sort(points, [](const b2Vec2& a, const b2Vec2& b) { return a.x != b.x ? a.x < b.x : a.y < b.y; });
    std::vector<b2Vec2> around;
    for (int side = 0; side < 2; ++side) {
        const std::size_t start = around.size();
        // The first pass walks from left to right and yields the lower side, the second walks back
        // over the reversed points and yields the upper one. Each side gives up its last point,
        // with which the other begins. Points along a straight side are dropped.
        for (const b2Vec2& point : points) {
            while (around.size() >= start + 2 && turn(around[around.size() - 2], around.back(), point) <= 0) around.pop_back();
            around.push_back(point);
        }
        around.pop_back();
        std::reverse(points.begin(), points.end());
    }
    while (around.size() > b2_maxPolygonVertices) {
        // Twice the area that is lost with this corner. It is worked out anew after each removal,
        // because the neighbours of the removed corner have changed.
        const auto sharpness = [&around](std::size_t i) {
            return turn(around[(i + around.size() - 1) % around.size()], around[i], around[(i + 1) % around.size()]);
        };
        std::size_t flattest = 0;
        for (std::size_t i = 1; i < around.size(); ++i)
            if (sharpness(i) < sharpness(flattest)) flattest = i;
        around.erase(around.begin() + static_cast<std::ptrdiff_t>(flattest));
    }
    return around;
}

}  // namespace

std::unique_ptr<b2Shape> solidShape(const Outline& outline, bool moves) {
    if (outline.round) {
        if (outline.radius * box2d_scale < b2_linearSlop) return nullptr;
        auto circle = std::make_unique<b2CircleShape>();
        circle->m_p = toBox2d(outline.centre);
        circle->m_radius = outline.radius * box2d_scale;
        return circle;
    }

    std::vector<b2Vec2> corners;
    for (Vec2 corner : outline.corners)
        if (corners.empty() || b2Distance(corners.back(), toBox2d(corner)) > shortest_edge) corners.push_back(toBox2d(corner));
    while (corners.size() > 1 && b2Distance(corners.back(), corners.front()) <= shortest_edge) corners.pop_back();
    if (corners.size() < 3 || std::abs(area(corners)) < smallest_area) return nullptr;
    if (area(corners) < 0) std::reverse(corners.begin(), corners.end());   // a mirrored object

    if (!moves && (corners.size() > b2_maxPolygonVertices || hasDents(corners))) {
        auto line = std::make_unique<b2ChainShape>();
        line->CreateLoop(corners.data(), static_cast<int32>(corners.size()));
        return line;
    }
    corners = hull(std::move(corners));
    auto polygon = std::make_unique<b2PolygonShape>();
    polygon->Set(corners.data(), static_cast<int32>(corners.size()));
    return polygon;
}

bool reshape(b2Fixture& fixture, const b2Shape& shape) {
    // Closed lines are never changed in place; for them, and for polygons with another number of
    // corners, takeOver makes a new fixture.
    if (fixture.GetType() != shape.GetType()) return false;
    if (shape.GetType() == b2Shape::e_circle) {
        static_cast<b2CircleShape&>(*fixture.GetShape()) = static_cast<const b2CircleShape&>(shape);
    } else if (shape.GetType() == b2Shape::e_polygon) {
        auto& polygon = static_cast<b2PolygonShape&>(*fixture.GetShape());
        const auto& wanted = static_cast<const b2PolygonShape&>(shape);
        if (polygon.m_count != wanted.m_count) return false;
        polygon = wanted;
    } else return false;
    b2Body& body = *fixture.GetBody();
    body.SetTransform(body.GetPosition(), body.GetAngle());   // tells the broad phase
    return true;
}

}  // namespace engine
