/*
 * Works through lists of taps and of deeds a little at a time: each call gets the seconds since
 * the deed began, does at most one tap, and returns true once the whole list is done. The other
 * two functions look once at the controls of the moment, to press a way out or to gather names.
 */
#include "script_player/taps.h"

#include "engine/core/lists.h"
#include "engine/core/scenes.h"
#include "engine/widgets/script_hands.h"
#include "engine/widgets/widgets.h"
#include "ui/window_keys.h"

#include <algorithm>
#include <stdexcept>

namespace {

constexpr double a_moment = 0.6, patience = 4;   // seconds

}  // namespace

engine::ScriptDeed tapped(Taps all) {
    return [all = std::move(all), next = 0u, since = 0.0](double now) mutable {
        if (all.empty()) return true;
        if (engine::ScriptHands::instead && engine::ScriptHands::instead->isBusy()) return since = now, false;   // a key after the other
        if (now - since < between_taps) return false;   // after the last one, too: what it does shows then
        if (next == all.size()) return true;
        const Tap& tap = all[next];
        if (tap.before) tap.before();
        if (!engine::Widgets::press(tap.button)) {
            // The wait counts from the last tap, or from when the hands were last busy. A button
            // that needn't show is skipped after 0.6 seconds; a needed one ends the run after 4.
            if (now - since < (tap.ifItShows ? a_moment : patience)) return false;
            if (!tap.ifItShows) throw std::runtime_error(tap.button + " can't be pressed");
        }
        ++next;
        since = now;
        return false;
    };
}

bool closeWindow() {
    const std::vector<engine::Ref<WayOut>> all = engine::Scenes::findAll<WayOut>();
    return std::any_of(all.rbegin(), all.rend(), [](const engine::Ref<WayOut>& one) {   // a question before the window that asks it
        return one->object().isActive() && engine::Widgets::press(one->object().name());
    });
}

std::vector<std::string> controlsInReach(const std::function<bool(const engine::Control&)>& isMeant) {
    std::vector<std::string> names;
    for (const engine::Ref<engine::Control>& one : engine::Widgets::inReach())
        if (isMeant(*one)) engine::addOnce(names, one->name());
    return names;
}

engine::ScriptDeed inTurn(DeedsInTurn deeds) {
    return [deeds = std::move(deeds), next = 0u, deed = engine::ScriptDeed(), since = 0.0](double now) mutable {
        // Each deed gets a clock that starts at 0 with its turn. When one is done, the next is
        // made in the same call, but first runs in the call after.
        if (deed && deed(now - since)) deed = nullptr;
        if (deed) return false;
        if (next == deeds.size()) return true;
        deed = deeds[next++]();
        since = now;
        return false;
    };
}
