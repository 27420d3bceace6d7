#include "unit/actor/elbow_room.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/time.h"
#include "engine/physics/collider.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "story/services/waiting.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float from_foes = 0.18f, from_friends = 0.08f;   // units, from middle to middle of two people
constexpr float nearest = 0.75f, furthest = 0.95f;         // shares of his reach: between them he stands
constexpr float in_his_face = 10;                          // whom he fights counts more than all who stand about
constexpr float side_step = 0.3f;                          // units a second
constexpr float same_floor = 0.3f, widest = 0.8f;          // units; nobody takes more room
constexpr float half_a_person = 0.055f;
constexpr float to_be_seen = 0.17f, farthest_step = 0.4f, short_step = 0.04f;   // units

// The player goes where he likes; others make room between two blows.
bool canStepAside(const Unit& unit) {
    if (unit.isPlayer || unit.MyAI == AI::None || !unit.InCombat || unit.isGhost || unit.isDummy) return false;
    if (unit.Can_Not_Move || !unit.Can_Control || unit.Stuned || unit.Frozen || unit.Prisoned || unit.DoingCustomAnim) return false;
    return (unit.CurrentState == UnitState::Idle || unit.CurrentState == UnitState::Attacking) && isQuiet();   // in talks and films all stand still
}

float girth(const Unit& unit) { return unit.MyColl ? std::max(0.f, unit.MyColl->size.x / 2 - half_a_person) : 0; }

// Nobody steps so far that his opponent would follow him: the two would wander off.
float roomFrom(const Unit& unit, const Unit& other) {
    if (other.MyUnitData->Team == unit.MyUnitData->Team) return from_friends;
    const float othersReach = other.AI_CurrentRange + (other.isPlayer ? girth(unit) : 0);
    return std::min({from_foes + girth(unit) + girth(other), unit.AI_CurrentRange * nearest, othersReach * nearest});
}

// Where the first rank is full, the second doesn't step back out of reach: it would come again at once.
bool wouldLeaveHisFoe(const Unit& unit, float way) {
    if (!unit.Current_Target) return false;
    const float from = unit.position().x - unit.Current_Target->position().x;
    return from * way > 0 && std::abs(from) > unit.AI_CurrentRange * furthest;
}

}  // namespace

void takeElbowRoom(Unit& unit) {
    const Ref<SceneLoader> scene = SceneLoader::instance;
    if (!scene || !canStepAside(unit)) return;
    const Vec3 here = unit.position();
    float way = 0;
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
        if (std::abs(from.x) >= roomFrom(unit, *one)) continue;
        const float aside = from.x > 0 || (from.x == 0 && isBefore) ? 1.f : -1.f;
        way += one == foe ? aside * in_his_face : aside;
    }
    if (way == 0 || wouldLeaveHisFoe(unit, way)) return;
    unit.object().setPosition(here + Vec3{(way > 0 ? side_step : -side_step) * Time::fixedStep, 0, 0});
}

// To the nearest spot where he covers nobody, if there is one. The player doesn't ask after his companion, who comes after him.
void stepOutOfTheCrowd(Unit& unit) {
    const Ref<SceneLoader> scene = SceneLoader::instance;
    if (!scene) return;
    const Vec3 here = unit.position();
    const auto coversSomebody = [&](float way) {
        return std::ranges::any_of(scene->Active_Units, [&](const Ref<Unit>& one) {
            if (!one || one == &unit || (unit.isPlayer && one->isCompanion) || !one->MyUnitData->Alive) return false;
            const Vec3 from = here + Vec3{way, 0, 0} - one->position();
            return std::abs(from.x) < to_be_seen + girth(*one) && std::abs(from.y) < same_floor;
        });
    };
    for (float step = 0; step <= farthest_step; step += short_step)
        for (const float way : {step, -step}) {
            if (coversSomebody(way)) continue;
            if (step > 0 && !rayCast(unit.MidPoint->position().xy(), {way > 0 ? 1.f : -1.f, 0}, step + half_a_person, solid_layers).empty()) continue;
            return unit.object().setPosition(here + Vec3{way, 0, 0});
        }
}
