#include "engine/core/not_built.h"
#include "story/quests/open_sesame.h"

void OCC_AfterLoad_GiveCode::Check() { notBuilt("OCC_AfterLoad_GiveCode::Check"); }
void OCC_AfterLoad_GiveCode::GuardianOnDeathEvent() { notBuilt("OCC_AfterLoad_GiveCode::GuardianOnDeathEvent"); }
void OCC_AfterLoad_GiveCode::GuardianTrueOnDeathEvent() { notBuilt("OCC_AfterLoad_GiveCode::GuardianTrueOnDeathEvent"); }
Routine OCC_AfterLoad_GiveCode::KeepTrack() { notBuilt("OCC_AfterLoad_GiveCode::KeepTrack"); co_return; }
