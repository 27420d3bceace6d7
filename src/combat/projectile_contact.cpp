/*
 * Each Projectile member here passes its own name to notBuilt and does nothing else. Arrivef and
 * Arrived_AOEf are coroutines only through their co_return, so a caller gets a Routine that waits
 * for nothing, even when Wait is large.
 */
#include "combat/projectile.h"
#include "engine/core/not_built.h"

void Projectile::OnContact(Vec2 ThisHit, Ref<Collider> collision, bool OverlapContact) { notBuilt("Projectile::OnContact"); }
void Projectile::Arrivef_NoDelay(Ref<Unit> CU) { notBuilt("Projectile::Arrivef_NoDelay"); }
Routine Projectile::Arrivef(float Wait, Ref<Unit> CU) { notBuilt("Projectile::Arrivef"); co_return; }
void Projectile::Arrived(Ref<Unit> Contacted_Unit) { notBuilt("Projectile::Arrived"); }
void Projectile::Arrived_AOE() { notBuilt("Projectile::Arrived_AOE"); }
Routine Projectile::Arrived_AOEf() { notBuilt("Projectile::Arrived_AOEf"); co_return; }
void Projectile::ReleaseKineticObject() { notBuilt("Projectile::ReleaseKineticObject"); }
void Projectile::PlayPassBySound(Vec2 Pot) { notBuilt("Projectile::PlayPassBySound"); }
