// Things of a scene that turn by themselves or go along with another.
#include "engine/core/object.h"
#include "engine/core/time.h"
#include "engine/numbers/random.h"
#include "ui/scene/scene_behaviours.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int shortest_whim = 6, longest_whim = 11;   // seconds at one speed
constexpr float slowing = 0.48f;                      // degrees a second, each second

Routine changeSpeed(SelfRot& thing) {
    while (true) {
        // The wait comes before the draw, so the Speed that was set beforehand is used first.
        co_await seconds(Random::whole(shortest_whim, longest_whim));
        thing.Speed = Random::real(thing.RR_MIMSpeed, thing.RR_MaxSpeed);
    }
}

Routine follow(FollowThisGameObject& thing, Ref<Object> target, float duration) {
    // Second 0 counts too: a duration of 3 places the object four times, at 0, 1, 2 and 3. A
    // negative one places it never, and a target that is gone ends the loop.
    for (int second = 0; target && static_cast<float>(second) <= duration; ++second) {
        thing.object().setPosition(target->position());
        co_await seconds(1);
    }
}

}  // namespace

void SelfRot::onActivate() {
    if (RandomRot) changeSpeed(*this);
}

void SelfRot::onFrame() {
    Object& turned = Parent && object().parent() ? *object().parent() : object();
    // Slows the size of the speed and then gives the sign back: -10 becomes -9.76 after half a
    // second. Stopping at 0 keeps it from starting to turn the other way.
    if (DegradeOverTime && zRot) Speed = std::copysign(std::max(std::abs(Speed) - slowing * Time::delta(), 0.f), Speed);
    const float step = Speed * Time::delta();
    turned.setLocalRotation(turned.localRotation() + (zRot ? Vec3{0, 0, step} : Vec3{0, step, 0}));
}

void FollowThisGameObject::StartFollow(Ref<Object> Target, float Duration) { follow(*this, Target, Duration); }
