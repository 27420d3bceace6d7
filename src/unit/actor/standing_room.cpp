#include "unit/actor/standing_room.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/physics/body.h"
#include "story/cinematics/actors.h"
#include "unit/actor/elbow_room.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <ranges>

namespace {

constexpr float to_be_seen = 0.17f, half_to_be_seen = 0.125f, in_somebody = 0.08f;   // units, from middle to middle of two people
constexpr float short_step = 0.04f, farthest_step = 0.4f;  // units
constexpr float farthest_way_off = 1.2f;                   // units that others go to make room
constexpr float near_each_other = 1;                       // units: between two who are shown together nobody stands,
constexpr float room_for_a_third = 0.7f;                   // but whoever has a line, and farther apart his companion and people of the story
constexpr float side_by_side = 0.5f;                       // two who have it out before the player
constexpr float drawn_across = 0.4f;                       // whoever is nearer when Zovade's picture builds ends up on its other side
constexpr float speech_of_a_man = 0.37f;                   // how high it hangs
constexpr int behind_the_living = -1;                      // in the drawing

// At that place the unit would stand so near to somebody else.
bool meets(const Unit& unit, Vec3 place, const Unit& other, float room) {
    if (&other == &unit || !isHere(other)) return false;
    const Vec3 from = place - other.position();
    return std::abs(from.x) < room && std::abs(from.y) < same_floor;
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
    if (!GameManager::instance->PlayerIsTalking || !isHere(unit)) return false;
    if (unit.isPlayer || unit.isDummy || unit.immune_Drag || unit.Prisoned) return false;
    if (unit.isCompanion || unit.Gladiating || unit.isPitUnit) return false;   // they wait for the bell
    return meets(unit, unit.position(), other, half_to_be_seen);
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
        float way = 0;
        for (const float room : {half_to_be_seen, in_somebody, 0.f})
            if (way == 0) way = wayOff(unit, present, room);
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
    float wayOff(const Unit& unit, const std::vector<Ref<Unit>>& others, float room) const {
        const auto standsInSomebody = [&](float way) {
            const Vec3 place = unit.position() + Vec3{way, 0, 0};
            return std::ranges::any_of(others, [&](const Ref<Unit>& one) { return one && meets(unit, place, *one, room); });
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

// Somebody who keeps his place may sit where the player stops, or a blow has thrown one of the two who talk into him.
void leaveWhoeverStays(Unit& talker, const std::vector<Ref<Unit>>& present) {
    const bool canStep = talker.isPlayer || makesRoom(talker);
    const auto neverMoves = [&](const Ref<Unit>& one) { return one && one->immune_Drag && isPushedInto(talker, *one); };
    if (std::ranges::any_of(present, neverMoves) || (canStep && isTaken(talker.position(), talker))) stepOutOfTheCrowd(talker);
}

// They are no actors any more, and a great body would hide whoever speaks.
void layTheDeadBehind(const std::vector<Ref<Unit>>& talkers) {
    for (const Ref<Unit>& body : SceneLoader::instance->object().allBelow<Unit>())
        if (!body->MyUnitData->Alive && !body->isDummy && !contains(talkers, body)) body->Set_SortOrder(behind_the_living);
}

}  // namespace

float tallness(const Unit& unit) {
    return unit.SpeakBalloonPosition ? (unit.SpeakBalloonPosition->position().y - unit.position().y) / speech_of_a_man : 1;
}

bool isTaken(Vec3 place, const Unit& unit) {
    const auto standsThere = [&](const Ref<Unit>& one) { return one && meets(unit, place, *one, to_be_seen); };
    return standsThere(GameManager::instance->Universal_Zovade) ||   // belongs to no place
           std::ranges::any_of(SceneLoader::instance->Active_Units,
                               [&](const Ref<Unit>& one) { return standsThere(one) && !one->isPlayer && !one->isDummy && !makesRoom(*one); });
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
            return one && !(unit.isPlayer && one->isCompanion) && meets(unit, here + Vec3{way, 0, 0}, *one, room + girth(*one));
        });
    };
    for (const float room : {to_be_seen, half_to_be_seen})
        for (float step = 0; step <= farthest_step; step += short_step)
            for (const float way : {step, -step}) {
                if (coversSomebody(way, room) || !isWayFree(unit, way)) continue;
                return unit.object().setPosition(here + Vec3{way, 0, 0});
            }
}

void standBeside(Unit& unit, const Unit& other) {
    unit.object().setPosition(other.position());
    stepOutOfTheCrowd(unit);
}

void makeRoomFor(const std::vector<Ref<Unit>>& talkers) {
    const std::vector<Ref<Unit>> present = SceneLoader::instance->Active_Units;
    for (const Ref<Unit>& one : talkers | std::views::take(2)) leaveWhoeverStays(*one, present);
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
    layTheDeadBehind(talkers);
}
