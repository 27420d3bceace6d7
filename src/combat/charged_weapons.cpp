/*
 * Answers calls to charge, release and fire laser weapons by passing the method's name to
 * notBuilt; the two Routine methods are coroutines by their co_return alone.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::LaserWeapon_Charge() { notBuilt("Unit::LaserWeapon_Charge"); }
Routine Unit::LaserWeaponChargef() { notBuilt("Unit::LaserWeaponChargef"); co_return; }
void Unit::LaserWeapon_Release() { notBuilt("Unit::LaserWeapon_Release"); }
void Unit::LaserFunction() { notBuilt("Unit::LaserFunction"); }
Routine Unit::LaserLoop() { notBuilt("Unit::LaserLoop"); co_return; }
void Unit::AE_SummonLaserChageFX() { notBuilt("Unit::AE_SummonLaserChageFX"); }
void Unit::AE_Laser() { notBuilt("Unit::AE_Laser"); }
