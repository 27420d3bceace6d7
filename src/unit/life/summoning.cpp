// Units that come into a scene while it is played.
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr std::size_t most_units = 80;   // in play when one more is asked for
constexpr double drop_seconds = 0.33;    // between two that fall from the sky
constexpr float sky = 3;

Shared<UnitData> storedRecord(const GameManager& game, const std::string& id) {
    const auto known = game.U_Dic.find(id);
    if (known != game.U_Dic.end() && known->second) return known->second;
    if (known == game.U_Dic.end()) logInfo("U dic 에서 " + id + " 를 발견하지 못함.");
    for (const Shared<UnitData>& record : game.myData->UnitData_DB)
        if (record->Unique_ID == id) return record;
    logInfo("??? Unit DB 에서도 해당 아이디의 data를 발견하지 못함. : " + id);
    return nullptr;
}

// Whoever sits while he is copied would sit for ever: a copy takes the pose that it begins in for its rest.
void standStill(Unit& unit) {
    if (!unit.object().isActive() || !unit.MyAnimator || !unit.MyAnimator->isOn()) return;
    unit.MyAnimator->setOn(false);
    unit.MyAnimator->setOn(true);
}

}  // namespace

// None when the scene is full, nor on the way to the next one: who travels along may lay eggs there.
Ref<Unit> GameManager::SummonUnit(Ref<Unit> ThisUnit, Vec2 Position, Ref<Unit> Master_To_Defend) {
    if (!SceneLoader::instance) return nullptr;
    if (SceneLoader::instance->Active_Units.size() > most_units) {
        logInfo("소환 유닛 최대량 도달");
        return nullptr;
    }
    standStill(*ThisUnit);
    const Ref<Unit> unit = copy(ThisUnit, Vec3{Position}, {.on = false});
    unit->isDummy = false;
    unit->isSummonedUnit = true;
    unit->OnSummon_Reintergrate_ = !unit->DoNotRegenOnSummon && !unit->HasBirthAnimation;
    unit->object().setOn(true);
    if (Master_To_Defend && Master_To_Defend->isCockaroach) unit->OnSummon_Reintergrate_ = false;
    else if (unit->OnSummon_Reintergrate_) {
        unit->SetALL_SR();
        unit->Disintergrate_Immediately();
    }
    InitializeThisUnit(unit);
    if (Master_To_Defend) {
        unit->Master_To_Defend = Master_To_Defend;
        unit->MyUnitData->Team = Master_To_Defend->MyUnitData->Team;
        Master_To_Defend->Register_As_Minion(unit);
    }
    return unit;
}

// Somebody whom the save knows, in the player's service.
Ref<Unit> GameManager::SummonThisID_Humanoid(Vec2 Pot, const std::string& ID, Ref<Object> DirectedModel) {
    const Shared<UnitData> stored = storedRecord(*this, ID);
    if (!stored) return nullptr;
    const Ref<Unit> unit = copy(DirectedModel ? DirectedModel : Ref<Object>(&Humanoid->object()), CopyOptions{.on = false})->get<Unit>();
    unit->MyUnitData = stored->ShallowCopy();
    unit->MyUnitData->Alive = true;
    unit->object().setOn(true);
    unit->LoadData();
    unit->object().setPosition(Vec3{Pot});
    unit->MyUnitData->Team = player_team;
    unit->Master_To_Defend = PlayerUnit;
    return InitializeThisUnit(unit);
}

Ref<Unit> GameManager::Summon_Recruited_Officer(Vec2 Pos) { return SummonThisID_Humanoid(Pos, "U_3727", &Humanoid->object()); }
Ref<Unit> GameManager::Summon_Recruited_BobbyB(Vec2 Pos) { return SummonThisID_Humanoid(Pos, "U_2840", BobbyBModel); }

Ref<Unit> GameManager::QueryCarbonUnit(const std::string& AssetName) {
    if (const auto found = RealCarbonUnitDB.find(AssetName); found != RealCarbonUnitDB.end()) return found->second;
    logWarning("<color=red> 경고 해당 아이디의 카본 유닛 아이디를 찾을수 없음 X_X </color> : " + AssetName);
    return nullptr;
}

// For buttons of the workshop and events of scenes: something appears where the player is.
void GameManager::Summon_TestUnit() { SummonUnit(TestUnit, PlayerUnit->position().xy(), nullptr); }
void GameManager::Summon_1_Drone_ForPlayer() { SummonUnit(Drone, {PlayerUnit->position().x, 0.3f}, PlayerUnit); }
void GameManager::Summon_Queen() { SummonUnit(Cocka_Queen, {PlayerUnit->position().x, 1.5f}, nullptr); }
void GameManager::Summon_10_Zombies_InSky() { DropFromTheSky(std::vector(10, Zombie)); }
void GameManager::Summon_Package() { DropFromTheSky(Unit_Package); }

Routine GameManager::DropFromTheSky(std::vector<Ref<Unit>> templates) {
    for (Ref<Unit> one : templates) {
        SummonUnit(one, {PlayerUnit->position().x, sky}, nullptr);
        co_await seconds(drop_seconds);
    }
}
