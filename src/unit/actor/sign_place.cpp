/*
 * Moves and scales its own object to fit the unit found above it in the tree, measured by the
 * painted bounds of that unit's sprites. With OverHead or OnFace set it follows the head every
 * frame while a child is on; otherwise it measures the body at most every half second, by
 * NextLook. Both ways gather sprites into one Rect, in which a height of zero means that nothing
 * was found.
 */
#include "unit/actor/sign_place.h"

#include "engine/core/time.h"
#include "engine/drawing/sprite_renderer.h"
#include "unit/actor/unit.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float a_mans_height = 0.31f, a_mans_breadth = 0.2f, a_mans_head = 0.11f;   // units, for which the signs are drawn
constexpr float smallest = 0.55f, largest = 3, largest_over_head = 2, broadest = 3;
constexpr float seconds_between_looks = 0.5f;                    // bodies change their shape slowly

void add(Rect& box, const Ref<SpriteRenderer>& drawn) {
    if (!drawn || !drawn->object().isActive() || drawn->color.a <= 0) return;
    const Rect more = drawn->paintedBounds();
    if (more.height <= 0) return;
    if (box.height <= 0) {
        box = more;
        return;
    }
    // Both far edges are read before left and bottom move, or width and height would come out
    // wrong.
    const float right = std::max(box.right(), more.right()), top = std::max(box.top(), more.top());
    box.left = std::min(box.left, more.left);
    box.bottom = std::min(box.bottom, more.bottom);
    box.width = right - box.left;
    box.height = top - box.bottom;
}

Rect partsBelow(const Object& root) {
    Rect box;
    for (const Ref<SpriteRenderer>& part : root.allBelow<SpriteRenderer>()) add(box, part);
    return box;
}

bool showsSigns(const Object& place) {
    for (std::size_t i = 0; i < place.childCount(); ++i)
        if (place.child(i)->isOn()) return true;
    return false;
}

}  // namespace

void SignPlace::onFrame() {
    if (OverHead || OnFace) {
        if (showsSigns(object())) FollowHead(*object().getUpward<Unit>());
    } else if (Time::now() >= NextLook) {
        NextLook = Time::now() + seconds_between_looks;
        SpanBody(*object().getUpward<Unit>());
    }
}

void SignPlace::FollowHead(const Unit& unit) {
    Rect head;
    add(head, unit.HeadSR);
    float width = head.width, top = head.top();
    if (head.height <= 0) {   // all of it is head, or it has lost its own
        head = partsBelow(*unit.FlipPart);
        if (head.height <= 0) return;
        // The head's breadth is taken from the height, as in a man: 0.62 high gives 0.62 / 0.31 *
        // 0.11 = 0.22, hence size 2 at scale 1.
        width = head.height / a_mans_height * a_mans_head;
        top = head.top();
    } else {                  // hair, hats, ears and crowns stand higher
        top = std::max(top, partsBelow(unit.Head_Bone ? *unit.Head_Bone : unit.HeadSR->object()).top());
    }
    object().setPosition(Vec3{head.centre().x, OnFace ? head.centre().y : top, object().position().z});
    if (OnFace) return object().setLocalScale({unit.LookingRight ? 1.f : -1.f, 1, 1});   // the place above it is as large as the head already
    const float size = std::clamp(width / std::abs(unit.object().localScale().y) / a_mans_head, smallest, largest_over_head);
    object().setLocalScale({size, size, 1});
}

// People hold things far from themselves; their height says enough.
void SignPlace::SpanBody(const Unit& unit) {
    const float own = std::abs(unit.object().localScale().y);
    float height = std::abs(unit.FlipPart->localScale().y), breadth = 1;
    if (!unit.Head_Bone) {
        const Rect box = partsBelow(*unit.FlipPart);
        if (box.height <= 0) return;
        height = std::clamp(box.height / own / a_mans_height, smallest, largest);
        // Breadth is what goes beyond the height's own factor: 0.62 high and 0.8 wide at scale 1
        // gives height 2 and breadth 2, so Stretches makes it 4 by 2.
        breadth = std::clamp(box.width / own / a_mans_breadth / height, 1.f, broadest);
        const float ground = unit.position().y;
        // Whoever hangs in the air lifts the signs to his lowest part, but parts below his feet
        // don't pull them under the ground.
        object().setPosition(Vec3{box.centre().x, OnGround ? ground : std::max(ground, box.bottom), object().position().z});
    }
    object().setLocalScale({Stretches ? height * breadth : height, height, 1});
}
