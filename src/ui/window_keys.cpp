#include "ui/window_keys.h"

#include "core/game_manager.h"
#include "engine/input/input.h"
#include "engine/widgets/widgets.h"
#include "ui/dialogue/dialogue.h"
#include "ui/ui_manager.h"
#include "world/quests/choices.h"

namespace {

Ref<Button> wayOutOf(const Canvas& window) {
    const std::vector<Ref<WayOut>> marks = window.object().allBelow<WayOut>();
    for (auto mark = marks.rbegin(); mark != marks.rend(); ++mark) {
        const Ref<Button> button = (*mark)->get<Button>();
        if (button && button->object().isActive() && button->interactable) return button;
    }
    return nullptr;
}

// A window that lets nothing through and has no way out wants its answer: then nothing behind it closes either.
bool leaveTopmostWindow() {
    const std::vector<Ref<Canvas>> windows = Canvas::backToFront();
    for (auto window = windows.rbegin(); window != windows.rend(); ++window) {
        if ((*window)->inWorld) continue;
        if (const Ref<Button> way = wayOutOf(**window)) return way->click(), true;
        if ((*window)->blocksTouches) return true;
    }
    return false;
}

bool answer(OptionDisplayer& list) {
    const int by = Input::pressed(Key::Down) - Input::pressed(Key::Up);
    if (by != 0) {
        const int next = list.CurrentCB ? std::clamp(list.Current_Choice_Index + by, 0, list.CurrentLastIndex) : 0;
        list.ThisChoiceButton_Clicked(list.CBz[static_cast<std::size_t>(next)]);
        return true;
    }
    if (!Input::pressed(Key::Enter) || !list.CurrentCB) return false;
    list.ConfirmButton->click();
    return true;
}

}  // namespace

bool keysWentToWindows() {
    const Ref<UIManager> ui = UIManager::instance;
    if (!ui) return false;
    if (Input::pressed(Key::Escape) && leaveTopmostWindow()) return true;
    if (!GameManager::instance->PlayerIsTalking || !ui->MyConvDisplayer->object().isActive()) return false;
    if (ui->MyOptionDisplayer->object().isActive()) return answer(*ui->MyOptionDisplayer);
    if (!Input::pressed(Key::Enter) && !Input::pressed(Key::Space)) return false;
    ui->NextConversation();
    return true;
}
