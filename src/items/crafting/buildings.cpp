#include "items/crafting/buildings.h"

#include "core/game_manager.h"
#include "engine/core/object.h"
#include "items/crafting/construction_panel.h"
#include "ui/dialogue/expedition_panel.h"
#include "engine/core/not_built.h"

void BuildingManager::onStart() {
    ALL_Buildings = object().allBelow<Building>();
    instance = this;
    CooldownLoop();
}

// Buildings rest in real time: the panel that shows them pauses the game.
Routine BuildingManager::CooldownLoop() {
    co_await seconds(2);
    while (true) {
        co_await realSeconds(1);
        for (Ref<Building> building : ALL_Buildings)
            if (int& cooldown = building->MyBuildingData->CurrentCooldown; cooldown > 0) --cooldown;
        if (MyCP && MyCP->object().isActive()) MyCP->UpdateCooldown();
        if (MyEP && MyEP->object().isActive()) MyEP->UpdateCooldown();
    }
}

// A building that no game has met yet takes its first costs from what its author set.
Ref<Building> BuildingManager::QueryBuilding(const std::string& ID) {
    for (Ref<Building> building : ALL_Buildings) {
        BuildingData& data = *building->MyBuildingData;
        if (data.ID != ID) continue;
        if (!data.Initialized) {
            data.Current_BuildCost_Wood = building->Initiail_BuildCost_Wood;
            data.Current_BuildCost_Steel = building->Initiail_BuildCost_Steel;
            data.Current_BuildCost_Fabric = building->Initiail_BuildCost_Fabric;
            data.Current_BuildCost_MechanicalComponent = building->Initiail_BuildCost_MechanicalComponent;
            data.Current_BuildCost_Chemicals = building->Initiail_BuildCost_Chemicals;
            data.BaseCooldown = building->BaseCooldown;
            data.Initialized = true;
        }
        return building;
    }
    return nullptr;
}

void BuildingManager::Save_Buildings() {
    GameManager& game = *GameManager::instance;
    for (Ref<Building> building : ALL_Buildings) {
        Shared<BuildingData> record = building->MyBuildingData->ShallowCopy();
        record->LastSavedTime = game.RecordCurrentTime();
        const auto [known, isNew] = game.Building_Dic.try_emplace(record->ID, record);
        if (!isNew) std::erase(game.myData->Building_DB, known->second);
        game.myData->Building_DB.push_back(record);
    }
}

void BuildingManager::Load_Buildings() {
    const auto& records = GameManager::instance->Building_Dic;
    for (Ref<Building> building : ALL_Buildings)
        if (const auto known = records.find(building->MyBuildingData->ID); known != records.end()) building->MyBuildingData = known->second->ShallowCopy();
}

void BuildingManager::UpdateBuildingManager() { notBuilt("BuildingManager::UpdateBuildingManager"); }
