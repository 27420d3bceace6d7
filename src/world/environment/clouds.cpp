#include "engine/core/not_built.h"
#include "world/environment/weather.h"

void Cloud_Generator::GenerateClouds() { notBuilt("Cloud_Generator::GenerateClouds"); }
