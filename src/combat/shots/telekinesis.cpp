// What carries a lifted thing to its place.
#include "combat/shots/pooled_things.h"
#include "combat/shots/pooler_manager.h"
#include "engine/core/lists.h"
#include "engine/core/time.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float there = 0.01f, far_behind = 0.5f;
constexpr float frames_a_second = 60;   // the speed was written for so many

// One step towards the goal, never past it.
float stepTo(float from, float goal, float step) {
    const float way = goal - from;
    return std::abs(way) <= there ? from : from + std::clamp(way, -step, step);
}

}  // namespace

void FollowPlayer::onFrame() {
    if (!TargetTransfrom) return;
    const Vec3 goal = TargetTransfrom->position();
    Vec3 here = position();
    float step = Speed * Time::delta() * frames_a_second;
    if (std::abs(goal.x - here.x) > far_behind) step *= 2;
    here.x = stepTo(here.x, goal.x, step);
    here.y = stepTo(here.y, goal.y, step);
    object().setPosition(here);
}

void FollowPlayer::GoBackToPooler() {
    PoolerManager& pool = *PoolerManager::instance;
    object().setParent(&pool.object());
    setOn(false);
    object().setOn(false);
    TargetTransfrom = nullptr;
    std::erase(pool.ActiveAgent_FP, Ref(this));
    addOnce(pool.FP_List, Ref(this));
}
