// Slowed time: the world crawls, and the player goes on at his own pace. Afterwards a time bomb may go off around him.
// A pause holds all of it: nothing runs out, and nobody but the pause sets the speed of time.
#include "story/services/time_dilation.h"

#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/shots/fx.h"
#include "core/game_manager.h"
#include "engine/animation/animator.h"
#include "engine/core/time.h"
#include "engine/physics/body.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/blocks/when_touched.h"

#include <algorithm>
#include <utility>

namespace {

constexpr float slowed_scale = 0.025f;
constexpr float usual_seconds = 5, chaotic_seconds = 3.5f, tick = 0.33f;   // real ones

constexpr float bomb_delay = 1.5f, aftermath = 1.5f;                       // real seconds
constexpr float bomb_radius = 0.45f;
constexpr float bomb_heal = 0.5f;                                          // of what was missing when time slowed down
constexpr float bomb_of_health = 0.25f, bomb_of_damage_done = 0.15f, bomb_of_wounds = 0.25f;
constexpr float bomb_across = 75, bomb_up = 150;

// Real time in which the player could act. None of it has passed at the first look, which comes at once.
auto playedSeconds(GameManager& game, float wait) {
    return until([&game, wait, begun = false]() mutable {
        if (std::exchange(begun, true) && !game.Paused) wait -= Time::realDelta();
        return wait <= 0;
    });
}

void endSight(GameManager& game) {
    if (const Ref<FX> sight = std::exchange(game.Created, nullptr)) sight->GoBackToPooler();
}

// His body would stand still with the world: he steps through it by himself meanwhile.
void freeFromTime(Unit& player, bool free) {
    if (player.MyAnimator) player.MyAnimator->realTime = free;
    if (player.MyRB) player.MyRB->simulated = !free;
}

void explode(Unit& unit, float heal, float healthThen, float damageDone) {
    const std::vector<Ref<Unit>> enemies = enemiesAround(unit, bomb_radius);
    const float before = unit.MyUnitData->Current_HP;
    unit.TakeHeal(heal, &unit);
    showOn(&unit, &NamedEffects::HealFX);
    float damage = std::max((before + unit.MyUnitData->Current_HP) * bomb_of_health, 0.f) + std::max(damageDone * bomb_of_damage_done, 0.f);
    damage += damage * std::max(1 - healthThen, 0.f) * bomb_of_wounds;
    damage = strengthened(&unit, damage, DamageType::True, DamageSort::Explosion);
    if (CameraManager::instance) CameraManager::instance->ShakeItOff(CamShakeLevel::Level3);
    for (Ref<Unit> enemy : enemies) {
        if (!enemy) continue;
        hurt(enemy, damage, &unit, {.sort = DamageSort::Explosion});
        enemy->Launched_Into_Sky(enemy->position().x > unit.position().x ? "RIGHT" : "LEFT", bomb_across, bomb_up);
    }
}

}  // namespace

void endTimeDilation() {
    GameManager& game = *GameManager::instance;
    game.CR_TimeDilation.stop();
    game.TimeDilationRunning = false;
    game.Test_Time_Normal();
}

void GameManager::BeginTimeDilation() { CR_TimeDilation = BeginTimeDilationf(); }

Routine GameManager::BeginTimeDilationf() {
    FlagUp running(TimeDilationRunning);
    Unit& unit = *PlayerUnit;
    if (unit.MyFTG) {
        unit.MyFTG->Running = false;
        unit.MyFTG->object().setOn(true);
    }
    const float heal = missingHealth(unit) * bomb_heal, healthThen = healthShare(unit);
    unit.Goto_Combat_State();
    Test_Time_Delay();
    unit.Attack_Is_In_Cooldown = false;
    Created = PoolerManager::instance->Summon_FX(PoolerManager::instance->TimeDilation, middleOf(unit));
    if (unit.TimeDilation_Lv3_Enabled) unit.AddBuff(BuffManager::instance->TimeDilationSpeedBuff, &unit);
    CurrentTimeDilationTime = unit.TimeDialationUsedByChaos ? chaotic_seconds : usual_seconds;
    ExtendedDilationTime = unit.TimDilation_DMG_Stack = 0;

    while (true) {
        co_await playedSeconds(*this, tick);
        if (!UIManager::instance || !UIManager::instance->isInMenuMOD) CurrentTimeDilationTime -= tick;
        if (CurrentTimeDilationTime <= 0) break;
        if (!TimeDelayed) co_return;   // a talk or a film has brought the usual time back: his haste ends by itself
    }
    unit.RemoveBuff_Type(BuffManager::instance->TimeDilationSpeedBuff);
    Test_Time_Normal();
    if (!unit.TimeDilation_Lv5_Enabled) co_return;

    unit.AddBuff(BuffManager::instance->Dodge_1sec, &unit);
    showOn(&unit, &NamedEffects::TimeBomb);
    co_await playedSeconds(*this, bomb_delay);
    if (!unit.MyUnitData->Alive) co_return;
    explode(unit, heal, healthThen, unit.TimDilation_DMG_Stack);
    Test_Time_Delay();
    co_await playedSeconds(*this, aftermath);
    Test_Time_Normal();
}

void GameManager::Test_Time_Delay() {
    if (SoundManager::instance) SoundManager::instance->Muffle(true);
    freeFromTime(*PlayerUnit, true);
    TimeDelayed = true;
    if (!Paused) Time::setScale(slowed_scale);
    PlayerUnit->Start_TD_PlayerMovementLoop();
}

void GameManager::Test_Time_Normal() {
    if (!TimeDelayed && (Paused || Time::scale() == 1)) return;
    endSight(*this);
    if (SoundManager::instance) SoundManager::instance->Muffle(false);
    freeFromTime(*PlayerUnit, false);
    TimeDelayed = false;
    if (!Paused) Time::setScale(1);
    if (!PlayerUnit->MyFTG) return;
    PlayerUnit->MyFTG->Running = false;
    PlayerUnit->MyFTG->object().setOn(false);
}
