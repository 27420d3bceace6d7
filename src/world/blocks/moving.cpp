// Things that move, turn and change by themselves, or after something else.
#include "world/blocks/moving.h"

#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/core/time.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"
#include "world/environment/weather.h"

#include <cmath>
#include <numbers>
#include <utility>

namespace {

// The wind is looked up again only after a push, so a weed may keep its direction a little longer
// than this.
constexpr float seconds_with_one_wind = 10;
constexpr float smallest_weed = 0.4f;
constexpr int still_grass = 3;                   // of the four ways in which grass stands
constexpr float rustling = 0.5f;

bool blowsRight() {
    // Without a weather system, or in weather not named here, a coin decides.
    switch (WeatherSystem::instance ? WeatherSystem::instance->MyCurrentWeather : Weather::None) {
        case Weather::Windy_Left:
        case Weather::Rain_Right: return true;
        case Weather::Rain_Left: return false;
        default: return !flipCoin();
    }
}

Routine roll(Tumbleweed& weed) {
    while (true) {
        const float pause = Random::real(weed.Min_Time, weed.Max_Time);
        co_await seconds(pause);
        // With pauses of 4 seconds the sum goes 4, 8, 12: the third push still follows the old
        // wind, then the direction is chosen anew and the count starts from 0.
        weed.TimeStack += pause;
        // RIGHT alone decides the side, so the sign of the random push is dropped.
        const float push = std::abs(Random::real(weed.Min_X, weed.Max_X)), lift = Random::real(weed.Min_Y, weed.Max_Y);
        if (weed.MyRB) weed.MyRB->addForce({weed.RIGHT ? push : -push, lift});
        if (weed.TimeStack <= seconds_with_one_wind) continue;
        weed.RIGHT = blowsRight();
        weed.TimeStack = 0;
    }
}

void stand(const Grass& grass) {
    // NoIdle pins the grass to the last of the ways; otherwise each is drawn by chance.
    if (grass.MyAnimator) grass.MyAnimator->setInteger("AnimInt", grass.NoIdle ? still_grass : Random::whole(0, still_grass));
}

constexpr int shortest_whim = 6, longest_whim = 11;   // seconds at one speed
// At 60 frames a second this takes 0.48 off the speed every second.
constexpr float slowing = 0.008f;                     // degrees a second, each frame

Routine changeSpeed(SelfRot& thing) {
    while (true) {
        co_await seconds(Random::whole(shortest_whim, longest_whim));
        thing.Speed = Random::real(thing.RR_MIMSpeed, thing.RR_MaxSpeed);
    }
}

// Jumps to the target once a second and does not glide. A duration of 3 gives four jumps, at 0, 1,
// 2 and 3 seconds. The target is taken by value because the routine lives on after the call.
Routine follow(FollowThisGameObject& thing, Ref<Object> target, float duration) {
    for (int second = 0; target && static_cast<float>(second) <= duration; ++second) {
        thing.object().setPosition(target->position());
        co_await seconds(1);
    }
}

constexpr float widest_angle = 86, below_the_point = 0.05f;     // of a machine's gun

Vec2 aimPoint(const Unit& unit, bool middle) { return (middle ? unit.MidPoint->position() : unit.position()).xy(); }

// Whoever looks left is drawn mirrored, his parts as well.
float angleTo(Vec2 goal, const Object& part, bool looksRight) {
    // Turned round for who looks left, so that 0 is straight ahead for both: a gun at 5 and a goal
    // at 3 give a way of 2 and an angle of 0.
    const Vec2 way = looksRight ? goal - part.position().xy() : part.position().xy() - goal;
    return std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>;
}

bool isPlayer(const Collider& part) {
    const Ref<Unit> unit = part.get<Unit>();
    return unit && unit->isPlayer;
}

}  // namespace

void Tumbleweed::onActivate() {
    roll(*this);
    RIGHT = blowsRight();
    if (SR && !RandColors.empty()) SR->color = Random::pick(RandColors);
    // Without a largest size the weed keeps the one from its template.
    if (MaxSize <= 0) return;
    const float size = Random::real(smallest_weed, MaxSize);
    object().setLocalScale({size, size, 0});
}

void Tumbleweed::RandomizeSprite() {
    if (SR && !RandImage.empty()) SR->sprite = Random::pick(RandImage);
}

void Grass::onActivate() { stand(*this); }

void Grass::onTriggerEnter(Ref<Collider> other) {
    // Anybody with a unit makes it rustle; other colliders pass in silence.
    if (!unitOf(*other)) return;
    SoundManager::instance->PlayThis_Random(GrassSounds, object().position().xy(), rustling);
    if (!MyAnimator) return;
    // AE_RandomizeIdle has put the animator to rest, so it must be woken before it can sway.
    MyAnimator->setOn(true);
    MyAnimator->setInteger("OnEnterInt", Random::whole(1, 2));
}

// Once it has swayed it rests until somebody comes again.
void Grass::AE_RandomizeIdle() {
    if (MyAnimator) MyAnimator->setOn(false);
    if (flipCoin()) stand(*this);
}

void Grass::AE_OnEnterAnimDone() {
    // Back to 0, so that the animator does not take the last visitor for a new one.
    if (MyAnimator) MyAnimator->setInteger("OnEnterInt", 0);
}

void SelfRot::onActivate() {
    if (RandomRot) changeSpeed(*this);
}

void SelfRot::onFrame() {
    // Without a parent it turns itself, even if Parent is set.
    Object& turned = Parent && object().parent() ? *object().parent() : object();
    // Takes the step off in the direction of the turn, so both ways slow down: 5 becomes 4.992, -5
    // becomes -4.992.
    if (DegradeOverTime && zRot && Speed != 0) Speed -= std::copysign(slowing, Speed);
    const float step = Speed * Time::delta();
    turned.setLocalRotation(turned.localRotation() + (zRot ? Vec3{0, 0, step} : Vec3{0, step, 0}));
}

// It rests until something switches it on, and rests again whenever its object comes back.
void OnCamMoveRotZ::onActivate() {
    // Switching itself off here calls onDeactivate while the object is still active, which sets
    // Woken. The next time it is switched on it therefore stays on.
    if (!Woken) setOn(false);
}

// If the whole object went away this is false, and the script rests again when it returns.
void OnCamMoveRotZ::onDeactivate() { Woken = object().isActive(); }

void OnCamMoveRotZ::onFrame() {
    if (!GameManager::instance) return;
    const CameraManager& camera = *CameraManager::instance;
    const Vec3 player = thePlayer()->position();
    // Turns only while the player is at least 1 away from both corners of the view.
    if (player.x - camera.LeftCorner >= 1 && camera.RightCorner - player.x >= 1) {
        // It rolls against the player's walk at a fixed speed: from x 4 to 5 the way is -1, and
        // with Speed 90 a frame of 0.02 seconds turns it by -1.8 degrees.
        const float way = player.x < SavedPos.x ? 1 : player.x > SavedPos.x ? -1 : 0;
        object().setRotation(object().rotation() + way * Speed * Time::delta());
        MySR->setOn(!GameManager::instance->PlayerIsTalking);
    }
    // Kept up to date near the corners too, so the way always comes from the last frame alone.
    SavedPos = player;
}

void FollowThisGameObject::StartFollow(Ref<Object> Target, float Duration) { follow(*this, Target, Duration); }

void WarbotHeading::onActivate() { LookAtCurrentTargetLoop(); }

Routine WarbotHeading::LookAtCurrentTargetLoop() {
    // Ends at the first check after the script is switched off; onActivate starts it again.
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
    // Within reach, only the gun turns and the machine stays as it is.
    if (std::abs(angle) <= widest_angle) return LookAtter->setRotation(angle);
    // Looking right, a goal at 100 degrees is out of reach. Once the machine looks left the same
    // goal lies at about -80, and the next look can aim at it. With the goal exactly above,
    // nothing turns.
    const float way = CurrentTarget->position().x - MyMaster->position().x;
    if (way > 0 && !MyMaster->LookingRight) MyMaster->LookAt("RIGHT");
    else if (way < 0 && MyMaster->LookingRight) MyMaster->LookAt("LEFT");
}

void SecurityCamLookAtPlayer::onTriggerEnter(Ref<Collider> other) {
    // The flag is set and tested in one go, so a second collider of the player starts no second
    // loop.
    if (!isPlayer(*other) || std::exchange(Activated, true)) return;
    LookAtPlayerLoop();
}

void SecurityCamLookAtPlayer::onTriggerLeave(Ref<Collider> other) {
    // The loop sees this after its current pause and ends.
    if (isPlayer(*other)) Activated = false;
}

Routine SecurityCamLookAtPlayer::LookAtPlayerLoop() {
    while (Activated) {
        LookAtCurrentTarget();
        co_await seconds(Delay);
    }
}

void SecurityCamLookAtPlayer::LookAtCurrentTarget() {
    // Without a master it counts as looking right. Unlike the machine's gun it has no widest
    // angle.
    LookAtter->setRotation(angleTo(aimPoint(*thePlayer(), LookMid), *LookAtter, !MyMaster || MyMaster->LookingRight));
}

void BG_Color_Follower::onActivate() {
    // The old loop is stopped first, or each return of the object would add one more.
    ColorFollowerLoopf.stop();
    ColorFollowerLoopf = ColorFollowerLoop();
}

Routine BG_Color_Follower::ColorFollowerLoop() {
    while (true) {
        // The first colour is taken over only after one interval; until then it shows its own.
        co_await seconds(Interval_);
        Mine->color = Target->color;
    }
}
