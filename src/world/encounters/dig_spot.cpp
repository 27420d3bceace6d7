#include "engine/core/not_built.h"
#include "world/encounters/dig_spot.h"

void Event_Unearth::onActivate() { notBuilt("Event_Unearth::onActivate"); }
void Event_Unearth::Unearthf() { notBuilt("Event_Unearth::Unearthf"); }
Routine Event_Unearth::WaitAndReward() { notBuilt("Event_Unearth::WaitAndReward"); co_return; }
Routine Event_Unearth::WaitAndReward2() { notBuilt("Event_Unearth::WaitAndReward2"); co_return; }
Routine Event_Unearth::WaitAndUnearth() { notBuilt("Event_Unearth::WaitAndUnearth"); co_return; }
Routine Event_Unearth::WaitAndUnearth_2x() { notBuilt("Event_Unearth::WaitAndUnearth_2x"); co_return; }
Routine Event_Unearth::WaitAndUnearth_CockaAttack() { notBuilt("Event_Unearth::WaitAndUnearth_CockaAttack"); co_return; }
