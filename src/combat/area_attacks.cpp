/*
 * Answers calls for harm and healing around a point, and for the DM and egg routines, by passing
 * the method's name to notBuilt; the two Routine methods end in co_return, which makes them
 * coroutines.
 */
#include "combat/area_attacks.h"
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::DealDamageAround(const AreaDamage& Damage) { notBuilt("Unit::DealDamageAround"); }
void Unit::AE_Scorpion_DealDMGAround() { notBuilt("Unit::AE_Scorpion_DealDMGAround"); }
void Unit::AOE_Heal_LHP_Percentage(float Radius, Vec2 Point, Ref<FX> ImpactFX, float Heal_Percentage, bool IncludeSelf) { notBuilt("Unit::AOE_Heal_LHP_Percentage"); }
void Unit::Detonate_DM() { notBuilt("Unit::Detonate_DM"); }
Routine Unit::DM_EXP() { notBuilt("Unit::DM_EXP"); co_return; }
void Unit::Eggy(Ref<Unit> Egg) { notBuilt("Unit::Eggy"); }
Routine Unit::Start_Egging(Ref<Unit> Egg) { notBuilt("Unit::Start_Egging"); co_return; }
