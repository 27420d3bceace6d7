#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::TakeDamage(float damage, DamageType DT, DamageSort DS, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 FromPosition, bool isCrit, float From_Pen, float From_BS, Melee_Special_Type MST, Ref<ItemData> WeaponData) { notBuilt("Unit::TakeDamage"); }
void Unit::OnTakeDamageEgg() { notBuilt("Unit::OnTakeDamageEgg"); }
void Unit::WaitAndRGTumor() { notBuilt("Unit::WaitAndRGTumor"); }
Routine Unit::WaitAndRegenerateTumor() { notBuilt("Unit::WaitAndRegenerateTumor"); co_return; }
void Unit::Start_ScurvyFear_IsInCooldown() { notBuilt("Unit::Start_ScurvyFear_IsInCooldown"); }
Routine Unit::Start_ScurvyFear_IsInCooldownf() { notBuilt("Unit::Start_ScurvyFear_IsInCooldownf"); co_return; }
void Unit::Start_CowardFear_IsInCooldown() { notBuilt("Unit::Start_CowardFear_IsInCooldown"); }
Routine Unit::Start_CowardFear_IsInCooldownf() { notBuilt("Unit::Start_CowardFear_IsInCooldownf"); co_return; }
Routine Unit::WaitAndEnableDefiance() { notBuilt("Unit::WaitAndEnableDefiance"); co_return; }
void Unit::Start_EXP33Timer() { notBuilt("Unit::Start_EXP33Timer"); }
Routine Unit::EXP33Timer() { notBuilt("Unit::EXP33Timer"); co_return; }
void Unit::Start_LastStand_Cooldown() { notBuilt("Unit::Start_LastStand_Cooldown"); }
Routine Unit::LastStandCooldownf() { notBuilt("Unit::LastStandCooldownf"); co_return; }
