/*
 * Gathers a text's settings into one style, measures the text for layouts and draws it in the
 * widget's box. Measuring and drawing both start from style(), so they work with the same
 * settings.
 */
#include "engine/widgets/label.h"

namespace engine {

TextStyle Label::style() const {
    TextStyle style{.size = fontSize, .color = color, .shadow = shadow, .align = align, .verticalAlign = verticalAlign,
                    .wraps = wraps, .shrinks = shrinks, .lineSpacing = lineSpacing, .emptyLines = emptyLines, .shownLetters = shownLetters};
    if (!outlined) style.outline.a = 0;
    return style;
}

// Asked again and again by layouts, so the last answer is kept.
Vec2 Label::wantedSize(float width) const {
    const Vec2 form{fontSize, lineSpacing};
    if (measured_.text != text || measured_.width != width || measured_.form != form || measured_.wraps != wraps) {
        // Text that doesn't wrap is measured with width 0, whatever width was asked for.
        const TextExtent extent = measureText(text, style(), wraps ? width : 0);
        measured_ = {text, width, form, wraps, {extent.width, extent.height}};
    }
    return measured_.extent;
}

void Label::paint(Painter& painter, Color tint) const {
    if (text.empty()) return;
    TextStyle tinted = style();
    tinted.color = tinted.color * tint;
    // The outline fades along with the letters: at a text alpha of 0.5 it keeps half of its own.
    tinted.outline.a *= tinted.color.a;
    painter.text(text, box(), tinted);
}

}  // namespace engine
