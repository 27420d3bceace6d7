// What stands within the player's reach. Every change goes to his buttons.
#include "engine/core/lists.h"
#include "engine/physics/collider.h"
#include "unit/actor/unit.h"
#include "world/triggers/interactable.h"

// The owner is told even when the thing is barred from the list, and ActivateWM(true) does not
// depend on Can_Not_Interact.
void Interaction_Radar::onTriggerEnter(Ref<Collider> other) {
    const Ref<Interactable> thing = other->get<Interactable>();
    if (!thing) return;
    if (!thing->Can_Not_Interact) addOnce(MyInteracts, thing);
    Owner->Interaction_Check();
    if (thing->isMap_To_Map) thing->ActivateWM(true);
}

void Interaction_Radar::onTriggerLeave(Ref<Collider> other) {
    const Ref<Interactable> thing = other->get<Interactable>();
    if (!thing) return;
    // Erased before the check, so MyInteracts is already up to date when Interaction_Check runs.
    // Erasing a thing that was never listed does nothing.
    std::erase(MyInteracts, thing);
    Owner->Interaction_Check();
    if (thing->isMap_To_Map) thing->ActivateWM(false);
}
