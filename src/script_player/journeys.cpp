//     travel PLACE   gets there as players do: by the map if it shows the place and lets him go, else by the ways that he has seen
#include "script_player/journeys.h"

#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/core/scenes.h"
#include "engine/widgets/widgets.h"
#include "script_player/screen.h"
#include "script_player/surroundings.h"
#include "script_player/taps.h"
#include "world/map/world_map.h"
#include "world/triggers/interactable.h"

#include <functional>
#include <limits>
#include <map>
#include <queue>
#include <set>
#include <stdexcept>

namespace {

constexpr double longest_journey = 1200;   // seconds

struct Way {
    std::string name, to;
    bool isOpen;
};
std::map<std::string, std::vector<Way>> seen;   // from each place, when he was there last

struct Road {
    std::string end, firstWay = "";   // no way: he is there
    int length = 0;                   // places
};
// The shortest road on foot to a place that he is looking for. None: he knows none.
std::optional<Road> roadFrom(const std::string& start, const std::function<bool(const std::string& place)>& isSought) {
    std::queue<Road> roads{{{start}}};
    for (std::set<std::string> passed{start}; !roads.empty(); roads.pop()) {
        const Road road = roads.front();
        if (isSought(road.end)) return road;
        for (const Way& way : seen[road.end])
            if (way.isOpen && passed.insert(way.to).second) roads.push({way.to, road.firstWay.empty() ? way.name : road.firstWay, road.length + 1});
    }
    return {};
}
std::optional<Road> roadTo(const std::string& goal, const std::string& start = Scenes::current()) {
    return roadFrom(start, [&](const std::string& place) { return place == goal; });
}

// As near as the map leads him: not everything is on it, such as what lies under the earth. None: he is as near on foot.
Ref<Node> onTheMap(const std::string& goal) {
    const std::optional<Road> onFoot = roadTo(goal);
    int least = onFoot ? onFoot->length : std::numeric_limits<int>::max();
    Ref<Node> nearest;
    for (const Ref<Node>& spot : NodeManager::instance->AllNodes) {
        spot->RevealCheckThisNode();
        const std::optional<Road> rest = spot->Revealed && spot->IsOnThePage() ? roadTo(goal, spot->Contained_Scene_ID) : std::nullopt;
        if (rest && rest->length < least) least = rest->length, nearest = spot;
    }
    return nearest;
}

class Travel {
public:
    explicit Travel(const std::string& goal) : goal_(goal) {}

    bool operator()(double now) {
        if (now > longest_journey) throw std::runtime_error("he never gets there");
        if (deed_) {
            if (deed_(now - since_)) deed_ = nullptr;
            return false;
        }
        if (!hasArrived(now - since_)) return false;
        if (Scenes::current() == goal_) return true;
        since_ = now;
        if (std::exchange(looksAtMap_, false) && !isAttacked()) return deed_ = byMap(), false;
        lookAround();
        const std::optional<Road> road = roadTo(goal_);
        if (!road) throw std::runtime_error("he knows no way there");
        deed_ = ScriptVerb::deed("use", road->firstWay);
        return false;
    }

private:
    // Whatever speaks against it is shown, and once he presses again he goes all the same.
    ScriptDeed byMap() const {
        const Ref<Node> spot = onTheMap(goal_);
        if (!spot || !isFree()) return tapped({});
        const Taps taps{{"Menu_Button"}, {"MapButton", true}, {spot->object().name(), true}, {"FastTravelButton", true}, {"GiveUp", true}, {"FastTravelButton", true}};
        return inTurn({[taps] { return tapped(taps); }, [] { return closesPages; }});
    }
    static bool closesPages(double) { return !NodeManager::instance->FastTravel_InProgress && (isFree() || !closeWindow()); }

    std::string goal_;
    ScriptDeed deed_;
    bool looksAtMap_ = true;
    double since_ = 0;
};

ScriptDeed travel(const std::string& place, const std::string&) {
    if (!Scenes::exists(place)) throw std::runtime_error("there is no such place");
    return Travel(place);
}
const ScriptVerb verb{"travel", travel};

}  // namespace

void lookAround() {
    std::vector<Way>& ways = seen[Scenes::current()];
    ways.clear();
    for (const Ref<Interactable>& way : SceneLoader::instance->Portals)
        if (way && !way->TargetScene.empty()) ways.push_back({way->object().name(), way->TargetScene, way->object().isActive()});
}

bool knowsTheWayTo(const std::string& place) { return onTheMap(place) || roadTo(place); }

std::string whereToSeek(const std::string& place, const std::string& near) {
    for (const auto& [before, ways] : seen)
        if (std::ranges::any_of(ways, [&](const Way& way) { return way.to == place; })) return before;
    const std::optional<Road> unknown = roadFrom(near.empty() ? Scenes::current() : near, [](const std::string& other) { return seen[other].empty(); });
    return unknown ? unknown->end : near;
}
