#include "combat/damage_taken_private.h"
#include "engine/core/not_built.h"

void retaliate(Blow& blow) { notBuilt("retaliate"); }
void absorb(Blow& blow) { notBuilt("absorb"); }

bool reactToAbsorption(Blow& blow) {
    notBuilt("reactToAbsorption");
    return true;
}
