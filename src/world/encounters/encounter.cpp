#include "engine/core/not_built.h"
#include "world/encounters/encounter.h"

void Encounter::InitializeEncounter() { notBuilt("Encounter::InitializeEncounter"); }

void Encounter_Generator::CreateEncounter() { notBuilt("Encounter_Generator::CreateEncounter"); }

void EncounterScript_Tentacle::SummonTentacle() { notBuilt("EncounterScript_Tentacle::SummonTentacle"); }
