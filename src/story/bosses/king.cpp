#include "engine/core/not_built.h"
#include "story/bosses/king.h"

void KingScript::Install() { notBuilt("KingScript::Install"); }
void KingScript::ALLY_WITH_KING() { notBuilt("KingScript::ALLY_WITH_KING"); }
void KingScript::FUCK_YOU_KING() { notBuilt("KingScript::FUCK_YOU_KING"); }
void KingScript::ITS_A_FIGHT_THEN() { notBuilt("KingScript::ITS_A_FIGHT_THEN"); }
void KingScript::King_Phase1_SummmonWolf() { notBuilt("KingScript::King_Phase1_SummmonWolf"); }
void KingScript::Summon_WolfBois() { notBuilt("KingScript::Summon_WolfBois"); }
Routine KingScript::WaitAndHowl() { notBuilt("KingScript::WaitAndHowl"); co_return; }
void KingScript::King_Phase2() { notBuilt("KingScript::King_Phase2"); }
void KingScript::SummonAbilityGainFX() { notBuilt("KingScript::SummonAbilityGainFX"); }
void KingScript::Bomb() { notBuilt("KingScript::Bomb"); }
Routine KingScript::Bombf() { notBuilt("KingScript::Bombf"); co_return; }
