/*
 * Edits one line of text with a caret, an optional mark over the whole text, and support for
 * letters still being composed. Hands::focus names the field that is typed into; focus and finish
 * keep it in step with Input::expectText. Hands passes each key to handleKey and each piece of
 * text to insert, then lets handleComposing report a changed syllable. Text from setters and
 * typing goes through allowed, and the caret is a byte offset that is moved by whole letters.
 */
#include "engine/core/time.h"
#include "engine/drawing/legible.h"
#include "engine/widgets/hands_private.h"
#include "engine/widgets/skin.h"

namespace engine {

namespace {

constexpr float margin = 12;
constexpr double caret_blinks_every = 1;   // real second

// Letters are counted and stepped over whole: a Korean syllable takes three bytes.
bool isInsideLetter(char byte) { return (static_cast<unsigned char>(byte) & 0xC0) == 0x80; }

// In UTF-8 the later bytes of a letter begin with the bits 10. For one Latin letter and a Korean
// syllable, four bytes in all, stepping back from 4 passes 3 and 2 and stops at 1.
std::size_t previousLetter(const std::string& text, std::size_t at) {
    if (at == 0) return 0;
    do --at;
    while (at > 0 && isInsideLetter(text[at]));
    return at;
}
std::size_t nextLetter(const std::string& text, std::size_t at) {
    if (at >= text.size()) return text.size();
    do ++at;
    while (at < text.size() && isInsideLetter(text[at]));
    return at;
}

}  // namespace

// The limit is applied last, so characters that were filtered out don't use up maxLetters. The cut
// falls between letters, never inside one.
std::string InputField::allowed(std::string value) const {
    std::erase_if(value, [this](char byte) {
        const auto code = static_cast<unsigned char>(byte);
        return code < ' ' || code == 127 || (onlyDigits && (byte < '0' || byte > '9'));
    });
    value = legible(value);
    if (maxLetters <= 0) return value;
    std::size_t end = 0;
    for (int letters = 0; letters < maxLetters && end < value.size(); ++letters) end = nextLetter(value, end);
    value.resize(end);
    return value;
}

void InputField::setText(std::string value) {
    // A copy, since text() returns a reference to what is about to be replaced. The comparison
    // comes after filtering, so input that changes nothing in the end doesn't call onChange.
    const std::string before = text();
    setTextSilently(std::move(value));
    if (text() != before) onChange.invoke();
}

void InputField::setTextSilently(std::string value) {
    text_ = allowed(std::move(value));
    caret_ = text_->size();
}

// The unfinished syllable is put in at the caret for showing only; text() doesn't contain it until
// insert is called.
std::string InputField::shownText() const {
    std::string shown = text();
    return isFocused() ? shown.insert(std::min(caret_, shown.size()), Input::composedText()) : shown;
}

bool InputField::isFocused() const { return Hands::focus == this; }
Ref<InputField> InputField::inUse() { return Hands::typedInto; }

void InputField::focus() {
    if (!isWorking() || !interactable || isFocused()) return;
    // The other field has to finish first: its finish clears the focus and switches text input
    // off, which would undo the lines below.
    if (Hands::focus) Hands::focus->finish();
    Hands::focus = this;
    caret_ = text().size();
    marked_ = false;
    Input::expectText(true, widget().toInterface({box().left, box().bottom}));
}

void InputField::focusToReplace() {
    focus();
    // focus() refuses when the field isn't working or interactable, and then nothing may be
    // marked.
    marked_ = isFocused();
}

void InputField::finish() {
    if (!isFocused()) return;
    // Read before text input is switched off. With the focus already cleared, the syllable is
    // inserted and onChange runs before onFinish; a handler that calls finish again returns at
    // once.
    const std::string syllable = Input::composedText();   // still being put together when he clicked elsewhere
    composed_.clear();
    Hands::focus = nullptr;
    Input::expectText(false);
    if (!syllable.empty()) insert(syllable);
    onFinish.invoke();
}

// Unlike finish, this drops an unfinished syllable and calls neither onChange nor onFinish. Text
// already inserted stays.
void InputField::onDeactivate() {
    if (!isFocused()) return;
    Hands::focus = nullptr;
    Input::expectText(false);
}

bool InputField::pointerPressed(const PointerEvent& event) {
    if (!interactable) return false;
    focus();
    marked_ = false;
    // The caret goes to the nearest gap between two letters.
    const float x = widget().fromInterface(event.position).x - textBox().left;
    // The distance shrinks up to the nearest gap and grows after it, so the search stops at the
    // first growth. With gaps at 0, 10, 20 and 30 and a press at 17, the distances are 17, 7, 3
    // and 13, and the caret lands at 20. An empty text skips the loop and keeps 0.
    float nearest = std::abs(x);
    caret_ = 0;
    for (std::size_t at = nextLetter(text(), 0); at > caret_ || at < text().size(); at = nextLetter(text(), at)) {
        const float away = std::abs(x - widthUpTo(at));
        if (away > nearest) break;
        nearest = away;
        caret_ = at;
        if (at == text().size()) break;
    }
    return true;
}

void InputField::insert(std::string_view typed) {
    // A marked text counts as empty here, so the typed letters replace it. If none of them is
    // allowed, the text stays but the mark is gone.
    std::string value = std::exchange(marked_, false) ? std::string() : text();
    const std::size_t at = std::min(caret_, value.size());
    // What no longer fits is dropped from the typed text, not from the end of what stands there.
    const std::string tail = value.substr(at);
    std::string added = allowed(std::string(typed));
    // With maxLetters at 5, "abcd", the caret after "b" and "xy" typed, "abxycd" is one too long;
    // "y" is shed and "abxcd" remains. Whole letters are taken off until the joined text passes
    // unshortened.
    while (!added.empty() && allowed(value.substr(0, at) + added + tail).size() < at + added.size() + tail.size())
        added.resize(previousLetter(added, added.size()));
    if (added.empty()) return;
    text_ = value.insert(at, added);
    caret_ = at + added.size();
    onChange.invoke();
}

// onChange is called here although text() is the same: shownText() is what differs. Remembering
// the last syllable keeps this to one call per change.
void InputField::handleComposing() {
    if (composed_ == Input::composedText()) return;
    composed_ = Input::composedText();
    onChange.invoke();
}

void InputField::handleKey(Key key) {
    if (!Input::composedText().empty()) return;   // the input method is using the keys
    const std::string value = text();
    const std::size_t at = std::min(caret_, value.size());
    // Backspace at the start and Delete at the end give an empty range, which leaves the text
    // alone and calls nothing.
    const auto cut = [&](std::size_t from, std::size_t to) {
        if (from == to) return;
        text_ = value.substr(0, from) + value.substr(to);
        caret_ = from;
        onChange.invoke();
    };
    // A letter's own key comes before the letter, which takes the place of all that is marked.
    const bool deletes = key == Key::Backspace || key == Key::Delete;
    if (deletes && std::exchange(marked_, false)) return cut(0, value.size());
    switch (key) {
        case Key::Left: marked_ = false, caret_ = previousLetter(value, at); return;
        case Key::Right: marked_ = false, caret_ = nextLetter(value, at); return;
        case Key::Home: marked_ = false, caret_ = 0; return;
        case Key::End: marked_ = false, caret_ = value.size(); return;
        case Key::Backspace: return cut(previousLetter(value, at), at);
        case Key::Delete: return cut(at, nextLetter(value, at));
        case Key::Enter:
            if (value.empty() && !keepsKeys) return;   // he wants to go on, but something is to be written first
            return finish();
        case Key::Tab:
        // Leaving this way keeps what was typed; the earlier text is not brought back.
        case Key::Escape: return finish();
        default: return;
    }
}

float InputField::widthUpTo(std::size_t end) const {
    // Measured with a letter behind it, since blanks at the end of a text take no room.
    const TextStyle style{.size = fontSize, .wraps = false};
    return measureText(text().substr(0, end) + "|", style).width - measureText("|", style).width;
}

// With room for 200, a text 500 wide and the caret at 300, the text shifts left by 300 - 100 =
// 200, which puts the caret in the middle. With the caret at 500 the shift is held to 300, so the
// text's end meets the right edge. Alignment moves only a text that fits.
Rect InputField::textBox() const {
    const Rect whole = box();
    const float room = whole.width - 2 * margin, width = widthUpTo(text().size());
    float left = whole.left + margin;
    if (align == Align::Centre) left += std::max(0.f, room - width) / 2;
    if (align == Align::Right) left += std::max(0.f, room - width);
    // A text longer than the field shows the part around the caret.
    if (isFocused() && width > room) left -= std::clamp(widthUpTo(caret_) - room / 2, 0.f, width - room);
    return {left, whole.bottom, std::max(room, width + 1), whole.height};
}

void InputField::paint(Painter& painter, Color tint) const {
    const Rect whole = box();
    painter.rect(whole, skin::ink.withAlpha(skin::groove_opacity) * tint, 10);
    painter.frame(whole, (isFocused() ? skin::chosen : skin::ring) * tint, edgeWidth(), 10);

    const Painter::Within inside(painter, whole.grown(-4));
    TextStyle style{.size = fontSize, .color = skin::letters * tint, .verticalAlign = VerticalAlign::Middle, .wraps = false};
    const Rect words = textBox();
    if (!isFocused()) {
        if (text().empty()) {
            style.color = skin::faint * tint;
            style.align = align;
            return painter.text(hint, whole.grown(-margin), style);
        }
        return painter.text(text(), words, style);
    }
    const std::string composed = Input::composedText();
    const std::size_t at = std::min(caret_, text().size());
    if (marked_) painter.rect({words.left - 3, whole.centre().y - fontSize * 0.65f, widthUpTo(text().size()) + 6, fontSize * 1.3f}, skin::chosen.withAlpha(0.5f), 4);
    painter.text(shownText(), words, style);
    // shownText() inserts the unfinished syllable at this same offset, so x is both its left edge
    // and the caret's place.
    const float x = words.left + widthUpTo(at), bottom = whole.centre().y - fontSize * 0.6f, height = fontSize * 1.2f;
    // While a syllable is being composed, a line under it stands in for the caret. Otherwise the
    // caret shows for the first half of each real second.
    if (!composed.empty()) {
        const float width = measureText(composed, style).width;
        painter.rect({x, bottom, width, 2}, skin::chosen);
    } else if (std::fmod(Time::real(), caret_blinks_every) < caret_blinks_every / 2) painter.rect({x, bottom, 2, height}, skin::letters);
}

}  // namespace engine
