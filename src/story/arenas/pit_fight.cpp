#include "engine/core/not_built.h"
#include "story/arenas/pit_fight.h"

void PitScript::MoneyCheck() { notBuilt("PitScript::MoneyCheck"); }
void PitScript::MoneyCheckV2() { notBuilt("PitScript::MoneyCheckV2"); }
void PitScript::LetTheGameBegin() { notBuilt("PitScript::LetTheGameBegin"); }
Routine PitScript::GameBegins() { notBuilt("PitScript::GameBegins"); co_return; }
void PitScript::CreatePitEnemy() { notBuilt("PitScript::CreatePitEnemy"); }
void PitScript::Fight() { notBuilt("PitScript::Fight"); }
Routine PitScript::EndGameCheck() { notBuilt("PitScript::EndGameCheck"); co_return; }
void PitScript::EndGame() { notBuilt("PitScript::EndGame"); }
void PitScript::ContinueFight() { notBuilt("PitScript::ContinueFight"); }
void PitScript::ReallyContinue() { notBuilt("PitScript::ReallyContinue"); }
void PitScript::Out() { notBuilt("PitScript::Out"); }
void PitScript::ReallyOut() { notBuilt("PitScript::ReallyOut"); }
Routine PitScript::Outf() { notBuilt("PitScript::Outf"); co_return; }
void PitScript::ChampionCheck() { notBuilt("PitScript::ChampionCheck"); }
Routine PitScript::WaitAndReward50() { notBuilt("PitScript::WaitAndReward50"); co_return; }
void PitScript::PlayCheerSound() { notBuilt("PitScript::PlayCheerSound"); }
int PitScript::GiveMeCurrentReward() { return notBuilt("PitScript::GiveMeCurrentReward"); }
