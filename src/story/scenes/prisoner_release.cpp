#include "story/scenes/prisoner_release.h"

#include "engine/physics/collider.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "world/encounters/summoned.h"

void MercReleasePoint::onTriggerEnter(Ref<Collider> other) {
    const Ref<Unit> player = other->get<Unit>();
    UIManager& screen = *UIManager::instance;
    if (!player || !player->isPlayer || screen.ResqueLoopIsRunning || screen.ReturnPopup->isOn()) return;
    if (screen.PortalMoving || screen.VictoryScreenDisplayed) return;   // behind the curtain he could answer nothing
    // The dead, and whoever was left behind in another place, go home nowhere.
    std::erase_if(player->PrisonersToRelease, [](const Ref<Unit>& person) { return !isInPlay(person); });
    if (!player->PrisonersToRelease.empty()) screen.OpenReturnPopup(this);
}
