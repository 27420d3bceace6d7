/*
 * Each Unit method here passes its own qualified name to notBuilt and leaves its arguments unread.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::Zombie_Bite(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, float FromPen, float BS, bool Vamp) { notBuilt("Unit::Zombie_Bite"); }
// The co_return is what makes this body a coroutine; without it a function of type Routine would
// have nothing to return.
Routine Unit::Zombie_Bitef(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, float FromPen, float BS, bool Vamp) { notBuilt("Unit::Zombie_Bitef"); co_return; }
void Unit::AE_NEWZombieBite() { notBuilt("Unit::AE_NEWZombieBite"); }
void Unit::SimulateAttachment(Ref<Unit> Target, Ref<Unit> FromUnit) { notBuilt("Unit::SimulateAttachment"); }
Routine Unit::SimulateAttachmentf(Ref<Unit> Target, Ref<Unit> FromUnit) { notBuilt("Unit::SimulateAttachmentf"); co_return; }
