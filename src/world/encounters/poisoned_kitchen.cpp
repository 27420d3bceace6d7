#include "engine/core/not_built.h"
#include "world/encounters/retaliation.h"

void Retaliation_FoodScript::QuestCheck() { notBuilt("Retaliation_FoodScript::QuestCheck"); }
void Retaliation_FoodScript::Contaminant_Check() { notBuilt("Retaliation_FoodScript::Contaminant_Check"); }
void Retaliation_FoodScript::OnCompleteRoachAttack() { notBuilt("Retaliation_FoodScript::OnCompleteRoachAttack"); }
