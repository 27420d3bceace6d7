/*
 * Answers calls that stagger, push, launch or flash a unit by passing the method's name to
 * notBuilt; throwBody calls Dragged or Launched_Into_Sky for a dead body, and suffer calls Flash
 * after a player's blow with a weapon.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::Stagger(Ref<Unit> FromUnit, DamageSort DS) { notBuilt("Unit::Stagger"); }
Routine Unit::AI_StaggerFlag() { notBuilt("Unit::AI_StaggerFlag"); co_return; }
void Unit::Dragged(float Force) { notBuilt("Unit::Dragged"); }
void Unit::Launched_Into_Sky(const std::string& Direction, float X_Force, float Y_Force) { notBuilt("Unit::Launched_Into_Sky"); }
void Unit::WaitAndRecovery() { notBuilt("Unit::WaitAndRecovery"); }
Routine Unit::WaitAndRecoveryf() { notBuilt("Unit::WaitAndRecoveryf"); co_return; }
void Unit::Flash() { notBuilt("Unit::Flash"); }
Routine Unit::Flashf() { notBuilt("Unit::Flashf"); co_return; }
Routine Unit::Hooked(Ref<Unit> FromUnit, Ref<Projectile> HookProj) { notBuilt("Unit::Hooked"); co_return; }
