// blunder 60: a hand that knows nothing presses anything for so many seconds, and walks to and fro meanwhile.
// It fails where a player would be stuck: nothing on the screen can be pressed any more.
#include "engine/input/input.h"
#include "engine/numbers/random.h"
#include "engine/program/script.h"
#include "engine/widgets/widgets.h"
#include "script_player/taps.h"
#include "ui/window_keys.h"

#include <stdexcept>
#include <string>

namespace {

constexpr double between_deeds = 0.25;    // seconds: a tap lasts 0.15
constexpr double stuck_after = 45;        // seconds: longer than any film
constexpr int finger = 50;                // neither the player's nor a script's
constexpr int chance_of_tap = 20, chance_of_stick = 25;   // percent; else it presses a control
constexpr int chance_of_way_out = 12;                     // percent of what it presses: some windows have a hundred buttons
constexpr int chance_of_second_finger = 25;               // percent of what it presses: both come down, and up, in one moment
constexpr int chance_of_turning = 6, chance_of_halt = 15; // percent, each time it is at the stick: so it gets around
constexpr Vec2 screen{1280, 720};

// What leaves the game would end the run, and not by a fault.
bool leavesTheGame(const Control& one) { return one.name() == "ExitGame" || one.name() == "Leave"; }

class Blunder {
public:
    explicit Blunder(const std::string& seconds) : longest_(std::stod(seconds)) {}

    bool operator()(double now) {
        if (now - last_ < between_deeds) return false;
        last_ = now;
        if (taps_) Input::releasePointer(finger);
        taps_ = false;
        const int dice = Random::below(100);
        if (dice < chance_of_tap) {
            Input::pressPointer({Random::real(0, screen.x), Random::real(0, screen.y)}, finger);
            taps_ = true;
        } else if (dice < chance_of_tap + chance_of_stick) {
            if (moveStick()) pressed_ = now;
        } else if (pressAny()) {
            pressed_ = now;
            if (Random::below(100) < chance_of_second_finger) pressAny();
        }
        if (now - pressed_ > stuck_after) throw std::runtime_error("nothing can be pressed any more");
        if (now < longest_) return false;
        Input::releasePointer(finger);
        Widgets::set("Controller_Joy", "0 0");
        return true;
    }

private:
    bool moveStick() {
        static const std::vector<const char*> elsewhere{"0 0", "0 1", "0 -1"};
        if (Random::below(100) < chance_of_turning) goesRight_ = !goesRight_;
        return Widgets::set("Controller_Joy", Random::below(100) < chance_of_halt ? Random::pick(elsewhere) : goesRight_ ? "1 0" : "-1 0");
    }
    static bool pressAny() {
        const bool leaves = Random::below(100) < chance_of_way_out;
        const std::vector<std::string> names = controlsInReach([=](const Control& one) { return !one.get<Joystick>() && !leavesTheGame(one) && (!leaves || one.get<WayOut>()); });
        return !names.empty() && Widgets::press(Random::pick(names));
    }

    double longest_, last_ = 0, pressed_ = 0;
    bool taps_ = false, goesRight_ = true;
};
ScriptDeed blunder(const std::string& seconds, const std::string&) { return Blunder(seconds); }

const ScriptVerb verb{"blunder", blunder};

}  // namespace
