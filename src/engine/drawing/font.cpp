/*
 * Measures letters and renders them through SDL_ttf, and decodes the UTF-8 they come in. A letter
 * goes to the first typeface that has it, and each typeface has one font, opened on first use and
 * shared by all sizes. Size and outline are therefore state of that font, set anew before it
 * measures or renders. Advances and glyphs stay in static maps whose elements keep their place, so
 * a returned reference outlives later insertions.
 */
#include "engine/drawing/font_private.h"
#include "engine/drawing/legible.h"

#include <SDL_ttf.h>

#include <filesystem>

namespace engine {

namespace fs = std::filesystem;

namespace {

constexpr int measured_pixels = 128;   // the size whose widths count for all sizes, so that lines break alike everywhere

// The second one has the signs that the first lacks.
struct Typeface { const char *file, *package; };
constexpr Typeface typefaces[] = {{"NanumBarunGothicBold.ttf", "fonts-nanum"}, {"DejaVuSans-Bold.ttf", "fonts-dejavu-core"}};

fs::path find(const Typeface& typeface) {
    const char* home = std::getenv("HOME");
    for (const fs::path& folder : {fs::path("/usr/share/fonts"), fs::path("/usr/local/share/fonts"), fs::path(home ? home : "") / ".local/share/fonts"}) {
        std::error_code missing;
        // With an error code, a folder that doesn't exist is an empty range instead of an
        // exception.
        for (const auto& entry : fs::recursive_directory_iterator(folder, fs::directory_options::skip_permission_denied, missing))
            if (entry.path().filename() == typeface.file) return entry.path();
    }
    throw std::runtime_error(std::string("The typeface ") + typeface.file + " is missing: install the package " + typeface.package);
}

// The one font of a typeface, of whatever size it was used in last.
TTF_Font* open(std::size_t typeface) {
    static std::array<TTF_Font*, std::size(typefaces)> opened{};
    TTF_Font*& font = opened[typeface];
    if (font) return font;
    if (!TTF_WasInit()) TTF_Init();
    // Both files are looked for when the first font is opened, so a missing second typeface is
    // reported at once and not at the first rare letter.
    static const std::array<fs::path, std::size(typefaces)> files{find(typefaces[0]), find(typefaces[1])};
    font = TTF_OpenFont(files[typeface].c_str(), measured_pixels);
    if (!font) throw std::runtime_error(files[typeface].string() + " can't be read as a typeface: " + TTF_GetError());
    TTF_SetFontHinting(font, TTF_HINTING_LIGHT);
    return font;
}

// A number that grows as it rises needs each of its letters in thirty sizes: a font for each of them took 17 MB.
TTF_Font* sized(std::size_t typeface, int pixels, int outline) {
    TTF_Font* font = open(typeface);
    TTF_SetFontSize(font, pixels);
    TTF_SetFontOutline(font, outline);
    return font;
}

std::size_t typefaceWith(char32_t letter) {
    for (std::size_t i = 0; i < std::size(typefaces); ++i)
        if (TTF_GlyphIsProvided32(open(i), letter)) return i;
    // No typeface has it. legible() asks the font again to tell this 0 from a true find.
    return 0;
}

// Cuts the empty room off, which is most of a small letter's image.
Glyph trimmed(const Image& whole, int left, int top) {
    // The box starts inside out, so that an image without a single drawn pixel is known by x0 >=
    // x1.
    int x0 = whole.width, x1 = 0, y0 = whole.height, y1 = 0;
    for (int y = 0; y < whole.height; ++y)
        for (int x = 0; x < whole.width; ++x)
            if (whole.row(y)[x]) {
                x0 = std::min(x0, x), x1 = std::max(x1, x + 1);
                y0 = std::min(y0, y), y1 = std::max(y1, y + 1);
            }
    if (x0 >= x1) return {};
    // The offsets grow by what was cut: with left -1 and three empty columns the image now starts
    // at 2, and the letter stays where it was.
    Glyph glyph{Image(x1 - x0, y1 - y0), left + x0, top + y0};
    for (int y = y0; y < y1; ++y) std::copy(whole.row(y) + x0, whole.row(y) + x1, glyph.image.row(y - y0));
    return glyph;
}

}  // namespace

float advanceOf(char32_t letter) {
    static std::unordered_map<char32_t, float> advances;
    const auto [at, isNew] = advances.try_emplace(letter);
    if (isNew) {
        int advance = 0;
        TTF_GlyphMetrics32(sized(typefaceWith(letter), measured_pixels, 0), letter, nullptr, nullptr, nullptr, nullptr, &advance);
        // An advance of 64 pixels at size 128 is kept as 0.5, to be multiplied by the size in use.
        at->second = static_cast<float>(advance) / measured_pixels;
    }
    return at->second;
}

const Glyph& glyphOf(char32_t letter, int pixels, int outline) {
    static std::map<std::tuple<char32_t, int, int>, Glyph> glyphs;
    const auto [at, isNew] = glyphs.try_emplace({letter, pixels, outline});
    if (isNew) {
        const std::size_t typeface = typefaceWith(letter);
        TTF_Font* font = sized(typeface, pixels, 0);
        int leftmost = 0;
        // Measured while the outline is still 0, because what the outline adds to the left and the
        // top is subtracted on its own below.
        TTF_GlyphMetrics32(font, letter, &leftmost, nullptr, nullptr, nullptr, nullptr);
        const int ascent = TTF_FontAscent(font);
        TTF_SetFontOutline(font, outline);
        // When rendering fails, the empty glyph stays in the map and isn't tried again. Otherwise
        // Image takes the surface over and frees it.
        if (SDL_Surface* surface = TTF_RenderGlyph32_Blended(font, letter, {255, 255, 255, 255}))
            at->second = trimmed(Image(surface), std::min(0, leftmost) - outline, -ascent - outline);
    }
    return at->second;
}

std::string legible(std::string_view utf8) {
    struct Script { char32_t from, to; };
    constexpr Script from_right_to_left[] = {{0x590, 0x8FF}, {0xFB1D, 0xFDFF}, {0xFE70, 0xFEFF}, {0x10800, 0x10FFF}, {0x1E800, 0x1EFFF}};
    const auto isLegible = [&](char32_t letter) {
        const bool wouldRunBackwards = std::ranges::any_of(from_right_to_left, [letter](Script one) { return letter >= one.from && letter <= one.to; });
        return !wouldRunBackwards && TTF_GlyphIsProvided32(open(typefaceWith(letter)), letter);
    };
    std::string kept;
    for (std::size_t at = 0, end = 0; at < utf8.size(); at = end) {
        for (end = at + 1; end < utf8.size() && (utf8[end] & 0xC0) == 0x80;) ++end;
        const std::string_view letter = utf8.substr(at, end - at);
        if (isLegible(lettersOf(letter).front())) kept += letter;
    }
    return kept;
}

std::u32string lettersOf(std::string_view utf8) {
    std::u32string letters;
    for (std::size_t i = 0; i < utf8.size();) {
        const auto first = static_cast<unsigned char>(utf8[i++]);
        const int more = first >= 0xF0 ? 3 : first >= 0xE0 ? 2 : first >= 0xC0 ? 1 : 0;
        // The first byte gives its low bits, each further one six more: E2 82 AC becomes 2, then
        // 130, then 0x20AC.
        char32_t letter = more ? first & (0x3F >> more) : first;
        // A sequence that breaks off ends before the next byte that doesn't continue it, or with
        // the text; what was read until then counts as the letter.
        for (int k = 0; k < more && i < utf8.size() && (utf8[i] & 0xC0) == 0x80; ++k) letter = letter << 6 | (utf8[i++] & 0x3F);
        letters += letter;
    }
    return letters;
}

}  // namespace engine
