// What meals, medicine and tools have in common.
#pragma once
#include "buffs/descriptions.h"
#include "combat/hits/effect.h"

void playAtPlayer(const std::vector<Sound>& sounds);   // one of them
void coughSometimes();

// Without a blow: an open bag stops all fights, but not what is swallowed. It never takes the last of somebody.
void sicken(Unit& eater, float health);

std::string describe(const Effect& effect, const std::vector<Mark>& marks);   // nothing without a description
