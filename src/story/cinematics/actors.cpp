/*
 * Halts units, places them and finds those around a point.
 */
#include "story/cinematics/actors.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "engine/physics/body.h"
#include "unit/actor/unit.h"

#include <algorithm>

void comeToRest(Unit& actor) {
    actor.MyRB->forgetForces();
    // Sideways and upward motion ends but a fall goes on: a vertical speed of 2 becomes 0, while
    // -3 stays -3.
    actor.MyRB->setVelocity({0, std::min(0.f, actor.MyRB->velocity().y)});
}

void standAt(Unit& actor, Vec3 place) {
    actor.MyRB->setVelocity({});
    actor.AE_ForceIdle();
    actor.object().setPosition(place);
}

std::vector<Ref<Unit>> everybodyNear(Vec2 place, float radius) {
    // Allies and enemies are both reckoned from the player's team, and allies come first.
    std::vector<Ref<Unit>> found = GameManager::instance->GetAllyUnitsInThisArea(place, radius, player_team);
    for (Ref<Unit> enemy : GameManager::instance->GetEnemyUnitsInThisArea(place, radius, player_team)) found.push_back(enemy);
    return found;
}
