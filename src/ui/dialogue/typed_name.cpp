/*
 * Cleans a typed UTF-8 name: control characters go, brackets become full-width ones, and the
 * thirteenth letter ends it.
 */
#include "ui/dialogue/typed_name.h"

namespace {

constexpr int most_letters = 12;

std::string_view harmless(char letter) {
    switch (letter) {
        case '<': return "＜";
        case '>': return "＞";
        case '[': return "［";
        case ']': return "］";
        default: return {};
    }
}

}  // namespace

std::string plainName(std::string_view typed) {
    std::string name;
    int letters = 0;
    for (char byte : typed) {
        const auto code = static_cast<unsigned char>(byte);
        if (code < 0x20 || code == 0x7f) continue;
        const bool beginsLetter = (code & 0xc0) != 0x80;
        // Continuation bytes (10xxxxxx) don't count, so a Korean syllable of three bytes is one
        // letter and isn't cut in half.
        if (beginsLetter && ++letters > most_letters) break;
        const std::string_view other = harmless(byte);
        if (other.empty()) name += byte;
        else name += other;
    }
    return name;
}
