#include "engine/core/not_built.h"
#include "story/quests/tanya.h"

void PAScript::Install() { notBuilt("PAScript::Install"); }
Routine PAScript::OnStart() { notBuilt("PAScript::OnStart"); co_return; }
void PAScript::PACheck() { notBuilt("PAScript::PACheck"); }
void PAScript::TanyaCheck() { notBuilt("PAScript::TanyaCheck"); }
void PAScript::Tanya_Attacked() { notBuilt("PAScript::Tanya_Attacked"); }
void PAScript::Tanya_Is_Dead() { notBuilt("PAScript::Tanya_Is_Dead"); }
void PAScript::AddWater() { notBuilt("PAScript::AddWater"); }
void PAScript::AddWater2() { notBuilt("PAScript::AddWater2"); }
void PAScript::CounterOfferAccepted() { notBuilt("PAScript::CounterOfferAccepted"); }
void PAScript::CO_Completed() { notBuilt("PAScript::CO_Completed"); }
void PAScript::Tanya_Hired() { notBuilt("PAScript::Tanya_Hired"); }
