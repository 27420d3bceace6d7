/*
 * Draws a sprite or, without one, a shape from plain painter calls, filled to a share of its box.
 * paint() settles the share and the tinted colour and stops early when nothing would be seen.
 * Sprites hand the fill on to the painter, while paintShape() cuts the box itself through
 * filledPart() or passes the share to a ring.
 */
#include "engine/widgets/picture.h"

#include "engine/drawing/pictures.h"
#include "engine/widgets/skin.h"

namespace engine {

namespace {

// The part of a box that a fill from one side covers.
Rect filledPart(Rect box, Fill from, float share) {
    // A box from 10 to 110 filled a quarter from the right gives left 110 - 25 = 85 and width 25.
    // Whole and radial fills keep the full box.
    switch (from) {
        case Fill::FromLeft: return {box.left, box.bottom, box.width * share, box.height};
        case Fill::FromRight: return {box.right() - box.width * share, box.bottom, box.width * share, box.height};
        case Fill::FromBottom: return {box.left, box.bottom, box.width, box.height * share};
        case Fill::FromTop: return {box.left, box.top() - box.height * share, box.width, box.height * share};
        default: return box;
    }
}

}  // namespace

void Picture::setFill(float share) {
    fill_ = share > 0 ? std::min(share, 1.f) : 0;   // also when a division by nothing made it no number at all
}

void Picture::paint(Painter& painter, Color tint) const {
    // Clamped here too, because initialFill can be set to anything without passing through
    // setFill().
    const float share = fillFrom == Fill::Whole ? 1 : std::clamp(fill(), 0.f, 1.f);
    const Color shown = color * tint;
    if (share <= 0 || shown.a <= 0) return;
    const Rect whole = box();
    if (sprite) {
        painter.picture(sprite, ownSize > 0 ? aroundJoint(whole.centre()) : whole, {.color = shown, .look = look, .fill = fillFrom, .amount = share, .edge = edge,
                                        .keepsShape = keepsShape, .mirrored = mirrored});
    } else if (shape != Shape::None) paintShape(painter, whole, share, shown);
}

Rect Picture::aroundJoint(Vec2 joint) const {
    const auto& [size, pivot] = shapeOf(sprite);
    // The pivot counts down from the picture's top, the box up from its bottom. For a size of (40,
    // 60), a pivot of (20, 10) and ownSize 2, the box starts 40 left of and 100 below the joint,
    // and its top is 20 above it.
    return {joint.x - pivot.x * ownSize, joint.y - (size.y - pivot.y) * ownSize, size.x * ownSize, size.y * ownSize};
}

void Picture::paintShape(Painter& painter, Rect whole, float share, Color shown) const {
    const Rect part = filledPart(whole, fillFrom, share);
    // Taken from the whole box, so round shapes keep their size whatever the fill.
    const float radius = std::min(whole.width, whole.height) / 2;
    const Color dark = skin::ink * shown, ring = skin::ring * shown;
    switch (shape) {
        case Shape::None: return;
        case Shape::Box: return painter.rect(part, shown);
        // Corners never exceed half of the filled part, or a thin fill would be all corner.
        case Shape::Rounded: return painter.rect(part, shown, std::min({skin::panel_corner, part.width / 2, part.height / 2}));
        // A nearly empty bar is a short round stub, not a sliver of one.
        case Shape::Bar: {
            // The share counts within the groove's inside, so a full bar still leaves its edge
            // visible.
            const Rect inner = whole.grown(-skin::groove_edge);
            const Rect bar = filledPart(inner, fillFrom, share);
            return painter.rect(bar, shown, std::min(bar.width, bar.height) / 2);
        }
        case Shape::BarBack: return painter.rect(whole, dark.withAlpha(dark.a * skin::groove_opacity), radius);
        case Shape::Panel:
            painter.rect(whole, dark.withAlpha(dark.a * skin::panel_opacity), skin::panel_corner);
            return painter.frame(whole, ring, skin::ring_width, skin::panel_corner);
        case Shape::Frame: return painter.frame(whole, shown, skin::frame_width, skin::panel_corner);
        case Shape::Disc:
            painter.disc(whole.centre(), radius, dark.withAlpha(dark.a * skin::disc_opacity));
            // Only the ring follows a radial fill; the dark disc behind it stays whole.
            return painter.ring(whole.centre(), radius, skin::ring_width, ring, fillFrom == Fill::Radial ? share : 1);
        case Shape::Pie:
            // A ring as thick as its radius reaches the centre, so a part of it is a wedge.
            if (fillFrom == Fill::Radial) return painter.ring(whole.centre(), radius, radius, shown, share);
            return painter.disc(whole.centre(), radius, shown);
    }
}

}  // namespace engine
