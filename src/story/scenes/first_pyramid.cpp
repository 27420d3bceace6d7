/*
 * Once TheCineTrigger is inactive, rouses the hostiles who still live, opens the door and, unless
 * "Salvation" is completed, switches on the kill counter, which therefore starts after they have
 * been brought in.
 */
#include "story/scenes/first_pyramid.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/blocks/when_shown.h"
#include "world/environment/door.h"

void BP1AfterCheck::Check() {
    if (TheCineTrigger->isActive()) return;   // nobody has touched the door yet
    for (const Ref<Unit>& hostile : Hostiles) {
        if (!hostile || !hostile->MyUnitData->Alive) continue;
        if (!hostile->object().isActive()) bringIn(hostile);   // it has just come out
        hostile->DE_Ghostfy();
    }
    DoorToOPEN->Open();
    if (!isQuestCompleted("Salvation")) KillCounter->object().setOn(true);
}
