// Declared and called, not built yet: whoever builds one deletes its line here.
#include "combat/deal_damage.h"
#include "combat/fx.h"
#include "combat/pooled_things.h"
#include "combat/pooler_manager.h"
#include "combat/projectile.h"
#include "combat/scene_traps.h"
#include "combat/the_scrap.h"
#include "combat/wrapped_effects.h"
#include "engine/core/not_built.h"

// The same nine parameters, in the same order, stand in the Do of Deal_Damage_Shotgun,
// Deal_Damage_Stone and EGGBOMB below. Keep the four alike when one changes.
void Deal_Damage::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS, Melee_Special_Type MST) { notBuilt("Deal_Damage::Do"); }
// The return matters: a function that promises a string and ends without giving one is undefined
// behaviour. What notBuilt gives must therefore convert to std::string.
std::string Deal_Damage::Give_Me_Desc() { return notBuilt("Deal_Damage::Give_Me_Desc"); }

void FX::Activate(Vec2 StartPosition, bool Flip) { notBuilt("FX::Activate"); }
void FX::GoBackToPooler() { notBuilt("FX::GoBackToPooler"); }
void FX::onParticleCollision() { notBuilt("FX::onParticleCollision"); }
// A plain method in spite of the trailing f, which elsewhere in this file often marks a routine. A
// caller has nothing to wait for.
void FX::TrackTargetf(Ref<Unit> ThisTarget) { notBuilt("FX::TrackTargetf"); }
void FX::FlipWithThisUnit(Ref<Unit> ThisUnit) { notBuilt("FX::FlipWithThisUnit"); }
// Neither Time nor TickTime is read, so a call with 3 and 0.5 reports once and not once for each
// tick.
void FX::Deal_AOE_Damage_OverTime(Ref<Effect> E, float DMG, float Radius, float Time, float TickTime, Ref<Unit> FromUnit, DamageType DT, Ref<FX> AOEEffect) { notBuilt("FX::Deal_AOE_Damage_OverTime"); }

// Start and End have the same type, so the compiler accepts them swapped. SummonLightning passes
// the start first.
void Lightning::Activate(Vec3 Start, Vec3 End, float LifeTime) { notBuilt("Lightning::Activate"); }
void Laser44::StartLaser(Vec3 Start, Vec3 End) { notBuilt("Laser44::StartLaser"); }
void Laser44::UpdatePosition(Vec3 Start, Vec3 End, Ref<Unit> Owner) { notBuilt("Laser44::UpdatePosition"); }
void Laser44::EndLaser() { notBuilt("Laser44::EndLaser"); }
void Flame::Begin() { notBuilt("Flame::Begin"); }
void Flame::Stop() { notBuilt("Flame::Stop"); }
void FollowPlayer::onFrame() { notBuilt("FollowPlayer::onFrame"); }
// FollowPlayer's two methods are also defined in telekinesis.cpp. A program may hold only one
// definition of each, so a line here and its namesake there can't be linked together.
void FollowPlayer::GoBackToPooler() { notBuilt("FollowPlayer::GoBackToPooler"); }
void DarkMatter::Explode(float Ratio, Ref<Unit> FromUnit) { notBuilt("DarkMatter::Explode"); }
void DarkMatter::Just_Recall() { notBuilt("DarkMatter::Just_Recall"); }
void OnColl::onParticleCollision() { notBuilt("OnColl::onParticleCollision"); }
void OnCollNoGravity::onTriggerEnter(Ref<Collider> other) { notBuilt("OnCollNoGravity::onTriggerEnter"); }

Ref<Projectile> PoolerManager::Summon_Projectile(Ref<Projectile> Proj_To_Summon, Ref<Unit> Owner, bool MoveRight, Ref<Effect> ThisEffect, Vec2 StartPosition, bool Crit, std::vector<Ref<Buff>> Buffs_To_Apply, float DMG, float PEN, float BS, Melee_Special_Type MST) { return notBuilt("PoolerManager::Summon_Projectile"); }
// Takes Wait and then the same eleven parameters as Summon_Projectile. They are passed by value
// because a coroutine keeps such parameters in its own frame; a reference to the buffs could
// outlive the caller's list.
Routine PoolerManager::Summon_Proj_Wait(float Wait, Ref<Projectile> Proj_To_Summon, Ref<Unit> Owner, bool MoveRight, Ref<Effect> ThisEffect, Vec2 StartPosition, bool Crit, std::vector<Ref<Buff>> Buffs_To_Apply, float DMG, float PEN, float BS, Melee_Special_Type MST) { notBuilt("PoolerManager::Summon_Proj_Wait"); co_return; }
// SummonRock passes only an effect and a place, so the last two parameters need defaults. These
// belong in the class declaration, since repeating them here would not compile.
Ref<FX> PoolerManager::Summon_FX(Ref<FX> FX_To_Summon, Vec2 StartPosition, Ref<Unit> Mid_Point_Attach_Unit, bool Flip) { return notBuilt("PoolerManager::Summon_FX"); }
void PoolerManager::Massive_Recall() { notBuilt("PoolerManager::Massive_Recall"); }
// From here to SummonRock the names are also defined in small_pools.cpp, and only one definition
// of each can go into a program.
Ref<FollowPlayer> PoolerManager::Summon_Follower(Vec2 StartPosition) { return notBuilt("PoolerManager::Summon_Follower"); }
Ref<DarkMatter> PoolerManager::Summon_DarkMatter(Vec2 StartPosition) { return notBuilt("PoolerManager::Summon_DarkMatter"); }
void PoolerManager::SummonTheLifeOrb(Vec2 StartPostion, float HealingRatio) { notBuilt("PoolerManager::SummonTheLifeOrb"); }
void PoolerManager::SummonTheScrap(Vec2 StartPostion, int ScrapToGiven) { notBuilt("PoolerManager::SummonTheScrap"); }
Ref<Laser44> PoolerManager::SummonLaser(Vec3 StartPosition, Vec3 EndPosition, Ref<Line> MyLR) { return notBuilt("PoolerManager::SummonLaser"); }
void PoolerManager::SummonLightning(Vec3 StartPosition, Vec3 EndPosition, float Time) { notBuilt("PoolerManager::SummonLightning"); }
Ref<Object> PoolerManager::SummonRock(Vec2 Pot) { return notBuilt("PoolerManager::SummonRock"); }

// Takes the parameters of Summon_Projectile without the first one. The damage and penetration
// names differ, but the order is the same, and the order is what counts in a call.
Ref<Projectile> Projectile::Launch(Ref<Unit> Owner, bool MoveRight, Ref<Effect> ThisEffect, Vec2 StartPosition, bool Crit, std::vector<Ref<Buff>> Buffs_To_Apply, float FromDMG, float MyPEN, float BS, Melee_Special_Type MST) { return notBuilt("Projectile::Launch"); }
void Projectile::onFrame() { notBuilt("Projectile::onFrame"); }
void Projectile::onContactBegin(const Contact& contact) { notBuilt("Projectile::onContactBegin"); }
void Projectile::Movement() { notBuilt("Projectile::Movement"); }
void Projectile::Contact_Check() { notBuilt("Projectile::Contact_Check"); }
// The co_return is what makes this a coroutine. Without it the body would be a plain function that
// promises a Routine and returns none, which is undefined behaviour.
Routine Projectile::LifeTimer() { notBuilt("Projectile::LifeTimer"); co_return; }
Routine Projectile::LifeTimer_Disable() { notBuilt("Projectile::LifeTimer_Disable"); co_return; }
void Projectile::OnContact(Vec2 ThisHit, Ref<Collider> collision, bool OverlapContact) { notBuilt("Projectile::OnContact"); }
void Projectile::Arrivef_NoDelay(Ref<Unit> CU) { notBuilt("Projectile::Arrivef_NoDelay"); }
// Wait is not read and there is no co_await, so nothing is delayed here, and Arrivef_NoDelay
// differs only in the name it reports.
Routine Projectile::Arrivef(float Wait, Ref<Unit> CU) { notBuilt("Projectile::Arrivef"); co_return; }
void Projectile::Arrived(Ref<Unit> Contacted_Unit) { notBuilt("Projectile::Arrived"); }
void Projectile::Arrived_AOE() { notBuilt("Projectile::Arrived_AOE"); }
Routine Projectile::Arrived_AOEf() { notBuilt("Projectile::Arrived_AOEf"); co_return; }
void Projectile::ReleaseKineticObject() { notBuilt("Projectile::ReleaseKineticObject"); }
void Projectile::PlayPassBySound(Vec2 Pot) { notBuilt("Projectile::PlayPassBySound"); }
Routine Projectile::MineArmed() { notBuilt("Projectile::MineArmed"); co_return; }
void Projectile::Detonate_Mine() { notBuilt("Projectile::Detonate_Mine"); }
void Projectile::Mine_Stack_Check() { notBuilt("Projectile::Mine_Stack_Check"); }
Routine Projectile::MineTrackTarget() { notBuilt("Projectile::MineTrackTarget"); co_return; }
Routine Projectile::WaitAndDisableLPSound(float Wait) { notBuilt("Projectile::WaitAndDisableLPSound"); co_return; }
Routine Projectile::WaitAndHookReturn() { notBuilt("Projectile::WaitAndHookReturn"); co_return; }
// In projectile_return.cpp these four form a chain: GoBackToPooler may start WaitAndDeactivate,
// which may go on to WaitAndTurnItOff. Here none of them calls another, so each reports only
// itself.
void Projectile::GoBackToPooler(bool NAW) { notBuilt("Projectile::GoBackToPooler"); }
Routine Projectile::WaitAndGoBackToPooler(float Time) { notBuilt("Projectile::WaitAndGoBackToPooler"); co_return; }
Routine Projectile::WaitAndDeactivate(bool NAW) { notBuilt("Projectile::WaitAndDeactivate"); co_return; }
Routine Projectile::WaitAndTurnItOff() { notBuilt("Projectile::WaitAndTurnItOff"); co_return; }

void Projectile_Auto_Launcher::onStart() { notBuilt("Projectile_Auto_Launcher::onStart"); }
// Touches neither the item's damage nor the projectile, so nothing is launched however often it is
// called.
void Projectile_Auto_Launcher::AGAIN() { notBuilt("Projectile_Auto_Launcher::AGAIN"); }
void Arrow::onStart() { notBuilt("Arrow::onStart"); }
void Arrow::onFrame() { notBuilt("Arrow::onFrame"); }

void TheScrap::onActivate() { notBuilt("TheScrap::onActivate"); }
void TheScrap::onContactBegin(const Contact& contact) { notBuilt("TheScrap::onContactBegin"); }
void TheScrap::onTriggerEnter(Ref<Collider> other) { notBuilt("TheScrap::onTriggerEnter"); }
void TheScrap::StartTimer() { notBuilt("TheScrap::StartTimer"); }
// StartTimer above does not start this routine, so calling that one reports a single name.
Routine TheScrap::StartTimerf() { notBuilt("TheScrap::StartTimerf"); co_return; }
void TheScrap::OnHealingOrbPickup() { notBuilt("TheScrap::OnHealingOrbPickup"); }
Routine TheScrap::WaitAndRP() { notBuilt("TheScrap::WaitAndRP"); co_return; }

void Deal_Damage_Shotgun::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS, Melee_Special_Type MST) { notBuilt("Deal_Damage_Shotgun::Do"); }
std::string Deal_Damage_Shotgun::Give_Me_Desc() { return notBuilt("Deal_Damage_Shotgun::Give_Me_Desc"); }
void Deal_Damage_Stone::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS, Melee_Special_Type MST) { notBuilt("Deal_Damage_Stone::Do"); }
std::string Deal_Damage_Stone::Give_Me_Desc() { return notBuilt("Deal_Damage_Stone::Give_Me_Desc"); }
// Has the parameters of the other Do methods but no Give_Me_Desc beside it, unlike
// Deal_Damage_Shotgun and Deal_Damage_Stone.
void EGGBOMB::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS, Melee_Special_Type MST) { notBuilt("EGGBOMB::Do"); }
