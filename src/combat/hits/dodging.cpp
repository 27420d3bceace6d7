// What somebody gains by a dodge.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "unit/actor/in_hand.h"

namespace {
constexpr int shells_by_themselves = 3;
constexpr float ghost_below = 0.15f, ghost_pause = 25, ghost_fear_radius = 0.33f, ghost_seconds = 4;
}

void Unit::Try_OnDodgeEffect() {
    // The three gains don't depend on each other: one dodge may bring them all, and each begins
    // its own pause before it gives anything.
    if (holds(*this, &ItemData::isBeneli) && !BeneliAutoReload_IsInCooldown) {
        Start_BeneliAutoReload_Cooldown();
        for (int shell = 0; shell < shells_by_themselves; ++shell) AE_ReloadDone();
    }
    if (Current_OnDodgeHealLHP_Ratio > 0 && !OnDodgeHealTriggered) {
        Start_OnDodgeHealCooldown();
        TakeHeal(missingHealth(*this) * Current_OnDodgeHealLHP_Ratio, this);
    }
    // Health is read after the heal above: somebody whom it lifts from 14% to 16% gets no cloak,
    // and the ghost's pause isn't spent.
    if (Perk_Status_Ghost_Master && !GhostMasterCloak_IsInCooldown && healthShare(*this) <= ghost_below) {
        Start_GhostMasterCloak_Cooldown(ghost_pause);
        for (Ref<Unit> enemy : enemiesAround(*this, ghost_fear_radius)) enemy->AddBuff(BuffManager::instance->Haunted_Fear, this);
        Cloak_Engaged(ghost_seconds);
    }
}
