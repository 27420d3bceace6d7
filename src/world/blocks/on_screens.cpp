// Small parts of screens.
#include "world/blocks/on_screens.h"

#include "combat/orvik_chance_maker.h"
#include "core/saves/so_far.h"
#include "core/string_data.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/drawing/world_text.h"
#include "engine/numbers/random.h"
#include "engine/widgets/label.h"
#include "engine/widgets/picture.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

constexpr double seconds_per_letter = 0.05;
constexpr int levels_per_ability_point = 5;

// At 0.005 a step, a bar that is 1.0 behind needs 200 steps, about 3.2 seconds of waiting.
constexpr double seconds_per_step = 0.016;                      // of a bar that trails another
constexpr float usual_step = 0.005f, close_enough = 0.001f;
constexpr float share_of_gap = 0.02f, slowest_step = 0.0001f;   // where the gap decides the speed

// The index has to lie within MyNews, which both callers see to by turning away an empty list
// first. CurrentNews is set even where there is no text to write it on.
void show(NewPannel& screen, int index) {
    screen.CurrentIndex = index;
    screen.CurrentNews = screen.MyNews[static_cast<std::size_t>(index)];
    if (screen.MyNewsTarget) screen.MyNewsTarget->text = screen.CurrentNews->NewsText->Give_Me_Translation();
}

// Draws entries at random from what is left until nothing is, so each one comes back exactly once.
void shuffle(std::vector<Shared<News>>& news) {
    std::vector<Shared<News>> rest = std::exchange(news, {});
    while (!rest.empty()) {
        const auto drawn = rest.begin() + Random::below(static_cast<int>(rest.size()));
        news.push_back(*drawn);
        // Erasing makes the iterator invalid, so the entry has to be copied into news before this.
        rest.erase(drawn);
    }
}

}  // namespace

void FillFollower::onActivate() {
    // Without this, a second activation would leave two loops moving the same bar.
    CR.stop();
    CR = Followf();
}

Routine FillFollower::Followf() {
    const auto wait = [this](double time) { return BEYOND_COMPREHENSIONAL_TIME ? realSeconds(time) : seconds(time); };
    // The delay counts only if the followed bar isn't full at the start.
    if (Start_Delay > 0 && ImageToFollow->fill() < 1) co_await wait(Start_Delay);
    while (true) {
        const float gap = ImageToFollow->fill() - MyImage->fill();
        // A gap of 0.5 with a multiplier of 1 gives a step of 0.01. The lower limit also keeps
        // Direct_Speed off 0, which the next line would read as the usual step.
        if (FollowWithDiff) Direct_Speed = std::max(slowest_step, gap * share_of_gap * DirectSpeedMult_WithFollowDiff);
        const float step = Direct_Speed == 0 ? usual_step : Direct_Speed;
        // Reverse flips the sign, so a positive value means that there is something left to trail.
        // A source that moves the other way is matched at once. A step may also go too far: a gap
        // of 0.002 with a step of 0.005 ends 0.003 beyond, and the next round puts that right.
        if ((Reverse ? -gap : gap) > close_enough) MyImage->setFill(MyImage->fill() + (Reverse ? -step : step));
        else FillRightNow();
        co_await wait(seconds_per_step);
    }
}

void FillFollower::FillRightNow() { MyImage->setFill(ImageToFollow->fill()); }

void TextReadThis::onActivate() { ReadLoop(); }

Routine TextReadThis::ReadLoop() {
    const std::string text = ReadText->Give_Me_Translation();
    for (std::size_t end = 0; end < text.size();) {
        // In UTF-8 the bytes that continue a letter start with the bits 10. "é" has two bytes: end
        // goes to 1, sees the second byte and goes on to 2, so a letter is never cut in half.
        do ++end; while (end < text.size() && (text[end] & 0xC0) == 0x80);   // the rest of the same letter
        MyText->setText(text.substr(0, end));
        co_await seconds(seconds_per_letter);
    }
}

void NewPannel::onStart() {
    if (MyNews.empty()) return logError("MyNews of " + object().path() + " needs at least one entry");
    if (succeeds(ScramleChance)) shuffle(MyNews);
    show(*this, 0);
}

void NewPannel::AE_ChangeNews() {
    if (MyNews.empty()) return;
    // After the last entry comes the first: with three entries, index 2 leads to 0. The empty list
    // is turned away above because the remainder of a division by 0 isn't defined.
    show(*this, (CurrentIndex + 1) % static_cast<int>(MyNews.size()));
    if (MyAnimator) MyAnimator->play("NextNews");
}

void AE_AbilityPointCheck::ae_abilitypointdisplayCheck() {
    // Levels 5, 10 and 15 leave no remainder and count; 7 leaves 2 and doesn't.
    const bool pointCame = thePlayer()->MyUnitData->Level % levels_per_ability_point == 0;
    if (pointCame && soFar().AbilityPointTutorial_Done && ActivateThisObject) ActivateThisObject->setOn(true);
}
