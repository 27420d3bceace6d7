#include "engine/core/not_built.h"
#include "story/quests/hunger.h"

void HungerOnLoadScript::OnLoadWoot() { notBuilt("HungerOnLoadScript::OnLoadWoot"); }
void HungerOnLoadScript::Food_Many() { notBuilt("HungerOnLoadScript::Food_Many"); }
void HungerOnLoadScript::Food_Small() { notBuilt("HungerOnLoadScript::Food_Small"); }
void HungerOnLoadScript::WaitAndCompleteHungerQuest() { notBuilt("HungerOnLoadScript::WaitAndCompleteHungerQuest"); }
Routine HungerOnLoadScript::WaitAndCHQ() { notBuilt("HungerOnLoadScript::WaitAndCHQ"); co_return; }
