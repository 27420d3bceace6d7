/*
 * Gives a unit back its tumble charges, by a number or up to the maximum. Both ways write
 * Current_TumbleStack in the unit's data first, then run TumbleAvailableCheck, and refresh the
 * display last, only for the player and only if a UIManager exists. The other members pass their
 * own names to notBuilt.
 */
#include "core/game_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "engine/core/not_built.h"

#include <algorithm>

// The result is held between 0 and the maximum: with a maximum of 3, 2 charges and N = 2 give 3,
// while 2 charges and N = -5 give 0.
void Unit::RestoreTumbleStack(int N) {
    float& charges = MyUnitData->Current_TumbleStack;
    // At the maximum nothing changes, so neither the check nor the display is touched.
    if (charges == Current_TumbleMaxStack) return;
    charges = std::max(0.f, std::min(charges + static_cast<float>(N), Current_TumbleMaxStack));
    TumbleAvailableCheck();
    if (isPlayer && UIManager::instance) UIManager::instance->UpdatePlayerTumbleStack();
}

void Unit::RestoreFullTumbleStack() {
    // The charges stay as they are, so the display needs no refresh, but the check still runs.
    if (Do_Not_Fill_Tumble) return TumbleAvailableCheck();
    MyUnitData->Current_TumbleStack = Current_TumbleMaxStack;
    TumbleAvailableCheck();
    if (isPlayer && UIManager::instance) UIManager::instance->UpdatePlayerTumbleStack();
}

void Unit::Start_Loop_AbilityCooldown() { notBuilt("Unit::Start_Loop_AbilityCooldown"); }
// The co_return makes this a coroutine, which is how it yields a Routine without a return
// statement.
Routine Unit::Loop_AbilityCooldown() { notBuilt("Unit::Loop_AbilityCooldown"); co_return; }
void Unit::KineAvailableCheck() { notBuilt("Unit::KineAvailableCheck"); }
void Unit::ThunderStruckAVCheck() { notBuilt("Unit::ThunderStruckAVCheck"); }
void Unit::Shield_AV_Check() { notBuilt("Unit::Shield_AV_Check"); }
void Unit::Control_AV_Check() { notBuilt("Unit::Control_AV_Check"); }
void Unit::Doppel_AV_Check() { notBuilt("Unit::Doppel_AV_Check"); }
void Unit::Prison_AV_Check() { notBuilt("Unit::Prison_AV_Check"); }
void Unit::TimeDilation_AV_Check() { notBuilt("Unit::TimeDilation_AV_Check"); }
void Unit::Virus_AV_Check() { notBuilt("Unit::Virus_AV_Check"); }
void Unit::Charge_AV_Check() { notBuilt("Unit::Charge_AV_Check"); }
void Unit::RestoreKineStack(int N) { notBuilt("Unit::RestoreKineStack"); }
void Unit::RestoreThunderStruckStack(int N) { notBuilt("Unit::RestoreThunderStruckStack"); }
void Unit::RestoreShieldStack(int N) { notBuilt("Unit::RestoreShieldStack"); }
void Unit::ReduceCurrentAbilityCooldown(float Ratio) { notBuilt("Unit::ReduceCurrentAbilityCooldown"); }
void Unit::ResetCurrentAbilityCooldown() { notBuilt("Unit::ResetCurrentAbilityCooldown"); }
void Unit::OnAbilityUse(float Origin_Cooldown_For_AbilityPotion) { notBuilt("Unit::OnAbilityUse"); }
void Unit::AbilitySwordFXCheck() { notBuilt("Unit::AbilitySwordFXCheck"); }
void Unit::AddAbilityPoint() { notBuilt("Unit::AddAbilityPoint"); }
Routine Unit::WaitAndDisableAPGainFX() { notBuilt("Unit::WaitAndDisableAPGainFX"); co_return; }
void Unit::AI_Setup_AbilityPerk() { notBuilt("Unit::AI_Setup_AbilityPerk"); }
void Unit::RemoveAbilityPerks() { notBuilt("Unit::RemoveAbilityPerks"); }
float Unit::GiveMeBasicPSDMG() { return notBuilt("Unit::GiveMeBasicPSDMG"); }
float Unit::GiveMeBasicKINEDMG() { return notBuilt("Unit::GiveMeBasicKINEDMG"); }
float Unit::GiveMeBasicThunderstruckDMG() { return notBuilt("Unit::GiveMeBasicThunderstruckDMG"); }
float Unit::GiveMeAbilityShieldAmount() { return notBuilt("Unit::GiveMeAbilityShieldAmount"); }
