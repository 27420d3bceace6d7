// Everybody in the scene at once: still for a conversation, free again, found by name.
#include "combat/launch/charge.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "ui/ui_manager.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

void SceneLoader::StopAllUnits() {
    const Ref<Unit> player = thePlayer();
    player->Can_Control = false;
    dropCharge(*player);   // or it goes off at the end of the talk
    if (UIManager::instance) UIManager::instance->Interactable_OFF();   // nor does a lever give in meanwhile: what it sets off could cut the talk short
    player->AE_ForceIdle();
    for (Ref<Unit> unit : std::vector(Active_Units)) {
        if (!unit) continue;
        if (unit->MyAI != AI::None) unit->Can_Control = false;
        unit->AE_ForceIdle();
        unit->AI_Order_Idle();
    }
}

void SceneLoader::UnStopAllUnits() {
    thePlayer()->Can_Control = true;
    for (Ref<Unit> unit : std::vector(Active_Units)) {
        if (!unit) continue;
        if (unit->MyAI != AI::None && !unit->Reintergrating) unit->Can_Control = true;
        unit->AE_ForceIdle();
    }
}

Ref<Unit> SceneLoader::GetActorViaID(const std::string& ID) {
    // Whoever has just fallen may still have something to say.
    for (const std::vector<Ref<Unit>>* actors : {&GameManager::instance->Companions, &Active_Units, &Unit_To_Save_Scene})
        for (Ref<Unit> unit : *actors)
            if (unit && unit->MyUnitData->Unique_ID == ID) return unit;
    return nullptr;
}

void SceneLoader::RemoveThisUnit_From_AllRadar(Ref<Unit> ThisUnit) {
    for (Ref<Unit> unit : Active_Units)
        if (unit && unit->MyRadar) unit->MyRadar->RemoveThisUnit(ThisUnit);
}
