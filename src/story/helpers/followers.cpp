#include "story/helpers/followers.h"

#include "engine/drawing/sprite_renderer.h"
#include "engine/widgets/picture.h"
#include "engine/core/not_built.h"

#include <algorithm>

namespace {

constexpr double seconds_per_step = 0.016;
constexpr float usual_step = 0.005f, close_enough = 0.001f;
constexpr float share_of_gap = 0.02f, slowest_step = 0.0001f;   // where the gap decides the speed

}  // namespace

void FillFollower::onActivate() {
    CR.stop();
    CR = Followf();
}

Routine FillFollower::Followf() {
    const auto wait = [this](double time) { return BEYOND_COMPREHENSIONAL_TIME ? realSeconds(time) : seconds(time); };
    if (Start_Delay > 0 && ImageToFollow->fill() < 1) co_await wait(Start_Delay);
    while (true) {
        const float gap = ImageToFollow->fill() - MyImage->fill();
        if (FollowWithDiff) Direct_Speed = std::max(slowest_step, gap * share_of_gap * DirectSpeedMult_WithFollowDiff);
        const float step = Direct_Speed == 0 ? usual_step : Direct_Speed;
        if ((Reverse ? -gap : gap) > close_enough) MyImage->setFill(MyImage->fill() + (Reverse ? -step : step));
        else FillRightNow();
        co_await wait(seconds_per_step);
    }
}

void FillFollower::FillRightNow() { MyImage->setFill(ImageToFollow->fill()); }

void WarbotHeading::onActivate() { notBuilt("WarbotHeading::onActivate"); }
Routine WarbotHeading::LookAtCurrentTargetLoop() { notBuilt("WarbotHeading::LookAtCurrentTargetLoop"); co_return; }
void WarbotHeading::LookAtCurrentTarget() { notBuilt("WarbotHeading::LookAtCurrentTarget"); }

void BG_Color_Follower::onActivate() {
    ColorFollowerLoopf.stop();
    ColorFollowerLoopf = ColorFollowerLoop();
}

Routine BG_Color_Follower::ColorFollowerLoop() {
    while (true) {
        co_await seconds(Interval_);
        Mine->color = Target->color;
    }
}

void SecurityCamLookAtPlayer::onTriggerEnter(Ref<Collider> other) { notBuilt("SecurityCamLookAtPlayer::onTriggerEnter"); }
void SecurityCamLookAtPlayer::onTriggerLeave(Ref<Collider> other) { notBuilt("SecurityCamLookAtPlayer::onTriggerLeave"); }
Routine SecurityCamLookAtPlayer::LookAtPlayerLoop() { notBuilt("SecurityCamLookAtPlayer::LookAtPlayerLoop"); co_return; }
void SecurityCamLookAtPlayer::LookAtCurrentTarget() { notBuilt("SecurityCamLookAtPlayer::LookAtCurrentTarget"); }
