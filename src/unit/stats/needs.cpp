#include "core/game_manager.h"
#include "engine/core/log.h"
#include "items/item.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "engine/core/not_built.h"

namespace {

constexpr float kamikaze_calm = 0.25f;   // share of health from which a heal may end his rage

}  // namespace

void Unit::RestoreFullHP() {
    if (!MyUnitData->Alive) return logWarning("Dead But TryingToRestore FullHP?");
    MyUnitData->Current_HP = Current_Max_HP;
    MyUnitData->Current_Shield = Current_Max_Shield;
    RestoreShieldArmor();

    if (MyUnitData->Current_HP / Current_Max_HP >= kamikaze_calm) KamiCheck();
    PerfectionistCheck();
    UpdateAllyHPBar();
}

void Unit::RestoreShieldArmor() {
    for (const Shared<Item>& item : {Shield, Outfit, Helmat})
        if (item && item->TB_Armor > 0) item->Current_Armor = item->TB_Armor;
    if (isPlayer && UIManager::instance) UIManager::instance->Update_Players_HP();
    UpdateAllyHPBar();
}

void Unit::StartHTLoop() { notBuilt("Unit::StartHTLoop"); }
Routine Unit::Hunger_Thrist_Loop() { notBuilt("Unit::Hunger_Thrist_Loop"); co_return; }
void Unit::IncreaseHunger(float Amount) { notBuilt("Unit::IncreaseHunger"); }
void Unit::ReduceHunger(float Amount) { notBuilt("Unit::ReduceHunger"); }
void Unit::IncreaseThirst(float Amount) { notBuilt("Unit::IncreaseThirst"); }
void Unit::ReduceThirst(float Amount) { notBuilt("Unit::ReduceThirst"); }
void Unit::GainWater(float Amount, bool Display) { notBuilt("Unit::GainWater"); }
void Unit::ReduceWater(float Amount, bool Display) { notBuilt("Unit::ReduceWater"); }
void Unit::RestoreShield() { notBuilt("Unit::RestoreShield"); }
