#include "engine/core/time.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/hands_private.h"

#include <algorithm>

namespace engine {

namespace {
constexpr Color tint_of_the_unusable{0.55f, 0.55f, 0.55f, 0.7f};
constexpr float most_growth = 6;   // pixels: under the mouse a broad row would jump, and be cut off by its list

// By a window that has opened since the finger went down: whoever has two on the screen would act below the question that he has just
// been asked.
bool isCoveredAt(Vec2 point, const Object& object) {
    const Object* top = Hands::topmostAt(point);
    return top && top->getUpward<Canvas>() != object.getUpward<Canvas>();
}
}

Color Control::tint() const { return interactable ? Color{} : tint_of_the_unusable; }

bool Control::isPointedAt() const { return interactable && Hands::pointedAt == this; }

bool Button::isPressed() const { return Hands::holds(*this); }

void Button::rest(double seconds) { restsUntil_ = Time::real() + seconds; }

void Button::onActivate() {
    if (restsAtFirst > 0) rest(restsAtFirst);
}

bool Button::isResting() const { return Time::real() < restsUntil_; }

Color Button::tint() const {
    if (isPressed()) return pressedTint;
    return isResting() ? tint_of_the_unusable : Control::tint();
}

float Button::scale() const {
    if (isPressed()) return pressedScale;
    if (!isPointedAt()) return 1;
    return std::min(pointedAtScale, 1 + most_growth / std::max(1.f, widget().width()));
}

void Button::click() {
    if (!isWorking() || !interactable || isResting()) return;
    onPress.invoke();
    onRelease.invoke();
    onClick.invoke();
}

bool Button::pointerPressed(const PointerEvent&) {
    if (!interactable || isResting()) return false;
    placeWhenPressed_ = widget().centre();
    onPress.invoke();
    return true;
}

// The release always comes, or a held attack would never end. A click is one only where the player still sees the button; when another
// one has appeared beside it and moved it away from under his finger, he has tapped it all the same.
void Button::pointerReleased(const PointerEvent& event) {
    const Ref<Button> self = this;
    const Vec2 moved = widget().centre() - placeWhenPressed_;
    const Vec2 place = widget().contains(event.position) ? event.position : event.position + moved;
    const bool isSeen = widget().contains(place) && !isCoveredAt(place, object());
    const bool clicked = !event.cancelled && isWorking() && interactable && isSeen;
    onRelease.invoke();
    if (self && clicked) onClick.invoke();
}

}  // namespace engine
