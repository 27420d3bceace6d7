#include "unit/actor/elbow_room.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/time.h"
#include "engine/physics/collider.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "story/services/waiting.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float from_foes = 0.18f, from_friends = 0.17f, while_they_strike = 0.08f;   // units, from middle to middle of two people
constexpr float nearest = 0.75f, furthest = 0.95f;         // shares of his reach: between them he stands
constexpr float in_his_face = 10;                          // whom he fights counts more than all who stand about
constexpr float side_step = 0.3f;                          // units a second
constexpr float hardly_a_step = 0.0005f;                   // units: nobody sees it
constexpr float in_one = 0.02f;                            // units between two who look like one
constexpr float great = 0.05f, push_out = 1.5f;            // broader than a man by twice that; units a second
constexpr float widest = 0.8f;                             // units; nobody takes more room
constexpr float over_the_floor = 0.08f;                    // units

// Three whom his flares have called would look like one.
bool comesAlong(const Unit& unit) { return unit.Master_To_Defend && unit.Master_To_Defend == thePlayer(); }

// The player goes where he likes; others make room between two blows.
bool canStepAside(const Unit& unit) {
    if (unit.isPlayer || unit.MyAI == AI::None || !(unit.InCombat || comesAlong(unit)) || unit.isGhost || unit.isDummy) return false;
    if (unit.Can_Not_Move || !unit.Can_Control || unit.Stuned || unit.Frozen || unit.Prisoned || unit.DoingCustomAnim) return false;
    return (unit.CurrentState == UnitState::Idle || unit.CurrentState == UnitState::Attacking) && isQuiet();   // in talks and films all stand still
}

// The nearest that he lets somebody come, when one of them strikes so far from his middle. Great jaws don't reach whoever stands below them.
float keepsAway(const Unit& unit, float reach) {
    const float body = unit.isBigBoy || isEliteOrBoss(unit) ? std::min(girth(unit), reach) : 0;
    return std::lerp(body, reach, nearest);
}

// Whoever takes no part in fights is still somebody to stand beside.
bool isInTheWay(const Unit& one, const Unit& unit) { return isHere(one) && !one.isDummy && !(one.isGhost && unit.InCombat); }

// Whoever made room for somebody who walks by would be pushed along before him. In a fight only the player's friends wait until he stands.
bool passesBy(const Unit& walker, const Unit& unit) {
    if (walker.CurrentState != UnitState::Moving) return false;
    return !unit.InCombat || (walker.isPlayer && walker.MyUnitData->Team == unit.MyUnitData->Team);
}

// Nobody steps so far that his opponent would follow him: the two would wander off.
float roomFrom(const Unit& unit, const Unit& other) {
    if (other.MyUnitData->Team == unit.MyUnitData->Team) return unit.InCombat && unit.Current_Target ? while_they_strike : from_friends;
    const float othersReach = other.AI_CurrentRange + (other.isPlayer ? girth(unit) : 0);
    return std::min({from_foes + girth(unit) + girth(other), keepsAway(unit, unit.AI_CurrentRange), keepsAway(unit, othersReach)});
}

// Where the first rank is full, the second doesn't step back out of reach: it would come again at once.
bool wouldLeaveHisFoe(const Unit& unit, float way) {
    if (!unit.Current_Target) return false;
    const float from = unit.position().x - unit.Current_Target->position().x;
    return from * way > 0 && std::abs(from) > unit.AI_CurrentRange * furthest;
}

// Nor does anybody step so far from whom he follows that he would be called back, and never get to a blow.
bool wouldLeaveHisMaster(const Unit& unit, float way) {
    const Unit* const master = unit.Master_To_Defend.get();
    if (!master || !master->MyUnitData->Alive) return false;
    const float from = unit.position().x - master->position().x;
    return from * way > 0 && std::abs(from) > unit.Far_Distance * furthest;
}

// Where the player steps back to a wall she would stand between the two, in him, for as long as he stays.
bool isPushedToAWall(const Unit& unit, float way) {
    return comesAlong(unit) && std::abs(unit.position().x - thePlayer()->position().x) < in_one && !isWayFree(unit, way > 0 ? in_one : -in_one);
}

// The player doesn't walk into whoever is as broad as a cart, nor does his own blow carry him there. A roll takes him past.
// He stays in his foe's reach, or that one would push him about instead of striking.
void keepOutOfGreatFoes(Unit& player, const std::vector<Ref<Unit>>& present) {
    if (!player.InCombat || player.CurrentState == UnitState::Tumbling || player.Shifting || !isQuiet()) return;
    const Vec3 here = player.position();
    for (const Ref<Unit>& somebody : present) {
        const Unit* const one = somebody.get();
        if (!one || !one->InCombat || girth(*one) < great || !isEliteOrBoss(*one) || !one->MyUnitData->Alive || one->isGhost || one->isDummy) continue;
        const Vec3 from = here - one->position();
        const float breadth = one->MyColl->bounds().halfSize.x;
        const float within = std::min(breadth + half_a_person, keepsAway(*one, one->AI_CurrentRange)) - std::abs(from.x);
        if (one->MyUnitData->Team == player.MyUnitData->Team || within <= 0 || std::abs(from.y) > same_floor) continue;
        const bool goesRight = std::abs(from.x) < breadth / 2 ? player.LookingRight : from.x > 0;
        const float way = std::min(within, push_out * Time::fixedStep) * (goesRight ? 1.f : -1.f);
        if (isWayFree(player, way)) player.object().setPosition(here + Vec3{way, 0, 0});
        return;
    }
}

}  // namespace

float girth(const Unit& unit) { return unit.MyColl ? std::max(0.f, unit.MyColl->size.x / 2 - half_a_person) : 0; }

bool isWayFree(const Unit& unit, float way) {
    const Vec2 middle{unit.position().x, std::max(unit.MidPoint->position().y, unit.position().y + over_the_floor)};   // he may lie there
    return way == 0 || rayCast(middle, {way > 0 ? 1.f : -1.f, 0}, std::abs(way) + half_a_person, solid_layers).empty();
}

void takeElbowRoom(Unit& unit) {
    const Ref<SceneLoader> scene = SceneLoader::instance;
    if (scene && unit.isPlayer) keepOutOfGreatFoes(unit, scene->Active_Units);
    if (!scene || !canStepAside(unit)) return;
    const Vec3 here = unit.position();
    float push = 0, counted = 0;
    bool isBefore = true;   // of two on one spot the first steps back
    const Unit* const foe = unit.Current_Target.get();
    for (const Ref<Unit>& somebody : scene->Active_Units) {
        const Unit* const one = somebody.get();   // looked up once: in a battle everybody asks about everybody
        if (!one) continue;
        if (one == &unit) {
            isBefore = false;
            continue;
        }
        const Vec3 from = here - one->position();
        if (std::abs(from.x) > widest || std::abs(from.y) > same_floor || !isInTheWay(*one, unit) || passesBy(*one, unit)) continue;
        const float missing = roomFrom(unit, *one) - std::abs(from.x);
        if (missing <= 0) continue;
        const float aside = from.x > 0 || (from.x == 0 && isBefore) ? 1.f : -1.f, counts = one == foe ? in_his_face : 1;
        push += aside * missing * counts;
        counted += counts;
    }
    if (push == 0) return;
    // Half of what is missing, for the other steps back, too: with whole steps a row of people would tremble.
    const float longest = side_step * Time::fixedStep;
    float way = std::clamp(push / counted / 2, -longest, longest);
    if (isPushedToAWall(unit, way)) way = -way;
    if (std::abs(way) < hardly_a_step || wouldLeaveHisFoe(unit, way) || wouldLeaveHisMaster(unit, way)) return;
    unit.object().setPosition(here + Vec3{way, 0, 0});
}
