#include "engine/core/not_built.h"
#include "world/triggers/trigger.h"

void Trigger::onTriggerEnter(Ref<Collider> other) { notBuilt("Trigger::onTriggerEnter"); }
Routine Trigger::Triggerf(Ref<Collider> other) { notBuilt("Trigger::Triggerf"); co_return; }
Routine Trigger::WaitAndInvoke() { notBuilt("Trigger::WaitAndInvoke"); co_return; }
Routine Trigger::CombatCheck() { notBuilt("Trigger::CombatCheck"); co_return; }
