#include "engine/core/not_built.h"
#include "world/encounters/retaliation.h"

void Retaliation_Assassination::QuestCheck() { notBuilt("Retaliation_Assassination::QuestCheck"); }
void Retaliation_Assassination::Choice1_Fight() { notBuilt("Retaliation_Assassination::Choice1_Fight"); }
void Retaliation_Assassination::StartFight() { notBuilt("Retaliation_Assassination::StartFight"); }
void Retaliation_Assassination::CommanderKilled() { notBuilt("Retaliation_Assassination::CommanderKilled"); }
void Retaliation_Assassination::Choice2_TakeBribe() { notBuilt("Retaliation_Assassination::Choice2_TakeBribe"); }
void Retaliation_Assassination::Choice3_Recruit() { notBuilt("Retaliation_Assassination::Choice3_Recruit"); }
void Retaliation_Assassination::Recruited() { notBuilt("Retaliation_Assassination::Recruited"); }
