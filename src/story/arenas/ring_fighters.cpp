#include "engine/core/not_built.h"
#include "story/arenas/betting_ring.h"

void PitScript2::Spawn1() { notBuilt("PitScript2::Spawn1"); }
void PitScript2::Spawn1_() { notBuilt("PitScript2::Spawn1_"); }
void PitScript2::Spawn2() { notBuilt("PitScript2::Spawn2"); }
void PitScript2::Spawn2_() { notBuilt("PitScript2::Spawn2_"); }
void PitScript2::ALL_Ally() { notBuilt("PitScript2::ALL_Ally"); }
void PitScript2::RemoveALL() { notBuilt("PitScript2::RemoveALL"); }
void PitScript2::CrowdGoCrazy() { notBuilt("PitScript2::CrowdGoCrazy"); }
void PitScript2::CrowdSettleDown() { notBuilt("PitScript2::CrowdSettleDown"); }
