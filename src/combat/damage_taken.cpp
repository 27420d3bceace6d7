// One hit, from being allowed at all to dying of it. It may call itself: for whoever strikes back, explodes or shares the pain.
#include "combat/damage_taken_private.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/not_built.h"
#include "ui/ui_manager.h"
#include "unit/stats/unit_data.h"

namespace {

// Nobody is hurt while he can't act: in talks, films, menus and on the way to another place.
bool isPlayersProtectedMoment() {
    // The screen may be missing and is tested before use. SceneLoader isn't tested here: canBeHurt
    // has done so before it calls this.
    const GameManager& game = *GameManager::instance;
    const Ref<UIManager> screen = UIManager::instance;
    return game.Paused || game.PlayerIsTalking || game.PlayerIsWatching || SceneLoader::instance->Cinematic_Is_Playing ||
           (screen && (screen->PortalMoving || (screen->ClickBlocker_PlayerLevel && screen->ClickBlocker_PlayerLevel->isActive())));
}

// Without a SceneLoader nobody can be hurt. The dead are refused as well, so a blow on a body
// doesn't begin a second death.
bool canBeHurt(const Unit& unit) {
    if (!SceneLoader::instance || unit.isDummy || unit.isGhost || !unit.MyUnitData->Alive) return false;
    const GameManager& game = *GameManager::instance;
    // The override lets the player be hurt even in a protected moment. Others are spared during
    // his talks alone, not during pauses or films.
    if (unit.isPlayer) return game.Cinematic_Override_Player_CanTakeDamage || !isPlayersProtectedMoment();
    return !game.PlayerIsTalking;
}

}  // namespace

// Builds one Hit and hands it from step to step; each may change its damage before suffer takes it
// from the health. The order matters: reduce comes before absorb, so shields are asked for what is
// left after reduction.
void Unit::TakeDamage(float damage, DamageType DT, DamageSort DS, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 FromPosition, bool isCrit, float From_Pen,
                      float From_BS, Melee_Special_Type MST, Ref<ItemData> WeaponData) {
    if (!FromUnit || !canBeHurt(*this)) return;
    if (FromUnit->isPlayer) AI_MET_PLAYER_ = true;
    // This unit shrugs off the whole blow, but AI_MET_PLAYER_ has been set by then.
    if (CurrentState == UnitState::Attacking_Strong && Can_Not_Be_Staggered_While_Strong) return;
    Hit hit{*this, *FromUnit, damage, DT, DS, ImpactPosition, FromPosition, isCrit, From_Pen, From_BS, MST, WeaponData};

    feelStruck(hit);
    if (isBlocked(hit)) return;
    shape(hit);
    retaliate(hit);
    reduce(hit);
    absorb(hit);
    // passOn is asked only when reactToAbsorption has returned true. If passOn returns true, the
    // hit ends here: no loss, no check for death.
    if (!reactToAbsorption(hit) || passOn(hit)) return;
    suffer(hit);
    // The last chance to stay alive, and so it has to come before DeathCheck reads the health.
    if (MyUnitData->Current_HP <= 0) standLast(hit);

    // Called after each suffered hit, deadly or not; DeathCheck itself returns at once while
    // health is above zero.
    DeathCheck(FromUnit, FromPosition, DS, MST);
    UpdateAllyHPBar();
    // canBeHurt let in a living unit, so a false Alive here means that it died in the course of
    // this call.
    if (WeaponData && WeaponData->RoachGN && !MyUnitData->Alive) notBuilt("Unit::TakeDamage: a kill reloads the roach grenade launcher");
}

void Unit::OnTakeDamageEgg() { notBuilt("Unit::OnTakeDamageEgg"); }
void Unit::WaitAndRGTumor() { notBuilt("Unit::WaitAndRGTumor"); }
// The co_return makes a coroutine of this and of the other Routine methods below.
Routine Unit::WaitAndRegenerateTumor() { notBuilt("Unit::WaitAndRegenerateTumor"); co_return; }
void Unit::Start_ScurvyFear_IsInCooldown() { notBuilt("Unit::Start_ScurvyFear_IsInCooldown"); }
Routine Unit::Start_ScurvyFear_IsInCooldownf() { notBuilt("Unit::Start_ScurvyFear_IsInCooldownf"); co_return; }
void Unit::Start_CowardFear_IsInCooldown() { notBuilt("Unit::Start_CowardFear_IsInCooldown"); }
Routine Unit::Start_CowardFear_IsInCooldownf() { notBuilt("Unit::Start_CowardFear_IsInCooldownf"); co_return; }
Routine Unit::WaitAndEnableDefiance() { notBuilt("Unit::WaitAndEnableDefiance"); co_return; }
void Unit::Start_EXP33Timer() { notBuilt("Unit::Start_EXP33Timer"); }
Routine Unit::EXP33Timer() { notBuilt("Unit::EXP33Timer"); co_return; }
void Unit::Start_LastStand_Cooldown() { notBuilt("Unit::Start_LastStand_Cooldown"); }
Routine Unit::LastStandCooldownf() { notBuilt("Unit::LastStandCooldownf"); co_return; }
