/*
 * Keeps the list of buildings below the manager's object and counts their cooldowns down once per
 * real second, refreshing the two panels while they are open. What changes about a building sits
 * in its BuildingData record, which counting, lookup, saving and loading share. QueryBuilding
 * completes a record when it is first asked for; saving and loading pass copies to and from
 * GameManager. UpdateBuildingManager has to fill the list before the others can find a building.
 */
#include "items/crafting/buildings.h"

#include "core/game_manager.h"
#include "engine/core/object.h"
#include "engine/numbers/text.h"
#include "items/crafting/construction_panel.h"
#include "items/crafting/materials.h"
#include "ui/dialogue/expedition_panel.h"

// Whole days are left out.
std::string timeLeft(const Building& building) {
    constexpr int day = 24 * 60 * 60;   // seconds
    return Numbers::hoursMinutesSeconds(building.MyBuildingData->CurrentCooldown % day);
}

void BuildingManager::onStart() {
    // The list has to be filled before the loop goes through it.
    UpdateBuildingManager();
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
            // Copied once per record: Initialized keeps the costs of later levels from being
            // overwritten with the first ones.
            for (const Material& material : allMaterials()) data.*material.nextLevel = (*building).*material.firstLevel;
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
        // A copy, so the saved record stands still while the cooldown runs on.
        Shared<BuildingData> record = building->MyBuildingData->ShallowCopy();
        record->LastSavedTime = game.RecordCurrentTime();
        const auto [known, isNew] = game.Building_Dic.try_emplace(record->ID, record);
        if (!isNew) std::erase(game.myData->Building_DB, known->second);
        game.myData->Building_DB.push_back(record);
    }
}

void BuildingManager::Load_Buildings() {
    const auto& records = GameManager::instance->Building_Dic;
    // Replaces the record itself, so a reference taken before loading doesn't see the new one.
    // Buildings without a saved record keep theirs.
    for (Ref<Building> building : ALL_Buildings)
        if (const auto known = records.find(building->MyBuildingData->ID); known != records.end()) building->MyBuildingData = known->second->ShallowCopy();
}

void BuildingManager::UpdateBuildingManager() { ALL_Buildings = object().allBelow<Building>(); }
