/*
 * Each Projectile member here only passes its name to notBuilt, whatever its arguments. The four
 * that return a Routine need their co_return: without it they would be plain functions that end
 * without a result.
 */
#include "combat/projectile.h"
#include "engine/core/not_built.h"

Routine Projectile::MineArmed() { notBuilt("Projectile::MineArmed"); co_return; }
void Projectile::Detonate_Mine() { notBuilt("Projectile::Detonate_Mine"); }
void Projectile::Mine_Stack_Check() { notBuilt("Projectile::Mine_Stack_Check"); }
Routine Projectile::MineTrackTarget() { notBuilt("Projectile::MineTrackTarget"); co_return; }
Routine Projectile::WaitAndDisableLPSound(float Wait) { notBuilt("Projectile::WaitAndDisableLPSound"); co_return; }
Routine Projectile::WaitAndHookReturn() { notBuilt("Projectile::WaitAndHookReturn"); co_return; }
void Projectile::FlyAsHook() { notBuilt("Projectile::FlyAsHook"); }
void Projectile::CatchWithHook(Ref<Unit> caught) { notBuilt("Projectile::CatchWithHook"); }
