/*
 * Answers the damage effect's action and its description by passing the method's name to notBuilt.
 */
#include "combat/deal_damage.h"
#include "engine/core/not_built.h"

void Deal_Damage::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS, Melee_Special_Type MST) { notBuilt("Deal_Damage::Do"); }
std::string Deal_Damage::Give_Me_Desc() { return notBuilt("Deal_Damage::Give_Me_Desc"); }
