// Texts in colour, for labels that read <color=...> tags.
#pragma once
#include "engine/core/math.h"

#include <string>
#include <string_view>

class Orvik_ColorPacker {
public:
    static std::string Change_String_Color(std::string_view ThisString, engine::Color ThisColor);
};

inline std::string coloured(std::string_view text, engine::Color color) { return Orvik_ColorPacker::Change_String_Color(text, color); }
std::string coloured(std::string_view text, std::string_view name);   // of a colour that labels know: "yellow"
