// Being half or wholly unseen, and the auras by which one knows the strong.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "core/game_manager.h"
#include "engine/numbers/random.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr double step_seconds = 0.1;
constexpr float safe_seconds = 0.15f;            // no hit breaks a cloak that has just been put on
constexpr float seen_again_radius = 0.5f;
constexpr float shortest_dweller_pause = 5, longest_dweller_pause = 10;   // seconds

// Touches only the aura that fits the unit's rank, whereas hideRank puts out both whatever the
// rank is.
void showRank(Unit& unit, bool shown) {
    const EnemyClass rank = unit.MyUnitData->MyEnemyClass;
    if (unit.EliteAura && rank == EnemyClass::Elite) unit.EliteAura->setOn(shown);
    if (unit.BossAura && rank == EnemyClass::Boss) unit.BossAura->setOn(shown);
}

void hideRank(Unit& unit) {
    for (Ref<Object> aura : {unit.EliteAura, unit.BossAura}) if (aura) aura->setOn(false);
}

}  // namespace

void Unit::Try_Cloak(float Time) {
    // Leaves a running cloak and its time alone; Cloak_Engaged called directly starts the time
    // afresh.
    if (!Cloaked) Cloak_Engaged(Time);
}

void Unit::Cloak_Engaged(float Time) {
    Start_CloakTimer(Time);
    showOn(this, isCaveDweller ? &NamedEffects::Cloak_Quite : &NamedEffects::VoidCloak);
    Cloaked = true;
    if (isOnPlayersSide(*this)) Ghostly();
    else Ghostly_Completely();
    if (isEliteOrBoss(*this)) hideRank(*this);
    GameManager::instance->RemoveThisUnitFromMemory(this);
}

void Unit::Cloak_Disenaged() {
    // Without this a second call would give the guerilla buff again and alert the enemies once
    // more for the same cloak.
    if (!Cloaked) return;
    showRank(*this, true);
    if (Perk_Status_Guerilla_Master) AddBuff(BuffManager::instance->Guerilla_On_DisenBuff, this);
    Cloaked = false;
    ResetColor();
    // Cloaked is already down here, so the radars are told of a unit that can be seen.
    for (Ref<Unit> enemy : enemiesAround(*this, seen_again_radius))
        if (enemy->MyRadar) enemy->MyRadar->Detected(this);
}

void Unit::Start_CloakTimer(float Time) {
    // The old timer has to go first, or it would end the renewed cloak at its own earlier time.
    CR_CloakTimer.stop();
    CR_CloakTimer = CloakTimer(Time);
}

Routine Unit::CloakTimer(float Time) {
    Cloak_Can_Be_Broken = false;
    float passed = 0;
    // Even a time of zero lasts one step. The cloak becomes breakable in the second step, as 0.1
    // is not above 0.15 but 0.2 is.
    do {
        co_await seconds(step_seconds);
        passed += static_cast<float>(step_seconds);
        if (passed > safe_seconds) Cloak_Can_Be_Broken = true;
    } while (passed < Time);
    Cloak_Disenaged();
}

void Unit::Start_CaveDwellerCloakTimer() { CaveDwellerCloakTimerf(); }

Routine Unit::CaveDwellerCloakTimerf() {
    FlagUp resting(CaveDwellerCloak_IsInCooldown);
    // The pause is drawn once, before the wait: 5 to 10 seconds, or 2.5 to 5 with
    // Tentacle_Activated. Changing that flag later does not shorten a pause already begun.
    co_await seconds(Random::real(shortest_dweller_pause, longest_dweller_pause) * (Tentacle_Activated ? 0.5f : 1));
}

void Unit::SetAuraEffect() {
    if (Invisible) hideRank(*this);
    else showRank(*this, true);
}
