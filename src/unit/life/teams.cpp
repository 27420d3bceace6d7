// Changing sides: for a while, or for good.
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {
void showWhetherFriend(Unit& unit) {
    unit.AllyHPBarCheck();
    unit.UpdateAllyHPBar();
}
}

Ref<Unit> thePlayer() { return GameManager::instance ? GameManager::instance->PlayerUnit : nullptr; }

// The player never changes sides; the others do.
void GameManager::SwitchThisUnitTeam(Ref<Unit> Target, int NewTeam) {
    if (Target == PlayerUnit) return;
    Target->MyUnitData->Team = NewTeam;
    showWhetherFriend(*Target);
    PlayerUnit->ReconfigureTeam();
    if (PlayerUnit->Current_Companion) PlayerUnit->Current_Companion->ReconfigureTeam();
    const std::vector<Ref<Unit>> everybody = SceneLoader::instance->Active_Units;
    for (Ref<Unit> unit : everybody)
        if (unit) unit->ReconfigureTeam();
    Target->Conv_Available_Check();
}

// Somebody who is hacked fights on for his hacker and comes to his new side afterwards.
void GameManager::SwitchThisUnitTeam_Perma(Ref<Unit> Target, int NewTeam) {
    if (Target->MyUnitData->Team == NewTeam) return;
    Target->MyUnitData->Team_Stored = NewTeam;
    if (Target->This_Unit_Is_Hacked) return;
    showWhetherFriend(*Target);
    SwitchThisUnitTeam(Target, NewTeam);
    if (!Target->Can_Not_Use_Gear && Target->object().isOn()) Target->EquipGear();
}

void GameManager::OutLawThisUnit(Ref<Unit> ThisUnit) { SwitchThisUnitTeam(ThisUnit, outlaw_team); }

void GameManager::OutLawPlayer() {
    OutLawThisUnit(PlayerUnit);
    logInfo("플레이어는 무법자임!");
}
