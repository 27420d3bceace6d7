#include "ui/popups/gain_notice.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "items/crafting/craft_panel.h"
#include "story/services/waiting.h"
#include "ui/ui_manager.h"

#include <algorithm>

namespace {

constexpr float seconds_to_notice = 5, seconds_per_line = 1;   // real ones: the game may be paused
constexpr Vec2 at_the_side{106, 40}, over_the_picture{439, 20};   // beside the button that follows a new quest

// The bag and the workbench have their lists at the side, and lists want to be pressed.
bool isBesideAList() {
    const UIManager& ui = *UIManager::instance;
    return ui.Inventory_GameObject->isActive() || ui.CraftPanel_Common->object().isActive();
}

}  // namespace

void GainNotice::onActivate() {
    shown_ = 0;
    Frame->setOn(isQuiet());
}

void GainNotice::onFrame() {
    Frame->setOn(isQuiet());
    if (!Frame->isOn()) return;
    Widget::of(*Frame).offset = isBesideAList() ? over_the_picture : at_the_side;
    if (known_ != Text->text) {
        known_ = Text->text;
        shown_ = 0;
    }
    shown_ += Time::realDelta();
    const auto lines = 1 + std::ranges::count(known_, '\n');
    if (shown_ > seconds_to_notice + seconds_per_line * static_cast<float>(lines)) Understood->onClick.invoke();
}
