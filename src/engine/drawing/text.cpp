/*
 * Breaks a text with colour and size tags into placed letters. A walk splits it into plain
 * stretches and tags; tags change stacks of colours and sizes, and each letter takes what is on
 * top. Centred texts are laid out several times at narrower widths to even out their lines.
 * Results are kept by style, width and text, so asking again for the same costs only a lookup.
 */
#include "engine/drawing/text.h"

#include "engine/drawing/font_private.h"

namespace engine {

namespace {

constexpr float baseline_share = 0.84f;         // of a letter's size, from the top of its line
constexpr std::size_t layouts_kept = 4000;
constexpr int balancing_steps = 7;              // each halves how far lines are from equally long

struct NamedColor { std::string_view name; std::uint32_t rgb; };
constexpr NamedColor named_colors[] = {
    {"black", 0x000000},  {"blue", 0x4f7fff},   {"brown", 0xa5622a}, {"cyan", 0x00ffff},   {"darkblue", 0x0000a0}, {"green", 0x3f9f3f},
    {"grey", 0x9a9a9a},   {"gray", 0x9a9a9a},   {"lightblue", 0xadd8e6}, {"lime", 0xa8d878}, {"magenta", 0xff00ff}, {"maroon", 0x800000},
    {"navy", 0x000080},   {"olive", 0x808000},  {"orange", 0xffa500}, {"purple", 0xb05fe0}, {"red", 0xff4f43},     {"silver", 0xc0c0c0},
    {"teal", 0x008080},   {"white", 0xffffff},  {"yellow", 0xffe04a},
};

Color colorFrom(std::uint32_t rgba) {
    const auto share = [rgba](int shift) { return static_cast<float>(rgba >> shift & 255) / 255; };
    return {share(24), share(16), share(8), share(0)};
}

std::optional<Color> readColor(std::string_view text) {
    if (text.starts_with('#')) {
        const std::string digits(text.substr(1));
        // Checked beforehand because strtoul would also take signs, blanks and a leading 0x.
        if (digits.empty() || digits.find_first_not_of("0123456789abcdefABCDEF") != std::string::npos) return {};
        const auto value = static_cast<std::uint32_t>(std::strtoul(digits.c_str(), nullptr, 16));
        if (digits.size() == 8) return colorFrom(value);
        if (digits.size() == 6) return colorFrom(value << 8 | 255);
        // Doubles each digit: #f80 becomes ff, 88, 00, with full alpha behind it.
        if (digits.size() == 3) return colorFrom((value >> 8 & 15) * 0x11000000 + (value >> 4 & 15) * 0x110000 + (value & 15) * 0x1100 + 255);
        return {};
    }
    for (const NamedColor& named : named_colors)
        if (named.name == text) return colorFrom(named.rgb << 8 | 255);
    return {};
}

struct Tag {
    enum { Color, Size, EndColor, EndSize } kind;
    engine::Color color;
    float size = 0;
    std::size_t length;      // of its text
};

std::optional<Tag> readTag(std::string_view text) {
    const std::size_t end = text.find('>');
    // Without a closing bracket it is no tag; the walk then leaves the text as it stands.
    if (end == std::string_view::npos) return {};
    const std::string_view inside = text.substr(1, end - 1);
    if (inside == "/color") return Tag{Tag::EndColor, {}, 0, end + 1};
    if (inside == "/size") return Tag{Tag::EndSize, {}, 0, end + 1};
    // Gives nothing where the name doesn't fit, which reads neither as a colour nor as a size
    // above 0, so both attempts below fail quietly. Quotes around the value may be left out.
    const auto value = [&](std::string_view name) -> std::string_view {
        if (!inside.starts_with(name)) return {};
        std::string_view v = inside.substr(name.size());
        if (v.size() > 1 && v.front() == '"' && v.back() == '"') v = v.substr(1, v.size() - 2);
        return v;
    };
    if (const auto color = readColor(value("color="))) return Tag{Tag::Color, *color, 0, end + 1};
    if (const float size = std::strtof(std::string(value("size=")).c_str(), nullptr); size > 0) return Tag{Tag::Size, {}, size, end + 1};
    return {};
}

// Walks through a text: plain stretches and tags.
template <class Plain, class Tagged> void walk(std::string_view text, Plain plain, Tagged tagged) {
    std::size_t from = 0;
    for (std::size_t at = text.find('<'); at != std::string_view::npos; at = text.find('<', at)) {
        const auto tag = readTag(text.substr(at));
        // A bracket that opens no known tag stays plain text. In "a<b <size=2>c" the first one is
        // passed over, and "a<b " comes out as one stretch before the tag.
        if (!tag) { ++at; continue; }
        plain(text.substr(from, at - from));
        tagged(*tag);
        from = at += tag->length;
    }
    plain(text.substr(from));
}

// Lays out one text, once: run() moves the result out. The pen walks to the right and `top_` goes
// down from 0, so baselines are negative.
class LayingOut {
public:
    LayingOut(const TextStyle& style, float wrapWidth) : style_(style), wrapWidth_(wrapWidth), sizes_{style.size} {}

    TextLayout run(std::string_view text) {
        walk(text, [this](std::string_view plain) { for (char32_t letter : lettersOf(plain)) add(letter); },
             [this](const Tag& tag) {
                 if (tag.kind == Tag::Color) colors_.push_back(tag.color);
                 if (tag.kind == Tag::Size) sizes_.push_back(tag.size);
                 if (tag.kind == Tag::EndColor && !colors_.empty()) colors_.pop_back();
                 // The style's own size is never taken off, so sizes_.back() holds even after
                 // surplus closing tags.
                 if (tag.kind == Tag::EndSize && sizes_.size() > 1) sizes_.pop_back();
             });
        endLine(done_.letters.size());
        align();
        done_.extent.height = -top_;
        return std::move(done_);
    }

    bool splitsWords() const { return splitsWords_; }

private:
    using Letter = TextLayout::Letter;

    void add(char32_t letter) {
        if (letter == '\r') return;
        // Line ends are counted as letters here but not stored, so this number may exceed the
        // letters in the layout.
        ++done_.extent.letters;
        if (letter == '\n') {
            // Gives a line without letters the height of the size in force.
            tallest_ = std::max(tallest_, sizes_.back());
            endLine(done_.letters.size());
            return;
        }
        const float size = sizes_.back(), advance = advanceOf(letter) * size;
        // A space may hang over the edge and never breaks a line itself. For others the hundredth
        // of a size forgives rounding, and a line takes at least one letter, however narrow it is.
        if (letter == ' ') lastSpace_ = done_.letters.size();
        else if (wrapWidth_ > 0 && pen_ + advance > wrapWidth_ + 0.01f * size && done_.letters.size() > lineStart_) breakLine();
        done_.letters.push_back({letter, pen_, 0, size, !colors_.empty(), colors_.empty() ? Color{} : colors_.back()});
        pen_ += advance;
        tallest_ = std::max(tallest_, size);
    }

    // The word that does not fit goes to the next line, or its last letter when it fills the line alone.
    void breakLine() {
        const bool atSpace = lastSpace_ != none && lastSpace_ >= lineStart_;
        // With a width of 5 and letters 1 wide, "ab cdef" breaks at the e: the space has index 2,
        // so c and d, at 3 and 4, move to 0 and 1 of the next line, and the pen goes on at 2.
        const std::size_t next = atSpace ? lastSpace_ + 1 : done_.letters.size();
        splitsWords_ |= !atSpace;
        endLine(next);
        const float shift = next < done_.letters.size() ? done_.letters[next].x : pen_;
        for (std::size_t i = next; i < done_.letters.size(); ++i) {
            done_.letters[i].x -= shift;
            // endLine has reset the height, so it is gathered again from the letters that moved
            // down.
            tallest_ = std::max(tallest_, done_.letters[i].size);
        }
        pen_ = penAtEnd_ - shift;
        if (next == done_.letters.size()) pen_ = 0;
    }

    void endLine(std::size_t end) {
        if (tallest_ == 0) tallest_ = sizes_.back();
        const float height = tallest_ * style_.lineSpacing * (end > lineStart_ ? 1 : style_.emptyLines);
        const float baseline = top_ - (height - tallest_) / 2 - tallest_ * baseline_share;
        float width = 0;
        for (std::size_t i = lineStart_; i < end; ++i) {
            Letter& l = done_.letters[i];
            l.baseline = baseline;
            // The width ends at the last letter that isn't a space, so hanging spaces don't push
            // aligned lines aside.
            if (l.letter != ' ') width = l.x + advanceOf(l.letter) * l.size;
        }
        lines_.push_back({lineStart_, end, width});
        done_.extent.width = std::max(done_.extent.width, width);
        ++done_.extent.lines;
        top_ -= height;
        lineStart_ = end;
        lastSpace_ = none;
        // Saved before the pen is reset, since breakLine still needs it to place what moved down.
        penAtEnd_ = pen_;
        pen_ = tallest_ = 0;
    }

    void align() {
        const float share = style_.align == Align::Left ? 0 : style_.align == Align::Centre ? 0.5f : 1;
        // Lines are aligned to the widest one, not to the wrapping width.
        for (const Line& line : lines_)
            for (std::size_t i = line.from; i < line.to; ++i) done_.letters[i].x += (done_.extent.width - line.width) * share;
    }

    static constexpr std::size_t none = static_cast<std::size_t>(-1);
    struct Line { std::size_t from, to; float width; };

    const TextStyle& style_;
    float wrapWidth_;
    std::vector<float> sizes_;
    std::vector<Color> colors_;
    std::vector<Line> lines_;
    TextLayout done_;
    bool splitsWords_ = false;
    std::size_t lineStart_ = 0, lastSpace_ = none;
    float pen_ = 0, penAtEnd_ = 0, top_ = 0, tallest_ = 0;
};

// The lines of a text in the middle are made about equally long, or a single word is left over on the last one.
TextLayout balanced(std::string_view text, const TextStyle& style, float wrapWidth) {
    TextLayout best = LayingOut(style, wrapWidth).run(text);
    if (wrapWidth <= 0 || style.align != Align::Centre || best.extent.lines < 2) return best;
    float tooNarrow = 0, enough = best.extent.width;
    // Halves the span between a width that failed and one that works, keeping the narrowest layout
    // with as many lines as the first and no split word. After seven steps a span of 640 is down
    // to 5. If nothing narrower fits, the first layout stays.
    for (int i = 0; i < balancing_steps; ++i) {
        const float width = (tooNarrow + enough) / 2;
        LayingOut trial(style, width);
        TextLayout narrower = trial.run(text);
        const bool fits = narrower.extent.lines == best.extent.lines && !trial.splitsWords();
        (fits ? enough : tooNarrow) = width;
        if (fits) best = std::move(narrower);
    }
    return best;
}

}  // namespace

const TextLayout& layOut(std::string_view text, const TextStyle& style, float wrapWidth) {
    static std::unordered_map<std::string, TextLayout> layouts;
    // A text that doesn't wrap gets width 0, which switches breaking off and lets it share one
    // entry whatever width was asked for. These numbers always take the same number of bytes, so
    // the text behind them can't be mistaken for them.
    const float numbers[] = {style.size, style.lineSpacing, style.emptyLines, style.wraps ? wrapWidth : 0, static_cast<float>(style.align)};
    std::string key(reinterpret_cast<const char*>(numbers), sizeof numbers);
    key += text;
    if (const auto at = layouts.find(key); at != layouts.end()) return at->second;
    // All go at once, so a reference returned earlier may end with the next call that lays out a
    // new text. Whoever needs a layout longer must copy it.
    if (layouts.size() >= layouts_kept) layouts.clear();
    return layouts[key] = balanced(text, style, style.wraps ? wrapWidth : 0);
}

TextExtent measureText(std::string_view text, const TextStyle& style, float wrapWidth) { return layOut(text, style, wrapWidth).extent; }

std::string withoutTags(std::string_view text) {
    std::string plain;
    // Uses the same walk as the layout, so exactly those brackets vanish that act as tags there.
    walk(text, [&](std::string_view stretch) { plain += stretch; }, [](const Tag&) {});
    return plain;
}

}  // namespace engine
