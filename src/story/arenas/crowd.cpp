/*
 * Sets what spectators do while idle, and takes or returns the player's control. A pastime is
 * written to the unit's record first, then the idle state is requested anew.
 */
#include "story/arenas/crowd.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

void letOne(Unit& spectator, const char* pastime) {
    spectator.MyUnitData->Special_IdleAnimCommand = pastime;
    spectator.ChangeState(UnitState::Idle, true);
}

}  // namespace

void letThem(const std::vector<Ref<Unit>>& crowd, const char* pastime) {
    for (Ref<Unit> spectator : crowd)
        if (spectator) letOne(*spectator, pastime);
}

bool changesItsMind(Unit& spectator) {
    const std::string now = spectator.MyUnitData->Special_IdleAnimCommand;
    if (now != "Cheer" && now != "Dance") return false;
    letOne(spectator, now == "Cheer" ? "Dance" : "Cheer");
    return true;
}

void holdPlayer() {
    UIManager::instance->TogglePlayerControl(false);
    // Touch is a switch apart from control, so Betting1f can give touch back alone while the
    // player is still held.
    Controller::instance->DisableTouch();
}

void letPlayerGo() {
    UIManager::instance->TogglePlayerControl(true);
    Controller::instance->EnableTouch();
}
