#include "engine/core/not_built.h"
#include "story/helpers/followers.h"

void TD_Trigger_System::onActivate() { notBuilt("TD_Trigger_System::onActivate"); }
Routine TD_Trigger_System::Loop() { notBuilt("TD_Trigger_System::Loop"); co_return; }
