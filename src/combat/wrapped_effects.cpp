/*
 * Each effect method here hands its own qualified name to notBuilt and does nothing more: the
 * units, positions and numbers passed to Do are not read. The two Give_Me_Desc methods return what
 * notBuilt gives them, so that result must convert to a std::string.
 */
#include "combat/wrapped_effects.h"
#include "engine/core/not_built.h"

void Deal_Damage_Shotgun::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS, Melee_Special_Type MST) { notBuilt("Deal_Damage_Shotgun::Do"); }
std::string Deal_Damage_Shotgun::Give_Me_Desc() { return notBuilt("Deal_Damage_Shotgun::Give_Me_Desc"); }
void Deal_Damage_Stone::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS, Melee_Special_Type MST) { notBuilt("Deal_Damage_Stone::Do"); }
std::string Deal_Damage_Stone::Give_Me_Desc() { return notBuilt("Deal_Damage_Stone::Give_Me_Desc"); }
void EGGBOMB::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS, Melee_Special_Type MST) { notBuilt("EGGBOMB::Do"); }
