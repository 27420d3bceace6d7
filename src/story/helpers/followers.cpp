/*
 * Moves bar fills, rotating parts and a background colour after their targets in small timed
 * steps, by loops that sleep between steps. A bar or a background starts its loop when it is
 * activated; its handle is kept so that the old loop is stopped before a new one begins. The gun's
 * loop lasts while its behaviour is on, the camera's while the player is in the trigger. Both of
 * these go through aimPoint and angleTo, which turn a world position into a rotation in degrees.
 */
#include "story/helpers/followers.h"

#include "engine/drawing/sprite_renderer.h"
#include "engine/widgets/picture.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/physics/collider.h"
#include "unit/actor/unit.h"
#include "unit/life/units_in_play.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

constexpr double seconds_per_step = 0.016;
// With the usual step a picture needs 1 / 0.005 = 200 steps from empty to full, nominally 200 *
// 0.016 = 3.2 seconds.
constexpr float usual_step = 0.005f, close_enough = 0.001f;
constexpr float share_of_gap = 0.02f, slowest_step = 0.0001f;   // where the gap decides the speed
constexpr float widest_angle = 86, below_the_point = 0.05f;     // of a machine's gun

Vec2 aimPoint(const Unit& unit, bool middle) { return (middle ? unit.MidPoint->position() : unit.position()).xy(); }

// Whoever looks left is drawn mirrored, his parts as well.
float angleTo(Vec2 goal, const Object& part, bool looksRight) {
    // Swapping the subtraction turns the vector by half a circle, so a goal straight ahead gives 0
    // on either side. One to the right and one up gives 45 for who looks right; one to the left
    // and one up becomes (1, -1) and gives -45 for who looks left.
    const Vec2 way = looksRight ? goal - part.position().xy() : part.position().xy() - goal;
    return std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>;
}

bool isPlayer(const Collider& part) {
    const Ref<Unit> unit = part.get<Unit>();
    return unit && unit->isPlayer;
}

}  // namespace

void FillFollower::onActivate() {
    CR.stop();
    CR = Followf();
}

Routine FillFollower::Followf() {
    const auto wait = [this](double time) { return BEYOND_COMPREHENSIONAL_TIME ? realSeconds(time) : seconds(time); };
    // Waits once per activation, and not at all when the leading picture is already full.
    if (Start_Delay > 0 && ImageToFollow->fill() < 1) co_await wait(Start_Delay);
    while (true) {
        const float gap = ImageToFollow->fill() - MyImage->fill();
        // A gap of 0.5 at multiplier 1 gives 0.5 * 0.02 = 0.01 per step. The lower limit keeps the
        // last stretch from slowing down without end. Direct_Speed is overwritten here, so a value
        // set beforehand has no effect in this mode.
        if (FollowWithDiff) Direct_Speed = std::max(slowest_step, gap * share_of_gap * DirectSpeedMult_WithFollowDiff);
        const float step = Direct_Speed == 0 ? usual_step : Direct_Speed;
        // A gap in the other direction fails this test too, so the follower jumps at once: with
        // Reverse off, a leader that drops from 0.8 to 0.3 is simply copied. A step that
        // overshoots the goal is put right the same way in the next round.
        if ((Reverse ? -gap : gap) > close_enough) MyImage->setFill(MyImage->fill() + (Reverse ? -step : step));
        else FillRightNow();
        co_await wait(seconds_per_step);
    }
}

void FillFollower::FillRightNow() { MyImage->setFill(ImageToFollow->fill()); }

// --- what turns to somebody

void WarbotHeading::onActivate() { LookAtCurrentTargetLoop(); }

Routine WarbotHeading::LookAtCurrentTargetLoop() {
    while (isOn()) {
        LookAtCurrentTarget();
        co_await seconds(Delay);
    }
}

// What lies behind or above him makes the whole machine turn.
void WarbotHeading::LookAtCurrentTarget() {
    if (MyMaster->MyAnimator->speed == 0) return;   // frozen
    CurrentTarget = MyMaster->Current_Target;
    if (!CurrentTarget) return;
    const Vec2 goal = aimPoint(*CurrentTarget, LookMid) - Vec2{0, below_the_point};
    const float angle = angleTo(goal, *LookAtter, MyMaster->LookingRight);
    // Beyond 86 degrees the gun keeps its rotation and the unit may turn round instead; the gun is
    // aimed in a later pass. Looking right with the target level on the left gives nearly 180, so
    // he turns left, and the next angle is close to 0.
    if (std::abs(angle) <= widest_angle) return LookAtter->setRotation(angle);
    const float way = CurrentTarget->position().x - MyMaster->position().x;
    if (way > 0 && !MyMaster->LookingRight) MyMaster->LookAt("RIGHT");
    else if (way < 0 && MyMaster->LookingRight) MyMaster->LookAt("LEFT");
}

void SecurityCamLookAtPlayer::onTriggerEnter(Ref<Collider> other) {
    // The player test comes first, or any other collider would set the flag and keep the player's
    // entry from starting the loop.
    if (!isPlayer(*other) || std::exchange(Activated, true)) return;
    LookAtPlayerLoop();
}

void SecurityCamLookAtPlayer::onTriggerLeave(Ref<Collider> other) {
    if (isPlayer(*other)) Activated = false;
}

Routine SecurityCamLookAtPlayer::LookAtPlayerLoop() {
    while (Activated) {
        LookAtCurrentTarget();
        co_await seconds(Delay);
    }
}

void SecurityCamLookAtPlayer::LookAtCurrentTarget() {
    // A camera without a master counts as looking right, so its angle is not mirrored.
    LookAtter->setRotation(angleTo(aimPoint(*thePlayer(), LookMid), *LookAtter, !MyMaster || MyMaster->LookingRight));
}

// --- colours

void BG_Color_Follower::onActivate() {
    ColorFollowerLoopf.stop();
    ColorFollowerLoopf = ColorFollowerLoop();
}

Routine BG_Color_Follower::ColorFollowerLoop() {
    while (true) {
        // The wait comes before the copy, so the old colour stays for one whole interval after
        // activation.
        co_await seconds(Interval_);
        Mine->color = Target->color;
    }
}
