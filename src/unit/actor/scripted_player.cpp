// What a player does without thinking, for scripts. He looks at the game as it is, and touches stick and buttons alone.
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/program/script.h"
#include "engine/widgets/widgets.h"
#include "unit/actor/unit.h"

#include <cmath>
#include <stdexcept>

namespace {

constexpr double patience = 60;              // seconds for each of these
constexpr float beside = 0.05f;              // units
constexpr double held_up_after = 4;          // seconds without a step
constexpr double between_taps = 0.25;        // seconds: a tap lasts 0.15
constexpr double seconds_until_silence = 1;  // between the lines of a talk nothing shows for a moment

void steer(float way) { Widgets::set("Controller_Joy", way > 0 ? "1 0" : way < 0 ? "-1 0" : "0 0"); }

// Somebody of this identifier, or something of this name, in the present place.
Ref<Object> thingNamed(const std::string& name) {
    const Ref<SceneLoader> place = SceneLoader::instance;
    if (!place) return nullptr;
    if (const Ref<Unit> unit = place->GetActorViaID(name)) return &unit->object();
    const Ref<Object> below = place->object().findBelow(name);
    return below ? below : Scenes::find(name);
}

// go NAME: walks until he stands before it.
ScriptDeed go(const std::string& name, const std::string&) {
    return [name, last = 0.f, moved = 0.0](double now) mutable {
        const Ref<Object> goal = thingNamed(name);
        if (!goal) throw std::runtime_error("there is nothing of that name in this place");
        const float here = thePlayer()->position().x, way = goal->position().x - here;
        if (std::abs(way) < beside) {
            steer(0);
            return true;
        }
        if (std::abs(here - last) > beside) last = here, moved = now;
        if (now - moved > held_up_after || now > patience)
            throw std::runtime_error("he doesn't get there: " + std::to_string(way) + " left, from " + std::to_string(here));
        steer(way);
        return false;
    };
}

// read: taps a talk on to its end, or to where it wants an answer.
ScriptDeed read(const std::string&, const std::string&) {
    return [began = false, heard = 0.0, tapped = 0.0](double now) mutable {
        if (Widgets::findShown("ConfirmButton")) return true;
        if (Widgets::findShown("GoOn")) {
            began = true;
            heard = now;
            if (now - tapped >= between_taps && Widgets::press("GoOn")) tapped = now;
        }
        if (now > patience) throw std::runtime_error("the talk doesn't end");
        if (!began && now > held_up_after) throw std::runtime_error("nobody talks");
        return began && now - heard > seconds_until_silence;
    };
}

// choose 2: takes the second answer.
ScriptDeed choose(const std::string& number, const std::string&) {
    return [answer = "Choice" + number, taken = -1.0, confirmed = -1.0](double now) mutable {
        if (now > held_up_after) throw std::runtime_error("there is no such answer");
        if (taken < 0) taken = Widgets::press(answer) ? now : -1;
        else if (confirmed < 0 && now - taken >= between_taps) confirmed = Widgets::press("ConfirmButton") ? now : -1;
        return confirmed >= 0 && now - confirmed >= between_taps;
    };
}

const ScriptVerb verbs[] = {{"go", go}, {"read", read}, {"choose", choose}};

}  // namespace
