#include "engine/core/not_built.h"
#include "story/bosses/street_brawl.h"

void FightFight::Fight() { notBuilt("FightFight::Fight"); }
Routine FightFight::FightCheck() { notBuilt("FightFight::FightCheck"); co_return; }
