/*
 * Defines the three slam methods, which hand their own names to notBuilt and read none of their
 * arguments.
 */
#include "combat/area_attacks.h"
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::Slam(const SlamStrike& Strike) { notBuilt("Unit::Slam"); }
void Unit::Slam_Interval(const SlamStrike& Strike, const SlamSeries& Series) { notBuilt("Unit::Slam_Interval"); }
Routine Unit::Slamf(SlamStrike Strike, SlamSeries Series) { notBuilt("Unit::Slamf"); co_return; }
