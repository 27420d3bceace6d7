#include "engine/core/not_built.h"
#include "story/quests/pazuzu_bunker.h"

void PZZBunkerScript::ActivateNunPoster() { notBuilt("PZZBunkerScript::ActivateNunPoster"); }
void PZZBunkerScript::StartTheNunCine() { notBuilt("PZZBunkerScript::StartTheNunCine"); }
Routine PZZBunkerScript::WaitAndStartTheNun() { notBuilt("PZZBunkerScript::WaitAndStartTheNun"); co_return; }
void PZZBunkerScript::SummonNun() { notBuilt("PZZBunkerScript::SummonNun"); }
void PZZBunkerScript::NunAttackPlayer() { notBuilt("PZZBunkerScript::NunAttackPlayer"); }
void PZZBunkerScript::Nun_OnDeath() { notBuilt("PZZBunkerScript::Nun_OnDeath"); }
void PZZBunkerScript::ActivateUnholyCross() { notBuilt("PZZBunkerScript::ActivateUnholyCross"); }
void PZZBunkerScript::Summon_HellBeast() { notBuilt("PZZBunkerScript::Summon_HellBeast"); }
