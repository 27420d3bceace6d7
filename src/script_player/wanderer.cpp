// wander 60: for so many seconds he touches whatever he sees, and goes anywhere. The run fails when he is caught somewhere.
// "wander 60 2" is another walk.
#include "core/game_manager.h"
#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "engine/program/script.h"
#include "engine/widgets/widgets.h"
#include "script_player/screen.h"
#include "script_player/taps.h"
#include "ui/window_keys.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <random>
#include <stdexcept>

namespace {

// Captivity counts from the last moment he could walk, so long talks and menus are allowed as long
// as they end within this time.
constexpr double between_touches = 0.3, longest_captivity = 150;   // seconds
constexpr std::size_t longest_report = 600;   // letters
constexpr std::string_view ways_out_of_the_game[] = {"ExitGame", "LoadGame", "Leave", "Settings"};

bool canWalk() {
    const Ref<Unit> player = thePlayer();
    return player && player->MyUnitData->Alive && player->Can_Control && isFree() && !GameManager::instance->Paused;
}

template <class Kind> bool isMeant(const Control& one) { return one.get<Kind>() && !contains(ways_out_of_the_game, one.name()); }

class Wander {
public:
    // The same walk number gives the same throws; without one the seed is 1. The seconds must be a
    // number, as std::stod throws on anything else, empty text included.
    Wander(const std::string& seconds, const std::string& walk) : end_(std::stod(seconds)), dice_(walk.empty() ? 1 : std::stoul(walk)) {}

    bool operator()(double now) {
        if (canWalk()) free_ = now;
        if (now - free_ > longest_captivity) throw std::runtime_error("he is caught. The last things he touched:" + touched_);
        if (now - last_ >= between_touches) {
            last_ = now;
            if (oneIn(3)) walk();
            // Ways out are tried only while he can't walk, and then at one touch in five;
            // otherwise he presses buttons. While he can walk, the second throw isn't made at all,
            // so a change in the order here changes each walk that follows.
            touch(!canWalk() && oneIn(5) ? controlsInReach(isMeant<WayOut>) : controlsInReach(isMeant<Button>));
        }
        // Time alone doesn't end it: he has to be free as well. Caught at second 50 of "wander
        // 60", he goes on until he can walk, or fails soon after second 200.
        return now >= end_ && canWalk();
    }

private:
    bool oneIn(unsigned number) { return dice_() % number == 0; }
    void walk() {
        if (oneIn(13)) goesRight_ = !goesRight_;
        Widgets::set("Controller_Joy", goesRight_ ? "1 0" : "-1 0");
    }
    void touch(const std::vector<std::string>& things) {
        if (things.empty()) return;
        const std::string& one = things[dice_() % things.size()];
        if (!Widgets::press(one)) return;
        // Emptied before the new name is added, so the newest touch is always in the report.
        if (touched_.size() > longest_report) touched_.clear();
        touched_ += " " + one;
    }

    double end_, free_ = 0, last_ = 0;
    bool goesRight_ = true;
    std::string touched_;
    std::mt19937 dice_;   // its own: the game's dice fall as they would without him
};
ScriptDeed wander(const std::string& seconds, const std::string& walk) { return Wander(seconds, walk); }

const ScriptVerb verbs[] = {{"wander", wander}};

}  // namespace
