/*
 * Sets the waiting beast on the player once: clearing Can_Not_Move frees it and also turns later
 * calls away.
 */
#include "story/bosses/garmr.h"
#include "story/helpers/common_steps.h"
#include "unit/actor/unit.h"

void GarmrScript::GarmrGoWoooooo() {
    if (!isInPlay(Garmr) || !Garmr->Can_Not_Move) return;   // dead, or on his way already
    Garmr->DE_Ghostfy();
    Garmr->Can_Not_Move = false;
    Garmr->Can_Control = true;
    Garmr->AttackPlayer();
    Garmr->ChangeState(UnitState::Attacking_Strong, true);
}
