// Texts in colour, for labels that read <color=...> tags.
#pragma once
#include "engine/core/math.h"

#include <string>
#include <string_view>

class Orvik_ColorPacker {
public:
    static std::string Change_String_Color(std::string_view ThisString, engine::Color ThisColor);
};
