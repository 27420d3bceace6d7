/*
 * The three getters return whatever notBuilt gives, as a float, and Generate_Rage only passes its
 * name on; no argument is read.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

float Unit::Give_Me_FromDMG(float DMG, DamageSort DS, bool isCrit, DamageType DT, WeaponType WT, Ref<ItemData> Weapon) { return notBuilt("Unit::Give_Me_FromDMG"); }
float Unit::Give_Me_PEN(DamageType DT) { return notBuilt("Unit::Give_Me_PEN"); }
float Unit::GiveMe_ALL_BONUS_DMG_BOOST_Percentage() { return notBuilt("Unit::GiveMe_ALL_BONUS_DMG_BOOST_Percentage"); }
void Unit::Generate_Rage(float Amount) { notBuilt("Unit::Generate_Rage"); }
