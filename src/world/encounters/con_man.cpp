#include "engine/core/not_built.h"
#include "world/encounters/con_man.h"

void Encounter_Conman::onActivate() { notBuilt("Encounter_Conman::onActivate"); }
void Encounter_Conman::Choice1_Buy_BlackBag() { notBuilt("Encounter_Conman::Choice1_Buy_BlackBag"); }
void Encounter_Conman::Choice2_Buy_WeirdGoo() { notBuilt("Encounter_Conman::Choice2_Buy_WeirdGoo"); }
void Encounter_Conman::Choice3_No_I_Wont_Buy() { notBuilt("Encounter_Conman::Choice3_No_I_Wont_Buy"); }
void Encounter_Conman::Pity() { notBuilt("Encounter_Conman::Pity"); }
void Encounter_Conman::Open_BlackBag() { notBuilt("Encounter_Conman::Open_BlackBag"); }
Routine Encounter_Conman::WaitAndInform(Shared<Item> Gained) { notBuilt("Encounter_Conman::WaitAndInform"); co_return; }
void Encounter_Conman::Apply_Goo_Effect() { notBuilt("Encounter_Conman::Apply_Goo_Effect"); }
Routine Encounter_Conman::WaitAndInform2(Ref<StringData> Text) { notBuilt("Encounter_Conman::WaitAndInform2"); co_return; }
void Encounter_Conman::AmbushPlayer() { notBuilt("Encounter_Conman::AmbushPlayer"); }
