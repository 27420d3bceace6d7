#include "engine/core/not_built.h"
#include "story/scenes/battle_zone.h"

void Crain::DropIt() { notBuilt("Crain::DropIt"); }
void Crain::DROP_THE_ANCOR() { notBuilt("Crain::DROP_THE_ANCOR"); }
