#include "engine/core/not_built.h"
#include "story/quests/gana.h"

void GanaEncounterScript::Yes_I_Will_Help() { notBuilt("GanaEncounterScript::Yes_I_Will_Help"); }
void GanaEncounterScript::StartHTQuest() { notBuilt("GanaEncounterScript::StartHTQuest"); }
void GanaEncounterScript::No_I_Wont_Help() { notBuilt("GanaEncounterScript::No_I_Wont_Help"); }
void GanaEncounterScript::GarmrDead() { notBuilt("GanaEncounterScript::GarmrDead"); }
void GanaEncounterScript::WaitAndStartAfterKillConv() { notBuilt("GanaEncounterScript::WaitAndStartAfterKillConv"); }
Routine GanaEncounterScript::WaitAndStartAfterKillConvf() { notBuilt("GanaEncounterScript::WaitAndStartAfterKillConvf"); co_return; }
void GanaEncounterScript::JoinMe() { notBuilt("GanaEncounterScript::JoinMe"); }
void GanaEncounterScript::After_I_Will_Join() { notBuilt("GanaEncounterScript::After_I_Will_Join"); }
void GanaEncounterScript::GoodBye() { notBuilt("GanaEncounterScript::GoodBye"); }
void GanaEncounterScript::After_GoodBye() { notBuilt("GanaEncounterScript::After_GoodBye"); }
