#include "combat/damage_taken_private.h"
#include "engine/core/not_built.h"

void feelStruck(Hit& hit) { notBuilt("feelStruck"); }   // true damage of ancient weapons, cheers, shielders, blessings
bool isBlocked(Hit& hit) { return notBuilt("isBlocked"); }
void shape(Hit& hit) { notBuilt("shape"); }
