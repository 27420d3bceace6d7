/*
 * Each member here only passes its name to notBuilt; the three Routines end at their co_return
 * without waiting, whatever Time says.
 */
#include "combat/projectile.h"
#include "engine/core/not_built.h"

void Projectile::GoBackToPooler(bool NAW) { notBuilt("Projectile::GoBackToPooler"); }
Routine Projectile::WaitAndGoBackToPooler(float Time) { notBuilt("Projectile::WaitAndGoBackToPooler"); co_return; }
Routine Projectile::WaitAndDeactivate(bool NAW) { notBuilt("Projectile::WaitAndDeactivate"); co_return; }
Routine Projectile::WaitAndTurnItOff() { notBuilt("Projectile::WaitAndTurnItOff"); co_return; }
