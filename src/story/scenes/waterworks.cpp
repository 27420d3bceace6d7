/*
 * Opens the way to the cave while its quest is under way, and starts the brothers' fight when
 * called.
 */
#include "story/scenes/waterworks.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"

void WWScript::Install() {
    if (!isQuestUnderWay("Tarsus9")) return;
    Blocker->setOn(false);
    PortalToCave->setOn(true);
}

void WWScript::StartFirstFight() {
    for (const Ref<Unit>& brother : Babari_Brothers) attackPlayer(brother);
}
