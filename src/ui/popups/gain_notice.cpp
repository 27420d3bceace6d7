#include "ui/popups/gain_notice.h"
#include "core/string_data.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "story/services/waiting.h"
#include "ui/popups/banners.h"
#include "ui/window_keys.h"

#include <algorithm>

namespace {

constexpr float seconds_to_notice = 5, seconds_per_line = 1;   // real ones: the game may be paused
constexpr float most_height = 93;   // four lines: between a quest's news and the streak of kills
constexpr std::size_t longest_below = 240;   // bytes, with the marks of their colours

// The newest ones, when it grows too long for its place.
std::string latest(std::string list) {
    while (list.size() > longest_below && list.find('\n') != list.npos) list.erase(0, list.find('\n') + 1);
    return list;
}

std::string inOneLine(std::string list) {
    replaceAll(list, "\n", "   ");
    return list;
}

}  // namespace

void GainNotice::onActivate() {
    shown_ = 0;
    showWhereItIsFree();
}

// A list beside the play, a single line below the page where he got it. The menu, other pages and questions are read first.
void GainNotice::showWhereItIsFree() {
    const bool isAtWork = std::ranges::any_of(Workplaces, [](Ref<Object> page) { return page->isActive(); });
    BelowThePage->setOn(isQuiet() && isAtWork);
    Widget::of(*BelowThePage).offset.x = middleOfWhatIsFree();
    Frame->setOn(isQuiet() && !windowIsOpen() && !bannerIsShown());
}

void GainNotice::onFrame() {
    showWhereItIsFree();
    if (!Frame->isOn() && !BelowThePage->isOn()) return;
    if (known_ != Text->text) {
        known_ = Text->text;
        shown_ = 0;
        Line->setText(inOneLine(latest(known_)));
        List->widget().setHeight(std::min(Text->wantedSize(List->widget().width()).y, most_height));
        List->setVertical(0);   // the newest ones are seen
    }
    shown_ += Time::realDelta();
    const auto lines = 1 + std::ranges::count(known_, '\n');
    if (shown_ > seconds_to_notice + seconds_per_line * static_cast<float>(lines)) Understood->onClick.invoke();
}
