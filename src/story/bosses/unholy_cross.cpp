#include "engine/core/not_built.h"
#include "story/bosses/unholy_cross.h"

void UnholyCross::BecomeUnholy() { notBuilt("UnholyCross::BecomeUnholy"); }
Routine UnholyCross::BecomeUnholyf() { notBuilt("UnholyCross::BecomeUnholyf"); co_return; }
