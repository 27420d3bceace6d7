#include "engine/core/not_built.h"
#include "story/quests/dororezod.h"

void COScripter::COCheck() { notBuilt("COScripter::COCheck"); }
Routine COScripter::OnStart() { notBuilt("COScripter::OnStart"); co_return; }
void COScripter::PlayerBetrayedDororezod() { notBuilt("COScripter::PlayerBetrayedDororezod"); }
void COScripter::AttackPlayer() { notBuilt("COScripter::AttackPlayer"); }
void COScripter::SpawnGuards() { notBuilt("COScripter::SpawnGuards"); }
void COScripter::DororeZodIsDead() { notBuilt("COScripter::DororeZodIsDead"); }
