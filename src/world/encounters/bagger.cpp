#include "engine/core/not_built.h"
#include "world/encounters/bagger.h"

void EncounterScript_Bagger::Give_Food() { notBuilt("EncounterScript_Bagger::Give_Food"); }
void EncounterScript_Bagger::No_Give_Food() { notBuilt("EncounterScript_Bagger::No_Give_Food"); }
void EncounterScript_Bagger::Attack() { notBuilt("EncounterScript_Bagger::Attack"); }
void EncounterScript_Bagger::Ambush() { notBuilt("EncounterScript_Bagger::Ambush"); }
Routine EncounterScript_Bagger::WaitAndLookAtPlayer() { notBuilt("EncounterScript_Bagger::WaitAndLookAtPlayer"); co_return; }
void EncounterScript_Bagger::Give_Present() { notBuilt("EncounterScript_Bagger::Give_Present"); }
void EncounterScript_Bagger::Bagger_BecomeAlly() { notBuilt("EncounterScript_Bagger::Bagger_BecomeAlly"); }
