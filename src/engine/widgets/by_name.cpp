// Scripts and tests reach widgets by the names of their objects. They use fingers of their own, which go through the same
// steps as the player's: what he could not press, they can't either.
#include "engine/core/lists.h"
#include "engine/core/scenes.h"
#include "engine/core/time.h"
#include "engine/widgets/hands_private.h"
#include "engine/widgets/script_hands.h"
#include "engine/widgets/widgets.h"

#include <charconv>

namespace engine {

namespace {

constexpr double press_lasts = 0.15;       // real seconds
constexpr int first_finger = 100;          // pointers below are the player's

struct Finger {
    std::string name;
    int pointer;
    double until;                          // below 0: until released
};
std::vector<Finger> fingers;

// The lowest number that is free: with 100 and 102 in use it is 101.
int freePointer() {
    int pointer = first_finger;
    while (std::ranges::any_of(fingers, [&](const Finger& finger) { return finger.pointer == pointer; })) ++pointer;
    return pointer;
}

// A place where a finger would reach this object and nothing in front of it; its middle if possible.
std::optional<Vec2> freeSpot(Object& object) {
    const Widget& widget = Widget::of(object);
    const Rect box = widget.box();
    // Nine places are tried, the middle first, so an object whose left half is covered can still
    // be reached at 0.8 of its width. An empty result means that none of the nine is free; a gap
    // between them goes unnoticed.
    for (const Vec2 share : {Vec2{0.5f, 0.5f}, {0.2f, 0.5f}, {0.8f, 0.5f}, {0.5f, 0.2f}, {0.5f, 0.8f}, {0.15f, 0.15f}, {0.85f, 0.85f}, {0.15f, 0.85f}, {0.85f, 0.15f}}) {
        const Vec2 point = widget.toInterface({box.left + box.width * share.x, box.bottom + box.height * share.y});
        if (Hands::takerOf(Hands::topmostAt(point)) == &object) return point;
    }
    return {};
}

// Goes depth first, a parent before its children. An object that is inactive or fully transparent
// hides its whole branch. The name is compared before found is asked, because canBePressed may
// scroll a list.
template <class Found> Widget* search(Object& object, std::string_view name, const Found& found) {
    if (!object.isActive() || Widget::of(object).opacity <= 0) return nullptr;
    if (object.name() == name && found(object)) return &Widget::of(object);
    for (std::size_t i = 0; i < object.childCount(); ++i)
        if (Widget* below = search(*object.child(i), name, found)) return below;
    return nullptr;
}

template <class Found> Ref<Widget> searchAll(std::string_view name, const Found& found) {
    const auto canvases = Canvas::backToFront();
    // From the front canvas to the back, so of two widgets with the same name the one in front
    // wins.
    for (auto canvas = canvases.rbegin(); canvas != canvases.rend(); ++canvas)
        if (Widget* widget = search((*canvas)->object(), name, found)) return widget;
    return nullptr;
}

// Scrolls to it first when it lies outside of its list's window, as a player would.
bool isWithinReach(Object& object) {
    if (freeSpot(object)) return true;
    const Ref<ScrollView> view = object.parent() ? object.parent()->getUpward<ScrollView>() : nullptr;
    if (!view) return false;
    // The list stays scrolled even if the object turns out to be covered there, so a mere find()
    // can change what is on the screen.
    view->show(&Widget::of(object));
    return freeSpot(object).has_value();
}

// An object without a Control can pass too, if it can be reached. Reach is tested last, so that no
// list is scrolled for a control that is disabled or resting.
bool canBePressed(Object& object) {
    const Ref<Control> control = object.get<Control>();
    if (control && !control->interactable) return false;
    const Ref<Button> button = object.get<Button>();
    return !(button && button->isResting()) && isWithinReach(object);
}

void addTexts(Object& object, std::string& line) {
    if (!object.isActive()) return;
    if (const Ref<Label> label = object.get<Label>(); label && !label->text.empty()) line += " \"" + label->text + '"';
    for (std::size_t i = 0; i < object.childCount(); ++i) addTexts(*object.child(i), line);
}

// Makes one line for each control, its name and then the texts beneath it, such as: start "Play".
// Unlike find() it asks freeSpot directly and scrolls nothing, so what lies outside of a list's
// window is left out.
void addPressable(Object& object, std::vector<std::string>& lines) {
    if (!object.isActive() || Widget::of(object).opacity <= 0) return;
    const Ref<Control> control = object.get<Control>();
    if (control && control->interactable && freeSpot(object)) addTexts(object, lines.emplace_back(object.name()));
    for (std::size_t i = 0; i < object.childCount(); ++i) addPressable(*object.child(i), lines);
}

// A list hides what lies outside of it, and shows it when it is scrolled.
bool isScrolledAway(Object& object) {
    const Ref<ScrollView> view = object.parent() ? object.parent()->getUpward<ScrollView>() : nullptr;
    if (!view || view->widget().contains(Widget::of(object).centre())) return false;
    // Climbs from whatever is in front at the middle of the list. If that doesn't lead to the
    // list, something else covers it there, and scrolling is not counted as a way to reach the
    // object.
    const Object* seen = Hands::topmostAt(view->widget().centre());
    while (seen && seen != &view->object()) seen = seen->parent();
    return seen;
}

void addInReach(Object& object, std::vector<Ref<Control>>& found) {
    if (!object.isActive() || Widget::of(object).opacity <= 0) return;
    const Ref<Control> control = object.get<Control>();
    const bool isInReach = control && control->interactable && (freeSpot(object) || isScrolledAway(object));
    if (isInReach) addOnce(found, control);   // a canvas may lie in another
    for (std::size_t i = 0; i < object.childCount(); ++i) addInReach(*object.child(i), found);
}

std::optional<float> numberIn(std::string_view text) {
    float value = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    // The whole text has to be a number: "12" and "-0.5" are, while "12px", "+3" and an empty text
    // give nothing.
    return error == std::errc{} && end == text.data() + text.size() ? std::optional(value) : std::nullopt;
}

}  // namespace

// Asks for no more than a visible branch: a widget that is disabled, covered or scrolled away is
// found as well.
Ref<Widget> Widgets::findShown(std::string_view name) {
    return searchAll(name, [](Object&) { return true; });
}

std::vector<std::string> Widgets::pressable() {
    std::vector<std::string> lines;
    for (const auto& canvas : Canvas::backToFront()) addPressable(canvas->object(), lines);
    return lines;
}

std::vector<Ref<Control>> Widgets::inReach() {
    std::vector<Ref<Control>> found;
    for (const auto& canvas : Canvas::backToFront()) addInReach(canvas->object(), found);
    return found;
}

void Widgets::leadPointer(const Ref<Control>& to) {
    if (!isWithinReach(to->object())) return;
    Hands::led = to;
    // Asked for again, since isWithinReach may have scrolled the object to another place. It has
    // just made sure that there is one.
    Hands::ledTo = *freeSpot(to->object());
    Input::movePointer(Hands::ledTo);
}

// Holds until the pointer is somewhere else than where leadPointer put it, as when the player
// moves the mouse.
bool Widgets::keysLeadPointer() { return Hands::led && Input::pointer() == Hands::ledTo; }

Ref<Widget> Widgets::find(std::string_view name) { return searchAll(name, canBePressed); }

bool Widgets::hold(std::string_view name) {
    const Ref<Widget> widget = find(name);
    if (!widget) return false;
    if (ScriptHands::instead) return ScriptHands::instead->press(std::string(name), widget->object(), true);
    // A finger that already holds this name is lifted first, so there is at most one for each
    // name, and release() finds the right one.
    release(name);
    const Finger& finger = fingers.emplace_back(Finger{std::string(name), freePointer(), -1});
    Input::pressPointer(*freeSpot(widget->object()), finger.pointer);
    return true;
}

bool Widgets::press(std::string_view name) {
    if (ScriptHands::instead) {
        const Ref<Widget> widget = find(name);
        return widget && ScriptHands::instead->press(std::string(name), widget->object(), false);
    }
    if (!hold(name)) return false;
    // hold() has just added its finger at the back. Pressed at 10 seconds, it is lifted by the
    // first letGoOfPressed() from 10.15 on.
    fingers.back().until = Time::real() + press_lasts;
    return true;
}

bool Widgets::release(std::string_view name) {
    if (ScriptHands::instead) return ScriptHands::instead->release(name);
    const auto finger = std::ranges::find_if(fingers, [&](const Finger& one) { return one.name == name; });
    if (finger == fingers.end()) return false;
    Input::releasePointer(finger->pointer);
    fingers.erase(finger);
    return true;
}

void Widgets::letGoOfPressed() {
    if (ScriptHands::instead) return ScriptHands::instead->passTime();
    // Goes through a copy, because release() erases from fingers. Those from hold() have -1 here
    // and stay down until they are released by name.
    for (const Finger& finger : std::vector(fingers))
        if (finger.until >= 0 && Time::real() >= finger.until) release(finger.name);
}

bool Widgets::type(std::string_view text) {
    if (!Hands::focus) return false;
    Input::type(text);
    return true;
}

// Tries the kinds of control in turn. A value that one can't read, such as a word for a slider,
// falls through to the next, and false means that nothing was set. Since the widget comes from
// find(), one that can't be pressed can't be set either.
bool Widgets::set(std::string_view name, std::string_view value) {
    const Ref<Widget> widget = find(name);
    if (!widget) return false;
    const Object& object = widget->object();
    const std::optional<float> number = numberIn(value);
    if (const Ref<Slider> slider = object.get<Slider>(); slider && number) return slider->setValue(*number), true;
    if (const Ref<Toggle> toggle = object.get<Toggle>(); toggle && (value == "on" || value == "off")) return toggle->setValue(value == "on"), true;
    if (const Ref<InputField> field = object.get<InputField>()) return field->setText(std::string(value)), true;
    if (const Ref<Joystick> joystick = object.get<Joystick>()) {
        const std::size_t blank = value.find(' ');
        // "0.5 -1" steers to both, and "0.5" alone leaves y at 0. A blank with no number after it
        // is refused.
        const std::optional<float> x = numberIn(value.substr(0, blank)), y = blank == value.npos ? 0 : numberIn(value.substr(blank + 1));
        if (x && y) return ScriptHands::instead ? ScriptHands::instead->steer({*x, *y}) : joystick->setAxis({*x, *y}), true;
    }
    if (const Ref<Dropdown> dropdown = object.get<Dropdown>()) {
        const auto& options = dropdown->options;
        // The text of an option goes before its index: among "10" and "20", the value "10" picks
        // the first by its text, and "1" picks the second by its index. A fraction is cut off, so
        // 1.7 counts as 1.
        const auto named = std::ranges::find(options, value);
        if (named != options.end()) return dropdown->setValue(static_cast<int>(named - options.begin())), true;
        if (number && *number >= 0 && *number < static_cast<float>(options.size())) return dropdown->setValue(static_cast<int>(*number)), true;
    }
    return false;
}

}  // namespace engine
