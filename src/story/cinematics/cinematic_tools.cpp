/*
 * Gives clips small steps to call: open a door, run a hologram, walk units to a point, set an
 * animation, summon a group. Each component works on the references set in its own fields and
 * shares nothing with the others. Walking and summoning run on as routines after the call has
 * returned.
 */
#include "story/cinematics/cinematic_tools.h"
#include "core/game_manager.h"
#include "core/showing.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "story/cinematics/hologram.h"
#include "unit/actor/unit.h"
#include "world/environment/door.h"

#include <cmath>

namespace {
constexpr double between_steps = 0.2, between_summons = 0.5;   // seconds
constexpr float close_enough = 0.15f;
}

void Actor01::OpneMyDoor() { MyDoor->Open(); }

void CinematicEvent_ActivateThisHologram::AE_ActivateThisHologram() {
    restart(&HP->object());
    HP->Activate();
}

void CinematicEvent_ActivateThisHologram::AE_DeActivateThisHologram() { HP->DeActivate(); }

void CinematicEvent_MoveActors::AE_MoveActors() { ActorMovef(); }

// The loop has no end of its own, so those who have arrived are told to idle again at each step.
Routine CinematicEvent_MoveActors::ActorMovef() {
    while (true) {
        co_await seconds(between_steps);
        for (Ref<Unit> actor : Actors) {
            // Only x counts: with the destination at 2, a unit at 2.1 idles, while one at 2.3 has
            // -0.3 to go and walks left.
            const float way = Destination->position().x - actor->position().x;
            if (std::abs(way) <= close_enough) actor->AE_ForceIdle();
            else if (way < 0) actor->MoveLeft();
            else actor->MoveRight();
        }
    }
}

void CinematicTool_DoAnimation::AE_DoAnimation() {
    // The unit's animator replaces the one set by hand, and the field keeps it.
    if (TargetUnit) TargetAnimator = TargetUnit->MyAnimator;
    TargetAnimator->setInteger("AnimInt", Target_AnimInt);
}

void CinematicTool_SummonUnit::AE_SummonUnit() { StartSummon(); }

Routine CinematicTool_SummonUnit::StartSummon() {
    for (std::size_t i = 0; i < Units_To_Summon.size(); ++i) {
        const Ref<Unit> unit = GameManager::instance->SummonUnit(Units_To_Summon[i], Summon_Point->position().xy(), nullptr);
        co_await seconds(between_summons);
        if (AttackPlayerOnSummon && unit) unit->AI_Order_AttackTarget(thePlayer());
    }
}
