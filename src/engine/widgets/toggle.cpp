/*
 * Keeps an on/off value, flips it when a finger lifts over the widget, and shows it through a mark
 * object or else a drawn switch. setValue() goes through setValueSilently(), so the mark follows
 * either way, and onChange comes last, when value and mark are already new.
 */
#include "engine/widgets/controls.h"
#include "engine/widgets/skin.h"

namespace engine {

void Toggle::setValue(bool value) {
    if (value == this->value()) return;
    setValueSilently(value);
    onChange.invoke();
}

void Toggle::setValueSilently(bool value) {
    value_ = value;
    if (mark) mark->setOn(value);
}

void Toggle::onActivate() {
    // The mark may have been left in another state, so it is matched to the value on activation.
    if (mark) mark->setOn(value());
}

void Toggle::pointerReleased(const PointerEvent& event) {
    // Sliding off the widget before lifting leaves the value alone.
    if (!event.cancelled && isWorking() && interactable && widget().contains(event.position)) setValue(!value());
}

// A switch at the right end of its widget, so that a label beside it can be tapped as well.
void Toggle::paint(Painter& painter, Color tint) const {
    if (mark) return;
    const Rect whole = box();
    // A widget 50 high and 200 wide gets a switch of 32 by 60.8.
    const float height = std::min(whole.height, 32.f), width = std::min(whole.width, height * 1.9f), radius = height / 2;
    const Rect groove{whole.right() - width, whole.centre().y - radius, width, height};
    const Color back = value() ? skin::chosen : skin::ink.withAlpha(skin::groove_opacity);
    painter.rect(groove, back * tint, radius);
    painter.frame(groove, skin::ring * tint, edgeWidth(), radius);
    const float x = value() ? groove.right() - radius : groove.left + radius;
    painter.disc({x, groove.centre().y}, radius - 5, skin::ring.withAlpha(1) * tint);
}

}  // namespace engine
