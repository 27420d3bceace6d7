#include "engine/core/not_built.h"
#include "story/scenes/first_pyramid.h"

void BP1AfterCheck::Check() { notBuilt("BP1AfterCheck::Check"); }
