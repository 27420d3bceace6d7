/*
 * Draws a figure from the world into a box of the interface. paint gathers the sprites below
 * Figure, drops the hidden ones, sorts them from back to front and asks frameFor which point
 * stands in the middle and at what scale. frameFor measures with around, whose results count from
 * the feet and face right, so paint has to mirror a figure that looks left. Neither changes the
 * figure.
 */
#include "ui/portrait.h"

#include "engine/drawing/sprite_renderer.h"
#include "engine/widgets/skin.h"
#include "unit/actor/sign_place.h"
#include "unit/actor/unit.h"

#include <algorithm>
#include <cmath>

namespace {

// The signs that he bears belong to the play screen.
bool isShown(const Object& part, const Object& figure) {
    // The climb stops before the figure itself, so one that is switched off is still drawn, while
    // a switched-off parent in between hides what hangs on it.
    for (const Object* at = &part; at != &figure; at = at->parent())
        if (!at->isOn() || at->get<SignPlace>()) return false;
    return true;
}

// As the world sorts them; what is equal keeps the order of the tree.
bool isBehind(Ref<SpriteRenderer> a, Ref<SpriteRenderer> b) {
    if (a->sortingLayer != b->sortingLayer) return a->sortingLayer < b->sortingLayer;
    if (a->order != b->order) return a->order < b->order;
    // With layer and order equal, the greater z is drawn first and so lies behind.
    return a->object().placement().z > b->object().placement().z;
}

bool looksLeft(const Object& figure) {
    const Ref<Unit> unit = figure.get<Unit>();
    return unit && unit->FlipPart && unit->FlipPart->localScale().x < 0;
}

// What the parts cover, seen from his feet, while he looks to the right.
Rect around(const Object& figure, const std::vector<Ref<SpriteRenderer>>& parts) {
    const Vec3 feet = figure.position(), scale = figure.localScale();
    const float side = looksLeft(figure) ? -1.f : 1.f;
    float left = 0, right = 0, bottom = 0, top = 0;
    // The first box replaces the zeros; otherwise the feet would be counted in even where no part
    // reaches them.
    bool first = true;
    for (const Ref<SpriteRenderer>& part : parts) {
        if (!part || !part->sprite) continue;
        const Rect box = part->bounds();
        // Mirroring swaps the edges: with feet at 10, scale 1 and a box from 9 to 10.5, a
        // left-looking figure gives a = 1 and b = -0.5. Hence both go into min and max below.
        const float a = side * (box.left - feet.x) / std::abs(scale.x), b = side * (box.right() - feet.x) / std::abs(scale.x);
        const float low = (box.bottom - feet.y) / scale.y, high = (box.top() - feet.y) / scale.y;
        left = first ? std::min(a, b) : std::min({left, a, b});
        right = first ? std::max(a, b) : std::max({right, a, b});
        bottom = first ? low : std::min(bottom, low);
        top = first ? high : std::max(top, high);
        first = false;
    }
    return {left, bottom, right - left, top - bottom};
}

constexpr float air = 1.08f;             // around what has to fit in
constexpr float ground_seen = 0.03f;     // below the feet
constexpr float upright = 0.9f;          // width to height: whoever is wider has fallen, or rolls

// Takes the parts by value, because it drops the weapon from them and the caller still measures
// with it.
bool standsUpright(const Unit& unit, std::vector<Ref<SpriteRenderer>> parts) {
    std::erase_if(parts, [&](const Ref<SpriteRenderer>& part) { return unit.WeaponPivot && part->object().isBelow(*unit.WeaponPivot); });
    const Rect drawn = around(unit.object(), parts);
    return drawn.width <= drawn.height * upright;
}

}  // namespace

Portrait::Frame Portrait::frameFor(const std::vector<Ref<SpriteRenderer>>& parts) const {
    const float scale = picture_pixels_per_unit * zoom;
    const Ref<Unit> unit = Figure->get<Unit>();
    const Rect whole = box();
    if (!unit || view == PortraitView::Place) return {middle, scale};
    if (view == PortraitView::Head) {
        if (!unit->HeadSR) return {middle, scale};
        const Rect head = around(*Figure, {unit->HeadSR});
        // The zoomed scale is the upper limit; a head too wide for the box makes it smaller.
        return {head.centre() + middle, std::min(scale, whole.width / (head.width * air))};
    }
    std::vector<Ref<SpriteRenderer>> body = parts;   // a long weapon may stick out
    std::erase_if(body, [&](const Ref<SpriteRenderer>& part) { return !unit->FlipPart || !part->object().isBelow(*unit->FlipPart); });
    const Rect drawn = around(*Figure, body);
    const bool isLong = !unit->Head_Bone || !standsUpright(*unit, body);
    // A box 216 high and a top at 1.97 give 216 / (2.00 * 1.08) = 100, used if the zoomed scale is
    // larger. Width counts just for those who are not upright or have no Head_Bone.
    const float fitting = std::min({scale, whole.height / ((drawn.top() + ground_seen) * air), isLong ? whole.width / (drawn.width * air) : scale});
    // Puts the lower edge of the box just below the feet: 216 / 100 / 2 - 0.03 = 1.05 is the
    // middle, so the view begins at -0.03.
    return {{isLong ? drawn.centre().x : middle.x, whole.height / fitting / 2 - ground_seen}, fitting};
}

void Portrait::paint(Painter& painter, Color tint) const {
    if (!Figure) return;
    std::vector<Ref<SpriteRenderer>> parts = Figure->allBelow<SpriteRenderer>();
    std::erase_if(parts, [&](Ref<SpriteRenderer> part) { return !part->isOn() || !isShown(part->object(), *Figure); });
    std::ranges::stable_sort(parts, isBehind);

    const Rect whole = box();
    const Frame view = frameFor(parts);
    const float across = looksLeft(*Figure) ? -view.scale : view.scale;
    const Vec2 feet = whole.centre() - view.middle * view.scale;
    const Painter::Within frame(painter, whole);
    {
        // The inverse takes away the figure's own place in the world before the new scale and
        // position apply. The block ends before the veil, which is measured in the box's
        // coordinates.
        const Painter::Within place(painter, Placement{across, 0, 0, view.scale, feet.x, feet.y} * Figure->placement().inverse(), tint.a);
        for (Ref<SpriteRenderer> part : parts) part->paint(painter);
    }
    if (color.a < 1) painter.rect(whole, skin::ink.withAlpha((1 - color.a) * tint.a), skin::panel_corner);
}
