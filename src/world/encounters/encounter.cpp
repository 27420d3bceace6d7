#include "engine/core/not_built.h"
#include "world/encounters/encounter.h"

void Encounter::InitializeEncounter() { notBuilt("Encounter::InitializeEncounter"); }
