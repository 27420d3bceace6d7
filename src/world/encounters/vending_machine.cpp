#include "engine/core/not_built.h"
#include "world/encounters/vending_machine.h"

void Event_VendingMachine::onActivate() { notBuilt("Event_VendingMachine::onActivate"); }
void Event_VendingMachine::InsertMoney() { notBuilt("Event_VendingMachine::InsertMoney"); }
Routine Event_VendingMachine::WaitAndReward_WithMoney() { notBuilt("Event_VendingMachine::WaitAndReward_WithMoney"); co_return; }
void Event_VendingMachine::Shake() { notBuilt("Event_VendingMachine::Shake"); }
Routine Event_VendingMachine::WaitAndShakeReward() { notBuilt("Event_VendingMachine::WaitAndShakeReward"); co_return; }
