//     read      taps a talk on to its end, or to where it wants an answer
//     choose 2  takes the second answer
//     settle    takes what comes, fights and talks alike, until it is quiet for some seconds. Asked, he gives the first answer.
//               "settle 8" is for whoever comes late
#include "engine/widgets/widgets.h"
#include "script_player/listener.h"
#include "script_player/surroundings.h"
#include "script_player/taps.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <stdexcept>

namespace {

constexpr double calm_after = 3;   // seconds

ScriptDeed read(const std::string&, const std::string&) {
    return [began = false, heard = 0.0, tapped = 0.0](double now) mutable {
        if (Widgets::findShown("ConfirmButton")) return true;
        if (Widgets::findShown("GoOn")) {
            began = true;
            heard = now;
            if (now - tapped >= secondsForALine(between_taps)) {
                if (lookAtWhoeverSpeaks() && Widgets::press("GoOn")) tapped = now;
            }
        }
        if (now > patience) throw std::runtime_error("the talk doesn't end");
        if (!began && now > held_up_after) throw std::runtime_error("nobody talks");
        return began && now - heard > seconds_until_silence;
    };
}

ScriptDeed choose(const std::string& number, const std::string&) {
    return [answer = "Choice" + number, taken = -1.0, confirmed = -1.0](double now) mutable {
        if (now > held_up_after) throw std::runtime_error("there is no such answer");
        if (taken < 0) taken = Widgets::press(answer) ? now : -1;
        else if (confirmed < 0 && now - taken >= between_taps) confirmed = Widgets::press("ConfirmButton") ? now : -1;
        return confirmed >= 0 && now - confirmed >= between_taps;
    };
}

ScriptDeed settle(const std::string& seconds, const std::string&) {
    return [quiet = seconds.empty() ? calm_after : std::stod(seconds), deed = ScriptDeed(), since = 0.0, last = 0.0](double now) mutable {
        if (now > longest_course) throw std::runtime_error("it doesn't get quiet");
        if (deed) {
            if (deed(now - since)) deed = nullptr;
            last = now;
            return false;
        }
        since = now;
        if (Widgets::findShown("ConfirmButton")) deed = choose("1", "");
        else if (Widgets::findShown("GoOn")) deed = read("", "");
        else if (!thePlayer()->MyUnitData->Alive || isAttacked()) deed = ScriptVerb::deed("fight");
        else return now - last > quiet;
        return false;
    };
}

const ScriptVerb verbs[] = {{"read", read}, {"choose", choose}, {"settle", settle}};

}  // namespace
