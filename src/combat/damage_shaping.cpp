#include "combat/damage_taken_private.h"
#include "engine/core/not_built.h"

void feelStruck(Blow& blow) { notBuilt("feelStruck"); }   // true damage of ancient weapons, cheers, shielders, blessings
bool isBlocked(Blow& blow) { return notBuilt("isBlocked"); }
void shape(Blow& blow) { notBuilt("shape"); }
