// How texts look and how much room they take. Measuring needs no window.
//
// Texts may hold nested tags: "<color=#ffcc44>48!</color>", "<color=red>", "<size=30>". What is no such tag is shown as it stands.
#pragma once
#include "engine/core/math.h"

#include <string>
#include <string_view>
#include <vector>

namespace engine {

enum class Align { Left, Centre, Right };
enum class VerticalAlign { Top, Middle, Bottom };

struct TextStyle {
    float size = 24;                       // of the letters, in the units of the space that they are drawn in
    Color color;
    Color outline{0.14f, 0.09f, 0.09f, 1}; // keeps it readable on any background; alpha 0 for none
    float outlineWidth = 0.09f;            // share of the size
    bool shadow = false;                   // below, of the outline's colour
    Align align = Align::Left;
    VerticalAlign verticalAlign = VerticalAlign::Top;
    bool wraps = true;                     // at the width of the box it is drawn in
    bool shrinks = false;                  // to fit into the box
    float lineSpacing = 1.2f;              // of the size
    float emptyLines = 1;                  // their height, as a share of a full line's
    float shownLetters = -1;               // only the first so many (typing effect); -1 for all
};

struct TextExtent {
    float width = 0, height = 0;
    int lines = 0;
    int letters = 0;        // without the tags
};
TextExtent measureText(std::string_view text, const TextStyle& style, float wrapWidth = 0);   // 0: never wraps

std::string withoutTags(std::string_view text);

// Where each letter stands. Lines break at spaces, at "\n", and inside a word that is longer than a line.
struct TextLayout {
    struct Letter {
        char32_t letter;
        float x, baseline, size;   // from the upper left corner, y upward
        bool hasOwnColor;
        Color color;
    };
    std::vector<Letter> letters;
    TextExtent extent;
};
const TextLayout& layOut(std::string_view text, const TextStyle& style, float wrapWidth);   // valid until the next call

}  // namespace engine
