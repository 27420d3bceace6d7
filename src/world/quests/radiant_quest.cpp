#include "engine/core/not_built.h"
#include "world/quests/quest.h"

void Quest::Install_Radiant_Quest() { notBuilt("Quest::Install_Radiant_Quest"); }
