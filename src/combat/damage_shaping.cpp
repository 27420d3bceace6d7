#include "combat/damage_taken_private.h"
#include "engine/core/not_built.h"

void feelStruck(Blow& blow) {
    if (blow.attacker.isPlayer) blow.target.AI_MET_PLAYER_ = true;
    notBuilt("feelStruck");   // true damage of ancient weapons, cheers, shielders, blessings
}

bool isBlocked(Blow& blow) { return notBuilt("isBlocked"); }
void shape(Blow& blow) { notBuilt("shape"); }
