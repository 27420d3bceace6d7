// What the picture needs to know of the solid world: the camera's border, and what particles fall on.
#include "engine/drawing/camera.h"
#include "engine/drawing/stage_private.h"
#include "engine/physics/collider.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"

namespace engine {

namespace {

Vec2 nearestOn(Vec2 a, Vec2 b, Vec2 point) {
    const Vec2 way = b - a;
    const float length = dot(way, way);
    // `length` is the squared one, which makes the quotient a share of the way. From 0, 0 to 4, 0
    // the point 6, 3 gives 24 / 16, clamped to 1: the end b. Equal ends would divide by 0.
    return length > 0 ? a + way * std::clamp(dot(point - a, way) / length, 0.f, 1.f) : a;
}

}  // namespace

// First into the border's box, then each corner of the view out of whatever dents and slopes the border has.
Vec2 Camera::insideBorder(Vec2 centre) const {
    const Outline outline = border->outline();
    const Bounds bounds = outline.bounds();
    // Leaves a strip of height `deeper` at the bottom of the view out of the reckoning. With a
    // view 2 high and `deeper` 0.4, half.y is 0.8 and the centre moves up 0.2: the top stays, the
    // bottom rises by 0.4.
    const Vec2 hidden{0, deeper / 2}, half = view().size() / 2 - hidden;
    // Where the view is larger than the border there is no room, and it is centred.
    const auto between = [](float v, float middle, float room) { return room <= 0 ? middle : std::clamp(v, middle - room, middle + room); };
    const auto insideBox = [&](Vec2 at) {
        return Vec2{between(at.x, bounds.centre.x, bounds.halfSize.x - half.x), between(at.y, bounds.centre.y, bounds.halfSize.y - half.y)};
    };
    centre = insideBox(centre + hidden);
    const auto& corners = outline.corners;
    if (corners.size() < 3) return centre - hidden;
    // Pushing one corner in may push another out, hence several rounds.
    for (int round = 0; round < 4; ++round)
        for (const Vec2 corner : {Vec2{-half.x, -half.y}, Vec2{half.x, -half.y}, Vec2{half.x, half.y}, Vec2{-half.x, half.y}}) {
            const Vec2 at = centre + corner;
            if (outline.contains(at)) continue;
            Vec2 nearest = corners.front();
            for (std::size_t i = 0; i < corners.size(); ++i) {
                const Vec2 candidate = nearestOn(corners[i], corners[(i + 1) % corners.size()], at);
                if (distance(candidate, at) < distance(nearest, at)) nearest = candidate;
            }
            centre += nearest - at;
        }
    // The box has the last word, whatever the corners did.
    return insideBox(centre) - hidden;
}

float Camera::belowBorder() const {
    return deeper > 0 && bordered && border ? std::max(0.f, border->bounds().low().y - view().bottom) : 0;
}

bool meetsGround(Vec2 from, Vec2 way) {
    const auto struck = rayCast(from, way, way.length(), solid_layers);
    return std::ranges::any_of(struck, [](const RayHit& hit) { return !hit.collider->trigger; });
}

}  // namespace engine
