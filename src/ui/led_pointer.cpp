/*
 * Moves the pointer among the controls within reach by keyboard and presses what lies under it.
 * keysLedPointer collects the controls, finds the one led to most recently, and passes Tab to
 * stepOn, an arrow to follow or leadBack, and Enter to press. The remembered places, the window
 * where Tab was used and a press under way outlast the call and are shared by these functions. A
 * press begun in one call is let go in a later one, so the calls must go on after it.
 */
#include "ui/led_pointer.h"

#include "engine/core/lists.h"
#include "engine/input/input.h"
#include "engine/widgets/widgets.h"
#include "ui/window_keys.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr std::size_t longest_memory = 12;
constexpr int steps_of_a_slider = 20;
constexpr float scrolled_by_a_key = 70;
// These limits are ratios of the distance aside to the distance ahead, as nextTo compares them.
constexpr float most_aside = 3;            // for one step up or down
constexpr float most_off_the_row = 0.75f;   // for one step to a side: what lies in the next row is reached by going there
constexpr float most_aside_out = 0.2f;     // nobody leaves by mistake

std::vector<Ref<Control>> led;   // the latest last: whoever comes back from a page goes on where he was
Ref<Canvas> stepped_in;          // where Tab was pressed
// The first says that Tab is leading, the second that Enter is holding the pointer down.
bool steps = false, presses = false;

struct Arrow {
    Key key;
    const char* direction;
    Vec2 way;
};
constexpr Arrow arrows[] = {{Key::Up, "Up", {0, 1}}, {Key::Down, "Down", {0, -1}}, {Key::Left, "Left", {-1, 0}}, {Key::Right, "Right", {1, 0}}};

bool isTyped(Key key) { return Input::held(key) && contains(Input::typedKeys(), key); }

const Arrow* typedArrow() {
    const auto found = std::ranges::find_if(arrows, [](const Arrow& one) { return isTyped(one.key); });
    return found == std::end(arrows) ? nullptr : found;
}

bool hasKeyOfItsOwn(const Ref<Control>& control) {
    const Ref<Object> cap = control->object().find("KeyCap");
    return cap && cap->isActive();
}

// A question wants its answer before anything beside it.
Ref<AsksFirst> keepToQuestion(std::vector<Ref<Control>>& places) {
    Ref<AsksFirst> question;
    const auto isAsked = [&](const Ref<Control>& place) {
        const Ref<AsksFirst> asking = place->object().getUpward<AsksFirst>();
        if (asking) question = asking;
        return bool(asking);
    };
    // Places are struck out only if at least one belongs to a question. Without that test a page
    // that asks nothing would lose all its controls.
    if (std::ranges::any_of(places, isAsked)) std::erase_if(places, [&](const Ref<Control>& place) { return !isAsked(place); });
    return question;
}

Ref<Control> latestAmong(const std::vector<Ref<Control>>& places) {
    // Controls that no longer exist are dropped first. Then the memory is searched from its end:
    // after A, B, C, with C not among the places, B is found.
    std::erase_if(led, [](const Ref<Control>& one) { return !one; });
    const auto latest = std::find_if(led.rbegin(), led.rend(), [&](const Ref<Control>& one) { return contains(places, one); });
    return latest == led.rend() ? nullptr : *latest;
}

void leadTo(const Ref<Control>& control) {
    // Taken out before it is added, so a control stands in the memory once and the last entry is
    // where the pointer was led most recently. stepOn relies on that.
    std::erase(led, control);
    led.push_back(control);
    if (led.size() > longest_memory) led.erase(led.begin());
    Widgets::leadPointer(control);
}

// Leaving is what Escape is for: nobody begins there.
Ref<Control> firstOf(const std::vector<Ref<Control>>& places) {
    // The places must not be empty. If all of them are ways out, the first is taken after all.
    const auto first = std::ranges::find_if(places, [](const Ref<Control>& one) { return !one->get<WayOut>(); });
    return first != places.end() ? *first : places.front();
}

void leadBack(const std::vector<Ref<Control>>& places, const Ref<Control>& latest) {
    leadTo(latest && !latest->get<WayOut>() ? latest : firstOf(places));
}

// Tab goes on from the last place, also where a list has moved on below the pointer.
void stepOn(const std::vector<Ref<Control>>& places, const Ref<Control>& from, bool isThere) {
    // A non-empty from was found in led, so back() is reached only when there is something in it.
    const bool goesOn = std::exchange(steps, true) && from && from == led.back();
    const auto at = std::ranges::find(places, from);
    // One step is added only if the pointer is at the last place or Tab is already going on;
    // otherwise Tab first marks that place again. After the last of four, 3 + 1 wraps round to 0.
    // An unknown place starts at 0, too.
    const std::size_t next = at == places.end() ? 0 : static_cast<std::size_t>(at - places.begin()) + (isThere || goesOn);
    leadTo(places[next % places.size()]);
}

// What lies much further aside than ahead isn't on that side.
Ref<Control> nextTo(const std::vector<Ref<Control>>& places, const Ref<Control>& from, const Arrow& arrow) {
    const float most = arrow.way.x == 0 ? most_aside : most_off_the_row;
    std::vector<Ref<Widget>> widgets;
    for (const Ref<Control>& place : places) {
        const Vec2 way = place->widget().centre() - from->widget().centre();
        // The distance along the arrow and the one across it. For Right, a place 100 ahead and 60
        // aside passes, as 60 <= 75, and one 80 aside doesn't. Behind, ahead is negative and
        // nothing passes. The starting control itself passes with 0 <= 0 and goes to neighbour
        // with the rest.
        const float ahead = way.x * arrow.way.x + way.y * arrow.way.y, aside = std::abs(way.x * arrow.way.y - way.y * arrow.way.x);
        if (aside <= ahead * (place->get<WayOut>() ? most_aside_out : most)) widgets.push_back(&place->widget());
    }
    if (widgets.empty()) return nullptr;
    const Ref<Widget> next = neighbour(widgets, &from->widget(), arrow.direction);
    return next ? next->get<Control>() : nullptr;
}

// Along a slider an arrow moves the knob.
bool slide(Control& control, Vec2 way) {
    const Ref<Slider> slider = control.get<Slider>();
    if (!slider || way.x == 0) return false;
    // A slider from 0 to 1 moves by 0.05, one with whole numbers by 1. Up and Down were turned
    // away above, so they still lead off the slider.
    slider->setValue(slider->value() + way.x * (slider->wholeNumbers ? 1 : (slider->to - slider->from) / steps_of_a_slider));
    return true;
}

// Words that are longer than their window.
void scroll(const Canvas& window, Vec2 way) {
    for (const Ref<ScrollView>& view : window.object().allBelow<ScrollView>())
        if (view->isWorking() && view->hiddenSize().y > 0) return view->scrollBy({0, -way.y * scrolled_by_a_key});
}

// The order matters: a slider keeps its sideways arrows, then a neighbour is looked for, and only
// where there is none does the window scroll.
void follow(const Arrow& arrow, const Canvas& window, const std::vector<Ref<Control>>& places, const Ref<Control>& from) {
    if (slide(*from, arrow.way)) return;
    if (const Ref<Control> next = nextTo(places, from, arrow)) leadTo(next);
    else scroll(window, arrow.way);
}

// A dropdown isn't opened but goes to its next option, and from the last back to the first: of
// three, 2 is followed by 0.
void press(Control& control) {
    if (control.get<Slider>()) return;   // its knob would jump to the middle
    // An open list would want a pointer of its own.
    if (const Ref<Dropdown> list = control.get<Dropdown>()) return list->setValue((list->value() + 1) % static_cast<int>(list->options.size()));
    Input::pressPointer(Input::pointer());
    presses = true;
}

}  // namespace

bool keysLedPointer(Ref<Canvas> window, bool hasOwnArrows) {
    // Stands ahead of every return, so the pointer is let go even if the window closed or nothing
    // is in reach any more.
    if (presses && !Input::held(Key::Enter)) {
        Input::releasePointer();
        presses = false;
    }
    if (stepped_in != window) steps = false;
    // Outside a window Enter counts only after Tab; otherwise it is left to the rest of the game.
    const bool tab = isTyped(Key::Tab), enter = Input::pressed(Key::Enter) && !InputField::inUse() && (window || steps);
    const Arrow* arrow = window && (!hasOwnArrows || steps) ? typedArrow() : nullptr;
    if (!tab && !enter && !arrow) return false;

    std::vector<Ref<Control>> places = Widgets::inReach();
    // In play, buttons that show a key of their own are passed over.
    if (!window) std::erase_if(places, hasKeyOfItsOwn);
    // Tab isn't held to the question and still steps through everything in reach.
    const Ref<AsksFirst> question = arrow || enter ? keepToQuestion(places) : nullptr;
    if (places.empty()) return false;
    const Ref<Control> from = latestAmong(places);
    const bool isThere = from && from->widget().contains(Input::pointer());
    if (enter) {
        // With the pointer elsewhere Enter presses nothing. It marks the first answer if the
        // question offers several, and otherwise stays unused for the caller.
        if (!isThere) return question && question->OneOfSeveral && (leadTo(firstOf(places)), true);
        // In a window Enter ends the stepping, which gives arrows with another meaning back to it.
        // In play it goes on, so the next Enter works as well.
        steps = steps && !window;
        press(*from);
        return true;
    }
    if (tab) {
        stepOn(places, from, isThere);
        stepped_in = window;
    } else if (isThere) {
        // An arrow is looked for only in a window, so both pointers are set here.
        follow(*arrow, *window, places, from);
    } else {
        // If the mouse has moved the pointer away, the first arrow only brings it back.
        leadBack(places, from);
    }
    return true;
}

bool enterMarkedFirst() {
    if (!Input::pressed(Key::Enter) || InputField::inUse()) return false;
    const std::vector<Ref<Control>> places = Widgets::inReach();
    if (places.empty()) return false;
    // Only marks. The latest place is preferred unless it is a way out.
    leadBack(places, latestAmong(places));
    return true;
}
