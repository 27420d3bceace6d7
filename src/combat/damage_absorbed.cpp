/*
 * Gives TakeDamage three of its steps, each of which reports its name to notBuilt.
 */
#include "combat/damage_taken_private.h"
#include "engine/core/not_built.h"

void retaliate(Hit& hit) { notBuilt("retaliate"); }
void absorb(Hit& hit) { notBuilt("absorb"); }

bool reactToAbsorption(Hit& hit) {
    notBuilt("reactToAbsorption");
    // True lets the hit go on to passOn and suffer; false would end it there.
    return true;
}
