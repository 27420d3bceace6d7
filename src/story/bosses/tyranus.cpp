#include "engine/core/not_built.h"
#include "story/bosses/tyranus.h"

void TyranusFlowerScript::Install() { notBuilt("TyranusFlowerScript::Install"); }
void TyranusFlowerScript::SummonTyranus() { notBuilt("TyranusFlowerScript::SummonTyranus"); }
void TyranusFlowerScript::TyranusOnDeath() { notBuilt("TyranusFlowerScript::TyranusOnDeath"); }
Routine TyranusFlowerScript::Ondeathf() { notBuilt("TyranusFlowerScript::Ondeathf"); co_return; }
