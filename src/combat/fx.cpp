/*
 * The bodies for FX, OnColl and OnCollNoGravity each hand their own qualified name to notBuilt and
 * do nothing else. They read neither arguments nor members, so the string alone tells which call
 * was made.
 */
#include "combat/fx.h"
#include "combat/pooled_things.h"
#include "engine/core/not_built.h"

void FX::Activate(Vec2 StartPosition, bool Flip) { notBuilt("FX::Activate"); }
void FX::GoBackToPooler() { notBuilt("FX::GoBackToPooler"); }
void FX::onParticleCollision() { notBuilt("FX::onParticleCollision"); }
void FX::TrackTargetf(Ref<Unit> ThisTarget) { notBuilt("FX::TrackTargetf"); }
void FX::FlipWithThisUnit(Ref<Unit> ThisUnit) { notBuilt("FX::FlipWithThisUnit"); }
void FX::Deal_AOE_Damage_OverTime(Ref<Effect> E, float DMG, float Radius, float Time, float TickTime, Ref<Unit> FromUnit, DamageType DT, Ref<FX> AOEEffect) { notBuilt("FX::Deal_AOE_Damage_OverTime"); }
void OnColl::onParticleCollision() { notBuilt("OnColl::onParticleCollision"); }
void OnCollNoGravity::onTriggerEnter(Ref<Collider> other) { notBuilt("OnCollNoGravity::onTriggerEnter"); }
