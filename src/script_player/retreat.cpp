//     flee       runs for the nearest way out, and leaves by it when nobody follows him any more. Some never shake them off
//     despair    lets his second chance go, and is back at his last save
//     lose NAME  walks up to him, or to the nearest enemy, falls to the first blow, and despairs
#include "combat/deeds.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "script_player/surroundings.h"
#include "script_player/taps.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/triggers/interactable.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace {

// He may have opened a page just as he fell.
bool letsChanceGo() { return Widgets::press(arrowRuns() ? "Stop" : "LeaveDeath") || closeWindow(); }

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
        if (now - tapped > between_taps && letsChanceGo()) tapped = now;
        return false;
    };
}

class Lose {
public:
    explicit Lose(const std::string& name) : name_(name) {}

    bool operator()(double now) {
        if (!place_ || SceneLoader::instance != place_) return hasArrived(now - tapped_);
        if (now > longest_fight) throw std::runtime_error("nobody beats him");
        Unit& player = *thePlayer();
        if (player.MyUnitData->Alive) {
            player.MyUnitData->Current_HP = 1;
            if (now - tapped_ > between_taps && Widgets::press("GoOn")) tapped_ = now;   // a boss has something to say between two lives
            const Ref<Unit> enemy = nearestEnemy(player, whole_place);
            const Ref<Object> goal = enemy || name_.empty() ? (enemy ? &enemy->object() : nullptr) : thingNamed(name_);
            const float way = goal ? goal->position().x - player.position().x : 0;
            steer(std::abs(way) < arm_length ? 0 : way);
            return false;
        }
        steer(0);
        if (now - tapped_ > between_taps && letsChanceGo()) tapped_ = now;
        return false;
    }

private:
    static constexpr double longest_fight = 300;   // seconds
    std::string name_;
    Ref<SceneLoader> place_ = SceneLoader::instance;
    double tapped_ = 0;
};
ScriptDeed lose(const std::string& name, const std::string&) { return Lose(name); }

const ScriptVerb verbs[] = {{"flee", flee}, {"despair", despair}, {"lose", lose}};

}  // namespace
