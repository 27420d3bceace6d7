// mouse off: from here on the scripted player has nothing but a keyboard. What bears the name of a key he does with that key, and to
// everything else he leads the pointer. Whatever he can't reach is an error in the log.
#include "engine/core/log.h"
#include "engine/core/time.h"
#include "engine/input/input.h"
#include "engine/program/script.h"
#include "engine/widgets/script_hands.h"
#include "engine/widgets/widgets.h"

#include <algorithm>
#include <deque>
#include <stdexcept>

namespace {

// Measured by Time::real, as is the end that hold sets.
constexpr double press_lasts = 0.15;     // real seconds
// passTime counts frames since the last tap, so queued keys and Tabs go out on every third frame.
constexpr int frames_between_taps = 3;
constexpr int most_steps = 200;          // from button to button

struct Cap {
    std::string_view text;
    Key key;
};
constexpr Cap caps[] = {{"▲", Key::Up}, {"Ctrl", Key::LeftControl}, {"Shift", Key::LeftShift}, {"Alt", Key::LeftAlt}, {"Space", Key::Space}, {"Esc", Key::Escape},
                        {"Enter", Key::Enter}};

// The key that is written on a button.
Key capOn(const Object& button) {
    // A cap that is missing or hidden gives Key::None, and press then walks to the button instead.
    const Ref<Object> cap = button.find("KeyCap/Key");
    if (!cap || !cap->isActive()) return Key::None;
    const std::string& text = cap->get<Label>()->text;
    const auto known = std::ranges::find(caps, text, &Cap::text);
    if (known != std::end(caps)) return known->key;
    // Counts on from the first key of a row, so the keys must follow each other as the characters
    // do: "E" is four after "A", hence Key::A + 4.
    const auto counted = [&](Key first, char from) { return static_cast<Key>(static_cast<int>(first) + text[0] - from); };
    return text[0] <= '9' ? counted(Key::Digit0, '0') : counted(Key::A, 'A');
}

// Turns each press into one of three things: a key held down, a queue of arrow taps, or a walk
// with Tab to a target. press only starts it; passTime, called as time goes on, does the rest.
// Since press refuses while anything is under way, queue and target are never both set.
class Keyboard : public ScriptHands {
public:
    bool press(const std::string& name, Object& what, bool stays) override {
        if (isBusy()) return false;
        if (name == "GoOn" || name == "ConfirmButton") return hold(name, Key::Enter, stays), true;
        // The last character is the answer's number, counted from 1.
        if (name.starts_with("Choice")) return chooseAnswer(name.back() - '0'), true;
        if (const Key key = capOn(what); key != Key::None) return hold(name, key, stays), true;
        // No key leads there directly, so goOn walks to it. True means only that he has set out:
        // if he never arrives, the log alone tells.
        name_ = name;
        target_ = &what;
        steps_ = 0;
        return true;
    }

    bool release(std::string_view name) override {
        const auto found = std::ranges::find(held_, name, &Held::name);
        if (found == held_.end()) return false;
        Input::release(found->key);
        held_.erase(found);
        return true;
    }

    void steer(Vec2 way) override {
        for (const auto& [key, side] : {std::pair{Key::Left, -1.f}, {Key::Right, 1.f}}) {
            const bool held = way.x * side > 0;
            // Only a change is passed on; with way.x at 0 both arrows come up.
            if (held == Input::held(key)) continue;
            held ? Input::press(key) : Input::release(key);
        }
    }

    bool isBusy() const override {
        // A key that stays down doesn't count, so he can press other buttons while he holds it.
        return target_ || !taps_.empty() || std::ranges::any_of(held_, [](const Held& one) { return one.until >= 0; });
    }

    void passTime() override {
        // Goes through a copy, because release erases from held_.
        for (const Held& one : std::vector(held_))
            if (one.until >= 0 && Time::real() >= one.until) release(one.name);
        if (++frames_ < frames_between_taps) return;
        if (!taps_.empty()) {
            tap(taps_.front());
            taps_.pop_front();
        } else if (target_) goOn();
    }

private:
    struct Held {
        std::string name;
        Key key;
        double until;   // below 0: until released
    };

    void hold(const std::string& name, Key key, bool stays) {
        // Keeps each name in held_ at most once, since release lets go of just the first it finds.
        release(name);
        Input::press(key);
        held_.push_back({name, key, stays ? -1 : Time::real() + press_lasts});
    }

    void tap(Key key) {
        Input::press(key);
        Input::release(key);
        frames_ = 0;
    }

    // Up as far as it goes, and down again.
    void chooseAnswer(int number) {
        // Third answer: seven times Up, then twice Down.
        taps_.assign(7, Key::Up);
        taps_.insert(taps_.end(), static_cast<std::size_t>(number - 1), Key::Down);
    }

    void goOn() {
        const Ref<Control> control = target_->get<Control>();
        if (!target_->isActive()) target_ = nullptr;   // it went while he was on his way
        else if (control && control->isPointedAt()) {
            target_ = nullptr;
            // Held rather than tapped, so he stays busy until passTime releases it.
            hold(name_, Key::Enter, false);
        } else if (++steps_ <= most_steps) tap(Key::Tab);
        else {
            target_ = nullptr;
            logError(name_ + " can't be reached with the keyboard");
        }
    }

    std::vector<Held> held_;
    std::deque<Key> taps_;
    std::string name_;
    Ref<Object> target_;
    int steps_ = 0, frames_ = 0;
};

ScriptDeed mouse(const std::string& state, const std::string&) {
    if (state != "off") throw std::runtime_error("it can only be taken away: mouse off");
    // The hands change when the deed is made, not when it first runs.
    ScriptHands::instead = std::make_unique<Keyboard>();
    return [](double) { return true; };
}
const ScriptVerb verb{"mouse", mouse};

}  // namespace
