/*
 * Answers calls to start, move and end lightning, lasers and flames by passing the method's name
 * to notBuilt, and leaves the objects unchanged.
 */
#include "combat/pooled_things.h"
#include "engine/core/not_built.h"

void Lightning::Activate(Vec3 Start, Vec3 End, float LifeTime) { notBuilt("Lightning::Activate"); }
void Laser44::StartLaser(Vec3 Start, Vec3 End) { notBuilt("Laser44::StartLaser"); }
void Laser44::UpdatePosition(Vec3 Start, Vec3 End, Ref<Unit> Owner) { notBuilt("Laser44::UpdatePosition"); }
void Laser44::EndLaser() { notBuilt("Laser44::EndLaser"); }
void Flame::Begin() { notBuilt("Flame::Begin"); }
void Flame::Stop() { notBuilt("Flame::Stop"); }
