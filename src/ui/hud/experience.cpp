// Experience on the screen: the bar with the slower one behind it, and the numbers that count up.
#include "ui/hud/experience.h"

#include "core/string_data.h"
#include "core/translator.h"
#include "engine/animation/animator.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "ui/hud/share.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/blocks/on_screens.h"

#include <algorithm>

namespace {

constexpr float seconds_between_looks = 0.33f;
// These are steps per frame, not per second: the gain takes about 154 frames to count up (1 /
// 0.0065), the bonus about 63.
constexpr float experience_per_frame = 0.5f * 0.013f, bonus_per_frame = 0.016f;   // shares of what is counted up to
constexpr int thousands_from = 100'000;

enum Trail { Behind = 0, CaughtUp = 1 };

void showExperience(EXPBar& bar) {
    const UnitData& player = *thePlayer()->MyUnitData;
    bar.FillBar->setFill(shareOf(player.Current_EXP, player.Needed_EXP));
}

// Off first, so that a follower still busy with the last gain starts over for this one.
void restartTrail(EXPBar& bar) {
    bar.The_Fill_Follower->setOn(false);
    bar.The_Fill_Follower->setOn(true);
}

// Looks at both fills about three times a second and ends itself once the trailing one has caught
// up. If ShutDownFCLoop lowers the flag during a wait, one more look follows before the loop ends.
Routine watchTrail(EXPBar& bar) {
    FlagUp running(bar.FillCheckRunning);   // a talk hides the bar, and the next gain has to find its watch ended
    while (bar.FillCheckRunning) {
        co_await seconds(seconds_between_looks);
        // Greater counts too: when the bar falls back from 0.8 to 0.1, a trail still at 0.8 has
        // nothing to catch up with.
        const bool caughtUp = UIManager::instance->MyEXPBar2->fill() >= bar.FillBar->fill();
        bar.MyAnimator->setInteger("AnimInt", caughtUp ? CaughtUp : Behind);
        if (caughtUp) co_return;
    }
}

}  // namespace

void EXPBar::Activate(float /*GainedEXP*/) {
    showExperience(*this);
    restartTrail(*this);
    // One watch is enough, since it reads the fills afresh at each look and so notices a later
    // gain as well.
    if (!FillCheckRunning) watchTrail(*this);
}

// Starts no watch of its own, so AnimInt follows this gain only if a watch is already running.
void EXPBar::AddUp(float /*GainedEXP*/) {
    showExperience(*this);
    restartTrail(*this);
}

void EXPBar::JustUpdate() {
    showExperience(*this);
    UIManager::instance->EXPBarFollow->FillRightNow();
}

void EXPBar::ShutDownFCLoop() { FillCheckRunning = false; }

void EXPGainDisplayer::onActivate() {
    EXPGainText = Translator::instance->EXP->Give_Me_Translation();
    CurrentEXP = 0;
}

void EXPGainDisplayer::onFrame() {
    // A gain of 1000 grows by 6.5 a frame. Once the count is at or past the goal, the next frame
    // sets the goal itself, so the line ends on the exact number.
    CurrentEXP = CurrentEXP < EXP_To_Display ? CurrentEXP + EXP_To_Display * experience_per_frame : EXP_To_Display;
    const int shown = Numbers::cut(CurrentEXP);
    // From 100000 on only whole thousands are shown: 123456 reads "+ 123K ", while 99999 is still
    // written out.
    EXP_Displayer->setText("+ " + (shown >= thousands_from ? std::to_string(shown / 1000) + "K " : std::to_string(shown) + " ") + EXPGainText);
}

void DisplayNumberProgression::onActivate() { CurrentNumber = 0; }

void DisplayNumberProgression::onFrame() {
    // For 500 the step is 8 a frame, and min stops it at the target. A negative target gets no
    // step and is taken at once.
    CurrentNumber = std::min(TargetNumber, CurrentNumber + std::max(0.f, TargetNumber) * bonus_per_frame);
    TargetText->setText("보너스 고철 +" + std::to_string(Numbers::cut(CurrentNumber)));
}
