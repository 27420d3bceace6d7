#include "core/game_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

void Unit::RestoreTumbleStack(int N) {
    float& charges = MyUnitData->Current_TumbleStack;
    if (charges == Current_TumbleMaxStack) return;
    charges = std::max(0.f, std::min(charges + static_cast<float>(N), Current_TumbleMaxStack));
    TumbleAvailableCheck();
    if (isPlayer && UIManager::instance) UIManager::instance->UpdatePlayerTumbleStack();
}

void Unit::RestoreFullTumbleStack() {
    if (Do_Not_Fill_Tumble) return TumbleAvailableCheck();
    MyUnitData->Current_TumbleStack = Current_TumbleMaxStack;
    TumbleAvailableCheck();
    if (isPlayer && UIManager::instance) UIManager::instance->UpdatePlayerTumbleStack();
}
