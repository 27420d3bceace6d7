#include "unit/actor/body_shadow.h"

#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"

#include <algorithm>

namespace {

constexpr float highest = 2, smallest = 0.4f;   // units; share of its size up there
constexpr float into_the_body = 0.02f;          // where the search begins, since feet stand in the ground a little

}  // namespace

void BodyShadow::onStart() { Size = object().localScale(); }

void BodyShadow::onFrame() {
    const Vec3 feet = object().parent()->position();
    if (feet.y == SeenHeight) return;
    SeenHeight = feet.y;
    const std::vector<RayHit> below = rayCast(feet.xy() + Vec2{0, into_the_body}, {0, -1}, highest, near_ground);
    const float height = below.empty() ? 0 : std::max(0.f, feet.y - below.front().point.y);
    object().setPosition(Vec3{feet.x, feet.y - height, feet.z});
    if (!Shrinks) return;
    const float share = lerp(1.f, smallest, height / highest);
    object().setLocalScale({Size.x * share, Size.y * share, Size.z});
}
