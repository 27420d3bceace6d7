#include "items/crafting/buildings.h"

#include "engine/core/object.h"
#include "items/crafting/construction_panel.h"
#include "ui/dialogue/expedition_panel.h"

void BuildingManager::onStart() {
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
