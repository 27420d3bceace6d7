#include "ui/popups/gain_notice.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "story/services/waiting.h"

#include <algorithm>

namespace {

constexpr float seconds_to_notice = 5, seconds_per_line = 1;   // real ones: the game may be paused

}  // namespace

void GainNotice::onActivate() {
    shown_ = 0;
    Frame->setOn(isQuiet());
}

void GainNotice::onFrame() {
    Frame->setOn(isQuiet());
    if (!Frame->isOn()) return;
    if (known_ != Text->text) {
        known_ = Text->text;
        shown_ = 0;
    }
    shown_ += Time::realDelta();
    const auto lines = 1 + std::ranges::count(known_, '\n');
    if (shown_ > seconds_to_notice + seconds_per_line * static_cast<float>(lines)) Understood->onClick.invoke();
}
