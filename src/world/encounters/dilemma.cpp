#include "engine/core/not_built.h"
#include "world/encounters/encounter.h"

void Dilemma::Activate() { notBuilt("Dilemma::Activate"); }
