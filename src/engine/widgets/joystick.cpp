/*
 * Turns a finger's place on a disc into a direction no longer than 1 and draws the knob there.
 * Press and drag both end in setAxis(), which keeps the stick within the unit circle. Dead zone
 * and snapping are applied only when axis() is read, so paint() shows the stick as it really
 * stands.
 */
#include "engine/widgets/controls.h"
#include "engine/widgets/skin.h"

namespace engine {

namespace {
constexpr float knob_share = 0.43f;   // of the disc's radius
}

Vec2 Joystick::axis() const {
    if (stick_.length() <= deadZone) return {};
    // With both snaps on and a deadZone of 0.2, a stick at (0.5, -0.1) reads as (1, 0).
    const auto snapped = [this](float value) { return std::abs(value) <= deadZone ? 0.f : value < 0 ? -1.f : 1.f; };
    return {snapX ? snapped(stick_.x) : stick_.x, snapY ? snapped(stick_.y) : stick_.y};
}

void Joystick::setAxis(Vec2 axis) {
    const float length = axis.length();
    stick_ = length > 1 ? axis / length : axis;
}

void Joystick::release() { stick_ = {}; }

// How far the finger has to go for a full push: where the knob touches the ring.
float Joystick::reach() const { return std::max(1.f, std::min(box().width, box().height) / 2 * (1 - knob_share * 0.6f)); }

void Joystick::drag(const PointerEvent& event) {
    if (isWorking()) setAxis((widget().fromInterface(event.position) - box().centre()) / reach());
}

bool Joystick::pointerPressed(const PointerEvent& event) {
    drag(event);
    return true;
}

void Joystick::paint(Painter& painter, Color tint) const {
    const Vec2 centre = box().centre();
    const float radius = std::min(box().width, box().height) / 2;
    painter.disc(centre, radius, skin::ink.withAlpha(0.35f) * tint);
    painter.ring(centre, radius, skin::ring_width, skin::ring.withAlpha(0.6f) * tint);
    // At full push the knob's centre is 0.57 of the radius out, so its rim meets the disc's: 0.57
    // + 0.43 = 1.
    painter.disc(centre + stick_ * (radius * (1 - knob_share)), radius * knob_share, skin::ring.withAlpha(0.75f) * tint);
}

}  // namespace engine
