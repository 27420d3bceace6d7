/*
 * Wraps text in colour tags, either with eight hex digits made from a Color or with a colour name.
 */
#include "combat/orvik_color_packer.h"

std::string Orvik_ColorPacker::Change_String_Color(std::string_view ThisString, Color ThisColor) {
    std::string text = "<color=#";
    for (const float channel : {ThisColor.r, ThisColor.g, ThisColor.b, ThisColor.a}) {
        // Clamping keeps the byte within two digits: 0.5 becomes 127.5, rounds to 128 and prints
        // as 80.
        const auto byte = static_cast<unsigned>(std::lround(std::clamp(channel, 0.f, 1.f) * 255));
        text += "0123456789ABCDEF"[byte / 16];
        text += "0123456789ABCDEF"[byte % 16];
    }
    return text.append(">").append(ThisString).append("</color>");
}

std::string coloured(std::string_view text, std::string_view name) {
    std::string tagged = "<color=";
    return tagged.append(name).append(">").append(text).append("</color>");
}
