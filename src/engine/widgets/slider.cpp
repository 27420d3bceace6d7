/*
 * Turns a finger's place along a groove into a value between two ends and draws groove, filling
 * and knob. Presses and moves go through follow() to setValue(), which reports a change only if
 * the held value is a new one; setValueSilently() holds it the same way without reporting.
 */
#include "engine/widgets/controls.h"
#include "engine/widgets/skin.h"

namespace engine {

namespace {
constexpr float groove_height = 12, knob_radius = 15;
}

float Slider::held(float value) const {
    // Written as a negation so that a value that is no number also ends up at from.
    if (!(value >= from)) return from;
    return wholeNumbers ? std::round(std::min(value, to)) : std::min(value, to);
}

void Slider::setValue(float value) {
    // Compared after holding, so a finger pulled on past the end doesn't report again and again.
    if (held(value) == this->value()) return;
    value_ = held(value);
    onChange.invoke();
}

void Slider::setValueSilently(float value) { value_ = held(value); }

bool Slider::pointerPressed(const PointerEvent& event) {
    if (interactable) follow(event.position);
    return interactable;
}

void Slider::pointerMoved(const PointerEvent& event) {
    if (interactable && isWorking()) follow(event.position);
}

void Slider::follow(Vec2 pointer) {
    // The knob's centre stops one radius short of both ends. In a box 230 wide the way is 200, and
    // a finger 65 from the left gives (65 - 15) / 200 = 0.25.
    const Rect way = box().grown(-knob_radius);
    if (way.width <= 0) return;
    const float share = (widget().fromInterface(pointer).x - way.left) / way.width;
    setValue(lerp(from, to, std::clamp(share, 0.f, 1.f)));
}

void Slider::paint(Painter& painter, Color tint) const {
    const Rect whole = box();
    // Equal ends would divide by 0; the knob then rests at the left.
    const float share = to > from ? (value() - from) / (to - from) : 0;
    const Rect groove{whole.left, whole.centre().y - groove_height / 2, whole.width, groove_height};
    const float knob = lerp(whole.left + knob_radius, whole.right() - knob_radius, share);
    painter.rect(groove, skin::ink.withAlpha(skin::groove_opacity) * tint, groove_height / 2);
    const Rect filled = Rect{groove.left, groove.bottom, knob - groove.left, groove.height}.grown(-skin::groove_edge);
    painter.rect(filled, skin::chosen * tint, filled.height / 2);
    painter.disc({knob, groove.centre().y}, knob_radius + edgeWidth() - 2, skin::ink * tint);
    painter.disc({knob, groove.centre().y}, knob_radius + edgeWidth() - 2 - skin::ring_width, skin::ring.withAlpha(1) * tint);
}

}  // namespace engine
