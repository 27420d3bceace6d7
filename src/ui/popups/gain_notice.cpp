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
constexpr std::size_t longest_below = 240, longest_beside = 480;   // bytes, with the marks of their colours. Beside a page there is room for more
constexpr float edges_below = 48;            // to the left and right of the words

// The newest ones, when it grows too long for its place.
std::string latest(std::string list, std::size_t longest) {
    while (list.size() > longest && list.find('\n') != list.npos) list.erase(0, list.find('\n') + 1);
    return list;
}

// As many things in a row as there is room for.
std::string inRows(std::string list, const TextStyle& style, float room) {
    std::size_t row = 0;   // where it begins
    for (std::size_t end; (end = list.find('\n', row)) != list.npos;) {
        std::string longer = list;
        longer.replace(end, 1, "   ");
        if (measureText(longer.substr(row, longer.find('\n', row) - row), style).width > room) row = end + 1;
        else list = std::move(longer);
    }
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
    const float aside = std::abs(middleOfWhatIsFree());
    if (known_ != Text->text) shown_ = 0;
    if (known_ != Text->text || aside_ != aside) {   // another page may have opened meanwhile
        known_ = Text->text;
        aside_ = aside;
        const float room = Widget::of(object()).width() - 2 * aside - edges_below;
        const std::string rows = inRows(latest(known_, aside > 0 ? longest_beside : longest_below), Line->style(), room);
        Line->setText(aside > 0 ? rows : rows.substr(rows.rfind('\n') + 1));   // below a page that fills the screen a second one would cover it
        List->widget().setHeight(std::min(Text->wantedSize(List->widget().width()).y, most_height));
        List->setVertical(0);   // the newest ones are seen
    }
    shown_ += Time::realDelta();
    const auto lines = 1 + std::ranges::count(known_, '\n');
    if (shown_ > seconds_to_notice + seconds_per_line * static_cast<float>(lines)) Understood->onClick.invoke();
}
