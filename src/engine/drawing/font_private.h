// The game's typeface: how wide its letters are, and their pixels.
#pragma once
#include "engine/drawing/image.h"

namespace engine {

struct Glyph {
    Image image;
    int left = 0, top = 0;    // of the image, from the pen on the baseline, y downward
};

float advanceOf(char32_t letter);                               // of a size of 1
const Glyph& glyphOf(char32_t letter, int pixels, int outline); // white; outline: the letter grown by so many pixels

std::u32string lettersOf(std::string_view utf8);

}  // namespace engine
