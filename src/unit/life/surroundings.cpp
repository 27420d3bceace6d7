// What lies around a point.
#include "combat/shots/pooled_things.h"
#include "core/game_manager.h"
#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "engine/physics/collider.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"
#include "world/blocks/when_touched.h"
#include "world/environment/door.h"
#include "world/triggers/trigger.h"

namespace {

// Answers what lies within a circle by asking the physics for colliders on chosen layers and
// turning them into units, doors, triggers or plain objects. The two searches for units share
// unitsAround, which goes through unitOf and names each unit once. The other searches add one
// entry per collider, so a thing with two colliders in reach is found twice.
constexpr LayerMask triggers{Layer::Triggers}, throwables{Layer::Throwables, Layer::Throwables2};

// Everybody alive once, however many parts of him are in reach.
template <class Fits> std::vector<Ref<Unit>> unitsAround(Vec2 point, float radius, Fits&& fits) {
    std::vector<Ref<Unit>> found;
    for (Ref<Collider> part : overlapCircle(point, radius, unit_layers)) {
        const Ref<Unit> unit = unitOf(*part);
        // unitOf gives nobody for things, so isAlive has to be asked before the unit is touched.
        if (isAlive(unit) && !unit->isDummy && fits(*unit)) addOnce(found, unit);
    }
    return found;
}

}  // namespace

Ref<Unit> unitOf(const Collider& part) {
    if (const Ref<Unit> unit = part.get<Unit>()) return unit;
    // A part that carries no unit itself may point to its owner through a MasterIndicator.
    const Ref<MasterIndicator> indicator = part.get<MasterIndicator>();
    return indicator ? indicator->MyMaster : nullptr;
}

std::vector<Ref<Unit>> GameManager::GetEnemyUnitsInThisArea(Vec2 Point, float Radius, int Team) {
    return unitsAround(Point, Radius, [Team](const Unit& unit) {
        // Ghosts are left out here but not among allies. IgnorePlayer only hides a unit from team
        // 1: a search for team 3 still finds it.
        return unit.MyUnitData->Team != Team && !unit.isGhost && !(Team == player_team && unit.IgnorePlayer);
    });
}

std::vector<Ref<Unit>> GameManager::GetAllyUnitsInThisArea(Vec2 Point, float Radius, int Team) {
    return unitsAround(Point, Radius, [Team](const Unit& unit) { return unit.MyUnitData->Team == Team; });
}

std::vector<Ref<Object>> GameManager::GetWalls(Vec2 Point, float Radius) {
    std::vector<Ref<Object>> found;
    // Walls and doors are told apart from other solid things by tag alone; GetGround takes them
    // all.
    for (Ref<Collider> part : overlapCircle(Point, Radius, solid_layers))
        if (part->object().hasTag("Wall") || part->object().hasTag("Door")) found.push_back(&part->object());
    return found;
}

std::vector<Ref<Object>> GameManager::GetGround(Vec2 Point, float Radius) {
    std::vector<Ref<Object>> found;
    for (Ref<Collider> part : overlapCircle(Point, Radius, solid_layers)) found.push_back(&part->object());
    return found;
}

std::vector<Ref<Trigger>> GameManager::GetImportantTriggers(Vec2 Point, float Radius) {
    std::vector<Ref<Trigger>> found;
    for (Ref<Collider> part : overlapCircle(Point, Radius, triggers))
        if (const Ref<Trigger> trigger = part->get<Trigger>(); trigger && trigger->IS_IMPORTATNT) found.push_back(trigger);
    return found;
}

std::vector<Ref<Door>> GameManager::GetDoors(Vec2 Point, float Radius) {
    std::vector<Ref<Door>> found;
    for (Ref<Collider> part : overlapCircle(Point, Radius, near_ground)) {
        if (!part->object().hasTag("Door")) continue;
        // The door may sit on a parent of the touched part, while the tag is asked of the part
        // itself.
        if (const Ref<Door> door = part->object().getUpward<Door>()) found.push_back(door);
    }
    return found;
}

std::vector<Ref<Object>> GameManager::GetThrowables(Vec2 Point, float Radius) {
    std::vector<Ref<Object>> found;
    for (Ref<Collider> part : overlapCircle(Point, Radius, throwables))
        if (part->get<Throwable>()) found.push_back(&part->object());
    return found;
}
