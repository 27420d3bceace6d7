/*
 * Paints a dark shape and a coloured one over it, with line widths divided by the object's scale.
 */
#include "story/arenas/beat_mark.h"
#include "engine/widgets/skin.h"

#include <algorithm>

namespace {
constexpr float ring_width = 11, edge = 4;
}

void BeatMark::paint(Painter& painter, Color tint) const {
    // At scale 2 the edge is 4 / 2 = 2, which the scaling brings back to 4; the floor of 0.01
    // prevents a division by zero.
    const float scale = std::max(object().localScale().x, 0.01f), radius = widget().width() / 2;
    const Color dark = skin::ink * tint, own = color * tint;
    if (!isRing) {
        painter.disc({}, radius + edge / scale, dark);
        return painter.disc({}, radius, own);
    }
    painter.ring({}, radius + edge / scale, std::min(radius, (ring_width + 2 * edge) / scale), dark);
    painter.ring({}, radius, std::min(radius, ring_width / scale), own);
}
