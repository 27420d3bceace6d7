#include "engine/core/not_built.h"
#include "story/arenas/missile.h"

void MissileInteractionScript::Cut_Red() { notBuilt("MissileInteractionScript::Cut_Red"); }
void MissileInteractionScript::Cut_Blue() { notBuilt("MissileInteractionScript::Cut_Blue"); }
void MissileInteractionScript::Kick() { notBuilt("MissileInteractionScript::Kick"); }
void MissileInteractionScript::Rig_To_GoBoom() { notBuilt("MissileInteractionScript::Rig_To_GoBoom"); }
