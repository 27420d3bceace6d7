/*
 * Readies the player for leaving a scene and gives the controls back afterwards. Whoever travels
 * is hung below the GameManager's object, which outlives the scene, and the player's lists lose
 * their empty and dead entries on the way.
 */
#include "core/scenes/departure.h"

#include "combat/launch/charge.h"
#include "core/game_manager.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

void takeControl() {
    dropCharge(*thePlayer());   // or it goes off on arrival
    thePlayer()->AE_ForceIdle();
    Controller::instance->DisableTouch();
    thePlayer()->Can_Control = false;
    Controller::instance->Activated = false;
    thePlayer()->AE_ForceIdle();
}

void giveControl() {
    thePlayer()->AE_ForceIdle();
    thePlayer()->Can_Control = true;
    Controller::instance->Activated = true;
    Controller::instance->EnableTouch();
}

// The dead stay behind, in the save as well.
void takeFollowersAlong() {
    GameManager& game = *GameManager::instance;
    std::erase_if(thePlayer()->Temporary_Followers, [&game](Ref<Unit> follower) {
        if (!follower) return true;
        const UnitData& record = *follower->MyUnitData;
        if (record.Alive) {
            // A living follower without this flag stays in the list but keeps his parent in the
            // scene.
            if (record.Follow_Player_Beyond_Scene) follower->object().setParent(&game.object());
            return false;
        }
        // Runs while the follower is still at hand, because the entry is erased on return.
        if (record.MyHyperSave_ID != 0) game.myData->DeleteThisHyperUnitData(record.MyHyperSave_ID, follower);
        return true;
    });
}

void takeControlledAlong() {
    std::vector<Ref<Unit>>& controlled = thePlayer()->ControlledUnitz;
    // Cleared first, so the loop below meets only units that exist and live.
    std::erase_if(controlled, [](Ref<Unit> unit) { return !unit || !unit->MyUnitData->Alive; });
    for (Ref<Unit> unit : controlled) {
        unit->object().setParent(&GameManager::instance->object());
        logInfo("Detatched : " + unit->name());
    }
}
