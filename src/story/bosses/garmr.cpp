#include "engine/core/not_built.h"
#include "story/bosses/garmr.h"

void GarmrScript::GarmrGoWoooooo() { notBuilt("GarmrScript::GarmrGoWoooooo"); }
