#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::AI_AutoEquipGears() { notBuilt("Unit::AI_AutoEquipGears"); }
void Unit::AI_AutoEquipWeapon(bool Randomize) { notBuilt("Unit::AI_AutoEquipWeapon"); }
void Unit::AI_AutoEquipHelmat() { notBuilt("Unit::AI_AutoEquipHelmat"); }
void Unit::AI_AutoEquipOutfit() { notBuilt("Unit::AI_AutoEquipOutfit"); }
void Unit::AI_AutoEquipTrinket() { notBuilt("Unit::AI_AutoEquipTrinket"); }
void Unit::AI_AutoEquipThrowingWeapon_V2() { notBuilt("Unit::AI_AutoEquipThrowingWeapon_V2"); }
