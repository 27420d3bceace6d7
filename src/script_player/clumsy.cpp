//     clumsily adventure 72000 7   does what the line says, and now and then two things at once happen on the way: two buttons, or one of
//                                  them just as he or his companion falls. Unlike `pairs` it is for good: he has to get on with it
#include "engine/program/script.h"
#include "engine/widgets/widgets.h"
#include "script_player/happenings.h"
#include "script_player/screen.h"
#include "script_player/taps.h"

#include <algorithm>
#include <iostream>
#include <random>

namespace {

constexpr unsigned longest_gap = 20;            // frames between the two; a tap lasts nine
constexpr unsigned soonest = 5, latest = 35;    // seconds between two blunders
constexpr unsigned one_death_of = 6;            // or he would lose every great fight
constexpr double sees_it = 2, closes_for = 2;   // seconds

// Whoever leaves the game, or loads another one, isn't on his way any more.
bool isForGood(const Happening& one) {
    constexpr const char* accidents[] = {"(a death)", "(a friend's death)", "(a letter)"};
    constexpr const char* farewells[] = {"LoadGame", "ExitGame", "MainMenu", "Leave", "Yes"};
    if (one.name.starts_with('(')) return std::ranges::count(accidents, one.name) > 0;
    return std::ranges::none_of(farewells, [&](const char* word) { return one.name.find(word) != std::string::npos; });
}

class Clumsily {
public:
    Clumsily(ScriptDeed deed, std::seed_seq life) : deed_(std::move(deed)), dice_(life) {}

    bool operator()(double now) {
        if (second_.begin && now >= secondAt_) std::exchange(second_, {}).begin();
        if (now >= next_ && !Widgets::findShown("MainMenu")) blunder(now);
        const double since = now - secondAt_ - sees_it;
        if (since > 0 && since < closes_for && !isFree() && now - closed_ > between_taps) closed_ = now, closeWindow();
        return deed_(now);
    }

private:
    void blunder(double now) {
        next_ = now + soonest + dice_() % (latest - soonest);
        std::vector<Happening> all = happeningsNow();
        std::erase_if(all, [this](const Happening& one) {
            const bool isDeath = one.name.ends_with("death)");
            return !isForGood(one) || (isDeath && dice_() % one_death_of != 0);
        });
        if (all.empty()) return;
        const Happening first = all[dice_() % all.size()];
        second_ = all[dice_() % all.size()];
        const unsigned gap = dice_() % (longest_gap + 1);
        secondAt_ = now + gap * Script::frame_seconds;
        std::cout << "      at once: " << first.name << ", " << second_.name << " after " << gap << " frames\n";
        first.begin();
    }

    ScriptDeed deed_;
    std::mt19937 dice_;   // its own: the game's fall as they would without it
    Happening second_;
    double next_ = soonest, secondAt_ = 0, closed_ = 0;
};

ScriptDeed clumsily(const std::string& verb, const std::string& line) {
    return Clumsily(ScriptVerb::deedOf(verb + ' ' + line), std::seed_seq(line.begin(), line.end()));
}

const ScriptVerb verb{"clumsily", clumsily};

}  // namespace
