// The dead leave play: nobody looks for them any more, and the save forgets those who left nothing behind.
#include "unit/life/removal_private.h"

#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

bool forgetIfNothingIsLeft(const Unit& unit) {
    const UnitData& record = *unit.MyUnitData;
    const Ref<SceneLoader> scene = SceneLoader::instance;
    std::vector<std::string>& forgotten = soFar().NoNeedToLoadUnits;
    const bool ordinary = !unit.isCopy && !unit.isEseential && !unit.isPlayer && !unit.isCompanion && !unit.TimeBaseSaving;
    const bool savedHere = scene && contains(scene->Unit_To_Save_Scene, Ref(const_cast<Unit*>(&unit)));
    if (!ordinary || !savedHere || !unit.Inventory.empty() || contains(forgotten, record.Unique_ID)) return false;
    forgotten.push_back(record.Unique_ID);
    return true;
}

void GameManager::This_Unit_Is_Dead(Ref<Unit> ThisUnit) {
    if (ThisUnit->MyAI != AI::None) ThisUnit->Stop_AI();
    if (PlayerUnit) std::erase(PlayerUnit->PrisonersToRelease, ThisUnit);
    const Ref<SceneLoader> scene = SceneLoader::instance;
    if (!scene) return;
    std::erase(scene->Active_Units, ThisUnit);
    RemoveThisUnitFromMemory(ThisUnit);

    if (ThisUnit->isCopy) return;   // it bears the ids of the one it was copied from, who lives on
    const UnitData& record = *ThisUnit->MyUnitData;
    if (record.isHyperSave) myData->DeleteThisHyperUnitData(record.MyHyperSave_ID, ThisUnit);
    if (forgetIfNothingIsLeft(*ThisUnit)) logInfo(record.Unique_ID + " 가 NNTLU 시스템에 추가됨.");
    if (ThisUnit->Can_Only_Die_Once && !ThisUnit->isEseential) addOnce(myData->Kill_List, record.Unique_ID);
}

void GameManager::RemoveThisUnitFromMemory(Ref<Unit> ThisOne) {
    for (Ref<Unit> unit : SceneLoader::instance->Active_Units)
        if (unit && unit->MyRadar) unit->MyRadar->RemoveThisUnit(ThisOne);
}

void GameManager::RemoveThisUnitFromMemory_OnlyEnemy(Ref<Unit> ThisOne) {
    for (Ref<Unit> unit : SceneLoader::instance->Active_Units)
        if (unit && unit->MyRadar && unit->MyUnitData->Team != ThisOne->MyUnitData->Team) unit->MyRadar->RemoveThisUnit(ThisOne);
}

// Whether a group is beaten: the player controls whoever still lives, and no nemesis waits for its second life. The raised dead
// have to fall again.
bool GameManager::ALL_Dead_Check(const std::vector<Ref<Unit>>& Target_List) {
    bool beaten = true;
    for (Ref<Unit> unit : Target_List) {
        if (!unit) continue;
        if (unit->isNemesis && !unit->Tentacle_Activated) {
            beaten = false;
            continue;
        }
        if (!unit->MyUnitData->Alive) continue;
        if (!unit->Controlled || unit->MyUnitData->Team != player_team) return false;
        beaten = true;
    }
    return beaten;
}
