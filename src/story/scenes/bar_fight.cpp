#include "engine/core/not_built.h"
#include "story/scenes/bar_fight.h"

void BarFightScript::Install() { notBuilt("BarFightScript::Install"); }
void BarFightScript::StartFight() { notBuilt("BarFightScript::StartFight"); }
Routine BarFightScript::FightOverCheck() { notBuilt("BarFightScript::FightOverCheck"); co_return; }
void BarFightScript::CallReinforcement() { notBuilt("BarFightScript::CallReinforcement"); }
void BarFightScript::Fight_Is_Over() { notBuilt("BarFightScript::Fight_Is_Over"); }
