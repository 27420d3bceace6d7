#include "engine/physics/collider.h"
#include "story/scenes/prisoner_release.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"

void MercReleasePoint::onTriggerEnter(Ref<Collider> other) {
    const Ref<Unit> player = other->get<Unit>();
    UIManager& screen = *UIManager::instance;
    if (!player || !player->isPlayer || screen.ResqueLoopIsRunning || screen.ReturnPopup->isOn()) return;
    if (!player->PrisonersToRelease.empty()) screen.OpenReturnPopup(this);
}
