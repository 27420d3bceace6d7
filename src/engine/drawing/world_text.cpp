/*
 * Measures and paints text around the object's own origin, with one style and one box for both, so
 * the bounds fit what is drawn.
 */
#include "engine/drawing/world_text.h"

#include "engine/core/object.h"
#include "engine/drawing/stage_private.h"

namespace engine {

TextStyle WorldText::style() const {
    // The outline fades with the letters: at a colour alpha of 0.5 it keeps half its own.
    return {.size = size, .color = color, .outline = outline.withAlpha(outline.a * color.a), .align = align, .verticalAlign = VerticalAlign::Middle, .wraps = width > 0};
}

Vec2 WorldText::wordsSize() const {
    const TextExtent extent = measureText(text, style(), width);
    return {extent.width, extent.height};
}

Rect WorldText::ownBox() const {
    const TextExtent extent = measureText(text, style(), width);
    // A set width counts in full, even when the lines are shorter.
    const float wide = width > 0 ? width : extent.width;
    return Rect::around({}, {wide, extent.height});
}

Rect WorldText::bounds() const { return text.empty() ? Rect{} : boundsOf(object().placement(), ownBox()); }

void WorldText::paint(Painter& painter) const {
    const Painter::Within within(painter, object().placement());
    painter.text(text, ownBox(), style());
}

}  // namespace engine
