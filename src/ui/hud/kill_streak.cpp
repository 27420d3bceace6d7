// The streak of kills: every kill opens a window of twelve seconds for the next one. The counter's clip is that window.
#include "engine/animation/animator.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "world/blocks/on_screens.h"

#include <algorithm>

namespace {

constexpr float window_seconds = 12, last_moment = 0.1f;

// Counts along, so that a counter that was hidden meanwhile goes on where it would be.
Routine countWindow(AE_ResetPlayerKillCount& streak) {
    while (++streak.CurrentAnimProgress <= window_seconds) co_await seconds(1);
    streak.CurrentAnimProgress = window_seconds;
    streak.KillCountProgressLoop_Is_Running = false;
}

}  // namespace

void AE_ResetPlayerKillCount::onActivate() {
    if (NewKill) return MyAnimator->setInteger("AnimInt", 1);
    const float progress = std::min(CurrentAnimProgress, window_seconds - last_moment);   // the end of the clip ends the streak
    MyAnimator->play("KillStreakRunsOut", 0, progress / window_seconds);
    if (KillCountProgressLoop_Is_Running) return;
    KillCountProgressLoop_Is_Running = true;
    CR_KCP.stop();
    CR_KCP = countWindow(*this);
}

void AE_ResetPlayerKillCount::AE_OnKillAnimDone() {
    CurrentAnimProgress = 0;
    MyAnimator->setInteger("AnimInt", 0);
    if (KillCountProgressLoop_Is_Running) return;
    KillCountProgressLoop_Is_Running = true;
    countWindow(*this);
}

void AE_ResetPlayerKillCount::AE_ResetPlayerKC() {
    thePlayer()->CurrentKillCount = 0;
    UIManager::instance->DisableKillCount();
}

void AE_ResetPlayerKillCount::onDeactivate() {
    KillCountProgressLoop_Is_Running = false;
    CR_KCP.stop();
    NewKill = false;
}
