// One hit, from being allowed at all to dying of it. It may call itself: for whoever strikes back, explodes or shares the pain.
#include "buffs/buff_manager.h"
#include "combat/hits/damage_taken_private.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "story/services/waiting.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float egg_chance = 50, scurvy_fears = 60, coward_fears = 85;   // percent
constexpr double fear_seconds = 5, between_fears = 3;

// Nobody is hurt while he can't act: in talks, films and menus.
bool isPlayersProtectedMoment() {
    const GameManager& game = *GameManager::instance;
    const Ref<UIManager> screen = UIManager::instance;
    return game.Paused || storyHasTheScreen() || game.PlayerIsWatching ||
           (screen && screen->ClickBlocker_PlayerLevel && screen->ClickBlocker_PlayerLevel->isActive());
}

bool canBeHurt(const Unit& unit) {
    if (!SceneLoader::instance || unit.isDummy || unit.isGhost || !unit.MyUnitData->Alive) return false;
    const GameManager& game = *GameManager::instance;
    if (!unit.isPlayer) return !game.PlayerIsTalking;
    if (UIManager::instance && UIManager::instance->PortalMoving) return false;   // on the way to another place
    return game.Cinematic_Override_Player_CanTakeDamage || !isPlayersProtectedMoment();
}

// Each kill of the roach grenade launcher loads the next grenade.
void reloadAtOnce(Unit& killer) {
    if (killer.isPlayer && SoundManager::instance) SoundManager::instance->PlayRoachKillSound();
    if (killer.Reloading) killer.ShutDown_Reload();
    killer.AE_ReloadDone();
}

// Now and then a wound frightens them; then it can't happen again for a while.
Routine takeFright(Unit& unit, bool& isInCooldown, float chance) {
    FlagUp up(isInCooldown);
    if (succeeds(chance)) {
        unit.AddBuff(BuffManager::instance->Fear_Of_Fire, &unit);
        co_await seconds(fear_seconds);
    }
    co_await seconds(between_fears);
}

}  // namespace

void Unit::TakeDamage(float damage, DamageType DT, DamageSort DS, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 FromPosition, bool isCrit, float From_Pen,
                      float From_BS, Melee_Special_Type MST, Ref<ItemData> WeaponData) {
    if (!FromUnit || !canBeHurt(*this)) return;
    if (FromUnit->isPlayer) AI_MET_PLAYER_ = true;
    if (CurrentState == UnitState::Attacking_Strong && Can_Not_Be_Staggered_While_Strong) return;
    Hit hit{*this, *FromUnit, damage, DT, DS, ImpactPosition, FromPosition, isCrit, From_Pen, From_BS, MST, WeaponData};

    feelStruck(hit);
    if (isBlocked(hit)) return;
    shape(hit);
    retaliate(hit);
    reduce(hit);
    absorb(hit);
    if (!reactToAbsorption(hit) || passOn(hit)) return;
    suffer(hit);
    if (MyUnitData->Current_HP <= 0) standLast(hit);

    DeathCheck(FromUnit, FromPosition, DS, MST);
    UpdateAllyHPBar();
    if (WeaponData && WeaponData->RoachGN && !MyUnitData->Alive) reloadAtOnce(*FromUnit);
}

void Unit::OnTakeDamageEgg() {
    if (OnTakeDMGEggIsInCooldown) return;
    OnTakeDMGEggCooldownf();
    if (succeeds(egg_chance)) GameManager::instance->SummonUnit(GameManager::instance->ExplodingEgg, EggPosition->position().xy(), nullptr);
}

void Unit::Start_ScurvyFear_IsInCooldown() { Start_ScurvyFear_IsInCooldownf(); }
Routine Unit::Start_ScurvyFear_IsInCooldownf() { return takeFright(*this, ScurvyFear_IsInCooldown, scurvy_fears); }
void Unit::Start_CowardFear_IsInCooldown() { Start_CowardFear_IsInCooldownf(); }
Routine Unit::Start_CowardFear_IsInCooldownf() { return takeFright(*this, CowardFear_IsInCooldown, coward_fears); }
