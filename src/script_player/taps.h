// Deeds of a scripted player that consist of others, and of taps on one button after the other.
#pragma once
#include "engine/program/script.h"

#include <functional>
#include <string>
#include <vector>

constexpr double between_taps = 0.25;   // seconds: a tap lasts 0.15

namespace engine {
class Control;
}

struct Tap {
    std::string button;
    bool ifItShows = false;
    std::function<void()> before = {};   // how he finds it
};
using Taps = std::vector<Tap>;
engine::ScriptDeed tapped(Taps all);   // each as soon as it can be pressed
bool closeWindow();                    // by its way out; false when none can be pressed

// What he could press now, by name, as far as it is meant.
std::vector<std::string> controlsInReach(const std::function<bool(const engine::Control&)>& isMeant);

// Each begins when its turn comes: what he did before may have changed what there is to do.
using DeedsInTurn = std::vector<std::function<engine::ScriptDeed()>>;
engine::ScriptDeed inTurn(DeedsInTurn deeds);
