// What perks and conditions of whoever strikes do to a hit. A row: its step, whether it applies, what it changes.
#include "combat/deal_damage_private.h"
#include "engine/core/not_built.h"

std::span<const StrikeRow> perkRows() { return notBuilt("perkRows"); }
void followUp(Strike& strike) { notBuilt("followUp"); }
void thunder(Strike& strike) { notBuilt("thunder"); }
