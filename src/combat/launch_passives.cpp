/*
 * Each launch step here only passes its own name to notBuilt; afterLaunch also returns what
 * notBuilt gives back, as a bool.
 */
#include "combat/launch_private.h"
#include "engine/core/not_built.h"

void beforeLaunch(Shot& shot) { notBuilt("beforeLaunch"); }
void settleCrit(Shot& shot) { notBuilt("settleCrit"); }
void strongPassives(Shot& shot) { notBuilt("strongPassives"); }
void basicPassives(Shot& shot) { notBuilt("basicPassives"); }
void throwKukri(Shot& shot) { notBuilt("throwKukri"); }
void secondShots(const Shot& shot) { notBuilt("secondShots"); }
bool afterLaunch(const Shot& shot) { return notBuilt("afterLaunch"); }
