// Who stands in a scene when it starts: its own units as the player left them, and those made again from their templates.
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "core/steps.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/scenes.h"
#include "items/inventory/inventory.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

bool isDeadForGood(Ref<Unit> unit) { return contains(soFar().Kill_List, unit->MyUnitData->Unique_ID); }

void letDie(Ref<Unit> unit) {
    unit->MyUnitData->Alive = false;
    unit->object().setOn(false);
}

}  // namespace

void SceneLoader::CollectUnits() {
    for (Ref<Unit> unit : Map_Unit_Container->allBelow<Unit>()) Active_Units.push_back(unit);
    const Ref<Unit> player = thePlayer();
    if (Can_Be_Played) addOnce(Active_Units, player);
}

// Their ids are remembered, so their records only make the save larger.
void SceneLoader::ForgetLongDead() {
    GameManager& game = *GameManager::instance;
    if (!Can_Be_Played || game.CleanerIsInCooldown) return;
    for (const std::string& id : game.myData->NoNeedToLoadUnits) {
        const auto known = game.U_Dic.find(id);
        if (known != game.U_Dic.end()) std::erase(game.myData->UnitData_DB, known->second);
    }
    game.StartCleanerTimer();
}

void SceneLoader::BringBack(Ref<Unit> unit) {
    GameManager& game = *GameManager::instance;
    if (!game.NNLU_Dic.contains(unit->MyUnitData->Unique_ID) && !isDeadForGood(unit)) {
        if (unit->OnEnable_Lootable) game.Load_Inv_Data(unit);
        else if (!unit->DoNotSave) game.Load_Unit_Data(unit);
        return;
    }
    if (!unit->isDummy) return letDie(unit);
    // A body that was searched stays empty, also where a story puts it back.
    unit->Inventory.clear();
    unit->MyUnitData->Already_Dispensed = true;
    unit->LootableCheck();
    unit->object().setOn(false);
}

void SceneLoader::SetUp(Ref<Unit> unit) {
    GameManager& game = *GameManager::instance;
    if (unit->Can_Only_Die_Once && isDeadForGood(unit)) letDie(unit);
    const Ref<Unit> player = game.PlayerUnit;
    if (!player->MyUnitData->Alive) {
        player->object().setOn(true);
        player->ReviveThisUnit(1);
        player->RestoreFullHP();
    }
    game.InitializeThisUnit(unit);
    if (ALL_Ghost && unit != player && !unit->isCompanion) unit->isGhost = true;
}

void SceneLoader::BringBackHyperUnits() {
    GameManager& game = *GameManager::instance;
    const std::string scene = Scenes::current();
    const Steps step(*this);
    // The scene's own copy makes room for the unit that the save knows, at the player's side as well.
    std::vector<Ref<Unit>>& followers = game.PlayerUnit->Temporary_Followers;
    for (Ref<Unit> unit : Unit_To_Save_Scene) {
        if (!unit || !unit->MyUnitData->isHyperSave) continue;
        unit->object().setOn(false);
        std::erase(followers, unit);
        std::erase(game.PlayerUnit->PrisonersToRelease, unit);
    }

    const auto cameAlong = [&](int id) {
        return std::ranges::any_of(followers, [id](Ref<Unit> unit) { return unit && unit->MyUnitData->MyHyperSave_ID == id; });
    };
    for (const Shared<HyperUnitData>& record : std::vector(game.myData->HyperUnitDatabase)) {
        if (record->SceneID != scene || cameAlong(record->HyperSaveID)) continue;
        step("a unit made again", [&] {
            logInfo("<color=purple>로드할 하이퍼 유닛을 찾음!</color>");
            const Ref<Unit> model = game.QueryCarbonUnit(record->Carbon_Copy_Unit_ID);
            if (!model) {
                logWarning("<color=red>경고!</color> 카본 유닛 모델을 불러올 수 없어서 해당 데이터를 삭제하도록 함. 카본 아이디 : " + record->Carbon_Copy_Unit_ID);
                std::erase(game.myData->HyperUnitDatabase, record);
                return;
            }
            const Ref<Unit> unit = game.SummonUnit(model, record->MyUnitdata->Saved_Pos.xy(), nullptr);
            if (!unit) return;   // too crowded; the record waits for the next visit
            // Its set-up has begun, and goes on a moment later with what the save says.
            unit->MyUnitData = record->MyUnitdata->ShallowCopy();
            unit->LoadData();
        });
    }
}
