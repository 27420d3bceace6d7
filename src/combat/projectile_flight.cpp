/*
 * Each Projectile member here only passes its name to notBuilt. Launch returns what notBuilt gives
 * back as its projectile reference, and the two life timers are coroutines by their co_return
 * alone, so they end without waiting.
 */
#include "combat/projectile.h"
#include "engine/core/not_built.h"

Ref<Projectile> Projectile::Launch(Ref<Unit> Owner, bool MoveRight, Ref<Effect> ThisEffect, Vec2 StartPosition, bool Crit, std::vector<Ref<Buff>> Buffs_To_Apply, float FromDMG, float MyPEN, float BS, Melee_Special_Type MST) { return notBuilt("Projectile::Launch"); }
void Projectile::onFrame() { notBuilt("Projectile::onFrame"); }
void Projectile::onContactBegin(const Contact& contact) { notBuilt("Projectile::onContactBegin"); }
void Projectile::Movement() { notBuilt("Projectile::Movement"); }
void Projectile::Contact_Check() { notBuilt("Projectile::Contact_Check"); }
Routine Projectile::LifeTimer() { notBuilt("Projectile::LifeTimer"); co_return; }
Routine Projectile::LifeTimer_Disable() { notBuilt("Projectile::LifeTimer_Disable"); co_return; }
