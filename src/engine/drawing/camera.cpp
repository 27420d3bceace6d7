/*
 * Moves cameras after their targets and shifts backgrounds against them. Active cameras and
 * backgrounds are listed in the current Stage, and the camera activated last is the main one. Each
 * advance starts from the steady position, follows the target, keeps to the border and adds the
 * shaking on top, so the shaking never builds up. Parallax likewise remembers the shift it has
 * applied and moves its object by the difference alone.
 */
#include "engine/drawing/camera.h"

#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "engine/drawing/stage_private.h"

namespace engine {

namespace {

constexpr float usual_shape = 16.f / 9;   // of a view
constexpr float left_after_damping = 0.01f;   // of the way, once the damping's seconds have passed
constexpr float noise_reach = 0.3f;           // of the strength, in units of the world

// Smooth chance: the same for the same time, between -1 and 1.
float noise(float time, std::uint32_t line) {
    const auto value = [line](float at) {
        std::uint32_t h = static_cast<std::uint32_t>(static_cast<std::int64_t>(at)) * 0x9E3779B1u + line * 0x85EBCA77u;
        h = (h ^ h >> 15) * 0x2C1B3C6Du;
        h = (h ^ h >> 12) * 0x297A2D39u;
        // The upper 24 bits fit a float exactly: 0 to 16777215, divided by 8388608, less 1, gives
        // -1 to just under 1.
        return static_cast<float>(h >> 8) / static_cast<float>(1 << 23) - 1;
    };
    const float whole = std::floor(time), part = time - whole;
    return lerp(value(whole), value(whole + 1), part * part * (3 - 2 * part));
}

}  // namespace

void Camera::onActivate() {
    addOnce(Stage::current().cameras, this);
    steady_ = shaken_ = position().xy();
    jumps_ = true;
}
void Camera::onDeactivate() { std::erase(Stage::current().cameras, this); }
Camera::~Camera() { std::erase(Stage::current().cameras, this); }

Ref<Camera> Camera::main() {
    const auto& all = Stage::current().cameras;
    return all.empty() ? nullptr : Ref<Camera>(all.back());
}

void Camera::follow(Ref<Object> newTarget) {
    target = newTarget;
    jumps_ = true;
}

Rect Camera::view() const { return Rect::around(position().xy(), interfaceSize() * (2 * size / interface_reference.y)); }
bool Camera::sees(Rect box) const { return meet(box, view()); }
Vec2 Camera::worldToScreen(Vec2 point) const { return (point - position().xy()) * (interface_reference.y / (2 * size)); }

// Where the camera must stand for the target to appear at targetOnScreen, whose y counts from the
// top. With x at 0.25, it stands a quarter of the view to the right of the target.
Vec2 Camera::wanted() const {
    const Vec2 seen = view().size();
    return target->position().xy() - Vec2{(targetOnScreen.x - 0.5f) * seen.x, (0.5f - targetOnScreen.y) * seen.y};
}

void Camera::advance(float seconds) {
    const bool isResized = std::exchange(window_, interfaceSize()) != interfaceSize();
    if (seconds <= 0 && !jumps_ && !isResized) return;
    const Vec2 found = position().xy();
    if (found != shaken_) steady_ = found;   // somebody else has moved it
    if (moves && follows && target) {
        const Vec2 goal = wanted();
        // What is left shrinks by a power of the time, so the frame rate doesn't matter: with a
        // damping of 2 seconds, a tenth remains after 1 second and a hundredth after 2.
        const auto nearer = [&](float from, float to, float damping) {
            return jumps_ || damping <= 0 ? to : to + (from - to) * std::pow(left_after_damping, seconds / damping);
        };
        steady_ = {nearer(steady_.x, goal.x, damping.x), nearer(steady_.y, goal.y, damping.y)};
        jumps_ = false;
    }
    // Before the shaking, which may therefore reach past the border.
    if (moves && bordered && border) steady_ = insideBorder(steady_);

    shaken_ = steady_;
    if (moves && shakes && noiseStrength > 0) {
        noiseTime_ += seconds * noiseFrequency;
        shaken_ += Vec2{noise(noiseTime_, 1), noise(noiseTime_, 2)} * (noiseStrength * noise_reach);
    }
    if (shaken_ != found) object().setPosition(shaken_);
    // Read back because the next advance compares exactly; a rounded value would look like a move
    // by somebody else.
    shaken_ = position().xy();   // as the object keeps it
}

void Parallax::onActivate() { addOnce(Stage::current().backgrounds, this); }
void Parallax::onDeactivate() { std::erase(Stage::current().backgrounds, this); }
Parallax::~Parallax() { std::erase(Stage::current().backgrounds, this); }

void Parallax::shift(const Camera& camera) {
    // What hangs on the camera moves along with it already.
    const float carried = object().isBelow(camera.object()) ? 1 : 0;
    const Vec2 passed = camera.position().xy() - centre;
    const Rect view = camera.view();
    // Half the height beyond the usual shape: a view of 16 by 10 has 1 too much, which makes 0.5
    // at each edge.
    const float higher = std::max(0.f, view.height - view.width / usual_shape) / 2;
    const float gone = edge < 0 ? std::max(higher, camera.belowBorder()) : higher;
    const Vec2 wanted{passed.x * (distance.x - carried), passed.y * (distance.y - carried) + edge * gone};
    if (wanted == shifted_) return;
    object().setPosition(position().xy() + wanted - shifted_);
    shifted_ = wanted;
}

}  // namespace engine
