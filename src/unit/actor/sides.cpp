// Whom a unit belongs to and fights.
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

void Unit::SwitchTeam(int NewTeam) { GameManager::instance->SwitchThisUnitTeam_Perma(this, NewTeam); }

// After anybody changed sides.
void Unit::ReconfigureTeam() {
    if (Current_Target && Current_Target->MyUnitData->Team == MyUnitData->Team) Current_Target = nullptr;
    if (MyRadar) MyRadar->ReconfigureTeam();
    if (isPlayer) Interaction_Check();
}

void Unit::Register_As_Minion(Ref<Unit> TargetUnit) {
    addOnce(MyMinions, TargetUnit);
}

// It leaves the game for good, as if it had died.
void Unit::MakeThisUnitForgotten() {
    GameData& game = soFar();
    const std::string& id = MyUnitData->Unique_ID;
    const auto record = std::ranges::find_if(game.UnitData_DB, [&](const Shared<UnitData>& one) { return one->Unique_ID == id; });
    if (record != game.UnitData_DB.end()) game.UnitData_DB.erase(record);
    addOnce(game.Kill_List, id);
    MakeItDead();
}
