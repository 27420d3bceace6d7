#include "unit/actor/elbow_room.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/core/time.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "story/cinematics/actors.h"
#include "story/services/waiting.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace {

constexpr float from_foes = 0.18f, from_friends = 0.08f;   // units, from middle to middle of two people
constexpr float nearest = 0.75f, furthest = 0.95f;         // shares of his reach: between them he stands
constexpr float in_his_face = 10;                          // whom he fights counts more than all who stand about
constexpr float side_step = 0.3f;                          // units a second
constexpr float hardly_a_step = 0.0005f;                   // units: nobody sees it
constexpr float in_one = 0.02f;                            // units between two who look like one
constexpr float great = 0.05f, push_out = 1.5f;            // broader than a man by twice that; units a second
constexpr float same_floor = 0.3f, widest = 0.8f;          // units; nobody takes more room
constexpr float over_the_floor = 0.08f, half_a_person = 0.055f, speech_of_a_man = 0.37f;   // how high it hangs
constexpr float to_be_seen = 0.17f, half_to_be_seen = 0.125f, farthest_step = 0.4f, short_step = 0.04f;   // units
constexpr float near_each_other = 1;                       // units: between two who are shown together nobody stands,
constexpr float room_for_a_third = 0.7f;                   // but whoever has a line, and farther apart his companion and people of the story
constexpr float side_by_side = 0.5f;                       // two who have it out before the player
constexpr int behind_the_living = -1;                      // in the drawing
constexpr float drawn_across = 0.4f;                       // whoever is nearer when Zovade's picture builds ends up on its other side
constexpr float farthest_way_off = 1.2f;                   // units that others go to make room

// Three whom his flares have called would look like one.
bool comesAlong(const Unit& unit) { return unit.Master_To_Defend && unit.Master_To_Defend == thePlayer(); }

// The player goes where he likes; others make room between two blows.
bool canStepAside(const Unit& unit) {
    if (unit.isPlayer || unit.MyAI == AI::None || !(unit.InCombat || comesAlong(unit)) || unit.isGhost || unit.isDummy) return false;
    if (unit.Can_Not_Move || !unit.Can_Control || unit.Stuned || unit.Frozen || unit.Prisoned || unit.DoingCustomAnim) return false;
    return (unit.CurrentState == UnitState::Idle || unit.CurrentState == UnitState::Attacking) && isQuiet();   // in talks and films all stand still
}

// Whoever comes later in the story waits at his place, switched off.
bool isHere(const Unit& unit) { return unit.MyUnitData->Alive && unit.object().isActive(); }

float girth(const Unit& unit) { return unit.MyColl ? std::max(0.f, unit.MyColl->size.x / 2 - half_a_person) : 0; }

// The nearest that he lets somebody come, when one of them strikes so far from his middle. Great jaws don't reach whoever stands below them.
float keepsAway(const Unit& unit, float reach) {
    const float body = unit.isBigBoy || isEliteOrBoss(unit) ? std::min(girth(unit), reach) : 0;
    return std::lerp(body, reach, nearest);
}

// Whoever made room for somebody who walks by would be pushed along before him. In a fight only the player's friends wait until he stands.
bool passesBy(const Unit& walker, const Unit& unit) {
    if (walker.CurrentState != UnitState::Moving) return false;
    return !unit.InCombat || (walker.isPlayer && walker.MyUnitData->Team == unit.MyUnitData->Team);
}

// Nobody steps so far that his opponent would follow him: the two would wander off.
float roomFrom(const Unit& unit, const Unit& other) {
    if (other.MyUnitData->Team == unit.MyUnitData->Team) return from_friends;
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

bool isWayFree(const Unit& unit, float way) {
    const Vec2 middle{unit.position().x, std::max(unit.MidPoint->position().y, unit.position().y + over_the_floor)};   // he may lie there
    return way == 0 || rayCast(middle, {way > 0 ? 1.f : -1.f, 0}, std::abs(way) + half_a_person, solid_layers).empty();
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

// Whoever has been put somewhere stays: he sits or works there, or belongs to the place. In a fight he has left his work.
bool makesRoom(const Unit& unit) {
    constexpr std::array<std::string_view, 4> pastimes_of_a_place{"Sit", "Sleep", "Hammer", "Surrender"};
    if (!unit.object().isActive() || (!unit.MyUnitData->Alive && !unit.isEseential)) return false;   // some fall and get up again
    if (unit.isPlayer || unit.isDummy || unit.Can_Not_Move || unit.Prisoned) return false;
    if (unit.isCompanion) return bool(unit.Master_To_Defend);   // else he waits for the bell
    return unit.MyAI != AI::None && !unit.Gladiating && !unit.isPitUnit &&
           (unit.InCombat || !contains(pastimes_of_a_place, unit.MyUnitData->Special_IdleAnimCommand));
}

// Blows push also those who keep their place, even merchants. Only a film wants somebody to stand within somebody else.
bool isPushedInto(const Unit& unit, const Unit& other) {
    if (!GameManager::instance->PlayerIsTalking || &unit == &other || !isHere(unit) || !isHere(other)) return false;
    if (unit.isPlayer || unit.isDummy || unit.immune_Drag || unit.Prisoned) return false;
    if (unit.isCompanion || unit.Gladiating || unit.isPitUnit) return false;   // they wait for the bell
    const Vec3 from = unit.position() - other.position();
    return std::abs(from.x) < half_to_be_seen && std::abs(from.y) < same_floor;
}

// Whose places stay free: the two who talk and all between them, and whoever else has a line.
class Stage {
public:
    Stage(const Unit& player, const Unit& partner) : partner_(partner), middle_((player.position().x + partner.position().x) / 2) {
        const float apart = 2 * std::abs(player.position().x - middle_);
        if (apart < near_each_other) keepFree(player, partner, apart > room_for_a_third ? Between::ForItsPeople : Between::ForTalkers);
        keepFree(partner, partner);
        keepFree(player, player);
    }
    void keepFree(const Unit& one) {
        keepFree(one, one);
        if (std::abs(one.position().x - partner_.position().x) < side_by_side) keepFree(one, partner_, Between::ForTalkers);
    }
    bool isCoveredBy(const Unit& unit, float way = 0, bool talks = false) const {
        const Vec3 place = unit.position() + Vec3{way, 0, 0};
        const float own = girth(unit);
        return std::ranges::any_of(parts_, [&](const Part& part) {
            if (part.between != Between::Nobody && talks) return false;
            if (part.between == Between::ForItsPeople && (unit.isCompanion || unit.isGhost)) return false;
            return place.x > part.left - own && place.x < part.right + own && std::abs(place.y - part.floor) < same_floor;
        });
    }
    // To the nearest spot outside, behind whom he stands next to, and rather to one of his own than into the next bystander.
    void sendOff(Unit& unit, const std::vector<Ref<Unit>>& present) const {
        float way = wayOff(unit, present);
        if (way == 0) way = wayOff(unit, {});
        unit.object().setPosition(unit.position() + Vec3{way, 0, 0});
    }

private:
    enum class Between { Nobody, ForTalkers, ForItsPeople };   // who may stand there: one person's own place is for nobody
    struct Part {
        float left, right, floor;
        Between between;
    };
    static float breadth(const Unit& unit) { return std::max(girth(unit), (tallness(unit) - 1) * half_a_person); }
    void keepFree(const Unit& one, const Unit& other, Between between = Between::Nobody) {
        const auto [left, right] = std::minmax({one.position().x, other.position().x});
        const float room = &one == &other && one.isZovade ? drawn_across : to_be_seen + std::max(breadth(one), breadth(other));
        parts_.push_back({left - room, right + room, one.position().y, between});
    }
    float wayOff(const Unit& unit, const std::vector<Ref<Unit>>& others) const {
        const auto standsInSomebody = [&](float way) {
            return std::ranges::any_of(others, [&](const Ref<Unit>& one) {
                if (!one || one == &unit || !isHere(*one)) return false;
                const Vec3 from = unit.position() + Vec3{way, 0, 0} - one->position();
                return std::abs(from.x) < from_friends && std::abs(from.y) < same_floor;
            });
        };
        const float behind = unit.position().x < middle_ ? -1.f : 1.f;
        for (float step = short_step; step <= farthest_way_off; step += short_step)
            for (const float way : {behind * step, -behind * step})
                if (!isCoveredBy(unit, way) && !standsInSomebody(way) && isWayFree(unit, way)) return way;
        return 0;
    }

    const Unit& partner_;
    float middle_;   // between the two who talk
    std::vector<Part> parts_;
};

}  // namespace

float tallness(const Unit& unit) {
    return unit.SpeakBalloonPosition ? (unit.SpeakBalloonPosition->position().y - unit.position().y) / speech_of_a_man : 1;
}

bool isTaken(Vec3 place, const Unit& unit) {
    const auto standsThere = [&](const Ref<Unit>& one) {
        if (!one || one == &unit || !isHere(*one)) return false;
        const Vec3 from = place - one->position();
        return std::abs(from.x) < to_be_seen && std::abs(from.y) < same_floor;
    };
    return standsThere(GameManager::instance->Universal_Zovade) ||   // belongs to no place
           std::ranges::any_of(SceneLoader::instance->Active_Units,
                               [&](const Ref<Unit>& one) { return standsThere(one) && !one->isPlayer && !one->isDummy && !makesRoom(*one); });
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
        if (std::abs(from.x) > widest || std::abs(from.y) > same_floor || !one->MyUnitData->Alive || one->isGhost || one->isDummy) continue;
        if (passesBy(*one, unit)) continue;
        const float missing = roomFrom(unit, *one) - std::abs(from.x);
        if (missing <= 0) continue;
        const float aside = from.x > 0 || (from.x == 0 && isBefore) ? 1.f : -1.f, counts = one == foe ? in_his_face : 1;
        push += aside * missing * counts;
        counted += counts;
    }
    if (push == 0) return;
    // Half of what is missing, for the other steps back, too: with whole steps a row of people trembled between their neighbours.
    const float longest = side_step * Time::fixedStep;
    float way = std::clamp(push / counted / 2, -longest, longest);
    if (isPushedToAWall(unit, way)) way = -way;
    if (std::abs(way) < hardly_a_step || wouldLeaveHisFoe(unit, way) || wouldLeaveHisMaster(unit, way)) return;
    unit.object().setPosition(here + Vec3{way, 0, 0});
}

// To the nearest spot where he covers nobody, or half of somebody at most. The player doesn't ask after his companion, who comes after him.
void stepOutOfTheCrowd(Unit& unit) {
    const Ref<SceneLoader> scene = SceneLoader::instance;
    if (!scene) return;
    const Vec3 here = unit.position();
    std::vector<Ref<Unit>> present = scene->Active_Units;
    present.push_back(GameManager::instance->Universal_Zovade);   // belongs to no place
    const auto coversSomebody = [&](float way, float room) {
        return std::ranges::any_of(present, [&](const Ref<Unit>& one) {
            if (!one || one == &unit || (unit.isPlayer && one->isCompanion) || !isHere(*one)) return false;
            const Vec3 from = here + Vec3{way, 0, 0} - one->position();
            return std::abs(from.x) < room + girth(*one) && std::abs(from.y) < same_floor;
        });
    };
    for (const float room : {to_be_seen, half_to_be_seen})
        for (float step = 0; step <= farthest_step; step += short_step)
            for (const float way : {step, -step}) {
                if (coversSomebody(way, room)) continue;
                if (!isWayFree(unit, way)) continue;
                return unit.object().setPosition(here + Vec3{way, 0, 0});
            }
}

void makeRoomFor(const std::vector<Ref<Unit>>& talkers) {
    const std::vector<Ref<Unit>> present = SceneLoader::instance->Active_Units;
    for (std::size_t i = 0; i < std::min<std::size_t>(talkers.size(), 2); ++i) {
        Unit& one = *talkers[i];
        const bool canStep = one.isPlayer || (i == 1 && makesRoom(one));   // a gun may have been put down where the player stands
        const bool mustStep =
            std::ranges::any_of(present, [&](const Ref<Unit>& other) { return other && other->immune_Drag && isPushedInto(one, *other); });
        if (mustStep || (canStep && isTaken(one.position(), one))) stepOutOfTheCrowd(one);
    }
    const auto givesWay = [&](const Unit& one) {
        return makesRoom(one) || std::ranges::any_of(talkers, [&](const Ref<Unit>& talker) { return isPushedInto(one, *talker); });
    };
    Stage stage(*talkers.front(), *talkers[talkers.size() > 1]);
    for (const Ref<Unit>& one : talkers) {
        if (one->isPlayer) continue;
        comeToRest(*one);   // the last blow may have sent him on his way
        if (one != talkers[1] && givesWay(*one) && stage.isCoveredBy(*one, 0, true)) stage.sendOff(*one, present);
        stage.keepFree(*one);
    }
    for (const Ref<Unit>& one : present) {
        if (!one || contains(talkers, one) || !givesWay(*one)) continue;
        one->MyRB->setVelocity({0, one->MyRB->velocity().y});
        if (stage.isCoveredBy(*one)) stage.sendOff(*one, present);
    }
    for (const Ref<Unit>& body : SceneLoader::instance->object().allBelow<Unit>())   // the dead are no actors any more
        if (!body->MyUnitData->Alive && !body->isDummy && !contains(talkers, body)) body->Set_SortOrder(behind_the_living);   // a great body hides nobody
}
