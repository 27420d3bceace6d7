/*
 * Decides at each call which part of the interface takes the pressed keys, and answers true when
 * one did. keysWentToWindows asks in a fixed order: the sniper screen, a field being typed in,
 * Escape for the topmost way out, the pointer led by keys, the keys of the topmost window, and
 * last a running talk. The first taker ends the search, so moving a step changes who wins a key.
 * No state is kept here between calls. neighbour stands apart and picks a widget by geometry
 * alone.
 */
#include "ui/window_keys.h"

#include "core/game_manager.h"
#include "engine/core/lists.h"
#include "engine/input/input.h"
#include "engine/widgets/widgets.h"
#include "ui/dialogue/dialogue.h"
#include "ui/led_pointer.h"
#include "ui/ui_manager.h"
#include "world/quests/choices.h"

#include <algorithm>
#include <cmath>

namespace {

Ref<Button> wayOutOf(const Canvas& window) {
    const std::vector<Ref<WayOut>> marks = window.object().allBelow<WayOut>();
    // Backwards, so the last mark wins; one whose button is hidden or disabled gives way to the
    // mark before it.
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
    // Nothing was closed or blocked, so Escape goes on to the later steps of keysWentToWindows.
    return false;
}

struct WindowKey {
    Key key;
    EventList WindowKeys::* does;
    bool repeats;
};
constexpr WindowKey window_keys[] = {
    {Key::Enter, &WindowKeys::Enter, false}, {Key::Z, &WindowKeys::Z, false}, {Key::Up, &WindowKeys::Up, true}, {Key::Down, &WindowKeys::Down, true},
    {Key::Left, &WindowKeys::Left, true}, {Key::Right, &WindowKeys::Right, true}};

bool hears(const WindowKey& one) {
    const std::vector<Key>& typed = Input::typedKeys();
    // A repeating key counts each time it turns up among the typed keys while still held; the
    // others count once, on the press.
    return one.repeats ? Input::held(one.key) && contains(typed, one.key) : Input::pressed(one.key);
}

bool tell(const Canvas& window, const WindowKey& one) {
    const std::vector<Ref<WindowKeys>> keys = window.object().allBelow<WindowKeys>();
    for (auto at = keys.rbegin(); at != keys.rend(); ++at)
        if ((*at)->object().isActive() && !((**at).*one.does).empty()) return ((**at).*one.does).invoke(), true;
    return false;
}

Ref<Canvas> topmostWindow() {
    const std::vector<Ref<Canvas>> windows = Canvas::backToFront();
    const auto window = std::find_if(windows.rbegin(), windows.rend(), [](Ref<Canvas> one) { return !one->inWorld && one->blocksTouches; });
    return window == windows.rend() ? nullptr : *window;
}

bool tellTopmostWindow() {
    for (const WindowKey& one : window_keys)
        if (hears(one))
            if (const Ref<Canvas> window = topmostWindow(); window && tell(*window, one)) return true;
    return false;
}

bool hasArrows(const Canvas& window) {
    const std::vector<Ref<AsksFirst>> questions = window.object().allBelow<AsksFirst>();
    // A question on show outranks the window's own arrow events, so the arrows can lead to its
    // answers.
    if (std::ranges::any_of(questions, [](const Ref<AsksFirst>& one) { return one->object().isActive(); })) return false;
    return std::ranges::any_of(window.object().allBelow<WindowKeys>(), [](const Ref<WindowKeys>& keys) {
        return keys->object().isActive() && !(keys->Up.empty() && keys->Left.empty());
    });
}

// He takes one by its number, or goes to it and confirms.
bool answer(OptionDisplayer& list) {
    for (int i = 0; i <= list.CurrentLastIndex; ++i) {
        // Option 0 is taken with Digit1, option 1 with the key value after it, so the digits must
        // follow one another in Key.
        if (!Input::pressed(static_cast<Key>(static_cast<int>(Key::Digit1) + i))) continue;
        list.ThisChoiceButton_Clicked(list.CBz[static_cast<std::size_t>(i)]);
        list.ConfirmButton->click();
        return true;
    }
    const int by = Input::pressed(Key::Down) - Input::pressed(Key::Up);
    if (by != 0) {
        // With nothing chosen yet, either arrow goes to option 0. Otherwise the ends hold: from
        // index 2 with a last index of 2, Down stays at 2.
        const int next = list.CurrentCB ? std::clamp(list.Current_Choice_Index + by, 0, list.CurrentLastIndex) : 0;
        list.ThisChoiceButton_Clicked(list.CBz[static_cast<std::size_t>(next)]);
        return true;
    }
    if (!(Input::pressed(Key::Enter) || Input::pressed(Key::Space)) || !list.CurrentCB) return false;
    list.ConfirmButton->click();
    return true;
}

// Behind the scope all keys aim: none changes the weapon, or opens a menu underneath.
void aim(UIManager& ui) {
    const auto click = [](Ref<Button> button) {
        if (button->interactable) button->click();
    };
    if (ui.SN_Firing) return;
    if (Input::pressed(Key::Escape)) ui.Disable_Sniper_MOD();
    else if (Input::pressed(Key::Left)) click(ui.Before_SN_Button);
    else if (Input::pressed(Key::Right)) click(ui.Next_SN_Button);
    else if (Input::pressed(Key::LeftControl) || Input::pressed(Key::Enter)) ui.On_SN_Fire();
}

// While a name is typed its letters are no shortcuts. Only questions take Enter and Escape for an answer then.
bool isTyping() {
    const Ref<InputField> field = InputField::inUse();
    // A field with keepsKeys holds on to Enter and Escape as well.
    return field && (field->keepsKeys || !(Input::pressed(Key::Enter) || Input::pressed(Key::Escape)));
}

constexpr float aside_counts = 3;   // times as much as the way itself: rows and columns go first

}  // namespace

Ref<Widget> neighbour(const std::vector<Ref<Widget>>& places, Ref<Widget> from, std::string_view direction) {
    if (!from) return places.empty() ? nullptr : places.front();
    // Any direction other than Up, Down or Left counts as Right.
    const Vec2 towards = direction == "Up" ? Vec2{0, 1} : direction == "Down" ? Vec2{0, -1} : direction == "Left" ? Vec2{-1, 0} : Vec2{1, 0};
    Ref<Widget> best;
    float shortest = 0;
    for (Ref<Widget> place : places) {
        const Vec2 way = place->centre() - from->centre();
        const float ahead = way.x * towards.x + way.y * towards.y, aside = std::abs(way.x * towards.y - way.y * towards.x);
        // A place 100 ahead in the same row costs 100; one 50 ahead and 40 aside costs 50 + 3 * 40
        // = 170, so the first wins though it is farther.
        const float length = ahead + aside_counts * aside;
        // Leaves out the starting place itself and all that is level with it or behind; of equal
        // lengths the earlier place stays.
        if (ahead < 1 || (best && length >= shortest)) continue;
        best = place;
        shortest = length;
    }
    return best;
}

bool windowIsOpen() { return topmostWindow() != nullptr; }

bool keysWentToWindows() {
    const Ref<UIManager> ui = UIManager::instance;
    if (!ui) return false;
    // True even if aim used no key, so nothing gets past the scope.
    if (ui->SnipeScreen->isOn()) return aim(*ui), true;
    if (isTyping()) return true;
    if (Input::pressed(Key::Escape) && leaveTopmostWindow()) return true;
    const bool isAsked = ui->MyOptionDisplayer->object().isActive();   // by a hacked console without a word before
    const bool talks = GameManager::instance->PlayerIsTalking && (ui->MyConvDisplayer->object().isActive() || isAsked);
    const Ref<Canvas> window = topmostWindow();
    // A window that carries the options does not lead the pointer, so its arrows reach answer
    // below.
    const bool leads = window ? !window->get<OptionDisplayer>() : !talks;   // a talk has keys of its own
    if (leads && keysLedPointer(window, window && hasArrows(*window))) return true;
    if (tellTopmostWindow() || (leads && window && enterMarkedFirst())) return true;
    if (!talks) return false;
    if (isAsked) return answer(*ui->MyOptionDisplayer);
    if (!Input::pressed(Key::Enter) && !Input::pressed(Key::Space)) return false;
    ui->NextConversation();
    return true;
}
