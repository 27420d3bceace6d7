//     flee      runs for the nearest way out, and leaves by it when nobody follows him any more. Some never shake them off
//     despair   lets his second chance go, and is back at his last save
#include "combat/deeds.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "script_player/surroundings.h"
#include "script_player/taps.h"
#include "story/arenas/mini_games.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/triggers/interactable.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace {

class Flee {
public:
    bool operator()(double now) {
        if (!place_) return hasArrived(now - pressed_);
        if (!way_ || !way_->object().isActive() || now > longest_flight || !thePlayer()->MyUnitData->Alive) return steer(0), true;
        const float way = way_->position().x - thePlayer()->position().x;
        steer(std::abs(way) < beside ? 0 : way);
        if (now - pressed_ > a_breath && Widgets::press(std::abs(way) < arm_length ? "Button_Portal" : "Roll")) pressed_ = now;
        return false;
    }

private:
    static Ref<Interactable> nearestWay() {
        const std::vector<Ref<Interactable>> ways = waysOut();
        const auto nearest = std::ranges::min_element(ways, {}, [](const Ref<Interactable>& way) { return distance(*way, *thePlayer()); });
        return nearest == ways.end() ? nullptr : *nearest;
    }

    static constexpr double longest_flight = 30, a_breath = 1;   // seconds
    Ref<SceneLoader> place_ = SceneLoader::instance;   // it is gone once he has left it
    Ref<Interactable> way_ = nearestWay();
    double pressed_ = 0;
};
ScriptDeed flee(const std::string&, const std::string&) { return Flee(); }

ScriptDeed despair(const std::string&, const std::string&) {
    return [tapped = 0.0](double now) mutable {
        if (!SceneLoader::instance || thePlayer()->MyUnitData->Alive) return true;
        if (now > patience) throw std::runtime_error("he can't give up");
        const Ref<MiniGame> chance = GameManager::instance->MG;
        const bool isPlaying = chance && chance->object().isActive();
        if (now - tapped > between_taps && Widgets::press(isPlaying ? "Stop" : "LeaveDeath")) tapped = now;
        return false;
    };
}

const ScriptVerb verbs[] = {{"flee", flee}, {"despair", despair}};

}  // namespace
