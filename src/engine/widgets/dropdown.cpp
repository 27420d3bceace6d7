/*
 * Lets the player pick one option from a list that folds out beside its field. Releasing the
 * pointer over the field puts the dropdown into Hands::openList, a single slot, so two lists are
 * never open together. Hands then passes the next press to choose, which closes the list and sets
 * the value. Hit-testing and painting share listBox and rowHeight, so the row that is pressed is
 * the row that is seen.
 */
#include "engine/widgets/hands_private.h"
#include "engine/widgets/skin.h"

namespace engine {

namespace {
constexpr float margin = 14;   // of the texts
constexpr float gap = 4;       // between the field and its list
}

void Dropdown::setValue(int index) {
    const int before = value();
    setValueSilently(index);
    if (value() != before) onChange.invoke();
}

// Without options the upper bound becomes 0 instead of -1, since std::clamp needs bounds in the
// right order.
void Dropdown::setValueSilently(int index) { value_ = std::clamp(index, 0, std::max(0, static_cast<int>(options.size()) - 1)); }

bool Dropdown::isOpen() const { return Hands::openList == this; }

void Dropdown::open() {
    if (isWorking() && interactable && !options.empty()) Hands::openList = this;
}

void Dropdown::close() {
    if (isOpen()) Hands::openList = nullptr;
}

void Dropdown::onDeactivate() { close(); }

void Dropdown::pointerReleased(const PointerEvent& event) {
    if (!event.cancelled && widget().contains(event.position)) open();
}

void Dropdown::choose(Vec2 pointer) {
    const int option = optionAt(pointer);
    // Closed before the value is set, so a handler of onChange finds the list shut and may open it
    // again.
    close();
    if (option >= 0) setValue(option);
}

// As high as the field, unless so many options would not fit on the screen.
float Dropdown::rowHeight() const {
    const float count = static_cast<float>(std::max<std::size_t>(1, options.size()));
    // On a screen 720 high, 20 options get (720 - 8) / 20 = 35.6 each, even if the field is 40
    // high.
    return std::min(box().height, (interfaceSize().y - 2 * gap) / count);
}

// Below the field; above it where the screen ends too soon; in between when it is long.
Rect Dropdown::listBox() const {
    const Rect own = box();
    const float height = rowHeight() * static_cast<float>(options.size());
    const float screen_bottom = -interfaceSize().y / 2 + gap, screen_top = interfaceSize().y / 2 - gap;
    const float field_bottom = widget().toInterface({own.left, own.bottom}).y, field_top = widget().toInterface({own.left, own.top()}).y;
    // Screen 720 high, field from -300 to -260, five rows of 40: below it the list would end at
    // -504, past the limit of -356, so it starts at -256, above the field. With 17 rows it starts
    // at 356 - 680 = -324 and overlaps the field.
    float bottom = field_bottom - gap - height;
    if (bottom < screen_bottom) bottom = std::min(field_top + gap, screen_top - height);
    return {own.left, own.bottom + bottom - field_bottom, own.width, height};
}

int Dropdown::optionAt(Vec2 pointer) const {
    const Rect list = listBox();
    const Vec2 point = widget().fromInterface(pointer);
    if (!list.contains(point)) return -1;
    // A point exactly on the lower edge of five rows of 40 gives 200 / 40 = 5, which is held to
    // the last index, 4.
    return std::min(static_cast<int>((list.top() - point.y) / rowHeight()), static_cast<int>(options.size()) - 1);
}

void Dropdown::paint(Painter& painter, Color tint) const {
    const Rect whole = box();
    painter.rect(whole, skin::ink.withAlpha(skin::groove_opacity) * tint, 10);
    painter.frame(whole, skin::ring * tint, edgeWidth(), 10);
    const Vec2 arrow{whole.right() - margin - 8, whole.centre().y - 3};
    painter.line(arrow + Vec2{-7, 7}, arrow, 3, skin::ring * tint);
    painter.line(arrow, arrow + Vec2{7, 7}, 3, skin::ring * tint);
    if (options.empty()) return;
    const Rect words{whole.left + margin, whole.bottom, whole.width - 2 * margin - 24, whole.height};
    // initialValue comes unchecked from the data, and the options may have become fewer since the
    // value was set, so the index is held here again.
    painter.text(options[static_cast<std::size_t>(std::clamp(value(), 0, static_cast<int>(options.size()) - 1))], words,
                 {.size = fontSize, .color = skin::letters * tint, .verticalAlign = VerticalAlign::Middle, .wraps = false, .shrinks = true});
}

void Dropdown::paintList(Painter& painter) const {
    const Rect list = listBox();
    const float row = rowHeight();
    painter.rect(list, skin::ink, 10);
    for (std::size_t i = 0; i < options.size(); ++i) {
        const Rect line{list.left, list.top() - row * static_cast<float>(i + 1), list.width, row};
        const bool isChosen = static_cast<int>(i) == value();
        if (isChosen) painter.rect(line.grown(-4), skin::chosen.withAlpha(0.35f), 7);
        painter.text(options[i], {line.left + margin, line.bottom, line.width - 2 * margin, line.height},
                     {.size = std::min(fontSize, row * 0.7f), .color = skin::letters, .verticalAlign = VerticalAlign::Middle, .wraps = false, .shrinks = true});
    }
    painter.frame(list, skin::ring, 2, 10);
}

}  // namespace engine
